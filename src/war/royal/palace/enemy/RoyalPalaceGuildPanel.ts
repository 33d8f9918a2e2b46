/*
 * Lists the rival guilds, keeps at most one of them ticked and, after a question, sends the ticked
 * one as the enemy. The tick lives in isSelect of the list's items: a row writes it and emits
 * SELECT, keepOnly clears the others, and confirm looks for the one that is left.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { GuildChoicePanelBase } from '../../../common/panels/GuildChoicePanelBase';
import { AutoWarGuildVo } from '../../autoWar/AutoWarGuildVo';
import { palaceWord, word } from '../palaceTexts';
import { RoyalPalaceGuildItem } from './RoyalPalaceGuildItem';

/** Where the king chooses the one guild that he names as the enemy. */
export class RoyalPalaceGuildPanel extends GuildChoicePanelBase {
  private emptyLabel: Label;

  constructor() {
    super('royalPalace_enemy');
  }

  protected override configUI(): void {
    super.configUI();
    const middle = { x: 26, y: 230, width: 566, textAlign: 'center' } as const;
    this.emptyLabel = this.add(new Label(palaceWord('noRival')), { ...middle, size: 22 });
  }

  protected override active(): void {
    this.list.setItems(AutoWarGuildVo.listRivals([]));
    // Reads the list just filled, so it has to follow setItems.
    this.emptyLabel.visible = this.list.items.length === 0;
  }

  protected createRow(): RoyalPalaceGuildItem {
    const row = new RoyalPalaceGuildItem();
    row.addEventListener(RoyalPalaceGuildItem.SELECT, ({ data }) => this.keepOnly(data), this);
    return row;
  }

  protected confirm(): void {
    const guild = this.list.items.find(({ isSelect }) => isSelect);
    if (!guild) {
      Message.show(palaceWord('chooseGuild'));
      return;
    }
    Alert.ask({
      text: palaceWord('askEnemy', HtmlUtil.escape(guild.guildName)),
      okLabel: word('ok'),
      noLabel: word('cancel'),
      // The panel closes without waiting for an answer; the enemy counts as named only once the
      // manager's hasEnemy says so.
      onOk: () => {
        GameDispatcher.getInstance().emit(EventName.REQ_ROYAL_PALACE_ENEMY_GUILD, guild.guildId);
        this.close();
      },
    });
  }

  private keepOnly(guildId: string): void {
    // Only a set flag is rewritten. With A ticked and then B, A turns false because its id differs
    // and B stays true; when B's own tick is cleared, nothing is ticked.
    for (const guild of this.list.items) guild.isSelect &&= guild.guildId === guildId;
    this.list.replaceItems(this.list.items);
  }
}
