import { Image } from '#core/lib/Image';
import { Box, Rect } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { RichLabel } from '#ui/widgets/RichLabel';
import { NoticeManager } from './NoticeManager';

const WIDTH = 490;
const HEIGHT = 31;
const WINDOW_WIDTH = 460;
const SCROLL_MS = 8000;

/** The banner at the top, through which the announcements run one after the other. */
export class NoticeView extends BaseContainer {
  private label: RichLabel;
  private isShowing: boolean;

  /** Shows the oldest announcement that is not over, unless one is running. Without any the banner leaves. */
  showNotice(): void {
    if (this.isShowing) return;
    const { noticeList } = NoticeManager.getInstance();
    while (noticeList[0]?.isOver) noticeList.shift();
    if (noticeList.length === 0) {
      this.removeFromParent();
      return;
    }
    this.isShowing = true;
    this.label.set({ htmlText: `\u3000${noticeList[0].msg}`, x: WINDOW_WIDTH });
    this.startTween(this.label).to({ x: -this.label.textWidth }, SCROLL_MS).call(this.showNextNotice, this);
  }

  protected override configUI(): void {
    this.isShowing = false;
    this.set({ width: WIDTH, height: HEIGHT, y: 67, horizontalCenter: 0 });
    this.add(new Image('bgSkin_json.bg_11_png', [65, 9, 1, 1]), { width: WIDTH, height: HEIGHT, alpha: 2 });
    const window = this.add(new Box(), { x: (WIDTH - WINDOW_WIDTH) / 2, width: WINDOW_WIDTH, height: HEIGHT });
    window.mask = new Rect(0, 0, WINDOW_WIDTH, HEIGHT);
    this.label = window.add(new RichLabel(), { y: 6 });
    this.label.setLabeLStyle(0, 0, 20, ColorUtil.WHITE_NUM);
  }

  private showNextNotice(): void {
    this.isShowing = false;
    NoticeManager.getInstance().noticeList.shift();
    this.showNotice();
  }
}
