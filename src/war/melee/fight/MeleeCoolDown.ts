import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';

/** The mark over an order that cools down, with the time left. */
export class MeleeCoolDown extends BaseContainer {
  private mark: Image;
  private time: Label;

  /** Draws the time left until that server second; false when there is none. */
  update(endTime: number): boolean {
    const left = endTime - GameManager.getInstance().clientTime;
    this.mark.visible = left > 0;
    this.time.text = left > 0 ? TimeUtil.seconds2Common(left) : '';
    return left > 0;
  }

  protected override configUI(): void {
    this.touchable = false;
    this.mark = this.add(new Image('meleeFightSkin_json.coolDown_png'), { visible: false });
    this.time = this.add(new Label(), { x: 28, y: 3, size: 18 });
  }
}
