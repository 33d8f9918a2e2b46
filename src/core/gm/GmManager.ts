import { SceneManager } from '#battle/SceneManager';
import { Emitter, eventType } from '#engine';
import type { GmCommandSocketVo } from '#protocol';
import { EventName } from '../app/EventName';
import { singleton } from '../lib/singleton';
import { GmCommandVo } from './GmCommandVo';

const CLIENT_GROUP = '客户端自定义命令';
const PRESET_GENERALS = Array.from({ length: 17 }, (_, index) => 1001 + index);

/** The catalogue of GM commands, and the command lines that wait to be sent. */
export class GmManager extends Emitter {
  static readonly CMD_LIST_CHANGE = eventType('CMD_LIST_CHANGE');
  static readonly MAX_WAITING = 100;

  /** The names of the groups, in text order. */
  cmdList: string[] = [];
  cmdDic = new Map<string, GmCommandVo[]>();
  waitSendCmdList: string[] = [];

  static getInstance(): GmManager {
    return singleton(GmManager);
  }

  /** The lines of a typed text that count as commands: not the empty ones, nor those of digits and signs only. */
  static commandLines(text?: string | null): string[] {
    return (text ?? '').split(/[\r\n]/).filter((line) => /[a-zA-Z\s]/.test(line));
  }

  parseCmdData(rows: readonly GmCommandSocketVo[]): void {
    this.cmdDic = new Map([[CLIENT_GROUP, clientCommands()]]);
    for (const row of rows) {
      this.cmdDic.set(row.module, [...(this.cmdDic.get(row.module) ?? []), new GmCommandVo().parseData(row)]);
    }
    this.cmdList = [...this.cmdDic.keys()].sort();
    this.emit(GmManager.CMD_LIST_CHANGE);
  }

  /** Queues the commands of a typed text; what the queue has no room for is dropped. */
  splitWaitSendCmd(text?: string | null): void {
    this.waitSendCmdList = [...this.waitSendCmdList, ...GmManager.commandLines(text)].slice(0, GmManager.MAX_WAITING);
  }

  clearWaitSendCmd(): void {
    this.waitSendCmdList = [];
  }

  /** The preset script, which makes a new role strong and rich. */
  setGFSCode(): string {
    const lines = [
      'set lvl 100',
      ...PRESET_GENERALS.map((tid) => `add new general ${tid}`),
      ...PRESET_GENERALS.map((tid) => `add general exp ${tid} 9999999`),
      'set gold 9999999',
      'set silver 9999999',
      'set grass 9999999',
    ];
    return lines.map((line) => `${line}\n`).join('');
  }
}

function clientCommands(): GmCommandVo[] {
  return [
    new GmCommandVo({ desc: '打开战斗debug界面', event: EventName.SHOW_FIGHT_DEBUG_VIEW }),
    new GmCommandVo({ cmd: '直接填倍速', example: '10', desc: '自定义加速倍数', fun: setPlayRate }),
    new GmCommandVo({ cmd: '报错', desc: '报错', fun: raiseError }),
  ];
}

function setPlayRate(text: string): void {
  const rate = Number(text);
  if (text.trim() === '' || !Number.isFinite(rate) || rate < 0) throw new RangeError('倍速須為不小於 0 的數字');
  SceneManager.getInstance().rate = rate;
}

function raiseError(): void {
  throw new Error('GM 命令引發的測試錯誤');
}
