/*
 * Writes one duel as a line of the log: its time, then a sentence with the winner in green and the
 * loser in red.
 */
import { Image } from '#core/lib/Image';
import type { MeleeLogSocketVo } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { ownWord } from './fightTexts';

const SIZE = { width: 546, height: 56 };

/** A duel in the log of a city's fight. */
export class MeleeFightLogItem extends BaseItemRenderer<MeleeLogSocketVo> {
  private time: Label;
  private text: Label;

  protected override configUI(): void {
    this.set(SIZE);
    // The divider lies at y 48, 8 above the lower edge of the row.
    this.add(new Image('lineSkin_json.line_1_png', [65, 0, 1, 0]), { y: SIZE.height - 8, width: SIZE.width });
    this.time = this.add(new Label(), { x: 8, y: 15, size: 18, textColor: 0x8799b4 });
    this.text = this.add(new Label(), { x: 92, width: 450, verticalCenter: -3, size: 18 });
  }

  protected override dataChanged(): void {
    const { time, winPlayerName, winGeneralName, losePlayerName, loseGeneralName } = this.data;
    // Escaping comes before colouring: without it a name with a < would be read as markup, and
    // after it the colour tags would themselves be escaped. The text receives four arguments in
    // order, player and general of the winner, then of the loser.
    const names = (color: string, ...list: string[]) =>
      list.map((name) => HtmlUtil.color(HtmlUtil.escape(name), color));
    this.time.text = TimeUtil.getTimeStr2(time);
    this.text.htmlText = ownWord(
      'beaten',
      ...names(ColorUtil.GREEN_STR, winPlayerName, winGeneralName),
      ...names(ColorUtil.RED_STR, losePlayerName, loseGeneralName),
    );
  }
}
