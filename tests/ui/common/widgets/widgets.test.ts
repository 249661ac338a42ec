import { expect, test } from 'vitest';
import { inBrowser } from '../../../page/browser.ts';

const browser = inBrowser();

async function openTwoButtons() {
  const page = await browser.open({ isStarted: false });
  const twoTap = await page.load<typeof import('../../../../src/ui/common/widgets/two-tap.ts')>(
    'src/ui/common/widgets/two-tap.ts',
  );
  const events = await twoTap.evaluateHandle(({ armTwoTapButtons, disarmOnOutsidePress }) => {
    const events: string[] = [];
    for (const name of ['hire', 'move', 'refused', 'plain']) {
      const button = Object.assign(document.createElement('button'), { id: name, textContent: name });
      button.style.cssText = 'width: 200px; height: 44px';
      if (name !== 'plain') button.className = 'costly';
      document.getElementById('screen')?.append(button);
    }
    disarmOnOutsidePress();
    const wire = () =>
      armTwoTapButtons(
        '.costly',
        ({ id }) => id !== 'refused' && `${id} <now>`,
        ({ id }) => events.push(id),
        { no: ({ id }) => id === 'move' },
      );
    // A screen may wire its buttons twice without drawing them anew.
    wire();
    wire();
    document.body.addEventListener('click', ({ target }) => events.push(`page heard ${(target as Element).tagName}`));
    document.getElementById('plain')?.addEventListener('pointerdown', () => {
      events.push(`still armed: ${document.querySelectorAll('.armed').length}`);
    });
    return events;
  });
  const armed = () =>
    page.evaluate(() =>
      [...document.querySelectorAll('.armed')].map((button) => button.querySelector('.arm')?.outerHTML),
    );
  return { page, events, armed };
}

test('the second press acts, on the label only', async () => {
  const { page, events, armed } = await openTwoButtons();
  await page.click('#hire');
  expect(await armed()).toEqual(['<span class="arm"><b>hire &lt;now&gt;</b><i title="Отмена">✕</i></span>']);
  await page.click('#hire .arm i');
  expect(await armed()).toEqual([]);
  await page.click('#hire');
  await page.click('#hire .arm b');
  expect(await armed()).toEqual([]);
  // The press on ✕ stayed inside the button.
  expect(await events.jsonValue()).toEqual(['page heard BUTTON', 'page heard BUTTON', 'hire', 'page heard B']);
});

test('one button at a time waits; an impossible one says so; a refused one never waits', async () => {
  const { page, armed } = await openTwoButtons();
  await page.click('#hire');
  await page.click('#move');
  expect(await armed()).toEqual(['<span class="arm no"><b>move &lt;now&gt;</b><i title="Отмена">✕</i></span>']);
  await page.click('#refused');
  expect(await armed()).toEqual([]);
});

test('the keyboard confirms with the same key', async () => {
  const { page, events, armed } = await openTwoButtons();
  await page.focus('#hire');
  await page.keyboard.press('Enter');
  expect(await armed()).toHaveLength(1);
  expect(await events.jsonValue()).not.toContain('hire');
  await page.keyboard.press('Space');
  expect(await armed()).toEqual([]);
  expect(await events.jsonValue()).toContain('hire');
});

test('a press elsewhere takes the question back before the other control reacts', async () => {
  const { page, events } = await openTwoButtons();
  await page.click('#hire');
  await page.click('#plain');
  expect(await events.jsonValue()).toContain('still armed: 0');
});

test('a question is answered by its buttons; a press beside it means no', async () => {
  const page = await browser.open({ isStarted: false });
  const yesNo = await page.load<typeof import('../../../../src/ui/common/widgets/yes-no.ts')>(
    'src/ui/common/widgets/yes-no.ts',
  );
  const selectText = async () => {
    await page.hover('.ask p');
    await page.mouse.down();
    await page.mouse.move(5, 5);
    await page.mouse.up();
  };
  const answers = [
    { answerIt: () => selectText().then(() => page.click('.ask [data-a="1"]')), isYes: true },
    { answerIt: () => page.click('.ask [data-a="0"]'), isYes: false },
    { answerIt: () => page.mouse.click(5, 5), isYes: false },
    { answerIt: () => page.keyboard.press('Enter'), isYes: true },
    { answerIt: () => page.keyboard.press('Enter'), isYes: false, isDestructive: true },
  ];
  for (const { answerIt, isYes, isDestructive = false } of answers) {
    const answer = yesNo.evaluate(({ askYesNo }, flag) => askYesNo('<b>', 'Sure?', 'Go', flag), isDestructive);
    expect(await page.textContent('.ask h3')).toBe('<b>');
    await page.dispatchEvent('.ask p', 'click');
    await answerIt();
    expect([await answer, await page.locator('.ask').count()]).toEqual([isYes, 0]);
  }
});
