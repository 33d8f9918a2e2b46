import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SurrenderChoice } from '#protocol';

/** What leaving the surrender screen early does: it releases the rest, after the question that every release gets. */
export class SurrenderAlert {
  static show(ids: number[]): void {
    GameDispatcher.getInstance().emit(EventName.SURRENDER, { ids, type: SurrenderChoice.RELEASE });
  }
}
