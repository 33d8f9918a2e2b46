/*
 * Takes an open socket through the login: account, list of roles, choice of the first role, and
 * the role's data. Each reply sends the next request and restarts one shared deadline, which the
 * end of the data cancels. When a step stays silent the socket is closed, which hands the matter
 * to the reconnecting side. A refused account ends the run instead, and an account without a role
 * leads to role creation.
 */
import { clock, type Timeout } from '#engine';
import {
  AccountLoginResult,
  C_ACCOUNT_LOGIN,
  C_ACCOUNT_PLAYER_LIST,
  C_ACCOUNT_SELECT_PLAYER,
  C_GUEST_LOGIN,
  M_ACCOUNT_LOGIN,
  M_ACCOUNT_PLAYER_LIST,
  M_ACCOUNT_SELECT_PLAYER,
  M_PLAYER_END_DATA,
} from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';
import { ConfigManager } from '../app/ConfigManager';
import { Controller } from '../app/Controller';
import { EventName } from '../app/EventName';
import { GameManager } from '../app/GameManager';
import { endRun, showEndAlert, showReloadAlert } from '../app/reloadAlert';
import { log } from '../lib/log';
import { singleton } from '../lib/singleton';
import { ReportStatisticsUtil } from '../login/ReportStatisticsUtil';
import { ReportStep } from '../login/ReportStep';
import { ConnectionWaits } from '../net/ConnectionWaits';

const word = languageTexts({ loginRefused: 101306 });

/** The account's `zc`. */
const GUEST = 2;

/** The login on the open socket: the account, its first role, then the role's data. */
export class RoleLoginController extends Controller {
  private readonly game = GameManager.getInstance();
  /** No pings run before the player data is in, so each step watches for its own answer. */
  private deadline: Timeout | undefined;

  static getInstance(): RoleLoginController {
    return singleton(RoleLoginController);
  }

  protected override listNotification(): void {
    this.on(EventName.SOCKET_CONNECT, this.logIn);
    this.on(EventName.LOGIN, this.logIn);
    this.on(EventName.SOCKET_CLOSE, () => {
      // A deadline left running would close the next socket in the middle of its login.
      this.deadline?.cancel();
      this.game.isGotPlayerData = false;
    });
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_ACCOUNT_LOGIN, this.onLoginReply);
    this.onMsg(M_ACCOUNT_PLAYER_LIST, this.onPlayerList);
    this.onMsg(M_ACCOUNT_SELECT_PLAYER, this.onSelected);
    this.onMsg(M_PLAYER_END_DATA, () => {
      this.deadline?.cancel();
      this.game.isGotPlayerData = true;
    });
  }

  private logIn(): void {
    ReportStatisticsUtil.reportStep(ReportStep.LOGIN_SERVER);
    // LOGIN may come before the socket is open. Nothing is lost then, since SOCKET_CONNECT leads
    // here again.
    if (!this.socket.connected) return;
    this.awaitReply();
    if (ConfigManager.zc === GUEST) {
      this.socket.sendCmd(C_GUEST_LOGIN.CMD);
      return;
    }
    // After a lost connection, `session` is the one that `onSelected` stored at the last choice of
    // a role.
    const { tstamp: time, accid: accId, accname: accName, site: platform, ticket: sign, session } = ConfigManager;
    this.socket.send(C_ACCOUNT_LOGIN.of({ time, accId, accName, platform, sign, session }));
  }

  private onLoginReply({ result: { value: result } }: M_ACCOUNT_LOGIN): void {
    if (result === AccountLoginResult.ACCEPTED || result === AccountLoginResult.RECONNECTED) {
      // Set on both outcomes, so that a fresh login clears what an earlier reconnect left behind.
      this.game.isReConnect = result === AccountLoginResult.RECONNECTED;
      this.awaitReply();
      this.socket.sendCmd(C_ACCOUNT_PLAYER_LIST.CMD);
      ReportStatisticsUtil.reportStep(ReportStep.LOGIN_SERVER_SUCC);
    } else if (result === AccountLoginResult.REFUSED) {
      this.deadline?.cancel();
      // The run ends at once, while its alert may have to wait for the texts; until then nothing
      // should start another login.
      endRun();
      // The text is a table's, which the first login of a run usually outruns.
      this.game.when(GameManager.DECODED_CONFIG, () => showEndAlert(word('loginRefused')));
    } else {
      log.info(`The account login failed with result ${result}`);
      this.socket.close();
    }
  }

  private onPlayerList({ playerList: [first] }: M_ACCOUNT_PLAYER_LIST): void {
    if (first) {
      this.awaitReply();
      this.socket.send(C_ACCOUNT_SELECT_PLAYER.of({ playerId: first.playerId }));
    } else {
      // Creating a role takes as long as the player likes, so no deadline may run meanwhile.
      this.deadline?.cancel();
      this.dispatcher.emit(EventName.OPEN_CREATE_ROLE);
    }
  }

  private onSelected({ result, session }: M_ACCOUNT_SELECT_PLAYER): void {
    ConfigManager.session = session;
    this.game.hasSelectedPlayer = true;
    // The deadline set in `onPlayerList` keeps running here and now covers the role's data.
    if (result.value === 0) return;
    // Nothing says which results are refusals: it was one if no data follows.
    log.warn(`Selecting the role gave result ${result.value}`);
    // Replaces the running deadline: silence now asks for a reload instead of closing the socket.
    if (!this.game.isGotPlayerData) this.awaitReply(() => showReloadAlert());
  }

  private awaitReply(onSilence = () => this.socket.close()): void {
    // Cancelling first keeps at most one deadline alive, however many steps ask for one.
    this.deadline?.cancel();
    this.deadline = clock.setTimeout(onSilence, ConnectionWaits.getInstance().reply);
  }
}
