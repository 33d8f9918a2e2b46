/*
 * Builds a header, an optional strip of targets and a list, and fills them from the copy's manager
 * at each draw. The manager holds the sum and the tiers; `claimOf` turns a tier into the record
 * that a list cell shows, with its amounts already in gold. A press on a cell goes out as the
 * copy's claim event on the manager's channel, so the page itself sends nothing to the server.
 * What differs between activities comes from `copy.look`.
 */
import { forCopy } from '#core/lib/forCopy';
import { Image } from '#core/lib/Image';
import { MoneyType } from '#protocol';
import { ZorScroller } from '#ui/base/ZorScroller';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import { Label } from '#ui/widgets/Label';
import type { Claim } from '#welfare/shared/ClaimRow';
import { TIME_LEFT } from '../activityTexts';
import { TargetStrip } from './TargetStrip';
import type { TierBaseManager } from './TierBaseManager';
import { TierPageBase } from './TierPageBase';
import type { TierCopy } from './TierRow';
import { TotalPayItem } from './TotalPayItem';
import type { TotalPayVo } from './TotalPayVo';
import { ownWord, word } from './tierTexts';

/**
 * Recharge of 12800 hundredths shows as 1280 gold.
 */
const HUNDREDTHS_A_GOLD = 10;

/** The page of an activity with tiers: the sum and the time left in the header, and the tiers below. */
export class TotalPayPanel extends TierPageBase<{ id: number }> {
  declare readonly copy: TierCopy;
  private sum: Label;
  private icon: Image;
  private strip: TargetStrip | undefined;

  protected get manager(): TierBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected get claims(): Claim[] {
    return this.manager.getList().map((tier) => this.claimOf(tier));
  }

  protected override configUI(): void {
    super.configUI();
    const { look } = this.copy;
    if (look.hasStrip) this.strip = this.add(new TargetStrip(), { x: 46, y: 131 });
    this.addCaption(ownWord('thisTime'), 222);
    this.add(new CountdownLabel(() => this.manager.remainTime, TIME_LEFT), { x: 215, y: 222 });
    this.addCaption(ownWord(look.sum), 255);
    this.sum = this.add(new Label(), { x: 165, y: 255, size: 24 }).set(Label.OUTLINED);
    // It gets no x here, because its place depends on the width of the sum, which `draw` sets.
    this.icon = this.add(new Image(MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN)), { y: 242 });
    this.addRechargeButton(727, 218);
    if (look.hasHelp) this.addHelpButton(() => word('consumeHelp'));
    const list = new ZorScroller(forCopy(TotalPayItem, this.copy), TotalPayItem.SIZE.width, 372, 0, 4);
    this.list = this.add(list, { x: 27, y: 290 });
  }

  protected override draw(): void {
    const { sum } = this.manager;
    this.sum.text = String(this.inGold(sum));
    // Must follow the new text: the width is that of the text now shown, and the icon stands right
    // behind it.
    this.icon.x = this.sum.x + this.sum.width;
    this.drawStrip();
    super.draw();
  }

  private addCaption(text: string, y: number): void {
    this.add(new Label(text), { x: 46, y, size: 24 }).set(Label.OUTLINED);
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
      // The check runs at the press, not when the cell is drawn, since the activity can end while
      // the page is open.
      onClaim: () => this.whileRunning(() => manager.channel.emit(this.copy.events.claim, { id: tier.id })),
    };
  }

  /** Recharge is shown as the gold that it buys. */
  private inGold(amount: number): number {
    // Rounds down, so 12805 gives 1280. The sum and the targets must both pass through here, or
    // the progress would compare two units.
    return this.copy.look.sum === 'spentTotal' ? amount : Math.floor(amount / HUNDREDTHS_A_GOLD);
  }
}
