import { translate } from '../i18n/translate.ts';

/** What stands in the page from the beginning, in Russian, by selector. */
const texts: Readonly<Record<string, string>> = {
  title: 'Morvane',
  'header.top h1': 'Morvane',
  '#rotate h2': 'Поверните телефон',
  '#rotate p': 'Игра сделана для горизонтального экрана: карта, штаб и стройка помещаются целиком.',
  '#rotgo': 'Повернуть и играть',
  '#rotskip': 'Играть вертикально',
};

const labels: Readonly<Record<string, string>> = {
  '#home': 'Главная',
  '#help': 'Правила и словарь',
};

/** Puts the page's own words into the player's language. */
export function writeFixedTexts(): void {
  for (const [selector, text] of Object.entries(texts)) {
    const element = document.querySelector(selector);
    if (element) element.textContent = translate(text);
  }
  for (const [selector, text] of Object.entries(labels)) {
    document.querySelector(selector)?.setAttribute('aria-label', translate(text));
  }
  document.querySelector('#help')?.setAttribute('title', translate('Правила и словарь'));
}
