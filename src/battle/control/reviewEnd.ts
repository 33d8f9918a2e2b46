import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PrepFightBattleConst } from '#protocol';
import { BiWuManager } from '#pvp/biwu/BiWuManager';

/** Brings the player back to the report from which a replay of this kind was started. */
export function reviewEnd(cityType: number): void {
  const bus = GameDispatcher.getInstance();
  if (cityType === PrepFightBattleConst.BATTLE_TYPE_BI_WU) {
    bus.emit(EventName.OPEN_BI_WU_PANEL);
    bus.emit(EventName.OPEN_BI_WU_LOG_PANEL);
    BiWuManager.getInstance().emit(BiWuManager.REQ_REPORT_MASTER);
  } else if (cityType === PrepFightBattleConst.BATTLE_TYPE_MELEE) bus.emit(EventName.OPEN_MELEE_REPORT);
}
