/*
 * Draws a city as a picture chosen by its holder and sized by its type, with a glow behind it that
 * the map switches through `light`. The owner is read on activation and again on each OWNER_CHANGE
 * of the city.
 */
import { Image } from '#core/lib/Image';
import { CityType, NOBODY } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { CityVo } from '../cities/CityVo';

const SCALES: Readonly<Record<number, number>> = {
  [CityType.GATE]: 0.5,
  [CityType.COUNTY_EAT]: 0.7,
  [CityType.CAPITAL]: 1,
};
const CAPITAL_LIGHT_Y = 4;

/** A city on the small map, in the colour of whoever holds it. */
export class WorldMapCityItem extends BaseContainer {
  /** Another guild's, nobody's, the player's guild's. */
  static readonly PICTURES = [1, 2, 3].map((number) => `countryWarWolrdMap_json.item_${number}_png`);

  private picture: Image;
  private lightPicture: Image;

  constructor(readonly data: CityVo) {
    super();
    // super() has already run configUI, so the pictures exist, but `data` is assigned only after
    // it; whatever depends on the city is therefore set here.
    const scale = this.itemScale;
    const isCapital = data.cityType === CityType.CAPITAL;
    this.picture.set({ anchorOffsetX: 9, anchorOffsetY: 25, scale });
    // The glow is scaled 0.2 below the picture: 0.3 for a gate, 0.5 for a county, 0.8 for a
    // capital.
    this.lightPicture.set({ anchorOffsetX: 23, anchorOffsetY: 48, scale: scale - 0.2 });
    this.lightPicture.y = isCapital ? CAPITAL_LIGHT_Y : 0;
  }

  get itemScale(): number {
    return SCALES[this.data.cityType] ?? 1;
  }

  get source(): string {
    return this.picture.source;
  }

  set light(isLit: boolean) {
    this.lightPicture.visible = isLit;
  }

  updateOwner(): void {
    const { ownerId, isMyCity } = this.data;
    const [foreign, unowned, own] = WorldMapCityItem.PICTURES;
    const held = isMyCity ? own : foreign;
    // NOBODY is tested first, so an unheld city gets its own picture whatever isMyCity says.
    this.picture.source = ownerId === NOBODY ? unowned : held;
  }

  protected override configUI(): void {
    this.touchable = false;
    // Added before the picture, so it lies behind it.
    this.lightPicture = this.add(new Image('countryWarWolrdMap_json.item_light_png'), { visible: false });
    this.picture = this.add(new Image());
  }

  protected override active(): void {
    this.updateOwner();
    this.listen(this.data, CityVo.OWNER_CHANGE, this.updateOwner);
  }
}
