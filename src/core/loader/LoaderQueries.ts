/*
 * Runs the queries that the loader needs before login, and a repeated one that keeps the server
 * list current. Each reply goes through `readEnvelope`, and a usable one is stored in its manager
 * before `done` runs, so the callback can read it there. The list has to come first, because the
 * bulletin's address depends on the default server.
 */
import { ConfigManager } from '../app/ConfigManager';
import { WebInterfaceUtil } from '../app/WebInterfaceUtil';
import { askWithRetries, readEnvelope } from '../app/webQuery';
import { log } from '../lib/log';
import { Timer } from '../lib/Timer';
import { ReportStatisticsUtil } from '../login/ReportStatisticsUtil';
import { ReportStep } from '../login/ReportStep';
import { BulletinManager, readBulletin } from './BulletinManager';
import { GameLoaderManager } from './GameLoaderManager';
import { LoginManager } from './LoginManager';
import { readServerList } from './serverList';

const REFRESH_TICKS = 60;

/** The loader's web queries. Their results go to `LoginManager` and `BulletinManager`. */
export class LoaderQueries {
  /** @param giveUp called in place of `done` when a query has failed for good */
  constructor(private readonly giveUp: () => void) {}

  /** Gets the list and keeps it fresh until `stopRefresh`. */
  getServerList(done: () => void): void {
    const take = (text: string) => {
      const reply = readEnvelope(text, readServerList);
      // A refusal returns false, which leaves the next step to `askWithRetries`. An empty list is
      // final: it calls `giveUp` itself and returns true.
      if (reply.kind === 'refused') {
        log.warn(`get server list error -- >${reply.errorcode}`);
        return false;
      }
      if (reply.kind === 'empty') {
        log.warn('get server list data is null');
        this.giveUp();
        return true;
      }
      LoginManager.getInstance().paraseChannelData(reply.data);
      ReportStatisticsUtil.reportStep(ReportStep.GET_SERVER_LIST);
      // This must precede `done`, which may start a server at once and so call `stopRefresh`.
      // Added afterwards, the timer would outlive that stop.
      Timer.add(REFRESH_TICKS, 0, this, this.refresh);
      done();
      return true;
    };
    askWithRetries(ConfigManager.getPfSrvListUrl, take, this.giveUp);
  }

  stopRefresh(): void {
    Timer.remove(this, this.refresh);
  }

  getBulletin(done: () => void): void {
    const take = (text: string) => {
      const reply = readEnvelope(text, readBulletin);
      // Unlike an empty server list, an empty bulletin counts as a failed attempt, just as a
      // refusal does.
      if (reply.kind !== 'ok') {
        log.warn(reply.kind === 'empty' ? 'get bulletin data is null' : `获取公告失败：${reply.errorcode}`);
        return false;
      }
      log.info('公告内容:', reply.data.title, reply.data.content);
      BulletinManager.getInstance().setData(reply.data.title, reply.data.content);
      done();
      return true;
    };
    const url = GameLoaderManager.getBulletinUrl(LoginManager.getInstance().defaultChannel?.is_grayscale);
    askWithRetries(url, take, this.giveUp);
  }

  /** A failure leaves the last good list. */
  private refresh(): void {
    WebInterfaceUtil.getDataXHR(ConfigManager.getPfSrvListUrl, (text) => {
      const reply = readEnvelope(text, readServerList);
      // Rebuilds the same state as the first load but emits the update event, so the start-up
      // sequence does not run again.
      if (reply.kind === 'ok') LoginManager.getInstance().updateChannelData(reply.data);
    });
  }
}
