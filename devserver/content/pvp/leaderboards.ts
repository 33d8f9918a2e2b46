import * as paint from '../art/painters';
import type { FeatureContent } from '../types';

/** The leaderboards of players and generals. */
export const leaderboards: FeatureContent = {
  pictures: [
    paint.panelTitle('rank', '群英榜'),
    ...paint.sheet('rankSkin', [
      ['tab', 239, 64, paint.listTab(false)],
      ['tabSelected', 239, 64, paint.listTab(true)],
      ['marker', 255, 80, paint.selection],
    ]),
  ],
  tables: {
    language: {
      528: '等級榜',
      529: '戰力榜',
      530: '武力榜',
      531: '智力榜',
      532: '統帥榜',
      818: '每日可膜拜每位上榜者一次，並獲得獎勵。\n榜單隨各諸侯的成長更新。',
      1535: '{0}在{1}上膜拜了您',
    },
  },
};
