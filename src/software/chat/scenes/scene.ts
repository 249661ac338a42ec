import type { ChatScene, ChatStep } from '../records.ts';

/**
 * A scene of the site chat. Its stages are digits, 0 for the pit to 6 for the keys, none for all of them.
 * Its mood is a tone and a season: "good", "bad.w", ".s".
 */
export function scene(id: string, stages: string, mood: string, ...steps: ChatStep[]): ChatScene {
  const [tone = '', season = ''] = mood.split('.');
  return {
    id,
    topic: id.split('.')[0] as string,
    st: stages,
    tone: tone as ChatScene['tone'],
    season: season as ChatScene['season'],
    steps,
  };
}
