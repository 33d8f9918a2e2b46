/*
 * Stands between the windows of the golden eggs and the server. Windows emit events on the
 * manager, which are turned into requests here, and the answers go back into the manager, which
 * tells the windows. Refreshes and smashes share one wait, kept in the manager, while asking for
 * the log is not held up by it. The copy supplies the messages and the manager, so the same code
 * serves each set of eggs.
 */
import { EventName } from '#core/app/EventName';
import type { RequestMessage } from '#core/codec/index';
import { forCopy } from '#core/lib/forCopy';
import { hearBag } from '#items/shared/hearBag';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { AskingActivityBaseController } from '../AskingActivityBaseController';
import { GoldEggsAwardPanel } from './GoldEggsAwardPanel';
import { GoldEggsBaseManager } from './GoldEggsBaseManager';
import { GoldEggsPanel } from './GoldEggsPanel';
import type { EggsCopy } from './GoldEggsRow';

/** Keeps the icon of the golden eggs until their end, sends what the windows ask for, and shows what an egg held. */
export class GoldEggsBaseController extends AskingActivityBaseController {
  declare readonly copy: EggsCopy;
  private awardPanel: GoldEggsAwardPanel | undefined;

  private get manager(): GoldEggsBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected createPanel(): GoldEggsPanel {
    return new (forCopy(GoldEggsPanel, this.copy))();
  }

  protected override checkFlag(): void {
    this.setDot(this.manager.checkBubble());
  }

  protected override onIconClickHandler(): void {
    this.manager.emit(GoldEggsBaseManager.OPEN_GOLD_EGGS_PANEL);
  }

  protected override listNotification(): void {
    super.listNotification();
    const { manager, socket } = this;
    const { refresh, smash, askLog } = this.copy;
    manager.addEventListener(GoldEggsBaseManager.OPEN_GOLD_EGGS_PANEL, () => this.openPanel(), this);
    manager.addEventListener(GoldEggsBaseManager.OPEN_GOLD_EGGS_AWARD_PANEL, this.openAwardPanel, this);
    // Goes straight to the socket: reading the log costs nothing, and it must not take up the wait
    // of a refresh or a smash.
    manager.addEventListener(GoldEggsBaseManager.REQ_GOLD_EGGS_LOG, () => socket.send(askLog.of({})), this);
    manager.addEventListener(GoldEggsBaseManager.REQ_GOLD_EGGS_REFRESH, () => this.act(refresh.of({})), this);
    manager.addEventListener(
      GoldEggsBaseManager.REQ_GOLD_EGGS_SMASH,
      ({ data: id }) => this.act(smash.of({ id })),
      this,
    );
    // New hammers may make an egg affordable, so the dot is worked out again, but only while there
    // is an icon to carry it.
    hearBag(() => this.icon && this.checkFlag(), this);
    // An answer lost with the connection would otherwise block the eggs until the wait runs out.
    this.on(EventName.SOCKET_CLOSE, () => {
      manager.isOnAction = false;
    });
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    const { info, preview, refreshed, smashed, log } = this.copy;
    this.onMsgAfterConfig(info, (message) => {
      // The manager takes in the message first, so that what follows from the new state reads the
      // new values.
      manager.updatePanelData(message);
      this.onNewState();
    });
    this.onMsgAfterConfig(preview, ({ eggAward }) => manager.updatePreAward(eggAward));
    this.onMsgAfterConfig(refreshed, ({ result }) => manager.updateRefreshResult(result.value));
    this.onMsgAfterConfig(smashed, (message) => {
      // Marks the egg as broken and ends the wait before the reward window opens.
      manager.updateSmashed(message);
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(message.awards));
    });
    this.onMsgAfterConfig(log, ({ logList }) => manager.updateLog(logList));
  }

  /** Sends a refresh or a smash, unless one is still without an answer. */
  private act(request: RequestMessage): void {
    // A second tap before the answer is dropped, not queued. The flag runs out after ten seconds
    // by itself, because a refused smash gets no reply.
    if (this.manager.isOnAction) return;
    this.manager.isOnAction = true;
    this.socket.send(request);
  }

  private openAwardPanel(): void {
    // Built at the first opening and kept for the later ones.
    this.awardPanel ??= new (forCopy(GoldEggsAwardPanel, this.copy))();
    this.awardPanel.open();
  }
}
