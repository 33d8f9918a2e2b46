/*
 * Connects the server's messages about the player with the player's record. Requests for a new
 * name or avatar go out as events come in, and the record changes only when the server's messages
 * arrive. Writing to the record is what informs the rest of the game, because its setters raise
 * the events. The limit on play time is handled here too: it sets a flag that outlives the message
 * and shows an alert once the texts are ready.
 */
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { PropsVo } from '#items/PropsVo';
import {
  C_PLAYER_CHANGE_AVATAR,
  C_PLAYER_RENAME,
  M_FCM_LOGOUT,
  M_PLAYER_BASE_DATA,
  M_PLAYER_CHANGE_AVATAR,
  M_PLAYER_EXP,
  M_PLAYER_LV_UP,
  M_PLAYER_RENAME,
  M_PLAYER_UPDATE_ATTR_BIGINT,
  M_PLAYER_UPDATE_ATTR_INT,
  M_PLAYER_UPDATE_ATTR_STRING,
} from '#protocol';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { ChangeReportType } from '../app/ChangeReportType';
import { Controller } from '../app/Controller';
import { EventName } from '../app/EventName';
import { GameManager } from '../app/GameManager';
import { showEndAlert } from '../app/reloadAlert';
import { WebInterfaceUtil } from '../app/WebInterfaceUtil';
import { singleton } from '../lib/singleton';
import { AttrManager } from './AttrManager';
import { RoleLoginController } from './RoleLoginController';
import { RoleManager } from './RoleManager';

const word = languageTexts({
  avatarChanged: 1373,
  avatarNotOwned: 101307,
  avatarUnusable: 101308,
  playTimeWarning: 101309,
  playTimeOver: 101310,
});
type Word = Parameters<typeof word>[0];

/**
 * Also the index of the success text in the list below, so the two must stay in step.
 */
const AVATAR_CHANGED = 0;
/** By the reply's result. */
const AVATAR_TEXTS: readonly Word[] = ['avatarChanged', 'avatarNotOwned', 'avatarUnusable'];
const PLAY_TIME_WARNING = 1;

/** Logs the role in and keeps its record up to date. */
export class RoleController extends Controller {
  private readonly game = GameManager.getInstance();
  private readonly roles = RoleManager.getInstance();

  static getInstance(): RoleController {
    return singleton(RoleController);
  }

  override init(): void {
    // `RoleLoginController` is not in the core's list of controllers; this call is what starts it.
    RoleLoginController.getInstance().init();
    super.init();
  }

  protected override listNotification(): void {
    this.on(EventName.REQ_CHANGE_NAME, ({ data }) => this.socket.send(C_PLAYER_RENAME.of({ name: data.name })));
    this.on(EventName.REQ_CHANGE_HEAD, ({ data }) => {
      this.socket.send(C_PLAYER_CHANGE_AVATAR.of({ newAvatar: data.head }));
    });
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_PLAYER_BASE_DATA, (message) => {
      this.roles.parseBaseDataMsg(message);
      WebInterfaceUtil.changeReport(ChangeReportType.ENTER_SERVER);
    });
    // The three messages differ only in the type of their values, so one handler serves them all.
    // It is passed as a bare method and uses `this`, so it relies on `onMsg` to call it on this
    // controller.
    this.onMsg(M_PLAYER_UPDATE_ATTR_INT, this.onAttrs);
    this.onMsg(M_PLAYER_UPDATE_ATTR_BIGINT, this.onAttrs);
    this.onMsg(M_PLAYER_UPDATE_ATTR_STRING, this.onAttrs);
    this.onMsg(M_PLAYER_EXP, ({ source, curExp, addExp }) => {
      this.roles.updatePlayerExp(source.value, curExp.toString(), addExp.toString());
    });
    this.onMsg(M_PLAYER_LV_UP, this.onLevelUp);
    this.onMsg(M_PLAYER_RENAME, this.onRenamed);
    this.onMsg(M_PLAYER_CHANGE_AVATAR, this.onAvatarReply);
    this.onMsg(M_FCM_LOGOUT, this.onPlayTimeLimit);
  }

  private onAttrs(message: M_PLAYER_UPDATE_ATTR_INT | M_PLAYER_UPDATE_ATTR_BIGINT | M_PLAYER_UPDATE_ATTR_STRING): void {
    for (const { key, value } of message.attrList) {
      // Numbers and strings pass unchanged. A 64-bit value is an object and goes on as decimal
      // text, which the record's setter converts.
      AttrManager.updatePlayerAttr(
        this.roles.roleInfo,
        key.value,
        typeof value === 'object' ? value.toString() : value,
      );
    }
  }

  private onLevelUp({ level, maxExp, award }: M_PLAYER_LV_UP): void {
    const items = PropsVo.fromAwards(award);
    this.roles.updatePlayerLvl(level, maxExp.toString(), items);
  }

  private onRenamed(): void {
    this.dispatcher.emit(EventName.CHANGE_NAME_SUC);
    WebInterfaceUtil.changeReport(ChangeReportType.CREATE_ROEL);
    const namingStep = GuideConst.GUIDE_INDEX_3;
    // The guide's naming step is finished only if it is still due, so a later rename does not
    // finish it again.
    if (GuideManager.getInstance().checkNeedGuide(namingStep)) this.dispatcher.emit(EventName.FINISH_GUIDE, namingStep);
  }

  private onAvatarReply({ result, newAvatar }: M_PLAYER_CHANGE_AVATAR): void {
    // A result beyond the list gives undefined: then no message appears and the avatar stays as it
    // was.
    const text: Word | undefined = AVATAR_TEXTS[result.value];
    if (text !== undefined) Message.show(word(text));
    if (result.value === AVATAR_CHANGED) this.roles.roleInfo.playerAvatarId = newAvatar;
  }

  /** It may come with the login, before its texts are decoded. */
  private onPlayTimeLimit({ step }: M_FCM_LOGOUT): void {
    // Any step other than 1 counts as the end of the play time, for example the 2 that the
    // reconnect test sends.
    const isWarning = step.value === PLAY_TIME_WARNING;
    // Set at once and not together with the alert, because the socket may close while the texts
    // are still being decoded.
    if (!isWarning) this.game.isFcmLogout = true;
    this.game.when(GameManager.DECODED_CONFIG, () => {
      if (isWarning) Alert.show(word('playTimeWarning'));
      else showEndAlert(word('playTimeOver'));
    });
  }
}
