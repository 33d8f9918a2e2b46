/*
 * Carries mail requests to the server and its answers back to `MailManager`. Views emit events
 * with mail ids, which go out here as socket messages; the manager's mails change only when an
 * answer arrives, and it then tells its listeners. The whole list is asked for at game start,
 * after a reconnect, on an event and when a claim did not fully succeed.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_MAIL_DEL,
  C_MAIL_ENCLOSURE_REC,
  C_MAIL_LIST,
  C_MAIL_READ,
  M_MAIL_ADD,
  M_MAIL_DEL,
  M_MAIL_ENCLOSURE_REC,
  M_MAIL_LIST,
  M_MAIL_READ,
  type MailType,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { MailManager } from './MailManager';
import { MailPanel } from './MailPanel';
import { word } from './mailTexts';

/**
 * The `recResult` of a claim that went through; any other value is handled as a full bag.
 */
const SUCCESS = 1;

/** Opens the mail box, and carries what the player does with his mail to the server. */
export class MailController extends Controller {
  private readonly manager = MailManager.getInstance();

  static getInstance(): MailController {
    return singleton(MailController);
  }

  override gameStartCallBack(): void {
    this.askForList();
  }

  protected override listNotification(): void {
    const { socket, manager } = this;
    this.on(EventName.OPEN_MAIl_INFO_PANEL, ({ data }) => this.openPanel(data));
    // The icon gives no type, so the panel chooses the tab; the event above may name one.
    ActivityIconManager.getInstance().onTap(ActivityIconConst.SORT_ID_MAIL, () => this.openPanel(), this);
    this.on(EventName.REQ_MAIL_LIST, this.askForList);
    hearReconnect(this.askForList, this);
    this.on(EventName.REQ_MAIL_DEL, ({ data }) => socket.send(C_MAIL_DEL.of({ mailIdList: [...data] })));
    this.on(EventName.REQ_MAIL_READ, ({ data }) => socket.send(C_MAIL_READ.of({ mailIdList: [...data] })));
    // The ids may be the single 0 that `MailPanel` sends to claim everything at once.
    this.on(EventName.REQ_MAIL_REC, ({ data }) => socket.send(C_MAIL_ENCLOSURE_REC.of({ mailIdList: [...data] })));
    // The manager sets the dot at each change of the box; this and the next line also set it when
    // functions open while the mails stay the same.
    this.on(EventName.FUNCTION_OPEN_INIT_COMPLETE, () => manager.checkAllMailBubble());
    this.on(EventName.FUNCTION_ADD, () => manager.checkAllMailBubble());
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsgAfterConfig(M_MAIL_LIST, ({ mailList }) => manager.onMailListHandler(mailList));
    // A mail with an id already in the box replaces the old one, so a repeated message makes no
    // duplicate.
    this.onMsgAfterConfig(M_MAIL_ADD, ({ mailInfo }) => manager.onMailAddHandler(mailInfo));
    this.onMsgAfterConfig(M_MAIL_DEL, ({ mailIdList }) => manager.onMailDelListHandler(mailIdList));
    this.onMsgAfterConfig(M_MAIL_READ, ({ mailIdList }) => manager.onMailReadHandler(mailIdList));
    this.onMsgAfterConfig(M_MAIL_ENCLOSURE_REC, this.onClaimed);
  }

  private askForList(): void {
    this.socket.send(C_MAIL_LIST.of({}));
  }

  /**
   * An undefined `type` lets the default of `openTab` apply, which is the tab that
   * `getShowTabType` picks.
   */
  private openPanel(type?: MailType): void {
    if (FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_MAIL, true))
      singleton(MailPanel).openTab(type);
  }

  private onClaimed({ recResult, mailIdList }: M_MAIL_ENCLOSURE_REC): void {
    if (recResult.value === SUCCESS) {
      // The manager marks the mails as claimed and returns only the attachments of those that were
      // still claimable, so an answer that names a mail twice does not list its reward again.
      ShowRewardPropPanel.showByPropsList(this.manager.onMailRecHandler(mailIdList));
      return;
    }
    Message.show(word('bagFull'));
    // Some may have been claimed before the bag was full.
    this.askForList();
  }
}
