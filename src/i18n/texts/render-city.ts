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

  // Over a plot
  ['Ваш будущий дом', 'Your future building', '你未来的楼栋', 'Dein künftiges Gebäude', 'これから建てる建物'],
  ['сдан за {0} мес.', 'delivered in {0} mo.', '{0}个月交付', 'übergeben nach {0} Mon.', '{0}か月で引き渡し'],
  ['от {0} млн Ŧ', 'from Ŧ{0}M', '起拍价{0}百万Ŧ', 'ab {0} Mio. Ŧ', '{0}百万Ŧから'],
  ['до {0} этажей', 'up to {0} floors', '最高{0}层', 'bis {0} Geschosse', '{0}階まで'],
  // On the sign of a metro station: one letter
  ['М', 'M', 'M', 'U', 'M'],

  // On the wall of a school
  ['Школа №{0}', 'School No. {0}', '第{0}小学', 'Schule Nr. {0}', '第{0}小学校'],

  // The map on a screen
  ['Карта города', 'City map', '片区地图', 'Viertelkarte', '都市のマップ'],
  ['Масштаб карты', 'Map zoom', '地图缩放', 'Kartenzoom', 'マップの倍率'],
  ['Приблизить', 'Zoom in', '放大', 'Vergrößern', '拡大'],
  ['Отдалить', 'Zoom out', '缩小', 'Verkleinern', '縮小'],
  ['Вернуть вид', 'Reset view', '重置视图', 'Ansicht zurücksetzen', '表示を戻す'],
);
