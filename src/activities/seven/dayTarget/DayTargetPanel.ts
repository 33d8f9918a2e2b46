/*
 * Shows the days of one copy in a row and, below them, the selected day's targets by tab, with its
 * gifts as a last tab. Selecting a day rebuilds the tabs, and selecting a tab redraws the list, in
 * which targets and gifts are both turned into claims for the same kind of row. Claims and
 * purchases leave as events on the copy's manager. Its update event brings the outcome back and
 * redraws the window.
 */
import { forCopy } from '#core/lib/forCopy';
import { RoleManager } from '#core/role/RoleManager';
import { MoneyType, ReceiveState } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import { TabBar } from '#ui/widgets/TabBar';
import { topTab } from '#ui/widgets/tabLooks';
import { type Claim, ClaimRow } from '#welfare/shared/ClaimRow';
import { word as activityWord, TIME_LEFT } from '../../activityTexts';
import { ownWord, word } from '../sevenTexts';
import { DayTargetBaseManager } from './DayTargetBaseManager';
import type { DayTargetCopy } from './DayTargetRow';
import type { SevenTargetConfigVo } from './SevenTargetConfigVo';
import { SevenTargetDayItem } from './SevenTargetDayItem';
import type { SevenTargetGiftConfigVo } from './SevenTargetGiftConfigVo';

const DAY_GAP = 14;

/** The window of the day targets: the days on top, and the targets and the gift of the selected one. */
export class DayTargetPanel extends PopPanel {
  /**
   * Only declares the type: a real field would be set on each instance and hide the copy that the
   * class was bound to.
   */
  declare readonly copy: DayTargetCopy;
  private days: ZorScroller<SevenTargetDayItem>;
  private tabs: TabBar;
  private list: ZorScroller<ClaimRow>;
  private timeLeft: CountdownLabel;
  /** The current day when a day was last selected. */
  private today: number;

  constructor() {
    super('', true, 2, 1);
    this.setSize(948, 690);
    this.setImgTitle('dayTarget');
    this.setInnerBg(902, 590);
  }

