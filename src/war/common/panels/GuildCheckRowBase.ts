/*
 * Draws a guild as a striped row with a tick box, its name and its number of cities, and hands the
 * player's ticks to the subclass. Data flows down through `dataChanged` and ticks go up through
 * `onCheck`; the row itself stores no choice.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { CheckBox } from '#ui/widgets/CheckBox';
import { Label } from '#ui/widgets/Label';
import type { AutoWarGuildVo } from '../../royal/autoWar/AutoWarGuildVo';

const [WIDTH, HEIGHT] = [566, 50];
const STRIPES = ['bgSkin_json.bg_15_png', 'bgSkin_json.bg_11_png'];

/** The base of a list's rows in which guilds are ticked. */
export abstract class GuildCheckRowBase extends BaseItemRenderer<AutoWarGuildVo> {
  protected checkBox: CheckBox;
  private stripe: Image;
  private guildName: Label;
  private cityCount: Label;

  /** The player has ticked or cleared the row; `onlySelected` of the box takes that back. */
  protected abstract onCheck(isTicked: boolean): void;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.stripe = this.add(new Image(), { width: WIDTH, height: HEIGHT, alpha: 0.5 });
    this.checkBox = this.add(new CheckBox(), { x: 16, y: 4 });
    // Passes on the state that the box has after the change, not the one before.
    this.checkBox.addEventListener(CheckBox.CHANGE, () => this.onCheck(this.checkBox.selected), this);
    this.add(new Image('autoWarSkin_json.autoWar_flag_png'), { x: 86, y: 5 });
    this.guildName = this.add(new Label(), { x: 130, y: 14, width: 240, size: 22 });
    this.cityCount = this.add(new Label(), { x: 400, y: 14, width: 140, size: 22, textAlign: 'center' });
  }

  protected override dataChanged(): void {
    const { index, isSelect, guildName, ownNum } = this.data;
    // The stripes alternate by position: indexes 0 and 2 get the first picture, 1 and 3 the
    // second.
    this.stripe.source = STRIPES[index % STRIPES.length];
    // The tick follows the data, so a redraw undoes one that a subclass did not write to
    // `isSelect`.
    this.checkBox.onlySelected = isSelect;
    this.guildName.text = guildName;
    this.cityCount.text = String(ownNum);
  }
}
