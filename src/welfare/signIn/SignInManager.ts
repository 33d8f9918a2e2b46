import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import type { PropsVo } from '#items/PropsVo';
import type { M_WELFARE_SIGN, M_WELFARE_SIGN_AWARD, M_WELFARE_SIGN_INFO } from '#protocol';
import { WELFAREYPE } from '../window/WelfareConst';
import { WelfareManager } from '../window/WelfareManager';
import { SignInAwardConfigVo } from './SignInAwardConfigVo';
import { SignInConfigVo } from './SignInConfigVo';
import { SignAwardState, SignState } from './SignInConst';

/** How many days the player has signed, and what he may take now. It keeps no calendar: the count tells the next day. */
export class SignInManager {
  signInTimes = 0;
  isCanSign = false;
  /** The last signed day may be taken again, given its VIP level. */
  isCanDouble = false;
  /** The claimed tiers, each by its `times`. */
  recAwardList: number[] = [];

  private days: readonly SignInConfigVo[] = [];
  private tiers: readonly SignInAwardConfigVo[] = [];

  static getInstance(): SignInManager {
    return singleton(SignInManager);
  }

  /** How many tiers are reached, claimed or not. */
  get achieveAwardNum(): number {
    return this.tiers.filter(({ times }) => times <= this.signInTimes).length;
  }

  /** How far the count has come along the tiers: 0 up to the first, 1 at the second, 1.5 half-way on to the third. */
  get tierProgress(): number {
    const index = this.achieveAwardNum - 1;
    const [last, next] = [this.tiers[index], this.tiers[index + 1]];
    if (!last) return 0;
    return next ? index + (this.signInTimes - last.times) / (next.times - last.times) : index;
  }

  parseSignInConfig(table: unknown): void {
    this.days = [...mapTable(table, (key, row) => new SignInConfigVo().setSata(key, row)).values()];
  }

  parseSignInAwardConfig(table: unknown): void {
    this.tiers = [...mapTable(table, (key, row) => new SignInAwardConfigVo().setSata(key, row)).values()];
  }

  getSignInCfg(): readonly SignInConfigVo[] {
    return this.days;
  }

  getSignInAwardCfg(): readonly SignInAwardConfigVo[] {
    return this.tiers;
  }

  getAwardListByTimes(times: number): PropsVo[] {
    return this.tiers.findLast((tier) => tier.times === times)?.awardList ?? [];
  }

  /** At most one day can be signed: the next, or the last again for its double. */
  getDayState({ times, vipLvl }: SignInConfigVo): SignState {
    const mayDouble = this.isCanDouble && RoleManager.getInstance().roleInfo.playerVipLvl >= vipLvl;
    const isDue = this.isCanSign ? times === this.signInTimes + 1 : mayDouble && times === this.signInTimes;
    if (isDue) return SignState.CanSign;
    return times <= this.signInTimes ? SignState.HasSign : SignState.NoAchieve;
  }

  getTierState({ times }: SignInAwardConfigVo): SignAwardState {
    if (this.signInTimes < times) return SignAwardState.NoAchieve;
    return this.recAwardList.includes(times) ? SignAwardState.HasRec : SignAwardState.CanRec;
  }

  updateSignInInfo({ signTimes, isSign, isDouble, hasSignAward }: M_WELFARE_SIGN_INFO): void {
    this.signInTimes = signTimes.value;
    this.isCanSign = isSign.value === 1 && this.signInTimes < this.days.length;
    this.isCanDouble = isDouble.value === 1;
    this.recAwardList = hasSignAward.map((times) => times.value);
    GameDispatcher.getInstance().emit(EventName.UPDATE_SIGNIN_DATA);
    this.checkBubble();
  }

  /** What may be signed changes only with the next info. */
  updateSignInBack({ signTimes }: M_WELFARE_SIGN): void {
    this.signInTimes = signTimes.value;
    this.checkBubble();
  }

  updateSignInAward({ signAwardTimes }: M_WELFARE_SIGN_AWARD): void {
    const times = signAwardTimes.value;
    if (!this.recAwardList.includes(times)) this.recAwardList.push(times);
    GameDispatcher.getInstance().emit(EventName.UPDATE_SIGNIN_AWARD_RESULT, { times });
    this.checkBubble();
  }

  /** A double lights the dot whatever the VIP level. */
  checkBubble(): boolean {
    const hasTier = this.tiers.some((tier) => this.getTierState(tier) === SignAwardState.CanRec);
    const flag = this.isCanSign || this.isCanDouble || hasTier;
    WelfareManager.getInstance().setFlag(WELFAREYPE.SIGN_IN, flag);
    return flag;
  }
}
