/*
 * Shows the forge's item with its three wash rows and the cost, and starts a wash. `updateData`
 * redraws the page when the worn gear, the bag or the chosen item changes, while a change of locks
 * only refreshes the lock items. A press of the button checks material and lock items, offers to
 * buy missing locks, and emits `BUILD_WASH`; `BuildWashController` sends it and reports back with
 * `WASH_BACK`. The locks are held by `BuildWashManager` as bare row numbers, so the page clears
 * them whenever the item changes or the page is left.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { MallManager } from '#economy/mall/MallManager';
import { Box } from '#engine';
import { BagManager } from '#items/BagManager';
import { PropsConst } from '#items/PropsConst';
import { hearBag } from '#items/shared/hearBag';
import { ColorType, MoneyType } from '#protocol';
import { askUnlessMuted } from '#ui/base/askUnlessMuted';
import { Message } from '#ui/base/Message';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BuildFireGrid } from '../../shared/forge/BuildFireGrid';
import { addCentred, ForgePageBase, showName } from '../../shared/forge/ForgePageBase';
import { hearWorn } from '../../shared/gearUpdates';
import { BuildManager } from '../BuildManager';
import { BuildWashItem } from './BuildWashItem';
import { BuildWashManager } from './BuildWashManager';
import { BuildWashPrePanel } from './BuildWashPrePanel';
import { word } from './washTexts';

const ITEM_X = 160;

/**
 * `autoBuy` is 0 when the held lock items suffice, and 1 once buying the missing ones is settled.
 */
const requestWash = (autoBuy: number) => GameDispatcher.getInstance().emit(EventName.BUILD_WASH, { autoBuy });

function showNeed(grid: PropsNameGrid, tid: number, count: number): void {
  grid.setData(tid);
  grid.setCount(count, true);
}

/** The page on which the extra attributes of the forge's item are rolled anew. */
export class BuildWashView extends ForgePageBase {
  rows: BuildWashItem[];
  washButton: SimpleButton;
  previewButton: SimpleButton;
  lockGrid: PropsNameGrid;
  private itemGrid: PropsNameGrid;
  private materialGroup: Box;
  private grid: BuildFireGrid;
  private nameLabel: Label;

  protected override get forge(): BuildManager {
    return BuildManager.getInstance();
  }

  private get manager(): BuildWashManager {
    return BuildWashManager.getInstance();
  }

  protected override buildPage(): void {
    this.setBackground('washBg');
    this.grid = this.add(new BuildFireGrid(), { x: ITEM_X - 56, y: 116 });
    this.nameLabel = addCentred(this, ITEM_X, 44, 24);
    this.rows = [1, 2, 3].map((row) => this.add(new BuildWashItem(row), { x: 316, y: 20 + 70 * row }));
    this.previewButton = this.add(new SimpleButton('buildSkin_json.washPreBtn_png'), { x: 526, y: 26 });
    const group = this.add(new Box());
    this.materialGroup = group;
    group.add(new Label(), { x: 60, y: 388, size: 22, htmlText: word('cost') });
    this.itemGrid = group.add(new PropsNameGrid(), { x: 190, y: 356 });
    this.lockGrid = group.add(new PropsNameGrid(), { x: 300, y: 356 });
    this.washButton = group.add(new SimpleButton('buildSkin_json.washBtn_png'), { x: 470, y: 366 });
    group.add(new Image('buildSkin_json.washHint_png'), { x: 58, y: 490 });
    this.onTap(this.washButton, this.wash);
    this.onTap(this.previewButton, () => {
      // The preview has no page below violet, so a lower quality, or no item at all, opens the
      // violet one.
      singleton(BuildWashPrePanel).showPage(Math.max(this.forge.selecteEquip?.color ?? 0, ColorType.VIOLET));
    });
  }

  protected override active(): void {
    const { forge, manager } = this;
    this.whileActive(hearWorn(forge.store, this.updateData, this));
    this.whileActive(hearBag(this.updateData, this));
    this.listen(forge, forge.changeEvent, () => {
      // Locks are row numbers without an item, so the next item would inherit them. They go before
      // `updateData`, because the rows read them while they redraw.
      manager.clearSelectList();
      this.updateData();
    });
    this.listen(manager, BuildWashManager.UPDATE_LOCK, this.updateLock);
    this.listen(manager, BuildWashManager.WASH_BACK, this.showSuccess);
    this.updateData();
  }

  protected override deActive(): void {
    // This also replaces the list of locks, which voids a purchase question that is still open.
    this.manager.clearSelectList();
  }

  private updateData(): void {
    const item = this.forge.selecteEquip;
    // Runs before the early return, so the lock items are right even when the forge is empty.
    this.updateLock();
    if (!item) return;
    const cost = this.manager.getWashBaseVo(item);
    showName(this.nameLabel, item);
    this.grid.setDataByPropVo(item);
    // Without a cost the item cannot be washed, so the rows are given nothing and show themselves
    // as closed.
    for (const row of this.rows) row.setData(cost && item);
    this.materialGroup.visible = !!cost;
    if (cost) showNeed(this.itemGrid, cost.itemTid, cost.itemCount);
  }

  private updateLock(): void {
    this.lockGrid.visible = this.manager.getSelectList().length > 0;
    showNeed(this.lockGrid, PropsConst.EQUIP_WASH_LOCK, this.manager.needLockCount);
  }

  /**
   * Only plays the effects; new values reach the rows through `updateData`. Locked rows skip the
   * shimmer by themselves.
   */
  private showSuccess(): void {
    this.marker.showSuccess('buildSkin_json.washSuc_png');
    for (const row of this.rows) row.shimmer();
    this.updateLock();
  }

  private wash(): void {
    const cost = this.manager.getWashBaseVo(this.forge.selecteEquip);
    if (!cost) return;
    const held = BagManager.getInstance().getPropsCountByTid(PropsConst.EQUIP_WASH_LOCK);
    // If the locks need 3 items and the bag holds 1, 2 are missing. Zero or less means that the
    // wash can go out at once.
    const missing = this.manager.needLockCount - held;
    if (!this.manager.hasWashItems(cost)) Message.show(word('tooFewItems'));
    else if (missing > 0) this.offerLocks(missing);
    else requestWash(0);
  }

  private offerLocks(missing: number): void {
    const { forge, manager } = this;
    const goods = MallManager.getInstance().getMallVoByTid(PropsConst.EQUIP_WASH_LOCK);
    if (!goods) {
      Message.show(word('locksNotSold'));
      return;
    }
    const gold = missing * goods.price;
    // Kept to be compared by identity: the manager makes a new list at each change, so locking or
    // unlocking a row before the answer cancels the purchase too. This matters because `gold` was
    // reckoned for these locks.
    const locks = manager.getSelectList();
    askUnlessMuted(word('askBuyLocks', gold), manager, 'todayNoTips', () => {
      // The locks are a new list once the page has left the stage or got another item.
      if (!forge.selecteEquip || manager.getSelectList() !== locks) return;
      if (MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, gold, true)) requestWash(1);
    });
  }
}
