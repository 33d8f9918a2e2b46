import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { M_COUNTRY_WAR_JB, M_COUNTRY_WAR_JB_NUM, M_COUNTRY_WAR_JB_UPDATE } from '#protocol';
import { CityHelperVo } from './CityHelperVo';

/** The cities in which the player's guild is involved. */
export class CountryWarHelperManager extends Emitter {
  static readonly HELPER_LIST_CHANGE = eventType('HELPER_LIST_CHANGE');

  /** By city; missing before the first whole list, without which changes mean nothing. */
  private entries: Map<number, CityHelperVo> | undefined;

  static getInstance(): CountryWarHelperManager {
    return singleton(CountryWarHelperManager);
  }

  /** How many cities the list shows. */
  get helperCount(): number {
    return this.getData().filter(({ isOnlyNpcAttack }) => !isOnlyNpcAttack).length;
  }

  get npcAttackCount(): number {
    return this.npcAttacks.length;
  }

  /** The cities that the game's own forces attack. */
  get npcAttacks(): CityHelperVo[] {
    return this.getData().filter(({ isNpcAttack }) => isNpcAttack);
  }

  /** All of them, by city id. */
  getData(): CityHelperVo[] {
    return [...(this.entries?.values() ?? [])].sort((a, b) => a.cityId - b.cityId);
  }

  setData({ cityList }: M_COUNTRY_WAR_JB): void {
    this.entries = new Map(cityList.map((record) => [record.cityId.value, new CityHelperVo().update(record)]));
    this.emit(CountryWarHelperManager.HELPER_LIST_CHANGE);
  }

  updateHelpData({ cityList, delList }: M_COUNTRY_WAR_JB_UPDATE): void {
    const { entries } = this;
    if (!entries) return;
    for (const record of cityList) {
      const cityId = record.cityId.value;
      entries.set(cityId, (entries.get(cityId) ?? new CityHelperVo()).update(record));
    }
    for (const { value } of delList) entries.delete(value);
    this.emit(CountryWarHelperManager.HELPER_LIST_CHANGE);
  }

  updateJBNumData({ cityList }: M_COUNTRY_WAR_JB_NUM): void {
    for (const { cityId, npcNum } of cityList) {
      const entry = this.entries?.get(cityId.value);
      if (entry) entry.npcNum = npcNum.value;
    }
  }
}
