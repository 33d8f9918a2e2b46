/*
 * Leads a confirmed army through three gates before the attack is sent: someone is chosen, the
 * player agrees to the march at its food cost, and the food suffices.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { PrepFightSandTableManager } from './PrepFightSandTableManager';
import { SandPanel } from './SandPanel';

/** The army selection for an attack on the sand table; closing it gives the attack up. */
export class PrepFightSandTablePanel extends SandPanel<PrepFightSandTableManager> {
  override onClickCloseHandler(): void {
    super.onClickCloseHandler();
    GameDispatcher.getInstance().emit(EventName.SEND_GIVE_UP_ATTACK);
  }

  protected override onFightTapHandler(): void {
    if (this.checkChosen()) this.ask('askMarch', () => this.sendBuildAtt(), this.gMgr.costFood);
  }

  private sendBuildAtt(): void {
    // Checked after the yes, so it counts the food there is at that moment. A failed check sends
    // nothing and leaves the panel open.
    if (!this.checkFood()) return;
    const { currCity: cityId, currPath: path } = this.gMgr;
    GameDispatcher.getInstance().emit(EventName.SEND_BUILD_ATTACK, { cityId, path });
    this.close();
  }
}
