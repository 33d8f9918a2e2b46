/*
 * Draws one privilege card at a time, chosen by `type`, and sends off its purchase or claim.
 * `setData` is the one way in: the window calls it for a tab, and each of the manager's three
 * events calls it again for the same type. It draws the state first and the awards after that,
 * reading both from `PrivilegeManager` and keeping no copy. A timer refreshes only the time left.
 * Buying and claiming change nothing here themselves; the view follows when the manager reports.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Box } from '#engine';
import { GiftSubType, PRIVILEGE_STATE, PRIVILEGE_TYPE, RechargeType } from '#protocol';
import { PopTabView } from '#ui/base/PopTabView';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { OfferAwardRow, type OfferRowLook } from '../offers/OfferAwardRow';
import { ownWord, word } from '../offers/offerTexts';
import { RechargeUtil } from '../recharge/RechargeUtil';
import { AwardUtil } from '../shared/AwardUtil';
import { PrivilegeManager } from './PrivilegeManager';
import type { PrivilegeVo } from './PrivilegeVo';

const ROW: OfferRowLook = { pitch: 138, mostAtRest: 4, scrollWidth: 476, scrollStart: 20, sizeCut: 2 };
const GOLD = 0xf0c765;

/** One privilege card: its awards, and its price, its claim or the time it has left. */
export class PrivilegeContentView extends PopTabView {
  private type: number;
  private background: Image;
  private awardHeading: Label;
  private awards: OfferAwardRow;
  private bonusHeading: Label;
  private bonus: OfferAwardRow;
  private description: Label;
  private days: Label;
  private price: Label;
  private timeLeft: Label;
  private buyButton: SimpleButton;
  private claimButton: SimpleButton;
  private seal: Image;

  static getInstance(): PrivilegeContentView {
    return singleton(PrivilegeContentView);
  }

  /**
   * Undefined until the manager has received its list, and for a type that the list lacks.
   */
  private get card(): PrivilegeVo | undefined {
    return PrivilegeManager.getInstance().getVoByType(this.type);
  }

  setData(type: number): void {
    this.type = type;
    this.background.loadByURL(UrlManager.getPrivilegeBg(type));
    this.drawState();
    // Without a card only the state is drawn. The manager's `PANEL_UPDATE` brings the view back
    // here once the list has come.
    if (this.card) this.drawAwards();
  }

  protected override configUI(): void {
    this.background = this.add(new Image(), { y: 84 });
    const table = this.add(new Box(), { x: 330, y: 218, width: 544, height: 356 });
    const heading = { horizontalCenter: 0, size: 22, textColor: GOLD, bold: true };
    this.awardHeading = table.add(new Label(), { ...heading, y: 10 });
    this.awards = table.add(new OfferAwardRow(ROW), { horizontalCenter: 0, y: 36 });
    this.bonusHeading = table.add(new Label(), { ...heading, y: 186 });
    this.bonus = table.add(new OfferAwardRow(ROW), { horizontalCenter: 0, y: 212 });
    // Shares the lower half of the table with the bonus row; `drawAwards` shows one of the two.
    this.description = table.add(new Label(), { x: 90, y: 232, width: 420, size: 24, lineSpacing: 16 });

    const line = { ...Label.OUTLINED, x: 360, textColor: 0xfff0cf, bold: true };
    this.price = this.add(new Label(), { ...line, y: 586, size: 32 });
    this.days = this.add(new Label(), { ...line, y: 626, size: 20, bold: false });
    this.timeLeft = this.add(new Label(), { ...line, y: 602, size: 26 });
    this.buyButton = this.add(new SimpleButton('btnTxtSkin_json.btn_buy_png'), { x: 716, y: 586 });
    // Lies exactly where the buy button does. That works because `drawState` ties each to a
    // different state, so they are not visible together.
    this.claimButton = this.add(new SimpleButton('btnTxtSkin_json.btn_rec_png'), { x: 716, y: 586 });
    this.seal = this.add(new Image('iconSkin_json.icon_seal_ygm_png'), { x: 714, y: 566 });
    this.onTap(this.buyButton, this.buy);
    this.onTap(this.claimButton, this.claim);
  }

