import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/lib/Image';
import { Box, eventType, Picture, Rect, snapshot, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { Label } from '#ui/widgets/Label';
import type { CityVo } from '../cities/CityVo';

const LIGHT_EFFECT = 10016;
const STARS_EFFECT = 10031;
const [WIDTH, HEIGHT] = [825, 340];
const TOP = 100;

/** Tells the player that a city of the country war has opened. A tap anywhere closes it. */
export class CountryWarOpenCityView extends BaseContainer {
  static readonly CLOSE = eventType('CLOSE');

  private group: Box;
  private cityName: Label;

  /** A new picture of the content, which lies in its place on the panel layer. Its bitmap is the caller's to free. */
  get renderBitamp(): Picture {
    const bitmap = snapshot(this.group, { rect: new Rect(0, 0, WIDTH, HEIGHT) });
    const place = { x: (stage.width - WIDTH) / 2, y: TOP };
    return LayerManager.popLayer.add(new Picture(), { bitmap, ...place, touchable: false });
  }

  show({ cityName }: CityVo): void {
    this.cityName.htmlText = cityName;
  }

  close(): void {
    this.removeFromParent();
    this.emit(CountryWarOpenCityView.CLOSE);
  }

  protected override configUI(): void {
    this.set({ percentWidth: 100, percentHeight: 100 });
    // Takes the tap wherever it falls.
    this.add(new Box(), { percentWidth: 100, percentHeight: 100 });
    this.group = this.add(new Box(), { width: WIDTH, height: HEIGHT, horizontalCenter: 0, y: TOP });
    this.group.add(new Image('counrtyWarCityInfo_json.cityOpen_png'));
    const name = { x: 362, y: 155, width: 105, size: 24, textAlign: 'center', textColor: 0xedac00 } as const;
    this.cityName = this.group.add(new Label(), name);
    this.onTap(this, this.close);
  }

  protected override active(): void {
    this.startEffect(Effect.createEffect(LIGHT_EFFECT), 410, 150, this.group, 0);
    this.startEffect(Effect.createEffect(STARS_EFFECT), 410, 180, this.group);
  }
}
