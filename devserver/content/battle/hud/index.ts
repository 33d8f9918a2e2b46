import type { FeatureContent } from '../../types';
import { clips, effects } from './clips';
import { hudPictures } from './hudPictures';
import { resultPictures } from './resultPictures';

/** The screens around the battle field: HUD, talk, results and captives. */
export const battleHud: FeatureContent = {
  pictures: [...hudPictures, ...resultPictures],
  clips,
  tables: {
    effect: effects,
    language: {
      105: '不再提示',
      449: '技能冷卻中',
      450: '技力不足',
      675: '武將{0}級解鎖此技能',
      1400: '敗軍之將，要殺要放，悉聽尊便！',
      1401: '承蒙主公不棄，願效犬馬之勞！',
      1402: '忠臣不事二主，休要多言！',
      1403: '大丈夫死則死耳，何懼之有……',
      1404: '今日不殺之恩，他日必當相報。',
      1417: '釋放後將無法再招降，確定釋放嗎？',
      1430: '招降失敗',
      100737: '我方軍師',
      100738: '敵方軍師',
      100744: '經驗+',
      100747: '武力：',
      100748: '智力：',
      100749: '統帥：',
      100750: '生命：',
      100751: '技力：',
      100752: '兵力：',
      100753: '正在結算戰鬥，請稍候……',
      100754: '自動戰鬥中，無法手動操作',
      100755: '此戰由雙方自行交鋒，無法切換',
      100756: '攻克開啟',
      100757: '當前狀態無法施放技能',
      100897: '繼續征戰四方，提升實力之後，再來挑戰吧！',
      100898: '前往征戰',
    },
  },
};
