/*
 * Asks for the guild list and the wait after leaving each time it opens, and fills its scroller
 * when the manager announces the list. The filter box and the finished list both lead to
 * `setData`, which also decides whether the empty picture and the founding button show. A tap on
 * that button either names the time left or has the manager's event open the creation panel.
 */
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { Alert } from '#ui/base/Alert';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { TimeUtil } from '#ui/util/TimeUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuildManager } from '../../GuildManager';
import { word } from '../guildTexts';
import { GuildListItem } from './GuildListItem';

/** The guilds of the server, for a player without one: he applies here, or founds his own. */
export class GuildListView extends PopPanel {
  private list: ZorScroller<GuildListItem>;
  private emptyPicture: Image;
  private filterBox: CheckBox;
  private createButton: SimpleButton;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(1038, 625);
    this.setImgTitle('guild_list');
    this.setInnerBg(992, 448);
    this.isShowMainUI = true;
    this.openSound = 'click_union';
  }

  protected override configUI(): void {
    this.add(new Image('guildSkin_json.title_png'), { x: 24, y: 80 });
    this.emptyPicture = this.add(new Image('guildSkin_json.noListIcon_png'), { horizontalCenter: 0, y: 210 });
    this.list = this.add(new ZorScroller(GuildListItem, 989, 400), { x: 24, y: 122 });
    this.filterBox = this.add(new CheckBox(word('hideFull')), { x: 40, y: 550 });
    // Stays hidden until `setData` has checked that the player has no guild.
    this.createButton = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('found')), {
      x: 860,
      y: 540,
      width: 150,
      height: 60,
      visible: false,
    });
    this.onTap(this.createButton, this.create);
  }

  protected override active(): void {
    const manager = GuildManager.getInstance();
    this.listen(this.filterBox, CheckBox.CHANGE, () => {
      // The choice is also kept on the manager. Filtering then works on the list already held
      // there, with no new request.
      manager.checkBoxSelected = this.filterBox.selected;
      this.setData();
    });
    this.listen(manager, GuildManager.GUILD_LIST_COMPLETE, this.setData);
    // Hands the same items back so that the rows run `dataChanged` and read anew whether the
    // player has applied; the filter is not run again.
    this.listen(manager, GuildManager.APPLIED_GUILDS_UPDATE, () => this.list.replaceAllDataProvider(this.list.items));
    // Emitted after the listeners are in place, so that no answer is missed. The first request
    // brings the time that `create` compares with.
    manager.emit(GuildManager.GUILD_QUIT_CD);
    manager.emit(GuildManager.REQ_GUILD);
  }

  private setData(): void {
    const manager = GuildManager.getInstance();
    this.list.dataProvider = manager.getShowGuildList(this.filterBox.selected);
    this.list.stopAnimation();
    this.emptyPicture.visible = this.list.dataProviderLength === 0;
    this.createButton.visible = !manager.hasGuild;
  }

  private create(): void {
    const manager = GuildManager.getInstance();
    // With `quitCdTime` at 5000 and the clock at 4400, 600 seconds are left and the alert shows
    // them; at 0 or below the creation panel opens.
    const left = manager.quitCdTime - GameManager.getInstance().clientTime;
    if (left > 0)
      Alert.ask({ text: word('waitAfterLeaving', TimeUtil.seconds2ChineseTime2(left)), okLabel: word('confirm') });
    else manager.emit(GuildManager.OPEN_CREATE_PANEL);
  }
}
