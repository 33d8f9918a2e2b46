/*
 * Shows a VIP level as an icon with digits beside it. The setter writes to the digits that
 * `configUI` creates, so `configUI` must run first.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ImageFront } from '#ui/widgets/ImageFront';

/** A VIP level as its sign and digits. */
export class VipNumber extends BaseContainer {
  private digits: ImageFront;

  set level(value: number) {
    this.digits.setText(value, 'front_vip', -40);
  }

  protected override configUI(): void {
    this.add(new Image('iconSkin_json.icon_vip_png'), { y: 1 });
    this.digits = this.add(new ImageFront(), { x: 35 });
  }
}
