import { RoleManager } from '#core/role/RoleManager';
import type { Point } from '#engine';
import { SandTableManager, type TileRecord } from '../SandTableManager';
import { BuildingVo } from './BuildingVo';
import { FindPathUtils, type TilePath } from './FindPathUtils';
import { MapConst } from './MapConst';

const { GRID_TX, GRID_TY } = MapConst;

/** A march and the player's building that it sets out from. */
export interface March {
  path: TilePath;
  building: BuildingVo;
}

const map = () => SandTableManager.getInstance();

/** Turns tiles into map pixels and back, and finds the ways of the player's armies. */
export class SandTableUtils {
  /** The left edge of a tile's box. */
  static tileToPixelX(x: number, y: number): number {
    const { mapRows, tileWidth } = map();
    return ((x - y + mapRows - 1) * tileWidth) / 2 + GRID_TX;
  }

  /** The top edge of a tile's box. */
  static tileToPixelY(x: number, y: number): number {
    return ((x + y) * map().tileHeight) / 2 + GRID_TY;
  }

  static tileToPixelCoords(x: number, y: number): Point {
    return { x: SandTableUtils.tileToPixelX(x, y), y: SandTableUtils.tileToPixelY(x, y) };
  }

  /** The column of the tile whose diamond holds a map pixel; it may lie outside the map. */
  static pixelToTileX(px: number, py: number): number {
    const [across, down] = inTiles(px, py);
    return Math.floor(across + down);
  }

  static pixelToTileY(px: number, py: number): number {
    const [across, down] = inTiles(px, py);
    return Math.floor(down - across);
  }

  static pixelToTileCoords(px: number, py: number): Point {
    return { x: SandTableUtils.pixelToTileX(px, py), y: SandTableUtils.pixelToTileY(px, py) };
  }

  /** True for every tile: whether one lies under fog is for `SandTableManager.isMask` to say. */
  static isInMask(..._tile: number[]): boolean {
    return true;
  }

  /** The shortest march to a building from one of the player's own. */
  static getMyNearestBuilding(buildingId: number): March | undefined {
    const target = map().getTileDataById(buildingId);
    return target && SandTableUtils.getNearestMarch(target);
  }

  /** The same for a building or a camp: the first of equally short ways, by the order of the buildings. */
  static getNearestMarch({ tileX, tileY }: TileRecord): March | undefined {
    const { playerID } = RoleManager.getInstance().roleInfo;
    let nearest: March | undefined;
    for (const building of map().tileDataByPos) {
      if (!(building instanceof BuildingVo) || building.belongId !== playerID) continue;
      const path = FindPathUtils.find(map().blockLayerData, building.tileX, building.tileY, tileX, tileY);
      const isReached = path.length > 0;
      if (isReached && (!nearest || path.length < nearest.path.length)) nearest = { path, building };
    }
    return nearest;
  }

  /** The middles of the tiles. */
  static tilePathToPixelPath(path: TilePath): Point[] {
    const { tileWidth, tileHeight } = map();
    return path.map(([tileX, tileY]) => {
      const { x, y } = SandTableUtils.tileToPixelCoords(tileX, tileY);
      return { x: x + tileWidth / 2, y: y + tileHeight / 2 };
    });
  }
}

function inTiles(px: number, py: number): [across: number, down: number] {
  const { mapRows, tileWidth, tileHeight } = map();
  return [(px - GRID_TX - (mapRows * tileWidth) / 2) / tileWidth, (py - GRID_TY) / tileHeight];
}
