import type { BossPanelData } from './BossPanelData';

/** What the boss screen is about. */
export enum ChallengeState {
  /** The event is not running. */
  ActClose,
  /** The next boss is still to come. */
  NotStart,
  /** No further boss comes. */
  BossOver,
  /** The player may challenge. */
  Start,
  /** His cool-down runs. */
  Revive,
  /** A challenge has ended, and its result is on its way. */
  Challenging,
  /** The cool-down should be over, which the server has still to say. */
  WaitReq,
}

export function challengeStateOf(record: BossPanelData, isChallenging: boolean): ChallengeState {
  if (!record.iconIsOpen) return ChallengeState.ActClose;
  if (!record.bossIsOpen) return record.nextRefreshTime === 0 ? ChallengeState.BossOver : ChallengeState.NotStart;
  // Without the server's clock nothing remains of any time.
  if (!record.isCanChallenge && !(record.challengeRemainTime > 0)) return ChallengeState.WaitReq;
  if (isChallenging) return ChallengeState.Challenging;
  return record.isCanChallenge ? ChallengeState.Start : ChallengeState.Revive;
}
