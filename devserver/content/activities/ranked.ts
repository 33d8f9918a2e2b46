/*
 * Builds the tables of the ranked activities from the families in RANKED_FAMILIES. For each family
 * and copy, tablesOf makes a table of awards by rank and, where the family has tiers, a second one
 * of score targets. The showcases run beside that: `packages` is worked out once and feeds both
 * sys_param, which holds a package's id, and award_package, which holds the items under that id,
 * so the two stay in step.
 */
import { awards, GOLD, SILVER } from '../awards';
import type { FeatureContent, Table } from '../types';
import { HALL_MORE_FIGHTS, RANKED_FAMILIES, type RankedFamily, rankedTiers } from './rankedGoods';
import { rankedPictures } from './rankedPictures';

/** What the places of a copy earn. The silver tells the copies apart. */
const rankRows = (copy: number): Table => ({
  1: { rank: '1', awards: awards([GOLD, 5000], [133013, 5], [SILVER, 500_000 + copy], [200102, 1]) },
  2: { rank: '2-3', awards: awards([GOLD, 3000], [133013, 3], [SILVER, 300_000 + copy]) },
  3: { rank: '4-10', awards: awards([GOLD, 1000], [133013, 1], [SILVER, 200_000 + copy]) },
  4: { rank: '11-50', awards: awards([GOLD, 300], [SILVER, 100_000 + copy]) },
});

/**
 * Keyed by the tier's id, with `award` renamed to the column `awards`. At 100 points a go, as in
 * dnf, the goes 2, 5, 6 and 200 become targets of 200, 500, 600 and 20000.
 */
const tierRows = (family: RankedFamily, copy: number): Table =>
  Object.fromEntries(rankedTiers(family, copy).map(({ id, target, award }) => [id, { target, awards: award }]));

function tablesOf(family: RankedFamily): [name: string, table: Table][] {
  const copies = Array.from({ length: family.copies }, (_, index) => index + 1);
  return copies.flatMap((copy) => {
    // The first copy goes without a number: dice_act_rank, then dice_act_rank_2 up to
    // dice_act_rank_4.
    const suffix = copy > 1 ? `_${copy}` : '';
    const ranks: [string, Table] = [`${family.name}_rank${suffix}`, rankRows(copy)];
    // A family without tiers, such as expedition, gets no exchange table at all rather than an
    // empty one.
    return family.tiers ? [ranks, [`${family.name}_exchange${suffix}`, tierRows(family, copy)]] : [ranks];
  });
}

/** The sample's packages of showcases, and of the items that those mark, begin there. */
const PACKAGES = 640_000;
/** By what they show: the system parameters that name a showcase's package and the one that it marks. */
const SHOWCASES: readonly (readonly [items: number, marked?: number])[] = [
  [1164, 1163],
  [1254, 1253],
  [1267, 1266],
  [1280, 1279],
  [1293, 1292],
  [1180, 1179],
  [1229, 1228],
  ...[6411, 6412, 6413, 6414, 6415, 6416, 6417].map((id) => [id] as const),
];
const SHOWN = awards([133013, 5], [131001, 3], [200101, 1], [130004, 50], [133007, 20], [136013, 10]);

/** Two of each showcase's six items are marked; the first tells them apart. */
const packages = SHOWCASES.flatMap(([items, marked], place) => {
  // The first item is replaced by a copy whose number is the showcase's place, 1 to 14, so SHOWN
  // stays unchanged for the next showcase.
  const shown = SHOWN.map((item, index) => (index === 0 ? { ...item, num: place + 1 } : item));
  // The id follows from the parameter, 1164 giving 641164, so ids stay distinct as long as no
  // parameter is listed twice.
  const entry = (parameter: number, awardList: typeof shown) => ({ parameter, id: PACKAGES + parameter, awardList });
  // Cut from `shown`, so the marked items, the second and third, carry the same numbers as in the
  // showcase. An entry without a second parameter yields one package.
  return [entry(items, shown), ...(marked ? [entry(marked, shown.slice(1, 3))] : [])];
});

/** The ranked activities of the modes. */
export const ranked: FeatureContent = {
  pictures: rankedPictures,
  tables: {
    ...Object.fromEntries(Object.values(RANKED_FAMILIES).flatMap(tablesOf)),
    sys_param: {
      ...Object.fromEntries(packages.map(({ parameter, id }) => [parameter, { num: id }])),
      1183: { num: HALL_MORE_FIGHTS[0] },
      1232: { num: HALL_MORE_FIGHTS[1] },
    },
    award_package: Object.fromEntries(packages.map(({ id, awardList }) => [id, { awardList }])),
    language: {
      416: '秒',
      439: '積分不足',
      100462: '次',
      100005: '¥',
      101069: '活動獎勵',
      101070: '積分兌換',
      101071: '積分排行',
      101072: '特惠禮包',
      101073: '累計達到\n',
      101074: '{0}分',
      101078: '活動已結束',
      101081: '累計遊歷\n',
      101082: '{0}小時',
      101086: '活動期間有機會獲得：',
      101087: '幸運轉盤',
      101088: '積分商店',
      101089: '活動獎勵',
      101090: '遊歷獎勵',
      101091: '遊歷排行',
      101097: '積分在活動結束後清零',
      101100: '活動獎勵',
      101101: '道具兌換',
      101102: '特惠禮包',
      101103: '名將排行',
      101107: '活動獎勵',
      101108: '時長獎勵',
      101109: '閉關排行',
      101111: '閉關總時長\n',
      101112: '{0}小時',
      101134: '名將迷宮',
      101135: '活動獎勵',
      101136: '挑戰獎勵',
      101137: '挑戰排行',
      101138: '累計挑戰\n',
      101139: '{0}次',
      101146: '累計閉關\n',
      101147: '可購買：',
      101154: '活動獎勵',
      101155: '特惠禮包',
      101156: '遠征排行',
      101159: '活動獎勵',
      101160: '特惠禮包',
      101161: '地宮排行',
    },
  },
};
