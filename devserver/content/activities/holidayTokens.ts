import { emblem } from '../art/painters';
import type { Entry } from '../items/rows';

/** What the holidays' exchanges take. */
export const TOKENS = { lantern: 133041, drum: 133042, flag: 133043, jade: 133044, horn: 133045 };

const DES = '慶典信物，慶典期間可用於兌換好禮。';

export const tokenItems: Entry[] = [
  [TOKENS.lantern, '慶典花燈', 3, emblem('lantern'), DES],
  [TOKENS.drum, '慶典錦鼓', 3, emblem('drum'), DES],
  [TOKENS.flag, '慶典彩旗', 4, emblem('flag', 'gold'), DES],
  [TOKENS.jade, '慶典玉璧', 5, emblem('bi', 'jade'), DES],
  [TOKENS.horn, '慶典金角', 5, emblem('horn', 'gold'), DES],
];

/** `rich` can make some exchanges, and lacks drums for others. */
export const RICH_TOKENS = new Map([
  [TOKENS.lantern, 60],
  [TOKENS.drum, 8],
  [TOKENS.flag, 12],
  [TOKENS.jade, 3],
  [TOKENS.horn, 3],
]);
