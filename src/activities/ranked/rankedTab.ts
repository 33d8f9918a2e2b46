import { RankedActConst } from './RankedActConst';
import type { RankedTab } from './RankedRow';
import type { Word } from './rankedTexts';

type Size = NonNullable<RankedTab['picture']>['size'];

const SIZES: Readonly<Record<number, Size>> = {
  [RankedActConst.PAGE_AWARD]: { height: 603 },
  [RankedActConst.PAGE_GIFT]: { width: 890 },
  [RankedActConst.PAGE_RANK]: { height: 603 },
};

/** A tab whose page lies on a picture of the family, in the size that most families share. */
export const rankedTab = (page: number, title: Word, url: (page: number) => string, size = SIZES[page]): RankedTab => ({
  page,
  title,
  picture: { url, size },
});
