import { isSectionLocked } from '../../common/player-company.ts';
import { session } from '../../common/session.ts';

/** Number 1 is none: saves know the others by these numbers. */
export type Step = 0 | 2 | 3 | 4;

export const stepNames: Readonly<Record<Step, string>> = { 0: 'Дом', 2: 'Строители', 3: 'Софт', 4: 'Сводка' };

/** A young company has no software to choose from. */
const isSoftwareOpen = (): boolean => !session.round.world || !isSectionLocked('soft');

/** The steps of the preparation, in their order. */
export const preparationSteps = (): Step[] => (isSoftwareOpen() ? [0, 2, 3, 4] : [0, 2, 4]);
