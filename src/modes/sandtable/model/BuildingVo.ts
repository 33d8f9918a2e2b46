import { NOBODY, type SandtableSceneBuildInfoSocketVo } from '#protocol';
import type { BuildingBaseVo } from './BuildingBaseVo';
import { TileVo, TileVoType } from './TileVo';

/** A building on the map. Who it belongs to and who holds it now may be different players. */
export class BuildingVo extends TileVo {
  belongId = NOBODY;
  /** Empty for nobody, as is `ownerName`. */
  belongName = '';
  ownerId = NOBODY;
  ownerName = '';
  /** The player has searched it. */
  hadSearch = false;

  constructor(readonly baseVo: BuildingBaseVo) {
    super(TileVoType.Building, baseVo);
  }

  update({ belongId, belongName, ownerId, ownerName, hadSearch }: SandtableSceneBuildInfoSocketVo): void {
    this.belongId = belongId.toString();
    this.belongName = belongName;
    this.ownerId = ownerId.toString();
    this.ownerName = ownerName;
    this.hadSearch = hadSearch.value === 1;
    this.emit(TileVo.UPDATE);
  }
}
