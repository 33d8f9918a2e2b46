import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import { eventType } from '#engine';
import { PropsVo } from '#items/PropsVo';
import {
  CityType,
  type CountryWarArmySocketVo,
  type CountryWarGeneralSocketVo,
  type M_COUNTRY_WAR_KILL_INFO,
  type PlayerArmyInfoSocketVo,
} from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { LaneGeneralStateVo } from '../common/LaneGeneralStateVo';
import type { WarGeneralStateVo } from '../common/WarGeneralStateVo';
import { CountryWarCitiesBase } from './CountryWarCitiesBase';
import type { FightVo } from './field/FightVo';
import type { CountryWarReportVo } from './reports/CountryWarReportVo';

/** An army of the player, and the city that it fights for. */
export interface PlayerArmyVo
  extends Pick<CountryWarArmySocketVo, 'armyPower' | 'generalList' | 'armyCell' | 'counsellor'> {
  cityId: number;
}

interface PlayerArmies {
  /** A `BattleSide`. */
  side: number;
  dieNum: number;
  armyList: readonly PlayerArmyVo[];
}

/** A war that the player's guild has declared. */
export interface Declaration {
  cityId: number;
  /** A `CityState`, which lasts until the server second `endTime`. */
  state: number;
  endTime: number;
}

interface KillAchievement {
  /** The kills that it needs. */
  amount: number;
  award: readonly AwardEntry[];
}

interface KillRankBox {
  min_rank: number;
  max_rank: number;
  award: readonly AwardEntry[];
}

/** The state of the country war. */
export class CountryWarManager extends CountryWarCitiesBase {
  /** The states of the player's generals have been refreshed. */
  static readonly COUNTRY_WAR_GENERAL_LIST_STATE = eventType('COUNTRY_WAR_GENERAL_LIST_STATE');
  static readonly GIVE_UP_TIMES_CHANGE = eventType('GIVE_UP_TIMES_CHANGE');
  static readonly GET_PLAYER_ARMY_INFO = eventType('GET_PLAYER_ARMY_INFO');
  static readonly KILL_INFO_CHANGE = eventType('KILL_INFO_CHANGE');
  /** A claim of reports has brought these items. */
  static readonly REPORT_GET_AWARD = eventType<readonly PropsVo[]>('REPORT_GET_AWARD');
  static readonly REPORT_ADDED = eventType('REPORT_ADDED');
  /** Claim the current kill achievement. */
  static readonly REQ_GET_KILL_ACHIEVE_AWARD = eventType('REQ_GET_KILL_ACHIEVE_AWARD');

  /** The lane battle that is being watched. */
  fightVo: FightVo | undefined;
  /** How many cities the player's guild holds, and how many it has declared war on. */
  territoryCount = 0;
  declareTimes = 0;
  declareList: readonly Declaration[] = [];
  /** The player's armies by city. */
  playerArmyInfo: ReadonlyMap<number, PlayerArmies> = new Map();
  /** The kill achievement that he works towards. */
  achieveId = 0;
  killNum = 0;
  killRank = 0;

  private readonly reportsById = new Map<number, CountryWarReportVo>();
  private gGiveUpTimes = 0;
  private generalStates: ReadonlyMap<number, LaneGeneralStateVo> = new Map();
  private cityLimits: ReadonlyMap<number, Record<CityType, number>> = new Map();
  private achievements: ReadonlyMap<number, KillAchievement> = new Map();
  private rankBoxes: readonly KillRankBox[] = [];

  static getInstance(): CountryWarManager {
    return singleton(CountryWarManager);
  }

  /** How many cities the guild may still give up. */
  get giveUpTimes(): number {
    return this.gGiveUpTimes;
  }

  set giveUpTimes(value: number) {
    if (value === this.gGiveUpTimes) return;
    this.gGiveUpTimes = value;
    this.emit(CountryWarManager.GIVE_UP_TIMES_CHANGE);
  }

  parseCityLimits(table: unknown): void {
    const rows = readTable(table, { gate: raw.number, county: raw.number, capital: raw.number });
    this.cityLimits = new Map(
      [...rows].map(([level, { gate, county, capital }]) => [
        level,
        { [CityType.GATE]: gate, [CityType.COUNTY_EAT]: county, [CityType.CAPITAL]: capital },
      ]),
    );
  }

