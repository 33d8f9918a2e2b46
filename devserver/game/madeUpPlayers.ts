/** Another player of the server, for rankings and as an opponent. */
export interface MadeUpPlayer {
  /** 64 bits, as decimal text. */
  id: string;
  name: string;
  level: number;
  power: number;
  guildName: string;
  /** The templates of his team; the first is his head too. */
  generals: number[];
  serverId: number;
}

/** The second has markup in his name, which no screen may obey. */
const NAMES = [
  '臥龍崗主',
  '<b>無雙</b>',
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
];
const GUILDS = ['天策府', '虎豹營', '臥龍軒', ''];
const FIRST_ID = 9_007_199_254_750_001n;
const FIRST_GENERAL = 1001;
const GENERALS = 12;

/** The strongest first. */
export const MADE_UP_PLAYERS: readonly MadeUpPlayer[] = NAMES.map((name, index) => ({
  id: String(FIRST_ID + BigInt(index)),
  name,
  level: 96 - 5 * index,
  power: 420_000 - 31_700 * index,
  guildName: GUILDS[index % GUILDS.length],
  generals: [0, 1, 2].map((place) => FIRST_GENERAL + ((index + 4 * place) % GENERALS)),
  serverId: 1 + (index % 3),
}));
