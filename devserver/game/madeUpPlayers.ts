/** Another player of the server: for rankings, as an opponent, a friend, a member of a guild. */
export interface MadeUpPlayer {
  /** 64 bits, as decimal text. */
  id: string;
  name: string;
  level: number;
  vipLevel: number;
  power: number;
  isOnline: boolean;
  guildName: string;
  /** The templates of his team; the first is his head too. */
  generals: number[];
  serverId: number;
}

/** The second has markup in his name, which no screen may obey. */
const NAMES = [
  '臥龍崗主',
  '<SS>無雙',
  '江東小霸王',
  '一劍霜寒',
  '北地槍王',
  '青梅煮酒',
  '醉臥沙場',
  '白衣渡江',
  '長坂橋頭',
  '東籬採菊',
  '西涼鐵騎',
  '初出茅廬客',
  '赤壁東風',
  '銅雀春深',
  '渭水垂釣',
  '烏江夜渡',
  '漢中老卒',
  '荊襄游俠',
  '隆中對客',
  '官渡糧官',
  '許昌更夫',
  '洛陽紙貴',
  '建業船夫',
  '成都錦官',
  '祁山秋月',
  '樊城聽雨',
  '街亭守卒',
  '當陽長嘯',
  '五丈原燈',
  '夷陵煙火',
];
/** By place; whoever is beyond the list has none. */
const GUILDS = [
  ...Array<string[]>(3).fill(['天策府', '虎豹營', '臥龍軒', '']).flat(),
  ...Array<string>(7).fill(''),
  ...['臥龍軒', '鐵索連環', '青州兵團', '江東弟子', '臥龍軒', '鐵索連環'],
];
const FIRST_ID = 9_007_199_254_750_001n;
const FIRST_GENERAL = 1001;
const GENERALS = 12;
/** Up to this place the players are far apart, and after it close together. */
const LAST_OF_THE_STRONG = 11;

/** A value that falls by `step` from place to place, and by `slow` after the strong. */
function falling(first: number, step: number, slow: number, place: number): number {
  return first - step * Math.min(place, LAST_OF_THE_STRONG) - slow * Math.max(0, place - LAST_OF_THE_STRONG);
}

/** The strongest first. */
export const MADE_UP_PLAYERS: readonly MadeUpPlayer[] = NAMES.map((name, index) => ({
  id: String(FIRST_ID + BigInt(index)),
  name,
  level: falling(96, 5, 1, index),
  vipLevel: falling(12, 1, 0, index),
  power: falling(420_000, 31_700, 3_700, index),
  isOnline: index % 5 !== 4,
  guildName: GUILDS[index] ?? '',
  generals: [0, 1, 2].map((place) => FIRST_GENERAL + ((index + 4 * place) % GENERALS)),
  serverId: 1 + (index % 3),
}));
