import type { M_COUNTRY_WAR_BATTLE_FIELD } from '#protocol';
import { FightBaseVo } from '../../common/lanes/FightBaseVo';

/** The lanes of a city of the country war. */
export class FightVo extends FightBaseVo {
  /** The city's state when the field was told; the live one is in `cityVo`. */
  static = 0;
  /** The `BattleSide` on which the player has armies here; 0 for none. Only the whole field tells it. */
  waitSide = 0;

  override setData(message: M_COUNTRY_WAR_BATTLE_FIELD): void {
    this.static = message.cityState.value;
    this.waitSide = message.side.value;
    super.setData(message);
  }
}
