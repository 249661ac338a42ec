/*
 * Builds the software tiles of a house, one for each slot in softwareSlots. For each slot tile
 * looks up the product in the project's plan, works out its vendor bonus and takes the lines below
 * the name from tileLines. Those lines come from counters in the project and in the build stats,
 * or tell what goes wrong with the default product. Nothing is kept here between calls, so the
 * figures are those of the arguments.
 */
import { html, type Markup } from '../../../base/markup.ts';
import { roundHalfUp } from '../../../base/numbers.ts';
import { oneDecimal } from '../../../i18n/formats.ts';
import { translate, translateMarkup } from '../../../i18n/translate.ts';
import type { Project } from '../../../sim/records/project.ts';
import type { Slot } from '../../../sim/records/software.ts';
import { defaultStack, productRow } from '../../../sim/software/catalogue.ts';
import { vendorSynergy } from '../../../sim/software/effects.ts';
import { slotLabels, softwareSlots, topVendor } from '../../../sim/software/products.ts';
import { planRegister } from '../../../software/screens/acts-register.ts';
import type { BuildStats } from '../../../world/records/company.ts';
import { dashboardContext } from '../site-data/dashboard-context.ts';

type Line = Markup | string;

/**
 * Source texts, translated only when the tile is drawn. A handover product without an entry here
 * gets the general line in tileLines.
 */
const handoverLines: Readonly<Record<string, string>> = {
  paper: 'каждое замечание дольщика дорогое',
  klyuch: 'замечания онлайн, исправлять чуть дешевле',
};

/** What the product of each module has done for the house so far, or what its absence leads to. */
const tileLines: Readonly<Record<Slot, (project: Project, stats: BuildStats, isFree: boolean) => Line[]>> = {
  sod: ({ clashesCaught = 0, surfaced = 0 }) => [
    translateMarkup('коллизий поймано: <b class="num">{0}</b>', [clashesCaught]),
    translateMarkup('переделок на площадке: <b class="num">{0}</b>', [surfaced]),
  ],
  // The product's see flag decides whether progress counts as seen or as told by the contractor.
  // With no gp entry in delays the tile shows zero months.
  ksp: ({ plan, delays }) => [
    productRow('ksp', plan.tools.ksp).see ? translate('факт виден с площадки') : translate('факт со слов ГП'),
    translateMarkup('задержки ГП: <b class="num">{0}</b> мес.', [oneDecimal(delays.gp ?? 0)]),
  ],
  qc: (_, { fixed, disputed }, isFree) =>
    isFree
      ? [translate('дефекты почти не видны'), translate('всплывут при приёмке')]
      : [
          translateMarkup('дефектов устранено: <b class="num">{0}</b>', [fixed]),
          translateMarkup('споров с ГП: <b class="num">{0}</b>', [disputed]),
          translate('до приёмки дойдёт меньше'),
        ],
  // The issued count includes lost papers, so they are taken off: 40 issued with 3 lost show 37
  // collected.
  id: (project) => {
    const { issued, c } = planRegister(dashboardContext(project));
    return [
      translateMarkup('актов собрано: <b class="num">{0}</b>', [issued - c.lost]),
      translateMarkup('потеряно: <b class="num">{0}</b>', [c.lost]),
    ];
  },
  handover: ({ plan }) => [translate(handoverLines[plan.tools.handover] ?? 'замечания дольщиков устранять дешевле')],
  // With the default product the photo count stays hidden, even if the project has one.
  mobile: ({ photos = 0 }, _, isFree) => [
    isFree ? translate('фото теряются в чате') : translateMarkup('фотофиксаций: <b class="num">{0}</b>', [photos]),
  ],
  ai: (_project, _stats, isFree) => [
    isFree ? translate('ответы ищут по папкам') : translate('подсказывает по документам'),
  ],
};

function tile(slot: Slot, project: Project, stats: BuildStats): Markup {
  const { tools } = project.plan;
  const { name, vendor } = productRow(slot, tools[slot]);
  const isTop = vendor === topVendor;
  // The synergy is a multiplier: 1.05 becomes 5 percent. Rounding also removes floating-point
  // remainders, and a gain that rounds to 0 shows no badge.
  const gain = roundHalfUp((vendorSynergy(tools, slot) - 1) * 100);
  // Here free means the default product of the slot, while the tile's class below goes by the
  // vendor.
  const lines = tileLines[slot](project, stats, tools[slot] === defaultStack[slot]);
  return html`<div class="tool ${isTop ? 'orvix' : vendor ? 'paid' : 'free'}" data-key="${slot}">
    <span class="label">${translate(slotLabels[slot])}</span>
    <b>${translate(name)}</b>
    ${gain > 0 && translateMarkup('<span class="vend {0}">платформа +{1}%</span>', [isTop ? 'x' : '', gain])}
    ${lines.map((line) => html`<small>${line}</small>`)}
  </div>`;
}

/** The software of a house under way, module by module. */
export const softwareTiles = (project: Project, stats: BuildStats): Markup =>
  html`${softwareSlots.map((slot) => tile(slot, project, stats))}`;
