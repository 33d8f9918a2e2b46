import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { type Box, eventType } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import {
  DnfTileState,
  DnfTileType,
  type LatticeDataSocketVo,
  type M_DUP_UNDERGROUND_CHANGE,
  type M_DUP_UNDERGROUND_GAIN,
  type M_DUP_UNDERGROUND_INFO,
  type M_DUP_UNDERGROUND_SET,
  type M_DUP_UNDERGROUND_SWEEP_INFO,
  type PropAwardSocketVo,
  UpdateAttrConst,
} from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { DnfConst } from './DnfConst';
import { DnfTileVo } from './DnfTileVo';
import { strongestBuffs } from './strongestBuffs';

/** A general of the team, with the hit points that he has left under `HP_NOW`. */
export interface DnfGeneral {
  id: number;
  attDic: ReadonlyMap<number, number>;
}

export const DnfSweepState = { NONE: 0, RUNNING: 1, FINISHED: 2 } as const;

const TEAM_IS_LOST = 2;

/** The state of the underground dungeon: the floor, the team on it, its walk, and the sweep. */
export class DnfManager extends FlagManagerBase {
  /** The keys of the red dots on the sweep button and on the shop button. */
  static readonly FLAG_SWEEP = 1;
  static readonly FLAG_SHOP = 2;

  /** The floor has new tiles. */
  static readonly INIT_TILE = eventType('INIT_TILE');
  static readonly UPDATE_PANEL_INFO = eventType('UPDATE_PANEL_INFO');
  static readonly UPDATE_TEAM = eventType('UPDATE_TEAM');
  static readonly UPDATE_SWEEP_INFO = eventType('UPDATE_SWEEP_INFO');
  static readonly UPDATE_SWEEP_AWARD = eventType('UPDATE_SWEEP_AWARD');
  /** The team stands on another tile. */
  static readonly PLAY_MOVE = eventType('PLAY_MOVE');

  /** The team's selection was confirmed, and is to be saved. */
  static readonly REQ_SET_GENERAL = eventType('REQ_SET_GENERAL');
  /** Sets out for the tile of this index. */
  static readonly REQ_START = eventType<number>('REQ_START');
  /** The walk goes on, if there is more of the road. */
  static readonly REQ_MOVE = eventType('REQ_MOVE');
  /** The walk ends where the team stands. */
  static readonly CHANGE_MOVE_STATE = eventType('CHANGE_MOVE_STATE');
  static readonly REQ_GET_AWARD = eventType('REQ_GET_AWARD');
  static readonly REQ_TILE_BACK = eventType('REQ_TILE_BACK');
  static readonly REQ_NEXT_FLOOR = eventType('REQ_NEXT_FLOOR');
  static readonly REQ_RESET = eventType('REQ_RESET');
  /** Carries how often. */
  static readonly REQ_SWEEP = eventType<number>('REQ_SWEEP');
  static readonly REQ_PRE_SWEEP_AWARD = eventType('REQ_PRE_SWEEP_AWARD');
  static readonly REQ_SWEEP_AWARD = eventType('REQ_SWEEP_AWARD');
  /** Fights the army on the tile of this index at once, without a battle. */
  static readonly REQ_FIGHT = eventType<number>('REQ_FIGHT');
  static readonly REQ_PLAY_FIGHT_RESUTL = eventType('REQ_PLAY_FIGHT_RESUTL');

  /** As the server sends it; nothing depends on it. */
  state = 0;
  floor = 0;
  floorMax = 0;
  mapId = 0;
  /** The food that a step costs. */
  grassCost = 0;
  boxCount = 0;
  boxMax = 0;
  keyCount = 0;
  keyMax = 0;
  /** From the buff tiles of this run. */
  skillList: number[] = [];
  curTileId = 0;
  /** The shop of this floor is found. */
  isShowMall = false;

  /** What is left of the walk under way. */
  gRoadList: DnfTileVo[] = [];
  /** The team walks. */
  isDnfIng = false;

  generalList: readonly DnfGeneral[] = [];
  /** 0 for none. */
  adviserId = 0;
  /** So many generals have fallen that the run is over. */
  isTeamLost = false;

  /** Armies are fought at once, without the selection and the battle. */
  isAutoFight = true;
  /** The result code of the last quick fight; nothing while one is awaited. */
  fightResult: number | undefined;

  /** A `DnfSweepState`. */
  sweepState: number = DnfSweepState.NONE;
  /** When the sweep ends, in server seconds. */
  sweepTime = 0;
  /** The food and the seconds that one pass takes. */
  sweepGrass = 0;
  sweepTotalTime = 0;
  sweepAwardList: readonly PropsVo[] = [];

  /** The map's top layer. */
  menuLayer: Box | undefined;

  private tiles = new Map<number, DnfTileVo>();
  private usedGenerals: ReadonlySet<number> = new Set();

  static getInstance(): DnfManager {
    return singleton(DnfManager);
  }

  get tileDic(): ReadonlyMap<number, DnfTileVo> {
    return this.tiles;
  }

  get curTileVo(): DnfTileVo | undefined {
    return this.getTileVoById(this.curTileId);
  }

