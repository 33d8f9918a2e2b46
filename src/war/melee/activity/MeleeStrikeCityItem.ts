/*
 * Draws one city row of the strike activity, with its counts and a button that announces the city
 * on the global dispatcher. The widgets are built once and setData refills them, so the same row
 * can later stand for another city. The button reads the stored city id at the moment of the tap
 * and so follows the last city given.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MeleeManager } from '../MeleeManager';
import type { MeleeStrikeCityVo } from '../MeleeStrikeCityVo';
import { word } from './activityTexts';

/** A city of the strike activity, with the way to it. */
export class MeleeStrikeCityItem extends BaseContainer {
  /**
   * Also the distance between two rows in the list of the panel.
   */
  static readonly HEIGHT = 124;

  private cityId: number;
  private cityName: Label;
  private defenders: Label;
  private beaten: Label;

  /** Nothing hides the row. */
  setData(city: MeleeStrikeCityVo | undefined): void {
    this.visible = city !== undefined;
    // A hidden row keeps its former id and texts until it is given a city again.
    if (!city) return;
    this.cityId = city.cityId;
    // A city id that the manager does not know leaves the name empty.
    this.cityName.text = MeleeManager.getInstance().getCityVo(city.cityId)?.cityName ?? '';
    this.defenders.text = word('defenders', city.defNum);
    this.beaten.text = word('beaten', city.killNum);
  }

  protected override configUI(): void {
    this.set({ width: 490, height: MeleeStrikeCityItem.HEIGHT });
    this.add(new Image('citySkin_json.103_png'), { x: 72, y: 62, centered: true, scale: 0.7 });
    this.cityName = this.add(new Label(), { x: 160, y: 16, size: 26, textColor: 0xffffff });
    this.defenders = this.add(new Label(), { x: 160, y: 54, size: 22, textColor: 0xdcdcdc });
    this.beaten = this.add(new Label(), { x: 160, y: 84, size: 22, textColor: 0xdcdcdc });
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_3_png', word('goThere')), { x: 346, y: 32 }), () =>
      GameDispatcher.getInstance().emit(EventName.MELEE_FOCUS_TO_CITY, this.cityId),
    );
    this.add(new Image('lineSkin_json.line_1_png'), { y: MeleeStrikeCityItem.HEIGHT - 1, width: 490 });
  }
}
