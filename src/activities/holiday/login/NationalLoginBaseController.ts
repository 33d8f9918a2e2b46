/*
 * Connects a holiday's login manager with the socket: the manager's claim event becomes a request,
 * and the server's two messages go back into the same manager. Messages and manager both come from
 * `copy`, so the class itself knows no holiday.
 */
import { Controller } from '#core/app/Controller';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import type { LoginCopy } from './LoginRow';
import { NationalLoginBaseManager } from './NationalLoginBaseManager';

/** Claims a holiday's login days. The server answers only what it grants. */
export class NationalLoginBaseController extends Controller {
  declare readonly copy: LoginCopy;

  protected override listNotification(): void {
    const { claim, Manager } = this.copy;
    Manager.getInstance().addEventListener(
      NationalLoginBaseManager.REQ_REC_LOGIN_AWARD,
      ({ data: { day } }) => this.socket.send(claim.of({ day })),
      this,
    );
  }

  /**
   * A granted day that the manager doesn't list is still recorded as claimed; its rewards are then
   * an empty list.
   */
  protected override registerMsgHandler(): void {
    const { info, reply, Manager } = this.copy;
    const manager = Manager.getInstance();
    this.onMsgAfterConfig(info, (message) => manager.updatePanelData(message));
    this.onMsgAfterConfig(reply, (message) => {
      ShowRewardPropPanel.showByPropsList(manager.getDayVoByDay(message.day.value)?.awardList ?? []);
      manager.recBackAward(message);
    });
  }
}
