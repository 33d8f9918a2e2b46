/*
 * Shows one city as a button with its name, and a frame around it while it is chosen. The card
 * keeps no choice of its own: setting `data` reads it from `AutoWarManager`, and later changes
 * come through `updateState`.
 */
import type { Image } from '#core/lib/Image';
import { CityType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import type { CityVo } from '../../country/cities/CityVo';
import { AutoWarManager } from '../AutoWarManager';

const [WIDTH, HEIGHT] = [137, 67];

/** A city that the auto war can attack. */
export class AutoWarCityItem extends BaseContainer {
  private city: CityVo;
  private button: SimpleButton;
  private frame: Image;

  get data(): CityVo {
    return this.city;
  }

  /**
   * Fills in everything that depends on the city, so one card can be used for another city later.
   */
  set data(city: CityVo) {
    this.city = city;
    this.button.label = city.cityName;
    this.button.labelColor = city.cityType === CityType.GATE ? ColorUtil.GREEN_NUM : ColorUtil.BLUE_NUM;
    this.updateState(AutoWarManager.getInstance().getCityHasSelect(city.id));
  }

  /**
   * Changes only the frame; the caller has to change the manager's `cityList` itself.
   */
  updateState(isSelected: boolean): void {
    this.frame.visible = isSelected;
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.button = this.add(new SimpleButton('btnSkin_json.btn_10_png'), { width: WIDTH, height: HEIGHT });
    this.button.scale9Grid = [16, 16, 205, 20];
    this.frame = this.add(stretched('selection'), {
      width: WIDTH,
      height: HEIGHT,
      visible: false,
      touchable: false,
    });
  }
}
