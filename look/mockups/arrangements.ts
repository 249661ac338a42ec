/** Elements in a panel of their own; those that the mock-up doesn't have are left out. */
function panel(title: string, ...selectors: string[]): HTMLElement {
  const section = document.createElement('section');
  section.className = 'panel stack';
  if (title) section.append(Object.assign(document.createElement('h2'), { textContent: title }));
  section.append(...selectors.flatMap((selector) => [...document.querySelectorAll(selector)]));
  return section;
}

/**
 * On small windows the building site has another order of elements. The mock-up is written for the usual window;
 * this puts it into the order of a short landscape window or of a compact one.
 */
export function arrangeConstruction(): void {
  const stage = document.querySelector('.stage.build');
  const isCompact = matchMedia('(max-width: 760px)').matches;
  const isShort = !isCompact && matchMedia('(orientation: landscape) and (max-height: 560px)').matches;
  if (!stage || !(isCompact || isShort)) return;

  const controls = panel('', '#meters', '.speedrow', '#goalline');
  const money = panel('Money and house stats', '#money', '#mbar', '#pstats');
  const software = document.createElement('details');
  software.className = 'panel fold softfold';
  software.innerHTML = '<summary>Software</summary>';
  software.append(...document.querySelectorAll('#tools'));
  const [maincol, feed] = [...document.querySelectorAll('.maincol, .feedpanel')];
  if (!maincol || !feed) return;

  if (isCompact) {
    stage.replaceChildren(controls, maincol, feed, money, software);
    return;
  }
  const side = document.createElement('div');
  side.className = 'sidecol';
  side.append(controls, feed, money, software);
  stage.replaceChildren(maincol, side);
}
