/*
 * Shows one gift of a VIP level and asks for it. `setData` draws the whole cell from the level's
 * row and the player's gold, level and received gifts. A tap runs through the checks in
 * `askForGift` and puts a request on the bus; the cell changes when the matching update event
 * comes back, which redraws it and shows the rewards. Cells come from a pool, so `setData` has to
 * come before anything else is done with one.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { Box, Scroller } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { MoneyType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { AwardGrid } from '../shared/AwardGrid';
import { AwardUtil } from '../shared/AwardUtil';
import { VipGiftType } from './VipConst';
import { VipManager } from './VipManager';
import { word } from './vipTexts';

/**
 * `button` and `seal` are two looks of the same `SimpleButton`, before and after the gift is had.
 * Both name the same properties, so that setting one leaves nothing of the other behind. The paid
 * gift has them 100 off the centre, which leaves the left side to the price lines.
 */
const KINDS = {
  [VipGiftType.FreeGift]: {
    title: 'freeGift',
    request: EventName.REQ_BUY_FREE_GIFT,
    button: { source: 'btnTxtSkin_json.btn_rec_png', horizontalCenter: 0, y: 145, width: 130, height: 61 },
    seal: { source: 'iconSkin_json.icon_seal_ylq_png', horizontalCenter: 0, y: 135, width: 109, height: 80 },
  },
  [VipGiftType.CostGift]: {
    title: 'costGift',
    request: EventName.REQ_BUY_COST_GIFT,
    button: { source: 'btnTxtSkin_json.btn_buy_png', horizontalCenter: 100, y: 145, width: 130, height: 61 },
    seal: { source: 'iconSkin_json.icon_seal_ygm_png', horizontalCenter: 100, y: 145, width: 82, height: 60 },
  },
} as const;

/** Where the first cell of one and of two items lies; more start at the left. */
const FIRST_CELL_X = [150, 90];

/** The free or the paid gift of a VIP level, with the checks before it is asked for. */
export class VipGiftItem extends BaseContainer {
  /**
   * Kind and level together tell which gift the cell stands for; `onGranted` compares both.
   */
  private kind: VipGiftType;
  private level: number;
  /** In gold. */
  private price: number;
  /**
   * Kept beyond the drawing, because `onGranted` shows them as the reward.
   */
  private items: readonly PropsVo[];
  private title: Label;
  private strip: Scroller;
  private awards: AwardGrid;
  private priceLines: Box;
  private goldIcons: Image[];
  private listPrice: Label;
  private finalPrice: Label;
  private button: SimpleButton;

  static getVipGiftItem(): VipGiftItem {
    return CellPools.of(VipGiftItem).take();
  }

