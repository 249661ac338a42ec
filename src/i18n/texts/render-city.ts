import { rows } from './row.ts';

export default rows(
  // Shops: the name, then the short sign beside it
  ['Шестаков', 'Sixsmith', '六叔', 'Sechser', '六助'],
  ['Зерно', 'The Bean', '咖啡豆', 'Bohne', '豆の木'],
  ['Кофе', 'Coffee', '咖啡', 'Kaffee', 'コーヒー'],
  ['Ромашка', 'Chamomile', '洋甘菊', 'Kamille', 'カモミール'],
  ['Аптека', 'Pharmacy', '药店', 'Apotheke', '薬局'],
  ['Булкинъ', 'Bunworth', '面包王', 'Semmler', 'パン吉'],
  ['Хлеб', 'Bread', '面包', 'Brot', 'パン'],
  ['Букетов', 'Bloomfield', '花先生', 'Straußner', '花咲'],
  ['Цветы', 'Flowers', '鲜花', 'Blumen', '花'],
  ['Поликлиника', 'Clinic', '门诊部', 'Poliklinik', '診療所'],
  ['Лапки', 'Paws', '小爪子', 'Pfötchen', '肉球'],
  ['Зоо', 'Pets', '宠物', 'Tiere', 'ペット'],
  ['Перенос', 'Carryover', '搬回家', 'Übertrag', '持ち越し'],
  ['П', 'C', '搬', 'Ü', '持'],
  ['Ыльма', 'Ylma', '伊尔玛', 'Ylma', 'イルマ'],
  ['Ы', 'Y', '伊', 'Y', 'イ'],

  // On the wall of a school
  ['Школа №{0}', 'School No. {0}', '第{0}小学', 'Schule Nr. {0}', '第{0}小学校'],
);
