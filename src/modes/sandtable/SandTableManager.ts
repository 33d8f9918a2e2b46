import { readTable } from '#core/config/readTable';
import { log } from '#core/lib/log';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { M_SAND_TABLE_DATA, SandtableSceneBuildInfoSocketVo, SandtableSceneMonInfoSocketVo } from '#protocol';
import { BUILDING_ROW, BuildingBaseVo } from './model/BuildingBaseVo';
import { BuildingVo } from './model/BuildingVo';
import { MONSTER_ROW, MonsterBaseVo } from './model/MonsterBaseVo';
import { MonsterVo } from './model/MonsterVo';
import { type Grid, readTileMap } from './model/readTileMap';
import { SceneBaseVo } from './model/SceneBaseVo';
import { TilesetVo } from './model/TilesetVo';
import { childrenNamed, TMXConstants } from './model/TMXConstants';

/** What stands on a tile. */
export type TileRecord = BuildingVo | MonsterVo;

/** Names a tile. */
export const keyOf = (x: number, y: number) => `${x}_${y}`;

/** The map of the sand table, and what stands on it as the server says. */
export class SandTableManager extends Emitter {
  /** What stands on this tile has come, gone or been replaced. */
  static readonly TILE_UPDATE = eventType<{ tileX: number; tileY: number }>('TILE_UPDATE');

  /** The server has told of a building: its owners may have changed. */
  static readonly BUILD_UPDATE = eventType<number>('BUILD_UPDATE');

  /** The template of the scene that the player is in. */
  currSceneTid = 0;
  mapRows = 0;
  mapCols = 0;
  tileWidth = 0;
  tileHeight = 0;
  /** The gids of the ground, read as `[y][x]`; 0 for none. */
  groundLayerData: Grid = [];
  /** The gids of the obstacles; 0 where the way is free. */
  blockLayerData: Grid = [];

  private fog: Grid = [];
  private tilesets: TilesetVo[] = [];
  private scenes = new Map<number, SceneBaseVo>();
  private bandits = new Map<number, MonsterBaseVo>();
  private readonly records = new Map<string, TileRecord>();

  static getInstance(): SandTableManager {
    return singleton(SandTableManager);
  }

  /** Everything on the map, by rising id. */
  get tileDataByPos(): TileRecord[] {
    return [...this.records.values()].sort((a, b) => a.id - b.id);
  }

  parseBuildingData(table: unknown): void {
    this.scenes = new Map();
    for (const [id, row] of readTable(table, BUILDING_ROW)) {
      const scene = this.scenes.get(row.scene) ?? new SceneBaseVo();
      this.scenes.set(row.scene, scene);
      scene.addBuilding(new BuildingBaseVo(id, row));
    }
  }

  parseBanditData(table: unknown): void {
    this.bandits = new Map([...readTable(table, MONSTER_ROW)].map(([tid, row]) => [tid, new MonsterBaseVo(row)]));
  }

  /** Takes in a map file, given its root element; one that is no such map throws and changes nothing. */
  parseTMXData(root: Element): void {
    const { ground, block, fog, ...sizes } = readTileMap(root);
    this.tilesets = childrenNamed(root, TMXConstants.TILESET).map((element) => new TilesetVo(element));
    Object.assign(this, sizes);
    this.groundLayerData = ground;
    this.blockLayerData = block;
    this.fog = fog;
    const strays = new Set([...ground, ...block].flat().filter((gid) => gid !== 0 && !this.getTilesetVoByGid(gid)));
    if (strays.size > 0) log.warn(`No tile set has ${[...strays].join(', ')}`);
  }

  /** Whether a tile lies under fog, as all do outside the map. */
  isMask(x: number, y: number): boolean {
    return this.fog[y]?.[x] !== 0;
  }

  getTilesetVoByGid(gid: number): TilesetVo | undefined {
    return this.tilesets.find(({ firstgid, tilecount }) => gid >= firstgid && gid < firstgid + tilecount);
  }

  getTileDataByPos(x: number, y: number): TileRecord | undefined {
    return this.records.get(keyOf(x, y));
  }

  getTileDataById(id: number): BuildingVo | undefined {
    const record = this.getRecord(id);
    return record instanceof BuildingVo ? record : undefined;
  }

  /** A building or a camp. */
  getRecord(id: number): TileRecord | undefined {
    return [...this.records.values()].find((record) => record.id === id);
  }

  getSceneBaseVo(tid: number): SceneBaseVo | undefined {
    return this.scenes.get(tid);
  }

  getMonsterBaseVo(tid: number): MonsterBaseVo | undefined {
    return this.bandits.get(tid);
  }

  /** Replaces all that stands on the map. */
  setSceneData({ buildList, monList }: M_SAND_TABLE_DATA): void {
    const listed = new Set([...buildList, ...monList].map(({ id }) => id));
    for (const record of this.tileDataByPos) if (!listed.has(record.id)) this.remove(record);
    for (const info of buildList) this.updateBuilding(info);
    this.addMonsters(monList);
  }

  updateBuilding(info: SandtableSceneBuildInfoSocketVo): void {
    const baseVo = this.getSceneBaseVo(this.currSceneTid)?.getBuildingBaseVo(info.id);
    if (!baseVo) {
      log.warn(`Scene ${this.currSceneTid} has no building ${info.id}`);
      return;
    }
    const known = this.getTileDataById(info.id);
    const building = known?.baseVo === baseVo ? known : new BuildingVo(baseVo);
    building.update(info);
    if (building !== known) this.place(building);
    this.emit(SandTableManager.BUILD_UPDATE, info.id);
  }

  addMonsters(list: readonly SandtableSceneMonInfoSocketVo[]): void {
    for (const info of list) {
      const baseVo = this.getMonsterBaseVo(info.tid);
      if (baseVo) this.place(new MonsterVo(info, baseVo));
      else log.warn(`No bandits have the template ${info.tid}`);
    }
  }

  removeMonsters(ids: readonly number[]): void {
    for (const id of ids) {
      const record = this.getRecord(id);
      if (record instanceof MonsterVo) this.remove(record);
    }
  }

  /** A record takes the place of the one with its id, wherever that stood. */
  private place(record: TileRecord): void {
    const known = this.getRecord(record.id);
    if (known) this.remove(known);
    this.records.set(keyOf(record.tileX, record.tileY), record);
    this.tell(record);
  }

  private remove(record: TileRecord): void {
    this.records.delete(keyOf(record.tileX, record.tileY));
    this.tell(record);
  }

  private tell({ tileX, tileY }: TileRecord): void {
    this.emit(SandTableManager.TILE_UPDATE, { tileX, tileY });
  }
}
