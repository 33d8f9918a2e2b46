/*
 * Shows the items of a multiplied collection sliding in from the right, one after another.
 * `showByPropsList` sizes the frame for the number of items, opens the panel, sets its time and
 * starts the dealing. Each arrival may scroll the area on, and the last one ends the dealing.
 * `isDealing` and `tapLock` decide what a tap does: nothing at first, then a jump to the end of
 * the dealing, then closing. Closing clears the cells and finishes the tutorial.
 */
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Ease, Scroller, stopTweens, type Timeout } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { CityTaxResultGrid } from './CityTaxResultGrid';
import { finishTaxGuide } from './taxGuide';

const WIDTH = 1064;
const PER_ROW = 5;
/** From cell to cell, both ways. */
const STEP = 138;
const SLIDE = 665;
const TAP_LOCK_MS = 1000;
const OPEN_SECONDS = 30;

/**
 * Index 7 falls in column 2 of row 1, which gives x 2 * 138 + 20 = 296 and y 138.
 */
const placeOf = (index: number) => ({ x: (index % PER_ROW) * STEP + 20, y: Math.floor(index / PER_ROW) * STEP });

/** Celebrates a multiplied collection by dealing its items out one by one. */
export class CityTaxResultPanel extends SucBasePanel {
  private area: Scroller;
  private cells: CityTaxResultGrid[];
  private isDealing: boolean;
  private tapLock: Timeout | undefined;

  constructor() {
    super('', true, -1, -1);
    this.setSize(WIDTH, 340);
  }

  static getInstance(): CityTaxResultPanel {
    return singleton(CityTaxResultPanel);
  }

  static showByPropsList(items: readonly PropsVo[], multiplier: number): void {
    const panel = CityTaxResultPanel.getInstance();
    panel.layOut(items.length);
    panel.open();
    panel.setTime(OPEN_SECONDS);
    panel.deal(items, multiplier);
  }

  protected override get titleRes(): string {
    return 'suc_award';
  }

  /** The first tap only cuts the dealing short. */
  override onClickCloseHandler(): void {
    if (this.tapLock?.live) return;
    if (this.isDealing) this.finishDealing();
    else super.onClickCloseHandler();
  }

  protected override configUI(): void {
    super.configUI();
    this.cells = [];
    // On the frame, so that it stays above the items when more rows move the frame up.
    this.gBgGp.add(new Image('cityTax_json.baoFont_png'), { x: 348, y: 28 });
    this.area = this.add(new Scroller(), { scrollPolicyH: 'off' });
    // The scroll area sends its taps to the same handler, so a tap on the items counts like one on
    // the surroundings.
    this.onTap(this.area, this.onClickCloseHandler);
  }

  /**
   * Each opening starts the lock anew, so a tap still meant for the collect button does not cut
   * the show short.
   */
  protected override active(): void {
    super.active();
    this.tapLock = this.startTimeout(TAP_LOCK_MS, () => {
      this.tapLock = undefined;
    });
  }

  protected override deActive(): void {
    super.deActive();
    this.clearCells();
    finishTaxGuide();
  }

  /**
   * Up to five items stand in one centred row: three give x (1064 - 414) / 2 - 5 = 320 and a width
   * of 700 - 224 = 476. More items get a fixed area that scrolls, in a taller frame.
   */
  private layOut(count: number): void {
    const isOneRow = count <= PER_ROW;
    const oneRow = { x: (WIDTH - STEP * count) / 2 - 5, y: 128, width: 700 - 112 * (PER_ROW - count), height: STEP };
    this.area.set(isOneRow ? oneRow : { x: 180, y: 73, width: 700, height: 275 });
    this.area.scrollPolicyV = isOneRow ? 'off' : 'auto';
    this.gBgGp.y = isOneRow ? 57 : 0;
    this.gImgBg.height = isOneRow ? 393 : 530;
    this.gLabSeconds.y = isOneRow ? 320 : 400;
    this.gImgCloseTxt.y = isOneRow ? 355 : 435;
  }

  private deal(items: readonly PropsVo[], multiplier: number): void {
    // Has to come first: it removes what an earlier show left behind and resets `isDealing`, which
    // is set just below.
    this.clearCells();
    this.area.scrollV = 0;
    // Without items there is no last arrival to end the dealing, so it must not begin.
    this.isDealing = items.length > 0;
    this.cells = items.map((item, index) => {
      const { x, y } = placeOf(index);
      const cell = this.area.content.add(new CityTaxResultGrid(item, multiplier), { x: x + SLIDE, y, alpha: 0 });
      this.startTween(cell)
        .wait(300 + 120 * index)
        .to({ x, alpha: 1 }, 300, Ease.circOut)
        .call(() => this.onArrived(index));
      return cell;
    });
  }

  /**
   * Keeps the row of the arriving cell and the one above it in view. Index 10 lies at y 276, so
   * the area scrolls to 138; the first two rows need no scrolling.
   */
  private onArrived(index: number): void {
    const { y } = placeOf(index);
    this.area.stopAnimation();
    if (y > STEP) this.startTween(this.area).to({ scrollV: y - STEP }, 100);
    if (index === this.cells.length - 1) this.isDealing = false;
  }

  private finishDealing(): void {
    // The tweens must stop before the cells are placed, or they would go on moving them and report
    // arrivals.
    this.stopMotion();
    for (const [index, cell] of this.cells.entries()) cell.set({ ...placeOf(index), alpha: 1 });
    this.area.scrollV = this.area.maxScrollV;
  }

  private clearCells(): void {
    // Needs the cells still in the list, since it finds their tweens through it.
    this.stopMotion();
    this.area.content.removeChildren();
    this.cells = [];
  }

  private stopMotion(): void {
    for (const moving of [this.area, ...this.cells]) stopTweens(moving);
    this.isDealing = false;
  }
}
