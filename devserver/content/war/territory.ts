import { glow, translucent } from '../art';
import * as paint from '../art/painters';
import type { FeatureContent, Painter } from '../types';
import { crossedSwords } from './mapPictures';

/** How the server refuses what a guild asks for its cities. */
export const TERRITORY_HINTS = { noFunds: 105651, tooMany: 105652, notCapital: 105653 };

/** Behind the list of declarations. */
const swords: Painter = (w, h) =>
  glow(w / 2, h / 2, w / 2, '#7a2a18', 0.35, h / 2) + translucent(0.14, crossedSwords(w / 2, h / 2, h - 40));

/** The declarations of war and the giving up of cities. */
export const territory: FeatureContent = {
  pictures: [
    paint.panelTitle('guildDeclare', '軍團宣戰'),
    paint.panelTitle('declareWar', '宣戰'),
    paint.panelTitle('give_up_city', '放棄城池'),
    ['guildSkin_json.declareBg_png', 655, 338, swords],
  ],
  tables: {
    language: {
      [TERRITORY_HINTS.noFunds]: '軍團資金不足',
      [TERRITORY_HINTS.tooMany]: '貴軍團不能再宣戰更多城池',
      [TERRITORY_HINTS.notCapital]: '現在不能對這座城池宣戰',
      983: '放棄後，城池將無人佔領，確定放棄嗎？',
      100362: '放棄',
      100363: '序號',
      100364: '城池',
      100365: '類型',
      100366: '佔領日期',
      100367: '操作',
      100368: '今日剩餘放棄次數：',
    },
  },
};
