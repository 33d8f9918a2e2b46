import { Debug } from '#core/app/Debug';
import { GameManager } from '#core/app/GameManager';
import { log } from '#core/lib/log';
import { eventType } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { type M_KAIFU_WAR_DATA, ReceiveState } from '#protocol';
import { HubFlagManagerBase } from '../HubFlagManagerBase';
import type { WarBonusRow } from './KaifuCountryWarRow';
import { KaifuCountryWarVo } from './KaifuCountryWarVo';

/** The pages of the activity's window. */
export const WAR_BONUS_PAGE = { BONUS: 0, TASKS: 1 } as const;

/** The kill tasks of a copy, and whether it runs: while one does, fights in the country war cost half the food. */
export class KaifuCountryWarBaseManager extends HubFlagManagerBase {
  static readonly EVENT_DATA_UPDATE = eventType('EVENT_DATA_UPDATE');
  /** The player claims the task of this id. */
  static readonly SEND_KAIFU_COUNTRYWAR_AWARD = eventType<number>('SEND_KAIFU_COUNTRYWAR_AWARD');

  declare readonly copy: WarBonusRow;
  /** In server seconds. */
  endTime = 0;
  /** By id; the first message tells them, for good. */
  kaifuCountryWarData: ReadonlyMap<number, KaifuCountryWarVo> | undefined;
  /** In display order. */
  kaifuCountryWarList: readonly KaifuCountryWarVo[] = [];

  get isOpen(): boolean {
    return this.remainTime > 0 && FunctionOpenManager.getInstance().isOpen(this.copy.funcOpenId);
  }

  /** In seconds; NaN until the server's time is known. */
  get remainTime(): number {
    return this.endTime - GameManager.getInstance().clientTime;
  }

  get hasAward(): boolean {
    return this.kaifuCountryWarList.some(({ receiveState }) => receiveState === ReceiveState.CanReceive);
  }

  parseDataMsg({ endTime, kaifuWarCfg, kaifuWarState }: M_KAIFU_WAR_DATA): void {
    this.endTime = endTime;
    this.kaifuCountryWarData ??= new Map(
      kaifuWarCfg.map((record) => [record.id.value, new KaifuCountryWarVo().parseData(record)]),
    );
    for (const record of kaifuWarState) {
      const task = this.kaifuCountryWarData.get(record.id.value);
      if (task) task.updateData(record);
      else if (Debug.IS_DEBUG) log.error(this.copy.unknownTask() + record.id.value);
    }
    this.kaifuCountryWarList = [...this.kaifuCountryWarData.values()].sort(KaifuCountryWarVo.compare);
    this.setFlag(WAR_BONUS_PAGE.TASKS, this.hasAward);
    this.emit(KaifuCountryWarBaseManager.EVENT_DATA_UPDATE);
  }
}
