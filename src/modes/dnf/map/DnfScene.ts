import { GameTouch, Scroller } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { DnfManager } from '../DnfManager';
import { DnfMap } from './DnfMap';

const GLIDE_MS = 1000;
/** As long as a step takes, so that the camera keeps up. */
const FOLLOW_MS = 200;

/** The window onto the floor, which follows the team. */
export class DnfScene extends BaseContainer {
  /** The floor itself. */
  map: DnfMap;
  private scroller: Scroller;
  /** A finger is down on the scene. */
  private isTouch: boolean;

  moveToCenterCity(): void {
    this.moveToCity(DnfManager.getInstance().curTileId);
  }

  /** Brings a tile as near to the middle as the floor's edges allow. */
  moveToCity(index: number, maxMs = GLIDE_MS): void {
    const tile = DnfManager.getInstance().getTileVoById(index);
    if (!tile) return;
    const { width, height, maxScrollH, maxScrollV } = this.scroller;
    const centred = (point: number, room: number, most: number) =>
      Math.min(Math.max(point * DnfMap.SCALE - room / 2, 0), most);
    this.map.moveTo(centred(tile.x, width, maxScrollH), centred(tile.y, height, maxScrollV), maxMs);
  }

  protected override configUI(): void {
    const whole = { percentWidth: 100, percentHeight: 100 };
    this.isTouch = false;
    this.scroller = this.add(new Scroller(), { ...whole, bounces: false, throwSpeed: 0.5 });
    this.map = this.scroller.content.add(new DnfMap(this.scroller));
  }

  protected override active(): void {
    this.isTouch = false;
    this.listen(this, GameTouch.BEGIN, () => {
      this.isTouch = true;
    });
    for (const type of [GameTouch.END, GameTouch.RELEASE_OUTSIDE]) this.listen(this, type, this.onRelease);
    this.listen(DnfManager.getInstance(), DnfManager.PLAY_MOVE, this.roleMove);
  }

  private roleMove(): void {
    this.map.roleMove();
    if (!this.isTouch) this.moveToCity(DnfManager.getInstance().curTileId, FOLLOW_MS);
  }

  private onRelease(): void {
    this.isTouch = false;
    if (DnfManager.getInstance().isDnfIng) this.moveToCenterCity();
  }
}
