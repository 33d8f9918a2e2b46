import { layoutOf, placeIn } from '../map/mapLayouts';

const TYPE_POS_1 = layoutOf('152,275 150,80 385,80 570,215 500,390 750,430 1020,390 880,270 740,150 865,60');
const TYPE_POS_2 = layoutOf('160,172 230,338 425,416 490,260 430,135 640,160 882,92 820,219 800,416 980,363');
const TYPE_POS_3 = layoutOf('150,390 170,153 450,153 350,371 530,440 830,414 600,234 750,79 890,177 1000,245');

/** The expedition's special items, and where its stages lie. */
export const DupExpeditionConst = {
  /** The score of the expedition activity. */
  EXPEDITION_SCORE_TID: 100036,
  /** What that activity doubles: the expedition's currency and horse essence. */
  DOUBLED_TIDS: [100011, 100012],
  FINAL_SORT: 10,
  getBuildPos: (chapter: number, sort: number) => placeIn([TYPE_POS_1, TYPE_POS_2, TYPE_POS_3], chapter, sort),
};
