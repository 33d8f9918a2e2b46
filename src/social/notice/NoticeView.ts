import { TickerBase, type TickerLook } from '#ui/base/TickerBase';
import { NoticeManager } from './NoticeManager';

/** The banner at the top, through which the announcements run one after the other. */
export class NoticeView extends TickerBase {
  protected get look(): TickerLook {
    return { width: 490, height: 31, window: { x: 15, width: 460 }, textY: 6, ms: 8000 };
  }

  /** The oldest announcement that is not over. */
  protected get nextText(): string | undefined {
    const { noticeList } = NoticeManager.getInstance();
    while (noticeList[0]?.isOver) noticeList.shift();
    return noticeList[0] && `\u3000${noticeList[0].msg}`;
  }

  protected dropText(): void {
    NoticeManager.getInstance().noticeList.shift();
  }

  protected override configUI(): void {
    super.configUI();
    this.set({ y: 67, horizontalCenter: 0 });
  }
}
