import type { Player } from '../../Player';
import type { Dungeon } from './Dungeon';
import { passedOf } from './records';

export const starsOf = (player: Player, dungeon: Dungeon, stageId: number) =>
  passedOf(player, dungeon).get(stageId) ?? 0;

/** A `DupGeneralStarSocketVo` for each of these stages that is passed. */
export function starRecordsOf(player: Player, dungeon: Dungeon, stages: readonly { id: number }[]) {
  return stages
    .map(({ id }) => ({ dupId: id, starInfo: Array.from({ length: starsOf(player, dungeon, id) }, (_, at) => at + 1) }))
    .filter(({ starInfo }) => starInfo.length > 0);
}

/** The first of these stages that is not passed; 0 at the end. */
export const nextAmong = (player: Player, dungeon: Dungeon, stages: readonly { id: number }[]) =>
  stages.find(({ id }) => !passedOf(player, dungeon).has(id))?.id ?? 0;
