/*
 * Carries sign-in requests from the bus to the socket and replies from the socket to
 * `SignInManager`, which holds the state and announces changes. The controller itself keeps no
 * sign-in data. It also starts the guide to the page and shows a claimed award when no chest is
 * there to do so.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { GuideManager } from '#guide/GuideManager';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_WELFARE_SIGN,
  C_WELFARE_SIGN_AWARD,
  M_WELFARE_SIGN,
  M_WELFARE_SIGN_AWARD,
  M_WELFARE_SIGN_INFO,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { signInGuide } from '../window/welfareGuides';
import { word } from '../window/welfareTexts';
import { SignInManager } from './SignInManager';

/** Signs in, claims the awards for signed days, and leads a new player to the page. */
export class SignInController extends Controller {
  private readonly manager = SignInManager.getInstance();

  static getInstance(): SignInController {
    return singleton(SignInController);
  }

  protected override listNotification(): void {
    const lead = () => signInGuide.pointAtIcon();
    this.on(EventName.REQ_SIGNIN, () => this.socket.send(C_WELFARE_SIGN.of({})));
    this.on(EventName.REQ_SIGNIN_AWARD, ({ data }) => this.socket.send(C_WELFARE_SIGN_AWARD.of(data)));
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, lead);
    GuideManager.getInstance().addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, lead, this);
    RoleManager.getInstance().roleInfo.addEventListener(RoleVo.CHANGE_VIP_LVL, () => this.manager.checkBubble(), this);
  }

  protected override registerMsgHandler(): void {
    // The tables must be parsed by now: the manager compares the count with the number of days,
    // and with no days `isCanSign` would come out false.
    this.onMsgAfterConfig(M_WELFARE_SIGN_INFO, (message) => this.manager.updateSignInInfo(message));
    this.onMsgAfterConfig(M_WELFARE_SIGN_AWARD, this.onTierClaimed);
    this.onMsgAfterConfig(M_WELFARE_SIGN, (message) => {
      this.manager.updateSignInBack(message);
      Message.show(word('signed'));
    });
  }

  /** The tier's chest shows the award after its flash, but the page may have closed since the claim. */
  private onTierClaimed(message: M_WELFARE_SIGN_AWARD): void {
    // This notes the claim and emits the result, which sets off the chest's flash.
    this.manager.updateSignInAward(message);
    // Any listener to this event counts as a chest that will show the award. Listening to it
    // elsewhere would suppress the panel below while the page is closed.
    if (this.dispatcher.hasEventListener(EventName.UPDATE_SIGNIN_AWARD_RESULT)) return;
    ShowRewardPropPanel.showByPropsList(this.manager.getAwardListByTimes(message.signAwardTimes.value));
  }
}
