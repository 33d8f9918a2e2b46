import { emblem } from '../art/painters';
import type { Entry } from '../items/rows';

/** The recruit items of one family: of its Normal pub, its Top pub, and the three types of its super pub. */
export interface RecruitTids {
  normal: number;
  top: number;
  superTypes: readonly number[];
}

export const GENERAL_TIDS: RecruitTids = { normal: 133006, top: 133007, superTypes: [133013, 133014, 133015] };
export const SUB_GENERAL_TIDS: RecruitTids = { normal: 133021, top: 133022, superTypes: [133023, 133024, 133025] };

/** `rich` holds so many of each: one ten-draw and a rest, or a recruit-all of more than ten. */
export const RICH_RECRUIT_ITEMS = new Map(
  [GENERAL_TIDS, SUB_GENERAL_TIDS].flatMap(({ normal, top }) => [normal, top]).map((tid) => [tid, 12]),
);

const superDraw = (who: string) => `禮賢下士，可在酒館進行一次${who}的至尊招募。`;

/** Using one opens its page. */
export const recruitItems: Entry[] = [
  [133006, '募兵帖', 3, emblem('token', 'wood'), '市井之中亦有豪傑，可在酒館普通招募一次。', { uiCode: 501 }],
  [133007, '招賢令', 5, emblem('token', 'gold'), '張榜天下，可在酒館招募一次武將。', { uiCode: 502 }],
  [133013, '求賢金榜', 6, emblem('notice', 'gold'), superDraw('武力型武將'), { uiCode: 503 }],
  [133014, '求賢玉榜', 6, emblem('scroll', 'jade'), superDraw('智力型武將'), { uiCode: 503 }],
  [133015, '求賢帥旗', 6, emblem('flag', 'gold'), superDraw('統帥型武將'), { uiCode: 503 }],
  [133021, '薦才書', 3, emblem('letter'), '鄉里舉薦，可普通招募一次副將。', { uiCode: 505 }],
  [133022, '聘賢令', 5, emblem('token', 'jade'), '重禮相聘，可高級招募一次副將。', { uiCode: 506 }],
  [133023, '猛士符', 6, emblem('tally', 'vermilion'), superDraw('武力型副將'), { uiCode: 507 }],
  [133024, '謀士符', 6, emblem('tally', 'jade'), superDraw('智力型副將'), { uiCode: 507 }],
  [133025, '良佐符', 6, emblem('tally', 'silk'), superDraw('統帥型副將'), { uiCode: 507 }],
];
