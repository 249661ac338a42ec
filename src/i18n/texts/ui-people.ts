import { rows } from './row.ts';

export default rows(
  ['ур. {0}', 'lvl {0}', '{0}级', 'St. {0}', 'Lv {0}'],

  // the five scales where their names have no room
  ['Кач', 'Qual', '质量', 'Qual', '品質'],
  ['Вид', 'Look', '外观', 'Optik', '外観'],
  ['Комф', 'Comf', '舒适', 'Komf', '快適'],
  ['Тех', 'Tech', '技术', 'Tech', '技術'],
  ['Док', 'Docs', '文档', 'Doku', '書類'],
);
