import type { FeatureContent, Table } from '../types';
import { awards, GOLD, SILVER } from './awards';
import { RANKED_FAMILIES, type RankedFamily, rankedTiers } from './rankedGoods';
import { rankedPictures } from './rankedPictures';

/** What the places of a copy earn. The silver tells the copies apart. */
const rankRows = (copy: number): Table => ({
  1: { rank: '1', awards: awards([GOLD, 5000], [133013, 5], [SILVER, 500_000 + copy], [200102, 1]) },
  2: { rank: '2-3', awards: awards([GOLD, 3000], [133013, 3], [SILVER, 300_000 + copy]) },
  3: { rank: '4-10', awards: awards([GOLD, 1000], [133013, 1], [SILVER, 200_000 + copy]) },
  4: { rank: '11-50', awards: awards([GOLD, 300], [SILVER, 100_000 + copy]) },
});

const tierRows = (family: RankedFamily, copy: number): Table =>
  Object.fromEntries(rankedTiers(family, copy).map(({ id, target, award }) => [id, { target, awards: award }]));

function tablesOf(family: RankedFamily): [name: string, table: Table][] {
  const copies = Array.from({ length: family.copies }, (_, index) => index + 1);
  return copies.flatMap((copy) => {
    const suffix = copy > 1 ? `_${copy}` : '';
    const ranks: [string, Table] = [`${family.name}_rank${suffix}`, rankRows(copy)];
    return family.tiers ? [ranks, [`${family.name}_exchange${suffix}`, tierRows(family, copy)]] : [ranks];
  });
}

/** The ranked activities of the modes. */
export const ranked: FeatureContent = {
  pictures: rankedPictures,
  tables: {
    ...Object.fromEntries(Object.values(RANKED_FAMILIES).flatMap(tablesOf)),
    language: {
      416: '秒',
      100005: '¥',
      101069: '活動獎勵',
      101070: '積分兌換',
      101071: '積分排行',
      101072: '特惠禮包',
      101073: '累計積分\n',
      101074: '{0}分',
      101078: '活動已結束',
      101082: '{0}小時',
      101107: '活動獎勵',
      101108: '時長獎勵',
      101109: '閉關排行',
      101111: '閉關總時長\n',
      101112: '{0}小時',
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
