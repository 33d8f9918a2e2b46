import type { Listener } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { TileVo } from '../model/TileVo';
import { SandTableManager, type TileRecord } from '../SandTableManager';

const manager = () => SandTableManager.getInstance();

/** The part of a tile's view that follows what stands on the tile. */
export abstract class BaseTile extends BaseContainer {
  tileX: number;
  tileY: number;
  /** Its place in the drawing order. */
  xIndex: number;
  yIndex: number;
  tileVo: TileRecord | undefined;
  private recordListener: Listener | undefined;

  /** Moves the view to a tile. */
  draw(tileX: number, tileY: number, xIndex: number, yIndex: number): void {
    Object.assign(this, { tileX, tileY, xIndex, yIndex });
    this.visible = true;
    this.updateTileVo();
  }

  /** Takes up what stands on the tile now. */
  updateTileVo(): void {
    this.follow(manager().getTileDataByPos(this.tileX, this.tileY));
    this.updateView();
  }

  updateView(): void {
    if (manager().isMask(this.tileX, this.tileY)) this.clearGrid();
    else this.updateTileView();
  }

  /** Hides the view until it is drawn anew. */
  rest(): void {
    this.visible = false;
    this.follow(undefined);
  }

  /** Draws a tile that lies open. */
  protected abstract updateTileView(): void;

  /** Draws a tile under fog. */
  protected abstract clearGrid(): void;

  private follow(record: TileRecord | undefined): void {
    this.recordListener?.cancel();
    this.tileVo = record;
    this.recordListener = record?.addEventListener(TileVo.UPDATE, this.updateView, this);
  }
}
