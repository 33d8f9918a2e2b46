/*
 * Connects the panels of this folder with the event bus and the server. Bus events open the
 * panels, which are created on first use and then kept, and a request to give a city up is checked
 * here before it is sent. The answers come back as messages: the remaining count is stored on the
 * manager, where `giveUp` and the panel both read it, and the outcome becomes a notice.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { C_COUNTRY_GIVEUP_TIMES, C_COUNTRY_WAR_GIVEUP, M_COUNTRY_GIVEUP_TIMES, M_COUNTRY_WAR_GIVEUP } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { CountryWarManager } from '../CountryWarManager';
import { CountryWarDeclareFencePanel } from './CountryWarDeclareFencePanel';
import { CountryWarDeclarePanel } from './CountryWarDeclarePanel';
import { declarationWord } from './declarationTexts';
import { GiveUpCityPanel } from './GiveUpCityPanel';

const word = languageTexts({
  officersOnly: 820,
  noTimesLeft: 821,
  guildless: 822,
  cityless: 823,
  declareGuildless: 100305,
});

/**
 * The one `result` value that counts as given up; any other is reported as a refusal.
 */
const SUCCESS = 1;

/** What the player's guild wins and loses without a battle: it opens the declarations, and gives cities up. */
export class CountryWarTerritoryController extends Controller {
  private readonly gMgr = CountryWarManager.getInstance();
  private readonly guild = GuildManager.getInstance();
  private gGiveUpCity: GiveUpCityPanel | undefined;
  private gDeclarePanel: CountryWarDeclarePanel | undefined;
  private fencePanel: CountryWarDeclareFencePanel | undefined;

  static getInstance(): CountryWarTerritoryController {
    return singleton(CountryWarTerritoryController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_DECLARE_WAR_PANEL, ({ data: city }) => {
      if (!this.guild.hasGuild) {
        Message.show(word('declareGuildless'));
        return;
      }
      this.gDeclarePanel ??= new CountryWarDeclarePanel();
      // The kept panel still holds the city of its last opening, so the new one is set before it
      // is shown.
      this.gDeclarePanel.setData(city);
      this.gDeclarePanel.open();
    });
    this.on(EventName.OPNE_GUILD_DECLARE_PANEL, () => {
      this.fencePanel ??= new CountryWarDeclareFencePanel();
      this.fencePanel.open();
    });
    // Does nothing if the panel has not been created yet.
    this.on(EventName.CLOSE_GUILD_DECLARE_PANEL, () => this.fencePanel?.close());
    this.on(EventName.OPEN_COUNTRY_WAR_GIVE_UP_CITY_PANEL, this.openGiveUp);
    this.on(EventName.COUNTRY_WAR_GIVE_UP_CITY, ({ data: cityId }) => this.giveUp(cityId));
    // An open panel would refuse by yesterday's count.
    this.on(GameManager.CROSS_NEXT_DAY, () => this.gGiveUpCity?.isPop && this.askGiveUpTimes());
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_COUNTRY_GIVEUP_TIMES, ({ times }) => {
      this.gMgr.giveUpTimes = times.value;
    });
    this.onMsg(M_COUNTRY_WAR_GIVEUP, ({ cityId, result }) => {
      // The answer carries only the city's id, so the name is looked up; an unknown id gives a
      // notice without a name. The city list itself is not changed here.
      const name = this.gMgr.getCityVo(cityId.value)?.cityName ?? '';
      Message.show(declarationWord(result.value === SUCCESS ? 'givenUp' : 'giveUpRefused', name));
    });
  }

  private openGiveUp(): void {
    // Having no guild and having no cities share one notice, and both are tested before the rank,
    // so a plain member of a guild without cities is told about the cities.
    if (!this.guild.hasGuild || this.gMgr.ownCities.length === 0) Message.show(word('cityless'));
    else if (!this.guild.isOfficer) Message.show(word('officersOnly'));
    else {
      // Asked at each opening, because the kept count may be out of date. The panel opens without
      // waiting and redraws its count when the manager reports a change.
      this.askGiveUpTimes();
      this.gGiveUpCity ??= new GiveUpCityPanel();
      this.gGiveUpCity.open();
    }
  }

  private askGiveUpTimes(): void {
    this.socket.send(C_COUNTRY_GIVEUP_TIMES.of({}));
  }

  private giveUp(cityId: number): void {
    // The rank is tested again, since the player can lose it while the panel is open. In that case
    // the panel closes as well; when only the count is used up, it stays open.
    if (!this.guild.isOfficer) {
      Message.show(word(this.guild.hasGuild ? 'officersOnly' : 'guildless'));
      this.gGiveUpCity?.close();
    } else if (this.gMgr.giveUpTimes === 0) Message.show(word('noTimesLeft'));
    else this.socket.send(C_COUNTRY_WAR_GIVEUP.of({ cityId }));
  }
}
