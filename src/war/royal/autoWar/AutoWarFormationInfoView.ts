import { HeadMode } from '#generals/shared/MasterHeadGrid';
import { ArmyInfoViewBase } from '../../common/panels/ArmyInfoViewBase';
import { word } from './autoWarTexts';

/** An army of the running auto war, which cannot be changed now. */
export class AutoWarFormationInfoView extends ArmyInfoViewBase {
  constructor() {
    super(300, word('armyInfo'));
  }

  /** Ids of the player's generals; 0 for no adviser. */
  setData(adviserId: number, generalIds: readonly number[]): void {
    this.showArmy(adviserId, generalIds, HeadMode.OWN_KIND);
  }
}
