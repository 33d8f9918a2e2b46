import type { Table } from '../../types';

/** A currency's word, the id of its name, and the first id of its two shortfall texts. */
const CURRENCIES: [word: string, nameId: number | null, shortfallId: number][] = [
  ['元寶', 100106, 100127],
  ['銀兩', 100107, 100129],
  ['糧草', 100108, 100131],
  ['榮譽', 100109, 100133],
  ['功勳', 100110, 100135],
  ['將魂', 100112, 100137],
  ['晶石', 100113, 100139],
  ['遠征幣', 100117, 100141],
  ['坐騎精華', 100118, 100143],
  ['軍團貢獻', null, 100145],
  ['突破點', 100126, 100147],
  ['幻境積分', null, 100149],
  ['皇城銀票', 100119, 100151],
  ['武道值', 100120, 100153],
  ['修煉點', 100121, 100155],
  ['神兵令', 100122, 100157],
  ['傳送石', 100123, 100159],
  ['國家貢獻', 100124, 100161],
  ['神裝精華', 100125, 100163],
];

const inARow = (firstId: number, texts: string[]): Table =>
  Object.fromEntries(texts.map((text, index) => [firstId + index, text]));

/** The words of money, time, numbers, qualities and item cells. */
export const amountTexts: Table[] = [
  ...CURRENCIES.map(([word, nameId, shortfallId]) => ({
    ...(nameId ? { [nameId]: word } : {}),
    ...inARow(shortfallId, [`${word}不足，還差{0}`, `${word}不足`]),
  })),
  inARow(541, ['白色', '綠色', '藍色', '紫色', '橙色', '紅色']),
  inARow(100259, [...'一二三四五六七八九十']),
  {
    142: '已過期',
    1410: '分鐘',
    // Follows a shortfall of gold.
    100165: '，是否前往儲值？',
    100272: '秒',
    100273: '分',
    100274: '小時',
    100275: '天',
    100276: '不足1秒',
    100277: '已結束',
    // Stands alone, and before the time since.
    100278: '離線',
    100279: '個月',
    100302: '特權',
  },
];
