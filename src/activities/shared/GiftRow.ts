/*
 * Lays out one gift as a list cell and fills it from a `GiftOffer`. `configUI` builds the parts,
 * and `dataChanged` then only rewrites their texts, awards and visibility. The offer's state picks
 * what stands at the right edge: the buy button, the claim button or the stamp. Taps go to the
 * offer's own callbacks, so the row sends nothing itself.
 */
import { Image } from '#core/lib/Image';
import type { PropsVo } from '#items/PropsVo';
import { GiftState } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { WeekGiftPropsGrid } from './WeekGiftPropsGrid';

/** What a `GiftRow` shows and does. Texts are marked up. */
export interface GiftOffer {
  name: string;
  awards: readonly PropsVo[];
  state: GiftState;
  /** On the buy button. */
  price: string;
  /** Under the button. */
  limit?: string;
  onBuy(): void;
  onClaim(): void;
}

/** The list cell of a gift: its name, its awards, and a button to buy it or to claim it. */
export class GiftRow extends BaseItemRenderer<GiftOffer> {
  static readonly WIDTH: number = 883;
  static readonly HEIGHT = 134;

  private title: Label;
  protected strip: ZorScroller<WeekGiftPropsGrid>;
  private buyButton: SimpleButton;
  private claimButton: SimpleButton;
  private stamp: Image;
  private limit: Label;

  protected override configUI(): void {
    this.set({ width: GiftRow.WIDTH, height: GiftRow.HEIGHT });
    this.add(stretched('card'), { percentWidth: 100, percentHeight: 100 });
    this.title = this.add(new Label(), { x: 14, width: 145, verticalCenter: 0, size: 24, textAlign: 'center' });
    this.title.set({ wordWrap: true, textColor: ColorUtil.ORANGE_NUM });
    const strip = new ZorScroller(WeekGiftPropsGrid, 500, 110, 16, 0, 'columns');
    // The margins leave 883 - 170 - 213 = 500, the width given to the scroller above.
    this.strip = this.add(strip, { left: 170, right: 213, y: 12 });
    this.strip.scrollPolicyV = 'off';
    // `this.data` is read at the tap, not here, so a row that has been given another offer acts
    // for the one it shows now.
    this.buyButton = this.addButton('btnSkin_json.btn_3_png', () => this.data.onBuy());
    this.buyButton.scale9Grid = [55, 12, 12, 37];
    this.claimButton = this.addButton('activeSkin_json.active_7_png', () => this.data.onClaim());
    this.stamp = this.add(new Image('activeSkin_json.active_4_png'), { right: 50, y: 12 });
    this.limit = this.add(new Label(), { right: 4, y: 104, width: 200, size: 18, textAlign: 'center' });
  }

  protected override dataChanged(): void {
    // An offer without a limit yields an empty text, which clears the line left by the offer shown
    // before.
    const { name, awards, state, price, limit = '' } = this.data;
    this.title.htmlText = name;
    this.strip.dataProvider = awards;
    this.buyButton.label = price;
    this.buyButton.visible = state === GiftState.UN_BUY;
    this.claimButton.visible = state === GiftState.HAS_BUY;
    this.claimButton.setBubble(this.claimButton.visible);
    this.stamp.visible = state === GiftState.HAS_REC;
    this.limit.htmlText = limit;
  }

  /**
   * Both buttons get the same place and size, so `dataChanged` must not show the two at once; it
   * compares one state with two different values.
   */
  private addButton(picture: string, onTap: () => void): SimpleButton {
    const button = this.add(new SimpleButton(picture), { right: 22, y: 34, width: 164, height: 61 });
    this.onTap(button, onTap);
    return button;
  }
}
