/*
 * Connects the server, the copy's manager and the window. A state message is parsed into the
 * manager and then announced to the base class; a claim comes back from the page as an event of
 * the manager and is sent with the task's id. The reply only shows the award. The message classes
 * come from the copy, so one controller serves each copy.
 */
import { forCopy } from '#core/lib/forCopy';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import type { M_KAIFU_WAR_AWARD } from '#protocol';
import { TimedActivityBaseController } from '../TimedActivityBaseController';
import { KaifuCountryWarBaseManager } from './KaifuCountryWarBaseManager';
import { KaifuCountryWarPanel } from './KaifuCountryWarPanel';
import type { WarBonusCopy } from './KaifuCountryWarRow';

const GRANTED = 1;

/** Keeps the icon of the country war's bonus activity, claims its tasks and shows what they give. */
export class KaifuCountryWarBaseController extends TimedActivityBaseController {
  declare readonly copy: WarBonusCopy;

  private get manager(): KaifuCountryWarBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected createPanel(): KaifuCountryWarPanel {
    return new (forCopy(KaifuCountryWarPanel, this.copy))();
  }

  protected override checkFlag(): void {
    this.setDot(this.manager.hasAward);
  }

  protected override listNotification(): void {
    super.listNotification();
    const { SEND_KAIFU_COUNTRYWAR_AWARD } = KaifuCountryWarBaseManager;
    const send = ({ data: id }: { data: number }) => this.socket.send(this.copy.claim.of({ id }));
    this.manager.addEventListener(SEND_KAIFU_COUNTRYWAR_AWARD, send, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsgAfterConfig(this.copy.info, (message) => {
      // Parsed before the announcement, so that whatever reacts to it finds the new end and tasks.
      this.manager.parseDataMsg(message);
      this.onNewState();
    });
    this.onMsgAfterConfig(this.copy.reply, this.onAwardHandler);
  }

  /** The task itself changes with the next state. */
  private onAwardHandler({ id, result }: M_KAIFU_WAR_AWARD): void {
    // There is no map before the first state message, and an unknown id finds no task; either way
    // nothing is shown.
    const task = this.manager.kaifuCountryWarData?.get(id.value);
    if (task && result.value === GRANTED) ShowRewardPropPanel.showByPropsList(task.awardList);
  }
}
