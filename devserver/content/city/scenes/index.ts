import type { FeatureContent } from '../../types';
import { cityDrops, cityRows, regionRows } from './campaign';
import { buildRows } from './homePlan';
import { lifeClips, lifeEffects } from './life';
import { scenePictures } from './pictures';

/** The home city, the campaign map and the clouds between them. */
export const scenes: FeatureContent = {
  pictures: scenePictures,
  clips: lifeClips,
  tables: {
    main_city_build: buildRows,
    city_base: cityRows,
    city_region: regionRows,
    award_package: cityDrops,
    effect: lifeEffects,
    // The cities whose conquest opens the second to fifth slot of the army.
    sys_param: { 5281: { num: 106 }, 5282: { num: 201 }, 5283: { num: 203 }, 5284: { num: 204 } },
    language: {
      939: '秘境已經開啟，進去歷練一番，武將便能獲得大量經驗。',
      940: '試煉塔中可以過關斬將，快去一試身手吧！',
      941: '遠征已經開啟，從試煉塔率軍出發吧！',
      942: '糧倉可以徵收了，快去充實府庫吧！',
      100095: '地圖載入失敗，請稍後再試。',
      100096: '載入中',
      101471: '賊寇作亂，請主公前往試煉塔發兵討伐！',
    },
  },
  groups: { must: ['mainCity_json', 'cloud_loading_png'] },
};
