/*
 * Handles the tick box of one guild row: it either refuses the tick or stores it in the row's data
 * and tells the bus, upon which AutoWarGuildPanel rebuilds selectGuildList from its rows.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Message } from '#ui/base/Message';
import { GuildCheckRowBase } from '../../common/panels/GuildCheckRowBase';
import { AutoWarManager } from '../AutoWarManager';
import { word } from './autoWarTexts';

const MOST_GUILDS = 3;

/** A guild that the player can choose as a target. */
export class AutoWarGuildItem extends GuildCheckRowBase {
  protected onCheck(isTicked: boolean): void {
    // The list does not count this row yet: with two guilds chosen a third passes, with three a
    // fourth is refused. Unticking is never held back.
    if (isTicked && AutoWarManager.getInstance().selectGuildList.length >= MOST_GUILDS) {
      Message.show(word('threeGuilds'));
      this.checkBox.onlySelected = false;
      return;
    }
    this.data.isSelect = isTicked;
    GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_CHANGE_GUILD);
  }
}
