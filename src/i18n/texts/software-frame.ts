/*
 * Builds the table for the version line, month label and short status words, each row running
 * Russian, English, Chinese, German, Japanese.
 */
import { rows } from './row.ts';

/**
 * In the remark row only Chinese and Japanese carry {n}; the other languages hold bare word forms.
 */
export default rows(
  [
    '<b>Версия {0}</b>: {1}',
    '<b>Version {0}</b>: {1}',
    '<b>{0}版</b>：{1}',
    '<b>Version {0}</b>: {1}',
    '<b>バージョン{0}</b>：{1}',
  ],
  ['мес. {0}', 'mo. {0}', '第{0}个月', 'Mon. {0}', '{0}か月目'],

  // words of several screens
  ['Открыто', 'Open', '未整改', 'Offen', '未是正'],
  ['Устранено', 'Fixed', '已整改', 'Behoben', '是正済み'],
  ['замечание|замечания|замечаний', ['remark', 'remarks'], '{n}条意见', ['Mangel', 'Mängel'], '{n}件'],
  ['онлайн', 'online', '在线', 'online', 'オンライン'],
  ['нет связи', 'no signal', '无信号', 'kein Netz', '圏外'],
  ['н/д', 'n/a', '暂无', 'k. A.', '未定'],
  ['Статус', 'Status', '状态', 'Status', '状態'],
  ['Этапы', 'Stages', '阶段', 'Etappen', '工程'],
);
