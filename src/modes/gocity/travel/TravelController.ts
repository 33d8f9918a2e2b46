/*
 * Connects the journey windows with the server, with TravelManager in the middle. Windows emit
 * REQ_ events on the manager, and the listeners here turn them into socket messages. Most replies
 * go to the manager's parse methods, and the windows listen to the manager for the updated data.
 * Messages that plan or start a journey also carry the generals currently selected in
 * PreFightTravelManager.
 */
import { PreFightTravelManager } from '#battle/prebattle/kinds/outings/PreFightTravelManager';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_GAIN_GENERAL_JOURNEY_AWARD,
  C_GENERAL_JOURNEY_AWARD,
  C_GENERAL_JOURNEY_INFO,
  C_GENERAL_JOURNEY_LOG,
  C_IMMEDIATELY_FINISH_JOURNEY,
  C_PRE_GENERAL_JOURNEY,
  C_START_GENERAL_JOURNEY,
  M_GAIN_GENERAL_JOURNEY_AWARD,
  M_GENERAL_JOURNEY_AWARD,
  M_GENERAL_JOURNEY_INFO,
  M_GENERAL_JOURNEY_LOG,
  M_IMMEDIATELY_FINISH_JOURNEY,
  M_PRE_GENERAL_JOURNEY,
  M_START_GENERAL_JOURNEY,
  OutingState,
} from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { GoCityConst } from '../GoCityConst';
import { OutingControllerBase } from '../outing/OutingControllerBase';
import { TravelManager } from '../TravelManager';
import { TravelAwardPanel } from './TravelAwardPanel';
import { TravelGuide } from './TravelGuide';
import { TravelLogPanel } from './TravelLogPanel';
import { TravelPanel } from './TravelPanel';
import { TravelTimePanel } from './TravelTimePanel';

/** Opens the windows of the journeys, and asks the server for what they want. */
export class TravelController extends OutingControllerBase<TravelManager> {
  constructor() {
    super(TravelManager.getInstance(), GoCityConst.TYPE_TRAVEL, FunctionOpenConst.FUNOPEN_TRAVEL, new TravelGuide());
  }

  static getInstance(): TravelController {
    return singleton(TravelController);
  }

  protected override listNotification(): void {
    super.listNotification();
    const { manager, socket } = this;
    // The main journey screen goes through the inherited openScreen, while the smaller windows
    // below are opened directly.
    this.on(EventName.OPEN_TRAVEL_PANEL, () => this.openScreen(singleton(TravelPanel)));
    this.on(EventName.OPEN_TRAVEL_LOG_PANEL, () => singleton(TravelLogPanel).open());
    this.on(EventName.OPEN_TRAVEL_AWARD_PANEL, () => singleton(TravelAwardPanel).open());
    this.on(EventName.OPEN_TRAVEL_TIME_PANEL, () => singleton(TravelTimePanel).open());
    const { REQ_PANEL_INFO, REQ_LOG, REQ_PRE_AWARD, REQ_GET_AWARD, REQ_FINISH } = TravelManager;
    // These five requests carry no fields; the server gets nothing but the kind of message.
    manager.addEventListener(REQ_PANEL_INFO, () => socket.send(C_GENERAL_JOURNEY_INFO.of({})), this);
    manager.addEventListener(REQ_LOG, () => socket.send(C_GENERAL_JOURNEY_LOG.of({})), this);
    manager.addEventListener(REQ_PRE_AWARD, () => socket.send(C_GENERAL_JOURNEY_AWARD.of({})), this);
    manager.addEventListener(REQ_GET_AWARD, () => socket.send(C_GAIN_GENERAL_JOURNEY_AWARD.of({})), this);
    manager.addEventListener(REQ_FINISH, () => socket.send(C_IMMEDIATELY_FINISH_JOURNEY.of({})), this);
    // The event's data is the journey's length in seconds, as TravelTimePanel emits it. This asks
    // for a forecast, and REQ_GO_TRAVEL below sends the same plan to start for real.
    manager.addEventListener(
      TravelManager.REQ_PRE_GO_TRAVEL,
      ({ data }) => socket.send(C_PRE_GENERAL_JOURNEY.of(this.planOf(data))),
      this,
    );
    manager.addEventListener(
      TravelManager.REQ_GO_TRAVEL,
      ({ data }) => socket.send(C_START_GENERAL_JOURNEY.of(this.planOf(data))),
      this,
    );
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsg(M_GENERAL_JOURNEY_INFO, (message) => manager.parsePanelInfo(message));
    this.onMsg(M_GENERAL_JOURNEY_LOG, ({ logList }) => manager.parseLog(logList));
    this.onMsg(M_GENERAL_JOURNEY_AWARD, (message) => manager.parsePreAward(message));
    // Collected awards bypass the manager and are shown at once, since TravelAwardPanel closes
    // itself right after asking for them.
    this.onMsg(M_GAIN_GENERAL_JOURNEY_AWARD, ({ journeyAward }) =>
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(journeyAward)),
    );
    // A forecast is parsed only when checkResult accepts the reply, so a refused one leaves the
    // previous plan list as it was.
    this.onMsg(M_PRE_GENERAL_JOURNEY, (message) => {
      if (this.checkResult(message)) manager.parsePlan(message.generalList);
    });
    // The new state comes with the journey's data.
    this.onMsg(M_START_GENERAL_JOURNEY, this.checkResult);
    this.onMsg(M_IMMEDIATELY_FINISH_JOURNEY, (message) => this.checkResult(message, OutingState.RUNNING));
  }

  /**
   * Builds the common body of forecast and start. The generals are read when the request is sent,
   * so a change of selection counts up to that moment. The spread makes a new array, which keeps
   * the message apart from later changes to the selection. A length of 600 gives selectSecond 600
   * with the ids chosen by then.
   */
  private planOf(selectSecond: number): { selectSecond: number; generalList: number[] } {
    return { selectSecond, generalList: [...PreFightTravelManager.getInstance().getSeletedList()] };
  }
}
