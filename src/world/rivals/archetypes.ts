/*
 * Gives each rival character one row of fixed texts and three functions: its bid rule comes from
 * bids.ts, while its house plan and its answers to decisions are written here. A rival's record
 * carries only the key `ai`, and archetypeOf turns that key into the row. Plans and answers keep
 * no state between calls: what varies comes from the plot, the decision or the generator passed
 * in.
 */
import type { Rng } from '../../base/random.ts';
import type { Decision } from '../../sim/records/decision.ts';
import type { Plot } from '../../sim/records/plan.ts';
import type { Project } from '../../sim/records/project.ts';
import type { Stack } from '../../sim/records/software.ts';
import { defaultStack, topVendorStack } from '../../sim/software/catalogue.ts';
import { softwareSlots } from '../../sim/software/products.ts';
import type { Archetype, Character, Rival } from '../records/rival.ts';
import { slotProducts } from '../software-market/catalogue.ts';
import { bidRules } from './bids.ts';

/** The best houses stay low. */
const lowRise = ({ maxFloors }: Plot) => Math.min(9, maxFloors);

const always = (option: number) => () => option;

/**
 * Keeps answer 2 within bounds: the choosers below return it only when `kinds` is present.
 * Presence alone counts, so an empty value passes too.
 */
const hasKinds = (decision: Decision) => decision.kinds !== undefined;

/** Saves where there is something to save, and otherwise takes the first answer. */
const savesInSituations = (_: Project, decision: Decision) => (hasKinds(decision) ? 1 : 0);

/** One product of every slot, whatever it is. */
const randomStack = (rng: Rng) =>
  Object.fromEntries(softwareSlots.map((slot) => [slot, rng.pick(Object.keys(slotProducts(slot)))])) as Stack;

/** How each character bids, plans and decides. Every rule draws only what its line shows. */
export const rivalArchetypes: Readonly<Record<Character, Archetype>> = {
  greedy: {
    name: 'Квадратметр',
    full: 'ГК «Квадратметр»',
    style: 'земля подешевле: все этажи, какие разрешат, и ни одной лишней терры',
    bid: bidRules.greedy,
    // The spread gives each plan its own tools object, so a change to one house's tools cannot
    // reach the shared defaultStack.
    plan: ({ maxFloors }) => ({
      cls: 'comfort',
      floors: maxFloors,
      designer: 'cheap',
      gpIndex: 0,
      tools: { ...defaultStack },
    }),
    // Without kinds the generator is not touched and the answer is 1. With them, a draw of 0.2
    // gives 2 and 0.35 gives 1. Swapping the operands would spend a draw on each decision and
    // shift later results.
    choose: (_, decision, rng) => (hasKinds(decision) && rng() < 0.35 ? 2 : 1),
  },
  premium: {
    name: 'Вертикаль',
    full: 'ГК «Вертикаль»',
    style: 'бизнес-класс у метро и парков: девять этажей и ни одного дешёвого решения',
    bid: bidRules.premium,
    plan: (plot) => ({
      cls: 'business',
      floors: lowRise(plot),
      designer: 'bim',
      gpIndex: 1,
      tools: { ...topVendorStack },
    }),
    choose: always(0),
  },
  chaotic: {
    name: 'Импульс',
    full: 'СК «Импульс»',
    style: 'любой участок, любой подрядчик, любой софт: совет директоров бросает монетку',
    bid: bidRules.chaotic,
    // Fields draw in written order: class, designer, gpIndex, then one product per slot.
    // Reordering them changes the plan that a seed gives.
    plan: ({ maxFloors }, rng) => ({
      cls: rng.pick(['comfort', 'business']),
      floors: maxFloors,
      designer: rng.pick(['cheap', 'mid', 'bim']),
      gpIndex: rng.int(0, 2),
      tools: randomStack(rng),
    }),
    choose: (_, decision, rng) => rng.int(0, hasKinds(decision) ? 2 : 1),
  },
  mass: {
    name: 'Монолит',
    full: 'ДСК «Монолит»',
    style: 'массовое жильё: максимум этажей, платформа ПланДок',
    bid: bidRules.mass,
    // The named slots must follow the spread, or the defaults would overwrite them.
    plan: ({ maxFloors }) => ({
      cls: 'comfort',
      floors: maxFloors,
      designer: 'mid',
      gpIndex: 1,
      tools: { ...defaultStack, sod: 'plandok', ksp: 'plandok', id: 'plandok' },
    }),
    choose: savesInSituations,
  },
  boutique: {
    name: 'Береста',
    full: '«Береста Групп»',
    style: 'невысокие дома у парков: лучший подрядчик, а жильцов знают по именам',
    bid: bidRules.boutique,
    plan: (plot) => ({
      cls: 'business',
      floors: lowRise(plot),
      designer: 'bim',
      gpIndex: 2,
      tools: { ...defaultStack, qc: 'kontur', mobile: 'kontur', handover: 'klyuch' },
    }),
    choose: always(0),
  },
  state: {
    name: 'Кедр',
    full: '«Кедр Девелопмент»',
    style: 'двенадцать этажей по инструкции: госкапитал, своя СОД и согласование согласований',
    bid: bidRules.state,
    // A limit of 20 floors gives 12, a limit of 9 gives 9.
    plan: ({ maxFloors }) => ({
      cls: 'comfort',
      floors: Math.min(12, maxFloors),
      designer: 'mid',
      gpIndex: 0,
      tools: { ...defaultStack, sod: 'svoy', qc: 'kontur', id: 'akto' },
    }),
    choose: savesInSituations,
  },
  tech: {
    name: 'Олимп',
    full: '«Олимп Технологии»',
    style: 'метро, парки и BIM: всё на Lumora, только ИИ-прораб со стороны',
    bid: bidRules.tech,
    plan: ({ loc, maxFloors }) => ({
      cls: loc === 'metro' ? 'business' : 'comfort',
      floors: maxFloors,
      designer: 'bim',
      gpIndex: 1,
      tools: { ...topVendorStack, ai: 'iiprorab' },
    }),
    choose: always(0),
  },
};

/**
 * Looks up by `ai`, because a newcomer's `id` is not a character. There is no fallback, so a key
 * must stay in the table while saved rivals carry it.
 */
export const archetypeOf = ({ ai }: Pick<Rival, 'ai'>): Archetype => rivalArchetypes[ai];
