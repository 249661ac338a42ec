/*
 * Supplies short, humorous chat exchanges about building-site inspections: state checks,
 * surveyors, concrete cubes, rebar, masonry, the fire alarm and pipe pressure. Every row is one
 * chat message written five times, in the order Russian, English, Chinese, German, Japanese.
 * Consecutive rows make up a conversation, and the rows go as separate arguments to `rows`, whose
 * result is the default export. The call runs once, when the module is first loaded. Nothing in
 * the data itself names a conversation or marks its end; here only the `insp.*` comments show
 * where one stops and the next begins, so keep them next to their rows.
 */
import { rows } from './row.ts';

/**
 * Language is known by position alone: drop the Chinese string from a row and the German one
 * slides into its place. The text before the first colon is a speaker mark, sometimes with an `@`
 * name, as in `g@cat_pallet`; it is identical in all five strings, and later colons, as in "Pipe
 * test: they took", belong to the message. Placeholders must also match across a row. `{pct}`
 * needs a bare number because the text adds the sign: 12 gives "12%" in English but "12 %" in
 * German. `{n2}` should exceed one, since the line speaks of one stake among several.
 */
export default rows(
  // insp.state_coming
  [
    'g: Завтра ГСН. Бригада метёт площадку с самого утра.',
    "g: State inspection tomorrow. The crew's been sweeping since this morning.",
    'g: 明天质监站来检查，班组从早上就开始扫地。',
    'g: Morgen kommt die Bauaufsicht. Die Kolonne fegt seit heute früh.',
    'g: 明日は行政検査です。朝からみんなで掃いています。',
  ],
  [
    'm: Документы готовы?',
    'm: Are the documents ready?',
    'm: 资料备齐了吗？',
    'm: Sind die Unterlagen fertig?',
    'm: 書類はそろっていますか？',
  ],
  [
    'g: Готовы. Подмели и их.',
    'g: They are. We swept those, too.',
    'g: 齐了，连资料也扫了一遍。',
    'g: Ja. Die haben wir auch gefegt.',
    'g: はい。書類まで掃きました。',
  ],
  [
    'm: Главное, не подметите инспектора.',
    "m: Just don't sweep up the inspector.",
    'm: 别把检查员也扫出去就行。',
    'm: Hauptsache, ihr fegt nicht den Prüfer weg.',
    'm: 検査官まで掃き出さないでくださいね。',
  ],

  // insp.state_result
  [
    'm: Как прошла проверка?',
    'm: How did the inspection go?',
    'm: 检查怎么样？',
    'm: Wie lief die Prüfung?',
    'm: 検査はどうでしたか？',
  ],
  [
    'g: Чисто. Инспектор похвалил порядок и спросил, что мы скрываем.',
    "g: Clean. The inspector praised how tidy it is and asked what we're hiding.",
    'g: 一点问题没有。检查员夸咱们整洁，然后问藏了什么。',
    'g: Sauber. Der Prüfer lobte die Ordnung und fragte, was wir verstecken.',
    'g: 問題なしです。片づいているとほめられ、何を隠しているのかと聞かれました。',
  ],
  [
    'm: И что вы сказали?',
    'm: What did you say?',
    'm: 你怎么说的？',
    'm: Und was hast du gesagt?',
    'm: 何と答えましたか？',
  ],
  ['g: Метлу.', 'g: The broom.', 'g: 扫帚。', 'g: Den Besen.', 'g: 「ほうきです」と。'],
  [
    'g@cat_pallet: Одно замечание: кот на площадке без каски.',
    "g@cat_pallet: One violation: the cat isn't wearing a hard hat.",
    'g@cat_pallet: 就一条意见：现场有只猫没戴安全帽。',
    'g@cat_pallet: Eine Beanstandung: Die Katze trägt keinen Helm.',
    'g@cat_pallet: 指摘は1件です。猫がヘルメットをかぶっていないと。',
  ],
  ['m: Устранимо?', 'm: Can you fix that?', 'm: 能整改吗？', 'm: Behebbar?', 'm: 是正できますか？'],
  [
    'g: Примерили. Кот подал встречное замечание, на левой руке.',
    'g: We tried one on him. He responded in writing, on my left arm.',
    'g: 试戴了一下。猫在我左胳膊上提了书面反对意见。',
    'g: Anprobiert. Die Katze hat schriftlich widersprochen, auf meinem linken Arm.',
    'g: 試着させたら、私の左腕に異議を書かれました。',
  ],

  // insp.facade_author
  [
    'a@facade_panels: Был на объекте. Этот оттенок я выбирал четыре месяца.',
    'a@facade_panels: I visited the site. It took me four months to choose that shade.',
    'a@facade_panels: 我到现场看了。这个颜色，我选了四个月。',
    'a@facade_panels: Ich war auf der Baustelle. Diesen Farbton habe ich vier Monate lang gesucht.',
    'a@facade_panels: 現場を拝見しました。この色を選ぶのに4か月かかりました。',
  ],
  [
    'm: И как он вам на доме?',
    'm: And how does it look on the building?',
    'm: 上了墙感觉如何？',
    'm: Und wie wirkt er an der Fassade?',
    'm: 建物に載った感じはいかがですか？',
  ],
  [
    'g: Он постоял молча, потом обнял угол.',
    'g: He stood there for a while, then he hugged a corner.',
    'g: 他站着没说话，然后抱了抱墙角。',
    'g: Er stand lange still. Dann hat er eine Ecke umarmt.',
    'g: しばらく黙って立ってから、角を抱きしめていました。',
  ],
  [
    'm: Это согласование или прощание?',
    'm: Is that an approval or a goodbye?',
    'm: 这是同意了，还是告别？',
    'm: War das eine Freigabe oder ein Abschied?',
    'm: それは承認ですか、お別れですか？',
  ],
  [
    'a: Согласование. Угол тёплый.',
    'a: An approval. The corner was warm.',
    'a: 同意。墙角是暖的。',
    'a: Eine Freigabe. Die Ecke war warm.',
    'a: 承認です。角が温かかったので。',
  ],

  // insp.window_author
  [
    'a: Окно на лестнице сдвинуто на ладонь. В проекте оно смотрело на клён.',
    "a: The stairwell window is a hand's width off. In my design it looked at a maple tree.",
    'a: 楼梯间的窗偏了一掌宽。我设计的时候，它是正对一棵枫树的。',
    'a: Das Fenster im Treppenhaus sitzt eine Handbreit daneben. Im Entwurf blickte es auf einen Ahorn.',
    'a: 階段室の窓が手のひら1つ分ずれています。設計では、楓を眺める窓でした。',
  ],
  [
    'g: Теперь тоже смотрит. Чуть искоса.',
    'g: It still does. Just a little sideways.',
    'g: 现在也对着，就是有点斜眼看。',
    'g: Tut es immer noch. Nur etwas aus dem Augenwinkel.',
    'g: 今も眺めています。少し横目で。',
  ],
  ['m: Подвинуть можно?', 'm: Can you move it?', 'm: 能挪吗？', 'm: Lässt es sich versetzen?', 'm: 動かせますか？'],
  [
    'g: Клён легче. Но ладно, окно.',
    'g: The maple would be easier. But fine, the window.',
    'g: 挪树更省事。行吧，挪窗户。',
    'g: Den Ahorn eher. Aber gut, das Fenster.',
    'g: 楓のほうが楽ですが、窓にします。',
  ],

  // insp.survey_pit
  [
    'g: Геодезист забил колышки и всем запретил дышать рядом.',
    'g: The surveyor put in his stakes and told everybody not to breathe near them.',
    'g: 测量员打好了定位桩，不许任何人在旁边喘气。',
    'g: Der Vermesser hat seine Pflöcke gesetzt. In der Nähe darf keiner atmen.',
    'g: 測量士さんが杭を打ち、そばでの呼吸を禁止しました。',
  ],
  ['m: Сколько колышков?', 'm: How many stakes?', 'm: 打了几个？', 'm: Wie viele Pflöcke?', 'm: 杭は何本ですか？'],
  [
    'g: Было {n2}. Один из них экскаватор поправил по-своему.',
    'g: There were {n2}. The excavator had its own opinion about one.',
    'g: 本来{n2}个。有一个，挖掘机有不同看法。',
    'g: Es waren {n2}. Zu einem hatte der Bagger eine eigene Meinung.',
    'g: {n2}本でした。1本だけ、ショベルに別の考えがあったようです。',
  ],
  [
    'm: Восстановить до того, как геодезист заметит.',
    'm: Put it back before he notices.',
    'm: 趁测量员没发现，赶紧补上。',
    'm: Setzt den Pflock neu, bevor der Vermesser es merkt.',
    'm: 測量士さんが気づく前に、元に戻してください。',
  ],
  [
    'g: Заметил. Слышите?',
    'g: He noticed. Can you hear it?',
    'g: 发现了。你听见没有？',
    'g: Er hat es gemerkt. Hörst du ihn?',
    'g: 気づきました。聞こえますか？',
  ],

  // insp.survey_frame
  [
    'g: Геодезист снял отклонения колонн. Все в допуске.',
    'g: The surveyor checked the columns. All within tolerance.',
    'g: 测量员量了柱子偏差，都在允许范围内。',
    'g: Der Vermesser hat die Stützen geprüft. Alle in der Toleranz.',
    'g: 測量士さんが柱を測りました。すべて許容範囲内です。',
  ],
  ['m: Все?', 'm: All of them?', 'm: 全部？', 'm: Alle?', 'm: 全部ですか？'],
  [
    'g: Одна на самом краю допуска. Стоит, балансирует.',
    "g: One's right at the limit. It's balancing.",
    'g: 有一根正好压线，在那儿保持平衡。',
    'g: Eine steht genau auf der Grenze. Sie balanciert.',
    'g: 1本だけ限界ぎりぎりで、つま先立ちしています。',
  ],
  [
    'm: Следующую поставьте так, чтобы она не брала пример.',
    "m: Make sure the next one doesn't copy it.",
    'm: 下一根可别学它。',
    'm: Die nächste soll sich daran bitte kein Beispiel nehmen.',
    'm: 次の柱には、まねをさせないでください。',
  ],

  // insp.cubes
  [
    'g: Лаборатория раздавила наши кубики. Прочность выше проектной.',
    "g: The lab crushed our cubes. They're stronger than designed.",
    'g: 实验室压了咱们的试块，强度超过设计值。',
    'g: Das Labor hat unsere Würfel zerdrückt. Der Beton ist fester als geplant.',
    'g: 試験所が供試体をつぶしました。設計より高い強度です。',
  ],
  [
    'm: Отлично. На сколько?',
    'm: Great. By how much?',
    'm: 太好了，高多少？',
    'm: Prima. Um wie viel?',
    'm: 素晴らしい。どのくらいですか？',
  ],
  [
    'g: На {pct}%. Последний кубик они уважают, оставили на полке.',
    'g: {pct}%. They have so much respect for the last cube that they put it on a shelf.',
    'g: {pct}%。最后一块让他们肃然起敬，供到架子上了。',
    'g: {pct} %. Vor dem letzten Würfel haben sie solchen Respekt, dass er jetzt im Regal steht.',
    'g: {pct}%です。最後の1個は、敬意を表して棚に飾られました。',
  ],
  [
    'm: Протокол пришлите, кубик пусть живёт.',
    'm: Send me the report. The cube can live.',
    'm: 报告发我，试块留它一条命。',
    'm: Schickt mir das Protokoll. Der Würfel darf leben.',
    'm: 報告書を送ってください。供試体は生かしておきましょう。',
  ],

  // insp.rebar
  [
    't@found_rebar: Проверил шаг арматуры. Рулетка у меня своя.',
    't@found_rebar: I checked the rebar spacing. I bring my own tape measure.',
    't@found_rebar: 我查了钢筋间距。卷尺是自带的。',
    't@found_rebar: Stababstand geprüft. Das Maßband bringe ich selbst mit.',
    't@found_rebar: 鉄筋の間隔を確認しました。巻き尺は自前です。',
  ],
  [
    'g: У нас тоже хорошая.',
    'g: Ours is good, too.',
    'g: 我们的卷尺也挺好。',
    'g: Unseres ist auch gut.',
    'g: うちの巻き尺もいいものですよ。',
  ],
  [
    't: Ваша начинается с трёх сантиметров.',
    't: Yours starts at three centimeters.',
    't: 你们那把从三厘米开始。',
    't: Eures fängt bei drei Zentimetern an.',
    't: そちらは3センチから始まっています。',
  ],
  [
    'm: Рулетку списать. Что с шагом?',
    'm: Throw that one away. And the spacing?',
    'm: 那把报废。间距怎么样？',
    'm: Das kommt weg. Und der Abstand?',
    'm: それは処分で。間隔のほうは？',
  ],
  [
    't: Шаг верный. Сам удивился.',
    't: Correct. I was surprised, too.',
    't: 间距合格。我自己也没想到。',
    't: Stimmt. Hat mich selbst überrascht.',
    't: 正しいです。私も驚きました。',
  ],

  // insp.masonry
  [
    't@brick_wall: Кладка. Вот тут мне стало грустно.',
    't@brick_wall: Masonry. This is the part that made me sad.',
    't@brick_wall: 砌体。看到这里，我很难过。',
    't@brick_wall: Mauerwerk. Das hier ist die Stelle, die mich traurig macht.',
    't@brick_wall: れんが積みです。悲しくなったのはここです。',
  ],
  [
    'g: Там каменщик чихнул.',
    'g: The bricklayer sneezed there.',
    'g: 那是瓦工打了个喷嚏。',
    'g: Da hat der Maurer geniest.',
    'g: 職人がくしゃみをした所です。',
  ],
  ['t: На три ряда?', 't: For three courses?', 't: 连打三皮砖？', 't: Drei Schichten lang?', 't: 3段分もですか？'],
  [
    'm: Переложить. Каменщику платок.',
    'm: Rebuild it. And get him a handkerchief.',
    'm: 重砌。给瓦工发包纸巾。',
    'm: Neu mauern. Und dem Maurer ein Taschentuch.',
    'm: 積み直しを。職人さんにはハンカチを。',
  ],

  // insp.level
  [
    't@level_check: Приложил уровень. Пузырёк ушёл искать лучшей жизни.',
    't@level_check: I put my level on this. The bubble left to look for a better life.',
    't@level_check: 我放了水平尺，气泡出走了，寻找更好的生活去了。',
    't@level_check: Wasserwaage angelegt. Die Luftblase ist ausgewandert.',
    't@level_check: 水平器を当てました。気泡は、よりよい人生を探しに行きました。',
  ],
  [
    'g: Вернём до обеда.',
    "g: We'll have it back by lunch.",
    'g: 午饭前把它请回来。',
    'g: Die holen wir bis Mittag zurück.',
    'g: 昼までに連れ戻します。',
  ],
  [
    'm: Пузырёк или стену?',
    'm: The bubble or the wall?',
    'm: 请气泡还是请墙？',
    'm: Die Blase oder die Wand?',
    'm: 気泡をですか、壁をですか？',
  ],
  [
    'g: Стену. Пузырёк подтянется сам.',
    'g: The wall. The bubble will follow.',
    'g: 墙。墙回来，气泡就回来。',
    'g: Die Wand. Die Blase kommt dann von selbst.',
    'g: 壁です。気泡はついてきます。',
  ],

  // insp.fire_alarm
  [
    'g: Проверяли пожарную сигнализацию. Работает.',
    'g: We tested the fire alarm. It works.',
    'g: 试了火灾报警器，好使。',
    'g: Wir haben den Feueralarm getestet. Er funktioniert.',
    'g: 火災報知器を試しました。動きます。',
  ],
  ['m: Уверены?', 'm: Are you sure?', 'm: 确定？', 'm: Sicher?', 'm: 確かですか？'],
  [
    'g: Вышли все: маляры, электрики и один человек, которого никто не знает.',
    'g: Everybody came out: the painters, the electricians and one man nobody knows.',
    'g: 全跑出来了：油漆工、电工，还有一个谁都不认识的。',
    'g: Alle kamen raus: Maler, Elektriker und ein Mann, den keiner kennt.',
    'g: 全員出てきました。塗装屋さん、電気屋さん、そして誰も知らない人が1人。',
  ],
  [
    'm: Сигнализацию принимаем. А кто этот человек?',
    "m: The alarm's approved. Who's that man?",
    'm: 报警器通过。那人到底是谁？',
    'm: Der Alarm ist abgenommen. Wer ist der Mann?',
    'm: 報知器は合格です。で、その人は誰ですか？',
  ],

  // insp.pressure
  [
    't: Испытание труб: давление держат. Прораб держится хуже.',
    "t: Pipe test: they took the pressure well. The foreman didn't.",
    't: 管道试压：管子扛住了压力，工长没扛住。',
    't: Druckprobe: Die Rohre halten. Der Polier weniger.',
    't: 配管の耐圧試験です。配管は圧力に耐えました。現場監督は耐えられませんでした。',
  ],
  [
    'g: Я час смотрел на стрелку. Она смотрела на меня.',
    'g: I stared at that needle for an hour. It stared back.',
    'g: 我盯了指针一个小时，它也盯着我。',
    'g: Ich habe eine Stunde lang den Zeiger angesehen. Er mich auch.',
    'g: 1時間、針を見つめていました。針も私を見ていました。',
  ],
  [
    'm: Кто первый моргнул?',
    'm: Who blinked first?',
    'm: 谁先眨的眼？',
    'm: Wer hat zuerst geblinzelt?',
    'm: 先にまばたきしたのは？',
  ],
  [
    't: Не стрелка. Акт подписал.',
    "t: Not the needle. I've signed the certificate.",
    't: 反正不是指针。验收单我签了。',
    't: Nicht der Zeiger. Das Protokoll ist unterschrieben.',
    't: 針ではありません。検査記録に署名しました。',
  ],
);
