import { raw } from '#core/config/raw';
import { readAwards } from '#core/role/AwardPackageVo';
import { Emitter, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { type M_KAIFU_MINE_DATA, type M_KAIFU_MINE_LOG, MazeTileState, MazeTileType } from '#protocol';
import { MazeLogVo } from './MazeLogVo';
import type { MazeRow } from './MazeRow';
import { MazeTileVo } from './MazeTileVo';

const readFloors = raw.byId(raw.record({ treasure: readAwards, mine: readAwards }));
/** What `mine` calls a box. */
const BOX_MINE = 1;

interface Floor {
  awards: readonly PropsVo[];
  /** Nothing if the table does not say. */
  boxCount: number | undefined;
}

/** A maze as the server has last shown it: the tiles of the floor, what each floor holds, and who found what. */
export class MazeBaseManager extends Emitter {
  static readonly OPEN_MAZE_ALL_AWARD_PANEL = eventType('OPEN_MAZE_ALL_AWARD_PANEL');
  /** A covered tile is to be uncovered, an uncovered one to be used; with its position. */
  static readonly OPEN_MAZE_TILE = eventType<number>('OPEN_MAZE_TILE');
  static readonly IN_MAZE_TILE = eventType<number>('IN_MAZE_TILE');
  static readonly INIT_MAZE = eventType('INIT_MAZE');
  static readonly TILE_UPDATE = eventType('TILE_UPDATE');
  static readonly UPDATE_LOG = eventType('UPDATE_LOG');

  declare readonly copy: { maze: MazeRow };
  /** The floor; 0 before the first message. */
  currLevel = 0;
  /** The floor began with a covered box in sight. Until the next floor, only boxes may be uncovered. */
  hasUnlock = false;
  /** By position. */
  private readonly board = new Map<number, MazeTileVo>();
  private floors: ReadonlyMap<number, Floor> = new Map();
  private log: readonly MazeLogVo[] = [];

  /** The last floor of the table. */
  get maxLevel(): number {
    return Math.max(0, ...this.floors.keys());
  }

  /** How many tiles the bag can uncover. */
  get itemCount(): number {
    return BagManager.getInstance().getPropsCountByTid(this.copy.maze.item);
  }

  get boxCount(): number | undefined {
    return this.floors.get(this.currLevel)?.boxCount;
  }

  get usedCount(): number {
    return this.countTiles(({ state }) => state === MazeTileState.FIN);
  }

  /** Whether all boxes are used. */
  get levelIsFin(): boolean {
    return this.usedCount === this.boxCount;
  }

  /** Whether all boxes are in sight. */
  get levelIsAllShow(): boolean {
    return this.countTiles(({ type }) => type === MazeTileType.BOX) === this.boxCount;
  }

  parseConfigData(table: unknown): void {
    const floors = [...readFloors(table)].map(([floor, { treasure, mine }]): [number, Floor] => [
      floor,
      {
        awards: treasure.map(({ tid, num }) => new PropsVo(tid, num)),
        boxCount: mine.find(({ tid }) => tid === BOX_MINE)?.num,
      },
    ]);
    this.floors = new Map(floors);
  }

  /** By floor. */
  getAllMazeAwardList(): ReadonlyMap<number, readonly PropsVo[]> {
    return new Map([...this.floors].map(([floor, { awards }]) => [floor, awards]));
  }

  getMazeAwardList(floor: number): readonly PropsVo[] {
    return this.floors.get(floor)?.awards ?? [];
  }

  /** Positions that the message leaves out keep their tiles. */
  initMaze({ floor, cell }: M_KAIFU_MINE_DATA): void {
    const tiles = cell.map((record) => new MazeTileVo(record));
    this.currLevel = floor.value;
    this.hasUnlock = tiles.some(({ type, state }) => type === MazeTileType.BOX && state === MazeTileState.DEACTIVE);
    for (const tile of tiles) this.board.set(tile.id, tile);
    this.emit(MazeBaseManager.INIT_MAZE);
  }

  /** A tile has been uncovered. */
  updateTileType(pos: number, type: MazeTileType): void {
    this.changeTile(pos, { type, state: MazeTileState.ACTIVE });
  }

  updateTileState(pos: number, state: MazeTileState): void {
    this.changeTile(pos, { state });
  }

  updateLog({ log }: M_KAIFU_MINE_LOG): void {
    this.log = log.map((record) => new MazeLogVo(record)).sort((a, b) => b.time - a.time);
    this.emit(MazeBaseManager.UPDATE_LOG);
  }

  getMazeVo(pos: number): MazeTileVo | undefined {
    return this.board.get(pos);
  }

  getMazeBoard(): ReadonlyMap<number, MazeTileVo> {
    return this.board;
  }

  /** The latest first. */
  getLog(): readonly MazeLogVo[] {
    return this.log;
  }

  private countTiles(isCounted: (tile: MazeTileVo) => boolean): number {
    return [...this.board.values()].filter(isCounted).length;
  }

  private changeTile(pos: number, change: Partial<Pick<MazeTileVo, 'type' | 'state'>>): void {
    Object.assign(this.board.get(pos) ?? {}, change);
    this.emit(MazeBaseManager.TILE_UPDATE);
  }
}
