/*
 * Connects the material dungeons' manager with the server and with the panels. Requests arrive as
 * events on the dispatcher or the manager and leave as socket messages or opened panels. Answers
 * from the server go into DupMainManager, whose own events then tell the screens; only the result
 * of a sweep is shown directly from here.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { PropsVo } from '#items/PropsVo';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_DUP_BUY_TIMES,
  C_DUP_RESET,
  C_DUP_SWEEP,
  M_DUP_DATA,
  M_DUP_SWEEP,
  M_DUP_UPDATE,
  PrepFightBattleConst,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { DupMainPanel } from '../material/DupMainPanel';
import { DupSweepSelectPanel } from '../material/DupSweepSelectPanel';
import { DupMainManager } from './DupMainManager';
import { hearRecordsAndGates } from './hearRecords';
import { word } from './mainTexts';

/** Keeps the records of all kinds, sends sweeps and purchases of fights, and opens the material hub. */
export class DupMainController extends Controller {
  private readonly manager = DupMainManager.getInstance();

  static getInstance(): DupMainController {
    return singleton(DupMainController);
  }

  protected override listNotification(): void {
    const { manager, socket } = this;
    // The type may be missing, as when the building's jump code opens the hub without naming a
    // kind.
    this.on(EventName.OPEN_DUP_PANEL, ({ data }) => this.openHub(data));
    manager.addEventListener(
      DupMainManager.OPEN_SWEEP_SELECT_PANEL,
      ({ data }) => this.askSweepCount(data.dupId, data.dupType),
      this,
    );
    this.on(EventName.START_DUP_PRE_FIGHT, ({ data: { dupId, isSweep, sweepTimes } }) => {
      // The stage id travels as `cityId` and the number of sweeps as `times`, the names that the
      // army selection is given.
      const opening = { battleType: PrepFightBattleConst.BATTLE_TYPE_DUP, cityId: dupId, isSweep, times: sweepTimes };
      this.dispatcher.emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, opening);
    });
    // The event's `times` is optional and becomes `sweepTimes` in the message. The default of 1
    // replaces only a missing value, so a 0 would be sent as 0.
    manager.addEventListener(
      DupMainManager.SAO_DANG_CLICK,
      ({ data: { type, dupId, generalList, times = 1 } }) =>
        socket.send(C_DUP_SWEEP.of({ dupType: type, dupId, generalList, sweepTimes: times })),
      this,
    );
    // Just the kind is sent, neither price nor count; those reach the client again with the kind's
    // next record.
    manager.addEventListener(
      DupMainManager.BUY_FIGHT_NUM,
      ({ data }) => socket.send(C_DUP_BUY_TIMES.of({ dupType: data.type })),
      this,
    );
    manager.addEventListener(
      DupMainManager.RESET_BTN_CLICK,
      ({ data }) => socket.send(C_DUP_RESET.of({ dupType: data.type })),
      this,
    );
    // The dots depend on records and on gates, so both lead to a new check of the flags.
    hearRecordsAndGates(() => manager.checkFlag(), this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(M_DUP_DATA, (message) => this.manager.parseDupData(message));
    this.onMsgAfterConfig(M_DUP_UPDATE, (message) => this.manager.parseDupUpdate(message));
    this.onMsgAfterConfig(M_DUP_SWEEP, this.showSweep);
  }

  private openHub(type: number | undefined): void {
    // The list stays empty until the server has sent a record of a material kind; up to then the
    // request is dropped without a message.
    if (this.manager.materialList.length === 0) return;
    // Sub panels would cover it.
    const panels = PopPanelManager.getInstance();
    panels.closeAll(panels.openPanels.filter((panel) => !panel.gIsSubPanel));
    singleton(DupMainPanel).openByType(type);
  }

  private askSweepCount(dupId: number, dupType: number): void {
    // The stage and kind are set before the panel opens, so it does not open with the choice of an
    // earlier call.
    singleton(DupSweepSelectPanel).setData(dupId, dupType);
    singleton(DupSweepSelectPanel).open();
  }

  private showSweep({ sweepAward, playerExp, generalExp }: M_DUP_SWEEP): void {
    const items = PropsVo.fromAwards(sweepAward);
    // The three parts are independent: a sweep that yields 500 player experience and no items
    // shows one message and no reward panel.
    if (items.length > 0) ShowRewardPropPanel.showByPropsList(items);
    if (playerExp > 0) Message.show(word('playerExp', playerExp));
    if (generalExp > 0) Message.show(word('generalExp', generalExp));
  }
}
