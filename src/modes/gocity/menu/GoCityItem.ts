/*
 * Shows one entry of the menu as a card with picture, name and awards, and opens it on a tap.
 * configUI builds the empty parts once, and dataChanged fills them from each entry the card is
 * given.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { GoCityMainManager } from '../GoCityMainManager';
import type { GoCityBaseVo } from './GoCityBaseVo';
import { openEntry } from './openEntry';

/** The card of one mode in the menu at the city gate. */
export class GoCityItem extends BaseItemRenderer<GoCityBaseVo> {
  static readonly WIDTH = 228;
  static readonly HEIGHT = 450;

  private picture: Image;
  private nameLabel: Label;
  private awards: Label;

  protected override configUI(): void {
    const { WIDTH: width, HEIGHT: height } = GoCityItem;
    const centred = { width, textAlign: 'center' } as const;
    this.set({ width, height });
    this.picture = this.add(new Image());
    this.nameLabel = this.add(new Label(), { ...centred, y: 320, size: 26, textColor: ColorUtil.ORANGE_NUM });
    this.awards = this.add(new Label(), { ...centred, x: 14, y: 372, width: width - 28, size: 20, lineSpacing: 6 });
    // The type is read at the tap and not when the card is built, so a card given new data opens
    // its current entry.
    this.onTap(this, () => openEntry(this.data.type));
  }

  protected override dataChanged(): void {
    const { type, pic, name, awardDec } = this.data;
    this.picture.source = `goCity_json.card_${pic}_png`;
    this.nameLabel.text = name;
    this.awards.htmlText = awardDec;
    // Called for both outcomes, so that a mark from earlier data does not stay. Only a flag of
    // exactly 1 shows it, at x 204.
    ThingTipManager.setTipIcon(
      this,
      GoCityMainManager.getInstance().getFlagValue(type) === 1,
      GoCityItem.WIDTH - 24,
      0,
    );
  }
}
