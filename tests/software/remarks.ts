import type { PhotoFeed, PhotoItem } from '../../src/world/records/company.ts';

/** What supervision has found, as the site reports it. */
export const remark = (id: number, change: Partial<PhotoItem> = {}): PhotoItem => ({
  ...{ id, d: 'Щель в окне', fl: 3, kv: 11, sec: 1, m: 8, st: 'open' },
  ...{ video: false, seed: id, x: 0.5, y: 0.5 },
  ...change,
});

export const feedOf = (items: PhotoItem[]): PhotoFeed => ({
  ...{ items, chat: [], found: 0, seq: items.length, recent: [] },
});
