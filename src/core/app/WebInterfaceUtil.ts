import { clock } from '#engine';
import type { HostPage, StartParameters } from '#host/HostPage';
import type { RoleFacts } from '#sdk/Adapter';
import { languageTexts } from '#ui/util/languageTexts';
import { RechargeManager } from '#welfare/recharge/RechargeManager';
import { log } from '../lib/log';
import { RoleManager } from '../role/RoleManager';
import type { ChangeReportType } from './ChangeReportType';
import { ConfigManager } from './ConfigManager';
import { EventName } from './EventName';
import { GameDispatcher } from './GameDispatcher';

const word = languageTexts({ requestNotStarted: 100282 });

export const REQUEST_TIME_OUT_MS = 15_000;

/** Gets the reply's text, which is empty when the request failed, and the value that was given with the request. */
export type ReplyHandler<T> = (text: string, data: T) => void;

/** The game's only way to the host page, the native bridge and the web. What the page does not offer is skipped. */
export class WebInterfaceUtil {
  static getVerData(): HostPage['verData'] | undefined {
    return window.verData;
  }

  static getLoginParameters(): StartParameters | undefined {
    return window.parameters;
  }

  /** The loader knows no server yet, and names none. */
  static reportStep(step: number, playerId?: string): void {
    window.reportStep?.(step, playerId, ConfigManager.serverID || undefined);
  }

  static reportLoadingTime(kind: number, ms: number): void {
    window.reportLoadingTime?.(kind, ms, ConfigManager.serverID || undefined);
  }

  static setLoadingProgress(percent: number): void {
    window.setLoadingProgress2?.(percent);
  }

  static hideLoading(): void {
    window.hideLoading2?.();
  }

  /** While true the loading view steps aside for what the main program shows. Not counted: the last call holds. */
  static setLoadingCovered(isCovered: boolean): void {
    window.setLoadingCovered?.(isCovered);
  }

  /** An alert over the loading view, whose OK reloads the page. */
  static showLoadAlert(text: string): void {
    window.showAlert?.(text);
  }

  static showDebug(...panel: Parameters<HostPage['showDebug']>): void {
    window.showDebug?.(...panel);
  }

  static recharge(orderId: string, goodId: string | number): void {
    window.recharge?.({ orderId, goodId, ...roleFacts(), money: RechargeManager.getInstance().curChargerMoney / 100 });
  }

  static changeReport(reportType: ChangeReportType): void {
    window.report?.({ reportType, ...roleFacts() });
  }

  /** Whether the text was copied. */
  static copyClipBoard(text: string): boolean {
    return window.copyClipBoard?.(text) ?? false;
  }

  static refreshWeb(): void {
    location.reload();
  }

  static loginOut(): void {
    window.zorH5Sdk?.loginOut();
  }

  static openWebView(url: string): void {
    window.zorH5Sdk?.openWebView(url, null);
  }

  /** Asks for a text; `data` is not sent but handed back. False when the request cannot start: no call back follows. */
  static getDataXHR<T = undefined>(
    url: string,
    callback: ReplyHandler<T>,
    receiver?: unknown,
    options: { type?: string; data?: T } = {},
  ): boolean {
    return send(url, { method: options.type ?? 'GET' }, replyTo(callback, receiver, options.data));
  }

  /** As `getDataXHR`, but everything after the first "?" is posted as a form. */
  static getDataXHRByPost<T = undefined>(
    url: string,
    callback: ReplyHandler<T>,
    receiver?: unknown,
    extra?: T,
  ): boolean {
    const [address, ...query] = url.split('?');
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    return send(address, { method: 'POST', headers, body: query.join('?') }, replyTo(callback, receiver, extra));
  }
}

function roleFacts(): RoleFacts {
  const role = RoleManager.getInstance().roleInfo;
  return {
    serverName: ConfigManager.serverName,
    serverId: ConfigManager.serverID,
    userName: role.playerName,
    userId: role.playerID,
    level: role.playerLvl,
    vip: role.playerVipLvl,
    yb: role.goldCoin,
    fight: role.playerFight,
    accid: ConfigManager.accname,
  };
}

function replyTo<T>(callback: ReplyHandler<T>, receiver: unknown, data: T | undefined): (text: string) => void {
  return (text) => Reflect.apply(callback, receiver, data === undefined ? [text] : [text, data]);
}

function send(url: string, init: RequestInit, onReply: (text: string) => void): boolean {
  const abort = new AbortController();
  let request: Request;
  try {
    request = new Request(url, { ...init, cache: 'no-store', signal: abort.signal });
  } catch {
    // Not the error itself: it quotes the signed address.
    log.error(word('requestNotStarted') || 'A web request could not be started');
    GameDispatcher.getInstance().emit(EventName.HIDE_RECONNECT_VIEW);
    return false;
  }
  const timeOut = clock.setTimeout(() => {
    abort.abort();
    onReply('');
  }, REQUEST_TIME_OUT_MS);
  fetch(request)
    .then((response) => (response.ok ? response.text() : ''))
    .catch(() => '')
    .then((text) => {
      if (!timeOut.live) return;
      timeOut.cancel();
      onReply(text);
    })
    .catch(reportError);
  return true;
}
