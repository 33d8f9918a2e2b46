/*
 * Sends the guild's marks, its declarations of war and two questions about its standing to the
 * server. The answers to the questions are written into the shared manager, and an event without
 * data then tells the views to read them there. Changes of marks and cities are not handled here
 * but in `CountryWarController`.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import {
  C_COUNTRY_WAR_DECLARE,
  C_COUNTRY_WAR_DECLARE_INFO,
  C_COUNTRY_WAR_GUILD_INFO,
  C_COUNTRY_WAR_SIGN,
  C_COUNTRY_WAR_UNSIGN,
  M_COUNTRY_WAR_DECLARE_INFO,
  M_COUNTRY_WAR_GUILD_INFO,
} from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { CountryWarManager } from '../CountryWarManager';

const word = languageTexts({ officersOnly: 820 });

/** What the player's guild does in the country war: it marks cities, declares war, and counts both. */
export class CountryWarGuildController extends Controller {
  private readonly gMgr = CountryWarManager.getInstance();

  static getInstance(): CountryWarGuildController {
    return singleton(CountryWarGuildController);
  }

  protected override listNotification(): void {
    const { socket } = this;
    this.on(EventName.COUNTRY_WAR_SIGN, ({ data: cityId }) => socket.send(C_COUNTRY_WAR_SIGN.of({ cityId })));
    this.on(EventName.COUNTRY_WAR_UNSIGN, ({ data: cityId }) => socket.send(C_COUNTRY_WAR_UNSIGN.of({ cityId })));
    this.on(EventName.COUNTRY_WAR_DECLARE, ({ data: cityId }) => {
      // Only a declaration is checked for rank on this side; marks are sent without a check.
      if (GuildManager.getInstance().isOfficer) socket.send(C_COUNTRY_WAR_DECLARE.of({ cityId }));
      else Message.show(word('officersOnly'));
    });
    this.on(EventName.REQ_GUILD_DECLARE_DATA, () => socket.send(C_COUNTRY_WAR_GUILD_INFO.of({})));
    this.on(EventName.REQ_DECLARE_FENCE_PANEL, () => socket.send(C_COUNTRY_WAR_DECLARE_INFO.of({})));
  }

  protected override registerMsgHandler(): void {
    const { gMgr, dispatcher } = this;
    this.onMsg(M_COUNTRY_WAR_GUILD_INFO, ({ guildTerritoryCount, guildDeclareCount }) => {
      gMgr.territoryCount = guildTerritoryCount.value;
      gMgr.declareTimes = guildDeclareCount.value;
      // Emitted after both numbers are set, since the event itself carries none.
      dispatcher.emit(EventName.UPDATE_GUILD_DECLARE_DATA);
    });
    this.onMsg(M_COUNTRY_WAR_DECLARE_INFO, ({ declareList }) => {
      // Read once for the whole list, so that equal remainders get equal ends. The sum turns a
      // remainder into a fixed time: at clock 1000 with 300 left, `endTime` is 1300, and it need
      // not be counted down.
      const { clientTime } = GameManager.getInstance();
      gMgr.declareList = declareList.map(({ cityId, state, remainTime }) => ({
        cityId: cityId.value,
        state: state.value,
        endTime: clientTime + remainTime,
      }));
      dispatcher.emit(EventName.UPDATE_DECLARE_FENCE_PANEL);
    });
  }
}
