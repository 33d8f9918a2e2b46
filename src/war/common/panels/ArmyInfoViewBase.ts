/*
 * Lays out a window with one adviser slot and a fixed row of general slots, then fills them on
 * request. The slots are made once in `configUI` and reused: `showArmy` empties them before it
 * shows another army, and closing empties them too.
 */
import { Image } from '#core/lib/Image';
import { type HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { PopPanel } from '#ui/base/PopPanel';

const WIDTH = 826;
const ARMY_SIZE = 5;
const HEAD_STEP = 122;

/** The base of the windows that show one army: its adviser, and its generals in a row. */
export abstract class ArmyInfoViewBase extends PopPanel {
  private adviser: MasterHeadGrid;
  private noAdviser: Image;
  private generals: MasterHeadGrid[];

  constructor(height: number, heading: string) {
    super('', true, 12, -1, true, false);
    this.setHeight(height);
    this.setTitle(heading, true);
  }

  /**
   * Only the height varies; a subclass may call this again to fit other content.
   */
  protected setHeight(height: number): void {
    this.setSize(WIDTH, height);
  }

  /** Templates or the ids of owned generals, as the mode takes them; no adviser is 0. */
  protected showArmy(
    adviser: number,
    generals: readonly number[],
    mode: (typeof HeadMode)[keyof typeof HeadMode],
  ): void {
    // Without this, a shorter army would leave heads of the one before in the last slots.
    this.resetHeads();
    if (adviser !== 0) this.adviser.show(adviser, mode);
    this.noAdviser.visible = adviser === 0;
    // Anything past the fifth general is dropped, since there is no slot for it; with three
    // generals, slots 3 and 4 stay empty.
    for (const [index, general] of generals.slice(0, ARMY_SIZE).entries()) this.generals[index].show(general, mode);
  }

  protected override configUI(): void {
    this.add(new Image('countryWarHelper_json.js_bg_png'), { x: 22, y: 68 });
    this.adviser = this.add(new MasterHeadGrid(), { x: 40, y: 112 });
    this.noAdviser = this.add(new Image('countryWarHelper_json.wbs_png'), { x: 95, y: 167, centered: true });
    this.add(new Image('countryWarHelper_json.czzr_png'), { x: 190, y: 72 });
    this.generals = Array.from({ length: ARMY_SIZE }, (_, index) =>
      this.add(new MasterHeadGrid(), { x: 192 + HEAD_STEP * index, y: 112 }),
    );
  }

  protected override deActive(): void {
    this.resetHeads();
  }

  private resetHeads(): void {
    for (const head of [this.adviser, ...this.generals]) head.reset();
  }
}
