/*
 * Keeps the day's activeness and tells listeners when it changes. Two config tables become entry
 * rows and a box list, and server messages fill in the points, the opened boxes and the entries.
 * Whether a box can be opened is worked out on demand from `total` and `hadGainBox`, so a new
 * message needs no pass over the boxes.
 */
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { ActiveState, type M_ACTIVE_PANEL_INFO, type M_UPDATE_ACTIVE_INFO } from '#protocol';
import { ActiveBoxConfigVo } from './ActiveBoxConfigVo';
import { ActiveConfigVo } from './ActiveConfigVo';
import { ActiveInfoVo } from './ActiveInfoVo';

/** The day's activeness: its points, its entries, and the boxes that the points open. */
export class ActiveManager extends Emitter {
  static readonly EVENT_ACTIVE_INFO_UPDATE = eventType('EVENT_ACTIVE_INFO_UPDATE');
  static readonly EVENT_ACTIVE_COUNT_UPDATE = eventType('EVENT_ACTIVE_COUNT_UPDATE');

  total = 0;
  /** The ids of the opened boxes. */
  hadGainBox: readonly number[] = [];
  /** Those that can be claimed come first. */
  activeInfoList: readonly ActiveInfoVo[] = [];
  /** By rising cost. */
  activeBoxVoList: readonly ActiveBoxConfigVo[] = [];
  private rows = new Map<number, ActiveConfigVo>();

  static getInstance(): ActiveManager {
    return singleton(ActiveManager);
  }

  /**
   * Relies on the rising order from `parseConfigBoxData`: the last box costs the most. It is 0
   * while there are no boxes.
   */
  get maxBoxCost(): number {
    return this.activeBoxVoList.at(-1)?.cost ?? 0;
  }

  /** A box or an entry can be claimed. */
  get checkHasFlag(): boolean {
    const hasEntry = this.activeInfoList.some(({ state }) => state === ActiveState.CLAIMABLE);
    return hasEntry || this.activeBoxVoList.some((box) => this.canOpen(box));
  }

  /**
   * Reaching the cost exactly is enough: a box of cost 30 stays shut at 29 points and can be
   * opened at 30, until its id is in `hadGainBox`.
   */
  canOpen({ id, cost }: ActiveBoxConfigVo): boolean {
    return this.total >= cost && !this.hadGainBox.includes(id);
  }

  parseConfigData(table: unknown): void {
    this.rows = mapTable(table, (id, row) => new ActiveConfigVo().parseData(id, row));
  }

  parseConfigBoxData(table: unknown): void {
    const boxes = mapTable(table, (id, row) => new ActiveBoxConfigVo().parseData(id, row));
    this.activeBoxVoList = [...boxes.values()].sort((a, b) => a.cost - b.cost);
  }

  parseActiveInfoMsg({ total, hadGainBox, activeInfo }: M_ACTIVE_PANEL_INFO): void {
    this.total = total;
    this.hadGainBox = hadGainBox.map(({ value }) => value);
    const entries = activeInfo.map((info) => new ActiveInfoVo().parseData(info));
    // Goes by the number of the state, then by id: id 9 in state 1 precedes ids 2 and 4 in state
    // 2.
    this.activeInfoList = entries.sort((a, b) => a.state - b.state || a.id - b.id);
    this.emit(ActiveManager.EVENT_ACTIVE_INFO_UPDATE);
  }

  /** Only the count: a new state comes with the whole list. */
  parseActiveUpdateMsg({ activeInfo }: M_UPDATE_ACTIVE_INFO): void {
    const entry = this.activeInfoList.find(({ id }) => id === activeInfo.id.value);
    // Changes the entry in place, so the list keeps its order. An unlisted id is skipped, but the
    // event still goes out.
    if (entry) entry.count = activeInfo.count;
    this.emit(ActiveManager.EVENT_ACTIVE_COUNT_UPDATE);
  }

  getActiveConfigVoById(id: number): ActiveConfigVo | undefined {
    return this.rows.get(id);
  }

  getActiveBoxDataById(id: number): ActiveBoxConfigVo | undefined {
    return this.activeBoxVoList.find((box) => box.id === id);
  }
}
