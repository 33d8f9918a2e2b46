/*
 * Fits the general army selection to the expedition: its own cells and slots, its food cost and
 * its way of sweeping. The manager holds the chosen generals and the current stage, and the panel
 * draws from it. New dungeon records refresh the list and the cost while the panel is active,
 * because the cost depends on the current stage. A fight goes out through the base class, a sweep
 * through DupMainManager.
 */
import { PrepFightBasePanel } from '#battle/prebattle/PrepFightBasePanel';
import type { MasterVo } from '#generals/data/MasterVo';
import { DupConst } from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { DupMainManager } from '../main/DupMainManager';
import { hearRecords } from '../main/hearRecords';
import { word as mapWord } from '../map/mapTexts';
import type { DupExpeditionManager } from './DupExpeditionManager';
import { DupExpeditionPreFightDownItem } from './DupExpeditionPreFightDownItem';
import { DupExpeditionPreFightItem } from './DupExpeditionPreFightItem';
import { expeditionGuide } from './expeditionGuide';
import { word } from './expeditionTexts';

const [ENOUGH, TOO_LITTLE] = ['#00EC00', '#FF0000'];

/** The army selection of the expedition. */
export class DupExpeditionPreFightPanel extends PrepFightBasePanel<DupExpeditionManager> {
  /**
   * With declare, the field is narrowed for the type checker alone and no property is created that
   * could overwrite the base class's list.
   */
  declare protected gShowHeadList: DupExpeditionPreFightDownItem[];

  constructor(manager: DupExpeditionManager) {
    super(manager, { heading: word('chooseArmy'), listHeight: 300 });
  }

  initInfo(): void {
    this.updateInfo();
    this.updateAdviser();
  }

  protected override get cellClass(): typeof DupExpeditionPreFightItem {
    return DupExpeditionPreFightItem;
  }

  protected override get slotClass(): typeof DupExpeditionPreFightDownItem {
    return DupExpeditionPreFightDownItem;
  }

  protected override active(): void {
    super.active();
    this.whileActive(hearRecords(this.updateInfo, this));
  }

  /**
   * The guide comes after the list and the adviser have been refreshed.
   */
  protected override updateDefualMasterHandler(): void {
    this.initInfo();
    this.showGuide();
  }

  protected override buildList(): MasterVo[] {
    return this.gMgr.getCanFightList(this.gMasterCountryList, this.gMasterTypeList);
  }

  protected override updateShowItem(): void {
    const chosen = this.gMgr.getSeletedList();
    // The loop runs over the slots, not the chosen generals, so slots beyond the chosen ones get
    // undefined and are emptied.
    for (const [index, slot] of this.gShowHeadList.entries()) slot.setData(this.gMgr.getMasterVoByTid(chosen[index]));
  }

  protected override updateCostFoodGrass(): void {
    // The colour follows canPayFood, so the number turns red when the food does not suffice.
    const cost = HtmlUtil.color(this.gMgr.costFood, this.canPayFood ? ENOUGH : TOO_LITTLE);
    this.gLabFoodCost.htmlText = mapWord('foodCost') + cost;
  }

  protected override onFightTapHandler(): void {
    // The checks run in this order, and food is looked at only when the choice of generals has
    // passed. The guide hears of the confirmed army just before the fight is sent.
    if (!this.checkChosen() || !this.checkFood(word('tooLittleFood'))) return;
    expeditionGuide.armyConfirmed();
    this.sendFight();
  }

  protected override onSweepHandler(): void {
    if (!this.checkChosen()) return;
    // The list is copied, so later changes to the selection do not reach the sweep request.
    const sweep = { type: DupConst.TYPE_EXPEDITION, dupId: 0, generalList: [...this.gMgr.getSeletedList()] };
    DupMainManager.getInstance().emit(DupMainManager.SAO_DANG_CLICK, sweep);
    this.close();
  }

  /**
   * Shared by the first drawing and the record listener; the adviser is left out here, so new
   * records do not update him.
   */
  private updateInfo(): void {
    this.setDataProvider();
    this.updateCostFoodGrass();
  }
}
