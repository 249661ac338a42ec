export const windowSettings = {
  title: 'Morvane',
  /** In CSS pixels, frame included: the size that leaving the maximised state gives. */
  size: { width: 1366, height: 820 },
  smallest: { width: 960, height: 600 },
  /** Seen before the page paints; the same as the page's own background. */
  background: '#141518',
  /** The same for a player who plays by day. */
  backgroundByDay: '#f3f3f6',
};
