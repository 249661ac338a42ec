import { html } from '../../src/base/markup.ts';
import { write } from '../../src/base/write.ts';
import type { Stack } from '../../src/sim/records/software.ts';
import { type DrawScreen, screenFilters } from '../../src/software/kit/frame.ts';
import { type ScreenSlot, softSkins } from '../../src/software/kit/skins.ts';
import type { Look } from '../sheets.ts';
import { type Moment, sampleOf } from './sample-context.ts';

interface Subject {
  slot: ScreenSlot;
  /** Products in the other slots. */
  tools?: Partial<Stack>;
  load(): Promise<DrawScreen>;
}

/** One tab of the phone, its chat scrolled to the newest message, with all that other products tell it. */
const phone = (tab: 'chat' | 'bim' | 'app'): Subject => ({
  slot: 'mobile',
  tools: { sod: 'orvix', ksp: 'orvix', qc: 'orvix' },
  async load() {
    const { renderMonitoringScreen } = await import('../../src/software/screens/monitoring.ts');
    return (host, context) => {
      screenFilters.mon = tab;
      renderMonitoringScreen(host, context);
      host?.querySelector('.c1-feed')?.scrollTo(0, 1e6);
    };
  },
});

/** One line for each screen, loaded by itself, so that a broken one leaves the others alone. */
const screens: Readonly<Record<string, Subject>> = {
  pieces: { slot: 'qc', load: async () => (await import('./pieces.ts')).drawPieces },
  documents: {
    slot: 'sod',
    load: async () => (await import('../../src/software/screens/documents.ts')).renderDocsScreen,
  },
  schedule: {
    slot: 'ksp',
    load: async () => (await import('../../src/software/screens/schedule.ts')).renderScheduleScreen,
  },
  quality: {
    slot: 'qc',
    load: async () => (await import('../../src/software/screens/quality.ts')).renderQualityScreen,
  },
  chat: phone('chat'),
  model: phone('bim'),
  remarks: phone('app'),
  acts: { slot: 'id', load: async () => (await import('../../src/software/screens/acts.ts')).renderActsScreen },
};

const shownMoments: readonly Moment[] = ['early', 'middle', 'late'];
const widths = [340, 520];

/** All words of --only have to be in the name; what a career shows has to be asked for. */
function isAsked(name: string, only: string): boolean {
  const words = only.toLowerCase().split(/\s+/).filter(Boolean);
  if (name.includes('career') && !words.includes('career')) return false;
  return words.every((word) => ` ${name} `.includes(` ${word} `));
}

/** Each screen in each of its looks: `--only documents`, `--only "schedule s4 340"`, `--only "acts career"`. */
export default async function draw(host: HTMLElement, look: Look): Promise<void> {
  host.style.cssText = 'display:flex;flex-wrap:wrap;gap:16px;align-items:flex-start;padding:16px';
  for (const [title, { slot, tools = {}, load }] of Object.entries(screens)) {
    for (const [key, [tier]] of Object.entries(softSkins[slot].products)) {
      for (const moment of shownMoments) {
        for (const isCareer of [false, true]) {
          for (const width of widths) {
            const name = `${title} s${tier} ${key} ${moment} ${width}${isCareer ? ' career' : ''}`;
            if (!isAsked(name, look.only)) continue;
            const figure = document.createElement('figure');
            figure.style.cssText = `margin:0;width:${width}px`;
            write(figure, html`<figcaption class="label">${name}</figcaption><div></div>`);
            host.append(figure);
            try {
              (await load())(figure.querySelector('div'), sampleOf(moment, slot, key, { isCareer, tools }));
            } catch (error) {
              console.error(name, error);
            }
          }
        }
      }
    }
  }
}
