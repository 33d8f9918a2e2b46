import type { ChoseAdviserVo } from '#battle/prebattle/adviser/ChoseAdviserVo';
import { PrepFightDefenseManager } from '#battle/prebattle/kinds/formations/PrepFightDefenseManager';
import { RankedAdviserPanelBase } from '../../common/panels/RankedAdviserPanelBase';
import { DefenseChoseAdviserItem } from './DefenseChoseAdviserItem';
import { word } from './teamTexts';

/** The list of advisers for a team of the city defense: those of other teams come last. */
export class DefenseChoseAdviserPanel extends RankedAdviserPanelBase {
  protected get itemClass() {
    return DefenseChoseAdviserItem;
  }

  protected get heading(): string {
    return word('adviserHint');
  }

  protected rankOf({ masterVo }: ChoseAdviserVo): number {
    return Number(PrepFightDefenseManager.getInstance().otherFormationOf(masterVo.id) !== undefined);
  }

  /** The guide to the adviser leads into a battle, which does not follow here. */
  protected override nomalGuideAdviser(): void {}
}
