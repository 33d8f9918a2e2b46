import { Image } from '#core/lib/Image';
import { Box, Ease, eventType, Rect, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { stretched } from '#ui/widgets/stretched';

const WIDTH = 460;
const HEIGHT = 116;
const ICON = 90;
const STEP = 104;
/** The places on either side of the middle one. */
const REACH = 3;
const MS_PER_ICON = 70;
/** A quadratic ease-out that takes twice the time at full speed starts at just that speed. */
const SLOWING = 2;
const LEAST_ICONS_TO_REST = 10;

const wrap = (value: number, count: number) => ((value % count) + count) % count;

/** The endless band of icons that spins while the server draws a troop or a formation. */
export class MasterRollSubView extends BaseContainer {
  /** It has come to rest on the icon of `setSelect`. */
  static readonly ITEM_CHANGE = eventType('ITEM_CHANGE');

  private icons: readonly string[];
  private places: Image[];
  /** `at` is the index of the icon in the middle; it counts on past the end of the list. */
  private band: { at: number };

  /** The icon that is nearest to the middle. */
  get selectedIcon(): string | undefined {
    return this.icons[wrap(Math.round(this.band.at), this.icons.length)];
  }

  setData(icons: readonly string[]): void {
    this.icons = icons;
    this.stop();
  }

  spin(): void {
    const count = Math.max(this.icons.length, 1);
    this.startBand(true).to({ at: this.band.at + count }, count * MS_PER_ICON);
  }

  /** Slows down to this icon; to any, if it is not in the band. */
  setSelect(icon: string): void {
    const earliest = Math.ceil(this.band.at) + LEAST_ICONS_TO_REST;
    const index = this.icons.indexOf(icon);
    const at = earliest + (index < 0 ? 0 : wrap(index - earliest, this.icons.length));
    this.startBand(false)
      .to({ at }, (at - this.band.at) * MS_PER_ICON * SLOWING, Ease.quadOut)
      .wait(400)
      .call(() => this.emit(MasterRollSubView.ITEM_CHANGE));
  }

  /** Halts at once, without the event. */
  stop(): void {
    stopTweens(this.band);
    this.band.at = Math.round(this.band.at);
    this.draw();
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT, touchable: false });
    this.icons = [];
    this.band = { at: 0 };
    this.add(stretched('well'), { width: WIDTH, height: HEIGHT });
    const pane = this.add(new Box(), { mask: new Rect(5, 0, WIDTH - 10, HEIGHT), inLayout: false });
    const place = { y: (HEIGHT - ICON) / 2, width: ICON, height: ICON };
    this.places = Array.from({ length: 2 * REACH + 1 }, () => pane.add(new Image(), place));
    const marker = this.add(stretched('selection'));
    marker.set({ horizontalCenter: 0, verticalCenter: 0, width: STEP, height: STEP });
  }

  private startBand(loop: boolean) {
    stopTweens(this.band);
    return this.startTween(this.band, { loop, onChange: () => this.draw() });
  }

  private draw(): void {
    const { at } = this.band;
    for (const [i, place] of this.places.entries()) {
      const index = Math.round(at) + i - REACH;
      place.source = this.icons[wrap(index, this.icons.length)] ?? '';
      place.x = (WIDTH - ICON) / 2 + (index - at) * STEP;
      place.alpha = Math.max(1 - Math.abs(index - at) * 0.3, 0);
    }
  }
}
