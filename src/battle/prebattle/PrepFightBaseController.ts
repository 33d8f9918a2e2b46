/*
 * Connects the selection screen of one battle kind with its manager and with the server. An
 * opening event writes the target into the manager, asks the server for the default team and shows
 * the panel; the reply goes into the manager, whose events redraw the panel. Taps come back
 * through the manager as change requests, and the confirmation event is sent on as the fight
 * message.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { AdviserChoice, PrepFightOpening } from '#core/app/events/battle';
import { AdviserManager } from '#generals/data/growth/AdviserManager';
import { C_BATTLE_DEFUAL_GENERAL, C_BATTLE_GO_FIGHT, M_BATTLE_DEFUAL_GENERAL } from '#protocol';
import { PrepFightBaseManager } from './PrepFightBaseManager';
import type { PrepFightBasePanel } from './PrepFightBasePanel';
import { PrepFightBattleConst } from './PrepFightBattleConst';
import { endPickGuide } from './selectionGuides';

/** Opens the army selection of one kind, fetches its default team, and turns the confirmation into a battle. */
export class PrepFightBaseController<
  Manager extends PrepFightBaseManager = PrepFightBaseManager,
  Panel extends Pick<PrepFightBasePanel, 'open'> = PrepFightBasePanel,
> extends Controller {
  /** Made at the first opening, and kept. */
  protected gPanel: Panel | undefined;

  /** @param panelClass None for a kind without a screen. */
  constructor(
    protected readonly gMgr: Manager,
    private readonly panelClass?: new (manager: Manager) => Panel,
  ) {
    super();
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, ({ data }) => {
      if (this.servesKind(data.battleType)) this.openPrepFightPanel(data);
    });
    this.on(EventName.PREP_FIGHT_SELECT_OVER, ({ data }) => {
      if (this.servesKind(data.battleType)) this.onSendToFight(data.cityId, data.battleType, data.masterIdList);
    });
    this.on(AdviserManager.CHANGE_ADVISER, ({ data }) => {
      if (this.servesKind(data.battleType)) this.onUpdateSelectAdviserHandler(data);
    });
    // Heard on this controller's own manager and not on the bus, so no check of the kind is
    // needed.
    this.gMgr.addEventListener(
      PrepFightBaseManager.SEND_TAP_CHANGE_MASTER,
      ({ data }) => this.onSelectMasterChangeHandler(data.id, data.state),
      this,
    );
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_BATTLE_DEFUAL_GENERAL, (message) => {
      if (this.servesKind(message.cityType.value)) this.gMgr.parseBattleDefualMasterMsg(message);
    });
  }

  /** Every kind's controller hears every event; the handlers below get only those of the kinds that it serves. */
  protected servesKind(battleType: number): boolean {
    return battleType === this.gMgr.battleType;
  }

  protected openPrepFightPanel({ battleType, cityId = 0, isSweep = false, times }: PrepFightOpening): void {
    this.gMgr.battleType = battleType;
    this.gMgr.currCity = cityId;
    this.gMgr.isSweep = isSweep;
    // With `||` a count of 0 becomes 1 as well as a missing one; the panel multiplies the food
    // cost by it.
    this.gMgr.sweepTimes = times || 1;
    // The request reads kind and city from the manager, so both must be stored before it. A team
    // kind, such as 1005, sends none and opens with what its manager holds.
    if (!PrepFightBattleConst.isTeamKind(battleType)) this.onReqDefualMaster();
    this.openPanel();
  }

  /**
   * Without a panel class the default team is still requested and stored; just the screen is left
   * out.
   */
  protected openPanel(): void {
    if (!this.panelClass) return;
    this.gPanel ??= new this.panelClass(this.gMgr);
    this.gPanel.open();
  }

  protected onReqDefualMaster(): void {
    this.socket.send(C_BATTLE_DEFUAL_GENERAL.of({ cityType: this.gMgr.battleType, cityId: this.gMgr.currCity }));
  }

  protected onSendToFight(cityId: number, battleType: number, masterIdList: readonly number[]): void {
    this.socket.send(C_BATTLE_GO_FIGHT.of({ cityType: battleType, cityId, masterId: [...masterIdList] }));
  }

  protected onSelectMasterChangeHandler(generalId: number, state: number): void {
    // While adding, the manager asks whether the leader pick is guided, so the guide is ended
    // after the change and not before.
    this.gMgr.expeFightMasterChange(generalId, state);
    endPickGuide();
  }

  protected onUpdateSelectAdviserHandler({ adviserId }: AdviserChoice): void {
    this.gMgr.adviserId = adviserId;
  }
}
