/*
 * Shows the army of one manager and turns taps into requests, without changing the chosen generals
 * itself during play. A tap is emitted on the manager, the controller applies it there, and the
 * manager's event brings the panel back to redraw list and slots. Confirming checks the army and
 * the food, announces the choice on the bus and closes. The listeners and the first drawing are
 * set up in `active`, the tap handlers once in `configUI`.
 */
import { EventName } from '#core/app/EventName';
import type { AdviserChoice } from '#core/app/events/battle';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import type { MasterVo } from '#generals/data/MasterVo';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { Message } from '#ui/base/Message';
import { DownMenu } from '#ui/menu/DownMenu';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import type { PrepFightItem } from '../shared/PrepFightItem';
import type { PrepFightShowItem } from '../shared/PrepFightShowItem';
import { guideAddAdviser } from './adviser/adviserGuide';
import { isAdviserOnClient } from './adviser/isAdviserOnClient';
import { PrepFightBaseFrame, type PrepFightLook } from './PrepFightBaseFrame';
import { ANY, PrepFightBaseManager, TeamChange } from './PrepFightBaseManager';
import { PrepFightBattleConst } from './PrepFightBattleConst';
import { prepWord } from './prepTexts';
import { guidePick } from './selectionGuides';

/** How a kind's selection differs from the usual one. */
export interface PrepFightOptions extends PrepFightLook {
  /** The food labels stay empty. */
  noFood?: boolean;
  /** The adviser's slot stays locked, and says nothing. */
  noAdviser?: boolean;
  /** Closing without confirming puts back the generals that were chosen at the opening. */
  undoOnClose?: boolean;
}

const ENOUGH = '#08a22b';
const TOO_LITTLE = '#f12b2b';

/**
 * Functions and not constants, so that the singletons are asked for at use and not while the
 * module loads.
 */
const role = () => RoleManager.getInstance().roleInfo;
const bus = () => GameDispatcher.getInstance();

/** The army selection: the player's generals above, the chosen ones and the adviser below. */
export class PrepFightBasePanel<
  Manager extends PrepFightBaseManager = PrepFightBaseManager,
