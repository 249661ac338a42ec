import { session } from '../session.ts';

/** Whether the player's house waits for an answer. */
export function isQuestionWaiting(): boolean {
  const { act = -1, player } = session.round;
  return act >= 2 && player !== undefined && 'pending' in player && Boolean(player.pending);
}
