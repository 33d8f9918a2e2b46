/*
 * Shows one city as a row with its name and a selection frame, and recycles such rows through a
 * shared pool. A row is taken with getItem, filled through data and given back with dispose.
 * Giving it back does not clear the city, so data has to be set after each getItem.
 */
import { Image } from '#core/lib/Image';
import { Pool } from '#core/lib/Pool';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import type { CityVo } from '../cities/CityVo';

const [WIDTH, HEIGHT] = [226, 50];

/** One of the guild's cities in the small map's menu. */
export class WorldMapMenuSubItem extends BaseContainer {
  static readonly CACHE_POOL = new Pool(() => new WorldMapMenuSubItem());

  private city: CityVo;
  private cityName: Label;
  private frame: Image;

  static getItem(): WorldMapMenuSubItem {
    return WorldMapMenuSubItem.CACHE_POOL.take();
  }

  get data(): CityVo {
    return this.city;
  }

  set data(city: CityVo) {
    this.city = city;
    this.cityName.text = city.cityName;
  }

  get select(): boolean {
    // The frame's visibility is the only record of the selection.
    return this.frame.visible;
  }

  set select(isSelected: boolean) {
    this.frame.visible = isSelected;
  }

  /** Its owner takes its own listener off first. */
  override dispose(): void {
    // The release comes last, so that the row is already off its parent and unselected when the
    // next getItem hands it out. The caller must not use it afterwards.
    this.removeFromParent();
    this.resetLook();
    this.select = false;
    WorldMapMenuSubItem.CACHE_POOL.release(this);
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT, touchChildren: false });
    this.add(new Image('lineSkin_json.line_1_png'), { y: HEIGHT - 2, width: WIDTH });
    this.cityName = this.add(new Label(), { y: 14, width: WIDTH, size: 22, textAlign: 'center' });
    // Reaches 5 above and 5 below the row, 60 high against 50, and so is kept out of the layout.
    this.frame = this.add(stretched('selection'), {
      x: 5,
      y: -5,
      width: WIDTH - 10,
      height: HEIGHT + 10,
      visible: false,
      inLayout: false,
    });
  }
}
