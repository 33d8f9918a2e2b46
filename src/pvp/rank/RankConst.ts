import { RankConst as RankList } from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';

const word = languageTexts({ level: 528, fight: 529, force: 530, intellect: 531, commander: 532 });

const NAMES: Record<number, Parameters<typeof word>[0]> = {
  [RankList.PAGE_LV]: 'level',
  [RankList.PAGE_FIGHT]: 'fight',
  [RankList.PAGE_FORCE]: 'force',
  [RankList.PAGE_INTELLECT]: 'intellect',
  [RankList.PAGE_COMMANDER]: 'commander',
};

/** The leaderboards, which are also the pages of their panel. */
export const RankConst = {
  ...RankList,
  PAGES: Object.values(RankList),

  /** Empty for a list that does not exist. */
  getRankNameByType: (type: number): string => (NAMES[type] ? word(NAMES[type]) : ''),
} as const;
