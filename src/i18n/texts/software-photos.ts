import { rows } from './row.ts';

// What the photos from the site show.
export default rows(
  // on the paper in a photo
  ['АКТ', 'CERTIFICATE', '验收单', 'PROTOKOLL', '検査記録'],

  // captions: pit and foundation
  [
    'Экскаватор в котловане',
    'Excavator in the pit',
    '基坑里的挖掘机',
    'Bagger in der Baugrube',
    '掘削現場のショベルカー',
  ],
  ['Вода в котловане', 'Water in the pit', '基坑积水', 'Wasser in der Baugrube', '掘削底の水たまり'],
  ['Самосвал с грунтом', 'Dump truck with soil', '装土的自卸车', 'Kipper mit Aushub', '土を積んだダンプカー'],
  ['Бетонирование плиты', 'Pouring the slab', '浇筑底板', 'Betonieren der Platte', 'スラブのコンクリート打設'],

  // frame
  ['Миксер с бетоном', 'Concrete mixer', '混凝土搅拌车', 'Betonmischer', 'ミキサー車'],
  ['Бетононасос', 'Concrete pump', '混凝土泵车', 'Betonpumpe', 'コンクリートポンプ車'],
  ['Щиты опалубки', 'Formwork panels', '模板', 'Schalungstafeln', '型枠パネル'],
  ['Каркас колонны', 'Column rebar cage', '柱钢筋笼', 'Stützenbewehrung', '柱の鉄筋かご'],
  ['Кран над каркасом', 'Crane over the frame', '主体结构旁的塔吊', 'Kran über dem Rohbau', '躯体の上のクレーン'],
  ['Перекрытие сверху', 'The slab from above', '俯瞰楼板', 'Decke von oben', '上から見たスラブ'],

  // walls
  ['Кирпичная кладка', 'Brickwork', '砖砌体', 'Mauerwerk', 'れんが積み'],
  ['Блоки на поддонах', 'Blocks on pallets', '托盘上的砌块', 'Steine auf Paletten', 'パレットのブロック'],
  ['Коробка здания', 'Shell of the building', '楼栋外壳', 'Gebäudehülle', '建物の外殻'],

  // facade
  ['Леса на фасаде', 'Scaffolding on the facade', '外立面脚手架', 'Gerüst an der Fassade', '外装の足場'],
  ['Монтаж панелей', 'Installing the panels', '安装外墙板', 'Montage der Platten', 'パネルの取り付け'],
  ['Люлька на фасаде', 'Swing stage on the facade', '外墙吊篮', 'Gondel an der Fassade', '外装のゴンドラ'],

  // landscaping
  ['Газон и дорожка', 'Lawn and path', '草坪和小路', 'Rasen und Weg', '芝生と小道'],
  ['Укладка плитки', 'Laying pavers', '铺设路面砖', 'Pflastern', '舗装の敷設'],
  ['Молодые деревья', 'Young trees', '小树', 'Junge Bäume', '若木'],

  // faults
  ['Трещина в бетоне', 'Crack in concrete', '混凝土裂缝', 'Riss im Beton', 'コンクリートのひび割れ'],
  ['Оголённая арматура', 'Exposed rebar', '露筋', 'Freiliegende Bewehrung', '鉄筋の露出'],
  [
    'Проверка стены уровнем',
    'Checking a wall with a level',
    '用水平尺检查墙面',
    'Wand mit Wasserwaage',
    '水平器で壁を確認',
  ],

  // people and things
  ['Кот на поддоне', 'Cat on a pallet', '托盘上的猫', 'Katze auf der Palette', 'パレットの上の猫'],
  ['Каска прораба', "The foreman's hard hat", '工长的安全帽', 'Helm des Poliers', '現場監督のヘルメット'],
  ['Термос и чай', 'Thermos and tea', '保温杯和茶', 'Thermoskanne und Tee', '水筒とお茶'],
  ['Подписанный акт', 'Signed certificate', '签好的验收单', 'Unterschriebenes Protokoll', '署名済みの検査記録'],
  [
    'Вид из кабины крана',
    "View from the crane's cab",
    '塔吊驾驶室视角',
    'Blick aus der Krankabine',
    'クレーンの運転室からの眺め',
  ],
  ['Снег на стройке', 'Snow on the site', '工地下雪', 'Schnee auf der Baustelle', '雪の現場'],
  ['Дождь на стройке', 'Rain on the site', '工地下雨', 'Regen auf der Baustelle', '雨の現場'],
  ['Доставка арматуры', 'Rebar delivery', '钢筋到货', 'Lieferung der Bewehrung', '鉄筋の搬入'],
  ['Щит у ворот', 'Sign at the gate', '大门旁的公示牌', 'Bauschild am Tor', 'ゲートの看板'],
);
