import { Emitter, eventType, type Point } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { DnfTileState, type LatticeDataSocketVo } from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { DnfConst } from './DnfConst';

const centre = (place: number, size: number) => Math.floor(size * (place + 0.5)) + DnfConst.MARGIN;

/** One tile of the floor. Its state and its open sides change; all else is as the floor's info gave it. */
export class DnfTileVo extends Emitter {
  static readonly STATE_UPDATE = eventType('STATE_UPDATE');
  /** A side has opened; carries its number. */
  static readonly ALPHA_UPDATE = eventType<number>('ALPHA_UPDATE');

  readonly index: number;
  /** A `DnfTileType`. */
  readonly type: number;
  /** Of a buff tile. */
  readonly skillId: number;
  readonly boxList: readonly PropsVo[];
  readonly propsList: readonly PropsVo[];
  /** The templates of the defenders; the first is shown. */
  readonly armyList: readonly number[];
  /** The open sides, from 1 to 4: up, right, down, left. */
  readonly maskList: number[] = [];
  private currentState: number;

  constructor(tile: LatticeDataSocketVo) {
    super();
    this.index = tile.pos.value;
    this.type = tile.type.value;
    this.currentState = tile.state.value;
    this.skillId = tile.skillId.value;
    this.boxList = AwardUtil.fromMessage(tile.boxList);
    this.propsList = AwardUtil.fromMessage(tile.itemList);
    this.armyList = tile.robotList;
    this.updateMaskList(tile.transparentState);
  }

  /** A `DnfTileState`. */
  get state(): number {
    return this.currentState;
  }

  set state(value: number) {
    if (value === this.currentState) return;
    this.currentState = value;
    this.emit(DnfTileVo.STATE_UPDATE);
  }

  /** The item that lies on it. */
  get propsVo(): PropsVo | undefined {
    return this.propsList.at(0);
  }

  get row(): number {
    return Math.floor(this.index / DnfConst.COLUMNS);
  }

  get col(): number {
    return this.index % DnfConst.COLUMNS;
  }

  /** The middle, in map pixels. */
  get x(): number {
    return centre(this.col, DnfConst.TILE_WIDTH);
  }

  get y(): number {
    return centre(this.row, DnfConst.TILE_HEIGHT);
  }

  get centerPoint(): Point {
    return { x: this.x, y: this.y };
  }

  /** Whether the team has stood on it, or has taken what it held. */
  get isReached(): boolean {
    return this.state === DnfTileState.GO_HAS || this.state === DnfTileState.GO_GET;
  }

  /** Opens further sides; none closes again. */
  updateMaskList(sides: readonly number[]): void {
    for (const side of sides) {
      if (this.maskList.includes(side)) continue;
      this.maskList.push(side);
      this.emit(DnfTileVo.ALPHA_UPDATE, side);
    }
  }
}
