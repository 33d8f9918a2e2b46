import type { FeatureContent } from '../types';
import { hubPictures } from './headers';

/** The hubs of the listed activities, and what their pages share. */
export const hubs: FeatureContent = {
  pictures: hubPictures,
  tables: {
    language: {
      1112: '活動期間消費元寶即可累計，達到目標後便能領取對應的獎勵，每檔限領一次。',
      1374: '剩餘時間：{0}',
      100537: '累計儲值',
      100538: '累計消費',
      100539: '儲值天數',
      100540: '每日儲值',
      100541: '限時名將',
      100542: '節慶禮包',
      100543: '節慶兌換',
      100544: '節慶福利',
      100545: '節慶登入',
    },
  },
};
