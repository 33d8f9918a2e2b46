import { GameManager } from '#core/app/GameManager';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import type { PropsVo } from '#items/PropsVo';
import type { M_ONLINE_PANEL } from '#protocol';
import { AwardUtil } from '../shared/AwardUtil';

/** The chain of packs for staying online, and how far the player has come in it. */
export class OnlineAwardManager {
  /** The server second from which the current step can be claimed. */
  time = 0;
  /** The current step; 0 when none is left. */
  awardId = 0;
  private steps = new Map<number, { award: AwardEntry[] }>();

  static getInstance(): OnlineAwardManager {
    return singleton(OnlineAwardManager);
  }

  parseConfigData(table: unknown): void {
    this.steps = readTable(table, { award: readAwards });
  }

  /** New records at each call. */
  getAwardList(step: number): PropsVo[] {
    return AwardUtil.toItems(this.steps.get(step)?.award ?? []);
  }

  updateOnlineAward({ awardTime, onlineStep }: M_ONLINE_PANEL): void {
    this.time = awardTime;
    this.awardId = onlineStep.value;
  }

  /** The time has come. */
  checkBubble(): boolean {
    return GameManager.getInstance().clientTime >= this.time;
  }
}
