import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { type M_SEVEN_BOSS_PANEL, ReceiveState } from '#protocol';
import { SevenTargetConst } from '../SevenTargetConst';
import { SevenTargetManager } from '../SevenTargetManager';
import { SEVEN_TARGET_TYPE } from '../SevenTargetType';
import { SevenBossVo } from './SevenBossVo';

const { SEVEN_BOSS } = SEVEN_TARGET_TYPE;
/** Greater than any id: all are beaten. */
const NO_CHALLENGE = 9_999_999_999;

const rankOf = ({ state }: SevenBossVo) =>
  state === ReceiveState.CanReceive ? 0 : state === ReceiveState.HasReceive ? 2 : 1;

/** The bosses of the first seven days, which are fought in their order. */
export class SevenBossManager extends Emitter {
  /** The player claims the award of a boss. */
  static readonly REQ_REC_AWARD = eventType<{ id: number }>('REQ_REC_AWARD');
  static readonly OPEN_SEVEN_BOSS_INFO = eventType<SevenBossVo | undefined>('OPEN_SEVEN_BOSS_INFO');
  static readonly UPDATE_SEVEN_BOSS_PANEL = eventType('UPDATE_SEVEN_BOSS_PANEL');
  /** The award of a boss was granted. */
  static readonly UPDATE_SEVEN_BOSS_AWARD = eventType<{ id: number }>('UPDATE_SEVEN_BOSS_AWARD');

  /** In server seconds. */
  endTime = 0;
  /** By id. */
  sevenBossList: readonly SevenBossVo[] = [];
  /** The first boss that is not beaten. */
  curChallengeId = NO_CHALLENGE;

  static getInstance(): SevenBossManager {
    return singleton(SevenBossManager);
  }

  get isOpen(): boolean {
    return SevenTargetConst.checkIsOpen(SEVEN_BOSS);
  }

  /** In seconds; 0 while the function is closed. */
  get remainTime(): number {
    return this.isOpen ? this.endTime - GameManager.getInstance().clientTime : 0;
  }

  updatePanelData({ endTime, infoList }: M_SEVEN_BOSS_PANEL): void {
    this.endTime = endTime;
    this.sevenBossList = infoList.map((info) => new SevenBossVo().setData(info)).sort((a, b) => a.id - b.id);
    this.curChallengeId = this.sevenBossList.find(({ state }) => state === ReceiveState.UnReceive)?.id ?? NO_CHALLENGE;
    this.emit(SevenBossManager.UPDATE_SEVEN_BOSS_PANEL);
    GameDispatcher.getInstance().emit(EventName.UPDATE_KAIFU_SEVEN_TARGET);
    this.checkBubble();
  }

  recBackAward(id: number): void {
    const boss = this.getDataVoById(id);
    if (boss) boss.state = ReceiveState.HasReceive;
    this.emit(SevenBossManager.UPDATE_SEVEN_BOSS_AWARD, { id });
    this.checkBubble();
  }

  /** Whether an award can be claimed; the hub's tab gets its dot. */
  checkBubble(): boolean {
    const isDue = this.sevenBossList.some(({ state }) => state === ReceiveState.CanReceive);
    SevenTargetManager.getInstance().setFlag(SEVEN_BOSS, isDue);
    return isDue;
  }

  /** As they are shown: the claimable first, the claimed last. */
  getList(): SevenBossVo[] {
    return this.sevenBossList.toSorted((a, b) => rankOf(a) - rankOf(b) || a.id - b.id);
  }

  getDataVoById(bossId: number): SevenBossVo | undefined {
    return this.sevenBossList.find(({ id }) => id === bossId);
  }
}
