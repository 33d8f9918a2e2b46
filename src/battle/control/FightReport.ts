import { Timer } from '#core/lib/Timer';
import { SocketProxy } from '#core/net/SocketProxy';
import { C_BATTLE_ROUND_CALC } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { FightManager } from '../FightManager';
import type { LivethingVo } from '../field/LivethingVo';
import { SceneManager } from '../SceneManager';
import { word } from './controlTexts';

const MOST_SENDS = 9;
/** One second, in ticks of `Timer`. */
const RESEND_TICKS = 2;

const leftOf = (general: LivethingVo | undefined, count: number) => ({
  hp: Math.ceil(general?.hp ?? 0),
  mp: Math.floor(general?.mp ?? 0),
  count,
});

/** Tells the server how a round ended, every second until it answers. */
export class FightReport {
  private readonly socket = SocketProxy.getInstance();
  private gWinner = 0;
  private gSendFightResultCount = 0;
  private isUnanswered = false;

  constructor(private readonly giveUp: () => void) {}

  start(winner: number): void {
    this.gWinner = winner;
    this.gSendFightResultCount = 0;
    this.isUnanswered = true;
    Timer.add(RESEND_TICKS, 0, this, this.sendFightResultToSrv);
    this.sendFightResultToSrv();
  }

  stop(): void {
    this.isUnanswered = false;
    Timer.remove(this, this.sendFightResultToSrv);
  }

  private sendFightResultToSrv(): void {
    if (this.gSendFightResultCount >= MOST_SENDS) {
      Timer.remove(this, this.sendFightResultToSrv);
      Alert.ask({ text: word('reportUnanswered'), onOk: () => this.fightResultFailt() });
    } else if (this.socket.connected) {
      this.gSendFightResultCount++;
      this.socket.send(this.makeReport());
    }
  }

  /** The answer may have come while the alert stood: then the battle goes on by it. */
  private fightResultFailt(): void {
    if (this.isUnanswered) this.giveUp();
  }

  private makeReport(): C_BATTLE_ROUND_CALC {
    const { cityType, cityId, startTime, firstAttackTime } = FightManager.getInstance();
    const scene = SceneManager.getInstance();
    return C_BATTLE_ROUND_CALC.of({
      cityType,
      cityId,
      time: startTime,
      skillProcList: [],
      cmdProcList: [],
      firstAttTime: firstAttackTime,
      attBasic: leftOf(scene.attackerMaster, scene.realAttackerSoldierNum),
      defBasic: leftOf(scene.defenseMaster, scene.realDefenseSoldierNum),
      result: this.gWinner,
    });
  }
}
