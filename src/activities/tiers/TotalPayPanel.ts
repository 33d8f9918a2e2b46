import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { forCopy } from '#core/lib/forCopy';
import { Image } from '#core/lib/Image';
import type { GameTouch } from '#engine';
import { MoneyType } from '#protocol';
import { Message } from '#ui/base/Message';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { Claim } from '#welfare/shared/ClaimRow';
import { TIME_LEFT, word } from '../activityTexts';
import { HubPageBase } from '../HubPageBase';
import { TargetStrip } from './TargetStrip';
import type { TierBaseManager } from './TierBaseManager';
import type { TierCopy } from './TierRow';
import { TotalPayItem } from './TotalPayItem';
import type { TotalPayVo } from './TotalPayVo';
import { ownWord, word as tierWord } from './tierTexts';

const HUNDREDTHS_A_GOLD = 10;

/** The page of an activity with tiers: the sum and the time left in the header, and the tiers below. */
export class TotalPayPanel extends HubPageBase {
  declare readonly copy: TierCopy;
  private sum: Label;
  private icon: Image;
  private strip: TargetStrip | undefined;
  private list: ZorScroller<TotalPayItem>;

  private get manager(): TierBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected override configUI(): void {
    super.configUI();
    const { look } = this.copy;
    if (look.hasStrip) this.strip = this.add(new TargetStrip(), { x: 46, y: 131 });
    this.addCaption(ownWord('thisTime'), 222);
    this.add(new CountdownLabel(() => this.manager.remainTime, TIME_LEFT), { x: 215, y: 222 });
    this.addCaption(ownWord(look.sum), 255);
    this.sum = this.add(new Label(), { x: 165, y: 255, size: 24 }).set(Label.OUTLINED);
    this.icon = this.add(new Image(MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN)), { y: 242 });
    this.onTap(this.add(new SimpleButton('activitySkin_json.btn_recharge_png'), { x: 727, y: 218 }), this.pay);
    if (look.hasHelp) this.onTap(this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 840, y: 70 }), this.help);
    const list = new ZorScroller(forCopy(TotalPayItem, this.copy), TotalPayItem.SIZE.width, 372, 0, 4);
    this.list = this.add(list, { x: 27, y: 290 });
  }

  protected override active(): void {
    const { channel } = this.manager;
    const { update, award } = this.copy.events;
    this.listen(channel, update, this.draw);
    this.listen(channel, award, this.draw);
    this.draw();
    this.list.scrollV = 0;
  }

  private addCaption(text: string, y: number): void {
    this.add(new Label(text), { x: 46, y, size: 24 }).set(Label.OUTLINED);
  }

  private draw(): void {
    const { sum } = this.manager;
    this.sum.text = String(this.inGold(sum));
    this.icon.x = this.sum.x + this.sum.width;
    this.drawStrip();
    this.list.replaceAllDataProvider(this.manager.getList().map((tier) => this.claimOf(tier)));
  }

  private drawStrip(): void {
    const { sum, tiers } = this.manager;
    const targets = tiers.map(({ targetMoney }) => this.inGold(targetMoney));
    this.strip?.show(targets, this.inGold(sum), this.copy.look.badgeDrop);
  }

  private claimOf(tier: TotalPayVo): Claim {
    const { manager } = this;
    return {
      caption: '',
      awards: tier.awardList,
      state: manager.stateOf(tier),
      progress: { current: this.inGold(manager.sum), total: this.inGold(tier.targetMoney) },
      onClaim: () => this.whileRunning(() => manager.channel.emit(this.copy.events.claim, { id: tier.id })),
    };
  }

  /** Recharge is shown as the gold that it buys. */
  private inGold(amount: number): number {
    return this.copy.look.sum === 'spentTotal' ? amount : Math.floor(amount / HUNDREDTHS_A_GOLD);
  }

  private whileRunning(act: () => void): void {
    if (this.manager.isOpen) act();
    else Message.show(word('hasEnded'));
  }

  private pay(): void {
    this.whileRunning(() => GameDispatcher.getInstance().emit(EventName.OPEN_RECHARGE_PANEL));
  }

  private help(touch: GameTouch): void {
    touch.stopPropagation();
    RequestTipBaseView.setContent(tierWord('consumeHelp'), 855, 90);
  }
}
