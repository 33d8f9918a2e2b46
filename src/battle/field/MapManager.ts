import { singleton } from '#core/lib/singleton';
import type { Point } from '#engine';
import { MapConst } from '../MapConst';
import type { LivethingVo } from './LivethingVo';
import { MapTileVo } from './MapTileVo';

const { COL_COUNT, ROW_COUNT, TILE_WIDTH, TILE_HEIGHT, GRID_TOP } = MapConst;
/** In ms of battle time. */
const BOOKING_TIME = 1000;

/** A point that a conversion fills. */
interface Out {
  x: number;
  y: number;
}

/** The tile grid of the battlefield: where tiles lie, who holds them, and who has booked them. */
export class MapManager {
  private readonly tiles = Array.from(
    { length: COL_COUNT * ROW_COUNT },
    (_, i) => new MapTileVo(i % COL_COUNT, Math.floor(i / COL_COUNT)),
  );
  private readonly bookings = new Map<MapTileVo, { readonly unit: LivethingVo; timeLeft: number }>();

  static getInstance(): MapManager {
    return singleton(MapManager);
  }

  /** The column and row that contain a point of the field. */
  convert2TilePos(pixel: Readonly<Point>, out: Out = { x: 0, y: 0 }): Point {
    out.x = Math.floor(pixel.x / TILE_WIDTH);
    out.y = Math.floor((pixel.y - GRID_TOP) / TILE_HEIGHT);
    return out;
  }

  /** The middle of a tile, where a unit stands. */
  convert2PixelPos(tile: Readonly<Point>, out: Out = { x: 0, y: 0 }): Point {
    out.x = (tile.x + 0.5) * TILE_WIDTH;
    out.y = GRID_TOP + (tile.y + 0.5) * TILE_HEIGHT;
    return out;
  }

  /** None outside the grid. */
  getMapTileVo(column: number, row: number): MapTileVo | undefined {
    const isInside = column >= 0 && column < COL_COUNT && row >= 0 && row < ROW_COUNT;
    return isInside ? this.tiles[row * COL_COUNT + column] : undefined;
  }

  lockTile(column: number, row: number, unit: LivethingVo): void {
    this.getMapTileVo(column, row)?.lock(unit);
  }

  unLockTile(column: number, row: number, unit: LivethingVo): void {
    this.getMapTileVo(column, row)?.unlock(unit);
  }

  jamLockTile(column: number, row: number, unit: LivethingVo): void {
    this.getMapTileVo(column, row)?.jamLock(unit);
  }

  /** Whether the tile exists, and nobody but `unit` stands on it or has booked it. */
  checkTileCanMove(column: number, row: number, unit?: LivethingVo): boolean {
    const tile = this.getMapTileVo(column, row);
    if (!tile) return false;
    const { locker } = tile;
    return (!locker || locker === unit) && !this.isBookedByOther(tile, unit);
  }

  /** Keeps others off the tile for a second. Of two who want it, the first has it. */
  bookTile(column: number, row: number, unit: LivethingVo): void {
    const tile = this.getMapTileVo(column, row);
    if (tile && !this.isBookedByOther(tile, unit)) this.bookings.set(tile, { unit, timeLeft: BOOKING_TIME });
  }

  tileIsBookByOther(column: number, row: number, unit?: LivethingVo): boolean {
    const tile = this.getMapTileVo(column, row);
    return tile !== undefined && this.isBookedByOther(tile, unit);
  }

  /** Lets `ms` of battle time pass for the bookings. */
  step(ms: number): void {
    for (const [tile, booking] of this.bookings) {
      booking.timeLeft -= ms;
      if (booking.timeLeft <= 0) this.bookings.delete(tile);
    }
  }

  reset(): void {
    for (const tile of this.tiles) tile.reset();
    this.bookings.clear();
  }

  private isBookedByOther(tile: MapTileVo, unit: LivethingVo | undefined): boolean {
    const booker = this.bookings.get(tile)?.unit;
    return booker !== undefined && booker !== unit && !booker.isDead;
  }
}
