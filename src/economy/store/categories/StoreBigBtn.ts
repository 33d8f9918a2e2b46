/*
 * Draws a category header that unfolds a column of pooled sub-category buttons. `setData` prepares
 * the buttons, but they join the display only in `expaned` and leave it in `contract`. Each of
 * these two recomputes `panelHeight` and then emits the size change, on which the owning list
 * restacks its categories.
 */
import { Box, eventType, GameTouch } from '#engine';
import { CategoryButton } from './CategoryButton';
import { StoreSmallBtn } from './StoreSmallBtn';

const HEIGHT = 60;
const SUBS = [1, 2, 3];
const SUB_LIST = { x: 15, y: 62, step: 47 };

/** One category of the category list, which opens into its sub-categories. */
export class StoreBigBtn extends Box {
  static readonly BIG_BUTTON_CLICK = eventType('BIG_BUTTON_CLICK');
  static readonly PNALE_SIZE_CHANGE = eventType('PNALE_SIZE_CHANGE');

  /** The room that it takes in the list. */
  panelHeight = HEIGHT;
  private readonly button = this.add(new CategoryButton(150, HEIGHT, 24));
  private subButtons: StoreSmallBtn[] = [];

  constructor() {
    super();
    this.button.addEventListener(GameTouch.TAP, () => this.emit(StoreBigBtn.BIG_BUTTON_CLICK));
    // Taps on sub-buttons bubble up to this box, so one listener serves them all.
    this.addEventListener(StoreSmallBtn.SMALL_BUTTON_CLICK, ({ data }) => this.selectSub(data));
  }

  get isExpanded(): boolean {
    return this.button.selected;
  }

  /**
   * Resetting first returns the buttons of an earlier call to the pool. A category of 0 or less
   * gets no sub-buttons.
   */
  setData(category: number): void {
    this.reset();
    this.button.label = `big_${category}`;
    this.subButtons = (category > 0 ? SUBS : []).map((sub) => {
      const button = StoreSmallBtn.createItem();
      button.setData(category, sub);
      return button;
    });
  }

  expaned(): void {
    this.button.selected = true;
    for (const [index, button] of this.subButtons.entries()) {
      this.add(button, { x: SUB_LIST.x, y: SUB_LIST.y + index * SUB_LIST.step });
    }
    this.resize(this.subButtons.length);
  }

  /**
   * The chosen sub-button stays marked; clearing it is a separate call.
   */
  contract(): void {
    this.button.selected = false;
    for (const button of this.subButtons) button.removeFromParent();
    this.resize(0);
  }

  clearSmallBtnSelect(): void {
    this.selectSub(undefined);
  }

  reset(): void {
    // `splice(0)` empties the array as it hands the buttons over, so a second reset cannot release
    // them twice.
    for (const button of this.subButtons.splice(0)) StoreSmallBtn.cacheItem(button);
    this.button.reset();
    this.panelHeight = HEIGHT;
  }

  private selectSub(chosen: StoreSmallBtn | undefined): void {
    for (const button of this.subButtons) button.selected = button === chosen;
  }

  private resize(shownSubs: number): void {
    // Three shown sub-buttons give 62 + 3 × 47 = 203. It is set before the event, because
    // listeners read it.
    this.panelHeight = SUB_LIST.y + shownSubs * SUB_LIST.step;
    this.emit(StoreBigBtn.PNALE_SIZE_CHANGE);
  }
}
