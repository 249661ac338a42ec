/** How a storey came down on the one below, in both games that build upward. */
export type Landing = 'exact' | 'cut' | 'missed';

export const landingCues = { exact: 'perfect', cut: 'drop', missed: 'bad' } as const satisfies Record<Landing, string>;
