import { TouchLock } from '#core/app/TouchLock';
import { Image } from '#core/lib/Image';
import { Pool } from '#core/lib/Pool';
import { Box, captured, eventType, GameTouch, type Point, Scroller, stopTweens } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { glide } from '#ui/util/glide';
import { SandFightBuildMenu } from '../hud/SandFightBuildMenu';
import type { TilePath, TilePoint } from '../model/FindPathUtils';
import { MapConst } from '../model/MapConst';
import { SandTableUtils } from '../model/SandTableUtils';
import { SandFightManager } from '../SandFightManager';
import { keyOf, SandTableManager, type TileRecord } from '../SandTableManager';
import { Livething } from './Livething';
import { Tile } from './Tile';

const manager = () => SandTableManager.getInstance();

/** Row by row, so that a tile covers those above it. */
const drawingOrder = (tile: Box) => (tile instanceof Tile ? tile.yIndex * 1_000_000 + tile.xIndex : 0);

/** What the map's scroller scrolls: a view for each tile in sight, the menu over a building, and the march. */
export class TileMap extends BaseContainer {
  /** The map has scrolled; the data is `getMapCenterGrid`. */
  static readonly POS_CHANGE = eventType<Point>('POS_CHANGE');

  private gridLayer: Box;
  private nameLayer: Box;
  private uiGridLayer: Box;
  private menuLayer: Box;
  private tiles: Map<string, Tile>;
  private spareTiles: Tile[];
  private images: Pool<Image>;
  private selected: TilePoint | undefined;
  private menu: SandFightBuildMenu;
  /** The camera has not been placed since the map came onto the stage. */
  private isFirstMove: boolean;
  private body: Livething;
  private onArrival: (() => void) | undefined;

  constructor(private readonly scroller: Scroller) {
    super();
    scroller.addEventListener(captured(GameTouch.BEGIN), () => stopTweens(scroller), this);
  }

  /** Gives every tile in sight a view, and takes those of the others back. */
  update(): void {
    const { mapRows, mapCols, tileWidth, tileHeight } = manager();
    if (mapRows === 0) return;
    const tilesAcross = (mapRows + mapCols) / 2;
    this.width = tilesAcross * tileWidth + 2 * MapConst.GRID_TX;
    this.height = tilesAcross * tileHeight + 2 * MapConst.GRID_TY;
    const old = this.tiles;
    const entered: TilePoint[] = [];
    this.tiles = new Map();
    for (const [x, y] of this.tilesInSight()) {
      const tile = old.get(keyOf(x, y));
      if (tile) this.tiles.set(keyOf(x, y), tile);
      else entered.push([x, y]);
      old.delete(keyOf(x, y));
    }
    for (const tile of old.values()) this.release(tile);
    for (const [x, y] of entered) this.showTile(x, y);
    if (entered.length > 0) this.gridLayer.sortChildren((a, b) => drawingOrder(a) - drawingOrder(b));
  }

  /** Brings a tile into the middle of the stage; false when it is there already. A glide selects it at its end. */
  moveTo(x: number, y: number, tween = false): boolean {
    const { scroller } = this;
    const goal = this.scrollCentring(middleOf(x, y));
    if (!this.isFirstMove && scroller.scrollH === goal.scrollH && scroller.scrollV === goal.scrollV) return false;
    if (tween) {
      this.isFirstMove = false;
      this.whileActive(glide(scroller, goal.scrollH, goal.scrollV)).call(() => this.selectGrid(x, y));
    } else this.centre(middleOf(x, y));
    return true;
  }

  /** Selects a tile on which something stands, and opens the menu over it; a second time closes that again. */
  selectGrid(x: number, y: number): void {
    const tile = this.tiles.get(keyOf(x, y));
    if (!this.isSelected(x, y)) {
      if (!tile?.tileVo) return;
      this.deselect();
      this.selected = [x, y];
      tile.highlight(true);
    }
    this.openMenu(tile?.tileVo);
  }

  /**
   * Marches along a path with the camera on the general, then calls back. No touch is taken on the way.
   * @param leaderId the general; the player's best, unless it is given
   */
  showMoveBody<P>(
    path: TilePath,
    callback?: ((param: P) => void) | null,
    thisObj?: unknown,
    param?: P,
    leaderId = MasterManager.getInstance().maxLvGeneralId,
  ): void {
    const [start, ...way] = SandTableUtils.tilePathToPixelPath(path);
    if (way.length === 0) return;
    TouchLock.getInstance().lock(this);
    this.onArrival = () => callback && Reflect.apply(callback, thisObj, [param]);
    this.body.dress(MasterManager.getInstance().getMasterVoById(leaderId)?.tid ?? 0);
    this.body.move(start.x, start.y);
    this.centre(start);
    this.uiGridLayer.add(this.body).walk(way);
  }

  /** The tile at the upper left of what is in sight. */
  getMapCenterGrid(): Point {
    const { scrollH, scrollV } = this.scroller;
    return SandTableUtils.pixelToTileCoords(scrollH + MapConst.GRID_TX, scrollV + MapConst.GRID_TY);
  }

