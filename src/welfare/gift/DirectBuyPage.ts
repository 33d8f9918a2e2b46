/*
 * Shows the live direct gifts as rows with a claim or a price. The rows are built from the
 * manager's list when the page is shown, when gifts or recharge data change, and when a timer
 * finds that the number of live gifts differs. Taps change nothing here: they emit a claim request
 * or start a purchase, and the resulting update event redraws the page.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { GiftSubType, ReceiveState } from '#protocol';
import { PopTabView } from '#ui/base/PopTabView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { ownWord, word } from '../offers/offerTexts';
import { RechargeUtil } from '../recharge/RechargeUtil';
import { type Claim, ClaimRow } from '../shared/ClaimRow';
import { DirectBuyManager } from './DirectBuyManager';
import type { DirectBuyVo } from './DirectBuyVo';

/**
 * Filtered anew at each call, because isLive depends on the clock. Claimed gifts stay in until
 * their end time.
 */
const liveGifts = () => DirectBuyManager.getInstance().giftList.filter(({ isLive }) => isLive);

/** The direct gifts that have not ended, each with its price or its claim. */
export class DirectBuyPage extends PopTabView {
  private list: ZorScroller<ClaimRow>;

  protected override configUI(): void {
    this.y = 88;
    this.add(new Image(UrlManager.getDirectBuyBg()), { width: 892, height: 170 });
    this.add(new Label(ownWord('oneEach')), { x: 354, y: 128, width: 500, size: 20, textAlign: 'center' });
    this.list = this.add(new ZorScroller(ClaimRow, ClaimRow.WIDTH, 404, 0, 4), { x: 6, y: 176 });
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_DIRECT_BUY, this.draw);
    this.listenBus(EventName.UPDATE_RECHARGE_PANEL, this.draw);
    this.startTimer(1, this.dropEnded);
    this.draw();
    // Set here and not in draw, so a refresh while the page is open does not ask for a jump to the
    // top.
    this.list.scrollV = 0;
  }

  private draw(): void {
    this.list.replaceAllDataProvider(liveGifts().map(claimOf));
  }

  /**
   * The end of a gift sends no event, so the count is compared each second. With three rows shown
   * and one gift just ended, liveGifts gives two and the list is rebuilt; with equal counts the
   * rows are left alone.
   */
  private dropEnded(): void {
    if (liveGifts().length !== this.list.dataProviderLength) this.draw();
  }
}

/**
 * Translates a gift into what a row needs. The time left is handed over as a function, so it can
 * be read again without building a new claim. It is held at 0 because a gift may be past its end
 * until the next timer tick: an end of 1000 at clock 1001 gives -1, shown as 0.
 */
function claimOf({ id, state, awardList }: DirectBuyVo): Claim {
  const manager = DirectBuyManager.getInstance();
  const level = manager.getDirecGiftConfigVo(id)?.lv;
  const pack = manager.getRechargeVoById(id);
  const timeLeft = () => word('timeLeft', TimeUtil.getActEndTimeBySeconds(Math.max(0, manager.getRemainTime(id))));
  return {
    caption: level ? ownWord('giftOfLevel', level) : ownWord('gift'),
    awards: awardList,
    state,
    // Without a recharge entry for this id there is no price and no purchase to offer, so unmet
    // stays undefined. The recharge event redraws the page once entries arrive.
    onClaim: () => GameDispatcher.getInstance().emit(EventName.REQ_DIRECT_BUY, { id }),
    unmet: pack && {
      label: word('price', pack.price),
      source: 'btnSkin_json.btn_12_png',
      onTap: () => RechargeUtil.buyGift(GiftSubType.DIRECTBUY, id),
    },
    note: state === ReceiveState.HasReceive ? undefined : timeLeft,
  };
}
