import type { M_BATTLE_CALC } from '#protocol';
import type { PopPanel } from '#ui/base/PopPanel';

/** A view of a battle's result. It raises `FightWinBasePanel.EVENT_CLOSE` once it has closed. */
export interface IFightResult extends PopPanel {
  show(message: M_BATTLE_CALC): void;
}
