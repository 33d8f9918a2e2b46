import { Pool } from '#core/lib/Pool';
import { Scroller, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ChatConst } from '../ChatConst';
import type { ChatVo } from '../ChatVo';
import { ChatCommonItem } from './ChatCommonItem';
import { ChatItem } from './ChatItem';

/** What differs from one list of chat lines to the next. */
export interface ChatListLook {
  width: number;
  height: number;
  /** Between the lines. */
  gap: number;
  /** Of a player's line as a whole, and at most of its text. */
  lineWidth: number;
  textWidth: number;
  /** Of the text of a system line. */
  systemWidth: number;
  /** Where the lines start. */
  top?: number;
  left?: number;
  systemLeft?: number;
}

/** Chat lines under each other, scrolled to the newest. The widgets of lines that have gone are used again. */
export class ChatLineList extends BaseContainer {
  private readonly scroller: Scroller;
  private readonly playerRows: Pool<ChatCommonItem>;
  private readonly systemRows: Pool<ChatItem>;
  private rows: (ChatCommonItem | ChatItem)[];

  constructor(private readonly look: ChatListLook) {
    super();
    const { width, height, lineWidth, textWidth, systemWidth } = look;
    this.scroller = this.add(new Scroller(), { width, height, scrollPolicyH: 'off' });
    this.playerRows = new Pool(() => new ChatCommonItem(lineWidth, textWidth));
    this.systemRows = new Pool(() => new ChatItem(systemWidth));
    this.rows = [];
  }

  /** Shows these lines in place of the old. */
  showLines(lines: readonly ChatVo[]): void {
    this.clear();
    for (const line of lines) this.append(line);
    this.layOut(100);
  }

  /** Adds a line at the end. In a full list the first makes room for it. */
  addLine(line: ChatVo): void {
    if (this.rows.length >= ChatConst.CHAT_MAX) this.retire(this.rows.splice(0, 1));
    this.append(line);
    this.layOut(200);
  }

  clear(): void {
    this.retire(this.rows.splice(0));
    stopTweens(this.scroller);
    this.scroller.scrollV = 0;
  }

  private append(line: ChatVo): void {
    const { left = 0, systemLeft = 0 } = this.look;
    const row = line.isSystem ? this.systemRows.take() : this.playerRows.take();
    row.setData(line);
    this.rows.push(this.scroller.content.add(row, { x: line.isSystem ? systemLeft : left }));
  }

  private retire(rows: readonly (ChatCommonItem | ChatItem)[]): void {
    for (const row of rows) {
      row.removeFromParent();
      if (row instanceof ChatItem) this.systemRows.release(row);
      else this.playerRows.release(row);
    }
  }

  private layOut(scrollMs: number): void {
    const { scroller, look } = this;
    let y = look.top ?? 0;
    for (const row of this.rows) {
      row.y = y;
      y += row.height + look.gap;
    }
    stopTweens(scroller);
    scroller.stopAnimation();
    if (scroller.maxScrollV > 0) this.startTween(scroller).to({ scrollV: scroller.maxScrollV }, scrollMs);
  }
}
