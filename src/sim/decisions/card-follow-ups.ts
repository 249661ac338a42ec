/*
 * Tells, by card id and then by the option's position in the array, what an answer may bring back,
 * with its chance, its story and its effect. The array position is the option number that
 * followupOf in engine.ts looks up, so a null has to hold the place of an option that brings
 * nothing. The factories run once, when the table is built, while the effects inside them run when
 * an entry comes due, on the project as it is by then. An effect changes the project in place and
 * returns a short text, which comeBack puts in brackets after the story in the log.
 */
import { oneDecimal } from '../../i18n/formats.ts';
import { translate } from '../../i18n/translate.ts';
import type { Card, FollowUp } from '../records/decision.ts';
import {
  allEffects,
  defectEffect,
  delayEffect,
  type Effect,
  followupEntry,
  moneyEffect,
  orderFollowup,
  ratingEffect,
} from './follow-ups.ts';
import { buildCostShare } from './measures.ts';
import { defaultInspector } from './trick-outcome.ts';

/** Money as a share of the construction cost on the day it comes back. */
const costShareEffect = (share: number): Effect => moneyEffect((project) => buildCostShare(project, share));

/**
 * Takes no amount, unlike the effects that are built by a call, so the table names it without
 * brackets. comeBack counts marketing with a minus sign among the burdens, so the rise makes no
 * burden grow and the log shows good news. Inside allEffects its text follows that of the rating,
 * parted by a comma.
 */
const marketingEffect: Effect = (project) => {
  // A project may have no marketing points yet, and undefined + 2 would give NaN, which every
  // later sum would keep. An unset value therefore becomes 2, and 3 becomes 5.
  project.mkt = (project.mkt ?? 0) + 2;
  // The 2 stands in the text itself and isn't filled in, so a change of the amount above needs a
  // new text as well. Translation happens when the effect runs, not when the table is built,
  // because the language isn't known that early.
  return translate('+2 очка маркетинга');
};

/** Takes away hidden defects, as far as there are any; without them it has nothing to tell. */
const betterWorkEffect =
  (most: number): Effect =>
  (project) => {
    // The smaller of the two numbers keeps a count that starts at zero or more from falling below
    // zero. With a limit of 2, a project with 5 hidden defects loses 2, one with 1 loses 1, and
    // one with none loses 0.
    const fewer = Math.min(most, project.hiddenDefects);
    // Subtracts the capped number, not the limit, so the count and the text below always agree.
    project.hiddenDefects -= fewer;
    // The empty text matters to the callers: comeBack then leaves out the brackets after the
    // story, and carefulContractorEffect drops the part. allEffects joins its texts without such a
    // filter, so an empty one there would leave a stray comma; this effect stands outside it in
    // the table.
    return fewer > 0 ? translate('брак −{0}', [fewer]) : '';
  };

/**
 * Joins two gains by hand and not through allEffects, since either may be missing: there may be no
 * hidden defects to remove, and the project may have no stats.
 */
const carefulContractorEffect: Effect = (project, rng) => {
  // Comes before the check of the stats, so the defects fall in any case. The generator is handed
  // on because the Effect type asks for it; nothing is drawn from it here, so the order of later
  // random numbers doesn't shift.
  const fewerDefects = betterWorkEffect(2)(project, rng);
  // Without stats there is no quality to raise, and the text of the defects is the whole result,
  // which may be empty.
  if (!project.stats) return fewerDefects;
  // Quality isn't among the burdens that comeBack compares, so it has no say in whether the news
  // counts as good or bad. No upper limit is applied here.
  project.stats.q += 2;
  // The filter removes an empty first part, so the text never starts with a comma. With 3 hidden
  // defects the log reads "брак −2, качество +2", with none just "качество +2".
  return [fewerDefects, translate('качество +2')].filter(Boolean).join(', ');
};

