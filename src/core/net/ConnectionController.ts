import { clock, type Timeout } from '#engine';
import { M_SYS_KICK } from '#protocol';
import { ConfigManager } from '../app/ConfigManager';
import { Controller } from '../app/Controller';
import { EventName } from '../app/EventName';
import { GameManager } from '../app/GameManager';
import { LayerManager } from '../app/LayerManager';
import { showReloadAlert } from '../app/reloadAlert';
import { singleton } from '../lib/singleton';
import { ConnectionWaits } from './ConnectionWaits';
import { ReConnectView } from './ReConnectView';
import { WebSocket } from './WebSocket';

/** From this failure on the token is suspected too. */
const NEW_TOKEN_FROM_FAILURE = 2;

/**
 * Opens the socket and restores it after a loss, with growing pauses. Whoever finds the connection useless (a failed
 * login, silence) closes the socket, and a web query that fails on the way back says so: only this class gives up.
 */
export class ConnectionController extends Controller {
  private readonly game = GameManager.getInstance();
  private readonly waits = ConnectionWaits.getInstance();
  private overlay: ReConnectView | undefined;
  /** The pause before the next try, or the time that the socket has to open. */
  private timeout: Timeout | undefined;
  /** Closes and failed queries since the last good login. */
  private failures = 0;
  private hasStarted = false;

  static getInstance(): ConnectionController {
    return singleton(ConnectionController);
  }

  private get isOver(): boolean {
    return this.game.hasEnded || this.game.isFcmLogout;
  }

  protected override listNotification(): void {
    this.on(EventName.CONNECT_SOCKET, this.connect);
    this.on(EventName.RECONNECT_QUERY_FAIL, this.tryAgain);
    this.on(EventName.HIDE_RECONNECT_VIEW, this.hideOverlay);
    this.on(EventName.GAME_START, this.onGameStart);
    this.on(EventName.OPEN_CREATE_ROLE, this.onLoggedInWithoutRole);
    this.game.addEventListener(GameManager.GOT_PLAYER_DATA, this.forgetFailures, this);
    this.socket.addEventListener(WebSocket.CONNECT, this.onOpen, this);
    this.socket.addEventListener(WebSocket.CLOSE, this.onClose, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_SYS_KICK, () => showReloadAlert('loggedInElsewhere'));
  }

  private connect(): void {
    if (this.game.hasEnded) return;
    this.after(this.waits.open, () => this.socket.close());
    this.socket.connect(ConfigManager.ip, ConfigManager.port);
  }

  private onOpen(): void {
    this.timeout?.cancel();
    this.dispatcher.emit(EventName.SOCKET_CONNECT);
  }

  private onClose(): void {
    this.timeout?.cancel();
    // Before the first entry there is nothing to come back to: the gate must still raise GAME_START.
    this.game.isTryReConnect = this.hasStarted && !this.isOver;
    this.dispatcher.emit(EventName.SOCKET_CLOSE);
    this.tryAgain();
  }

  private tryAgain(): void {
    if (this.isOver) return;
    const pause = this.waits.retry.at(this.failures++);
    if (pause === undefined) {
      showReloadAlert(this.hasStarted ? 'connectionLost' : 'noConnection');
      return;
    }
    this.overlay ??= new ReConnectView();
    if (!this.overlay.parent) LayerManager.socketCloseLayer.addChildAt(this.overlay, 0);
    const request = this.failures < NEW_TOKEN_FROM_FAILURE ? EventName.RE_CONNECT_SOCKET : EventName.RE_LOGIN;
    this.after(pause, () => this.dispatcher.emit(request));
  }

  private onGameStart(): void {
    this.hasStarted = true;
    this.hideOverlay();
  }

  /** Without a role no player data comes, and the creation form lies under the overlay. */
  private onLoggedInWithoutRole(): void {
    this.forgetFailures();
    this.hideOverlay();
  }

  private forgetFailures(): void {
    this.failures = 0;
  }

  private hideOverlay(): void {
    this.overlay?.removeFromParent();
  }

  private after(ms: number, callback: () => void): void {
    this.timeout?.cancel();
    this.timeout = clock.setTimeout(callback, ms);
  }
}
