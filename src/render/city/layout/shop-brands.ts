import { shopColors } from '../../common/town-colors.ts';
import type { ShopBrand } from '../kit/kinds.ts';
import type { Brand } from '../kit/scene.ts';

/** The shops of every city. Name and sign are Russian source texts: translate them when they are lettered on a wall. */
export const shopBrands: Record<ShopBrand, Brand> = {
  shest: { t: 'Шестаков', s: '6', ...shopColors.shest },
  coffee: { t: 'Зерно', s: 'Кофе', ...shopColors.coffee },
  apteka: { t: 'Ромашка', s: 'Аптека', ...shopColors.apteka },
  bakery: { t: 'Булкинъ', s: 'Хлеб', ...shopColors.bakery },
  flowers: { t: 'Букетов', s: 'Цветы', ...shopColors.flowers },
  clinic: { t: 'Поликлиника', s: '+', ...shopColors.clinic },
  vet: { t: 'Лапки', s: 'Зоо', ...shopColors.vet },
  perenos: { t: 'Перенос', s: 'П', ...shopColors.perenos },
  ykea: { t: 'Ыльма', s: 'Ы', ...shopColors.ykea },
};
