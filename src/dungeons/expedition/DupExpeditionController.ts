/*
 * Routes the expedition's events and messages to its panels. Showing a stage's defenders fills the
 * defence panel from the config and asks the server for their present state; the answer is then
 * written onto the same cells. The army selection opens from an event too, for the manager's
 * current stage. The base controller's own listeners and handlers are kept through the super
 * calls.
 */
import { PrepFightBaseController } from '#battle/prebattle/PrepFightBaseController';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { C_DUP_EXPEDITION_INFO, M_DUP_EXPEDITION_INFO } from '#protocol';
import { dupGuides } from '../guides/dupGuides';
import { hearRecords } from '../main/hearRecords';
import { DupExpeditionDefensePanel } from './DupExpeditionDefensePanel';
import type { DupExpeditionListBaseVo } from './DupExpeditionListBaseVo';
import { DupExpeditionManager } from './DupExpeditionManager';
import { DupExpeditionPreFightPanel } from './DupExpeditionPreFightPanel';
import { DupExpeditionView } from './DupExpeditionView';

/** Opens the expedition's map, its defenders and its army selection. */
export class DupExpeditionController extends PrepFightBaseController<DupExpeditionManager> {
  /**
   * Undefined until the defenders are first asked for, then reused for later stages.
   */
  private defensePanel: DupExpeditionDefensePanel | undefined;

  constructor() {
    super(DupExpeditionManager.getInstance(), DupExpeditionPreFightPanel);
  }

  static getInstance(): DupExpeditionController {
    return singleton(DupExpeditionController);
  }

  protected override listNotification(): void {
    super.listNotification();
    // Local alias of the manager that the constructor gave to the base class; the events below are
    // emitted on it.
    const { gMgr } = this;
    this.on(EventName.OPEN_DUP_EXPEDITION_PANEL, () => singleton(DupExpeditionView).open());
    gMgr.addEventListener(DupExpeditionManager.OPEN_DEFENSE_PANEL, ({ data }) => this.openDefense(data), this);
    gMgr.addEventListener(
      DupExpeditionManager.OPEN_PRE_FIGHT_PANEL,
      ({ data }) => this.openSelection(data?.isSweep),
      this,
    );
    // An open selection always sets out for the current stage.
    hearRecords(() => {
      gMgr.currCity = gMgr.currentId;
    }, this);
    dupGuides.expedition.watchEntry();
  }

  protected override registerMsgHandler(): void {
    super.registerMsgHandler();
    // The optional call drops an answer that arrives while no panel has been created.
    this.onMsg(M_DUP_EXPEDITION_INFO, ({ generalInfo }) => this.defensePanel?.updateMasterAttr(generalInfo));
  }

  /**
   * The stage is filled in before the request goes out, so the answer finds cells that already
   * hold the right defenders.
   */
  private openDefense(stage: DupExpeditionListBaseVo): void {
    this.defensePanel ??= new DupExpeditionDefensePanel();
    this.defensePanel.open();
    this.defensePanel.updateInfo(stage);
    this.socket.send(new C_DUP_EXPEDITION_INFO());
  }

  /**
   * The defence panel emits its event without data, so isSweep arrives as undefined and becomes
   * false here. With no current stage, currentId is 0 and nothing opens.
   */
  private openSelection(isSweep = false): void {
    const { battleType, currentId } = this.gMgr;
    if (currentId > 0) this.openPrepFightPanel({ battleType, cityId: currentId, isSweep });
  }
}
