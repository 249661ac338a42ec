/*
 * Lists the texts for company skills and the research points that pay for them, each array in the
 * order Russian, English, Chinese, German, Japanese. They cover how points are earned, a skill's
 * state and price, folding a branch, and the message after learning; rows builds the default
 * export.
 */
import { rows } from './row.ts';

/**
 * Point amounts use abbreviations like "pts", so one template serves any number: 5 gives "Learn ·
 * 5 pts". The count of further skills moves within the sentence, first in English and last in
 * German, so {0} must read well in either place. In the final message {0} is who learned and {1}
 * is the skill.
 */
export default rows(
  ['Навыки компании', 'Company skills', '公司技能', 'Firmenfähigkeiten', '会社のスキル'],
  ['Очки исследований', 'Research points', '研究点数', 'Forschungspunkte', '研究ポイント'],
  [
    'Очки исследований копятся каждый месяц стройки и за сданный дом: чем выше оценка, тем больше. Навыки в ветке открываются по порядку.',
    'You earn research points every month of construction and for every finished building: the better its score, the more you get. The skills in a branch open in order.',
    '施工期间每个月、每交付一栋楼都能获得研究点数，评分越高，点数越多。每个分支的技能按顺序解锁。',
    'Forschungspunkte bringt jeder Baumonat und jedes übergebene Gebäude: je besser die Note, desto mehr. Die Fähigkeiten eines Zweigs lernst du der Reihe nach.',
    '研究ポイントは建設中に毎月たまり、建物を引き渡すたびにも入ります。評価が高いほど多くもらえます。各分野のスキルは順番に解放されます。',
  ],

  // a skill
  ['✓ изучен', '✓ learned', '✓ 已学', '✓ erlernt', '✓ 習得済み'],
  ['{0} очк.', '{0} pts', '{0}点', '{0} P.', '{0}ポイント'],
  ['Изучить · {0} очк.', 'Learn · {0} pts', '学习 · {0}点', 'Erlernen · {0} P.', '習得 · {0}ポイント'],
  ['Свернуть', 'Show fewer', '收起', 'Einklappen', 'たたむ'],
  [
    'Дальше в ветке: ещё {0}',
    '{0} more in this branch',
    '该分支还有{0}项',
    'Weitere im Zweig: {0}',
    'この分野にあと{0}件',
  ],
  [
    '{0} освоила: {1}.',
    '{0} has mastered a new skill: {1}.',
    '{0}掌握了新技能：{1}。',
    '{0} beherrscht jetzt: {1}.',
    '{0}が新しいスキルを習得しました：{1}。',
  ],
);
