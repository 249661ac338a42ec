/** What the plain messenger writes between the messages. */
export const messengerNotes = {
  forwarded: 'Фото переслано из другого чата',
  compressed: 'Фото сжато до {ss} КБ',
  recording: 'Прораб записывает голосовое…',
  voice: 'Голосовое сообщение от прораба, 4:{ss}',
} as const;

/** What a monitoring app writes by itself. */
export const appNotes = {
  registered: 'Замечание внесено в реестр',
  pinned: 'Фото привязано к плану {fl} этажа',
  stamped: 'Дата и геометка добавлены к фото',
  updated: 'Факт по этапу «{st}» обновлён с площадки',
  closed: 'Замечание отправлено на закрытие',
} as const;
