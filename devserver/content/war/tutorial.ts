import type { FeatureContent } from '../types';

/** Who fights in the battle of the country war's tutorial. Some names serve a guild too, and some both sides. */
export const warTutorial: FeatureContent = {
  tables: {
    language: {
      100318: '巴圖部',
      100319: '左衛營',
      100320: '先鋒營',
      100321: '右衛營',
      100322: '中軍營',
      100323: '鐵騎營',
      100324: '神射營',
      100325: '長槍營',
      100326: '後衛營',
      100327: '王師',
      100328: '守軍',
      100330: '親衛隊',
      100331: '城防營',
    },
  },
};
