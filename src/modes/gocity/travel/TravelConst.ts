import type { PropsVo } from '#items/PropsVo';
import { languageTexts } from '#ui/util/languageTexts';

const word = languageTexts({ wei: 96, shu: 97, wu: 98, qun: 574 });

const CAMPS = ['wei', 'shu', 'wu', 'qun'] as const;

/** What journeys and retreat have in common with their lists and texts. */
export const TravelConst = {
  /** The shortest and the longest journey, in seconds. */
  MIN_TIME: 60,
  MAX_TIME: 3600,

  /** The name of a camp from 1 to 4; empty for any other. */
  getCountryStrByType(camp: number): string {
    const name = CAMPS[camp - 1];
    return name ? word(name) : '';
  },

  /** The order of items that were found: the best first. */
  sortProps(a: PropsVo, b: PropsVo): number {
    return b.color - a.color || a.tid - b.tid;
  },
} as const;
