/*
 * Lays out one card for each tax in the manager's list and keeps them in step with it. On opening
 * it draws the list already known, then asks the server for a fresh one; `UPDATE_DATA` brings that
 * in, redraws the cards and lets the tutorial point at a button. The cards are kept and given new
 * data instead of being rebuilt.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CityTaxItem } from './CityTaxItem';
import { CityTaxManager } from './CityTaxManager';
import { finishTaxGuide, isTaxGuideRunning } from './taxGuide';
import { word } from './taxTexts';

/** Where the player collects silver and food. */
export class CityTaxPanel extends PopPanel {
  private cells: CityTaxItem[];
  /** The tutorial points once in an opening, at the first list that comes. */
  private hasGuided: boolean;

  constructor() {
    super('', true, 2, 1);
    this.setSize(855, 641);
    this.setImgTitle('cityTax');
    this.setInnerBg(807, 539, 23, 78);
    this.isShowMainUI = true;
    this.openSound = 'click_national_treasury';
  }

  protected override configUI(): void {
    this.cells = [];
    const description = this.add(new Label(), { x: 30, y: 468, width: 630, size: 22, lineSpacing: 6 });
    description.set({ textColor: 0x7989a3, htmlText: word('rules') });
    this.onTap(this.add(new SimpleButton('cityTax_json.gotoBtn_png'), { x: 671, y: 510 }), () => {
      PopPanelManager.getInstance().closeAll();
      GameDispatcher.getInstance().emit(EventName.OPEN_CITY_MAP, { isAutoClose: false });
    });
  }

  protected override active(): void {
    const manager = CityTaxManager.getInstance();
    this.hasGuided = false;
    // The cards must be drawn before `guide` runs, since it searches them for a free collection.
    this.listen(manager, CityTaxManager.UPDATE_DATA, () => {
      this.drawCells();
      this.guide();
    });
    // This first drawing does not start the tutorial, because the list may date from an earlier
    // opening or still be empty.
    this.drawCells();
    manager.emit(CityTaxManager.REQ_PANEL_INFO);
  }

  private drawCells(): void {
    const taxes = CityTaxManager.getInstance().cityTaxList;
    // `splice` cuts off the surplus cards and returns them: with two cards and one tax, the second
    // is disposed of.
    for (const cell of this.cells.splice(taxes.length)) cell.dispose();
    for (const [index, tax] of taxes.entries()) {
      // A card is created just where none stands yet; the first gets x 26, the second 428.
      this.cells[index] ??= this.add(new CityTaxItem(), { x: 26 + (index % 2) * 402, y: 81 });
      this.cells[index].data = tax;
    }
  }

  private guide(): void {
    if (this.hasGuided || !isTaxGuideRunning()) return;
    this.hasGuided = true;
    const free = this.cells.find((cell) => cell.data.isFreeNow);
    // The tutorial never makes the player pay.
    if (free) free.pointAtButton();
    else finishTaxGuide();
  }
}
