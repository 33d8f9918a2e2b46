import { type RowOf, raw } from '#core/config/raw';
import { mapTable, readTable } from '#core/config/readTable';
import { log } from '#core/lib/log';
import { singleton } from '#core/lib/singleton';
import { readAwards } from '#core/role/AwardPackageVo';
import { Emitter, eventType } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import {
  type CountryWarGeneralSocketVo,
  type M_WAR_PALACE_BASE,
  type PalaceCitySocketVo,
  type PalaceObSocketVo,
  RoyalBattleState,
} from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { LaneGeneralStateVo } from '../common/LaneGeneralStateVo';
import type { WarGeneralStateVo } from '../common/WarGeneralStateVo';
import { RoyalBattleCityVo } from './battle/RoyalBattleCityVo';
import type { RoyalBattleFightVo } from './battle/RoyalBattleFightVo';

const { READY, GATHERING, ROUNDS } = RoyalBattleState;
const OPEN_STATES: readonly number[] = [READY, GATHERING, ROUNDS];
const NO_STATE = -1;
const AWARD_SHAPE = { min_rank: raw.number, max_rank: raw.number, award: readAwards };

/** The state of the royal battle. Times are server seconds. */
export class RoyalBattleManager extends Emitter {
  /** The holders or the guards of the cities have changed. */
  static readonly EVENT_BATTLE_DATA_UPDATE = eventType('EVENT_BATTLE_DATA_UPDATE');
  static readonly EVENT_ROUND_STATE_UPDATE = eventType('EVENT_ROUND_STATE_UPDATE');
  /** The player's observer seat, or the number of those who sit with him, has changed. */
  static readonly EVENT_OB_UPDATE = eventType('EVENT_OB_UPDATE');
  /** The states of the player's generals have been refreshed. */
  static readonly ROYAL_BATTLE_GENERAL_LIST_STATE = eventType('ROYAL_BATTLE_GENERAL_LIST_STATE');

  /** A `RoyalBattleState`; any other value before the first word of the server, and when it is over. */
  state: number = NO_STATE;
  /** The end of the state `READY`. */
  nextTime = 0;
  /** From 1. */
  round = 0;
  /** 0 while a round is being prepared, 1 while it is fought. */
  roundState = 0;
  /** The end of the round state. */
  roundTime = 0;
  /** How many sit in each observer seat, by its id. */
  seats: ReadonlyMap<number, number> = new Map();
  /** The lane battle that is being watched. */
  fightVo: RoyalBattleFightVo | undefined;

  private gObId = 0;
  private preAwardRows: readonly RowOf<typeof AWARD_SHAPE>[] = [];
  private awardRows: readonly RowOf<typeof AWARD_SHAPE>[] = [];
  private cities: ReadonlyMap<number, RoyalBattleCityVo> = new Map();
  private generalStates: ReadonlyMap<number, LaneGeneralStateVo> = new Map();

  static getInstance(): RoyalBattleManager {
    return singleton(RoyalBattleManager);
  }

  /** The player's observer seat: 0 for none, 100 the VIP seat. */
  get obId(): number {
    return this.gObId;
  }

  set obId(value: number) {
    this.gObId = value;
    this.emit(RoyalBattleManager.EVENT_OB_UPDATE);
  }

  get isOpen(): boolean {
    return OPEN_STATES.includes(this.state);
  }

  get cityVoList(): readonly RoyalBattleCityVo[] {
    return [...this.cities.values()];
  }

  get generalStateList(): readonly LaneGeneralStateVo[] {
    return [...this.generalStates.values()];
  }

  parseCityConfig(table: unknown): void {
    this.cities = mapTable(table, (id, row) => new RoyalBattleCityVo().parseConfigData(id, row));
  }

  parsePreAwards(table: unknown): void {
    this.preAwardRows = [...readTable(table, AWARD_SHAPE).values()];
  }

  parseAwards(table: unknown): void {
    this.awardRows = [...readTable(table, AWARD_SHAPE).values()];
  }

  /** What the places of the ready ranking bring. */
  get preAwards(): { min_rank: number; max_rank: number; award_list: PropsVo[] }[] {
    return this.preAwardRows.map(({ award, ...places }) => ({ ...places, award_list: AwardUtil.toItems(award) }));
  }

  /** What a place of the palace ranking brings. */
  getRankAward(rank: number): PropsVo[] {
    const row = this.awardRows.find(({ min_rank, max_rank }) => rank >= min_rank && rank <= max_rank);
    return AwardUtil.toItems(row?.award ?? []);
  }

  parseBase({ state, time, round, roundState, roundTime }: M_WAR_PALACE_BASE): void {
    this.state = state.value;
    this.nextTime = time;
    this.round = round.value;
    this.roundState = roundState.value;
    this.roundTime = roundTime;
    this.emit(RoyalBattleManager.EVENT_ROUND_STATE_UPDATE);
  }

  parseSeats(list: readonly PalaceObSocketVo[]): void {
    this.seats = new Map(list.map(({ obId, obNum }) => [obId.value, obNum.value]));
    this.emit(RoyalBattleManager.EVENT_OB_UPDATE);
  }

  /** A city that the table lacks is left out. */
  updateCities(list: readonly PalaceCitySocketVo[]): void {
    for (const info of list) {
      const city = this.getCityVo(info.cityId.value);
      if (city) city.setData(info);
      else log.warn(`The royal battle has no city ${info.cityId.value}`);
    }
    this.emit(RoyalBattleManager.EVENT_BATTLE_DATA_UPDATE);
  }

  getCityVo(cityId: number): RoyalBattleCityVo | undefined {
    return this.cities.get(cityId);
  }

  /** The player's guild holds one of the cities. */
  isOwnCity(): boolean {
    return this.cityVoList.some(({ cityId }) => this.isOwner(cityId));
  }

  isOwner(cityId: number): boolean {
    return this.getCityVo(cityId)?.guildId === GuildManager.getInstance().guildId;
  }

  /** The city is linked to one that the player's guild holds. */
  isLink(cityId: number): boolean {
    return this.getCityVo(cityId)?.neighborCity.some((id) => this.isOwner(id)) ?? false;
  }

  parseGeneralStates(list: readonly CountryWarGeneralSocketVo[]): void {
    this.generalStates = new Map(list.map((record) => [record.generalId, new LaneGeneralStateVo(record)]));
    this.emit(RoyalBattleManager.ROYAL_BATTLE_GENERAL_LIST_STATE);
  }

  /** Its `cityId` is 0 while the general stands in no city. */
  getGeneralStateVo(generalId: number): WarGeneralStateVo | undefined {
    return this.generalStates.get(generalId);
  }
}
