/*
 * Lays down which columns a building's row has and wraps such a row, with its id, in read-only
 * getters. `BuildingVo` hands the whole object to `TileVo`, which picks `id`, `tileX`, `tileY`,
 * `model` and `fightScene` from it, so these names must stay.
 */
import { type RowOf, raw } from '#core/config/raw';
import type { SandBuildingType as BuildingType } from '#protocol';

export const BUILDING_ROW = {
  scene: raw.number,
  name: raw.text,
  build_type: raw.number,
  build_see: raw.number,
  build_guard: raw.list(raw.number),
  position_x: raw.number,
  position_y: raw.number,
  battle_scene: raw.number,
  model: raw.text,
  rate_show: raw.list(raw.number),
};

/** A building as the configuration has it. */
export class BuildingBaseVo {
  constructor(
    readonly id: number,
    private readonly row: RowOf<typeof BUILDING_ROW>,
  ) {}

  get name(): string {
    return this.row.name;
  }

  get type(): BuildingType {
    return this.row.build_type as BuildingType;
  }

  get view(): number {
    return this.row.build_see;
  }

  get defenseMasterList(): number[] {
    // A new array at each read, so a caller may sort or change it without touching the
    // configuration.
    return [...this.row.build_guard];
  }

  get tileX(): number {
    return this.row.position_x;
  }

  get tileY(): number {
    return this.row.position_y;
  }

  get fightScene(): number {
    return this.row.battle_scene;
  }

  get model(): string {
    return this.row.model;
  }

  /** The templates of the items that it may give. */
  get rateShowList(): number[] {
    return [...this.row.rate_show];
  }
}
