/*
 * Draws one city and follows its record. The data must be set before the item becomes active,
 * because the listeners are put on that record then. Changes of country swap the badge, and
 * changes of state start or end the effects of a fight.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { TextStrip } from '../TextStrip';
import { MapCityVo } from './MapCityVo';

const SCALE = 0.7;
const PLATE = { source: 'meleeFightSkin_json.cityPlate_png', grid: [40, 10, 20, 6], margin: 80 } as const;
/** What burns on a city under fight, and what shows above it. */
const [FIRE, SWORDS] = [70001, 10028];

/** The base of a city on the map of the melee and of the city defense. Its origin is the city's middle. */
export abstract class MapCityItemBase<City extends MapCityVo> extends BaseContainer {
  protected gVo: City;
  protected plate: TextStrip;
  private picture: Image;
  private badge: Image;
  private effectLayer: Box;
  private effects: Effect[];

  get vo(): City {
    return this.gVo;
  }

  /** The country whose badge it shows; 0 for none. */
  protected get shownCountry(): number {
    return this.gVo.country;
  }

  protected abstract onTapped(): void;

  setData(city: City): void {
    this.gVo = city;
    this.move(city.x, city.y);
    this.picture.source = city.cityModel;
    this.plate.write(city.cityName);
    // The badge sits 20 beyond half the plate's length, so it moves with the name: a length of 200
    // gives -120.
    this.badge.x = -this.plate.length / 2 - 20;
    this.updateCountry();
  }

  protected override configUI(): void {
    this.scale = SCALE;
    this.effects = [];
    this.picture = this.add(new Image(), { centered: true });
    this.plate = this.add(new TextStrip({ ...PLATE, size: 24, textY: 9 }), { y: 56 });
    this.badge = this.plate.add(new Image());
    this.effectLayer = this.add(new Box(), { touchable: false, inLayout: false });
    this.onTap(this, this.onTapped);
  }

  protected override active(): void {
    this.listen(this.gVo, MapCityVo.COUNTRY_UPDATE, this.updateCountry);
    this.listen(this.gVo, MapCityVo.STATE_UPDATE, this.updateState);
    // Changes from before the listeners were added went unheard, so both are read again.
    this.updateCountry();
    this.updateState();
  }

  protected override deActive(): void {
    this.effects = [];
  }

  protected updateCountry(): void {
    const { shownCountry } = this;
    // Country 3 gives master_json.camp_3_png; 0 clears the picture.
    this.badge.source = shownCountry === 0 ? '' : `master_json.camp_${shownCountry}_png`;
  }

  private updateState(): void {
    // Old effects go before the check, so a finished fight leaves none and a repeated update does
    // not stack them.
    for (const effect of this.effects.splice(0)) effect.reset();
    if (!this.gVo.isFighting) return;
    this.effects = [
      this.startEffect(Effect.createEffect(FIRE), 0, 0, this.effectLayer),
      this.startEffect(Effect.createEffect(SWORDS), 0, -80, this.effectLayer),
    ];
  }
}
