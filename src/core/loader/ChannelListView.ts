/*
 * Shows the servers of one group beside two tabs and announces the tapped one with
 * `SELECT_SERVER`; whoever listens decides what follows. A tab goes through `showGroup`, which
 * also resets the scroll position, while new data from `LoginManager` goes through `refresh` alone
 * and keeps the chosen group.
 */
import { type Box, eventType } from '#engine';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BaseLoginDialog } from './BaseLoginDialog';
import { ChannelItem } from './ChannelItem';
import { ChannelType } from './ChannelTypeVo';
import type { ChannelVo } from './ChannelVo';
import { LOADER_SHEET } from './LoginConst';
import { LoginManager } from './LoginManager';

const WIDTH = 960;
/**
 * The index in this list links a tab button to its type, both for its place and for its picture.
 */
const TABS = [
  { type: ChannelType.RECENT, name: '最近登入' },
  { type: ChannelType.ALL, name: '全部區服' },
];

/** The window in which the player picks a server, among those played lately or among all. */
export class ChannelListView extends BaseLoginDialog {
  static readonly SELECT_SERVER = eventType<ChannelVo>('SELECT_SERVER');

  private readonly tabs: SimpleButton[];
  private readonly list: ZorScroller<ChannelItem>;
  private readonly emptyLabel: Label;
  private shownType: ChannelType;

  constructor() {
    super(LOADER_SHEET, WIDTH, 560);
    this.titleImage.set({ source: this.picture('login_title_server'), centered: true, x: WIDTH / 2, y: 45 });
    this.tabs = TABS.map(({ type, name }, index) => {
      // The picture stays empty here, since `showGroup` sets it for both tabs.
      const tab = this.panel.add(new SimpleButton('', name), { x: 36, y: 92 + 75 * index, labelColor: 0xfff0cf });
      this.onTap(tab, () => this.showGroup(type));
      return tab;
    });
    this.list = this.panel.add(new ZorScroller(ChannelItem, 634, 430, 10, 8), { x: 288, y: 92 });
    this.list.setClickItemCall(this, (index) => this.emit(ChannelListView.SELECT_SERVER, this.list.items[index]));
    const empty = { x: 288, y: 290, width: 634, size: 22, textAlign: 'center', textColor: 0xa58d70 } as const;
    this.emptyLabel = this.panel.add(new Label('暫無區服'), empty);
  }

  open(owner: Box): void {
    owner.addChild(this);
  }

  /**
   * Each opening starts with all servers, whichever group was shown last.
   */
  protected override active(): void {
    this.showGroup(ChannelType.ALL);
    this.listen(LoginManager.getInstance(), LoginManager.UPDATE_SERVER_LIST_DATA, this.refresh);
  }

  private showGroup(type: ChannelType): void {
    this.shownType = type;
    for (const [index, tab] of this.tabs.entries())
      tab.source = this.picture(TABS[index].type === type ? 'btn_14' : 'btn_13');
    this.refresh();
    this.list.scrollV = 0;
  }

  /**
   * Relies on `shownType` being set first. A list that has not come and a group that is missing
   * both count as empty and show the label.
   */
  private refresh(): void {
    const servers =
      LoginManager.getInstance().channelList?.find(({ type }) => type === this.shownType)?.serverList ?? [];
    this.list.replaceAllDataProvider(servers);
    this.emptyLabel.visible = servers.length === 0;
  }
}
