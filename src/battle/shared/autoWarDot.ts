import { WarGeneralState } from '#protocol';
import { AutoWarManager } from '#war/royal/AutoWarManager';

/** The colour of a badge. */
const Dot = { RED: 0, YELLOW: 1 } as const;

/** Red if one of the generals fights in the auto war, yellow if one takes another part in it, else nothing. */
export function autoWarDot(generalIds: readonly number[]): number | undefined {
  const records = generalIds.flatMap((id) => AutoWarManager.getInstance().getGeneralStateById(id) ?? []);
  if (records.length === 0) return undefined;
  return records.some(({ state }) => state === WarGeneralState.IN_ARMY) ? Dot.RED : Dot.YELLOW;
}
