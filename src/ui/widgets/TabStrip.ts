/*
 * A scrolling window along one axis, which the constructor fixes; the other axis never scrolls.
 * The owner fills `content`, sizes the window with `setWindow`, and moves it by `position` or
 * `reveal`. The arrows follow the scroll position: each change event of the scroller, and each
 * `setWindow`, decides anew which of them show.
 */
import { Image } from '#core/lib/Image';
import { Box, Scroller } from '#engine';

const ARROW = 'btnSkin_json.btn_arrow_2_png';
/** The room before the tabs, kept also when there are no arrows. */
const ARROW_ROOM = 42;

/** The window in which a tab bar's tabs scroll, with arrows at the ends that hide more tabs. */
export class TabStrip extends Box {
  private readonly scroller = this.add(new Scroller());
  private arrows: [first: Image, second: Image] | undefined;

  constructor(private readonly horizontal: boolean) {
    super();
    this.scroller.set(horizontal ? { x: ARROW_ROOM, scrollPolicyV: 'off' } : { y: ARROW_ROOM, scrollPolicyH: 'off' });
    this.scroller.addEventListener(Scroller.CHANGE, this.updateArrows, this);
  }

  get content(): Box {
    return this.scroller.content;
  }

  get position(): number {
    return this.horizontal ? this.scroller.scrollH : this.scroller.scrollV;
  }

  set position(value: number) {
    this.scroller[this.horizontal ? 'scrollH' : 'scrollV'] = value;
  }

  get maxPosition(): number {
    return this.horizontal ? this.scroller.maxScrollH : this.scroller.maxScrollV;
  }

  set draggable(value: boolean) {
    this.scroller[this.horizontal ? 'scrollPolicyH' : 'scrollPolicyV'] = value ? 'auto' : 'off';
  }

  /** Scrolls no further than it takes to show the whole tab. */
  reveal({ x, y, width, height }: Box): void {
    const [start, slack] = this.horizontal ? [x, this.scroller.width - width] : [y, this.scroller.height - height];
    // The position may lie from `start - slack`, the tab at the far edge, to `start`, the tab at
    // the near one. With a window of 300 and a tab of 100 at 400 that is 200 to 400, so a position
    // of 0 becomes 200. For a tab longer than the window the outer `min` wins and shows its
    // beginning.
    this.position = Math.min(Math.max(this.position, start - slack), start);
  }

  setWindow(width: number, height: number, showArrows: boolean): void {
    this.scroller.set({ width, height });
    // Once made, the arrows stay: a later call without `showArrows` still places them.
    if (showArrows) this.arrows ??= [this.add(new Image(ARROW)), this.add(new Image(ARROW), { scaleX: -1 })];
    if (!this.arrows) return;
    const [first, second] = this.arrows;
    if (this.horizontal) {
      const y = (height - 42) / 2;
      first.set({ x: 5, y });
      second.set({ x: ARROW_ROOM + width + 38, y });
    } else {
      const x = (width - 28) / 2 + 28;
      first.set({ rotation: 90, x, y: 5 });
      second.set({ rotation: 90, x, y: ARROW_ROOM + height + 38 });
    }
    this.updateArrows();
  }

  updateArrows(): void {
    if (!this.arrows) return;
    const { position, maxPosition } = this;
    this.arrows[0].visible = maxPosition > 0 && position > 0;
    // Rounding up lets a fractional position count as the end: 249.4 of 250 hides the arrow.
    this.arrows[1].visible = maxPosition > 0 && Math.ceil(position) < maxPosition;
  }
}
