/*
 * Runs the web queries of the login and hands over to the socket with CONNECT_SOCKET. Page
 * parameters lead through the token to the user data; the developer form goes to the user data
 * directly. Each step leaves in ConfigManager what the next one reads, so their order is fixed.
 * After a lost socket, RE_CONNECT_SOCKET checks the server list before connecting and RE_LOGIN
 * repeats the queries, while developer mode skips the list and the token. Both set isReconnecting,
 * which turns a missing reply from the end of the run into one failed try.
 */
import type { GameEvent } from '#engine';
import { Alert } from '#ui/base/Alert';
import { languageTexts } from '#ui/util/languageTexts';
import { startWord } from '#ui/util/startWord';
import { ConfigManager } from '../app/ConfigManager';
import { Controller } from '../app/Controller';
import { Debug } from '../app/Debug';
import { EventName } from '../app/EventName';
import { GameManager } from '../app/GameManager';
import { LayerManager } from '../app/LayerManager';
import { endRun, showEndAlert, showReloadAlert } from '../app/reloadAlert';
import { WebInterfaceUtil } from '../app/WebInterfaceUtil';
import { askWithRetries, readEnvelope, readReply } from '../app/webQuery';
import { raw } from '../config/raw';
import { log } from '../lib/log';
import { singleton } from '../lib/singleton';
import { BulletinManager, readBulletin } from '../loader/BulletinManager';
import { LoginManager } from '../loader/LoginManager';
import { readServerList } from '../loader/serverList';
import { CreateRoleController } from './CreateRoleController';
import { type DebugAccount, DebugLoginView } from './DebugLoginView';
import { LoadingCover } from './LoadingCover';
import { plainQuery } from './plainQuery';
import { ReportStatisticsUtil } from './ReportStatisticsUtil';
import { ReportStep } from './ReportStep';

const word = languageTexts({ noBulletin: 101163, bulletinRefused: 101164 });

const readToken = raw.record({ time: raw.number, token: raw.text, adult: raw.text });
const readUserData = raw.record({ result: raw.text, userid: raw.text, hasplayer: raw.number });

/** A query's fields hold login data and signatures, which never go into the log. */
const withoutQuery = (url: string) => url.split('?')[0];

/** The web half of the login: token, user data, then the call for the socket; and the same again for a reconnect. */
export class LoginContoller extends Controller {
  private readonly game = GameManager.getInstance();
  /**
   * Set once in init, for a debug build without page parameters. Such a login never had a token,
   * so a reconnect must not ask for one.
   */
  private isDeveloperMode = false;
  /** From the first lost socket on, every query is part of a reconnect. */
  private isReconnecting = false;
  /**
   * Present only between the opening of the developer form and the first user data with result
   * "ok".
   */
  private debugView: DebugLoginView | undefined;

  static getInstance(): LoginContoller {
    return singleton(LoginContoller);
  }

  /**
   * The role controller is set up before the first query starts, so that it is ready when a login
   * turns out to have no role.
   */
  override init(): void {
    super.init();
    CreateRoleController.getInstance().init();
    const parameters = WebInterfaceUtil.getLoginParameters();
    if (parameters) {
      ConfigManager.decodeUserParameters(parameters);
      this.getToken();
    } else if (Debug.IS_DEBUG) {
      this.isDeveloperMode = true;
      this.game.when(GameManager.LOADED_PRELOAD, () => this.showDebugLogin());
    } else {
      showReloadAlert();
    }
  }

  getToken(): void {
    log.info(`get token -- > ${withoutQuery(ConfigManager.getTokenUrl)}`);
    this.ask(ConfigManager.getTokenUrl, this.onToken);
  }

  /**
   * Needs accname, serverID and adult in ConfigManager. The token reply fills adult, or the
   * developer login does, so neither path may call this earlier. The logged address is still bare:
   * plainQuery adds the fields only afterwards.
   */
  getUserData(): void {
    const config = ConfigManager;
    log.info(`get user data -- > ${config.getLoginUrl}`);
    const fields = {
      site: config.site,
      infant: config.adult,
      username: config.accname,
      serverid: config.serverID,
      ip: '',
      channel: config.channel_id,
      adultState: config.adultState,
      subchannel: config.sub_channel_id,
      dev: config.devOS,
    };
    this.ask(plainQuery(config.getLoginUrl, fields), this.onUserData);
  }

  getServerList(): void {
    askWithRetries(ConfigManager.getPfSrvListUrl, (text) => this.takeServerList(text), showReloadAlert);
  }

  /**
   * Nothing waits for the bulletin: a missing or refused one is only logged, and the login goes on
   * without it.
   */
  getBulletin(): void {
    WebInterfaceUtil.getDataXHR(ConfigManager.getBulletinUrl, (text) => {
      const reply = readEnvelope(text, readBulletin);
      if (reply.kind === 'ok') BulletinManager.getInstance().setData(reply.data.title, reply.data.content);
      else log.info(word(reply.kind === 'empty' ? 'noBulletin' : 'bulletinRefused'));
    });
  }

  checkCreateRole(): void {
    // Any zc other than 0 switches the reports off, and a 0 switches them on again.
    ReportStatisticsUtil.NO_REPORT = ConfigManager.zc !== 0;
    this.game.canLoadMustRes = true;
  }

  loadCreateRoleRes(): void {
    CreateRoleController.getInstance().loadCreateRoleRes();
  }

  protected override listNotification(): void {
    this.on(EventName.RE_CONNECT_SOCKET, this.onReconnect);
    this.on(EventName.RE_LOGIN, this.onReLogin);
    // An alert can open while the loading view still covers the game. The alert itself is the key
    // in LoadingCover, so closing it does not cancel what a login form has set there.
    const alert = Alert.getInstance();
    alert.addEventListener(Alert.VISIBLE_CHANGE, ({ data }) => LoadingCover.getInstance().set(alert, data), this);
  }

