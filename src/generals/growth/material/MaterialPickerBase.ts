/*
 * Shows the candidates for one material slot above a strip of those already chosen. A tap in
 * either place goes through toggle, which writes the new ids into the selection and announces the
 * change; the panel hears its own announcement and redraws everything in refresh. The selection
 * held by the kind is therefore the one source of truth, and the panel keeps just the general's
 * id, the slot and the needed count. A subclass supplies the kind and the cell.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RebirthManager } from '#economy/rebirth/RebirthManager';
import { GameTouch, Scroller } from '#engine';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MasterManager } from '../../data/MasterManager';
import { growthWord, word } from '../growthTexts';
import { AwakenMaterialSelectGrid } from './AwakenMaterialSelectGrid';
import type { MaterialItemBase } from './MaterialItemBase';
import { describeNeed, type MaterialKind } from './materialKinds';

/**
 * The distance between chosen cells, a little more than the width of 87 that each one has.
 */
const CHOSEN_STEP = 100;

/** Offers the candidates of one material slot. Every tap is written into the general's selection at once. */
export abstract class MaterialPickerBase extends PopPanel {
  /**
   * The id is kept and not the general, so each refresh looks him up anew and notices when he is
   * gone.
   */
  private masterId: number;
  private gridIndex: number;
  private neededCount: number;
  private needLabel: Label;
  private list: ZorScroller<MaterialItemBase>;
  private emptyLabel: Label;
  private countLabel: Label;
  private chosenStrip: Scroller;
  private chosenGrids: AwakenMaterialSelectGrid[];

  constructor() {
    super('', true, 2, 1);
    this.setSize(760, 600);
    this.setImgTitle('selectMaterial');
    this.setInnerBg(714, 370);
  }

  protected abstract get kind(): MaterialKind;

  protected abstract get cellClass(): new () => MaterialItemBase;

  /** Call it once the panel is open. */
  setData(masterId: number, gridIndex: number): void {
    this.masterId = masterId;
    this.gridIndex = gridIndex;
    // Drops the candidates of the slot shown before, which would otherwise remain if refresh finds
    // no need and closes.
    this.list.dataProvider = [];
    this.refresh();
  }

  protected override configUI(): void {
    // Has to be a list before the first showChosen, which begins by looping over the old cells.
    this.chosenGrids = [];
    this.needLabel = this.add(new Label(), { horizontalCenter: 0, y: 92, size: 22 });
    this.list = this.add(new ZorScroller(this.cellClass, 690, 310, 12, 10), { x: 39, y: 128 });
    this.list.setClickItemCall(this, (index) => this.toggle(this.list.items[index].id));
    this.emptyLabel = this.add(new Label(growthWord('noCandidates')), { horizontalCenter: 0, y: 260, size: 24 });
    this.emptyLabel.textColor = 0xa58d70;
    this.countLabel = this.add(new Label(), { x: 40, y: 494, size: 22 });
    this.chosenStrip = this.add(new Scroller(), { x: 160, y: 462, width: 410, height: 112, scrollPolicyV: 'off' });
    this.chosenStrip.addEventListener(GameTouch.TAP, ({ target }) => {
      // A tap beside the cells or on an empty place yields no general and does nothing. A general
      // in the strip is already ticked, so tapping him takes him out.
      const general = target instanceof AwakenMaterialSelectGrid && target.getData();
      if (general) this.toggle(general.id);
    });
    const okButton = this.add(new SimpleButton('btnSkin_json.btn_2_png', word('ok')), { x: 592, y: 478 });
    this.onTap(okButton, () => this.onClickCloseHandler());
  }

  protected override active(): void {
    const roster = MasterManager.getInstance();
    // This is how the panel's own taps reach the screen: toggle draws nothing and only emits this
    // event.
    this.listenBus(this.kind.changeEvent, this.refresh);
    this.listenBus(EventName.UPDATE_CANNOT_REBIRTH_LIST, this.refresh);
    this.listen(roster, MasterManager.EVENT_MASTER_UPDATE, this.refresh);
    this.listen(roster, MasterManager.MASTER_LIST_INIT, this.refresh);
  }

  /**
   * Gives the chosen cells back to their pool, so a closed panel holds none.
   */
  protected override deActive(): void {
    this.showChosen([], 0);
  }

  private refresh(): void {
    const { kind, masterId, gridIndex } = this;
    const general = MasterManager.getInstance().getMasterVoById(masterId);
    const row = general && kind.nextRow(general);
    const need = row?.masterMaterialList.at(gridIndex);
    // The general may have gone, reached his last level or moved on to a price without this slot
    // while the panel was open. There is nothing left to pick for, so it closes.
    if (!row || !need) {
      this.close();
      return;
    }
    const chosen = kind.selectionOf(masterId).get(gridIndex) ?? [];
    // Set before the list is refilled, and as a copy, so that changing one array cannot alter the
    // other.
    kind.ticked = [...chosen];
    this.neededCount = need.count;
    this.needLabel.htmlText = growthWord('needs', need.count, describeNeed(need, row.color));
    this.list.replaceAllDataProvider(row.getMasterListByIndex(gridIndex, masterId));
    this.emptyLabel.visible = this.list.items.length === 0;
    const count = HtmlUtil.condition(chosen.length, chosen.length >= need.count);
    this.countLabel.htmlText = growthWord('chosen', count, need.count);
    this.showChosen(chosen, need.count);
  }

  /**
   * Draws one cell per needed general, not per chosen one. With 3 needed and 1 chosen, cells stand
   * at 0, 100 and 200, and the last two are empty places.
   */
  private showChosen(ids: readonly number[], places: number): void {
    for (const grid of this.chosenGrids) grid.dispose();
    this.chosenGrids = Array.from({ length: places }, (_, place) => {
      const grid = this.chosenStrip.content.add(AwakenMaterialSelectGrid.getItem(), { x: place * CHOSEN_STEP, y: 0 });
      grid.setData(MasterManager.getInstance().getMasterVoById(ids[place]));
      return grid;
    });
  }

  /**
   * Only adding is checked. Taking out always works, even for a general who has become busy or
   * when the slot is full.
   */
  private toggle(id: number): void {
    const { ticked } = this.kind;
    const isTicked = ticked.includes(id);
    if (!isTicked && !this.mayAdd(id)) return;
    // Both branches build a new array, so the ticked list stays as it is until refresh replaces
    // it.
    const ids = isTicked ? ticked.filter((other) => other !== id) : [...ticked, id];
    // The write must come before the event, because refresh reads the selection while the event is
    // handled.
    this.kind.selectionOf(this.masterId).set(this.gridIndex, ids);
    GameDispatcher.getInstance().emit(this.kind.changeEvent);
  }

  /** A no tells why. */
  private mayAdd(id: number): boolean {
    const rebirth = RebirthManager.getInstance();
    // Comes before the count, so a busy general is refused for being busy even when the slot is
    // full as well.
    if (!rebirth.getIsCanUse(rebirth.getCannotGeneralError(id))) return false;
    // With 2 needed, a second tick passes as 1 < 2, and a third is refused as 2 < 2 fails.
    const hasRoom = this.kind.ticked.length < this.neededCount;
    if (!hasRoom) Message.show(growthWord('slotFull'));
    return hasRoom;
  }
}
