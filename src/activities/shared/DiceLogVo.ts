import type { PropAwardSocketVo, UpdateDiceLogSocketVo } from '#protocol';
import { GoldEggsLogVo } from '../eggs/GoldEggsLogVo';

/** One item that a player won on the dice board or from the journeys' wheel. */
export class DiceLogVo extends GoldEggsLogVo {
  constructor(
    entry: UpdateDiceLogSocketVo,
    award: PropAwardSocketVo,
    /** Its place among the lines. */
    readonly index: number,
    /** It stands in the player's own log. */
    readonly isPri = false,
  ) {
    super(entry, award);
  }
}
