/*
 * Keeps three layouts of ten points each, one point for each place on a map. `getBuildPos` leaves
 * it to `placeIn` to pick the layout by `pagePic` and the point by `sort`.
 */
import { layoutOf, placeIn } from '../map/mapLayouts';

const TYPE_POS_1 = layoutOf('352,130 210,220 350,420 460,260 710,140 760,420 950,360 935,125 980,360 985,125');
const TYPE_POS_2 = layoutOf('220,345 240,220 515,160 550,310 700,430 930,300 750,190 860,90 760,220 880,90');
const TYPE_POS_3 = layoutOf('280,380 570,390 540,240 280,120 650,120 950,120 850,260 880,380 874,260 920,380');

/** Where the crusade's cities lie. */
export const DupCruSadeConst = {
  FINAL_SORT: 8,
  getBuildPos: (pagePic: number, sort: number) => placeIn([TYPE_POS_1, TYPE_POS_2, TYPE_POS_3], pagePic, sort),
};
