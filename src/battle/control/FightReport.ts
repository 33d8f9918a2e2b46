import { Timer } from '#core/lib/Timer';
import { SocketProxy } from '#core/net/SocketProxy';
import { C_BATTLE_ROUND_CALC } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { FightManager } from '../FightManager';
import type { LivethingVo } from '../field/LivethingVo';
import { SceneManager } from '../SceneManager';
import { word } from './controlTexts';

const MOST_SENDS = 9;

const leftOf = (general: LivethingVo | undefined, count: number) => ({
  hp: Math.ceil(general?.hp ?? 0),
  mp: Math.floor(general?.mp ?? 0),
  count,
});

/** Tells the server how a round ended, every second until it answers, and again when the next round is lost. */
export class FightReport {
  private readonly socket = SocketProxy.getInstance();
  private report: C_BATTLE_ROUND_CALC | undefined;
  private gSendFightResultCount = 0;
  private isUnanswered = false;
  /** The server has closed the round, and neither the next one nor the result has come. */
  private isNextDue = false;

  constructor(private readonly giveUp: () => void) {}

  start(winner: number): void {
    this.report = this.makeReport(winner);
    this.sendUntilAnswered();
  }

  stop(): void {
    this.isUnanswered = this.isNextDue = false;
    Timer.remove(this, this.sendFightResultToSrv);
  }

  awaitNext(): void {
    this.isNextDue = true;
  }

  /** After a lost connection. The field is gone by then, so the report goes out as it was. */
  repeat(): void {
    if (this.isNextDue) this.sendUntilAnswered();
  }

  private sendUntilAnswered(): void {
    this.gSendFightResultCount = 0;
    this.isUnanswered = true;
    this.isNextDue = false;
    Timer.add(Timer.SECOND, 0, this, this.sendFightResultToSrv);
    this.sendFightResultToSrv();
  }

  private sendFightResultToSrv(): void {
    if (this.gSendFightResultCount >= MOST_SENDS) {
      Timer.remove(this, this.sendFightResultToSrv);
      Alert.ask({ text: word('reportUnanswered'), onOk: () => this.fightResultFailt() });
    } else if (this.socket.connected) {
      this.gSendFightResultCount++;
      if (this.report) this.socket.send(this.report);
    }
  }

  /** The answer may have come while the alert stood: then the battle goes on by it. */
  private fightResultFailt(): void {
    if (this.isUnanswered) this.giveUp();
  }

  private makeReport(winner: number): C_BATTLE_ROUND_CALC {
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
      result: winner,
    });
  }
}
