import type { RankedCopy } from '../RankedRow';
import { word } from '../rankedTexts';
import { writeShort } from '../tiers/tierAmounts';

/** What a place is ranked by, as the copy shows it. */
export function writeScore({ rank: { form, unit }, Rank }: RankedCopy, value: number): string {
  if (form === 'duration') return Rank.getInstance().getFormatTime(value);
  return (form === 'short' ? writeShort(value) : value) + (unit ? word(unit) : '');
}
