/*
 * Supplies the shared formations cell with the auto war's manager, the country war's city names
 * and numbered formation names. On each refresh of the selection state it also sets or removes the
 * dot, in the colour that autoWarDot returns for this general alone.
 */
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { StringUtil } from '#ui/util/StringUtil';
import { CountryWarManager } from '#war/country/CountryWarManager';
import { AutoWarManager } from '#war/royal/AutoWarManager';
import { autoWarDot } from '../../../shared/autoWarDot';
import { kindWord } from '../kindTexts';
import { FormationsItem } from './FormationsItem';
import type { FormationsManager } from './FormationsManager';
import { PrepFightAutoWarManager } from './PrepFightAutoWarManager';

/** A general in the auto war's selection, with a dot while he is at war. */
export class PrepFighAutoWartItem extends FormationsItem {
  protected get formations(): FormationsManager {
    return PrepFightAutoWarManager.getInstance();
  }

  protected get cityName(): string | undefined {
    const record = AutoWarManager.getInstance().getGeneralStateById(this.data.id);
    // Without a record the result is undefined and the cell hides its city marker. A record whose
    // city has no configuration gives an empty name, so the marker stays with no text beside it.
    return record && (CountryWarManager.getInstance().getCityConfigVo(record.cityId)?.cityName ?? '');
  }

  protected holderName(index: number): string {
    return kindWord('formation') + StringUtil.getNumberStr(index + 1);
  }

  protected override updateSelectState(): void {
    super.updateSelectState();
    const color = autoWarDot([this.data.id]);
    // The dot is removed explicitly, as one from an earlier refresh would otherwise stay.
    if (color === undefined) ThingTipManager.hideTipIcon(this);
    else ThingTipManager.showTipIcon(this, 282, 0, 0, color);
  }
}
