/*
 * Builds the pub tables for generals and sub-generals from their rosters. `pubsOf` sorts the
 * candidates into pools and adds costs and awards; `tablesOf` then keys the rows by type and names
 * the tables for their family. All of it runs once, on import, so a missing item row or an empty
 * type fails at start.
 */
import { MasterType, PubType } from '#protocol';
import { roster } from '../generals/roster';
import { itemRows } from '../items';
import { cardTid } from '../items/cards';
import { subRoster } from '../subgenerals/roster';
import { GENERAL_TIDS, type RecruitTids, SUB_GENERAL_TIDS } from './recruitItems';

/**
 * The order counts as well as the keys: the index of an entry also picks its item from
 * `superTypes` and its card in `pubPictures`.
 */
export const TYPE_NAMES = new Map<number, string>([
  [MasterType.FORCE, '武力'],
  [MasterType.INTELLECT, '智力'],
  [MasterType.COMMANDER, '統帥'],
]);

const PURPLE = 4;
const [WINE, SUB_SEAL, ORANGE_SHARD] = [110002, 130005, 136013];

interface Candidate {
  tid: number;
  color: number;
  type: number;
}

/** The pubs of one family. `extras` lie in every pool beside the cards; `token` is what its score buys and earns. */
function pubsOf(items: RecruitTids, candidates: readonly Candidate[], extras: readonly number[], token: number) {
  // `filter` makes a new array, so sorting leaves the roster as it was. The highest colour comes
  // first and equals keep the roster's order, which the award relies on when it takes the first
  // card.
  const cards = (fits: (it: Candidate) => boolean) =>
    candidates
      .filter(fits)
      .sort((a, b) => b.color - a.color)
      .map(({ tid }) => cardTid(tid));
  const pool = (fits: (it: Candidate) => boolean) => [...cards(fits), ...extras];
  const pub = (type: PubType, name: string, free_times: number, material: number, ten_num: number) =>
    ({ type, name, free_times, material, once_num: 1, ten_num }) as const;
  // The pools overlap: colours 3 and 4 are in both Normal and Top. Super has an empty pool because
  // its cards are split by type in `types` below.
  const pubs = [
    { ...pub(PubType.Normal, '普通招募', 1, items.normal, 10), pool: pool(({ color }) => color <= PURPLE) },
    { ...pub(PubType.Top, '高級招募', 1, items.top, 9), pool: pool(({ color }) => color >= PURPLE - 1) },
    { ...pub(PubType.Super, '至尊招募', 0, items.superTypes[0], 10), pool: [] },
  ];
  const types = [...TYPE_NAMES].map(([type, name], index) => {
    const isOfType = (it: Candidate) => it.type === type && it.color >= PURPLE;
    const goods = (tid: number, num: number, score: number) => ({ tid, num, score, color: itemRows[tid].color });
    // Each type needs at least one candidate of `PURPLE` or above; otherwise the first card is
    // undefined and `goods` finds no item row to read the colour from.
    const award = [goods(cards(isOfType)[0], 1, 300), goods(token, 10, 100), goods(items.top, 1, 30)];
    return { type, name: `${name}型`, material: items.superTypes[index], once_num: 1, pool: pool(isOfType), award };
  });
  return { pubs, types, token };
}

export type SamplePubs = ReturnType<typeof pubsOf>;

const generals = roster.map(({ tid, color, masterType }) => ({ tid, color, type: masterType }));
export const generalPubs = pubsOf(GENERAL_TIDS, generals, [], ORANGE_SHARD);
export const subGeneralPubs = pubsOf(SUB_GENERAL_TIDS, subRoster, [SUB_SEAL, WINE], SUB_SEAL);

/** The same in every Normal and Top pub. */
export const SCORE_TIERS = [100, 300, 600].map((score, index) => ({ id: index + 1, score }));

/** A pub's id is its type. */
function tablesOf({ pubs, types }: SamplePubs, prefix: '' | 'sub_') {
  // Rows with the same type would overwrite each other, the last one winning.
  const byType = <T extends { type: number }>(rows: readonly T[], toRow: (row: T) => object) =>
    Object.fromEntries(rows.map((row) => [row.type, toRow(row)]));
  // The pool's key takes the prefix in the pub table (`sub_pub_list`), but remains plain
  // `pub_list` in the super table of both families.
  return {
    [`${prefix}pub`]: byType(pubs, ({ pool, ...row }) => ({ ...row, [`${prefix}pub_list`]: pool })),
    [`${prefix}pub_score`]: {
      [PubType.Normal]: { score_list: SCORE_TIERS },
      [PubType.Top]: { score_list: SCORE_TIERS },
    },
    [`${prefix}super_pub`]: byType(types, ({ name, material, once_num, pool }) => ({
      name,
      material,
      once_num,
      pub_list: pool,
    })),
    [`${prefix}super_pub_score`]: byType(types, ({ name, award }) => ({ name, award })),
  };
}

/**
 * The prefix keeps the two sets of keys apart; without it the second spread would replace the
 * first.
 */
export const pubTables = { ...tablesOf(generalPubs, ''), ...tablesOf(subGeneralPubs, 'sub_') };