  /** A request that cannot start fails like one that got no reply. */
  private ask(url: string, onReply: (text: string) => void): void {
    // The handlers are passed as unbound methods, so both ways have to supply this.
    if (!WebInterfaceUtil.getDataXHR(url, onReply, this)) onReply.call(this, '');
  }

  /**
   * An empty reply may pass, so onNoReply decides what it means. A refusal ends in the reload
   * alert, even during a reconnect.
   */
  private onToken(text: string): void {
    const reply = readEnvelope(text, readToken);
    if (reply.kind === 'empty') {
      this.onNoReply(showReloadAlert);
      return;
    }
    if (reply.kind === 'refused') {
      log.warn(`get token error -- > ${reply.errorcode}`);
      showReloadAlert();
      return;
    }
    ConfigManager.tstamp = reply.data.time;
    ConfigManager.ticket = reply.data.token;
    ConfigManager.adult = reply.data.adult;
    // Only after the three assignments: the query for the user data reads adult from
    // ConfigManager.
    this.getUserData();
    ReportStatisticsUtil.reportStep(ReportStep.GET_TOKEN);
  }

  /**
   * The result is "ok" or the reason to show to the player. An empty result is treated like no
   * reply at all: maintenance on the first start, a failed try in a reconnect.
   */
  private onUserData(text: string): void {
    const reply = readReply(text, readUserData);
    if (!reply?.result) {
      this.onNoReply(() => this.showMaintenance());
    } else if (reply.result !== 'ok') {
      this.showRefusal(reply.result);
    } else {
      this.debugView?.dispose();
      this.debugView = undefined;
      ConfigManager.decodeLoginParameters(reply);
      // Comes before checkCreateRole, which may switch the reports off; on a first start this step
      // is therefore still reported for an account with zc other than 0.
      ReportStatisticsUtil.reportStep(ReportStep.GET_USER_DATA);
      this.checkCreateRole();
      this.dispatcher.emit(EventName.CONNECT_SOCKET);
    }
  }

  /** An outage may pass, so in a reconnect it is one failure among several. Only the first start ends at once. */
  private onNoReply(endFirstStart: () => void): void {
    if (this.isReconnecting) this.dispatcher.emit(EventName.RECONNECT_QUERY_FAIL);
    else endFirstStart();
  }

  /**
   * A player's page gets the reason through the host page's own alert, after the run has been
   * ended. In developer mode the end alert does both.
   */
  private showRefusal(reason: string): void {
    if (this.isDeveloperMode) {
      showEndAlert(reason);
      return;
    }
    endRun();
    WebInterfaceUtil.showLoadAlert(reason);
  }

  private showMaintenance(): void {
    showEndAlert(startWord('maintenance'));
  }

  /**
   * Developer mode goes straight to the user data: what its form wrote into ConfigManager still
   * stands.
   */
  private onReLogin(): void {
    this.isReconnecting = true;
    this.game.hasSelectedPlayer = false;
    if (this.isDeveloperMode) this.getUserData();
    else this.getToken();
  }

  private onReconnect(): void {
    this.isReconnecting = true;
    this.game.hasSelectedPlayer = false;
    if (this.isDeveloperMode) {
      this.dispatcher.emit(EventName.CONNECT_SOCKET);
      return;
    }
    // The listener is set before the list is asked for. The socket is then opened by
    // connectIfOpen, which first looks at the server's status, and not by the reply's handler.
    LoginManager.getInstance().once(LoginManager.GET_SERVER_LIST_DATA, this.connectIfOpen, this);
    this.getServerList();
  }

  /** False asks for the list again. */
  private takeServerList(text: string): boolean {
    const reply = readEnvelope(text, readServerList);
    if (reply.kind === 'empty') {
      log.warn('get server list data is null');
      this.onNoReply(showReloadAlert);
      // True although there is no list: onNoReply has already passed the failure on, and asking
      // again here would run beside the reconnect's own tries.
      return true;
    }
    if (reply.kind === 'refused') {
      log.warn(`get server list error -- > ${reply.errorcode}`);
      return false;
    }
    LoginManager.getInstance().paraseChannelData(reply.data);
    ReportStatisticsUtil.reportStep(ReportStep.GET_SERVER_LIST);
    return true;
  }

  /**
   * A server that is not in the list counts as closed, just like one with status 0.
   */
  private connectIfOpen(): void {
    const server = LoginManager.getInstance().getSeverVo(ConfigManager.serverID);
    if (server && server.status !== 0) this.dispatcher.emit(EventName.CONNECT_SOCKET);
    else this.showMaintenance();
  }

  private showDebugLogin(): void {
    this.debugView = LayerManager.popLayer.add(new DebugLoginView());
    // Once: every answer either takes the view away or ends in a reload.
    this.debugView.once(DebugLoginView.LOGIN, this.onDebugLogin, this);
  }

  /**
   * Fills in what page parameters and the token reply would otherwise bring, then joins the usual
   * path at the user data.
   */
  private onDebugLogin({ data: { account, host, port } }: GameEvent<DebugAccount>): void {
    ConfigManager.ip = host;
    ConfigManager.port = port;
    ConfigManager.accname = account;
    ConfigManager.site = 'zor';
    ConfigManager.serverID = 1;
    ConfigManager.adult = '0';
    ConfigManager.adultState = 1;
    ConfigManager.isDebugLogin = true;
    this.getUserData();
  }
}
