/*
 * Shows the icon and the held count of one recruit item, with an optional button beside them. The
 * owner calls show again whenever the item or its count may have changed, since the strip listens
 * to nothing itself.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Ease } from '#engine';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';

/** The recruit items held. It drops into the top strip whenever its page opens. */
export class MaterialStrip extends BaseContainer {
  private icon: Image;
  private countLabel: Label;

  show(tid: number): void {
    const { icon } = new PropsVo(tid);
    // An icon number of zero or less gets no URL.
    this.icon.source = icon > 0 ? UrlManager.getPropIconUrl(icon) : '';
    this.countLabel.text = String(BagManager.getInstance().getPropsCountByTid(tid));
  }

  addButton(onTap: () => void): void {
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_add_png'), { x: 140, y: 16 }), onTap);
  }

  protected override configUI(): void {
    this.add(new Image('bgSkin_json.bg_money_png'), { y: 15 });
    this.icon = this.add(new Image(), { x: -4, y: 13, scale: 0.5 });
    this.countLabel = this.add(new Label(), { x: 48, y: 23, width: 100, size: 25 });
  }

  protected override active(): void {
    // Starting from -99 on each activation replays the drop, even after an earlier one ended at
    // -5.
    this.y = -99;
    this.startTween(this).to({ y: -5 }, 300, Ease.circOut);
  }
}
