import { GameManager } from '#core/app/GameManager';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { type Box, Emitter, eventType } from '#engine';
import type { M_BUILD_LIST, M_TOP_BUILD, M_TOP_BUILD_ADD } from '#protocol';
import {
  BUILDING_ROW,
  type BuildingConfigVo,
  type BuildingLevelVo,
  PRAETORIUM_ROW,
  type PraetoriumConfigVo,
  TILE_ROW,
} from './InteriorConfigVo';
import { TileVo } from './TileVo';

/** From a plot's position in the table to its foot point. */
const FOOT_OFFSET = { x: 225, y: 139 };

/** The interior's tables, and its plots, headquarters and build queues as the server last sent them. */
export class InteriorManager extends Emitter {
  /** A building list has been applied. */
  static readonly UPDATE = eventType('UPDATE');
  static readonly PRAETORIUM_LV_UP = eventType('PRAETORIUM_LV_UP');
  static readonly PRAETORIUM_TIME_CHANGE = eventType('PRAETORIUM_TIME_CHANGE');
  /** The number of buildings of some kind has changed. */
  static readonly BUILDING_LIST_COUNT_CHANGE = eventType('BUILDING_LIST_COUNT_CHANGE');
  static readonly QUEUE_NUM_CHANGE = eventType('QUEUE_NUM_CHANGE');
  /** `lcInc`, `tqInc` or `frd` has changed. */
  static readonly INC_CHANGE = eventType('INC_CHANGE');

  praetoriumLv = 0;
  /** The server second at which the headquarters' upgrade ends; 0 when none runs. */
  praetoriumTime = 0;
  /** False until the first headquarters data has raised its events. */
  praetoriumDataInit = false;
  queueNum = 0;
  /** Food added to each farmland. */
  lcInc = 0;
  /** Silver added to each house. */
  tqInc = 0;
  /** The bonus on all produce, in ten-thousandths. */
  frd = 0;
  /** Where the plot menu stands; the map sets it. */
  menuLayer: Box | undefined;

  private readonly tileDic = new Map<number, TileVo>();
  private buildings = new Map<number, BuildingConfigVo>();
  private praetoriumLevels = new Map<number, PraetoriumConfigVo>();

  static getInstance(): InteriorManager {
    return singleton(InteriorManager);
  }

  /** All plots; the headquarters is none. */
  get tiles(): TileVo[] {
    return [...this.tileDic.values()];
  }

  get canUseTileCount(): number {
    return this.tiles.filter((tile) => tile.unlockLv <= this.praetoriumLv).length;
  }

  get oddPraetoriumTime(): number {
    return Math.max(this.praetoriumTime - GameManager.getInstance().clientTime, 0);
  }

  /** A construction holds its queue until the server says that it has ended. */
  get hasFreeBuilder(): boolean {
    const finishTimes = [this.praetoriumTime, ...this.tiles.map((tile) => tile.finishTime)];
    return this.queueNum > finishTimes.filter((time) => time > 0).length;
  }

  parseTileConfig(table: unknown): void {
    for (const [id, row] of readTable(table, TILE_ROW)) {
      const [x, y] = [row.positionx + FOOT_OFFSET.x, row.positiony + FOOT_OFFSET.y];
      this.tileDic.set(id, new TileVo(id, x, y, row.unlock_lv, row.cost));
    }
  }

  parseBuildingConfig(table: unknown): void {
    this.buildings = readTable(table, BUILDING_ROW);
  }

  parsePraetoriumConfig(table: unknown): void {
    this.praetoriumLevels = readTable(table, PRAETORIUM_ROW);
  }

  getTileDic(): ReadonlyMap<number, TileVo> {
    return this.tileDic;
  }

  getTileVo(id: number): TileVo | undefined {
    return this.tileDic.get(id);
  }

  getBuildingConfigVo(type: number): BuildingConfigVo | undefined {
    return this.buildings.get(type);
  }

  getBuildingLevelVo(type: number, lv: number): BuildingLevelVo | undefined {
    return this.buildings.get(type)?.upgradeData.get(lv);
  }

  getPraetoriumConfigVo(lv: number): PraetoriumConfigVo | undefined {
    return this.praetoriumLevels.get(lv);
  }

  /** By kind, how many more buildings reaching that headquarters level allows. */
  getPraetoriumEffect(lv: number): ReadonlyMap<number, number> {
    return this.praetoriumLevels.get(lv)?.effect ?? new Map();
  }

  getBuildingCount(type: number): number {
    return this.tiles.filter((tile) => tile.buildingType === type).length;
  }

  getCanBuildCount(type: number): number {
    let count = 0;
    for (let lv = 1; lv <= this.praetoriumLv; lv++) count += this.getPraetoriumEffect(lv).get(type) ?? 0;
    return count;
  }

  /** Plots open in the order of their ids. */
  isOpenable(tile: TileVo): boolean {
    return !tile.isActive && tile.unlockLv <= this.praetoriumLv && (this.getTileVo(tile.id - 1)?.isActive ?? true);
  }

  /** What the finished buildings of a kind produce an hour: by their levels alone, and with `inc` each and the bonus. */
  getIncome(type: number, inc: number): { base: number; total: number } {
    const finished = this.tiles.filter((tile) => tile.buildingType === type && tile.lv > 0);
    const base = finished.reduce((sum, tile) => sum + (this.getBuildingLevelVo(type, tile.lv)?.output ?? 0), 0);
    // Multiplied first: 1 + frd * 0.0001 is not exact, and the floor would lose a whole unit.
    return { base, total: Math.floor(((base + inc * finished.length) * (10_000 + this.frd)) / 10_000) };
  }

  setPraetorium({ lev, endTime, queueNum }: M_TOP_BUILD): void {
    const { praetoriumLv: oldLv, praetoriumTime: oldTime, queueNum: oldQueueNum } = this;
    this.praetoriumLv = lev.value;
    this.praetoriumTime = endTime;
    this.queueNum = queueNum.value;
    this.markHeralds();
    if (this.praetoriumLv !== oldLv) this.emit(InteriorManager.PRAETORIUM_LV_UP);
    if (this.praetoriumTime !== oldTime) this.emit(InteriorManager.PRAETORIUM_TIME_CHANGE);
    if (this.queueNum !== oldQueueNum) this.emit(InteriorManager.QUEUE_NUM_CHANGE);
    this.praetoriumDataInit = true;
  }

  setIncrease({ grass, silver, boom }: M_TOP_BUILD_ADD): void {
    if (grass === this.lcInc && silver === this.tqInc && boom === this.frd) return;
    [this.lcInc, this.tqInc, this.frd] = [grass, silver, boom];
    this.emit(InteriorManager.INC_CHANGE);
  }

  /** The list may name only some of the plots. */
  setBuildList({ buildList }: M_BUILD_LIST): void {
    const counts = () => [...this.buildings.keys()].map((type) => this.getBuildingCount(type)).join();
    const before = counts();
    for (const info of buildList) this.getTileVo(info.id.value)?.update(info);
    this.markHeralds();
    if (counts() !== before) this.emit(InteriorManager.BUILDING_LIST_COUNT_CHANGE);
    this.emit(InteriorManager.UPDATE);
  }

  private markHeralds(): void {
    for (const tile of this.tiles) tile.herald = !tile.isActive && tile.unlockLv === this.praetoriumLv + 1;
  }
}
