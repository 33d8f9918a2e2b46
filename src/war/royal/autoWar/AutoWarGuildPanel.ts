import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PopPanel } from '#ui/base/PopPanel';
import { addHeader } from '#ui/base/tableFrame';
import { ZorScroller } from '#ui/base/ZorScroller';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AutoWarManager } from '../AutoWarManager';
import { AutoWarGuildItem } from './AutoWarGuildItem';
import { AutoWarGuildVo } from './AutoWarGuildVo';
import { word } from './autoWarTexts';

/** Chooses up to three guilds whose cities the auto war is to attack. */
export class AutoWarGuildPanel extends PopPanel {
  confirmButton: SimpleButton;
  private list: ZorScroller<AutoWarGuildItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(618, 504);
    this.setImgTitle('autoWarGuild');
    this.setInnerBg(571, 330);
  }

  protected override configUI(): void {
    addHeader(this, { y: 79, width: 567 }, [385], { 200: word('guild'), 455: word('cities') });
    this.list = this.add(new ZorScroller(AutoWarGuildItem, 566, 290), { x: 26, y: 115 });
    this.confirmButton = this.add(new SimpleButton('btnTxtSkin_json.btn_confirm_png'), { y: 418, horizontalCenter: 0 });
    this.onTap(this.confirmButton, () => {
      GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_GUILD_SAVE);
      this.close();
    });
  }

  protected override active(): void {
    this.listenBus(EventName.COUNTRY_WAR_CHANGE_GUILD, this.keepTicked);
    this.update();
  }

  private update(): void {
    const chosen = AutoWarManager.getInstance().selectGuildList.map(({ guildId }) => guildId);
    this.list.dataProvider = AutoWarGuildVo.listRivals(chosen);
  }

  private keepTicked(): void {
    AutoWarManager.getInstance().selectGuildList = this.list.items.filter(({ isSelect }) => isSelect);
  }
}
