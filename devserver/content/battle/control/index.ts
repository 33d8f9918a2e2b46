import type { FeatureContent } from '../../types';

/** What the battle's controller has to say. */
export const battleControl: FeatureContent = {
  tables: {
    language: {
      607: '戰鬥結果上傳失敗，請檢查網路後重新挑戰。',
      661: '戰鬥資料異常，本場戰鬥不予結算。',
      813: '戰機稍縱即逝，此時不可按兵不動！',
      916: '技能已經就緒，點擊即可施放！',
      917: '全軍出擊：武將率領士兵一同衝鋒',
      918: '士兵出擊：士兵先行，武將坐鎮後方',
    },
  },
};
