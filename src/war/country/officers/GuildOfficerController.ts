/*
 * Links the guild's posts to bus and socket: an event opens the panel on a tier, a REQ_DATA from
 * the manager becomes a request to the server, and the answer goes back into the manager, which
 * then informs the panel.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { C_COUNTRY_WAR_JOB, M_COUNTRY_WAR_JOB } from '#protocol';
import { GuildOfficerManager } from './GuildOfficerManager';
import { GuildOfficerPanel } from './GuildOfficerPanel';

/** Opens the guild's posts, and fetches who holds them. */
export class GuildOfficerController extends Controller {
  static getInstance(): GuildOfficerController {
    return singleton(GuildOfficerController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_COUNTRY_WAR_OFFICER, ({ data }) => {
      const panel = singleton(GuildOfficerPanel);
      // Set before opening, so the panel finds a tier chosen; without data, 0 leaves the choice to
      // it.
      panel.setPage(data ?? 0);
      panel.open();
    });
    const ask = () => this.socket.send(C_COUNTRY_WAR_JOB.of({}));
    GuildOfficerManager.getInstance().addEventListener(GuildOfficerManager.REQ_DATA, ask, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_COUNTRY_WAR_JOB, (message) => GuildOfficerManager.getInstance().parsePanelInfo(message));
  }
}