/** A reward: it never raises a rate that is below its floor already. */
const lowerRateEffect: Effect = (project) => {
  // The inner maximum stops the cut at the floor of 0.05, and the outer minimum keeps the old rate
  // where that floor lies above it. So 0.12 becomes 0.117 and 0.051 becomes 0.05, while 0.04 stays
  // 0.04; without the outer step it would rise to 0.05 and the reward would be a penalty.
  const lower = Math.min(project.rate, Math.max(0.05, project.rate - 0.003));
  // Measured from the real result, because near the floor the cut is smaller than 0.003: from
  // 0.051 it is about 0.001. It has to be taken before the rate is overwritten, or it would always
  // be 0.
  const change = project.rate - lower;
  // The new rate is at most the old one, and comeBack counts the rate as a burden, so this effect
  // can't turn its entry into a warning.
  project.rate = lower;
  // The rate is a fraction and the text speaks of percentage points, hence the factor of 100: a
  // full cut of 0.003 shows as 0.3. Unlike betterWorkEffect, this one has a sentence ready when
  // nothing changed, so the log line keeps its bracketed part.
  return change > 0 ? translate('ставка −{0} п.п.', [oneDecimal(100 * change)]) : translate('ставке уже некуда падать');
};

/** Only a trick that nobody noticed at once can come out later. */
const unlessCaught = (ok: FollowUp): { ok: FollowUp; caught: null } => ({ ok, caught: null });

