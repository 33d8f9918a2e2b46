import { tables } from '../../../content';
import type { Amount } from '../../inventory';

/** What an award package of the sample content holds. */
export function packageOf(id: number): readonly Amount[] {
  return (tables.award_package[id] as { awardList: Amount[] }).awardList;
}
