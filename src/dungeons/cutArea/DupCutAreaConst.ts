/*
 * Keeps one layout for each of three map pictures and finds a city's place by picture and sort.
 * Each layout holds ten points, as many as FINAL_SORT.
 */
import { layoutOf, placeIn } from '../map/mapLayouts';

const TYPE_POS_1 = layoutOf('230,30 120,198 245,300 393,425 560,455 755,410 585,268 705,115 895,110 1050,65');
const TYPE_POS_2 = layoutOf('100,250 215,75 400,55 528,158 510,370 635,480 880,482 1025,395 1065,210 960,60');
const TYPE_POS_3 = layoutOf('335,415 150,310 235,100 413,115 585,245 723,340 900,400 1075,360 1105,185 965,40');

/** Where the cut-area's cities lie. */
export const DupCutAreaConst = {
  FINAL_SORT: 10,
  getBuildPos: (pagePic: number, sort: number) => placeIn([TYPE_POS_1, TYPE_POS_2, TYPE_POS_3], pagePic, sort),
};
