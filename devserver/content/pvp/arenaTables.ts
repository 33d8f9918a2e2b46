// What the ranks of the arena earn.
const HONOR = 100_004;
const item = (tid: number, num: number) => ({ tid, num });

/** The last rank; whoever enters the ranking comes in here. */
export const LAST_RANK = 5001;

/** Each band with its last rank. */
const SEASON_BANDS: [lastRank: number, ...awards: ReturnType<typeof item>[]][] = [
  [1, item(HONOR, 3000), item(100_001, 500), item(110_003, 10), item(130_001, 20)],
  [10, item(HONOR, 2000), item(100_001, 300), item(110_003, 5)],
  [50, item(HONOR, 1400), item(100_001, 200), item(110_002, 10)],
  [200, item(HONOR, 900), item(100_001, 100), item(110_002, 5)],
  [1000, item(HONOR, 500), item(100_001, 50)],
  [LAST_RANK, item(HONOR, 200)],
];

const firstOf = (place: number) => (SEASON_BANDS[place - 1]?.[0] ?? 0) + 1;
const nameOf = (first: number, last: number) => (first === last ? `第${first}名` : `第${first}-${last}名`);

export const arenaRankAwardRows = Object.fromEntries(
  SEASON_BANDS.map(([max_rank, ...awards], place) => {
    const min_rank = firstOf(place);
    return [place + 1, { rankMsg: nameOf(min_rank, max_rank), min_rank, max_rank, awards }];
  }),
);

/** The daily honour of a rank. */
export const honorOfRank = (rank: number) => SEASON_BANDS.find(([lastRank]) => rank <= lastRank)?.[1].num ?? 0;

export const arenaAwardRows = {
  1: { rank: '第1名', min_rank: 1, max_rank: 1, awards: [item(100_001, 200), item(HONOR, 600), item(110_003, 2)] },
  2: { rank: '第2-10名', min_rank: 2, max_rank: 10, awards: [item(100_001, 100), item(HONOR, 400)] },
  3: { rank: '第11-100名', min_rank: 11, max_rank: 100, awards: [item(100_001, 50), item(HONOR, 200)] },
  4: { rank: `第101-${LAST_RANK}名`, min_rank: 101, max_rank: LAST_RANK, awards: [item(HONOR, 100)] },
};

/** What a fight gives. The first win is enough for the first goods of the honour shop. */
export const FIGHT_HONOR = { firstWin: 1000, win: 120, defeat: 30 };
/** For each place that a new best rank gains, up to a limit. */
export const RISE_GOLD = { perPlace: 2, most: 200 };
/** The price of a challenge in gold. */
export const CHALLENGE_PRICE = 50;
