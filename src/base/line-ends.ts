const noBreak = '\u00a0';
/** Joins two characters without a gap. */
const joiner = '\u2060';

/** For texts that may break: a figure never parts from its unit, nor a range in its middle, and no line begins with "·". */
export const keepTogether = (text: string): string =>
  text
    // "12 %", "3 mo.", "540 Mio. Ŧ", "85 m²". The figure itself may stand in a tag of its own.
    .replace(/ (?=%)/g, noBreak)
    .replace(/(?<=\d) (?:\p{L}+\.? )?(?=\p{L}(?!\p{L}))|(?<=\d) (?=\p{L}{1,4}\.)/gu, (gap) =>
      gap.replaceAll(' ', noBreak),
    )
    .replace(/\d–(?=\d)/g, `$&${joiner}`)
    // Nor does "per month" from its amount.
    .replace(/(?<!\p{L})\p{L}\/(?=\p{L})/gu, `$&${joiner}`)
    // Chinese and Japanese may break between any two characters, unless something joins them.
    .replace(/\d\p{Script=Han}+(?=\p{Lu})/gu, (figure) => [...figure, ''].join(joiner))
    .replace(/\d[か个]月/g, (months) => [...months].join(joiner))
    .replace(/\s+(?=· )/g, noBreak);
