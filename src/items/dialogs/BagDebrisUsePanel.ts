/*
 * Narrows the count dialog of `BagUsePanel` to multiples of the item's compose count. Button taps
 * and knob drags alike end in `onCountChangeHandler`, which clamps and rounds, so the other
 * handlers may ask for values out of range.
 */
import { Message } from '#ui/base/Message';
import { PropsManager } from '../PropsManager';
import type { PropsVo } from '../PropsVo';
import { BagUsePanel } from '../shared/BagUsePanel';
import { word } from './dialogTexts';

/** Asks how much debris to compose; the count moves in whole compositions. */
export class BagDebrisUsePanel extends BagUsePanel {
  private get composeCount(): number {
    // A missing or zero count becomes 1, which keeps the remainder below defined.
    return PropsManager.getInstance().getPropsComposeBaseVo(this.item.tid)?.count || 1;
  }

  override setData(item: PropsVo): void {
    super.setData(item);
    // Replaces the full stack chosen by the base class with one composition, or 0 if the stack is
    // smaller.
    this.setCount(this.composeCount);
  }

  protected override onCountChangeHandler(): void {
    const count = Math.max(Math.min(this.slider.value, this.maxCount), 0);
    // With 95 held and 40 per composition, a raw 95 becomes 95 - 15 = 80.
    this.slider.value = count - (count % this.composeCount);
    super.onCountChangeHandler();
  }

  protected override onClickMinBtnHandler(): void {
    this.setCount(this.slider.value - this.composeCount);
  }

  protected override onClickMaxBtnHandler(): void {
    const next = this.slider.value + this.composeCount;
    if (next <= this.maxCount) this.setCount(next);
    else if (this.slider.value < this.maxCount) Message.show(word('restTooFew'));
  }

  protected override onClickBtnHandler(): void {
    if (this.slider.value >= this.composeCount) super.onClickBtnHandler();
    else Message.show(word('needsDebris', this.composeCount));
  }
}
