import { Emitter, eventType } from '#engine';

export const TileVoType = { Building: 0, Monster: 1 } as const;
export type TileVoType = (typeof TileVoType)[keyof typeof TileVoType];

/** What the map needs to know of anything that stands on it. */
export interface ITileVo {
  readonly tileType: TileVoType;
  readonly id: number;
  readonly tileX: number;
  readonly tileY: number;
  /** The name of its picture. */
  readonly model: string;
  /** The number of the field's picture in a battle there. */
  readonly fightScene: number;
}

/** The record of what stands on a tile. */
export abstract class TileVo extends Emitter implements ITileVo {
  /** The server's state of it has changed. */
  static readonly UPDATE = eventType('UPDATE');

  readonly id: number;
  readonly tileX: number;
  readonly tileY: number;
  readonly model: string;
  readonly fightScene: number;

  constructor(
    readonly tileType: TileVoType,
    { id, tileX, tileY, model, fightScene }: Omit<ITileVo, 'tileType'>,
  ) {
    super();
    this.id = id;
    this.tileX = tileX;
    this.tileY = tileY;
    this.model = model;
    this.fightScene = fightScene;
  }
}
