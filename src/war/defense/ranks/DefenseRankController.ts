/*
 * Shows the single DefenseRankPanel whenever OPEN_DEFENSE_RANK_PANEL is emitted.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { DefenseRankPanel } from './DefenseRankPanel';

/** Opens the rankings of the city defense, on the countries. */
export class DefenseRankController extends Controller {
  static getInstance(): DefenseRankController {
    return singleton(DefenseRankController);
  }

  protected override listNotification(): void {
    // The panel is fetched inside the handler, so registering the listener does not build it.
    this.on(EventName.OPEN_DEFENSE_RANK_PANEL, () => singleton(DefenseRankPanel).showPanel());
  }
}
