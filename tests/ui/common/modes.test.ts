import { expect, test } from 'vitest';
import { inBrowser } from '../../page/browser.ts';

const browser = inBrowser();

/** An empty page, and a game whose screens only write down that they were called. */
async function openModes() {
  const page = await browser.open({ isStarted: false });
  const game = {
    modes: await page.load<typeof import('../../../src/ui/common/modes.ts')>('src/ui/common/modes.ts'),
    table: await page.load<typeof import('../../../src/ui/common/screens.ts')>('src/ui/common/screens.ts'),
    state: await page.load<typeof import('../../../src/ui/common/session.ts')>('src/ui/common/session.ts'),
    calls: await page.evaluateHandle(() => [] as string[]),
  };
  await page.evaluate(({ table, calls }) => {
    const note = (name: string) => () => void calls.push(name);
    table.registerScreens({
      showHomeScreen: note('home'),
      showCompanyIntro: note('intro'),
      openSingleMode: note('single'),
      showHeadquarters: note('headquarters'),
      resumeActiveProject: () => calls.push('resume') < 0,
      startClock: note('clock'),
      openDecisionDialog: note('question'),
      closeTour: (isSeen) => void calls.push(`close tour, seen: ${isSeen}`),
      buildHeaderBar: note('bar'),
      closeNewsPanels: note('close news'),
    });
  }, game);
  return { page, game };
}

test('the career opens where it stands: founding, its project, or the headquarters', async () => {
  const { page, game } = await openModes();
  const calls = await page.evaluate(({ modes, state, calls }) => {
    modes.goHome();
    modes.switchMode('company');
    modes.goHome();
    state.session.career = { month: 3 } as NonNullable<typeof state.session.career>;
    calls.push('—');
    modes.switchMode('company');
    calls.push('—');
    modes.switchMode('company');
    modes.switchMode('single');
    return calls;
  }, game);
  expect(calls.join(', ')).toBe(
    'home, close news, intro, bar, home, —, close news, resume, headquarters, bar, —, close news, single, bar',
  );
});

test('only the career sells what its software market has made of the products', async () => {
  const { page, game } = await openModes();
  const shop = await page.load<typeof import('../../../src/sim/software/catalogue.ts')>(
    'src/sim/software/catalogue.ts',
  );
  const seen = await page.evaluate(
    ({ modes, state, table, shop }) => {
      const seen: string[] = [];
      const look = (screen: string) => () => {
        seen.push(`${screen}: ${'tsifra' in shop.catalogue.sod ? 'career' : 'plain'}`);
      };
      table.registerScreens({
        showHomeScreen: look('home'),
        showHeadquarters: look('headquarters'),
        openSingleMode: look('single'),
      });
      state.session.career = { month: 3 } as NonNullable<typeof state.session.career>;
      modes.goHome();
      modes.switchMode('company');
      modes.goHome();
      modes.switchMode('company');
      modes.switchMode('single');
      return seen;
    },
    { ...game, shop },
  );
  expect(seen).toEqual(['home: plain', 'headquarters: career', 'home: plain', 'headquarters: career', 'single: plain']);
});

test('a round waits while its mode is away, and a build goes on with its clock', async () => {
  const { page, game } = await openModes();
  const rounds = {
    'running build': { act: 2, timer: 1 },
    'build whose clock was stopped': { act: 2, timer: null },
    'finished house, while rivals still build': { act: 2, timer: null, player: { done: true }, doneAt: null },
    'build that has ended': { act: 2, timer: null, player: { done: true }, doneAt: 0 },
    'open question': { act: 2, timer: 1, player: { pending: { id: 'winter' } } },
    'round that never had a clock': { act: 2 },
    plan: { act: 1, timer: null },
  };
  const results = await page.evaluate(
    ({ modes, state, calls, rounds }) =>
      Object.entries(rounds).map(([name, kind]) => {
        let destroyed = 0;
        const round = {
          ...kind,
          mode: 'single',
          screen: () => calls.push('redraw'),
          mg: { destroy: () => destroyed++ },
        };
        modes.switchMode('single');
        state.session.round = round as unknown as typeof state.session.round;
        modes.goHome();
        const isStopped = destroyed === 1 && !round.mg && !('timer' in round && round.timer);
        calls.length = 0;
        modes.switchMode('single');
        const isSame = state.session.round === (round as unknown);
        const drawn = calls.slice(1).join(', ');
        modes.goHome();
        return [name, isStopped && isSame && drawn];
      }),
    { ...game, rounds },
  );
  expect(Object.fromEntries(results)).toEqual({
    'running build': 'redraw, clock, bar',
    'build whose clock was stopped': 'redraw, clock, bar',
    'finished house, while rivals still build': 'redraw, clock, bar',
    'build that has ended': 'redraw, bar',
    'open question': 'redraw, clock, question, bar',
    'round that never had a clock': 'redraw, bar',
    plan: 'redraw, bar',
  });
});

test('a round that is left takes its dialog and its tour along', async () => {
  const { page, game } = await openModes();
  const seen = await page.evaluate(({ modes, state, calls }) => {
    modes.switchMode('single');
    const dialog = document.getElementById('modal') as HTMLElement;
    dialog.append(document.createElement('button'));
    dialog.hidden = false;
    state.session.tourOpen = true;
    calls.length = 0;
    modes.goHome();
    return [dialog.hidden, dialog.childElementCount, ...calls];
  }, game);
  expect(seen).toEqual([true, 0, 'close tour, seen: false', 'home']);
});

test('the buttons show the mode; the body only carries it', async () => {
  const { page, game } = await openModes();
  const states = await page.evaluate(({ modes }) => {
    const buttons = ['company', 'single'].map((mode) => {
      const button = document.createElement('button');
      button.dataset.mode = mode;
      document.body.append(button);
      return button;
    });
    const look = () => [...buttons, document.body].map((element) => element.getAttribute('aria-checked'));
    modes.goHome();
    const home = look();
    modes.switchMode('single');
    return { home, single: look(), mode: document.body.dataset.mode };
  }, game);
  expect(states).toEqual({ home: ['false', 'false', null], single: ['false', 'true', null], mode: 'single' });
});

test('the header counts the acts, after the date in a career', async () => {
  const { page, game } = await openModes();
  const look = () =>
    page.evaluate(() =>
      [...document.querySelectorAll('#acts > span')].map((span) => `${span.className}: ${span.textContent}`),
    );
  const acts = await page.load<typeof import('../../../src/ui/common/round-act.ts')>('src/ui/common/round-act.ts');
  await acts.evaluate(({ setAct }) => setAct(-1));
  expect(await look()).toEqual(['act: 1. Аукцион', 'act: 2. Подготовка', 'act: 3. Стройка', 'act: 4. Итог']);
  await game.state.evaluate(({ session }) => {
    session.round.world = { month: 13 } as NonNullable<typeof session.career>;
  });
  await acts.evaluate(({ setAct }) => setAct(2));
  expect(await look()).toEqual([
    'date: год 2, мес. 2',
    'act done: 1. Аукцион',
    'act done: 2. Подготовка',
    'act on: 3. Стройка',
    'act: 4. Итог',
  ]);
});
