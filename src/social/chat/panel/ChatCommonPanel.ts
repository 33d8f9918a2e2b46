/*
 * Shows the lines of the chosen channel and sends what the player writes. ChatView picks a page
 * through setPage and a tapped tab reports a change; both end in showPage, which loads the lines
 * from ChatManager. Later lines arrive over the bus and are appended if they belong to the page.
 * gCurPage decides what is shown, marked as read and sent to, so it has to be set before the cover
 * and the marks are redrawn. Closing is a request on the bus, which ChatView carries out.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { ButtonCoolDown } from '#ui/widgets/ButtonCoolDown';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';
import { GuildManager } from '../../GuildManager';
import { ChatConst } from '../ChatConst';
import { ChatInput } from '../ChatInput';
import { ChatManager } from '../ChatManager';
import { ChatUtil } from '../ChatUtil';
import type { ChatVo } from '../ChatVo';
import { chatWord } from '../chatTexts';
import { FacePanel } from '../FacePanel';
import { ChatLineList } from '../lines/ChatLineList';
import { ChatHistoryPanel } from './ChatHistoryPanel';

/**
 * Differs from the page asked for at the next opening, so showPage does not take that page for the
 * one already shown.
 */
const OFF_STAGE = -1;
const LIST_X = 80;
const LIST = { width: 662, height: 610 };
const INPUT_Y = 640;

/**
 * The channel itself is handed over as the tab's page, which is why the bar's page can be compared
 * with ChatConst values.
 */
const tabOf = (channel: number) => {
  const name = HtmlUtil.leading(10, ChatConst.getChannelTabName(channel));
  const [up, selected] = ['chatSkin_json.tab_0_png', 'chatSkin_json.tab_1_png'];
  return new TabData(64, 107, name, up, selected, false, 26, false, channel, true, true, null, 26);
};

/** The channels with their lines, and the row to write in. */
export class ChatCommonPanel extends BaseContainer {
  /**
   * ChatView also uses this width to park the panel just beyond the left edge before it slides in.
   */
  static readonly WIDTH = 800;
  static readonly HEIGHT = 720;

  /** A channel; -1 while the panel is off the stage. */
  gCurPage: number;
  private tabs: TabBar;
  private list: ChatLineList;
  private guildCover: Box;
  private input: ChatInput;
  private coolDown: ButtonCoolDown;
  private historyPanel: ChatHistoryPanel | undefined;

  /** Shows a channel, or the lines of all. */
  setPage(page: number = ChatConst.ALL): void {
    // The page is drawn by the direct call below; should the bar report the change as well,
    // showPage returns early the second time.
    this.tabs.changePageOnly(page);
    this.showPage();
  }

