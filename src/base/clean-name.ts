/** Marks that turn the direction of writing, blanks without width, letters without a picture, control codes. */
const unseen = /(?!\p{M})[\p{Default_Ignorable_Code_Point}\p{Cc}\p{Cf}\p{Cs}\p{Zl}\p{Zp}]/u;

/** Some scripts and pictures are joined by signs without width: between them, and nowhere else, those belong to a name. */
const joiner = /(?<=[\p{L}\p{M}\p{S}])[\u200c\u200d](?=[\p{L}\p{S}])/u;

const unwanted = new RegExp(`(?!${joiner.source})${unseen.source}`, 'gu');

/** A name as it may stand in the middle of any line. Empty where nothing of it can be seen. */
export function cleanName(text: string): string {
  const name = text.replace(unwanted, '');
  return /[\p{L}\p{N}\p{P}\p{S}]/u.test(name) ? name : '';
}
