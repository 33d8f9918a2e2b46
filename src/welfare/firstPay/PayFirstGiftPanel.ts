/*
 * Shows one offer at a time, with its days, its progress and one button. Opening the panel or a
 * new message rebuilds the tabs and then draws the page; a change of tab only draws the page. A
 * press on the button either opens the recharge panel or emits a claim on the manager, which the
 * controller passes to the server.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import type { Image } from '#core/lib/Image';
import { FirstPayState } from '#protocol';
import { ZorScroller } from '#ui/base/ZorScroller';
import type { Label } from '#ui/widgets/Label';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import { TabBar } from '#ui/widgets/TabBar';
import type { TabData } from '#ui/widgets/TabData';
import { topTab } from '#ui/widgets/tabLooks';
import { OfferPanelBase } from '../offers/OfferPanelBase';
import { ownWord, payToEarnText, word } from '../offers/offerTexts';

import { PayFirstGiftItem } from './PayFirstGiftItem';
import { PayFirstGiftManager } from './PayFirstGiftManager';
import type { PayFirstGiftVo } from './PayFirstGiftVo';

/**
 * Functions, so that the words are looked up at each draw and not when the module loads.
 */
const BUTTON_WORDS = {
  [FirstPayState.UnReach]: () => ownWord('goPay'),
  [FirstPayState.CanRec]: () => word('claim'),
  [FirstPayState.HasRec]: () => ownWord('comeTomorrow'),
};

/** The double first-pay gift: a page for each offer, with the awards of its days. */
export class PayFirstGiftPanel extends OfferPanelBase {
  private page: number;
  private tabs: TabBar<number>;
  private days: ZorScroller<PayFirstGiftItem>;
  private progress: Label;
  private button: SimpleButton;
  private seal: Image;

  /** That of the page, or the first where there is no such page. */
  private get offer(): PayFirstGiftVo | undefined {
    const manager = PayFirstGiftManager.getInstance();
    return manager.getPayFirstGiftListByType(this.page) ?? manager.offerList.at(0);
  }

  setPage(page: number): void {
    this.page = page;
    // Off the stage the page is only kept, as the parts may not be built yet; `active` draws it
    // later.
    if (this.onStage) this.draw();
  }

  protected override configUI(): void {
    this.addPoster(UrlManager.getFirstPayBg(1));
    const table = this.addTable();
    this.tabs = table.add(new TabBar<number>(8, true), { x: 12, y: 12 });
    this.tabs.addEventListener(TabBar.TAB_CHANGE, () => this.setPage(this.tabs.page ?? this.page), this);
    this.days = table.add(new ZorScroller(PayFirstGiftItem, 608, 170, 24, 0, 'columns', 10), { x: 8, y: 62 });
    this.progress = this.addLine(table, 247, '', 22);
    this.button = this.addMainButton(this.onButton);
    this.seal = this.addSeal();
  }

  protected override active(): void {
    const manager = PayFirstGiftManager.getInstance();
    // Turns off the flag that asks for a first look, as the setter checks the flags again.
    manager.isFirst = false;
    this.listen(manager, PayFirstGiftManager.UPDATE_DATA, this.drawAll);
    this.drawAll();
  }

  private drawAll(): void {
    const offers = PayFirstGiftManager.getInstance().offerList;
    this.tabs.setTabs(offers.map(tabOf));
    for (const { type, state } of offers) this.tabs.setTipIconByPage(type, state === FirstPayState.CanRec);
    this.draw();
  }

  private draw(): void {
    const { offer } = this;
    if (!offer) return;
    const { type, state, payNum, cusDay, dayList, isGetAll } = offer;
    const { todayPay } = PayFirstGiftManager.getInstance();
    // Marks the offer that is really shown, which is the first one when `page` has none; `page`
    // itself stays as it was.
    this.tabs.changePageOnly(type);
    this.days.dataProvider = dayList;
    this.progress.htmlText =
      state === FirstPayState.UnReach ? payToEarnText(payNum / 100, todayPay / 100) : ownWord('today', cusDay);
    this.seal.visible = isGetAll;
    // With day 1 claimed and day 2 still to come, the state is `HasRec` but `isGetAll` is false,
    // so a gray button stays. Once all days are claimed the seal takes its place.
    this.button.set({ visible: !isGetAll, label: BUTTON_WORDS[state](), gray: state === FirstPayState.HasRec });
    this.button.setBubble(state === FirstPayState.CanRec);
  }

  /**
   * A press in the state `HasRec` does nothing.
   */
  private onButton(): void {
    const { offer } = this;
    if (offer?.state === FirstPayState.UnReach) GameDispatcher.getInstance().emit(EventName.OPEN_RECHARGE_PANEL);
    else if (offer?.state === FirstPayState.CanRec) {
      PayFirstGiftManager.getInstance().emit(PayFirstGiftManager.AWARD_REQ, { type: offer.type });
    }
  }
}

function tabOf({ type, payNum }: PayFirstGiftVo): TabData<number> {
  const title = ownWord('offerTab', word('price', payNum / 100));
  return topTab(type, title, 150, 47, 0);
}
