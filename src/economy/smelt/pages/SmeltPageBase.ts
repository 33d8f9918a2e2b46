import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { ColorType } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { addListGround, FURNACE_WINDOW } from '../../hub/furnaceWindow';
import type { SmeltCell } from '../cells/SmeltCell';
import { SmeltConst } from '../SmeltConst';
import { type SmeltEntry, SmeltManager } from '../SmeltManager';
import type { SmeltSource } from '../smeltSources';
import { ownWord, type Word, word } from '../smeltTexts';
import { SmeltAnimation } from './SmeltAnimation';
import { SmeltPreviewColumn } from './SmeltPreviewColumn';

/** What differs between the three kinds of page, but for their rules. */
export interface SmeltPageKind<Entry extends SmeltEntry> {
  cell: new () => SmeltCell<Entry>;
  perRow: number;
  gapH: number;
  gapV: number;
  entries(manager: SmeltManager): Entry[];
  source: SmeltSource;
  /** The question before a smelt of precious or grown entries, and its word for the precious ones. */
  question: Word;
  precious: Word;
}

const SCROLL_MS = 300;
const OK_LOCK_SECONDS = 5;

/** A smelting page: the list to select from, by taps or by quick-select, beside the furnace. */
export abstract class SmeltPageBase<Entry extends SmeltEntry> extends BaseContainer {
  quickSelectButton: SimpleButton;
  protected manager: SmeltManager;
  protected column: SmeltPreviewColumn;
  private list: ZorScroller<SmeltCell<Entry>>;
  private emptyNote: Box;
  private countLabel: Label;
  private animation: SmeltAnimation;
  /** From the confirmed smelt to its answer. */
  private isPlaying: boolean;

  protected abstract get kind(): SmeltPageKind<Entry>;

  /** The most entries that quick-select lets the selection hold. */
  protected get quickSelectLimit(): number {
    return Number.POSITIVE_INFINITY;
  }

  /** Builds the list, from its top if `fresh`, and asks for the preview. */
  updateDataProvider(fresh = false, autoSelect = false): void {
    const entries = this.kind.entries(this.manager);
    const firstPick = autoSelect ? this.quickSelect(entries) : -1;
    if (fresh) this.list.dataProvider = [];
    this.draw(entries);
    if (firstPick >= this.kind.perRow) this.list.scrollToIndex(firstPick, SCROLL_MS);
    this.askForPreview();
  }

  /** Rebuilds the preview. */
  updateData(): void {
    this.column.updateData();
  }

  protected override configUI(): void {
    const { cell, perRow, gapH, gapV } = this.kind;
    this.manager = SmeltManager.getInstance();
    addListGround(this, 458);
    this.list = this.add(new ZorScroller(cell, 780, 438, gapH, gapV), { x: 6, y: 12 });
    this.list.setOrientation('rows', perRow);
    this.list.setClickItemCall(this, (index) => this.toggle(this.list.items[index]));
    this.emptyNote = this.add(new Box(), { y: 150, width: 788, touchable: false });
    this.emptyNote.add(new Image('iconSkin_json.icon_wen_bg_png'), { horizontalCenter: 0 });
    this.emptyNote.add(new Image('smeltSkin_json.smeltNo_png'), { horizontalCenter: 0, y: 100 });
    this.add(new Image('smeltSkin_json.countBar_png'), { y: 462 });
    this.countLabel = this.add(new Label(), { y: 469, width: 788, size: 24, textAlign: 'center' });
    this.quickSelectButton = this.add(new SimpleButton('smeltSkin_json.selectBtn_png'), { x: 13, y: 510 });
    const settingsButton = this.add(new SimpleButton('smeltSkin_json.checkBtn_png'), { x: 183, y: 510 });
    this.onTap(this.quickSelectButton, this.onQuickSelect);
    this.onTap(settingsButton, () => GameDispatcher.getInstance().emit(EventName.OPEN_SMELT_CHECK_PANEL));
    const help = () => SmeltConst.getHelpByType(this.manager.type);
    this.column = this.add(new SmeltPreviewColumn(() => this.onSmelt(), help), FURNACE_WINDOW.column);
    this.animation = this.add(new SmeltAnimation());
  }