/** What the answers may bring back one to three months later: by card, then by option. */
export const cardFollowUps: Readonly<Record<string, NonNullable<Card['fu']>>> = {
  rebar_short: [
    followupEntry(
      0.5,
      'трейдер закрывал квартал и отдал остаток со скидкой',
      costShareEffect(-0.003),
      'через 1–3 мес. срочный поставщик может дать скидку на остаток',
    ),
    followupEntry(
      0.35,
      'плановая машина встала на трассе, водитель прислал фото открытого капота',
      delayEffect(0.3),
      'плановая поставка может опоздать ещё',
    ),
    orderFollowup(defaultInspector, 'диаметр арматуры в плите меньше проектного', 10),
  ],
  concrete_short: [
    followupEntry(
      0.4,
      'второй завод возит быстрее первого, следующий этаж залили раньше',
      delayEffect(-0.2),
      'новый завод может оказаться быстрее',
    ),
    followupEntry(
      0.5,
      'по рабочему шву пошла трещина, её лечат смолой через шприц',
      allEffects(moneyEffect(2), defectEffect(1)),
      'шов может дать трещины через 1–3 мес.',
    ),
    unlessCaught(
      followupEntry(
        0.6,
        'лаборатория повторно испытала кубы: прочность ниже класса, усиление',
        allEffects(costShareEffect(0.004), delayEffect(0.3)),
        'кубы в лаборатории могут показать недобор прочности',
      ),
    ),
  ],
  estimate_nets: [
    followupEntry(
      0.45,
      'банк впервые увидел смету, где дыру нашли раньше него, и растрогался',
      lowerRateEffect,
      'банк может оценить честную смету',
    ),
    followupEntry(
      0.5,
      'дольщики увидели упрощённый двор в рекламе и пишут в чат дома',
      ratingEffect(-0.15),
      'дольщики могут заметить урезанный двор',
    ),
    orderFollowup('Технадзор банка', 'оплачены работы, которых на площадке никто не видел', 8),
  ],
  insul_wrong: [
    followupEntry(
      0.4,
      'поставщик признал пересорт и оплатил нам ожидание',
      moneyEffect(-1.5),
      'поставщик может компенсировать пересорт',
    ),
    followupEntry(
      0.5,
      'дольщик-пожарный пришёл на экскурсию и вслух прочитал бирку на утеплителе',
      ratingEffect(-0.15),
      'дольщики могут узнать, что под облицовкой',
    ),
    orderFollowup('Пожарный надзор', 'утеплитель на фасаде не соответствует проекту по горючести', 14, 0.55),
  ],
  windows_late: [
    followupEntry(
      0.4,
      'отделка шла по графику, дом вышел на сдачу раньше',
      delayEffect(-0.3),
      'отделка может обогнать график',
    ),
    followupEntry(
      0.35,
      'окна приехали, но на соседнюю стройку, и там их уже вставили',
      delayEffect(0.3),
      'завод может сдвинуть отгрузку ещё раз',
    ),
    unlessCaught(
      followupEntry(
        0.6,
        'штукатурка оттаяла и сползла, два этажа сбивают заново',
        allEffects(moneyEffect(2.5), defectEffect(2)),
        'в первую оттепель штукатурка может отвалиться',
      ),
    ),
  ],
  crane_slow: [
    followupEntry(
      0.45,
      'со вторым краном монтажники нагнали ещё этаж',
      delayEffect(-0.3),
      'второй кран может нагнать ещё этаж',
    ),
    followupEntry(
      0.3,
      'ремонт затянулся: ждали запчасть для гидравлики',
      delayEffect(0.3),
      'запчасть для крана могут везти долго',
    ),
    orderFollowup('Ростехнадзор', 'в журнале крана подъёмы при ветре выше нормы', 12, 0.4),
  ],
  hidden_brick: [
    followupEntry(
      0.5,
      'после экспертизы ГП сам стал аккуратнее: брака меньше',
      carefulContractorEffect,
      'ГП может стать аккуратнее',
    ),
    followupEntry(
      0.5,
      'в квартирах верхних этажей проступила сырость по швам кладки',
      allEffects(defectEffect(2), ratingEffect(-0.1)),
      'брак кладки может проявиться',
    ),
    unlessCaught(
      followupEntry(
        0.55,
        'дольщики при приёмке простучали стены: пустоты',
        allEffects(defectEffect(2), ratingEffect(-0.1)),
        'дольщики могут найти пустоты при приёмке',
      ),
    ),
  ],
  acts_lost: [
    followupEntry(
      0.45,
      'инспектор листал папку до обеда, придраться было не к чему, и он ушёл обедать насовсем',
      delayEffect(-0.2),
      'ГСН может ускорить итоговую проверку',
    ),
    null,
    orderFollowup('ГСН', 'акт подписан инженером, который к тому дню уже уволился', 9, 0.5),
  ],
  pit_flood: [
    followupEntry(
      0.4,
      'насосы остались на площадке, и следующий ливень никто не заметил',
      delayEffect(-0.2),
      'насосы могут выручить и в следующий дождь',
    ),
    null,
    unlessCaught(
      followupEntry(
        0.55,
        'угол плиты просел на три сантиметра, под него качают раствор',
        allEffects(costShareEffect(0.004), delayEffect(0.3)),
        'плита может дать осадку',
      ),
    ),
  ],
  migrants: [
    followupEntry(
      0.35,
      'оформленная бригада осталась на объекте и работала без простоев',
      delayEffect(-0.2),
      'оформленная бригада может остаться до конца стройки',
    ),
    followupEntry(
      0.35,
      'новую бригаду искали неделю, потом неделю искали ей каски',
      delayEffect(0.3),
      'замену могут искать долго',
    ),
    orderFollowup('Миграционная служба', 'на объекте работники без разрешительных документов', 10, 0.5),
  ],
  night_noise: [
    followupEntry(
      0.4,
      'соседка с диктофоном привела в отдел продаж двух сестёр',
      marketingEffect,
      'соседи могут стать покупателями',
    ),
    null,
    followupEntry(
      0.5,
      'видео «аварийной» разгрузки набрало больше просмотров, чем наша реклама',
      ratingEffect(-0.15),
      'видео в соцсетях может ударить по оценке жильцов',
    ),
  ],
  lifts_cheap: [
    followupEntry(
      0.4,
      'завод прислал с лифтами своих монтажников, кабины поехали раньше срока',
      delayEffect(-0.2),
      'завод может прислать своих монтажников',
    ),
    followupEntry(
      0.4,
      'лифты шумят, в отзывах о доме пишут про гул в шахте',
      ratingEffect(-0.1),
      'жильцы могут услышать, на чём сэкономили',
    ),
    orderFollowup('Экспертиза лифтов', 'под шильдиком одной марки стоит лебёдка другой', 16, 0.55),
  ],
  theft: [
    followupEntry(
      0.4,
      'камера узнала экскаваторщика с соседней стройки, бухты вернулись',
      moneyEffect(-1),
      'камеры могут помочь вернуть часть материала',
    ),
    followupEntry(
      0.55,
      'пропажи продолжились: опять недостача',
      costShareEffect(0.003),
      'дыра в заборе осталась, и о ней знают',
    ),
    followupEntry(
      0.45,
      'ГП обиделся на списание и стал тянуть с работами',
      delayEffect(0.4, 'gp'),
      'ГП может затаить обиду',
    ),
  ],
  yard_budget: [
    followupEntry(
      0.5,
      'двор попал в городской рейтинг благоустройства',
      allEffects(ratingEffect(0.1), marketingEffect),
      'двор может попасть в городской рейтинг',
    ),
    followupEntry(
      0.4,
      'жильцы сравнили двор с рекламой и написали коллективную претензию',
      moneyEffect(1.5, 'courts'),
      'жильцы могут прийти с претензией',
    ),
    null,
  ],
  soil: [
    followupEntry(
      0.4,
      'за шпунтом сухо, сапоги не понадобились, плиту начали раньше',
      delayEffect(-0.2),
      'за шпунтом работа может пойти быстрее',
    ),
    followupEntry(
      0.3,
      'экспертиза вернула проект фундамента на доработку',
      delayEffect(0.3, 'approve'),
      'экспертиза может вернуть проект',
    ),
    orderFollowup('Технадзор', 'откосы котлована без расчёта устойчивости', 9),
  ],
  facade_shade: [
    followupEntry(
      0.4,
      'фасад сняли для рекламы, он вышел как на рендере',
      marketingEffect,
      'ровный фасад может пойти в рекламу',
    ),
    null,
    followupEntry(
      0.5,
      'фото «полосатого» фасада разошлись в соцсетях',
      ratingEffect(-0.1),
      'полосы могут заметить с другой стороны улицы',
    ),
  ],
  shaft_tilt: [
    null,
    followupEntry(
      0.35,
      'проектировщик потребовал доп. расчёт, согласование затянулось',
      delayEffect(0.3, 'approve'),
      'согласование может затянуться',
    ),
    orderFollowup('Лифтовая инспекция', 'направляющие подогнаны кувалдой, зазоры не по чертежу', 8, 0.5),
  ],
  heating_leak: [
    followupEntry(
      0.4,
      'пробный пуск прошёл насухо, в чате дома хвалят батареи',
      ratingEffect(0.1),
      'тёплые батареи могут похвалить',
    ),
    followupEntry(
      0.5,
      'в первый запуск отопления потекли ещё стыки',
      allEffects(defectEffect(2), moneyEffect(1)),
      'остальные стыки могут потечь при пуске',
    ),
    unlessCaught(
      followupEntry(
        0.6,
        'стояк сорвало на пробном пуске: три квартиры сушат, их хозяева пишут адвокату',
        allEffects(defectEffect(2), moneyEffect(2, 'courts')),
        'непроверенный стояк может сорвать',
      ),
    ),
  ],
  parking: [
    followupEntry(
      0.45,
      'машиноместа разобрали за неделю, одно взяли вовсе без машины',
      ratingEffect(0.1),
      'за парковку могут сказать спасибо',
    ),
    null,
    followupEntry(
      0.5,
      'дольщики пришли за обещанной парковкой, с распечаткой и юристом',
      allEffects(ratingEffect(-0.1), moneyEffect(1, 'courts')),
      'дольщики могут припомнить обещание',
    ),
  ],
  snow: [
    null,
    null,
    followupEntry(
      0.5,
      'экологи нашли снег со строительным мусором в овраге',
      moneyEffect(2, 'sanctions'),
      'экологи могут найти свалку',
    ),
  ],
  bad_sub: [
    followupEntry(0.4, 'новая бригада ГП работает чище', betterWorkEffect(1), 'после замены брака может стать меньше'),
    followupEntry(
      0.5,
      'под штукатуркой нашли стену без перевязки: кирпичи просто стоят рядом',
      defectEffect(2),
      'брак может вскрыться позже',
    ),
  ],
  gp_extra: [
    followupEntry(
      0.35,
      'ГП отрабатывает торт: на площадке вторая смена',
      delayEffect(-0.3),
      'ГП может ускориться после доплаты',
    ),
    null,
  ],
  neighbors: [
    followupEntry(
      0.35,
      'соседи после суда договорились о сквере, протесты утихли',
      ratingEffect(0.05),
      'после суда соседи могут успокоиться',
    ),
    null,
  ],
};
