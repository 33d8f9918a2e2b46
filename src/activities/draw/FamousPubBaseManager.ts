import { clock, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import {
  FamousPubLogType,
  type M_FAMOUS_AWARD,
  type M_FAMOUS_FULL_LOG,
  type M_FAMOUS_GENERAL_PANEL,
  type M_FAMOUS_PRIVATE_LOG,
  type M_RES_FAMOUS_AWARD,
  ReceiveState,
} from '#protocol';
import { HubFlagManagerBase } from '../HubFlagManagerBase';
import { TimedActivityBaseManager } from '../TimedActivityBaseManager';
import type { DrawChoice, DrawRow } from './DrawRow';
import { FamousPubLogVo } from './FamousPubLogVo';
import { FamousPubVo } from './FamousPubVo';

/** A refused draw gets no reply. */
const LONGEST_WAIT_MS = 10_000;

/** The cards of a draw for famous generals, the draws left, and the logs. */
export class FamousPubBaseManager extends TimedActivityBaseManager {
  static readonly OPEN_PROPS_BUY_PANEL = eventType('OPEN_PROPS_BUY_PANEL');
  /** With the log to show. */
  static readonly OPEN_RECORD_PANEL = eventType<FamousPubLogType>('OPEN_RECORD_PANEL');
  static readonly REQ_PROPS_BUY = eventType<{ count: number }>('REQ_PROPS_BUY');
  static readonly REQ_DRAW = eventType<DrawChoice>('REQ_DRAW');
  /** `id` is that of the box. */
  static readonly REQ_REC_BOX_AWARD = eventType<{ masterId: number; id: number }>('REQ_REC_BOX_AWARD');
  static readonly REQ_PUB_LOG = eventType<{ type: FamousPubLogType }>('REQ_PUB_LOG');
  static readonly UPDATE_FAMOUS_PUB_LOG = eventType<{ type: FamousPubLogType }>('UPDATE_FAMOUS_PUB_LOG');
  static readonly UPDATE_FAMOUS_PUB_PANEL = eventType('UPDATE_FAMOUS_PUB_PANEL');
  /** A finger is on the boxes of a card, until `BOX_END_TOUCH`. */
  static readonly BOX_BEGIN_TOUCH = eventType('BOX_BEGIN_TOUCH');
  static readonly BOX_END_TOUCH = eventType('BOX_END_TOUCH');

  declare readonly copy: DrawRow & { hub(): HubFlagManagerBase };
  /** In the server's order. */
  generals: readonly FamousPubVo[] = [];
  /** The draws left, on all cards together. */
  remainCount = 0;
  /** When those are renewed, in server seconds. */
  refreshTime = 0;
  private waitsUntil = 0;
  private readonly logs = new Map<FamousPubLogType, readonly FamousPubLogVo[]>();

  /** A draw waits for its reply: the next has to wait too. */
  get isClickDraw(): boolean {
    return clock.now < this.waitsUntil;
  }

  set isClickDraw(value: boolean) {
    this.waitsUntil = value ? clock.now + LONGEST_WAIT_MS : 0;
  }

  updatePanelData(message: M_FAMOUS_GENERAL_PANEL): void {
    this.remainCount = message.remainCount.value;
    this.refreshTime = message.refreshTime;
    this.endTime = this.copy.endOf(message);
    this.generals = message.itemList.map((info) => new FamousPubVo(info));
    this.isClickDraw = false;
    this.announce();
    if (this.copy.activityId === undefined) this.copy.hub().emit(HubFlagManagerBase.CHECK_ICON_SHOW);
  }

  onResDrawHandler({ generalId, hasDrawCount, pieceCount, remainCount }: M_FAMOUS_AWARD): void {
    const general = this.getGeneral(generalId);
    if (general) Object.assign(general, { hasDrawCount: hasDrawCount.value, debrisCount: pieceCount });
    this.remainCount = remainCount.value;
    this.isClickDraw = false;
    this.announce();
  }

  onResRecBoxAwardHandler({ generalId, id }: M_RES_FAMOUS_AWARD): void {
    const box = this.getGeneral(generalId)?.boxAwardList.find((it) => it.id === id);
    if (box) box.isRec = 1;
    this.announce();
  }

  onUpdateAllLogHandler({ logList }: M_FAMOUS_FULL_LOG): void {
    this.storeLog(FamousPubLogType.All, logList);
  }

  onUpdateOwnLogHandler({ logList }: M_FAMOUS_PRIVATE_LOG): void {
    this.storeLog(FamousPubLogType.Own, logList);
  }

  /** In the server's order. */
  getRecordListByType(type: FamousPubLogType): readonly FamousPubLogVo[] {
    return this.logs.get(type) ?? [];
  }

  /** Whether so many draws on a card are possible now, without buying draw items. */
  isCanDraw({ consumeTid, consumeCount }: FamousPubVo, times: number): boolean {
    if (this.remainCount < times || !this.isOpen) return false;
    return BagManager.getInstance().getPropsCountByTid(consumeTid) >= consumeCount * times;
  }

  /** Gives the hub's tab its dot: a draw is possible, or a box can be claimed. */
  checkBubble(): void {
    const invites = this.generals.some(
      (general) =>
        this.isCanDraw(general, 1) ||
        general.boxAwardList.some((box) => box.getState(general) === ReceiveState.CanReceive),
    );
    this.copy.hub().setFlag(this.copy.tab, invites);
  }

  private getGeneral(masterId: number): FamousPubVo | undefined {
    return this.generals.find((general) => general.masterId === masterId);
  }

  private announce(): void {
    this.emit(FamousPubBaseManager.UPDATE_FAMOUS_PUB_PANEL);
    this.checkBubble();
  }

  private storeLog(type: FamousPubLogType, records: M_FAMOUS_FULL_LOG['logList']): void {
    this.logs.set(
      type,
      records.map((record) => new FamousPubLogVo(record)),
    );
    this.emit(FamousPubBaseManager.UPDATE_FAMOUS_PUB_LOG, { type });
  }
}
