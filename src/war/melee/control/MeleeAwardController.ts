/*
 * Sends the claims for melee awards and the gifts of food, and takes in the answers. Claimed
 * awards are shown in the reward popup, while the news of the strike, centre and donation
 * activities is handed to MeleeManager to parse. The requests and their answers are not tied
 * together here: each message is handled whenever it arrives.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_MELEE_ACTIVE_AWARD,
  C_MELEE_CITY_AWARD,
  C_MELEE_DONATE_GRASS,
  M_MELEE_ACTIVE_AWARD,
  M_MELEE_CENTER_PANEL,
  M_MELEE_CITY_AWARD,
  M_MELEE_DONATE_PANEL,
  M_MELEE_STRIKE_PANEL,
} from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { MeleeManager } from '../MeleeManager';
import { MeleeController } from './MeleeController';

/** Claims what the melee gives, donates food, and takes in what its activities tell. */
export class MeleeAwardController extends Controller {
  static getInstance(): MeleeAwardController {
    return singleton(MeleeAwardController);
  }

  protected override listNotification(): void {
    const { socket } = this;
    this.on(EventName.SEND_MELEE_GAIN_AWARD, () => socket.send(C_MELEE_CITY_AWARD.of({})));
    this.on(EventName.SEND_GET_MELEE_ACTIVE_BOX, () => socket.send(C_MELEE_ACTIVE_AWARD.of({})));
    this.on(EventName.SEND_MELEE_DONATE, ({ data }) =>
      socket.send(C_MELEE_DONATE_GRASS.of({ grassNum: String(data) })),
    );
  }

  protected override registerMsgHandler(): void {
    const melee = MeleeManager.getInstance();
    this.onMsg(M_MELEE_CITY_AWARD, ({ leftTimes, awardList }) => {
      // The new count is stored before the event and the icon update, so that whatever reads it
      // from the manager then finds the new value.
      melee.leftTimes = leftTimes.value;
      melee.emit(MeleeManager.EVENT_PLAYER_INFO_UPDATE);
      MeleeController.getInstance().updateIcon();
      // The popup comes last, when the count and the icon are already up to date.
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList));
    });
    // Shows just the rewards; no box state is changed by this answer here.
    this.onMsg(M_MELEE_ACTIVE_AWARD, ({ awardList }) =>
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList)),
    );
    // These three share one pattern: the message goes whole to the manager's parser, and no panel
    // is touched from here.
    this.onMsgAfterConfig(M_MELEE_STRIKE_PANEL, (message) => melee.parseMeleeActivitySkikeMsg(message));
    this.onMsgAfterConfig(M_MELEE_CENTER_PANEL, (message) => melee.parseMeleeActivityCenterMsg(message));
    this.onMsgAfterConfig(M_MELEE_DONATE_PANEL, (message) => melee.parseMeleeActivityDonateMsg(message));
  }
}
