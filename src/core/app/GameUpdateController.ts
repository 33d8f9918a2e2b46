import type { GameEvent } from '#engine';
import { Alert } from '#ui/base/Alert';
import { languageTexts } from '#ui/util/languageTexts';
import { RESProxy, type UrlResult } from '../lib/RESProxy';
import { singleton } from '../lib/singleton';
import { ConfigManager } from './ConfigManager';
import { Controller } from './Controller';
import { EventName } from './EventName';
import { UrlManager } from './UrlManager';
import { WebInterfaceUtil } from './WebInterfaceUtil';

const word = languageTexts({ askUpdate: 100099, updateNow: 100100, later: 100101 });

/** Offers a reload when the content server has another version than the one that is running. */
export class GameUpdateController extends Controller {
  private readonly res = RESProxy.getInstance();
  /** Every reconnect checks again; an unanswered question must not pile up. */
  private isAsking = false;

  static getInstance(): GameUpdateController {
    return singleton(GameUpdateController);
  }

  /** A version file that does not load leaves the check silent. */
  check(): void {
    // The developer login has no start parameters, and so no version to compare.
    if (ConfigManager.isDebugLogin) return;
    this.res.addEventListener(RESProxy.GET_RES_BY_URL_COMPLETE, this.onLoaded, this);
    this.res.getResByUrl(UrlManager.getVersionXMLUrl(), 'xml');
  }

  protected override listNotification(): void {
    for (const entry of [EventName.GAME_START, EventName.SOCKET_RECONNECT, EventName.SOCKET_RECONNECT_FAIL]) {
      this.on(entry, this.check);
    }
  }

  private onLoaded({ data: { url, data: root } }: GameEvent<UrlResult>): void {
    if (url !== UrlManager.getVersionXMLUrl() || !(root instanceof Element)) return;
    this.res.removeEventListener(RESProxy.GET_RES_BY_URL_COMPLETE, this.onLoaded, this);
    // Or the next check would get this copy again.
    this.res.destroyRes(url);
    const version = [...root.children].find((child) => child.localName === 'version')?.textContent?.trim();
    if (version !== ConfigManager.main_ver && !this.isAsking) this.offerReload();
  }

  private offerReload(): void {
    this.isAsking = true;
    Alert.ask({
      text: word('askUpdate'),
      okLabel: word('updateNow'),
      onOk: () => WebInterfaceUtil.refreshWeb(),
      noLabel: word('later'),
      onNo: () => {
        this.isAsking = false;
      },
    });
  }
}
