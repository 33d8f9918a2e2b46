/*
 * Draws one city in the state that loadCity reads from the manager, and answers taps by that
 * state. The state is a snapshot: it changes when loadCity runs again, not when the player's
 * position does. Items are reused for other cities, so loadCity sets every part that differs
 * between states, and showEffGroup has to follow it, before the item is shown, for the next city
 * to get its mark.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import type { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { Effect } from '#ui/effect/Effect';
import { ColorUtil } from '#ui/util/ColorUtil';
import { NamePlate } from '../shared/NamePlate';
import type { CityMapBaseVo } from './CityMapBaseVo';
import { CityState } from './CityMapConst';
import { CityMapManager } from './CityMapManager';
import { campaignWord } from './campaignTexts';

const WIDTH = 220;
const HEIGHT = 200;
const NEXT_CITY_EFFECT = 60030;
const PLATE_LOOKS = { [CityState.PASS]: 'jade', [CityState.NOW]: 'vermilion', [CityState.LOCK]: 'closed' } as const;

/** A city on the campaign map: conquered under our flag, next under crossed swords, or grey and out of reach. */
export class CityMapBuild extends BaseContainer {
  data: CityMapBaseVo;
  cityState: CityState;
  private picture: Image;
  private flag: Image;
  private plate: NamePlate;
  private effectGroup: Box | undefined;

  loadCity(city: CityMapBaseVo): void {
    this.data = city;
    this.cityState = CityMapManager.getInstance().getCityState(city.id);
    // A reused item may have been the next city before; without this it would show the mark again.
    this.effectGroup = undefined;
    // The position is the middle of the city: one at (500, 400) gets its corner at (390, 300).
    this.move(city.positionX - WIDTH / 2, city.positionY - HEIGHT / 2);
    this.picture.source = city.cityModel;
    ColorUtil.setGray(this.picture, this.cityState === CityState.LOCK);
    this.flag.visible = this.cityState === CityState.PASS;
    this.plate.show(city.name, PLATE_LOOKS[this.cityState]);
  }

  /** Before it is shown: where its mark as the next city goes, above all cities. */
  showEffGroup(group: Box): void {
    this.effectGroup = group;
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.picture = this.add(new Image());
    this.flag = this.add(new Image('citySkin_json.flag_png'), { x: 166, y: 42 });
    this.plate = this.add(new NamePlate(), { x: WIDTH / 2, y: HEIGHT - 22 });
    this.onTap(this, this.onSelect);
  }

  protected override active(): void {
    if (!this.effectGroup) return;
    // The mark lies in another group, so it is placed by the item's own position: for a city at
    // (500, 400) that is (500, 340), 60 above its middle.
    this.startEffect(Effect.createEffect(NEXT_CITY_EFFECT), this.x + WIDTH / 2, this.y + 40, this.effectGroup);
  }

  private onSelect(): void {
    if (this.cityState !== CityState.LOCK) {
      GameDispatcher.getInstance().emit(EventName.OPEN_CITY_INFO_PANEL, { cityVo: this.data });
      return;
    }
    // A locked city names the one that has to fall first; with no next city the tap does nothing.
    const next = CityMapManager.getInstance().currCity;
    if (next) Message.show(campaignWord('notReached', next.name));
  }
}
