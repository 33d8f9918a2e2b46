import { FightMapBase } from '../../../common/lanes/FightMapBase';
import { RoyalBattleManager } from '../../RoyalBattleManager';

/** The lanes of a city of the royal battle. */
export class RoyalBattleFightMap extends FightMapBase {
  protected setFightVo(): void {
    this.gFightVo = RoyalBattleManager.getInstance().fightVo;
  }
}
