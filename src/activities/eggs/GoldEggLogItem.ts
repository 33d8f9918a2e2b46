/*
 * Writes one win of the egg log as a wrapped line and fits the row's height to it.
 */
import { RoleManager } from '#core/role/RoleManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { winOf } from '../shared/winOf';
import { word } from './eggTexts';
import type { GoldEggsLogVo } from './GoldEggsLogVo';

const MARGIN = 10;

/** One line of the log: who has won what. It is as high as its text needs. */
export class GoldEggLogItem extends BaseItemRenderer<GoldEggsLogVo> {
  static readonly WIDTH = 290;
  private label: Label;

  protected override configUI(): void {
    const { WIDTH: width } = GoldEggLogItem;
    this.width = width;
    this.label = this.add(new Label(), { width, size: 20, lineSpacing: 2, wordWrap: true, verticalCenter: 0 });
  }

  protected override dataChanged(): void {
    const isOwn = this.data.playerId === RoleManager.getInstance().roleInfo.playerID;
    // For the player's own win the word for "you" is handed to winOf, and for others undefined.
    this.label.htmlText = word('logLine', ...winOf(this.data, isOwn ? word('you') : undefined));
    // Read only after the text is set, since wrapping decides the label's height. A label 44 high
    // makes a row of 54.
    this.height = this.label.height + MARGIN;
  }
}