  protected override active(): void {
    const { PANEL_UPDATE, BUY_PRIVILEGE_UPDATE, REC_PRIVILEGE_UPDATE } = PrivilegeManager;
    for (const change of [PANEL_UPDATE, BUY_PRIVILEGE_UPDATE, REC_PRIVILEGE_UPDATE]) {
      // `this.type` is read when the event fires, so the card redrawn is that of the current tab
      // and not of the tab at opening.
      this.listen(PrivilegeManager.getInstance(), change, () => this.setData(this.type));
    }
    this.startTimer(1, this.drawTimeLeft);
  }

  /**
   * Each state shows its own controls: a price with the buy button, the claim button with its
   * bubble, or the seal with the time left. With no card the state is undefined, matches none of
   * them, and everything is hidden.
   */
  private drawState(): void {
    const state = this.card?.state;
    const config = PrivilegeManager.getInstance().getConfigVoByType(this.type);
    this.buyButton.visible = state === PRIVILEGE_STATE.UN_BUY;
    this.claimButton.visible = state === PRIVILEGE_STATE.HAS_BUY;
    this.claimButton.setBubble(this.claimButton.visible);
    this.timeLeft.visible = this.seal.visible = state === PRIVILEGE_STATE.ACTIVE;
    // A type may have no configuration row, and price and days can only be written from one. In
    // the other states both texts are emptied, which clears what the previous tab left.
    const isOnSale = this.buyButton.visible && config;
    this.price.text = isOnSale ? word('cardPrice', '', config.price) : '';
    this.days.text = isOnSale ? ownWord('lasts', config.effectDays) : '';
    // Written at once, so that a card just switched to does not show the previous one's time until
    // the next tick.
    this.drawTimeLeft();
  }

  private drawAwards(): void {
    const manager = PrivilegeManager.getInstance();
    // Splits the cards in two kinds. One that is activated by its claim, such as the month card,
    // lists its awards as still to claim and adds the bonus row. Any other lists them as given at
    // once and shows its description in place of the bonus.
    const hasClaim = manager.isActiveByRec(this.type);
    this.awardHeading.text = ownWord(hasClaim ? 'toClaim' : 'atOnce');
    this.awards.show(AwardUtil.toItems(manager.getAwardListByType(this.type)));
    this.bonusHeading.text = ownWord(hasClaim ? 'bonus' : 'perks');
    this.bonus.visible = hasClaim;
    this.bonus.show(AwardUtil.toItems(manager.getBonusListByType(this.type)));
    this.description.set({ visible: !hasClaim, htmlText: manager.getConfigVoByType(this.type)?.des ?? '' });
  }

  private drawTimeLeft(): void {
    // An end at 1000 with the clock at 940 leaves 60 seconds. A missing card counts as ending at
    // 0, and `Math.max` turns that or a past end into 0 rather than a negative time.
    const seconds = (this.card?.endBuyTime ?? 0) - GameManager.getInstance().clientTime;
    this.timeLeft.text = word('timeLeft', TimeUtil.seconds2ChineseTime2(Math.max(0, seconds)));
  }

  private buy(): void {
    // The month card is sold under a recharge type of its own; the others are gifts of one
    // subtype, told apart by the card's type.
    if (this.type === PRIVILEGE_TYPE.MONTHCARD) RechargeUtil.buyFirst(RechargeType.MONTH_CARD);
    else RechargeUtil.buyGift(GiftSubType.PRIVILEGE, this.type);
  }

  private claim(): void {
    // Cards without a claim step have nothing to request. For the rest `PrivilegeController` hears
    // the event and sends the message.
    if (!PrivilegeManager.getInstance().isActiveByRec(this.type)) return;
    GameDispatcher.getInstance().emit(EventName.REQ_REC_PRIVILEGE, { type: this.type });
  }
}
