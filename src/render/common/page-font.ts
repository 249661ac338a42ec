/** The font of the page, for a canvas. It comes with the page. */
export const pageFont = (weight: number, size: number) => `${weight} ${size}px 'Golos Text', system-ui, sans-serif`;