  protected override configUI(): void {
    this.tiles = new Map();
    this.spareTiles = [];
    this.images = new Pool(() => new Image());
    this.isFirstMove = true;
    this.gridLayer = this.add(new Box());
    this.nameLayer = this.add(new Box(), { touchable: false });
    this.uiGridLayer = this.add(new Box(), { touchable: false });
    this.menuLayer = this.add(new Box());
    this.menu = new SandFightBuildMenu();
    this.body = new Livething();
    this.onTap(this.gridLayer, ({ local }) => {
      const { x, y } = SandTableUtils.pixelToTileCoords(local.x, local.y);
      this.selectGrid(x, y);
    });
    this.menu.addEventListener(SandFightBuildMenu.EVENT_CLOSE, this.deselect, this);
    this.body.addEventListener(Livething.UPDATE_POSITION, () => this.centre(this.body), this);
    this.body.addEventListener(Livething.MOVE_COMPLETE, this.onMoveComplete, this);
  }

  protected override active(): void {
    this.listen(this.scroller, Scroller.CHANGE, () => {
      this.update();
      this.emit(TileMap.POS_CHANGE, this.getMapCenterGrid());
    });
    this.listen(manager(), SandTableManager.TILE_UPDATE, ({ data }) => this.onTileUpdate(data.tileX, data.tileY));
  }

  protected override deActive(): void {
    this.isFirstMove = true;
    this.menu.close();
    for (const tile of this.tiles.values()) this.release(tile);
    this.tiles.clear();
    this.endMarch();
  }

  /** The tiles whose boxes overlap the window, also outside the map. */
  private tilesInSight(): TilePoint[] {
    const { scrollH: left, scrollV: top, width, height } = this.scroller;
    const { tileWidth, tileHeight } = manager();
    const [right, bottom] = [left + width, top + height];
    const [firstX, lastX] = [SandTableUtils.pixelToTileX(left, top), SandTableUtils.pixelToTileX(right, bottom)];
    const [firstY, lastY] = [SandTableUtils.pixelToTileY(right, top), SandTableUtils.pixelToTileY(left, bottom)];
    const found: TilePoint[] = [];
    for (let y = firstY; y <= lastY; y++) {
      for (let x = firstX; x <= lastX; x++) {
        const [boxLeft, boxTop] = [SandTableUtils.tileToPixelX(x, y), SandTableUtils.tileToPixelY(x, y)];
        const isAcross = boxLeft < right && boxLeft + tileWidth > left;
        if (isAcross && boxTop < bottom && boxTop + tileHeight > top) found.push([x, y]);
      }
    }
    return found;
  }

  private showTile(x: number, y: number): void {
    const tile = this.spareTiles.pop() ?? this.gridLayer.add(new Tile(this.nameLayer, this.images));
    this.tiles.set(keyOf(x, y), tile);
    tile.set(SandTableUtils.tileToPixelCoords(x, y)).draw(x, y, x, y);
    if (this.isSelected(x, y)) tile.highlight(true);
  }

  /** A view that is out of sight waits where it is, unseen. */
  private release(tile: Tile): void {
    tile.rest();
    this.spareTiles.push(tile);
  }

  private isSelected(x: number, y: number): boolean {
    return this.selected?.[0] === x && this.selected[1] === y;
  }

  private deselect(): void {
    const tile = this.selected && this.tiles.get(keyOf(...this.selected));
    tile?.highlight(false);
    this.selected = undefined;
  }

  private openMenu(record: TileRecord | undefined): void {
    const { menu } = this;
    if (!record || menu.buildVo === record) {
      menu.close();
      return;
    }
    menu.reset();
    menu.setTypeList(SandFightManager.getInstance().getTypeList(record), record);
    this.menuLayer.add(menu, middleOf(record.tileX, record.tileY));
  }

  private onTileUpdate(x: number, y: number): void {
    this.tiles.get(keyOf(x, y))?.updateTileVo();
    const shown = this.menu.buildVo;
    if (shown && manager().getTileDataByPos(shown.tileX, shown.tileY) !== shown) this.menu.close();
  }

  private scrollCentring({ x, y }: Point): { scrollH: number; scrollV: number } {
    return { scrollH: x - this.scroller.width / 2, scrollV: y - this.scroller.height / 2 };
  }

  private centre(point: Point): void {
    const { scroller } = this;
    this.isFirstMove = false;
    stopTweens(scroller);
    scroller.stopAnimation();
    scroller.set(this.scrollCentring(point));
  }

  private onMoveComplete(): void {
    const { onArrival } = this;
    this.endMarch();
    onArrival?.();
  }

  private endMarch(): void {
    this.onArrival = undefined;
    this.body.removeFromParent();
    TouchLock.getInstance().unlock(this);
  }
}

function middleOf(x: number, y: number): Point {
  return SandTableUtils.tilePathToPixelPath([[x, y]])[0];
}
