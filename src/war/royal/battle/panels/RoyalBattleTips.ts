import { HelpTipView } from '#ui/base/HelpTipView';
import { royalWord } from '../royalTexts';

/** The rules of the royal battle. */
export class RoyalBattleTips {
  static show(): void {
    HelpTipView.show(royalWord('rules'));
  }
}
