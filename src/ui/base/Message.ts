import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { type Box, type Point, stage, stopTweens, tween } from '#engine';
import { ColorUtil } from '../util/ColorUtil';
import { HtmlUtil } from '../util/HtmlUtil';
import { languageTexts } from '../util/languageTexts';
import { MessageItem } from './MessageItem';

const word = languageTexts({ obtained: 20001 });

const MOVE_MS = 300;
const STAY_MS = 1000;

/** What a program wants different from the game's messages. */
export interface MessageOptions {
  /** The one sheet of the line's pictures. */
  sheet?: string;
  /** Where the lines go instead of the message layer. */
  parent?: Box;
  maxLines?: number;
}

class MessageStack {
  options: MessageOptions = {};
  readonly lines: MessageItem[] = [];
}

/** Short notices that float up in the middle of the screen, push the earlier ones upwards and fade away. */
export class Message {
  static readonly COLOR_WHITE = ColorUtil.WHITE_NUM;
  static readonly COLOR_GREEN = ColorUtil.GREEN_NUM;
  /** How far a new line rises while it fades in. */
  static readonly FLY_HEIGHT = 80;
  /** The distance between lines, and how far one rises while it fades out. */
  static readonly ITEM_HEIGHT = 40;

  static get MAX_SHOW_ITEM_COUNT(): number {
    return singleton(MessageStack).options.maxLines ?? 3;
  }

  /** The visible lines, oldest first, without those that are fading out. */
  static get FLYING_ITEM_LIST(): readonly MessageItem[] {
    return singleton(MessageStack).lines;
  }

  /** Each program calls it when it starts: the loader with its options, the game with none. */
  static configure(options: MessageOptions = {}): void {
    singleton(MessageStack).options = options;
  }

  /** Shows marked-up text; nothing for an empty one. `pos` is the top left corner of where the line sets out. */
  static show(
    html: string | null | undefined,
    color: number = Message.COLOR_WHITE,
    pos: Point | null = null,
    showBg = true,
    extraMs = 0,
  ): void {
    if (!html) return;
    const { options, lines } = singleton(MessageStack);
    const item = MessageItem.getMessageItem(options.sheet);
    const x = pos?.x ?? Math.floor((stage.width - MessageItem.WIDTH) / 2);
    const y = pos?.y ?? Math.floor((stage.height - MessageItem.HEIGHT) / 2);
    item.setText(html, color, showBg);
    (options.parent ?? LayerManager.msgLayer).add(item, { x, y, alpha: 0.1, firstRestY: y - Message.FLY_HEIGHT });
    lines.push(item);
    while (lines.length > Message.MAX_SHOW_ITEM_COUNT) fadeOut(lines[0]);
    for (const [index, line] of lines.entries()) {
      rise(line, line.firstRestY - (lines.length - 1 - index) * Message.ITEM_HEIGHT, extraMs);
    }
  }

  /** Announces a received item. */
  static showGetPropByPropVo(item: { name: string; color: number; count: number }): void {
    const name = HtmlUtil.quality(item.name, item.color);
    Message.show(word('obtained', name, item.count));
  }

  /** Shows nothing: items are announced by `showGetPropByPropVo`. */
  static showGetProp(_a?: unknown, _b?: unknown, _c?: unknown): void {}
}

function rise(line: MessageItem, y: number, extraMs: number): void {
  stopTweens(line);
  tween(line)
    .to({ alpha: 1, y }, MOVE_MS)
    .wait(STAY_MS + extraMs)
    .call(() => fadeOut(line));
}

function fadeOut(line: MessageItem): void {
  const { lines } = singleton(MessageStack);
  lines.splice(lines.indexOf(line), 1);
  stopTweens(line);
  tween(line)
    .to({ alpha: 0, y: line.y - Message.ITEM_HEIGHT }, MOVE_MS)
    .call(line.reset, line);
}
