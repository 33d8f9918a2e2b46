/*
 * Joins a camp's server record with its configured kind: id and tile come from the message,
 * picture and battle scene from `baseVo`, which the caller looks up.
 */
import type { SandtableSceneMonInfoSocketVo } from '#protocol';
import type { MonsterBaseVo } from './MonsterBaseVo';
import { TileVo, TileVoType } from './TileVo';

/** A bandit camp on the map. */
export class MonsterVo extends TileVo {
  readonly tid: number;

  constructor(
    { id, tid, pos }: SandtableSceneMonInfoSocketVo,
    readonly baseVo: MonsterBaseVo,
  ) {
    const { model, fightScene } = baseVo;
    super(TileVoType.Monster, { id, tileX: pos.x.value, tileY: pos.y.value, model, fightScene });
    this.tid = tid;
  }
}
