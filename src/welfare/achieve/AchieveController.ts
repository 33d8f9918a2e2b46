/*
 * Links the bus, the socket and AchieveManager for achievements. A claim arrives as a bus event
 * and leaves as a request; the reply comes back as a message whose awards are shown in a panel.
 * Server lists and updates go straight to the manager, which holds the records and announces each
 * change to the views. Other events carry no data for it and only make the manager judge its
 * records or its red dot again.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { GuideManager } from '#guide/GuideManager';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_GAIN_ACHIEVEMENT_ALL,
  C_GAIN_ACHIEVEMENT_AWARD,
  M_ACHIEVEMENT_PANEL_INFO,
  M_GAIN_ACHIEVEMENT_ALL,
  M_GAIN_ACHIEVEMENT_AWARD,
  M_UPDATE_ACHIEVEMENT_INFO,
} from '#protocol';
import { AwardUtil } from '../shared/AwardUtil';
import { achieveGuide } from '../window/welfareGuides';
import { AchieveManager } from './AchieveManager';

/** Claims achievements, shows their awards, and leads a new player to the page. */
export class AchieveController extends Controller {
  private readonly manager = AchieveManager.getInstance();

  static getInstance(): AchieveController {
    return singleton(AchieveController);
  }

  protected override listNotification(): void {
    const lead = () => achieveGuide.pointAtIcon();
    this.on(EventName.REQ_GET_ACHIEVE_AWARD, ({ data }) => this.socket.send(C_GAIN_ACHIEVEMENT_AWARD.of(data)));
    this.on(EventName.REQ_ALL_ACHIEVE_AWARD, () => this.socket.send(C_GAIN_ACHIEVEMENT_ALL.of({})));
    this.on(EventName.FUNCTION_OPEN_INIT_COMPLETE, () => this.manager.checkBubble());
    this.on(EventName.FUNCTION_ADD, () => this.manager.checkBubble());
    // The conquered cities decide the state of city-map achievements, so here the records
    // themselves are judged again; the two handlers above change no record and need only the dot.
    this.on(EventName.UPDATE_CITY_MAP, () => this.manager.refresh());
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, lead);
    GuideManager.getInstance().addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, lead, this);
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsgAfterConfig(M_ACHIEVEMENT_PANEL_INFO, ({ achievement }) => manager.parseAchieveListMsg(achievement));
    this.onMsgAfterConfig(M_UPDATE_ACHIEVEMENT_INFO, ({ achievement }) => manager.parseAchieveUpdateMsg(achievement));
    // The record is marked as claimed before the panel opens, so the rows and the dot have already
    // changed behind it.
    this.onMsg(M_GAIN_ACHIEVEMENT_AWARD, (message) => {
      manager.parseGetAwardBackMsg(message);
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(message.achievementAward));
    });
    this.onMsg(M_GAIN_ACHIEVEMENT_ALL, ({ allAward }) =>
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(allAward)),
    );
  }
}
