/** The places that the page always has. Screens and dialogs write into them. */
type Area =
  | 'home'
  | 'hdrlang'
  | 'acts'
  | 'help'
  | 'mute'
  | 'screen'
  | 'modal'
  | 'newsbar'
  | 'newsdrawer'
  | 'newstoast'
  | 'rotate';

export function area(id: Area): HTMLElement {
  const element = document.getElementById(id);
  if (!element) throw new Error(`The page has no #${id}: it stands in src/page/index.html.`);
  return element;
}
