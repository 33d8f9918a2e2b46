/*
 * Writes a building's title and its holder's name into the two labels that the base row has placed
 * and striped.
 */
import type { BuildingVo } from '../model/BuildingVo';
import { buildingTitle } from './buildingTitle';
import { SandFightRowBase } from './SandFightRowBase';

/** A building in the overview. */
export class SandFightInfoItem extends SandFightRowBase<BuildingVo> {
  protected override dataChanged(): void {
    super.dataChanged();
    this.nameLabel.text = buildingTitle(this.data);
    this.factLabel.text = this.data.ownerName;
  }
}
