import { EventName } from '#core/app/EventName';
import { Column, Stage, stage, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ChatConst } from '../ChatConst';
import { ChatManager } from '../ChatManager';
import { ChatCommonPanel } from './ChatCommonPanel';
import { ChatSimplePanel } from './ChatSimplePanel';

const SLIDE_MS = 300;

/** The chat corner of the main screen: a button over the newest line, or the whole panel. */
export class ChatView extends BaseContainer {
  /** The whole panel is in, or on its way. */
  chatViewIsShow: boolean;
  private corner: Column;
  private button: SimpleButton;
  private commonPanel: ChatCommonPanel;

  protected override configUI(): void {
    // Without a height of its own, it lets its parts hang up from the corner of the stage.
    this.set({ width: 0, height: 0, touchEnabled: false });
    this.corner = this.add(new Column(), { bottom: 0, touchEnabled: false });
    this.button = this.corner.add(new SimpleButton('mainUISkin_json.main_chat_png'));
    this.onTap(this.button, () => this.showCommonPanel());
    this.corner.add(new ChatSimplePanel());
    this.commonPanel = new ChatCommonPanel();
  }

  protected override active(): void {
    this.listenBus(EventName.OPEN_CHAT_COMMON_PANEL, ({ data }) => this.showCommonPanel(data));
    this.listenBus(EventName.OPEN_CHAT_SIMPLE_PANEL, this.hideCommonPanel);
    this.listenBus(EventName.CHAT_CHANNEL_NEW, this.drawBubble);
    // The tutorial may point at what the panel covers.
    this.listenBus(EventName.SHOW_GUIDE, this.showCorner);
    this.listen(stage, Stage.RESIZE, this.onResizeHandler);
    this.onResizeHandler();
    this.drawBubble();
    this.showCorner();
  }

  private onResizeHandler(): void {
    this.move(0, stage.height);
  }

  private drawBubble(): void {
    const manager = ChatManager.getInstance();
    this.button.setBubble([ChatConst.GUILD, ChatConst.WORLD].some((channel) => manager.getChannelNeedRead(channel)));
  }

  private showCorner(): void {
    this.chatViewIsShow = false;
    this.commonPanel.removeFromParent();
    this.add(this.corner);
  }

  private showCommonPanel(page?: number): void {
    const { commonPanel } = this;
    if (!this.chatViewIsShow) {
      this.chatViewIsShow = true;
      this.corner.removeFromParent();
      // Over whatever else the main screen shows.
      this.parent?.addChild(this);
      if (!commonPanel.parent) this.add(commonPanel, { x: -ChatCommonPanel.WIDTH, bottom: 0 });
      stopTweens(commonPanel);
      this.startTween(commonPanel).to({ x: 0 }, SLIDE_MS);
    }
    commonPanel.setPage(page);
  }

  private hideCommonPanel(): void {
    if (!this.chatViewIsShow) return;
    this.chatViewIsShow = false;
    stopTweens(this.commonPanel);
    this.startTween(this.commonPanel).to({ x: -ChatCommonPanel.WIDTH }, SLIDE_MS).call(this.showCorner, this);
  }
}
