import type { NewsItem } from '../../../world/records/news.ts';

/** What the drawer of all news shows. It stands apart because a toast opens the drawer on its own article. */
export const reading: {
  /** Key of a chip. */
  filter: string;
  /** Items that are shown whole; missing until the drawer has chosen the newest. */
  opened?: Set<NewsItem>;
} = { filter: 'all' };

/** Whether there is more to read than the headline. */
export const isExpandable = ({ body, more = [], groups = [] }: NewsItem): boolean =>
  Boolean(body) || more.length > 0 || groups.length > 0;
