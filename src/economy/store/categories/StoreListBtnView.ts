import { BaseContainer } from '#ui/base/BaseContainer';
import { StoreBigBtn } from './StoreBigBtn';

const CATEGORIES = [1, 2, 3];
const TOP = 4;
const GAP = 6;

/** An accordion of categories, of which one at most is expanded. No store has a place for it yet. */
export class StoreListBtnView extends BaseContainer {
  private buttons: StoreBigBtn[];
  /** The one tapped last, expanded or not. */
  private current: StoreBigBtn;

  protected override configUI(): void {
    this.buttons = CATEGORIES.map(() => {
      const button = this.add(new StoreBigBtn());
      button.addEventListener(StoreBigBtn.BIG_BUTTON_CLICK, () => this.toggle(button));
      button.addEventListener(StoreBigBtn.PNALE_SIZE_CHANGE, this.stack, this);
      return button;
    });
    this.current = this.buttons[0];
  }

  protected override active(): void {
    for (const [index, button] of this.buttons.entries()) button.setData(CATEGORIES[index]);
    this.current.expaned();
  }

  private toggle(button: StoreBigBtn): void {
    if (button !== this.current) {
      this.current.clearSmallBtnSelect();
      this.current.contract();
      this.current = button;
    }
    if (button.isExpanded) button.contract();
    else button.expaned();
  }

  private stack(): void {
    let y = TOP;
    for (const button of this.buttons) {
      button.y = y;
      y += button.panelHeight + GAP;
    }
  }
}
