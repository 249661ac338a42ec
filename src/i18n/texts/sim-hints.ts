import { rows } from './row.ts';

// What an answer may bring back later: small print under the option.
export default rows(
  // rebar_short
  [
    'через 1–3 мес. срочный поставщик может дать скидку на остаток',
    'the rush supplier may give a discount on the rest in 1–3 mo.',
    '1–3个月后，加急供应商可能给余货打折',
    'in 1–3 Mon. gibt der Eillieferant vielleicht Rabatt auf den Rest',
    '1〜3か月後、急ぎで頼んだ業者が残りを値引きするかもしれません',
  ],
  [
    'плановая поставка может опоздать ещё',
    'the scheduled delivery may be later still',
    '计划里的那一车可能还要晚',
    'die geplante Lieferung kann sich noch weiter verspäten',
    '予定の便は、さらにずれ込むかもしれません',
  ],

  // concrete_short
  [
    'новый завод может оказаться быстрее',
    'the new plant may turn out to be faster',
    '新的搅拌站说不定更快',
    'das neue Werk könnte schneller sein',
    '新しい工場のほうが早いかもしれません',
  ],
  [
    'шов может дать трещины через 1–3 мес.',
    'the joint may crack in 1–3 mo.',
    '1–3个月后，这道缝可能开裂',
    'die Fuge kann in 1–3 Mon. reißen',
    '1〜3か月後、継ぎ目にひびが入るかもしれません',
  ],
  [
    'кубы в лаборатории могут показать недобор прочности',
    'the cubes in the lab may come up short on strength',
    '实验室的试块可能查出强度不够',
    'den Würfeln im Labor könnte es an Festigkeit fehlen',
    '試験所の供試体で、強度不足が分かるかもしれません',
  ],

  // estimate_nets
  [
    'банк может оценить честную смету',
    'the bank may appreciate an honest estimate',
    '老实的预算，银行可能会领情',
    'die Bank könnte einen ehrlichen Kostenplan zu schätzen wissen',
    '正直な見積もりを、銀行が評価するかもしれません',
  ],
  [
    'дольщики могут заметить урезанный двор',
    'buyers may notice the smaller courtyard',
    '购房者可能发现庭院缩水',
    'die Käufer könnten den abgespeckten Hof bemerken',
    '購入者が、削られた中庭に気づくかもしれません',
  ],

  // insul_wrong
  [
    'поставщик может компенсировать пересорт',
    'the supplier may pay for the mix-up',
    '供应商发错货，可能会赔',
    'der Lieferant könnte für die Verwechslung aufkommen',
    '業者が取り違えを補償するかもしれません',
  ],
  [
    'дольщики могут узнать, что под облицовкой',
    "buyers may learn what's under the cladding",
    '购房者可能打听到饰面底下是什么',
    'die Käufer könnten erfahren, was unter der Verkleidung steckt',
    '外装材の下に何があるか、購入者に知られるかもしれません',
  ],

  // windows_late
  [
    'отделка может обогнать график',
    'the finishing work may get ahead of schedule',
    '装修可能跑到进度前头',
    'der Ausbau könnte schneller sein als der Terminplan',
    '内装が工程を追い越すかもしれません',
  ],
  [
    'завод может сдвинуть отгрузку ещё раз',
    'the plant may put the delivery off again',
    '工厂可能再推迟一次发货',
    'das Werk könnte die Lieferung noch einmal verschieben',
    '工場が、もう一度出荷を延ばすかもしれません',
  ],
  [
    'в первую оттепель штукатурка может отвалиться',
    'the plaster may come off at the first thaw',
    '第一次化冻，抹灰可能会掉',
    'beim ersten Tauwetter kann der Putz abfallen',
    '最初の雪解けで、塗り壁がはがれるかもしれません',
  ],

  // crane_slow
  [
    'второй кран может нагнать ещё этаж',
    'the second crane may gain another floor on the schedule',
    '第二台塔吊可能再追回一层',
    'der zweite Kran könnte noch ein Geschoss aufholen',
    '2台目のクレーンで、もう1階分取り戻せるかもしれません',
  ],
  [
    'запчасть для крана могут везти долго',
    'the spare part may take its time',
    '塔吊配件可能要等很久',
    'das Ersatzteil kann lange unterwegs sein',
    '部品がなかなか届かないかもしれません',
  ],

  // hidden_brick
  [
    'ГП может стать аккуратнее',
    'the GC may become more careful',
    '总包可能会仔细些',
    'der GU könnte sorgfältiger werden',
    'ゼネコンの仕事が丁寧になるかもしれません',
  ],
  [
    'брак кладки может проявиться',
    'the faults in the brickwork may show',
    '砖墙的毛病可能会露出来',
    'die Mängel im Mauerwerk könnten sich zeigen',
    'れんが壁の不具合が表に出るかもしれません',
  ],
  [
    'дольщики могут найти пустоты при приёмке',
    'buyers may find hollow spots at the inspection',
    '购房者验房时可能发现空洞',
    'die Käufer könnten bei der Abnahme Hohlräume finden',
    '購入者が内覧で空洞を見つけるかもしれません',
  ],

  // acts_lost
  [
    'ГСН может ускорить итоговую проверку',
    'the state inspection may come early for its final visit',
    '质监站可能提前做最终检查',
    'die Bauaufsicht könnte die Schlussprüfung vorziehen',
    '最後の行政検査が早まるかもしれません',
  ],

  // pit_flood
  [
    'насосы могут выручить и в следующий дождь',
    'the pumps may save the day in the next rain, too',
    '下次下雨，水泵可能还派得上用场',
    'die Pumpen könnten auch beim nächsten Regen helfen',
    'ポンプは次の雨でも役に立つかもしれません',
  ],
  [
    'плита может дать осадку',
    'the slab may settle',
    '底板可能沉降',
    'die Platte kann sich setzen',
    '基礎スラブが沈むかもしれません',
  ],

  // migrants
  [
    'оформленная бригада может остаться до конца стройки',
    'a crew with papers may stay until the end',
    '有了手续，这个班组可能会一直干到完工',
    'eine Kolonne mit Papieren bleibt vielleicht bis zum Schluss',
    '書類のそろった班は、最後まで残ってくれるかもしれません',
  ],
  [
    'замену могут искать долго',
    'a replacement may take a while to find',
    '换人可能要找很久',
    'Ersatz zu finden kann dauern',
    '代わりを探すのに手間取るかもしれません',
  ],

  // night_noise
  [
    'соседи могут стать покупателями',
    'neighbors may become buyers',
    '邻居可能变成购房者',
    'aus Nachbarn könnten Käufer werden',
    '近隣の人が購入者になるかもしれません',
  ],
  [
    'видео в соцсетях может ударить по оценке жильцов',
    "a video on social media may hurt the residents' rating",
    '网上的视频可能拉低住户评分',
    'ein Video in den sozialen Medien kann die Bewertung der Bewohner drücken',
    'SNSの動画で入居者の評価が下がるかもしれません',
  ],

  // lifts_cheap
  [
    'завод может прислать своих монтажников',
    'the factory may send its own installers',
    '厂家可能派自己的安装工来',
    'das Werk schickt vielleicht eigene Monteure',
    'メーカーが据え付け班を送ってくれるかもしれません',
  ],
  [
    'жильцы могут услышать, на чём сэкономили',
    'residents may hear where the money was saved',
    '省在哪儿，住户可能听得出来',
    'die Bewohner könnten hören, woran gespart wurde',
    'どこで節約したか、住民の耳に届くかもしれません',
  ],

  // theft
  [
    'камеры могут помочь вернуть часть материала',
    'the cameras may help get some of it back',
    '摄像头可能帮忙追回一部分材料',
    'die Kameras könnten einen Teil des Materials zurückbringen',
    'カメラのおかげで、資材の一部が戻るかもしれません',
  ],
  [
    'дыра в заборе осталась, и о ней знают',
    'the hole in the fence is still there, and people know it',
    '围挡上的窟窿还在，而且有人惦记',
    'das Loch im Zaun ist noch da, und das hat sich herumgesprochen',
    '囲いの穴はそのままで、知っている人がいます',
  ],
  [
    'ГП может затаить обиду',
    'the GC may hold a grudge',
    '总包可能会记仇',
    'der GU könnte es dir nachtragen',
    'ゼネコンが根に持つかもしれません',
  ],

  // yard_budget
  [
    'двор может попасть в городской рейтинг',
    "the courtyard may make it into the city's ranking",
    '庭院可能上全市的榜单',
    'der Hof könnte in die Rangliste der Stadt kommen',
    '中庭が市のランキングに入るかもしれません',
  ],
  [
    'жильцы могут прийти с претензией',
    'residents may come with a claim',
    '住户可能上门索赔',
    'die Bewohner könnten reklamieren',
    '住民がクレームを持ち込むかもしれません',
  ],

  // soil
  [
    'за шпунтом работа может пойти быстрее',
    'the work may go faster behind the piling',
    '有板桩挡着，活可能干得更快',
    'hinter der Spundwand geht die Arbeit vielleicht schneller',
    '矢板があれば、仕事が早く進むかもしれません',
  ],
  [
    'экспертиза может вернуть проект',
    'the design review may send the drawings back',
    '审图可能把设计退回来',
    'die Prüfstelle könnte den Entwurf zurückgeben',
    '設計審査で差し戻されるかもしれません',
  ],

  // facade_shade
  [
    'ровный фасад может пойти в рекламу',
    'an even facade may end up in the ads',
    '颜色均匀的外立面，可能用来拍广告',
    'eine gleichmäßige Fassade könnte in die Werbung kommen',
    '色のそろった外装は、広告に使えるかもしれません',
  ],
  [
    'полосы могут заметить с другой стороны улицы',
    'the stripes may be noticed from across the street',
    '马路对面的人可能看出条纹',
    'die Streifen könnten von gegenüber auffallen',
    '道の向こうから、しま模様に気づかれるかもしれません',
  ],

  // shaft_tilt
  [
    'согласование может затянуться',
    'the approval may drag on',
    '审批可能拖下去',
    'die Freigabe kann sich hinziehen',
    '承認が長引くかもしれません',
  ],

  // heating_leak
  [
    'тёплые батареи могут похвалить',
    'warm radiators may earn some praise',
    '暖气热，可能有人夸',
    'warme Heizkörper könnten gelobt werden',
    '暖房の効きが、ほめられるかもしれません',
  ],
  [
    'остальные стыки могут потечь при пуске',
    'the other joints may leak when the heating comes on',
    '其余接头可能一供暖就漏',
    'beim Probelauf können weitere Nähte tropfen',
    '残りの継ぎ目が、暖房を入れた日に漏れるかもしれません',
  ],
  [
    'непроверенный стояк может сорвать',
    'an untested riser may burst',
    '没试过压的立管可能会崩',
    'ein ungeprüfter Steigstrang kann platzen',
    '試験していない立て管が、外れるかもしれません',
  ],

  // parking
  [
    'за парковку могут сказать спасибо',
    'buyers may be grateful for the parking',
    '有了停车场，购房者可能会领情',
    'für die Parkplätze könnte es Dank geben',
    '駐車場は感謝されるかもしれません',
  ],
  [
    'дольщики могут припомнить обещание',
    'buyers may remember the promise',
    '购房者可能还记得这个承诺',
    'die Käufer könnten sich an das Versprechen erinnern',
    '購入者が約束を覚えているかもしれません',
  ],

  // snow
  [
    'экологи могут найти свалку',
    'environmental inspectors may find the dump',
    '环保局可能找到那堆雪',
    'das Umweltamt könnte die Müllkippe finden',
    '環境局が捨て場を見つけるかもしれません',
  ],

  // bad_sub
  [
    'после замены брака может стать меньше',
    'there may be fewer defects after the replacement',
    '换人之后，缺陷可能会变少',
    'nach dem Wechsel könnte es weniger Mängel geben',
    '交代のあと、不具合が減るかもしれません',
  ],
  [
    'брак может вскрыться позже',
    'the defects may come to light later',
    '缺陷以后可能会冒出来',
    'die Mängel könnten später ans Licht kommen',
    '不具合が、あとで表に出るかもしれません',
  ],

  // gp_extra
  [
    'ГП может ускориться после доплаты',
    "the GC may pick up the pace once it's paid",
    '拿了钱，总包可能会加把劲',
    'mit mehr Geld wird der GU vielleicht schneller',
    '追加料金を受け取ったゼネコンは、仕事を早めるかもしれません',
  ],

  // neighbors
  [
    'после суда соседи могут успокоиться',
    'the neighbors may calm down after the ruling',
    '官司过后，邻居可能消停',
    'nach dem Urteil könnten sich die Nachbarn beruhigen',
    '裁判のあと、近隣が落ち着くかもしれません',
  ],
);
