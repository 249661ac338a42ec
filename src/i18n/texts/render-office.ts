/*
 * Supplies the wording of the office view: its spoken-style summary, the labels for people, and
 * the short signs on objects, which must stay brief to fit.
 */
import { rows } from './row.ts';

/**
 * Keep the numbers when reordering: 3 and 8 give "3 of 8 seats" but "8席中3席" in Japanese. In the
 * level text {2} follows {1} directly, so it must be empty or start with its own separator.
 */
export default rows(
  // The view, as it tells about itself
  [
    'Офис: {0}, {1} из {2} мест',
    'Office: {0}, {1} of {2} seats',
    '办公室：{0}，{1}/{2}个工位',
    'Büro: {0}, {1} von {2} Plätzen',
    'オフィス：{0}、{2}席中{1}席',
  ],
  ['{0} · ур. {1}{2}', '{0} · lvl {1}{2}', '{0} · {1}级{2}', '{0} · St. {1}{2}', '{0} · Lv {1}{2}'],
  ['Глава компании', 'Head of the company', '公司负责人', 'Firmenleitung', '会社の代表'],
  [
    'Вклад команды в проект',
    'What the team adds to the project',
    '团队对项目的贡献',
    'Beitrag des Teams zum Projekt',
    'チームのプロジェクトへの貢献',
  ],
  ['Портрет', 'Portrait', '头像', 'Porträt', '似顔絵'],

  // Written on things, mostly in capitals and in little room
  ['План', 'Plan', '计划', 'Plan', '計画'],
  ['54 м²', '54 m²', '54 m²', '54 m²', '54 m²'],
  ['Этаж 2', 'Floor 2', '2层', 'Geschoss 2', '2階'],
  ['Основатель', 'Founder', '创始人', 'Gründer', '創業者'],
  ['Директор', 'Director', '总经理', 'Direktor', '社長'],
  ['Каски', 'Hard hats', '安全帽', 'Helme', 'ヘルメット'],
  ['Напитки', 'Drinks', '饮料', 'Getränke', '飲み物'],
  ['Добро пожаловать', 'Welcome', '欢迎光临', 'Willkommen', 'ようこそ'],
);
