import { Emitter, eventType } from '#engine';
import { singleton } from '../lib/singleton';
import { DebugConst } from './DebugConst';
import { DebugLogVo } from './DebugLogVo';

const MAX_LINES_OF_TYPE = 501;
const MAX_LINES_OF_ALL = 1001;

/** The latest diagnostic lines, by log type and all together, oldest first. */
export class DebugManager extends Emitter {
  /** A line was added or a list cleared. */
  static readonly ADD_LOG = eventType('ADD_LOG');

  private readonly lists = new Map<number, DebugLogVo[]>();

  static getInstance(): DebugManager {
    return singleton(DebugManager);
  }

  addLog(type: number, ...values: unknown[]): void {
    if (values.length === 0) return;
    const line = new DebugLogVo(type, values.map((value) => `${textOf(value)}\t`).join(''));
    if (type !== DebugConst.TYPE_ALL) this.append(type, line, MAX_LINES_OF_TYPE);
    this.append(DebugConst.TYPE_ALL, line, MAX_LINES_OF_ALL);
    this.emit(DebugManager.ADD_LOG);
  }

  getLogVoList(type: number): readonly DebugLogVo[] {
    return this.lists.get(type) ?? [];
  }

  getLogContent(type: number): string {
    return this.getLogVoList(type)
      .map((line) => `${line.content}\n`)
      .join('');
  }

  /** Empties one list; the copies of its lines in the others stay. */
  clearLog(type: number): void {
    this.lists.delete(type);
    this.emit(DebugManager.ADD_LOG);
  }

  private append(type: number, line: DebugLogVo, maxLines: number): void {
    const list = this.lists.get(type) ?? [];
    if (list.push(line) > maxLines) list.shift();
    this.lists.set(type, list);
  }
}

/** An error comes with its stack, which only some browsers begin with the message. */
function textOf(value: unknown): string {
  if (!(value instanceof Error && value.stack)) return String(value);
  return value.stack.includes(value.message) ? value.stack : `${value}\n${value.stack}`;
}
