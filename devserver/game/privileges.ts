import type { PRIVILEGE_TYPE } from '#protocol';
import { slice } from './feature';
import type { Player } from './Player';

/** When each card that is in effect ends, in seconds. The rules of the cards write it. */
export const privilegeEnds = slice(() => new Map<PRIVILEGE_TYPE, number>());

export function hasPrivilege(player: Player, type: PRIVILEGE_TYPE): boolean {
  return (privilegeEnds(player).get(type) ?? 0) > player.clock.now;
}
