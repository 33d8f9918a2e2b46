import { HelpTipView } from '#ui/base/HelpTipView';
import { word } from './fightTexts';

/** The rules of a city's fight. */
export class MeleeFightTips {
  static show(): void {
    HelpTipView.show(word('rules'));
  }
}
