import { html, type Markup } from '../../../base/markup.ts';

interface CommunityLink {
  /** A button shows what stands before its " · ". */
  label: string;
  text: string;
  url: string;
}

interface Contact {
  mail: string;
  role: string;
}

/** Where the makers can be found. What has no address yet is not shown. */
export const makerLinks: { site: string; devlog: CommunityLink[]; contacts: Contact[] } = {
  site: '',
  devlog: [{ label: 'Чат игроков · вопросы и идеи', text: 'Morvane', url: '' }],
  contacts: [
    { mail: '', role: 'Почта' },
    { mail: '', role: 'Запасная почта' },
  ],
};

export const communityLinks = (): CommunityLink[] => makerLinks.devlog.filter(({ url }) => url !== '');

/** An address as people write it. */
export const shortAddress = (url: string): string => url.replace(/^https?:\/\//, '').replace(/\/$/, '');

/** Opens outside the game. */
export const outsideLink = (url: string, text: string, className = ''): Markup =>
  html`<a class="${className}" href="${url}" target="_blank" rel="noopener noreferrer">${text}</a>`;