  /** A level without a row or a package has no gift to show. */
  setData(kind: VipGiftType, level: number): void {
    const manager = VipManager.getInstance();
    const row = manager.getVipVoByLvl(level);
    const isPaid = kind === VipGiftType.CostGift;
    this.kind = kind;
    this.level = level;
    // Without a row the list is empty, which hides the cell two steps below; the return then
    // leaves the older texts and price in place, unseen.
    const awards = row ? manager.getAwardByGiftId(isPaid ? row.costGiftId : row.freeGiftId) : [];
    this.items = AwardUtil.toItems(awards);
    this.awards.show(this.items);
    this.visible = this.items.length > 0;
    if (!row) return;
    // `freeGiftFinalPrice` stays 0, so the gold never stands in the way of a free gift.
    this.price = isPaid ? row.costGiftFinalPrice : row.freeGiftFinalPrice;
    this.title.text = `VIP${level} ${word(KINDS[kind].title)}`;
    // One item starts at 150 and two at 90, which puts the second at 205 with the pitch of 115.
    // From three on the table has no entry, and the row starts at 35 and can be scrolled.
    this.awards.x = FIRST_CELL_X[this.items.length - 1] ?? 35;
    this.strip.scrollH = 0;
    this.priceLines.visible = isPaid;
    this.listPrice.text = String(row.costGiftOldPrice);
    const canPay = MoneyUtil.getMoneyCountByType(MoneyType.GOLD_COIN) >= this.price;
    this.finalPrice.set({ text: String(this.price), textColor: canPay ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM });
    for (const icon of this.goldIcons) icon.source = MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN);
    this.button.set(this.isHad ? KINDS[kind].seal : KINDS[kind].button);
    // Gray marks a gift that cannot be had yet, for want of level or gold. The seal of a received
    // gift keeps its colours.
    this.button.gray = !this.isHad && !(this.isReached && canPay);
    // The bubble is for a free gift that is ready to be taken; a paid one gets none, even when
    // there is gold enough.
    this.button.setBubble(!isPaid && !this.isHad && this.isReached);
  }

  override dispose(): void {
    // Leaves its parent before it goes back to the pool, so that the next taker does not get a
    // cell that is still on show.
    this.removeFromParent();
    CellPools.release(this);
  }

  protected override configUI(): void {
    this.set({ width: 380, height: 215 });
    this.add(stretched('card'), { width: 380, height: 215 });
    this.add(new Image('bgSkin_json.bg_6_png', [75, 13, 2, 2]), { x: 20, y: 3, width: 340, height: 32 });
    this.title = this.add(new Label(), { horizontalCenter: 0, y: 8, size: 22, textColor: 0xfff0cf });
    this.strip = this.add(new Scroller(), { y: 36, width: 380, height: 110, scrollPolicyV: 'off' });
    this.awards = this.strip.content.add(new AwardGrid({ pitch: 115, isSmall: true, hasNames: true }));
    this.priceLines = this.add(new Box(), { x: 36, y: 150 });
    // Must exist before the two calls of `addPriceLine`, which add their icons to it.
    this.goldIcons = [];
    this.listPrice = this.addPriceLine(word('listPrice'), 0);
    this.priceLines.add(new Image('vipSkin_json.strike_png'), { x: -4, y: 9 });
    this.finalPrice = this.addPriceLine(word('finalPrice'), 30);
    this.button = this.add(new SimpleButton());
    this.onTap(this.button, this.askForGift);
  }

  protected override active(): void {
    // A grant reaches every active cell, whatever its kind and level, so `onGranted` has to pick
    // out its own.
    this.listenBus(EventName.UPDATE_BUY_FREE_GIFT, ({ data }) => this.onGranted(VipGiftType.FreeGift, data.vipLvl));
    this.listenBus(EventName.UPDATE_BUY_COST_GIFT, ({ data }) => this.onGranted(VipGiftType.CostGift, data.vipLvl));
  }

  private get isHad(): boolean {
    return VipManager.getInstance().judgeGiftIsBuy(this.kind, this.level);
  }

  private get isReached(): boolean {
    return this.level <= RoleManager.getInstance().roleInfo.playerVipLvl;
  }

  /** Returns the label of the amount. */
  private addPriceLine(text: string, y: number): Label {
    this.priceLines.add(new Label(), { y, size: 20, text });
    // The icon is 30 high and the text 20, so starting 5 higher brings both to the same middle, at
    // y + 10.
    this.goldIcons.push(this.priceLines.add(new Image(), { x: 56, y: y - 5, width: 30, height: 30 }));
    return this.priceLines.add(new Label(), { x: 90, y, size: 20 });
  }

  private askForGift(): void {
    // The order decides which message is shown: a gift that is had comes before a level that is
    // too low, and gold is looked at last. The request leaves the cell as it is until the answer
    // arrives.
    if (this.isHad) Message.show(word('hadGift'));
    else if (!this.isReached) Message.show(word('needsVipLevel') + this.level);
    else if (MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, this.price, true)) {
      GameDispatcher.getInstance().emit(KINDS[this.kind].request, this.level);
    }
  }

  private onGranted(kind: VipGiftType, level: number): void {
    if (kind !== this.kind || level !== this.level) return;
    // Redraws from the manager, so the gift must be recorded there before the event is raised;
    // otherwise the button would not turn into the seal.
    this.setData(kind, level);
    ShowRewardPropPanel.showByPropsList(this.items);
  }
}