  protected override configUI(): void {
    this.gCurPage = OFF_STAGE;
    this.set({ width: ChatCommonPanel.WIDTH, height: ChatCommonPanel.HEIGHT });
    this.add(stretched('panel'), { width: 760, percentHeight: 100 });
    this.tabs = this.add(new TabBar(2, false), { x: 14, y: 18 });
    this.tabs.setTabs(ChatConst.ALL_TYPE.map(tabOf));
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.showPage, this);
    this.add(stretched('well'), { x: LIST_X, y: 16, ...LIST });
    this.list = this.add(
      new ChatLineList({
        ...LIST,
        gap: 14,
        lineWidth: 618,
        textWidth: 430,
        systemWidth: 600,
        top: 5,
        left: 16,
        systemLeft: 34,
      }),
      { x: LIST_X, y: 16 },
    );
    // Added after the list so that it lies over the lines.
    this.buildGuildCover();
    this.buildInputRow();
    const closeButton = this.add(new SimpleButton('chatSkin_json.closeBtn_png'), { x: 752, verticalCenter: 0 });
    this.onTap(closeButton, this.close);
  }

  /**
   * No lines are loaded here: ChatView calls setPage after adding the panel, and that fills the
   * list.
   */
  protected override active(): void {
    this.listenBus(EventName.CHAT_DATA_CHANGE, ({ data }) => this.addMessage(data));
    this.listen(GuildManager.getInstance(), GuildManager.GUILD_ID_CHANGE, this.drawGuildCover);
  }

  /**
   * The list is emptied, so the page must be reset with it. If gCurPage kept its channel, opening
   * the same channel again would return early from showPage and leave the list blank.
   */
  protected override deActive(): void {
    this.input.hideFaces();
    this.historyPanel?.close();
    this.list.clear();
    this.input.text = '';
    this.gCurPage = OFF_STAGE;
  }

  private buildGuildCover(): void {
    this.guildCover = this.add(new Box(), { x: LIST_X, y: 16, ...LIST });
    this.guildCover.add(stretched('well'), { percentWidth: 100, percentHeight: 100 });
    const button = new SimpleButton('chatSkin_json.guildBtn_png');
    this.guildCover.add(button, { horizontalCenter: 0, verticalCenter: 0 });
    this.onTap(button, () => {
      this.close();
      GameDispatcher.getInstance().emit(EventName.OPEN_GUILD_PANEL, undefined);
    });
  }

  private buildInputRow(): void {
    // Returns the button so that the send button can be resized and given its cool-down.
    const addButton = (name: string, x: number, handler: () => void) => {
      const button = this.add(new SimpleButton(`chatSkin_json.${name}_png`), { x, y: INPUT_Y });
      this.onTap(button, handler);
      return button;
    };
    addButton('voiceBtn', 14, () => Message.show(chatWord('noVoice')));
    this.add(stretched('field'), { x: LIST_X, y: INPUT_Y + 3, width: 388, height: 54 });
    this.input = this.add(new ChatInput(chatWord('prompt')), {
      x: LIST_X + 14,
      y: INPUT_Y + 19,
      width: 360,
      height: 24,
    });
    addButton('shortCutBtn', 474, this.showHistory);
    addButton('faceBtn', 538, () => {
      this.input.toggleFaces(this, { x: LIST_X + 20, y: INPUT_Y - FacePanel.HEIGHT - 8 });
    });
    const sendButton = addButton('sendBtn', 604, this.send).set({ y: INPUT_Y - 3, width: 137, height: 66 });
    this.coolDown = new ButtonCoolDown(sendButton, 'btnSkin_json.btn_12_png');
  }

  /**
   * ChatView answers by sliding the panel out, and removes it when the slide ends.
   */
  private close(): void {
    GameDispatcher.getInstance().emit(EventName.OPEN_CHAT_SIMPLE_PANEL);
  }

  private showPage(): void {
    const page = this.tabs.page ?? ChatConst.ALL;
    // Choosing the current page again keeps its lines and scroll position.
    if (page === this.gCurPage) return;
    this.gCurPage = page;
    this.list.showLines(ChatManager.getInstance().getChannelData(page));
    this.drawGuildCover();
    this.updateChannelRed();
  }

  /**
   * Depends on both the page and the membership, so it is called when either changes.
   */
  private drawGuildCover(): void {
    this.guildCover.visible = this.gCurPage === ChatConst.GUILD && !GuildManager.getInstance().hasGuild;
  }

  private addMessage(line: ChatVo): void {
    if (this.gCurPage === ChatConst.ALL || this.gCurPage === line.channel) this.list.addLine(line);
    this.updateChannelRed();
  }

  /** The channel shown is read. */
  private updateChannelRed(): void {
    const manager = ChatManager.getInstance();
    // The mark of the channel on view is cleared before the tab's icon is set from it. On the page
    // of all channels neither one matches, so unread marks stay until the channel's own tab is
    // opened.
    for (const channel of [ChatConst.GUILD, ChatConst.WORLD]) {
      if (channel === this.gCurPage) manager.setChannelNeedRead(channel, false);
      this.tabs.setTipIconByPage(channel, manager.getChannelNeedRead(channel));
    }
  }

  /**
   * The first check that fails gives the message and leaves the text in the input. Waiting comes
   * first, so an empty text sent during the cool-down is told to wait. The line is not added to
   * the list here; it appears once CHAT_DATA_CHANGE brings it.
   */
  private send(): void {
    const { input, gCurPage: page } = this;
    const content = ChatUtil.checkMessage(input.text);
    if (this.coolDown.left > 0) Message.show(chatWord('tooSoon', this.coolDown.left));
    else if (page === ChatConst.SYSTEM) Message.show(chatWord('systemIsClosed'));
    else if (!content) Message.show(chatWord('nothingToSend'));
    else if (page === ChatConst.GUILD && !GuildManager.getInstance().hasGuild) Message.show(chatWord('noGuild'));
    else {
      // The page of all channels is no channel to send to, so its lines go to the world.
      const channel = page === ChatConst.ALL ? ChatConst.WORLD : page;
      GameDispatcher.getInstance().emit(EventName.CHAT_SEND, { channel, content });
      this.coolDown.start(ChatConst.CHAT_CD_TIME);
      // The history takes the raw text rather than the escaped content, so that it can be put back
      // in the input: <b> is sent as &lt;b&gt; but remembered as <b>. This has to happen before
      // the input is emptied.
      ChatManager.getInstance().addHistory(input.text);
      input.text = '';
      input.hideFaces();
    }
  }

  private showHistory(): void {
    if (this.gCurPage === ChatConst.SYSTEM) {
      Message.show(chatWord('noHistory'));
      return;
    }
    // Built at the first request and kept, so its selection listener is added once.
    this.historyPanel ??= this.createHistoryPanel();
    this.add(this.historyPanel, { x: 352, y: 288 });
  }

  private createHistoryPanel(): ChatHistoryPanel {
    const panel = new ChatHistoryPanel();
    panel.addEventListener(ChatHistoryPanel.HISTORY_SELECT, ({ data }) => {
      // Replaces whatever was being written.
      this.input.text = data;
    });
    return panel;
  }
}
