import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GuildChoicePanelBase } from '../../common/panels/GuildChoicePanelBase';
import { AutoWarManager } from '../AutoWarManager';
import { AutoWarGuildItem } from './AutoWarGuildItem';
import { AutoWarGuildVo } from './AutoWarGuildVo';

/** Chooses up to three guilds whose cities the auto war is to attack. */
export class AutoWarGuildPanel extends GuildChoicePanelBase {
  constructor() {
    super('autoWarGuild');
  }

  protected override active(): void {
    this.listenBus(EventName.COUNTRY_WAR_CHANGE_GUILD, this.keepTicked);
    const chosen = AutoWarManager.getInstance().selectGuildList.map(({ guildId }) => guildId);
    this.list.setItems(AutoWarGuildVo.listRivals(chosen));
    // One that has lost its last city would hold a place that nobody can clear.
    this.keepTicked();
  }

  /** Each tick counts at once, so however the window closes, the cities on offer follow. */
  protected override deActive(): void {
    GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_GUILD_SAVE);
  }

  protected createRow(): AutoWarGuildItem {
    return new AutoWarGuildItem();
  }

  protected confirm(): void {
    this.close();
  }

  private keepTicked(): void {
    AutoWarManager.getInstance().selectGuildList = this.list.items.filter(({ isSelect }) => isSelect);
  }
}
