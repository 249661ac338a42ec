import { rows } from './row.ts';

// What comes back one to three months after an answer, as the log tells it. An inspector has a name and a finding.
export default rows(
  // effects
  ['+2 очка маркетинга', '+2 marketing points', '营销点数 +2', 'Werbung +2', '広告ポイント +2'],
  ['качество +2', 'quality +2', '质量 +2', 'Qualität +2', '品質 +2'],
  ['ставка −{0} п.п.', 'rate −{0} pp', '利率 −{0}个百分点', 'Zins −{0} Pp.', '金利 −{0}ポイント'],
  [
    'ставке уже некуда падать',
    'the rate has nowhere left to fall',
    '利率已经没法再低了',
    'tiefer kann der Zins nicht fallen',
    '金利はもう下がりようがありません',
  ],

  // rebar_short
  [
    'трейдер закрывал квартал и отдал остаток со скидкой',
    'the trader was closing the quarter and let the rest go at a discount',
    '钢材商赶着结季度账，剩下的打折给了我们',
    'der Händler musste sein Quartal abschließen und gab den Rest mit Rabatt her',
    '業者が四半期を締めるため、残りを値引きで譲ってくれました',
  ],
  [
    'плановая машина встала на трассе, водитель прислал фото открытого капота',
    'the scheduled truck broke down on the highway; the driver sent a photo of the open hood',
    '计划里的那一车抛锚在公路上，司机发来一张引擎盖敞开的照片',
    'der geplante Lkw blieb auf der Autobahn liegen, der Fahrer schickte ein Foto der offenen Motorhaube',
    '予定のトラックが道中で故障し、開いたボンネットの写真が運転手から届きました',
  ],
  [
    'диаметр арматуры в плите меньше проектного',
    'the bars in the slab are thinner than designed',
    '楼板里的钢筋比设计的细',
    'die Stäbe in der Decke sind dünner als geplant',
    'スラブに設計より細い鉄筋が入っています',
  ],

  // concrete_short
  [
    'второй завод возит быстрее первого, следующий этаж залили раньше',
    'the second plant delivers faster than the first, and the next floor was poured early',
    '第二家搅拌站送得比第一家快，下一层提前浇完了',
    'das zweite Werk liefert schneller als das erste, das nächste Geschoss wurde früher gegossen',
    '2軒目の工場のほうが配達が早く、次の階は予定より先に打てました',
  ],
  [
    'по рабочему шву пошла трещина, её лечат смолой через шприц',
    "a crack ran along the construction joint; it's being treated with resin, by syringe",
    '施工缝裂了，正在打针，往里注树脂',
    'an der Arbeitsfuge zieht sich ein Riss entlang, er bekommt jetzt Spritzen mit Harz',
    '打継ぎ目にひびが走り、樹脂の注射で治療中です',
  ],
  [
    'лаборатория повторно испытала кубы: прочность ниже класса, усиление',
    'the lab tested the cubes again; the slab is too weak for its class and needs reinforcing',
    '实验室又压了一次试块，强度不达标，得加固',
    'das Labor hat die Würfel noch einmal geprüft, die Festigkeit reicht nicht, es muss verstärkt werden',
    '再試験で供試体の強度が設計基準強度に届かず、補強が必要になりました',
  ],

  // estimate_nets
  [
    'банк впервые увидел смету, где дыру нашли раньше него, и растрогался',
    'the bank had never seen a developer find the hole in the estimate first, and it was touched',
    '预算里的窟窿没等银行来找就先报了上来，银行头一回见，很感动',
    'die Bank sah zum ersten Mal einen Kostenplan, dessen Loch jemand früher gefunden hatte als sie, und war gerührt',
    '指摘される前に穴をふさいであった見積もりは初めてだと、銀行が感激していました',
  ],
  [
    'дольщики увидели упрощённый двор в рекламе и пишут в чат дома',
    "buyers saw the simplified courtyard in the ads and are writing in the building's chat",
    '购房者在广告里看到了缩水的庭院，业主群里炸了锅',
    'Käufer haben den abgespeckten Hof in der Werbung gesehen und schreiben im Hauschat',
    '購入者が、簡素になった中庭を広告で見つけ、建物のチャットに書き込んでいます',
  ],
  [
    'Технадзор банка',
    "the bank's technical inspector",
    '银行的监理',
    'die Technische Aufsicht der Bank',
    '銀行の技術監督',
  ],
  [
    'оплачены работы, которых на площадке никто не видел',
    'somebody paid for work that nobody on site has ever seen',
    '付了款的工程，工地上谁也没见过',
    'bezahlt wurden Arbeiten, die auf der Baustelle niemand gesehen hat',
    '現場の誰も見ていない工事に、代金が支払われています',
  ],

  // insul_wrong
  [
    'поставщик признал пересорт и оплатил нам ожидание',
    'the supplier admitted the mix-up and paid for our wait',
    '供应商承认发错了货，赔了我们的误工费',
    'der Lieferant gab die Verwechslung zu und bezahlte uns das Warten',
    '業者が出荷の取り違えを認め、待った分を払ってくれました',
  ],
  [
    'дольщик-пожарный пришёл на экскурсию и вслух прочитал бирку на утеплителе',
    'a buyer came on a tour, turned out to be a firefighter, and read the insulation label out loud',
    '有位购房者来参观，恰好是消防员，大声念出了保温板上的标签',
    'ein Käufer kam zur Besichtigung, war Feuerwehrmann und las das Etikett der Dämmung laut vor',
    '見学に来た購入者が消防士で、断熱材のラベルを声に出して読み上げました',
  ],
  ['Пожарный надзор', 'the fire marshal', '消防部门', 'die Brandschutzaufsicht', '消防の監督官'],
  [
    'утеплитель на фасаде не соответствует проекту по горючести',
    'the facade insulation burns more easily than the design allows',
    '外墙保温板的燃烧等级与设计不符',
    'die Dämmung der Fassade entspricht beim Brandschutz nicht dem Entwurf',
    '外装の断熱材の燃えやすさが設計と違います',
  ],

  // windows_late
  [
    'отделка шла по графику, дом вышел на сдачу раньше',
    'the finishing work kept to its schedule, and the building is nearer to handover',
    '装修一直没停，楼离交付更近了',
    'der Ausbau lief nach Plan, das Gebäude ist früher bereit zur Übergabe',
    '内装は予定どおり進み、引き渡しが早まりました',
  ],
  [
    'окна приехали, но на соседнюю стройку, и там их уже вставили',
    "the windows arrived, but at the site next door, where they've already been installed",
    '窗户到了，送去了隔壁工地，人家已经装上了',
    'die Fenster kamen an, aber auf der Baustelle nebenan, und dort sind sie schon eingebaut',
    '窓は届きましたが、届いた先は隣の現場で、もう取り付け済みです',
  ],
  [
    'штукатурка оттаяла и сползла, два этажа сбивают заново',
    'the plaster thawed and slid off; two floors are being stripped back to the brick',
    '抹灰一化冻就滑了下来，两层楼得铲掉重来',
    'der Putz ist aufgetaut und abgerutscht, in zwei Geschossen wird er abgeschlagen',
    '塗り壁が解けてずり落ち、2つの階で塗り直しています',
  ],

  // crane_slow
  [
    'со вторым краном монтажники нагнали ещё этаж',
    'with the second crane, the riggers gained another floor on the schedule',
    '有了第二台塔吊，安装工又追回一层',
    'mit dem zweiten Kran haben die Monteure noch ein Geschoss aufgeholt',
    '2台目のクレーンで、据え付け班がもう1階分取り戻しました',
  ],
  [
    'ремонт затянулся: ждали запчасть для гидравлики',
    'the repair dragged on while everybody waited for a hydraulic part',
    '等液压配件，维修拖了下来',
    'die Reparatur zog sich hin, es fehlte ein Teil für die Hydraulik',
    '油圧の部品待ちで、修理が長引きました',
  ],
  ['Ростехнадзор', 'the safety authority', '安监局', 'das Amt für Arbeitsschutz', '労働基準監督署'],
  [
    'в журнале крана подъёмы при ветре выше нормы',
    "the crane's log shows lifts in winds above the limit",
    '塔吊日志上有超限大风时的吊装记录',
    'das Kranbuch zeigt Hübe bei zu starkem Wind',
    'クレーンの記録に、規定を超える風での吊り上げがあります',
  ],

  // hidden_brick
  [
    'после экспертизы ГП сам стал аккуратнее: брака меньше',
    'the GC became more careful by itself after the check',
    '查过一次之后，总包自己仔细了',
    'nach der Prüfung wurde der GU von selbst sorgfältiger',
    '検査のあと、ゼネコンは言われなくても丁寧な仕事をするようになりました',
  ],
  [
    'в квартирах верхних этажей проступила сырость по швам кладки',
    'damp is coming through the brick joints in the top-floor apartments',
    '顶上几层的房子里，潮气顺着砖缝渗了出来',
    'in den Wohnungen der oberen Geschosse drückt Feuchtigkeit durch die Mauerfugen',
    '上の階の住戸で、れんがの目地から湿気がしみ出しました',
  ],
  [
    'дольщики при приёмке простучали стены: пустоты',
    'buyers knocked on the walls at the inspection and heard hollow spots',
    '购房者验房时敲了敲墙，里面是空的',
    'Käufer haben bei der Abnahme an die Wände geklopft, es klang hohl',
    '購入者が内覧で壁をたたくと、中は空洞でした',
  ],

  // acts_lost
  [
    'инспектор листал папку до обеда, придраться было не к чему, и он ушёл обедать насовсем',
    'the inspector leafed through the folder until lunch, found nothing to pick at, and never came back from lunch',
    '检查员翻资料翻到中午，挑不出毛病，吃饭去就没再回来',
    'der Prüfer blätterte bis mittags in der Mappe, fand nichts zu mäkeln und kam vom Essen nicht zurück',
    '検査官は昼までファイルをめくり、文句のつけどころがなく、昼食に出たまま戻りませんでした',
  ],
  [
    'акт подписан инженером, который к тому дню уже уволился',
    'the certificate was signed by an engineer who had quit by that day',
    '验收单上签字的工程师，那天已经离职了',
    'das Protokoll hat ein Ingenieur unterschrieben, der da schon gekündigt hatte',
    '検査記録の署名は、その日すでに退職していた技術者のものです',
  ],

  // pit_flood
  [
    'насосы остались на площадке, и следующий ливень никто не заметил',
    'the pumps stayed on site, and nobody noticed the next downpour',
    '水泵留在了工地，下一场暴雨谁都没当回事',
    'die Pumpen blieben auf der Baustelle, den nächsten Wolkenbruch hat keiner bemerkt',
    'ポンプを現場に残したので、次の豪雨には誰も気づきませんでした',
  ],
  [
    'угол плиты просел на три сантиметра, под него качают раствор',
    'one corner of the slab sank three centimeters; grout is being pumped under it',
    '底板一角沉了三厘米，正往下面灌浆',
    'eine Ecke der Platte ist drei Zentimeter abgesackt, jetzt wird Mörtel daruntergepumpt',
    '基礎スラブの角が3センチ沈み、下にモルタルを注入しています',
  ],

  // migrants
  [
    'оформленная бригада осталась на объекте и работала без простоев',
    'the crew with its new papers stayed on site, and not a day was lost',
    '办好手续的班组留了下来，一天都没停工',
    'die Kolonne mit den neuen Papieren blieb und arbeitete ohne einen Tag Stillstand',
    '書類のそろった作業班は現場に残り、休みなく働いてくれました',
  ],
  [
    'новую бригаду искали неделю, потом неделю искали ей каски',
    'it took a week to find a new crew and another week to find it hard hats',
    '找新班组花了一周，给他们找安全帽又花了一周',
    'eine neue Kolonne zu finden dauerte eine Woche, Helme für sie noch eine',
    '新しい班を探すのに1週間、そのヘルメットを探すのにもう1週間かかりました',
  ],
  ['Миграционная служба', 'the immigration service', '移民局', 'der Zoll', '入国管理局'],
  [
    'на объекте работники без разрешительных документов',
    'workers on site have no permits',
    '工地上有人没有工作许可',
    'auf der Baustelle arbeiten Leute ohne Arbeitserlaubnis',
    '許可証のない作業員が現場にいます',
  ],

  // night_noise
  [
    'соседка с диктофоном привела в отдел продаж двух сестёр',
    'the neighbor with the voice recorder brought her two sisters to the sales office',
    '带录音笔的那位邻居，领着两个姐妹来售楼处了',
    'die Nachbarin mit dem Diktiergerät brachte ihre zwei Schwestern ins Verkaufsbüro',
    '録音機を持っていた隣人が、姉妹2人を連れて販売センターに来ました',
  ],
  [
    'видео «аварийной» разгрузки набрало больше просмотров, чем наша реклама',
    'the video of the "emergency" unloading got more views than our ads',
    '“抢修”卸货的视频，播放量超过了我们的广告',
    'das Video vom „Notfall“ beim Abladen hat mehr Aufrufe als unsere Werbung',
    '「緊急」の荷下ろし動画が、うちの広告より再生されました',
  ],

  // lifts_cheap
  [
    'завод прислал с лифтами своих монтажников, кабины поехали раньше срока',
    'the factory sent its own installers along, and the elevators ran ahead of schedule',
    '厂家连人带梯一起派来，轿厢提前跑起来了',
    'das Werk schickte eigene Monteure mit, die Kabinen fuhren früher als geplant',
    'メーカーが据え付け班ごと送ってくれて、かごは予定より早く動きました',
  ],
  [
    'лифты шумят, в отзывах о доме пишут про гул в шахте',
    'the elevators are noisy, and reviews of the building mention a hum in the shaft',
    '电梯很吵，评价里都在说井道嗡嗡响',
    'die Aufzüge sind laut, in den Bewertungen steht etwas vom Brummen im Schacht',
    'エレベーターがうるさく、レビューにシャフトのうなりが書かれています',
  ],
  [
    'Экспертиза лифтов',
    'the elevator review board',
    '电梯鉴定机构',
    'die Gutachterstelle für Aufzüge',
    'エレベーター鑑定人',
  ],
  [
    'под шильдиком одной марки стоит лебёдка другой',
    "one brand's nameplate sits on another brand's winch",
    '挂着这家的铭牌，装着那家的曳引机',
    'unter dem Typenschild der einen Marke steckt die Winde einer anderen',
    '銘板のメーカーと、巻上機のメーカーが違います',
  ],

  // theft
  [
    'камера узнала экскаваторщика с соседней стройки, бухты вернулись',
    'the camera recognized an excavator operator from the site next door, and the reels came home',
    '摄像头认出了隔壁工地的挖掘机司机，电缆回家了',
    'die Kamera zeigte einen Baggerfahrer von nebenan, und die Trommeln kamen nach Hause',
    'カメラが隣の現場のショベル運転手を見分け、ケーブルは帰ってきました',
  ],
  [
    'пропажи продолжились: опять недостача',
    'the thefts went on, and something is missing again',
    '东西还在丢，又对不上数了',
    'es verschwindet weiter Material, wieder fehlt etwas',
    '盗難が続き、また数が合いません',
  ],
  [
    'ГП обиделся на списание и стал тянуть с работами',
    'the GC took the blame badly and began to drag its feet',
    '总包背了锅，一气之下拖起了工',
    'der GU nahm die Schuldzuweisung übel und lässt sich seither Zeit',
    'ゼネコンは濡れ衣に腹を立て、仕事を引き延ばし始めました',
  ],

  // yard_budget
  [
    'двор попал в городской рейтинг благоустройства',
    "the courtyard made it into the city's ranking of public spaces",
    '庭院上了全市景观榜',
    'der Hof kam in die Rangliste der schönsten Höfe der Stadt',
    '中庭が、市の緑化ランキングに入りました',
  ],
  [
    'жильцы сравнили двор с рекламой и написали коллективную претензию',
    'residents compared the courtyard with the ads and wrote a joint claim',
    '住户拿庭院跟广告一对比，联名写了索赔信',
    'die Bewohner verglichen den Hof mit der Werbung und reklamierten gemeinsam',
    '住民が中庭を広告と見比べ、連名でクレームを出しました',
  ],

  // soil
  [
    'за шпунтом сухо, сапоги не понадобились, плиту начали раньше',
    "it's dry behind the piling, nobody needed boots, and the slab was started early",
    '板桩里头是干的，雨靴都没用上，底板提前开工',
    'hinter der Spundwand ist es trocken, Gummistiefel brauchte keiner, die Platte kam früher dran',
    '矢板の内側は乾いていて、長靴も要らず、基礎スラブに早く取りかかれました',
  ],
  [
    'экспертиза вернула проект фундамента на доработку',
    'the design review sent the foundation drawings back for changes',
    '审图把基础设计退了回来，要求修改',
    'die Prüfstelle hat den Fundamententwurf zur Überarbeitung zurückgegeben',
    '設計審査で、基礎の図面が差し戻されました',
  ],
  ['Технадзор', 'the technical inspector', '外部监理', 'die Technische Aufsicht', '技術監督'],
  [
    'откосы котлована без расчёта устойчивости',
    'the slopes of the pit have no stability calculation',
    '基坑边坡没有稳定性计算',
    'für die Böschungen der Baugrube fehlt der Standsicherheitsnachweis',
    '掘削の法面に、安定計算がありません',
  ],

  // facade_shade
  [
    'фасад сняли для рекламы, он вышел как на рендере',
    'the facade was photographed for an ad, and it looks like the rendering',
    '外立面拍了广告，跟效果图一模一样',
    'die Fassade wurde für die Werbung fotografiert und sieht aus wie auf dem Rendering',
    '外装を広告用に撮影したところ、完成予想図そのままの写りでした',
  ],
  [
    'фото «полосатого» фасада разошлись в соцсетях',
    'photos of the "striped" facade are all over social media',
    '“斑马线”外墙的照片在网上传开了',
    'Fotos der „gestreiften“ Fassade machen in den sozialen Medien die Runde',
    '「しま模様」の外装の写真が、SNSで広まりました',
  ],

  // shaft_tilt
  [
    'проектировщик потребовал доп. расчёт, согласование затянулось',
    'the designer asked for one more calculation, and the approval dragged on',
    '设计方要求补充计算，审批拖了下来',
    'der Planer verlangte eine weitere Berechnung, die Freigabe zog sich hin',
    '設計者が追加の計算を求め、承認が長引きました',
  ],
  ['Лифтовая инспекция', 'the elevator inspector', '电梯检验所', 'die Aufzugsprüfstelle', 'エレベーター検査局'],
  [
    'направляющие подогнаны кувалдой, зазоры не по чертежу',
    "the guide rails were adjusted with a sledgehammer, and the gaps don't match the drawing",
    '导轨是拿大锤敲进去的，间隙和图纸对不上',
    'die Führungsschienen wurden mit dem Vorschlaghammer angepasst, die Abstände stimmen nicht',
    'ガイドレールが大ハンマーで合わせてあり、すき間が図面と違います',
  ],

  // heating_leak
  [
    'пробный пуск прошёл насухо, в чате дома хвалят батареи',
    "the trial run stayed dry, and the building's chat is praising the radiators",
    '试供暖一滴没漏，业主群里都在夸暖气',
    'der Probelauf blieb trocken, im Hauschat lobt man die Heizkörper',
    '試運転は一滴も漏れず、建物のチャットで暖房がほめられています',
  ],
  [
    'в первый запуск отопления потекли ещё стыки',
    'more joints leaked when the heating first came on',
    '第一次供暖，又有接头漏了',
    'beim ersten Einschalten der Heizung tropften weitere Nähte',
    '暖房を初めて入れたら、ほかの継ぎ目も漏れ始めました',
  ],
  [
    'стояк сорвало на пробном пуске: три квартиры сушат, их хозяева пишут адвокату',
    'a riser burst during the trial run; three apartments are drying, and their owners are writing to a lawyer',
    '试供暖时立管崩了，三套房子在晾干，房主在给律师写信',
    'ein Steigstrang ist beim Probelauf geplatzt, drei Wohnungen trocknen, die Eigentümer schreiben ihrem Anwalt',
    '試運転で立て管が外れ、3戸が乾燥中、持ち主は弁護士に手紙を書いています',
  ],

  // parking
  [
    'машиноместа разобрали за неделю, одно взяли вовсе без машины',
    'the parking spaces sold out in a week, one of them to a buyer without a car',
    '车位一周就卖光了，有一个卖给了没车的人',
    'die Stellplätze waren in einer Woche weg, einer ging an jemanden ohne Auto',
    '駐車場は1週間で売り切れ、1枠は車のない人が買いました',
  ],
  [
    'дольщики пришли за обещанной парковкой, с распечаткой и юристом',
    'buyers came for the promised parking, with a printout and a lawyer',
    '购房者来要说好的停车场，带着打印件和律师',
    'die Käufer wollten die versprochenen Parkplätze, mit Ausdruck und Anwalt',
    '購入者が、印刷した紙と弁護士を連れ、約束の駐車場を求めて来ました',
  ],

  // snow
  [
    'экологи нашли снег со строительным мусором в овраге',
    'environmental inspectors found snow mixed with construction debris in the ravine',
    '环保局在山沟里发现了掺着建筑垃圾的雪',
    'das Umweltamt hat im Graben Schnee mit Bauschutt gefunden',
    '環境局が、谷で建設ごみの混じった雪を見つけました',
  ],

  // bad_sub
  [
    'новая бригада ГП работает чище',
    "the GC's new crew works more neatly",
    '总包的新班组干活利索多了',
    'die neue Kolonne des GU arbeitet sauberer',
    'ゼネコンの新しい班は、仕事がきれいです',
  ],
  [
    'под штукатуркой нашли стену без перевязки: кирпичи просто стоят рядом',
    "there's a wall without a bond under the plaster; the bricks merely stand next to each other",
    '抹灰底下有堵墙没咬槎，砖头只是挨着站',
    'unter dem Putz steht eine Wand ohne Verband, die Ziegel stehen nur nebeneinander',
    '塗り壁の下の壁はかみ合っておらず、れんがは隣り合って立っているだけです',
  ],

  // gp_extra
  [
    'ГП отрабатывает торт: на площадке вторая смена',
    'the GC is working off the cake with a second shift on site',
    '总包要对得起那个蛋糕，工地上开了两班',
    'der GU arbeitet die Torte mit einer zweiten Schicht ab',
    'ゼネコンがケーキの分も働き、現場は2交代になりました',
  ],

  // neighbors
  [
    'соседи после суда договорились о сквере, протесты утихли',
    'the neighbors came to terms about the little park after the ruling, and the protests died down',
    '官司过后，小公园的事跟邻居谈妥了，抗议平息了',
    'nach dem Urteil einigte man sich über den kleinen Park, die Proteste sind verstummt',
    '裁判のあと、小さな公園のことで話がまとまり、抗議は収まりました',
  ],
);
