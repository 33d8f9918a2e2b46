/*
 * Supplies the shared formations cell with the city defense's manager, its city names and the
 * colour names of its teams, which count from 1 while the indexes count from 0.
 */
import { DefenseConst } from '#war/defense/DefenseConst';
import { DefenseManager } from '#war/defense/DefenseManager';
import { kindWord } from '../kindTexts';
import { FormationsItem } from './FormationsItem';
import type { FormationsManager } from './FormationsManager';
import { PrepFightDefenseManager } from './PrepFightDefenseManager';

/** A general in the city defense's selection. */
export class PrepFighDefensetItem extends FormationsItem {
  protected get formations(): FormationsManager {
    return PrepFightDefenseManager.getInstance();
  }

  protected get cityName(): string | undefined {
    const defense = DefenseManager.getInstance();
    const cityId = defense.getGeneralStateById(this.data.id)?.cityId;
    // A missing record and a cityId of 0 both mean that he stands in no city. A city that is not
    // found still shows the marker, with an empty name.
    return cityId ? (defense.getCityVo(cityId)?.cityName ?? '') : undefined;
  }

  protected holderName(index: number): string {
    return kindWord('heldBy') + DefenseConst.getFormationColorName(index + 1);
  }
}
