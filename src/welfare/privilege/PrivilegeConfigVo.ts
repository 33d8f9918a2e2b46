import { CityMapManager } from '#city/cityMap/CityMapManager';
import { type RowOf, raw } from '#core/config/raw';
import { AwardPackageManager } from '#core/role/AwardPackageManager';
import type { AwardEntry } from '#core/role/AwardPackageVo';
import { RoleManager } from '#core/role/RoleManager';

export const PRIVILEGE_ROW = {
  name: raw.text,
  lv: raw.number,
  city: raw.number,
  target: raw.number,
  awards: raw.number,
  day: raw.number,
  dex: raw.text,
};

/** The campaign's current city once every city is passed. */
const ALL_PASSED = 0;

/** What one privilege card costs and gives. */
export class PrivilegeConfigVo {
  readonly name: string;
  readonly openLvl: number;
  /** The campaign city that must have been passed. */
  readonly cityId: number;
  /** In whole units of money. */
  readonly price: number;
  readonly giftId: number;
  readonly effectDays: number;
  /** Marked-up text. */
  readonly des: string;

  constructor(
    readonly type: number,
    row: RowOf<typeof PRIVILEGE_ROW>,
  ) {
    this.name = row.name;
    this.openLvl = row.lv;
    this.cityId = row.city;
    this.price = row.target / 100;
    this.giftId = row.awards;
    this.effectDays = row.day;
    this.des = row.dex;
  }

  get awardList(): readonly AwardEntry[] {
    return AwardPackageManager.getInstance().getAwardList(this.giftId);
  }

  /** Whether the card is offered to the player by now. */
  get isOpen(): boolean {
    const { currCityId } = CityMapManager.getInstance();
    const isFarEnough = currCityId > this.cityId || currCityId === ALL_PASSED;
    return isFarEnough && RoleManager.getInstance().roleInfo.playerLvl >= this.openLvl;
  }
}
