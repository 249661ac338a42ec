import type { Season } from '../../sim/records/project.ts';

/** What the site tells the chat. */
export interface BurstOptions {
  stage?: string; // label of `stageOf`
  season?: Season;
  month?: number;
  photoMonth?: number; // of the year, 1 to 12: stands on the photos
  photoSeed?: number; // of the first photo: the one that the register has of the defect
  gp?: string; // the contractor's name
  mobile?: string; // key of the plan's monitoring product
  recent?: string[]; // scenes and lines lately used; the burst adds its own
  tone?: 'good' | 'bad';
  defect?: string; // Russian source text, key of `DEFECT_KIND`: the burst becomes its report
  floor?: number;
  flat?: number;
  section?: number;
  /** Closes the remark of the defect once its repair is accepted; false where it has to stay open. */
  closeRemark?: () => boolean;
}

/** A line, as its prefix says: "g!a@slab_top: …". */
export interface ChatLine {
  sp: 'g' | 'm' | 't' | 'a' | 'b'; // foreman, the player's engineer, supervision, designer, note of the tool
  only: '' | 'c' | 'a'; // in the plain messenger, in a monitoring app
  kind: string; // of the photo sent with it
  text: string;
}

/** A line with its prefix, or branches of which one is played. */
export type ChatStep = string | ChatStep[][];

export interface ChatScene {
  id: string;
  topic: string; // the id up to its point
  st: string; // digits of the stages that it suits; empty: all
  tone: '' | 'good' | 'bad';
  season: '' | 'w' | 's' | 'r';
  steps: ChatStep[];
}
