import { EventName } from '#core/app/EventName';
import type { PrepFightOpening } from '#core/app/events/battle';
import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import { PrepFightBaseController } from '../../PrepFightBaseController';
import { PreFightWorldBossManager } from './PreFightWorldBossManager';
import { PreFightWorldBossPanel } from './PreFightWorldBossPanel';

/** Runs the army selection of the world boss, and has every change sent to the server. */
export class PreFightWorldBossController extends PrepFightBaseController<
  PreFightWorldBossManager,
  PreFightWorldBossPanel
> {
  constructor() {
    super(PreFightWorldBossManager.getInstance(), PreFightWorldBossPanel);
  }

  static getInstance(): PreFightWorldBossController {
    return singleton(PreFightWorldBossController);
  }

  protected override listNotification(): void {
    super.listNotification();
    // The army on the screen would not be the one that fights, if a change went with the connection.
    hearReconnect(() => this.gPanel?.isPop && this.sendArmy(), this);
  }

  protected override openPrepFightPanel({ cityId = 0, isChallengeAfterClose = false }: PrepFightOpening): void {
    this.gMgr.currCity = cityId;
    this.openPanel();
    this.gPanel?.setFlag(isChallengeAfterClose);
  }

  protected override onSelectMasterChangeHandler(generalId: number, state: number): void {
    super.onSelectMasterChangeHandler(generalId, state);
    this.sendArmy();
  }

  private sendArmy(): void {
    this.dispatcher.emit(EventName.REQ_BOSS_MASTER_SELECT, { masterTidList: [...this.gMgr.getSeletedList()] });
  }
}
