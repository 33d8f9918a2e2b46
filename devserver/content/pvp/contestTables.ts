// What the martial contest costs and earns.
import { CONTEST_SCORE_MIN } from './common';

const COIN = 100_029;
const GOLD = 100_001;
const item = (tid: number, num: number) => ({ tid, num });

export const CONTEST = {
  leastScore: CONTEST_SCORE_MIN,
  /** A day. */
  challenges: 5,
  purchases: 5,
  /** In gold. */
  challengePrice: 50,
  clearPrice: 20,
  /** What a fight moves. */
  points: 20,
  coins: { win: 60, defeat: 20 },
  /** Of every second refresh, in seconds. */
  cooldown: 60,
};

/** What the devserver floats, by language id. */
export const CONTEST_HINTS = { noSeason: 100080, noChallengeLeft: 1277, noRival: 105471, noLog: 105472 };

type Row = readonly [ranks: string, ...awards: ReturnType<typeof item>[]];

const table = (rows: readonly Row[]) =>
  Object.fromEntries(rows.map(([rank, ...awards], index) => [index + 1, { tid: index + 1, rank, awards }]));

export const dayAwardRows = table([
  ['第1名', item(COIN, 300), item(GOLD, 100), item(110_003, 3)],
  ['第2-3名', item(COIN, 240), item(GOLD, 80)],
  ['第4-10名', item(COIN, 180), item(GOLD, 50)],
  ['第11-30名', item(COIN, 120)],
  ['第31名及以後', item(COIN, 60)],
]);

/** The first has more than fits beside its ranks. */
export const seasonAwardRows = table([
  [
    "<font color='#f12b2b'>第1名</font>",
    item(COIN, 3000),
    item(GOLD, 1000),
    item(110_003, 20),
    item(130_001, 50),
    item(110_002, 40),
  ],
  ["<font color='#edac00'>第2名</font>", item(COIN, 2400), item(GOLD, 800), item(110_003, 15), item(130_001, 40)],
  ["<font color='#cc05e4'>第3名</font>", item(COIN, 2000), item(GOLD, 600), item(110_003, 10)],
  ['第4-10名', item(COIN, 1500), item(GOLD, 400), item(110_003, 5)],
  ['第11-30名', item(COIN, 1000), item(GOLD, 200)],
  ['第31名及以後', item(COIN, 500)],
]);
