import type { ReplyMessage } from '#core/codec/index';
import { M_SYS_HINT } from '#protocol';
import type { Account } from './Account';
import type { Clock } from './Clock';
import type { Random } from './Random';
import type { Sample } from './samples';

const HINT_WHITE = 1;

/** A role: who it is and how to reach it. What a feature keeps about it lies in that feature's `slice`. */
export class Player {
  readonly sample: Sample;
  readonly clock: Clock;
  readonly random: Random;
  /** For this role the server opened on the day it was made, so the activities of the first days are on. */
  readonly openDate: number;

  constructor(
    readonly account: Account,
    /** 64 bits, as decimal text. */
    readonly id: string,
    public name: string,
    readonly job: number,
  ) {
    this.sample = account.sample;
    this.clock = account.clock;
    this.random = account.random;
    this.openDate = account.clock.startOfDay;
  }

  /** The sample that owns much and has come far; all others start from nothing. */
  get isRich(): boolean {
    return this.sample === 'rich';
  }

  /** Lost while the player is away: the next login pushes the state as it then is. */
  send(message: ReplyMessage): void {
    const { connection } = this.account;
    if (connection?.player === this) connection.send(message);
  }

  /** Floats a text of the language table: how a request is refused whose reply has no result. */
  hint(langId: number, ...params: string[]): void {
    this.send(M_SYS_HINT.of({ langId, color: HINT_WHITE, params }));
  }
}
