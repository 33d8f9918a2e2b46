import { PrepFightRoyalBattleManager } from '#battle/prebattle/kinds/deployment/PrepFightRoyalBattleManager';
import { WarAdviserItemBase } from '../../../common/panels/WarAdviserItemBase';
import { royalLink } from './royalLink';

/** A general who may advise an army of the royal battle. */
export class RoyalBattleChoseAdviserItem extends WarAdviserItemBase {
  protected get link() {
    return royalLink;
  }

  protected choose(generalId: number): void {
    PrepFightRoyalBattleManager.getInstance().adviserId = generalId;
  }
}