  /** Those of the team who can still fight. */
  get fighters(): DnfGeneral[] {
    return this.generalList.filter(({ attDic }) => (attDic.get(UpdateAttrConst.HP_NOW) ?? 0) > 0);
  }

  getTileVoById(index: number): DnfTileVo | undefined {
    return this.tiles.get(index);
  }

  getTileVo(row: number, col: number): DnfTileVo | undefined {
    return col >= 0 && col < DnfConst.COLUMNS ? this.tiles.get(row * DnfConst.COLUMNS + col) : undefined;
  }

  /** He has fallen in this run, and cannot be chosen any more. */
  isGeneralDead(generalId: number): boolean {
    return this.usedGenerals.has(generalId);
  }

  /** The buffs to show: of each kind the strongest. */
  getShowBuffList(): number[] {
    return strongestBuffs(this.skillList);
  }

  /** Lays the road to a tile: along the row, then along the column. It jumps places without a tile. */
  setRoadList(target: number): void {
    const [from, to] = [this.curTileVo, this.getTileVoById(target)];
    this.gRoadList = [];
    if (!from || !to) return;
    const steps = (start: number, end: number) =>
      Array.from({ length: Math.abs(end - start) }, (_, step) => start + (step + 1) * Math.sign(end - start));
    this.gRoadList = [
      ...steps(from.col, to.col).flatMap((col) => this.getTileVo(from.row, col) ?? []),
      ...steps(from.row, to.row).flatMap((row) => this.getTileVo(row, to.col) ?? []),
    ];
  }

  moveTeamTo(index: number): void {
    this.curTileId = index;
    this.emit(DnfManager.PLAY_MOVE);
  }

  /** The one way in which a walk ends. */
  endWalk(): void {
    this.isDnfIng = false;
    this.gRoadList = [];
  }

  parsePanelInfoMsg(message: M_DUP_UNDERGROUND_INFO): void {
    this.state = message.state.value;
    this.floor = message.floor.value;
    this.floorMax = message.maxFloor.value;
    this.mapId = message.mapId.value;
    this.grassCost = message.grassCost.value;
    this.boxCount = message.nowTreasureNum.value;
    this.boxMax = message.totalTreasureNum.value;
    this.keyCount = message.nowKeyNum.value;
    this.keyMax = message.totalKeyNum.value;
    this.skillList = message.skillList.map(({ value }) => value);
    this.curTileId = message.pos.value;
    this.tiles = new Map(message.latticeList.map((tile) => [tile.pos.value, new DnfTileVo(tile)]));
    this.isShowMall = [...this.tiles.values()].some(isFoundShop);
    this.emit(DnfManager.INIT_TILE);
    this.emit(DnfManager.UPDATE_PANEL_INFO);
  }

  parseTileChangeMsg({ latticeList }: M_DUP_UNDERGROUND_CHANGE): void {
    for (const change of latticeList) this.changeTile(change);
  }

  /** No floor info follows a gain, so what it changes is changed here. */
  parseGetAwardMsg({ pos, nowKeyNum }: M_DUP_UNDERGROUND_GAIN): void {
    const tile = this.getTileVoById(pos.value);
    this.keyCount = nowKeyNum.value;
    if (tile) tile.state = DnfTileState.GO_GET;
    if (tile?.type === DnfTileType.BOX) this.boxCount++;
    if (tile?.type === DnfTileType.BUFF) this.skillList.push(tile.skillId);
    this.emit(DnfManager.UPDATE_PANEL_INFO);
  }

  parseTeamMsg({ generalId, generalList, state, usedGeneralList }: M_DUP_UNDERGROUND_SET): void {
    this.adviserId = generalId;
    this.generalList = generalList.map(({ generalId: id, attr }) => ({
      id,
      attDic: new Map(attr.map(({ key, value }) => [key.value, value])),
    }));
    this.usedGenerals = new Set(usedGeneralList);
    this.isTeamLost = state.value === TEAM_IS_LOST;
    this.emit(DnfManager.UPDATE_TEAM);
  }

  parseSweepInfoMsg({ state, grass, sweepTime, endTime }: M_DUP_UNDERGROUND_SWEEP_INFO): void {
    this.sweepState = state.value;
    this.sweepGrass = grass;
    this.sweepTotalTime = sweepTime;
    this.sweepTime = endTime;
    this.setFlagValue(DnfManager.FLAG_SWEEP, Number(this.sweepState === DnfSweepState.FINISHED));
    this.emit(DnfManager.UPDATE_SWEEP_INFO);
  }

  setSweepAwards(awards: readonly PropAwardSocketVo[]): void {
    this.sweepAwardList = AwardUtil.fromMessage(awards);
    this.emit(DnfManager.UPDATE_SWEEP_AWARD);
  }

  private changeTile({ pos, state, transparentState }: LatticeDataSocketVo): void {
    const tile = this.getTileVoById(pos.value);
    if (!tile) return;
    tile.state = state.value;
    if (tile.state === DnfTileState.GO_NO) tile.updateMaskList(transparentState);
    if (this.isShowMall || !isFoundShop(tile)) return;
    this.isShowMall = true;
    this.emit(DnfManager.UPDATE_PANEL_INFO);
  }
}

const isFoundShop = ({ type, isReached }: DnfTileVo) => type === DnfTileType.SHOP && isReached;
