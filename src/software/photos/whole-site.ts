/*
 * Draws photos of the whole house by calling photoSiteScene with a phase and options and laying a
 * few shapes over the result: snow, rain, lamps, a fence or a brigade. Arguments are evaluated
 * before the call, so chance used in them is drawn ahead of the scene's own. An entry that sets
 * the time of day does so first, because the sky reads it from the photo.
 */
import { darker, lawn, puddle } from './palettes.ts';
import { type HousePhase, photoAnyWorker, photoSiteScene } from './pieces.ts';
import {
  type Drawing,
  hLines,
  type PhotoRecord,
  path,
  photoDots,
  svgCircle,
  svgEllipse,
  svgFillPath,
  svgRect,
  svgStrokePath,
} from './shapes.ts';

const unfinished = ({ r }: PhotoRecord): HousePhase => (r() < 0.5 ? 'frame' : 'walls');

/** The house and what stands around it. */
export const wholeSitePhotos = {
  frame_crane: (p) => photoSiteScene(p, 'frame', { hasCrane: true }),

  walls_building: (p) => photoSiteScene(p, 'walls'),

  scaffolding: (p) => photoSiteScene(p, 'scaffolding', { floors: 7 + Math.floor(5 * p.r()) }),

  landscape(p) {
    const ground = p.r.pick([lawn, '#7cb45c', '#5f9a52']);
    // The path begins at y 72, the lowest horizon that the scene can choose, so it never sticks up
    // above the ground line.
    return (
      photoSiteScene(p, 'facade', { ground, hasCrane: false }) +
      svgFillPath('M30 90L54 72H66L72 90z', '#d9cdb6') +
      svgRect(80, 76, 12, 2, '#a8713e') +
      svgRect(81, 78, 1, 3, '#444') +
      svgRect(90, 78, 1, 3, '#444')
    );
  },

  snow_site(p) {
    p.tod = 3;
    const hasCrane = p.r() < 0.6;
    return photoSiteScene(p, 'frame', { hasCrane, ground: '#eef2f4' }) + photoDots(p, 40, [0, 0, 120, 90], '#fff', 1.5);
  },

  rain_site(p) {
    p.tod = 3;
    const scene = photoSiteScene(p, unfinished(p)) + svgEllipse(30 + 60 * p.r(), 80, 22, 4, puddle);
    let streaks = '';
    // The streaks slant to the left, so they may start up to 4 beyond the right edge and still
    // cross it.
    for (let i = 0; i < 20; i++) streaks += path`M${124 * p.r()} ${86 * p.r()}l-2 6`;
    return scene + svgStrokePath(streaks, '#e6eef2', 0.5, 'opacity=".8"');
  },

  night_site(p) {
    p.tod = 4;
    return (
      photoSiteScene(p, unfinished(p), { hasCrane: true }) +
      svgFillPath('M10 90L20 30L34 90z', '#fff0b8', 'opacity=".4"') +
      svgFillPath('M100 90L96 26L84 90z', '#ffe08a', 'opacity=".4"') +
      svgCircle(20, 30, 2, '#fffbe6') +
      svgCircle(96, 26, 2, '#fffbe6')
    );
  },

  gate_sign(p) {
    const color = p.r.pick(['#3d6f9f', '#3d8a52', '#7a7f84']);
    const hasCrane = p.r() < 0.5;
    return (
      photoSiteScene(p, 'facade', { hasCrane, ground: '#a39680' }) +
      svgRect(0, 56, 120, 20, color) +
      svgStrokePath('M0 66H120', darker(color, 0.3), 20, 'stroke-dasharray=".8 11.2"') +
      svgRect(44, 56, 34, 20, '#4a4a4a', 'opacity=".6"') +
      svgRect(8, 40, 30, 22, '#fbfbf6') +
      svgRect(22, 62, 2, 14, '#5c656e') +
      svgRect(10, 42, 26, 4, color) +
      svgStrokePath(hLines(11, 50, 24, 4, 3), '#8d9298', 0.6)
    );
  },

  brigade(p) {
    const phase = unfinished(p);
    const floors = 5 + Math.floor(3 * p.r());
    // A fixed horizon of 60 leaves 30 below it for the workers, who are about 25 to 29 high and
    // have their feet at y 82 to 86.
    let photo = photoSiteScene(p, phase, { horizon: 60, floors, hasCrane: p.r() < 0.3 });
    const people = p.r() < 0.5 ? 4 : 3;
    for (let i = 0; i < people; i++) {
      photo += photoAnyWorker(p, 18 + 27 * i + 4 * p.r(), 86 - 4 * p.r(), 2 + 0.3 * p.r());
    }
    return photo;
  },
} satisfies Record<string, Drawing>;
