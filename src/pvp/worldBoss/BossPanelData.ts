import { GameManager } from '#core/app/GameManager';
import type { M_BOSS_PANEL_INFO } from '#protocol';

const OPEN = 1;

/** The player's view of the event. Times are server seconds; what remains is NaN until the server's clock is known. */
export class BossPanelData {
  bossId = 0;
  /** A boss is up and can be fought. */
  bossIsOpen = false;
  /** 0 while the event is not running. */
  startTime = 0;
  /** When the boss's time is over. */
  endTime = 0;
  /** When the cool-down ends; 0 without one. */
  nextChallengeTime = 0;
  /** How often the cool-down can still be bought off, and for how much gold. */
  leftReliveTimes = 0;
  buyGold = 0;
  /** When the next boss comes; 0 when none does. */
  nextRefreshTime = 0;
  /** Who felled the last boss; empty for nobody. */
  lastKillName = '';
  /** The army that the server holds: general ids in order. */
  fightMasterList: readonly number[] = [];
  adviserTid = 0;
  isCanChallenge = false;

  setData(message: M_BOSS_PANEL_INFO): this {
    this.bossId = message.tid;
    this.bossIsOpen = message.isOpen.value === OPEN;
    this.startTime = message.actOpenTime;
    this.endTime = message.endTime;
    this.nextChallengeTime = message.nextChallengeTime;
    this.leftReliveTimes = message.leftCostChallenge.value;
    this.buyGold = message.buyGold.value;
    this.nextRefreshTime = message.nextRefreshTime;
    this.lastKillName = message.lastKillName;
    this.fightMasterList = [...message.generalId];
    this.adviserTid = message.counsellorGeneralId;
    this.isCanChallenge = this.nextChallengeTime === 0;
    return this;
  }

  get iconIsOpen(): boolean {
    return this.startTime !== 0;
  }

  /** The event runs, but no boss is up. */
  get isBetweenBosses(): boolean {
    return this.iconIsOpen && !this.bossIsOpen;
  }

  get challengeRemainTime(): number {
    return this.nextChallengeTime - now();
  }

  get refreshRemainTime(): number {
    return this.nextRefreshTime - now();
  }

  get endReaminTimes(): number {
    return this.endTime - now();
  }

  get startRemainTimes(): number {
    return this.startTime - now();
  }
}

const now = () => GameManager.getInstance().clientTime;
