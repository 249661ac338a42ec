import { rows } from './row.ts';

// Labels over the plots are found by words of these texts: each event has its own, and none of another's.
export default rows(
  // metal_price
  [
    'Арматура подорожала на 8%, поставщик третий год подряд называет это сезонным',
    'Rebar went up 8%, and the supplier calls it seasonal for the third year running',
    '钢筋涨价8%，供应商连着第三年说是季节原因',
    'Bewehrung ist 8 % teurer, der Lieferant nennt das im dritten Jahr in Folge saisonal',
    '鉄筋が8%値上がりし、業者は3年続けて「季節のせい」と言っています',
  ],
  [
    'цену закрепили заранее, бюджет цел',
    'the price was locked in early, so the budget is intact',
    '价格早就锁定了，预算没动',
    'der Preis war schon gesichert, das Budget bleibt heil',
    '先に価格を固定していたので、予算は無事です',
  ],

  // supply
  [
    'Завод увёз наш бетон на чужую стройку: насос ждёт, бригада играет в домино',
    "The plant sent our concrete to somebody else's site: the pump waits and the crew plays dominoes",
    '搅拌站把我们的混凝土送去了别家工地：泵车干等，工人打起了牌',
    'Das Werk hat unseren Beton zu einer fremden Baustelle gefahren: Die Pumpe wartet, die Kolonne spielt Domino',
    '工場がうちのコンクリートをよその現場へ運びました：ポンプ車は待機、作業員はドミノ中です',
  ],
  [
    'Купить у соседнего завода (+6 млн Ŧ)',
    'Buy from the plant down the road (+Ŧ6M)',
    '向另一家搅拌站买（+6百万Ŧ）',
    'Beim Nachbarwerk kaufen (+6 Mio. Ŧ)',
    '近くの別の工場から買う（+6百万Ŧ）',
  ],
  ['Ждать (≈0,7 мес.)', 'Wait (≈0.7 mo.)', '等（≈0.7个月）', 'Warten (≈0,7 Mon.)', '待つ（≈0.7か月）'],

  // speedup
  [
    'ГП предлагает ускориться за доплату',
    'The GC offers to speed up for a surcharge',
    '总包提出：多付点钱就加速',
    'Der GU bietet gegen Geld eine Beschleunigung an',
    'ゼネコンが、割増での工期短縮を持ちかけています',
  ],
  [
    'Доплатить 2% (−1 мес.)',
    'Pay 2% on top (−1 mo.)',
    '多付2%（−1个月）',
    '2 % drauflegen (−1 Mon.)',
    '2%上乗せする（−1か月）',
  ],
  [
    'Пусть строит, как строил',
    'Let them build as before',
    '照原来的节奏干',
    'Weiterbauen wie bisher',
    'これまでどおり進めてもらう',
  ],

  // dispute
  [
    'ГП оспаривает замечания: «это не трещина, это рисунок штукатурки»',
    'The GC disputes the remarks: "That\'s not a crack. That\'s the pattern of the plaster"',
    '总包对整改意见有异议：“这不是裂缝，是抹灰的花纹”',
    'Der GU bestreitet die Beanstandungen: „Das ist kein Riss, das ist das Muster im Putz“',
    'ゼネコンが是正指示に異議を唱えています：「ひび割れではなく、左官の模様です」',
  ],
  [
    'Настоять (≈0,5 мес.)',
    'Insist (≈0.5 mo.)',
    '坚持（≈0.5个月）',
    'Darauf bestehen (≈0,5 Mon.)',
    '譲らない（≈0.5か月）',
  ],
  [
    'Уступить и закрыть глаза',
    'Give in and look the other way',
    '让步，睁一只眼闭一只眼',
    'Nachgeben und wegsehen',
    '折れて、目をつぶる',
  ],

  // bad_weather
  [
    'Третий шторм за неделю: синоптики извинились, кран стоит',
    'Third storm in a week: the forecasters apologized, and the crane stands still',
    '一周第三场风暴：气象台道了歉，塔吊停着',
    'Dritter Sturm in einer Woche: Die Wetterfrösche bitten um Verzeihung, der Kran steht',
    '1週間で3度目の嵐：予報士は謝り、クレーンは止まっています',
  ],

  // key_rate
  [
    'ЦБ поднял ключевую ставку',
    'The central bank raised the key rate',
    '央行上调了关键利率',
    'Die Zentralbank hat den Leitzins erhöht',
    '中央銀行が政策金利を引き上げました',
  ],

  // gsn
  [
    'Приехал Госстройнадзор (ГСН), инспектор начал с подвала и попросил фонарь поярче',
    'A state inspection is here; the inspector began in the basement and asked for a brighter flashlight',
    '质监站上门检查，检查员从地下室看起，还要了支更亮的手电',
    'Die Bauaufsicht ist da, der Prüfer beginnt im Keller und bittet um eine hellere Lampe',
    '行政検査が入り、検査官は地下から見始めて、もっと明るいライトを求めています',
  ],
  [
    'нашёл {0}, исправили за свой счёт',
    '{0} corrected at our own expense',
    '查出{0}，自费改好了',
    '{0} auf eigene Kosten beseitigt',
    '{0}、自費で直しました',
  ],
  ['нарушение|нарушения|нарушений', ['violation', 'violations'], '{n}处违规', ['Verstoß', 'Verstöße'], '{n}件の違反'],
  [
    'нарушений нет, инспектор ушёл разочарованным',
    'no violations; the inspector left disappointed',
    '没有违规，检查员失望而归',
    'keine Verstöße, der Prüfer ging enttäuscht',
    '違反はなく、検査官は残念そうに帰りました',
  ],

  // reapproval
  [
    'Ошибка в проекте: пожарная лестница выходит в лифтовую шахту, узел согласуют заново',
    'Design error: the fire stairs lead into the elevator shaft, so that corner goes back for approval',
    '设计错误：消防楼梯通进了电梯井，这一处要重新报批',
    'Planungsfehler: Die Feuertreppe endet im Aufzugsschacht, die Stelle muss neu genehmigt werden',
    '設計ミス：非常階段の出口がエレベーターシャフトの中にあり、承認を取り直します',
  ],

  // gp_extra
  [
    'ГП просит доплату: «когда считали смету, дом казался меньше»',
    'The GC asks for extra pay: "the building looked smaller when we did the estimate"',
    '总包要求加价：“算预算的时候，这楼看着没这么大”',
    'Der GU will einen Aufpreis: „Bei der Kalkulation sah das Gebäude kleiner aus“',
    'ゼネコンが追加料金を求めています：「見積もったときは、もっと小さく見えました」',
  ],
  ['Доплатить 3%', 'Pay 3% on top', '多付3%', '3 % drauflegen', '3%上乗せする'],
  ['Доплатить 4,5%', 'Pay 4.5% on top', '多付4.5%', '4,5 % drauflegen', '4.5%上乗せする'],
  ['Показать ему договор', 'Show them the contract', '把合同拿给他看', 'Ihm den Vertrag zeigen', '契約書を見せる'],
  ['ГП замедлился', 'the GC slowed down', '总包放慢了手脚', 'der GU wurde langsamer', 'ゼネコンの仕事が遅くなりました'],

  // bad_sub
  [
    'ГП привёл недобросовестного субподрядчика: стены кладут на глаз, уровень забыли в машине',
    'The GC brought in an unreliable subcontractor: the walls go up by eye, and the level is still in the van',
    '总包带来了不可靠的分包商：砌墙全凭眼力，水平尺忘在车上',
    'Der GU hat einen unzuverlässigen Nachunternehmer geholt: Gemauert wird nach Augenmaß, die Wasserwaage liegt im Auto',
    'ゼネコンが信頼できない下請けを連れてきました：壁は目分量、水平器は車の中です',
  ],
  [
    'Потребовать замену (≈0,5 мес.)',
    'Demand a replacement (≈0.5 mo.)',
    '要求换人（≈0.5个月）',
    'Ersatz verlangen (≈0,5 Mon.)',
    '交代を求める（≈0.5か月）',
  ],
  [
    'Оставить (дефектов станет больше)',
    'Keep them (more defects to come)',
    '留着（缺陷会变多）',
    'Behalten (es gibt mehr Mängel)',
    'そのまま使う（不具合が増える）',
  ],
  [
    'брака будет больше ближайшие месяцы',
    'the walls will show it for the next few months',
    '接下来几个月，墙上都看得出来',
    'das sieht man den Wänden noch monatelang an',
    'これから数か月、壁に表れます',
  ],
  [
    '{0} подобрал проверенную бригаду за неделю',
    '{0} found a proven crew within a week',
    '{0}一周就找来了靠谱的班组',
    '{0} fand binnen einer Woche eine bewährte Kolonne',
    '{0}が1週間で実績のある班を見つけました',
  ],
  [
    'новую бригаду искали две недели',
    'it took two weeks to find a new crew',
    '花了两周才找到新班组',
    'die neue Kolonne zu finden dauerte zwei Wochen',
    '新しい班を探すのに2週間かかりました',
  ],

  // crew_moved
  [
    'ГП перебросил бригады на свой другой объект',
    'The GC moved its crews to another site of its own',
    '总包把班组调走了，去了自己的另一个工地',
    'Der GU hat Kolonnen auf eine andere Baustelle abgezogen',
    'ゼネコンが作業班を自社の別の現場に移しました',
  ],
  [
    'Вернуть их премией (1,5% цены стройки)',
    'Win them back with a bonus (1.5% of construction)',
    '发奖金请回来（施工费的1.5%）',
    'Mit einer Prämie zurückholen (1,5 % der Baukosten)',
    '報奨金で呼び戻す（建設費の1.5%）',
  ],
  [
    'Ждать, пока вернутся (≈1 мес.)',
    'Wait until they come back (≈1 mo.)',
    '等他们回来（≈1个月）',
    'Warten, bis sie zurückkommen (≈1 Mon.)',
    '戻るのを待つ（≈1か月）',
  ],

  // sub_quit
  [
    'Электрик-субподрядчик ушёл с объекта и унёс все удлинители',
    'The electrical subcontractor walked off the site and took every extension cord',
    '电工分包商撤场了，插线板一个也没留',
    'Der Elektriker hat die Baustelle verlassen und alle Verlängerungskabel mitgenommen',
    '電気の下請けが、延長コードを全部持って現場から撤退しました',
  ],

  // sod_crash
  [
    'Своя СОД легла: айтишник, который её писал, на рыбалке, пароль у него в голове',
    'The in-house CDE is down: the IT guy who wrote it has gone fishing, and the password is in his head',
    '自研CDE崩溃了：写它的IT人员去钓鱼了，密码在他脑子里',
    'Die eigene CDE ist abgestürzt: Der IT-Mann, der sie geschrieben hat, ist angeln, das Passwort hat er im Kopf',
    '自社製CDEが落ちました：作ったIT担当者は釣りに出かけ、パスワードは本人の頭の中です',
  ],

  // steel_lock
  [
    'Металлобаза предлагает закрепить цену: «завтра такой уже не будет», как и вчера',
    'The steel supplier offers to lock in the price: "It\'ll be gone tomorrow," just like yesterday',
    '钢材商愿意锁定价格：“明天就没这个价了”，昨天也这么说',
    'Der Stahlhändler bietet einen Festpreis an: „Morgen ist der weg“, genau wie gestern',
    '鋼材店が価格の固定を勧めています：「明日にはもうない値段です」、昨日もそうでした',
  ],
  [
    'Зафиксировать (предоплата 1% остатка)',
    'Lock it in (1% of the rest up front)',
    '锁定（预付剩余施工成本的1%）',
    'Festschreiben (1 % des Rests im Voraus)',
    '固定する（残りの1%を前払い）',
  ],
  ['Покупать по цене дня', "Buy at the day's price", '按当天的价买', 'Zum Tagespreis kaufen', 'その日の値段で買う'],
  [
    'цена металла зафиксирована',
    "the rest of the steel comes at today's price",
    '剩下的钢材都按今天的价',
    'der restliche Stahl kommt zum heutigen Preis',
    '残りの鋼材は今日の値段で入ります',
  ],
  [
    'цена не сдвинулась, угадали',
    "the price didn't move; good guess",
    '价格没动，赌对了',
    'der Preis blieb stehen, gut geraten',
    '値段は動かず、読みが当たりました',
  ],
  [
    'металл подорожал, переплата {0} млн Ŧ',
    'steel got more expensive and cost Ŧ{0}M extra',
    '钢材涨价，多花了{0}百万Ŧ',
    'Stahl wurde teurer, das kostete {0} Mio. Ŧ extra',
    '鋼材が値上がりし、{0}百万Ŧ余計に払いました',
  ],

  // neighbors
  [
    'Жители соседних домов оспаривают разрешение на строительство в суде',
    'Residents next door are challenging the building permit in court',
    '隔壁几栋楼的居民到法院要求撤销施工许可',
    'Bewohner der Nachbarhäuser fechten die Baugenehmigung gerichtlich an',
    '近隣の住民が、建築許可の取り消しを裁判所に求めています',
  ],
  [
    'Нанять сильных юристов (+3 млн Ŧ)',
    'Hire strong lawyers (+Ŧ3M)',
    '请厉害的律师（+3百万Ŧ）',
    'Starke Anwälte nehmen (+3 Mio. Ŧ)',
    '腕の立つ弁護士を雇う（+3百万Ŧ）',
  ],
  ['Ждать решения суда', 'Wait for the ruling', '等法院判决', 'Auf das Urteil warten', '判決を待つ'],
  [
    'иск отклонили на первом заседании',
    'the suit was dismissed at the first hearing',
    '第一次开庭，诉讼就被驳回了',
    'die Klage wurde beim ersten Termin abgewiesen',
    '訴えは最初の審理で退けられました',
  ],
  [
    'иск отклонили и без нас',
    'the suit was dismissed without our help',
    '我们没出面，诉讼也被驳回了',
    'die Klage wurde auch ohne uns abgewiesen',
    '何もしなくても、訴えは退けられました',
  ],
  [
    'суд остановил работы, +{0} мес.',
    'the court stopped the work, +{0} mo.',
    '法院叫停施工，+{0}个月',
    'das Gericht hat die Arbeiten gestoppt, +{0} Mon.',
    '裁判所が工事を止め、+{0}か月',
  ],

  // tu_change
  [
    'Водоканал поменял техусловия: наша труба теперь по другую сторону проспекта',
    'The water company changed the connection terms: our pipe is now across the avenue',
    '自来水公司改了接入条件：我们的管子现在在大马路对面',
    'Die Wasserwerke haben die Anschlussbedingungen geändert: Unser Rohr liegt jetzt jenseits der Allee',
    '水道局が接続条件を変えました：うちの管は、今や大通りの向こう側です',
  ],
  [
    'Сделать прокол под проспектом (+4 млн Ŧ)',
    'Drill under the avenue (+Ŧ4M)',
    '从马路底下钻过去（+4百万Ŧ）',
    'Unter der Allee durchbohren (+4 Mio. Ŧ)',
    '大通りの下を掘り抜く（+4百万Ŧ）',
  ],
  [
    'Согласовать подключение заново (≈0,8 мес.)',
    'Get the connection approved again (≈0.8 mo.)',
    '重新报批接入（≈0.8个月）',
    'Anschluss neu genehmigen lassen (≈0,8 Mon.)',
    '接続の承認を取り直す（≈0.8か月）',
  ],

  // archeo
  [
    'В котловане нашли черепки: археологи счастливы, экскаваторщик курит',
    'Potsherds turned up in the pit: the archaeologists are happy, and the excavator operator is on a smoke break',
    '基坑里挖出了陶片：考古队乐开了花，挖掘机司机在抽烟',
    'In der Baugrube liegen Scherben: Die Archäologen sind selig, der Baggerfahrer raucht',
    '掘った穴から土器のかけらが出ました：考古学者は大喜び、ショベルの運転手は一服中です',
  ],
  [
    'Оплатить срочные раскопки (+3 млн Ŧ, ≈0,3 мес.)',
    'Pay for a rush dig (+Ŧ3M, ≈0.3 mo.)',
    '出钱加急发掘（+3百万Ŧ，≈0.3个月）',
    'Eine Eilgrabung bezahlen (+3 Mio. Ŧ, ≈0,3 Mon.)',
    '急ぎの発掘費を出す（+3百万Ŧ、≈0.3か月）',
  ],
  [
    'Ждать городскую экспедицию (≈1 мес.)',
    "Wait for the city's archaeologists (≈1 mo.)",
    '等市里的考古队（≈1个月）',
    'Auf die Grabung der Stadt warten (≈1 Mon.)',
    '市の調査隊を待つ（≈1か月）',
  ],

  // fast_month
  [
    'Бригады обогнали график, прораб трижды пересчитал этажи и всё равно не верит',
    "The crews are ahead of schedule; the foreman has counted the floors three times and still doesn't believe it",
    '班组干到了进度前头，工长把楼层数了三遍，还是不信',
    'Die Kolonnen sind dem Terminplan voraus, der Polier hat die Geschosse dreimal gezählt und glaubt es noch immer nicht',
    '作業班が工程表を追い越し、現場監督は階数を3度数えてもまだ信じていません',
  ],
  ['выиграли 0,3 мес.', '0.3 mo. gained', '省下0.3个月', '0,3 Mon. gewonnen', '0.3か月の得'],

  // subsidy
  [
    'Город дал субсидию на озеленение, деньги уже пришли, липы ещё в пути',
    'The city granted a subsidy for greenery; the money is here, but the lindens are still on their way',
    '市里给了绿化补贴，钱已经到了，树还在路上',
    'Die Stadt fördert die Begrünung, das Geld ist schon da, die Linden sind noch unterwegs',
    '市から緑化の補助金が出て、お金は届き、木はまだ輸送中です',
  ],
  ['получили 4 млн Ŧ', 'Ŧ4M received', '到账4百万Ŧ', '4 Mio. Ŧ erhalten', '4百万Ŧを受け取りました'],

  // blogger
  [
    'Над стройкой завис дрон: блогер снимает «что от нас скрывают за забором»',
    'A drone hangs over the site: a blogger is filming "what they hide behind the fence"',
    '工地上空悬着一架无人机：博主在拍“围挡后面藏了什么”',
    'Über der Baustelle steht eine Drohne: Ein Blogger dreht „Was uns der Bauzaun verschweigt“',
    '現場の上にドローンが浮かんでいます：ブロガーが「囲いの裏に隠されたもの」を撮影中です',
  ],
  [
    'Пригласить на экскурсию (+1 млн Ŧ)',
    'Invite them on a tour (+Ŧ1M)',
    '请进来参观（+1百万Ŧ）',
    'Zu einer Führung einladen (+1 Mio. Ŧ)',
    '見学に招く（+1百万Ŧ）',
  ],
  ['Не выходить к камере', 'Stay off camera', '不出镜', 'Nicht vor die Kamera treten', 'カメラの前に出ない'],
  [
    'блогеру понравилась каска, о доме узнал весь город',
    'the blogger loved the hard hat, and the whole city heard about the building',
    '博主喜欢上了安全帽，全城都知道了这栋楼',
    'dem Blogger gefiel der Helm, und die ganze Stadt kennt jetzt das Gebäude',
    'ブロガーはヘルメットが気に入り、街じゅうがこの建物を知りました',
  ],
  [
    'дрон сел на кран, ролик не вышел',
    'the drone landed on the crane, so there was no video',
    '无人机落在了塔吊上，视频没发成',
    'die Drohne landete auf dem Kran, das Video fiel aus',
    'ドローンがクレーンに止まり、動画は出ませんでした',
  ],
  [
    'ролик про лужу за забором набрал миллион, оценка жильцов −0,1',
    "the video of the puddle behind the fence got a million views, residents' rating −0.1",
    '围挡后面那滩水的视频播放过百万，住户评分 −0.1',
    'das Video von der Pfütze hinterm Bauzaun hat eine Million Aufrufe, Bewertung der Bewohner −0,1',
    '囲いの裏の水たまりの動画が100万回再生され、入居者の評価 −0.1',
  ],

  // good_press
  [
    'Рядом открыли пекарню, теперь там очередь с утра, а район стал «тем самым»',
    'A bakery opened around the corner, there\'s a line every morning, and suddenly this is "that district"',
    '附近开了家面包店，一早就排长队，这一带转眼成了“网红街区”',
    'Um die Ecke hat eine Bäckerei eröffnet, morgens steht man Schlange, und plötzlich ist es „das Viertel“',
    '近くにパン屋が開き、朝から行列ができて、ここは急に「あの街」になりました',
  ],
  [
    'дом подорожал на 1%',
    'the building is worth 1% more',
    '这栋楼升值了1%',
    'das Gebäude ist 1 % mehr wert',
    '建物の価値が1%上がりました',
  ],

  // inspector
  [
    'Сменился инспектор ГСН: новый строже смотрит исполнительную документацию',
    'The state inspection has a new inspector, who takes a harder look at the as-built docs',
    '质监站换了检查员，新来的查竣工资料更严',
    'Die Bauaufsicht hat einen neuen Prüfer, der sich die Bestandsdokumentation genauer ansieht',
    '行政検査の担当官が代わり、竣工図書を前より厳しく見ます',
  ],
  [
    'акты в порядке, он даже расстроился',
    'the certificates are in order, almost a disappointment',
    '验收单齐全，他还有点失落',
    'die Protokolle sind in Ordnung, er war fast gekränkt',
    '検査記録はそろっていて、少しがっかりした様子でした',
  ],
  [
    'нашёл пробелы в актах, +{0} мес.',
    'found gaps in the certificates, +{0} mo.',
    '查出验收单有缺漏，+{0}个月',
    'hat Lücken in den Protokollen gefunden, +{0} Mon.',
    '検査記録に抜けが見つかり、+{0}か月',
  ],
);