  parseKillAchievements(table: unknown): void {
    this.achievements = readTable(table, { amount: raw.number, award: readAwards });
  }

  parseKillBoxes(table: unknown): void {
    const shape = { min_rank: raw.number, max_rank: raw.number, award: readAwards };
    this.rankBoxes = [...readTable(table, shape).values()];
  }

  /** How many cities a guild of that level may hold. */
  getCanHaveCityTotalCount(guildLevel: number): number {
    return Object.values(this.cityLimits.get(guildLevel) ?? {}).reduce((sum, count) => sum + count, 0);
  }

  getCanHaveCityCount(guildLevel: number, cityType: CityType): number {
    return this.cityLimits.get(guildLevel)?.[cityType] ?? 0;
  }

  get generalStateList(): readonly LaneGeneralStateVo[] {
    return [...this.generalStates.values()];
  }

  parseGeneralStates(list: readonly CountryWarGeneralSocketVo[]): void {
    this.generalStates = new Map(list.map((record) => [record.generalId, new LaneGeneralStateVo(record)]));
    this.emit(CountryWarManager.COUNTRY_WAR_GENERAL_LIST_STATE);
  }

  /** Nothing for a general who takes no part. */
  getGeneralStateVo(generalId: number): WarGeneralStateVo | undefined {
    return this.generalStates.get(generalId);
  }

  getGeneralStateVoByCityid(cityId: number): LaneGeneralStateVo[] {
    return this.generalStateList.filter((general) => general.cityId === cityId);
  }

  parsePlayerArmies(list: readonly PlayerArmyInfoSocketVo[]): void {
    this.playerArmyInfo = new Map(
      list.map(({ cityId, armySide, dieNum, armyList }) => [
        cityId.value,
        {
          side: armySide.value,
          dieNum: dieNum.value,
          armyList: armyList.map((army) => Object.assign(army, { cityId: cityId.value })),
        },
      ]),
    );
    this.emit(CountryWarManager.GET_PLAYER_ARMY_INFO);
  }

  /** The player's battles by report id, the newest last. */
  get reports(): ReadonlyMap<number, CountryWarReportVo> {
    return this.reportsById;
  }

  addReport(report: CountryWarReportVo): void {
    this.reportsById.set(this.reportsById.size + 1, report);
    this.emit(CountryWarManager.REPORT_ADDED);
  }

  /** Marks these reports as claimed and tells, by item, what they held together. */
  getReportAward(ids: readonly number[]): void {
    const totals = new Map<number, number>();
    for (const report of ids.flatMap((id) => this.reportsById.get(id) ?? [])) {
      report.claim();
      for (const { tid, count } of report.awardList) totals.set(tid, (totals.get(tid) ?? 0) + count);
    }
    const items = [...totals].sort(([a], [b]) => a - b).map(([tid, count]) => new PropsVo(tid, count));
    if (items.length > 0) this.emit(CountryWarManager.REPORT_GET_AWARD, items);
  }

  /** Whether a report holds items that the player has not claimed. */
  checkReportAward(): boolean {
    return [...this.reportsById.values()].some(({ isGet, awardList }) => isGet === 0 && awardList.length > 0);
  }

  parseMsgKillAchieveAward({ achieveId, killNum, killRank }: M_COUNTRY_WAR_KILL_INFO): void {
    this.achieveId = achieveId.value;
    this.killNum = killNum;
    this.killRank = killRank.value;
    this.emit(CountryWarManager.KILL_INFO_CHANGE);
  }

  /** The player has the kills that the current achievement needs. */
  get hasKillAward(): boolean {
    const next = this.getAchieveAwardVoByIndex(this.achieveId);
    return next !== undefined && this.killNum >= next.amount;
  }

  /** Nothing past the last achievement. */
  getAchieveAwardVoByIndex(achieveId: number): KillAchievement | undefined {
    return this.achievements.get(achieveId);
  }

  getKillRankBoxPropVoByRank(rank: number): PropsVo[] {
    const box = this.rankBoxes.find(({ min_rank, max_rank }) => rank >= min_rank && rank <= max_rank);
    return AwardUtil.toItems(box?.award ?? []);
  }
}
