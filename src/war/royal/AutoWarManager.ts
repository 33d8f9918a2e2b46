import { PrepFightAutoWarManager } from '#battle/prebattle/kinds/formations/PrepFightAutoWarManager';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import {
  BattleSide,
  CityType,
  type M_COUNTRY_WAR_AUTO_GENERAL,
  type M_COUNTRY_WAR_AUTO_INFO,
  type WarAutoArmySocketVo,
} from '#protocol';
import type { WarGeneralStateVo } from '../common/WarGeneralStateVo';
import { CountryWarManager } from '../country/CountryWarManager';
import type { CityVo } from '../country/cities/CityVo';
import type { AutoWarGuildVo } from './autoWar/AutoWarGuildVo';

const DEFAULT_TIMES = 10;

/** The state of the auto war, in which the server attacks for the player, and what he has chosen for it. */
export class AutoWarManager extends Emitter {
  /** The server has told its state. */
  static readonly EVENT_AUTO_WAR_INFO = eventType('EVENT_AUTO_WAR_INFO');

  /** The attacks to make, and those left in the running war. */
  times = 0;
  leftTimes = 0;
  isFighting = false;
  isRetreat = false;
  /** The option flags, as the server first told them and the player has changed them. */
  aideSetting: number[] = [];
  /** The cities to attack, also those that cannot be attacked now. */
  cityList: number[] = [];
  /** With any, only their cities are offered. */
  selectGuildList: readonly AutoWarGuildVo[] = [];
  /** Marked-up texts of the server; the first is the one that runs. */
  readonly noticeList: string[] = [];

  private armyList: readonly WarAutoArmySocketVo[] = [];
  private generalStates: ReadonlyMap<number, WarGeneralStateVo> = new Map();

  static getInstance(): AutoWarManager {
    return singleton(AutoWarManager);
  }

  getGeneralStateById(generalId: number): WarGeneralStateVo | undefined {
    return this.generalStates.get(generalId);
  }

  getCityHasSelect(cityId: number): boolean {
    return this.cityList.includes(cityId);
  }

  /** The cities that can be attacked now, by id. */
  get targetCities(): readonly CityVo[] {
    const war = CountryWarManager.getInstance();
    const guilds = this.selectGuildList.map(({ guildId }) => guildId);
    return [...war.cityDic.values()].filter(
      (city) =>
        city.cityType !== CityType.CAPITAL &&
        city.isOpen &&
        !city.isMyCity &&
        !war.getGeneralStateVoByCityid(city.id).some(({ side }) => side === BattleSide.DEFENSE) &&
        (guilds.length === 0 || guilds.includes(city.ownerId)),
    );
  }

  /** Those of them that the player has chosen. */
  get chosenCities(): readonly CityVo[] {
    return this.targetCities.filter(({ id }) => this.getCityHasSelect(id));
  }

  /** Forgets the chosen cities that the player's guild has taken. */
  dropOwnCities(): void {
    const war = CountryWarManager.getInstance();
    this.cityList = this.cityList.filter((cityId) => !war.getCityVo(cityId)?.isMyCity);
  }

  parseAutoWarInfoMsg({
    armyList,
    times,
    cityList,
    setting,
    isFight,
    isRetreat,
    leftTimes,
  }: M_COUNTRY_WAR_AUTO_INFO): void {
    this.times = times.value || DEFAULT_TIMES;
    this.leftTimes = leftTimes.value;
    this.isFighting = isFight.value === 1;
    this.isRetreat = isRetreat.value === 1;
    if (this.aideSetting.length === 0) this.aideSetting = setting.map(({ value }) => value);
    this.armyList = armyList;
    this.updateFormationData();
    this.cityList = cityList.map(({ value }) => value);
    this.emit(AutoWarManager.EVENT_AUTO_WAR_INFO);
  }

  /** Puts the server's formations into the army selection. */
  updateFormationData(): void {
    PrepFightAutoWarManager.getInstance().setFormations(
      this.armyList.map(({ armyId, generalList, counsellor }) => ({ id: armyId.value, generalList, counsellor })),
    );
  }

  parseGeneralStateMsg({ generalList }: M_COUNTRY_WAR_AUTO_GENERAL): void {
    this.generalStates = new Map(
      generalList.map(({ generalId, cityId, state }) => [
        generalId,
        { generalId, cityId: cityId.value, state: state.value },
      ]),
    );
  }
}
