import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { AwardPackageManager } from '#core/role/AwardPackageManager';
import type { AwardEntry } from '#core/role/AwardPackageVo';
import { RoleManager } from '#core/role/RoleManager';
import type { M_VIP_COST_GIFT, M_VIP_FREE_GIFT, M_VIP_INFO } from '#protocol';
import { VIP_ROW, VipConfigVo } from './VipConfigVo';
import { VipGiftType } from './VipConst';

/** Above every level, so that nothing counts as claimable without a table. */
const NO_LEVEL = 9999;

/** The VIP levels, what they allow, and which of their gifts the player has had. */
export class VipManager {
  /** Up to this level everyone may look ahead; from here on, one level only. */
  static readonly MAX_VIP_LV = 11;

  minVipLvl = NO_LEVEL;
  /** The free gifts that wait, as last counted. */
  redNum = 0;

  private levels = new Map<number, VipConfigVo>();
  private topLvl = 0;
  private readonly claimed = new Set<number>();
  private readonly bought = new Set<number>();

  static getInstance(): VipManager {
    return singleton(VipManager);
  }

  /** The highest level that the player is shown. */
  get maxVipLvl(): number {
    const level = role().playerVipLvl;
    return level < VipManager.MAX_VIP_LV ? VipManager.MAX_VIP_LV : Math.min(level + 1, this.topLvl);
  }

  parseConfigData(table: unknown): void {
    const rows = [...readTable(table, VIP_ROW)];
    this.levels = new Map(rows.map(([level, row]) => [level, new VipConfigVo().setData(level, row)]));
    this.minVipLvl = Math.min(NO_LEVEL, ...this.levels.keys());
    this.topLvl = Math.max(0, ...this.levels.keys());
  }

  getVipVoByLvl(level: number): VipConfigVo | undefined {
    return this.levels.get(level);
  }

  /** What the player's level adds to the count that a key of `VipConst` names. */
  getPowerNumByCurrentLvl(key: number): number {
    return this.getVipVoByLvl(role().playerVipLvl)?.powerDic.get(key)?.value ?? 0;
  }

  getPowerOpenByCurrentLvl(key: number): boolean {
    return this.getVipVoByLvl(role().playerVipLvl)?.powerDic.has(key) ?? false;
  }

  /** Empty for a package that does not exist. */
  getAwardByGiftId(giftId: number): readonly AwardEntry[] {
    return AwardPackageManager.getInstance().getAwardList(giftId);
  }

  /** The player's experience beyond what that level takes. */
  getCurExpByVipLvl(level: number): number {
    return role().playerVipExp - this.thresholdOf(level);
  }

  /** -1 when either level is above `maxVipLvl`. */
  getNeedExpByVipLvl(from: number, to: number): number {
    return Math.max(from, to) > this.maxVipLvl ? -1 : this.thresholdOf(to) - this.thresholdOf(from);
  }

  judgeGiftIsBuy(type: VipGiftType, level: number): boolean {
    return (type === VipGiftType.CostGift ? this.bought : this.claimed).has(level);
  }

  /** Whether a free gift waits below this level. */
  checkPreviousBubble(selected: number): boolean {
    return this.unclaimedLevels().some((level) => level < selected);
  }

  checkNextBubble(selected: number): boolean {
    return this.unclaimedLevels().some((level) => level > selected);
  }

  checkShowVipBubble(): void {
    const level = role().playerVipLvl;
    const { size } = this.claimed;
    this.redNum = size <= level ? Math.max(level - this.minVipLvl + 1 - size, 0) : 0;
    GameDispatcher.getInstance().emit(EventName.UPDATE_VIP_BUBBLE, { num: this.redNum });
  }

  updateVipInfo({ vipLv, vipExp, freeGift, costGift }: M_VIP_INFO): void {
    // The lists first: an open window redraws when the level changes.
    for (const { value } of freeGift) this.claimed.add(value);
    for (const { value } of costGift) this.bought.add(value);
    role().playerVipLvl = vipLv.value;
    role().playerVipExp = vipExp;
    this.checkShowVipBubble();
  }

  updateHasRecFreeGiftList({ vipLv }: M_VIP_FREE_GIFT): void {
    this.claimed.add(vipLv.value);
    this.checkShowVipBubble();
    GameDispatcher.getInstance().emit(EventName.UPDATE_BUY_FREE_GIFT, { vipLvl: vipLv.value });
  }

  updateHasBuyCostGiftList({ vipLv }: M_VIP_COST_GIFT): void {
    this.bought.add(vipLv.value);
    this.checkShowVipBubble();
    GameDispatcher.getInstance().emit(EventName.UPDATE_BUY_COST_GIFT, { vipLvl: vipLv.value });
  }

  private thresholdOf(level: number): number {
    return this.getVipVoByLvl(level)?.exp ?? 0;
  }

  private unclaimedLevels(): number[] {
    const length = role().playerVipLvl - this.minVipLvl + 1;
    return Array.from({ length }, (_, index) => this.minVipLvl + index).filter((level) => !this.claimed.has(level));
  }
}

const role = () => RoleManager.getInstance().roleInfo;
