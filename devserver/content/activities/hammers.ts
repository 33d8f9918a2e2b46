import { emblem } from '../art/painters';
import type { Entry } from '../items/rows';

/** The hammers of each copy of the golden eggs, for a golden, a silver and a copper egg. */
export const HAMMERS = [
  [133011, 133010, 133009],
  [136024, 136023, 136022],
] as const;

const smashes = (egg: string) => `砸開一顆${egg}，看看裡面藏著什麼。`;

export const hammers: Entry[] = [
  [133011, '金錘', 5, emblem('hammer', 'gold'), smashes('金蛋')],
  [133010, '銀錘', 4, emblem('hammer', 'steel'), smashes('銀蛋')],
  [133009, '銅錘', 3, emblem('hammer', 'bronze'), smashes('銅蛋')],
  [136024, '紫金錘', 5, emblem('hammer', 'vermilion'), smashes('慶典金蛋')],
  [136023, '玄銀錘', 4, emblem('hammer', 'silk'), smashes('慶典銀蛋')],
  [136022, '青銅錘', 3, emblem('hammer', 'jade'), smashes('慶典銅蛋')],
];
