/*
 * Marks one city on a reduced map and keeps its picture and its two marks in step with the city's
 * data. `setData` stores the city, scales its position and draws once; `active` then listens to
 * that same city, and either of its events runs `update` again. So `setData` has to come before
 * `active`, and the subclass's getters must be ready by then.
 */
import { Image } from '#core/lib/Image';
import type { Size } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MapCityVo } from './MapCityVo';
import { MAP_SIZE } from './mapSize';

/** The base of a city's point on a small map. */
export abstract class MapDotBase<City extends MapCityVo> extends BaseContainer {
  protected gVo: City;
  private point: Image;
  private fightMark: Image;
  private ownMark: Image;

  /** Of the small map. */
  protected abstract get mapSize(): Size;
  /** In the colour of the holder. */
  protected abstract get picture(): string;

  protected get isFought(): boolean {
    return this.gVo.isFighting;
  }

  /** The player has somebody there. */
  protected get isOwn(): boolean {
    return false;
  }

  protected abstract onTapped(): void;

  setData(city: City): void {
    this.gVo = city;
    const { width, height } = this.mapSize;
    // Scales in proportion: a city at x 1125.5 of 2251 lands at 250 on a small map 500 wide.
    this.move((city.x * width) / MAP_SIZE.width, (city.y * height) / MAP_SIZE.height);
    this.update();
  }

  protected override configUI(): void {
    this.point = this.add(new Image(), { centered: true });
    // The marks can lie over the point, so they leave the touches to it.
    const decoration = { touchable: false, visible: false };
    this.fightMark = this.add(new Image('meleeFightSkin_json.meleeFight_10_png'), { ...decoration, centered: true });
    this.ownMark = this.add(new Image('meleeFightSkin_json.meleeFight_9_png'), decoration);
    this.ownMark.set({ anchorOffsetX: 21, anchorOffsetY: 55, y: -7 });
    this.onTap(this.point, this.onTapped);
  }

  protected override active(): void {
    this.listen(this.gVo, MapCityVo.COUNTRY_UPDATE, this.update);
    this.listen(this.gVo, MapCityVo.STATE_UPDATE, this.update);
    // Catches up with changes that came while nothing was listening.
    this.update();
  }

  protected update(): void {
    this.point.source = this.picture;
    this.fightMark.visible = this.isFought;
    this.ownMark.visible = this.isOwn;
  }
}
