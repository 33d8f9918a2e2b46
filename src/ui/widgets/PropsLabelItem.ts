/*
 * Draws an icon and a text on one strip and makes itself as wide as they need. Both setters go
 * through `fill`, which lays out at once; the icon's size is known only when its picture has
 * loaded, so that event lays out again. The item is kept apart from what is drawn, and it alone
 * decides whether a tap opens a tooltip.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '../base/BaseContainer';
import { ItemTips } from '../util/ItemTips';
import { Label } from './Label';

const HEIGHT = 30;
const PADDING = 25;
const ICON_SCALE = 0.5;

/** An item in one line, a small icon and a text, which opens the item's tooltip when tapped. */
export class PropsLabelItem extends BaseContainer {
  private background: Image;
  private icon: Image;
  private label: Label;
  private item: PropsVo | undefined;

  setTid(tid: number, html: string, showBg = true): void {
    // One record serves all later calls and is changed in place.
    this.item ??= new PropsVo();
    this.item.tid = tid;
    this.fill(this.item.icon > 0 ? UrlManager.getPropIconUrl(this.item.icon) : '', html, showBg);
  }

  /** Text only. A tap still opens the item of the last `setTid`. */
  setContent(html: string, showBg = true): void {
    this.fill('', html, showBg);
  }

  protected override configUI(): void {
    this.height = HEIGHT;
    this.background = this.add(new Image('bgSkin_json.bg_11_png'), { percentWidth: 100, height: HEIGHT, alpha: 1.5 });
    this.icon = this.add(new Image(), { x: PADDING, verticalCenter: 0, scaleX: ICON_SCALE, scaleY: ICON_SCALE });
    this.label = this.add(new Label(), { size: 22, verticalCenter: 0 }).set(Label.OUTLINED);
    this.icon.addEventListener(Image.RES_READY, this.layOut, this);
    this.onTap(this, this.showTip);
  }

  private fill(iconUrl: string, html: string, showBg: boolean): void {
    this.icon.source = iconUrl;
    this.label.htmlText = html;
    this.background.visible = showBg;
    this.layOut();
  }

  private layOut(): void {
    // The icon's `width` is unscaled. An icon 91 wide puts the text at 25 + 45.5 = 70.5; without a
    // picture it starts at 25.
    const textLeft = PADDING + this.icon.width * ICON_SCALE;
    this.label.x = textLeft;
    this.width = textLeft + this.label.width + PADDING;
  }

  private showTip(): void {
    if (this.item) ItemTips.open('props', this.item, true);
  }
}
