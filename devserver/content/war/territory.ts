import { at, each, fill, glow, line, MAT, range, rect, UI } from '../art';
import * as paint from '../art/painters';
import type { FeatureContent, Painter } from '../types';

/** How the server refuses what a guild asks for its cities. */
export const TERRITORY_HINTS = { noFunds: 105651, tooMany: 105652, notCapital: 105653 };

/** Two crossed banners behind the list of declarations. */
const banners: Painter = (w, h) =>
  glow(w / 2, h / 2, w / 2, '#7a2a18', 0.35, h / 2) +
  each(range(2), (side) =>
    line(
      side ? `M${w * 0.32},${h - 30}L${w * 0.66},30` : `M${w * 0.68},${h - 30}L${w * 0.34},30`,
      MAT.bronze.shade,
      10,
      'stroke-opacity=".35" stroke-linecap="round"',
    ),
  ) +
  at(w / 2 - 130, h / 2 - 20, fill(rect(0, 0, 260, 40, 4), UI.well, 'opacity=".4"'));

/** The declarations of war and the giving up of cities. */
export const territory: FeatureContent = {
  pictures: [
    paint.panelTitle('guildDeclare', '軍團宣戰'),
    paint.panelTitle('declareWar', '宣戰'),
    paint.panelTitle('give_up_city', '放棄城池'),
    ['guildSkin_json.declareBg_png', 655, 338, banners],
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
