import { Image } from '#core/lib/Image';
import { Label } from '../widgets/Label';
import { BaseContainer } from './BaseContainer';

const LARGEST_NUMBER = 99;

/** The badge on whatever wants attention: a red or yellow dot, plain or with a number. */
export class ThingTipIcon extends BaseContainer {
  private picture: Image;
  private numberLabel: Label;

  /** A number of 0 is a plain dot; colour 0 is red, any other yellow. */
  show(num: number, color: number): void {
    const red = num === 0 ? 'iconSkin_json.icon_red_png' : 'iconSkin_json.icon_red_1_png';
    this.picture.source = color === 0 ? red : 'iconSkin_json.icon_yellow_png';
    this.numberLabel.visible = num !== 0;
    this.numberLabel.text = num > LARGEST_NUMBER ? '…' : String(num);
  }

  protected override configUI(): void {
    this.touchable = this.inLayout = false;
    this.picture = this.add(new Image());
    this.numberLabel = this.add(new Label(), { y: 5, width: 28, textAlign: 'center', size: 18, textColor: 0xffffff });
  }
}