  protected override active(): void {
    const { manager } = this;
    this.listen(manager, SmeltManager.SMELT_BACK, this.onSmeltBack);
    this.listen(manager, SmeltManager.TYPE_CHANGE, this.follow);
    this.listen(manager, SmeltManager.FLAG_VALUE_CHANGE, this.follow);
    this.listen(manager, SmeltManager.SETTINGS_CHANGE, this.follow);
    for (const listener of this.kind.source(this.follow, this)) this.whileActive(listener);
    this.onReturn(this.giveUpSmelt);
    this.updateDataProvider(true);
  }

  protected override deActive(): void {
    this.isPlaying = false;
    this.manager.clearSelSemlt();
    this.list.dataProvider = [];
  }

  protected onQuickSelect(): void {
    this.updateDataProvider(false, true);
  }

  /** For an entry that is not selected; a no tells the player why. */
  protected maySelect(_entry: Entry): boolean {
    const isFull = this.manager.getSelSmeltCount() >= SmeltManager.MAX_COUNT;
    if (isFull) Message.show(word('selectionFull', SmeltManager.MAX_COUNT));
    return !isFull;
  }

  protected select(entry: Entry): void {
    this.manager.addSelSemlt(entry.id, 1);
    this.updateDataProvider();
  }

  /** Before precious or grown entries go. */
  protected confirm(text: string, onOk: () => void): void {
    Alert.ask({ text, onOk, noLabel: word('cancel') }).setOkTime(OK_LOCK_SECONDS);
  }

  /** The smelt button has been accepted: the smelt begins, or its question. */
  protected onSmeltAccepted(): void {}

  /** Returns the index of the first entry that it is meant for; -1 for none. */
  private quickSelect(entries: readonly Entry[]): number {
    const { manager } = this;
    const picks = entries.filter((entry) => manager.isQuickPick(entry));
    for (const entry of picks) {
      if (manager.getSelSmeltCount() < this.quickSelectLimit)
        manager.addSelSemlt(entry.id, manager.wholeCountOf(entry));
    }
    return entries.indexOf(picks[0]);
  }

  private toggle(entry: Entry): void {
    if (this.manager.getSmeltCountById(entry.id) > 0) {
      this.manager.delSelSemlt(entry.id);
      this.updateDataProvider();
    } else if (this.maySelect(entry)) this.select(entry);
  }

  private draw(entries: readonly Entry[]): void {
    this.list.replaceAllDataProvider(entries);
    this.emptyNote.visible = entries.length === 0;
    this.countLabel.text = ownWord('selectedCount', this.manager.getSelSmeltCount());
  }

  /** Not during a smelt, whose pushes would ask about entries that the server no longer has. */
  private askForPreview(): void {
    if (!this.isPlaying) GameDispatcher.getInstance().emit(EventName.SMELT_PRE_REQ);
  }

  private follow(): void {
    const { selectionVersion } = this.manager;
    this.manager.trimSelection();
    this.draw(this.kind.entries(this.manager));
    if (selectionVersion !== this.manager.selectionVersion) this.askForPreview();
  }

  private onSmelt(): void {
    const { manager, kind } = this;
    const selected = kind.entries(manager).filter(({ id }) => manager.getSmeltCountById(id) > 0);
    if (this.isPlaying || selected.length === 0) {
      Message.show(word(this.isPlaying ? 'smelting' : 'nothingSelected'));
      return;
    }
    const notes: string[] = [];
    if (selected.some(({ color }) => color >= ColorType.ORANGE)) notes.push(word(kind.precious));
    if (selected.some((entry) => manager.isGrown(entry))) notes.push(word('grown'));
    const { selectionVersion } = manager;
    const smelt = () => {
      // The player has agreed to this selection and no other; leaving the page changes it too.
      if (selectionVersion === manager.selectionVersion && !this.isPlaying) this.startSmelt();
    };
    if (notes.length > 0) this.confirm(word(kind.question, notes.join(',')), smelt);
    else smelt();
    this.onSmeltAccepted();
  }

  private startSmelt(): void {
    const { manager } = this;
    this.isPlaying = true;
    this.list.stopAnimation();
    const cells = this.list.cells.filter(({ data }) => manager.getSmeltCountById(data.id) > 0);
    this.animation.play(cells, () => {
      if (manager.getSelSmeltCount() > 0) GameDispatcher.getInstance().emit(EventName.SMELT_REQ);
      else this.isPlaying = false;
    });
  }

  private onSmeltBack(): void {
    this.isPlaying = false;
    this.updateDataProvider();
  }

  /** Request or answer may be lost, and nothing is sent again: the player sees what he has and decides anew. */
  private giveUpSmelt(): void {
    this.isPlaying = false;
    this.animation.stop();
  }
}
