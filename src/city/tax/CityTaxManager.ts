import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { M_TAX_PANEL } from '#protocol';
import { CityTaxVo } from './CityTaxVo';

/** The state of the city tax, and for each kind whether a free collection is ready. */
export class CityTaxManager extends Emitter {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  static readonly REQ_PANEL_INFO = eventType('REQ_PANEL_INFO');
  /** The data of these two is the kind of tax. */
  static readonly REQ_GET_AWARD = eventType<number>('REQ_GET_AWARD');
  static readonly FLAG_VALUE_CHANGE = eventType<number>('flag_change');

  /** For the rest of the run, a paid collection does not ask first. */
  todayNoTips = false;
  /** In the server's order. */
  cityTaxList: readonly CityTaxVo[] = [];
  private readonly flagged = new Set<number>();

  static getInstance(): CityTaxManager {
    return singleton(CityTaxManager);
  }

  get isFlag(): boolean {
    return this.flagged.size > 0;
  }

  parsePanelInfo({ taxInfo }: M_TAX_PANEL): void {
    this.cityTaxList = taxInfo.map((info) => new CityTaxVo(info));
    for (const tax of this.cityTaxList) this.setFlagValue(tax.type, Number(tax.isFreeNow));
    this.emit(CityTaxManager.UPDATE_DATA);
  }

  getCityTaxVoByType(type: number): CityTaxVo | undefined {
    return this.cityTaxList.find((tax) => tax.type === type);
  }

  getFlagValue(type: number): number {
    return Number(this.flagged.has(type));
  }

  setFlagValue(type: number, value: number): void {
    if (value === this.getFlagValue(type)) return;
    if (value) this.flagged.add(type);
    else this.flagged.delete(type);
    this.emit(CityTaxManager.FLAG_VALUE_CHANGE, type);
  }
}
