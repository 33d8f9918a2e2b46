import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import type { M_TAX_PANEL } from '#protocol';
import { CityTaxVo } from './CityTaxVo';

/** The state of the city tax, and for each kind whether a free collection is ready. */
export class CityTaxManager extends FlagManagerBase {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  static readonly REQ_PANEL_INFO = eventType('REQ_PANEL_INFO');
  /** The data is the kind of tax. */
  static readonly REQ_GET_AWARD = eventType<number>('REQ_GET_AWARD');

  /** For the rest of the run, a paid collection does not ask first. */
  todayNoTips = false;
  /** In the server's order. */
  cityTaxList: readonly CityTaxVo[] = [];

  static getInstance(): CityTaxManager {
    return singleton(CityTaxManager);
  }

  parsePanelInfo({ taxInfo }: M_TAX_PANEL): void {
    this.cityTaxList = taxInfo.map((info) => new CityTaxVo(info));
    for (const tax of this.cityTaxList) this.setFlagValue(tax.type, Number(tax.isFreeNow));
    this.emit(CityTaxManager.UPDATE_DATA);
  }

  getCityTaxVoByType(type: number): CityTaxVo | undefined {
    return this.cityTaxList.find((tax) => tax.type === type);
  }
}
