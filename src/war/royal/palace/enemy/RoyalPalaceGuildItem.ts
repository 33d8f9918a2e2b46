import { eventType } from '#engine';
import { GuildCheckRowBase } from '../../../common/panels/GuildCheckRowBase';

/** A guild that the king can name as the enemy. */
export class RoyalPalaceGuildItem extends GuildCheckRowBase {
  /** The row was ticked or cleared; carries its guild's id. */
  static readonly SELECT = eventType<string>('SELECT');

  get select(): boolean {
    return this.checkBox.selected;
  }

  set select(value: boolean) {
    this.checkBox.onlySelected = value;
  }

  protected onCheck(isTicked: boolean): void {
    this.data.isSelect = isTicked;
    this.emit(RoyalPalaceGuildItem.SELECT, this.data.guildId);
  }
}