> extends PrepFightBaseFrame {
  private selectionAtOpening: readonly number[];

  constructor(
    protected readonly gMgr: Manager,
    private readonly options: PrepFightOptions = {},
  ) {
    super(options);
  }

  /** The fight button, or the sweep button in its place. */
  setBtnState(isSweep = false): void {
    // Both buttons have the same place in the frame, so exactly one may be visible.
    this.gBtnFight.visible = !isSweep;
    this.gBtnSweep.visible = isSweep;
  }

  /** Scrolls an entry into view; nothing past the end of the list. */
  revealCell(index: number): PrepFightItem | undefined {
    this.gSelectScroller.scrollToIndex(index);
    return this.gSelectScroller.getItemByIndex(index);
  }

  override onClickCloseHandler(): void {
    // Just this way of closing undoes the choice; `sendFight` calls `close` directly, so a
    // confirmed army stays in the manager.
    if (this.options.undoOnClose) this.gMgr.setSeletedList(this.selectionAtOpening);
    super.onClickCloseHandler();
  }

  /**
   * A list, because the manager's filters accept several values: [0] lets all types pass, [2] just
   * type 2. An override may return more than one.
   */
  protected get gMasterTypeList(): readonly number[] {
    return [this.gDownMenuType.index];
  }

  protected get gMasterCountryList(): readonly number[] {
    return [this.gDownMenuCountry.index];
  }

  /** Shows another list, from its start. */
  protected set dataProvider(list: readonly MasterVo[]) {
    this.gSelectScroller.dataProvider = list;
    this.updateShowItem();
  }

  /**
   * Runs inside the frame's constructor, before `gMgr` and `options` are assigned. Handlers may be
   * attached here, but neither field may be read until a tap comes.
   */
  protected override configUI(): void {
    super.configUI();
    this.gSelectScroller.setClickItemCall(this, this.onScrollerTapHandler);
    for (const slot of this.gShowHeadList) this.onTap(slot, () => this.onShowItemTapHandler(slot));
    this.onTap(this.gBtnAdd, this.onAddAdviserHandler);
    this.onTap(this.gAdviserItem, this.onAddAdviserHandler);
    this.onTap(this.gBtnFight, this.onFightTapHandler);
    this.onTap(this.gBtnSweep, this.onSweepHandler);
  }

  protected override active(): void {
    const { gMgr } = this;
    this.listen(gMgr, PrepFightBaseManager.EVENT_DEFUALT_MASTER_UPDATE, this.updateDefualMasterHandler);
    this.listen(gMgr, PrepFightBaseManager.SELECT_MASTER_CHANGE, this.onSelectMasterChange);
    this.listen(gMgr, PrepFightBaseManager.ADVISERID_CHANGE, this.updateAdviser);
    this.listenBus(EventName.UPDATE_ARENA_DEFENSE_ADVISER, ({ data }) => this.onUpdateDefenseAdviserHandler(data));
    this.listen(this.gDownMenuType, DownMenu.EVENT_MENU_TAP, this.onFilterHandler);
    this.listen(this.gDownMenuCountry, DownMenu.EVENT_MENU_TAP, this.onFilterHandler);
    this.listen(role(), RoleVo.CHANGE_FOOD_GRASS, this.updateFoodGrass);
    // The controller has stored the sweep flag in the manager before it opens the panel.
    this.setBtnState(gMgr.isSweep);
    this.updateAdviser();
    this.updateShowItemLock();
    this.setDataProvider();
    this.updateFoodGrass();
    // A copy, because the manager adds and removes in its own array. If [3, 7] is chosen at the
    // opening and 7 is then removed, the manager holds [3] and this still holds [3, 7].
    this.selectionAtOpening = [...gMgr.getSeletedList()];
  }

  protected override openComp(): void {
    this.showGuide();
  }

  /** The manager's list under the two filters. */
  protected buildList(): MasterVo[] {
    return this.gMgr.getMasterShowList(this.gMasterCountryList, this.gMasterTypeList, ANY);
  }

  /** Fills the list when the panel shows. */
  protected setDataProvider(): void {
    this.dataProvider = this.buildList();
  }

  /** Redraws list and slots; the list stays where it was scrolled to. */
  protected updateDataProvider(list: readonly MasterVo[] = this.buildList()): void {
    // The default argument has already run `buildList`, which renews each general's `isSelected`
    // mark. Without that, the next tap on a general would ask for the wrong change.
    this.gSelectScroller.replaceAllDataProvider(list);
    this.updateShowItem();
    this.updateAdviser();
  }

  protected onFilterHandler(): void {
    this.dataProvider = this.buildList();
  }

  protected onSelectMasterChange(): void {
    this.updateDataProvider();
  }

  protected updateDefualMasterHandler(): void {
    // The list comes first, because the guide picks its target from the scroller's items.
    this.updateDataProvider();
    // Whom a guide points at depends on who is chosen.
    this.showGuide();
  }

  protected updateShowItem(): void {
    const chosen = this.gMgr.getSeletedList();
    // With two generals chosen, slots 0 and 1 get their ids and the others get 0, which clears
    // what they showed before.
    for (const [index, slot] of this.gShowHeadList.entries()) slot.data = chosen[index] ?? 0;
  }

  protected updateShowItemLock(): void {
    // With three open slots, indexes 0 to 2 are free and the rest are locked.
    for (const [index, slot] of this.gShowHeadList.entries()) slot.isLock = index >= this.gMgr.maxExpeCount;
  }

  /**
   * Slot and add button exclude each other. While advisers are closed the locked slot shows, with
   * 0 as its data; once open, the slot shows if an adviser is set, and the button if none is.
   */
  protected updateAdviser(): void {
    const { noAdviser } = this.options;
    const isOpen = !noAdviser && FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_ADVISER);
    const slot = this.gAdviserItem;
    slot.visible = !isOpen || this.gMgr.adviserId > 0;
    slot.isLock = !isOpen;
    slot.data = isOpen ? this.gMgr.adviserId : 0;
    this.gBtnAdd.visible = !slot.visible;
    if (noAdviser) slot.hideShowGroupLock();
  }

  protected updateCostFoodGrass(): void {
    const { costFood, sweepTimes } = this.gMgr;
    this.gLabFoodCost.htmlText = prepWord('foodCost', this.canPayFood ? ENOUGH : TOO_LITTLE, costFood * sweepTimes);
  }

  protected updateAllFoodGrass(): void {
    this.gLabFoodAll.htmlText = prepWord('foodOwned', MoneyUtil.formatMoney(role().foodGrass));
  }

  protected get canPayFood(): boolean {
    return this.gMgr.costFood <= role().foodGrass;
  }

  protected onScrollerTapHandler(index: number): void {
    const general = this.gSelectScroller.items[index];
    // An index without a general behind it is ignored.
    if (general) this.onGeneralTap(general);
  }

  /** A kind that refuses some generals, or asks first, does so here. */
  protected onGeneralTap({ id, isSelected }: MasterVo): void {
    this.sendChangeMaster(id, isSelected ? TeamChange.REMOVE : TeamChange.ADD);
  }

  protected onShowItemTapHandler({ masterId }: PrepFightShowItem): void {
    // An empty slot has no id above 0, and tapping it does nothing.
    if (masterId > 0) this.sendChangeMaster(masterId, TeamChange.REMOVE);
  }

  protected sendChangeMaster(id: number, state: number): void {
    // The controller hears this and calls `expeFightMasterChange`. An accepted request returns as
    // `SELECT_MASTER_CHANGE` and redraws the panel; a refused one shows a message and leaves it as
    // it is.
    this.gMgr.emit(PrepFightBaseManager.SEND_TAP_CHANGE_MASTER, { id, state });
  }

  protected onAddAdviserHandler(): void {
    if (this.options.noAdviser) return;
    if (!FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_ADVISER, true)) return;
    const { battleType, adviserId } = this.gMgr;
    // The lock dates from the last `updateAdviser`, so it can still be set although the function
    // has opened since.
    if (this.gAdviserItem.isLock) Message.show(prepWord('notOpen'));
    else if (adviserId <= 0) bus().emit(EventName.OPEN_ADVISER_SELECT_PANEL, { battleType });
    else if (isAdviserOnClient(battleType)) this.gMgr.adviserId = 0;
    else bus().emit(EventName.REQ_SELECT_ADVISER, { battleType, adviserId: 0 });
  }

  protected onUpdateDefenseAdviserHandler({ battleType, adviserId }: AdviserChoice): void {
    // The bus reaches panels of other kinds too.
    if (battleType !== this.gMgr.battleType) return;
    bus().emit(EventName.CLOSE_ADVISER_SELECT_PANEL);
    this.gMgr.adviserId = adviserId;
  }

  protected onFightTapHandler(): void {
    // The food is checked after the army, so a tap shows at most one refusal.
    if (this.checkChosen() && this.checkFood()) this.sendFight();
  }

  protected onSweepHandler(): void {}

  /** False, with a message, while nobody is chosen. */
  protected checkChosen(refusal = prepWord('nobodyChosen')): boolean {
    const hasAny = this.gMgr.getSeletedList().length > 0;
    if (!hasAny) Message.show(refusal);
    return hasAny;
  }

  /** False, with a message, while the food is too little. */
  protected checkFood(refusal = prepWord('tooLittleFood')): boolean {
    if (!this.canPayFood) Message.show(refusal);
    return this.canPayFood;
  }

  /** Confirms the army, and closes. */
  protected sendFight(): void {
    const { currCity: cityId, battleType } = this.gMgr;
    // The event carries a copy, so a listener cannot change the manager's list through it.
    bus().emit(EventName.PREP_FIGHT_SELECT_OVER, { cityId, battleType, masterIdList: [...this.gMgr.getSeletedList()] });
    this.close();
  }

  /** Runs when the panel has opened, and again when the default team has come. */
  protected showGuide(): void {
    if (PrepFightBattleConst.isTeamKind(this.gMgr.battleType)) return;
    // One guide at a time: the adviser's is tried when no general was pointed at.
    if (guidePick(this.gSelectScroller.items, (index, text) => this.showMsgGuide(index, text))) return;
    if (this.gBtnAdd.visible) guideAddAdviser(this.gBtnAdd);
  }

  /** Points at an entry of the list, with a bubble if there is a text. */
  protected showMsgGuide(index: number, showMsg?: string): void {
    const cell = this.revealCell(index);
    if (!cell) return;
    // The bubble opens towards the middle of the panel. At x 100 and width 1007 the middle is
    // 603.5, so a cell centred at 700 gets `LEFT_DOWN` and one at 400 `RIGHT_DOWN`.
    const corner = cell.getStageRect().center.x > this.x + this.width / 2 ? ArrowDir.LEFT_DOWN : ArrowDir.RIGHT_DOWN;
    GuideUtil.pointAt(cell, { arrowDir: showMsg ? corner : ArrowDir.DOWN, showMsg });
  }

  /**
   * Owned food changes both labels, since the colour of the cost depends on it.
   */
  private updateFoodGrass(): void {
    if (this.options.noFood) return;
    this.updateCostFoodGrass();
    this.updateAllFoodGrass();
  }
}