  private get manager(): DayTargetBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected override configUI(): void {
    const { height } = SevenTargetDayItem.SIZE;
    // The cells are bound to the window's own copy, so that they ask the same manager for locks
    // and dots.
    const days = new ZorScroller(forCopy(SevenTargetDayItem, this.copy), 880, height, DAY_GAP, 0, 'columns');
    this.days = this.add(days, { x: 41, y: 86 });
    this.days.setClickItemCall(this, () => this.showDay());
    this.tabs = this.add(new TabBar(10), { x: 34, y: 226 });
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.showTab, this);
    this.timeLeft = this.add(new CountdownLabel(() => this.manager.remainTime, TIME_LEFT), { right: 40, y: 238 });
    this.list = this.add(new ZorScroller(ClaimRow, ClaimRow.WIDTH, 384, 0, 4), { x: 34, y: 278 });
  }

  protected override active(): void {
    this.listen(this.manager, DayTargetBaseManager.UPDATE_BUBBLE, this.onUpdate);
    this.showToday();
  }

  /**
   * Gives 0 while there are no days. The index must not be negative, since `at(-1)` would pick the
   * last day.
   */
  private get selectedDay(): number {
    return this.days.items.at(this.days.itemIndex)?.day ?? 0;
  }

  private onUpdate(): void {
    // The end may have moved.
    this.timeLeft.start();
    // On the same day the player keeps the day and tab he is looking at, and only the rows change.
    // When the day itself has moved, the window jumps to the new one.
    if (this.manager.day === this.today) this.drawList();
    else this.showToday();
  }

  private showToday(): void {
    const { dayList, day } = this.manager;
    this.today = day;
    this.days.replaceAllDataProvider(dayList);
    // The last listed day that has come. With days 1, 2, 3 and 5 on day 4 this is index 2, thus
    // day 3. On day 0 nothing matches, and -1 is raised to 0.
    this.days.itemIndex = Math.max(
      dayList.findLastIndex((entry) => entry.day <= day),
      0,
    );
    this.showDay();
  }

  private showDay(): void {
    const { manager, selectedDay } = this;
    const targets = [...manager.getTargetDicByDay(selectedDay).values()];
    const gifts = manager.getGiftsByDay(selectedDay);
    // The gifts join only when there are some, because the tabs take name and type from the first
    // entry of each list and an empty one would throw. The lists of targets have at least one
    // entry each.
    const lists = gifts.length > 0 ? [...targets, gifts] : targets;
    this.tabs.setTabs(lists.map(([{ tabName, tabType }]) => topTab(tabType, tabName, 160, 50, 26)));
    this.showTab();
  }

  /**
   * A new tab starts at the top. Updates call `drawList` directly and so do not reset the scroll
   * position.
   */
  private showTab(): void {
    this.drawList();
    this.list.scrollV = 0;
  }

  private drawList(): void {
    const { manager, selectedDay } = this;
    // The page is a tab type. The gifts' type, -1, is no key among the targets, so the lookup
    // gives undefined and the gifts are drawn instead. A day with neither gives an empty list.
    const targets = manager.getTargetDicByDay(selectedDay).get(this.tabs.page ?? 0);
    this.list.replaceAllDataProvider(
      targets?.map((target) => this.claimOf(target)) ??
        manager.getGiftsByDay(selectedDay).map((gift) => this.offerOf(gift)),
    );
  }

  private claimOf({ id, day, des, awardList, targetCount, uiCode }: SevenTargetConfigVo): Claim {
    const { manager } = this;
    const known = manager.getStateVoById(id);
    // Before its day has come a target shows as not claimable, whatever state is stored for it,
    // and offers no jump. A missing or unknown state also counts as not claimable.
    const isReached = manager.isDayReached(day);
    return {
      caption: des,
      awards: awardList,
      state: (isReached && known?.state) || ReceiveState.UnReceive,
      progress: { current: known?.count ?? 0, total: targetCount },
      // Whether the activity still runs is checked at the tap, as it may have ended since the row
      // was drawn.
      onClaim: () => this.whileRunning(() => manager.emit(DayTargetBaseManager.REQ_TARGET_AWARD, id)),
      unmet: isReached && uiCode ? { onTap: () => goTo(uiCode) } : undefined,
    };
  }

  /**
   * A gift is either bought or not, never claimable. Its price button appears only once its day
   * has come.
   */
  private offerOf(gift: SevenTargetGiftConfigVo): Claim {
    const isBought = this.manager.hasBought(gift.id);
    const buy = () => this.whileRunning(() => this.buy(gift));
    return {
      caption: gift.des,
      note: () => noteOn(gift),
      awards: gift.awardList,
      state: isBought ? ReceiveState.HasReceive : ReceiveState.UnReceive,
      onClaim: buy,
      unmet: this.manager.isDayReached(gift.day) ? { label: ownWord('price', gift.nowPrice), onTap: buy } : undefined,
    };
  }

  /**
   * The VIP level is checked before the money. This only sends the request: the gift counts as
   * bought once the manager has been told so.
   */
  private buy({ id, vipLvl, nowPrice }: SevenTargetGiftConfigVo): void {
    if (RoleManager.getInstance().roleInfo.playerVipLvl < vipLvl) Message.show(word('vipTooLow'));
    else if (MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, nowPrice, true)) {
      this.manager.emit(DayTargetBaseManager.REQ_BUY_GIFT, id);
    }
  }

  private whileRunning(act: () => void): void {
    if (this.manager.isOpen) act();
    else Message.show(activityWord('hasEnded'));
  }
}

/**
 * A gift without a VIP level gets the former price alone. For level 3 and a player of level 2 the
 * requirement follows it, marked as not met.
 */
function noteOn({ oldPrice, vipLvl }: SevenTargetGiftConfigVo): string {
  const isReached = RoleManager.getInstance().roleInfo.playerVipLvl >= vipLvl;
  const needed = vipLvl > 0 ? `　${HtmlUtil.condition(ownWord('needsVip', vipLvl), isReached)}` : '';
  return ownWord('formerPrice', oldPrice) + needed;
}

/** The windows would cover what opens. */
function goTo(uiCode: number): void {
  // Closing comes first, since afterwards it could also close the window that was just opened.
  PopPanelManager.getInstance().closeAll();
  OpenLinkUtil.open(uiCode);
}
