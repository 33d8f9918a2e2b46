/*
 * Draws an order button in its open or locked state and reports taps on it. Its look depends on
 * three fields, isOpenNow, isDescribed and sourceWhenOpen; each setter stores one and redraws from
 * all of them, so they may be set in any order. TAP_BTN goes out only while the button is open.
 */
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { Image } from '#core/lib/Image';
import { Box, eventType } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { word } from '../../screenTexts';

const SIZE = { width: 103, height: 114 };

/** One order button. While it is locked it takes no orders, and may name the city that opens it. */
export class FightOperatingBtn extends BaseContainer {
  static readonly TAP_BTN = eventType('TAP_BTN');

  private button: SimpleButton;
  private lock: Box;
  private description: Box;
  private descriptionBg: Image;
  private descriptionLabel: Label;
  private isOpenNow: boolean;
  private isDescribed: boolean;
  private sourceWhenOpen: string;

  /** The type, 1 to 4, names its pictures. */
  constructor(readonly type: number) {
    super();
    // configUI has built the parts by the time super returns, but type is assigned only after
    // that, so the first picture has to be drawn here.
    this.draw();
  }

  set isOpen(value: boolean) {
    this.isOpenNow = value;
    this.draw();
  }

  set isShowDes(value: boolean) {
    this.isDescribed = value;
    this.draw();
  }

  /** The picture to show while it is open. */
  set source(value: string) {
    this.sourceWhenOpen = value;
    this.draw();
  }

  getPicture(isInForce: boolean): string {
    // Type 2 gives btn2_2 when in force and btn2_1 otherwise.
    return `fightUI_json.btn${this.type}_${isInForce ? 2 : 1}_png`;
  }

  setCity(cityId: number): void {
    // A city that is not found leaves the first line blank.
    const name = CityMapManager.getInstance().getCityMapBaseVoById(cityId)?.name ?? '';
    this.descriptionLabel.text = `${name}\n${word('opensWhenTaken')}`;
    // The label's height depends on its text, so the background is fitted after it, with 1 to
    // spare above and below.
    this.descriptionBg.height = this.descriptionLabel.height + 2;
  }

  protected override configUI(): void {
    this.set(SIZE);
    this.isOpenNow = false;
    this.isDescribed = true;
    this.sourceWhenOpen = '';
    this.button = this.add(new SimpleButton(), SIZE);
    this.lock = this.button.addChildInBtn(new Box(), { touchable: false });
    this.lock.add(new Image('fightUI_json.lock_bg_png'));
    this.lock.add(new Image('fightUI_json.lock_png'), { x: 33, y: 26 });
    this.description = this.add(new Box(), { y: SIZE.height, touchable: false });
    this.descriptionBg = this.description.add(new Image('fightUI_json.lock_name_bg_png'), { width: SIZE.width });
    this.descriptionLabel = this.description.add(new Label(), { y: 1, width: SIZE.width, size: 20, lineSpacing: 4 });
    this.descriptionLabel.textAlign = 'center';
    this.onFastTap(this.button, () => this.isOpenNow && this.emit(FightOperatingBtn.TAP_BTN));
  }

  private draw(): void {
    // While locked, the button shows its type's picture for an order not in force; a source set
    // meanwhile is kept and appears on opening.
    this.button.source = this.isOpenNow ? this.sourceWhenOpen : this.getPicture(false);
    this.lock.visible = !this.isOpenNow;
    this.description.visible = !this.isOpenNow && this.isDescribed;
  }
}
