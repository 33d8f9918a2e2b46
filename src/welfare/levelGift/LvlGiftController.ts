/*
 * Links the level gifts to the server and to the player's level. The manager serves as the meeting
 * point: pages emit their requests on it, this class sends them, and the answered list goes back
 * into it. The list is asked for at game start and again whenever REQ_INFO is emitted.
 */
import { Controller } from '#core/app/Controller';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_GAIN_LEVEL_AWARD, C_LEVEL_AWARD_INFO, M_GAIN_LEVEL_AWARD, M_LEVEL_AWARD_INFO } from '#protocol';
import { AwardUtil } from '../shared/AwardUtil';
import { LvlGiftManager } from './LvlGiftManager';

/** Asks which level gifts are claimed, and claims them. */
export class LvlGiftController extends Controller {
  private readonly manager = LvlGiftManager.getInstance();

  static getInstance(): LvlGiftController {
    return singleton(LvlGiftController);
  }

  override gameStartCallBack(): void {
    this.askForList();
  }

  protected override listNotification(): void {
    const { manager, socket } = this;
    manager.addEventListener(LvlGiftManager.REQ_INFO, this.askForList, this);
    // The event's data already has the shape of the message, with the gift's index as id.
    manager.addEventListener(
      LvlGiftManager.REQ_GET_AWARD,
      ({ data }) => socket.send(C_GAIN_LEVEL_AWARD.of(data)),
      this,
    );
    // A new level can make a gift claimable without a message from the server, so the flag is
    // worked out again here.
    RoleManager.getInstance().roleInfo.addEventListener(RoleVo.CHANGE_PLAYER_LVL, () => manager.checkRedIcon(), this);
  }

  protected override registerMsgHandler(): void {
    // Handling the list ends in checkRedIcon, which walks the parsed gifts. With the table still
    // empty it would find nothing to claim.
    this.onMsgAfterConfig(M_LEVEL_AWARD_INFO, (message) => this.manager.parseMsgInfoHandler(message));
    // The gift counts as claimed only with the next list.
    this.onMsg(M_GAIN_LEVEL_AWARD, ({ awardList }) =>
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList)),
    );
  }

  private askForList(): void {
    this.socket.send(C_LEVEL_AWARD_INFO.of({}));
  }
}
