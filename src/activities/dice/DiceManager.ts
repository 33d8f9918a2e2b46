import { raw } from '#core/config/raw';
import { singleton } from '#core/lib/singleton';
import { AwardPackageManager } from '#core/role/AwardPackageManager';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { Emitter, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { type M_DICE_INFO, type M_DICE_ROLL, MoneyType, type UpdateDiceLogSocketVo } from '#protocol';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { DiceLogVo } from '../shared/DiceLogVo';
import { DiceRollVo } from './DiceRollVo';

const readSquares = raw.byId(raw.record({ type: raw.number, awardId: raw.number, x: raw.number, y: raw.number }));

/** A row of the table `dice_board`. `type` is a `DICE_BOX_TYPE`, the point is that of the 1280 x 720 board. */
export type DiceSquare = ReturnType<typeof readSquares> extends Map<number, infer Row> ? Row : never;

const MAX_LOG = 100;
const PARAMETERS = [
  SysParamConst.DICE_MATERIAL,
  SysParamConst.DICE_MATERIAL_NUM,
  SysParamConst.DICE_ROLL_COST,
  SysParamConst.DICE_RESET_COST,
];

/** The dice board: its squares, where the figure stands, what may still be rolled, and who has won what. */
export class DiceManager extends Emitter {
  static readonly UPDATE_INFO = eventType('UPDATE_INFO');
  static readonly INIT_LOG = eventType('INIT_LOG');
  static readonly UPDATE_ROLL = eventType<DiceRollVo>('UPDATE_ROLL');
  static readonly UPDATE_LOG = eventType('UPDATE_LOG');
  static readonly REQ_INFO = eventType('REQ_INFO');
  static readonly REQ_ROLL = eventType('REQ_ROLL');
  /** The figure has entered this square, or would have. */
  static readonly REQ_INDEX = eventType<number>('REQ_INDEX');
  static readonly REQ_LOG = eventType('REQ_LOG');
  static readonly REQ_RESET = eventType('REQ_RESET');
  /** The player acts on a board of yesterday. */
  static readonly DAY_RESET = eventType('DAY_RESET');
  /** With the page to show. */
  static readonly OPEN_COMMON_LOG = eventType<number | undefined>('OPEN_COMMON_LOG');
  static readonly OPEN_SIMPLE_LOG = eventType('OPEN_SIMPLE_LOG');

  freeCount = 0;
  resetCount = 0;
  /** 1: the board is still that of yesterday. */
  resetType = 0;
  /** The square of the last state message; 0 before the first. */
  startPos = 0;
  /** A roll that costs gold is sent without asking. */
  rollTodayNoTips = false;
  /** By number, from 1. */
  gDiceConfigList: ReadonlyMap<number, DiceSquare> = new Map();
  private gDiceLogList: DiceLogVo[] = [];
  private gPrivateLogList: DiceLogVo[] = [];
  private gLogIndex = 0;
  private gAwardDic: Map<number, PropsVo[]> | undefined;

  static getInstance(): DiceManager {
    return singleton(DiceManager);
  }

  /** Whether the configuration has a board. */
  get hasBoard(): boolean {
    return this.maxPos > 0 && PARAMETERS.every((id) => SysParamManager.getInstance().getSysParam(id));
  }

  /** The last square. */
  get maxPos(): number {
    return this.gDiceConfigList.size;
  }

  get materialTid(): number {
    return SysParamManager.numberOf(SysParamConst.DICE_MATERIAL);
  }

  get materialNum(): number {
    return SysParamManager.numberOf(SysParamConst.DICE_MATERIAL_NUM);
  }

  /** In gold. */
  get rollCost(): number {
    return SysParamManager.numberOf(SysParamConst.DICE_ROLL_COST);
  }

  /** In gold. */
  get resetCost(): number {
    return SysParamManager.numberOf(SysParamConst.DICE_RESET_COST);
  }

  get materialCount(): number {
    return BagManager.getInstance().getPropsCountByTid(this.materialTid);
  }

  /** Null: only for gold. */
  get canRoll(): boolean | null {
    if (this.freeCount > 0 || this.materialCount >= this.materialNum) return true;
    return MoneyUtil.getMoneyCountByType(MoneyType.GOLD_COIN) >= this.rollCost ? null : false;
  }

  get passAwardList(): PropsVo[] {
    const awards = AwardPackageManager.getInstance().getAwardList(
      SysParamManager.numberOf(SysParamConst.DICE_PASS_PACKAGE),
    );
    return PropsVo.fromEntries(awards);
  }

  /** What all players have won, the newest last. */
  get allLogList(): readonly DiceLogVo[] {
    return this.gDiceLogList;
  }

  get logList(): readonly DiceLogVo[] {
    return this.allLogList;
  }

  get privateLogList(): readonly DiceLogVo[] {
    return this.gPrivateLogList;
  }

  parseConfigData(table: unknown): void {
    this.gDiceConfigList = readSquares(table);
  }

  parsePanelInfoMsg({ freeNum, resetNum, resetType, pos, logList, logListPrivate }: M_DICE_INFO): void {
    this.freeCount = freeNum.value;
    this.resetCount = resetNum.value;
    this.resetType = resetType.value;
    this.startPos = pos.value;
    this.emit(DiceManager.UPDATE_INFO);
    this.gDiceLogList = this.chechMaxLog(this.parseLogList(logList, false));
    this.gPrivateLogList = this.chechMaxLog(this.parseLogList(logListPrivate, true));
    this.emit(DiceManager.INIT_LOG);
  }

  /** The server takes the free rolls first, and does not count them again in its reply. */
  parseRollMsg(message: M_DICE_ROLL): void {
    if (this.freeCount > 0) this.freeCount--;
    this.emit(DiceManager.UPDATE_ROLL, new DiceRollVo(message));
  }

  /** Adds what is new in one of the logs. */
  addLogs(entries: readonly UpdateDiceLogSocketVo[], isPri: boolean): void {
    const list = isPri ? this.gPrivateLogList : this.gDiceLogList;
    list.push(...this.parseLogList(entries, isPri));
    this.chechMaxLog(list);
    this.emit(DiceManager.UPDATE_LOG);
  }

  /** One line for each award. */
  parseLogList(entries: readonly UpdateDiceLogSocketVo[], isPri = true): DiceLogVo[] {
    return entries.flatMap((entry) =>
      entry.awardList.map((award) => new DiceLogVo(entry, award, this.gLogIndex++, isPri)),
    );
  }

  /** Keeps the newest lines. */
  chechMaxLog(list: DiceLogVo[]): DiceLogVo[] {
    list.splice(0, list.length - MAX_LOG);
    return list;
  }

  /** All that the boxes of a kind may hold, each item in its largest count; nothing for a kind without awards. */
  getAwardListByType(type: number): readonly PropsVo[] | undefined {
    this.gAwardDic ??= this.collectAwards();
    return this.gAwardDic.get(type);
  }

  private collectAwards(): Map<number, PropsVo[]> {
    const byType = new Map<number, PropsVo[]>();
    for (const { type, awardId } of this.gDiceConfigList.values()) {
      for (const award of AwardPackageManager.getInstance().getAwardList(awardId)) {
        const items = byType.get(type) ?? [];
        byType.set(type, items);
        const known = items.find(({ tid }) => tid === award.tid);
        if (known) known.count = Math.max(known.count, award.num);
        else items.push(new PropsVo().setAwardPackgeData(award));
      }
    }
    return byType;
  }
}
