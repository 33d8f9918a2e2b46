/*
 * Keeps buildings by id: adding an id again replaces the earlier building, and an unknown id gives
 * `undefined`.
 */
import type { BuildingBaseVo } from './BuildingBaseVo';

/** The configured buildings of one sand table. */
export class SceneBaseVo {
  private readonly buildings = new Map<number, BuildingBaseVo>();

  addBuilding(building: BuildingBaseVo): void {
    this.buildings.set(building.id, building);
  }

  getBuildingBaseVo(id: number): BuildingBaseVo | undefined {
    return this.buildings.get(id);
  }
}
