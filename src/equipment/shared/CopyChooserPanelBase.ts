/*
 * Lists the manager's candidates in a scrolling grid of two columns and lets the player choose
 * among them. Ticks write straight into the manager's list, so the choice takes effect while the
 * panel is still open, and closing by hand has to put an earlier copy back. That copy is taken
 * each time the panel becomes active. Entries come from a pool and return to it when the list
 * shrinks or the panel goes inactive.
 */
import { GameDispatcher } from '#core/app/GameDispatcher';
import { type EventType, type GameEvent, Scroller } from '#engine';
import { hearBag } from '#items/shared/hearBag';
import { PopPanel } from '#ui/base/PopPanel';
import { languageTexts } from '#ui/util/languageTexts';
import { CheckBox } from '#ui/widgets/CheckBox';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { CopyAdvanceManagerBase } from './CopyAdvanceManagerBase';
import { CopyChooserItemBase } from './CopyChooserItemBase';

const word = languageTexts({ autoSelect: 61 });
const COLUMNS = 2;
const [MARGIN, COLUMN_PITCH, ROW_PITCH] = [6, 372, 127];

/** The list in which copies are chosen for an advance. OK keeps the choice; the player's closing undoes it. */
export abstract class CopyChooserPanelBase extends PopPanel {
  entries: CopyChooserItemBase[];
  autoBox: CheckBox;
  okButton: SimpleButton;
  private scroller: Scroller;
  private snapshot: readonly number[];

  /** OK raises `chosenEvent` on the bus. */
  constructor(
    private readonly manager: CopyAdvanceManagerBase,
    private readonly chosenEvent: EventType<GameEvent<void>>,
    okSource = 'buildSkin_json.okBtn_png',
  ) {
    super('', true, 2, 1);
    this.setSize(800, 551);
    this.setImgTitle('addMateria');
    this.setInnerBg(754, 373);
    this.okButton.source = okSource;
  }

  override onClickCloseHandler(): void {
    this.manager.setSelectList(this.snapshot);
    super.onClickCloseHandler();
  }

  /** From the pool: `getItem` of the entries' class. */
  protected abstract takeEntry(): CopyChooserItemBase;

  /**
   * The constructor sets okButton.source, so this has run by then, perhaps still inside super().
   * Don't read manager or chosenEvent here, since they are assigned only after super() returns.
   */
  protected override configUI(): void {
    this.entries = [];
    this.scroller = this.add(new Scroller(), { x: 25, y: 81, width: 750, height: 365, scrollPolicyH: 'off' });
    this.autoBox = this.add(new CheckBox(word('autoSelect')), { x: 44, y: 470 });
    this.autoBox.addEventListener(CheckBox.CHANGE, this.onAutoChange, this);
    this.okButton = this.add(new SimpleButton(), { horizontalCenter: 0, y: 460 });
    this.onTap(this.okButton, this.confirm);
  }

  protected override active(): void {
    // This must be a copy: addSelect and delSelect change the manager's array in place, and a
    // shared reference would change with it.
    this.snapshot = [...this.manager.getSelectList()];
    this.whileActive(hearBag(this.drawList, this));
    this.drawList();
  }

  protected override deActive(): void {
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
    this.autoBox.onlySelected = false;
    this.dropEntriesFrom(0);
  }

  private drawList(): void {
    const { candidates } = this.manager;
    // Surplus entries go first and the rest are reused. With 7 entries and 5 candidates the last
    // two return to the pool.
    this.dropEntriesFrom(candidates.length);
    for (const [index, data] of candidates.entries()) {
      // Index 3 is the second column of the second row: x = 6 + 372 = 378, y = 6 + 127 = 133.
      const [x, y] = [MARGIN + COLUMN_PITCH * (index % COLUMNS), MARGIN + ROW_PITCH * Math.floor(index / COLUMNS)];
      this.entries[index] ??= this.scroller.content.add(this.takeEntry(), { x, y });
      this.entries[index].data = data;
    }
  }

  private dropEntriesFrom(index: number): void {
    for (const entry of this.entries.splice(index)) CopyChooserItemBase.cacheItem(entry);
  }

  private onAutoChange(): void {
    // Clearing the box leaves the chosen copies as they are.
    if (!this.autoBox.selected) return;
    this.manager.topUp();
    this.drawList();
  }

  private confirm(): void {
    GameDispatcher.getInstance().emit(this.chosenEvent);
    this.close();
  }
}
