import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { M_UPDATE_PLAYER_TOTEM } from '#protocol';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { MASTER_LINK_TYPE } from '../link/MasterLinkConst';
import { MasterLinkManager } from '../link/MasterLinkManager';
import { TotemConfigVo } from './TotemConfigVo';

/** The account's totem: its table, whether it is unlocked, and its star. */
export class TotemManager extends Emitter {
  static readonly REQ_TOTEM_DATA = eventType('REQ_TOTEM_DATA');
  static readonly REQ_TOTEM_UP = eventType('REQ_TOTEM_UP');
  /** After every message, before the star is taken from it. */
  static readonly UPDATE_TOTEM_STATE = eventType('UPDATE_TOTEM_STATE');
  static readonly UPDATE_TOTEM = eventType<{ isStarUp: boolean }>('UPDATE_TOTEM');
  static readonly OPEN_TOTEM_SUC_PANEL = eventType('OPEN_TOTEM_SUC_PANEL');

  /** A `TotemState`; none before the first message. */
  state: number | undefined;
  private gCurStar = -1;
  private gTotemDic = new Map<number, TotemConfigVo>();

  static getInstance(): TotemManager {
    return singleton(TotemManager);
  }

  /** -1 before the first message. */
  get curTotemStar(): number {
    return this.gCurStar;
  }

  parseConfigData(table: unknown): void {
    this.gTotemDic = mapTable(table, (star, row) => new TotemConfigVo(star, row));
  }

  getTotemConfigVo(star: number): TotemConfigVo | undefined {
    return this.gTotemDic.get(star);
  }

  /** By ascending star. */
  getTotemConfigList(): TotemConfigVo[] {
    return [...this.gTotemDic.values()];
  }

  updateMsg({ status, step }: M_UPDATE_PLAYER_TOTEM): void {
    this.state = status.value;
    this.emit(TotemManager.UPDATE_TOTEM_STATE);
    // The first star comes with the unlocking.
    const isStarUp = this.gCurStar >= 1 && step > this.gCurStar;
    this.gCurStar = step;
    this.emit(TotemManager.UPDATE_TOTEM, { isStarUp });
    if (isStarUp) this.emit(TotemManager.OPEN_TOTEM_SUC_PANEL);
    this.checkCanStep();
  }

  /** Whether the next star can be paid; also sets the red dot. */
  checkCanStep(): boolean {
    const next = this.gCurStar >= 0 ? this.getTotemConfigVo(this.gCurStar + 1) : undefined;
    const canStep = next !== undefined && MoneyUtil.getMoneyCountByTid(next.consumeTid) >= next.consumeCount;
    MasterLinkManager.getInstance().setFlag(MASTER_LINK_TYPE.TOTEM, canStep);
    return canStep;
  }
}
