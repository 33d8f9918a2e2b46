import { PrepFightDefenseManager } from '#battle/prebattle/kinds/formations/PrepFightDefenseManager';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { setIconDot } from '#core/app/setIconDot';
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { Emitter, eventType } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import type { PropsVo } from '#items/PropsVo';
import {
  DefenseRankType,
  DefenseStateType,
  type M_DEFENSE_PLAYER_INFO,
  type M_DEFENSE_RANK,
  type M_DEFENSE_START,
  type M_DEFENSE_TABLE_INFO,
  type PlayerTeamInfoSocketVo,
  ReceiveState,
} from '#protocol';
import { RankAwardVo } from '../common/map/RankAwardVo';
import { DefenseCityAwardConfigVo } from './DefenseCityAwardConfigVo';
import type { DefenseCityInfoVo } from './DefenseCityInfoVo';
import { DefenseCityVo } from './DefenseCityVo';
import { DefenseConst } from './DefenseConst';
import type { DefenseCountryRankVo } from './DefenseCountryRankVo';
import type { DefenseFormationInfoVo } from './DefenseFormationInfoVo';
import type { DefensePersonalRankVo } from './DefensePersonalRankVo';

const AWARD_ORDER = [ReceiveState.CanReceive, ReceiveState.UnReceive, ReceiveState.HasReceive];

/** The state of the city defense. Times are server seconds. */
export class DefenseManager extends Emitter {
  static readonly EVENT_DEFENSE_STATE_UPDATE = eventType('EVENT_DEFENSE_STATE_UPDATE');
  /** The player's teams and successful fights have come. */
  static readonly EVENT_PLAYER_INFO_UPDATE = eventType('EVENT_PLAYER_INFO_UPDATE');
  static readonly EVENT_CENTER_CITY_UPDATE = eventType('EVENT_CENTER_CITY_UPDATE');
  /** The player has lost this city to another country. */
  static readonly EVENT_DEFENSE_CITY_BEATTACK = eventType<number>('EVENT_DEFENSE_CITY_BEATTACK');
  /** `showCityInfoVo` has changed. */
  static readonly EVENT_CITY_INFO_UPDATE = eventType('EVENT_CITY_INFO_UPDATE');
  static readonly UPDATE_DEFENSE_RANK_DATA = eventType('UPDATE_DEFENSE_RANK_DATA');
  /** This award tier was claimed. */
  static readonly UPDATE_DEFENSE_CITY_AWARD_PANEL = eventType<{ id: number }>('UPDATE_DEFENSE_CITY_AWARD_PANEL');

  actState: DefenseStateType = DefenseStateType.UnOpen;
  /** The end of that state. */
  endTime = 0;
  /** 1: the player may enter the map; else he may only guess. */
  isHadQualifications = 0;
  /** The player's. */
  country = 0;
  /** His successful fights. */
  succTimes = 0;
  /** The award tiers that he has claimed. */
  cityAwardIdList: number[] = [];
  /** A team that has just begun to rest; 0 for none. */
  showCdFormationId = 0;
  /** The check box of the entry panel. */
  isNoShowTis = false;
  /** The news of the event as marked-up lines, the oldest first. */
  logList: string[] = [];
  myCountryOccupyNum = 0;
  myDefeatNum = 0;

  /** They may be those of an event that has ended unseen. */
  private doubtsClaimed = false;
  private gShowCityInfoVo: DefenseCityInfoVo | undefined;
  private cities: ReadonlyMap<number, DefenseCityVo> = new Map();
  private readonly teams = new Map<number, DefenseFormationInfoVo>();
  private cityAwards: DefenseCityAwardConfigVo[] = [];
  private rankAwards: readonly RankAwardVo[] = [];
  private personalRanks: readonly DefensePersonalRankVo[] = [];
  private countryRanks: readonly DefenseCountryRankVo[] = [];

  static getInstance(): DefenseManager {
    return singleton(DefenseManager);
  }

  /** The event runs, and the player has got so far. */
  get isOpen(): boolean {
    return (
      this.actState !== DefenseStateType.UnOpen &&
      FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_DEFENSE)
    );
  }

  /** For the countdown of the event's icon. */
  get lastSeconds(): number {
    return this.endTime;
  }

  /** What the open city panel shows; the panel clears it on closing, and so none while that is closed. */
  get showCityInfoVo(): DefenseCityInfoVo | undefined {
    return this.gShowCityInfoVo;
  }

  set showCityInfoVo(value: DefenseCityInfoVo | undefined) {
    this.gShowCityInfoVo = value;
    this.emit(DefenseManager.EVENT_CITY_INFO_UPDATE);
  }

  get cityDic(): ReadonlyMap<number, DefenseCityVo> {
    return this.cities;
  }

  get centerCityVo(): DefenseCityVo | undefined {
    return this.getCityVo(DefenseConst.CENTER_CITY_ID);
  }

  /** The player's country has the centre, and with it a bonus and the names of all defenders. */
  get holdsCenter(): boolean {
    return this.country !== 0 && this.centerCityVo?.country === this.country;
  }

  /** What can be claimed comes first, what has been claimed last. */
  get cityAwardConfigList(): readonly DefenseCityAwardConfigVo[] {
    const placeOf = ({ state }: DefenseCityAwardConfigVo) => AWARD_ORDER.indexOf(state);
    return this.cityAwards.sort((a, b) => placeOf(a) - placeOf(b) || a.targetTimes - b.targetTimes);
  }

  get hasCityAward(): boolean {
    return this.cityAwards.some(({ state }) => state === ReceiveState.CanReceive);
  }

  /** 0 while he is not ranked. */
  get myPersonalRank(): number {
    const { playerID } = RoleManager.getInstance().roleInfo;
    return this.personalRanks.find(({ playerId }) => playerId === playerID)?.rank ?? 0;
  }

  get myCountryRank(): number {
    return this.countryRanks.find(({ country }) => country === this.country)?.rank ?? 0;
  }

  parseCityConfig(table: unknown): void {
    this.cities = mapTable(table, (id, row) => new DefenseCityVo().parseConfigData(id, row));
  }

  parseCityAwards(table: unknown): void {
    this.cityAwards = [
      ...mapTable(table, (id, row) => new DefenseCityAwardConfigVo().parseConfigData(id, row)).values(),
    ];
  }

  parseRankAwards(table: unknown): void {
    this.rankAwards = [...mapTable(table, (id, row) => new RankAwardVo().parseConfigData(id, row)).values()];
  }

  getCityVo(cityId: number): DefenseCityVo | undefined {
    return this.cities.get(cityId);
  }

  getCityListByCountry(country: number): DefenseCityVo[] {
    return [...this.cities.values()].filter((city) => city.country === country);
  }

  getFormationInfo(teamId: number): DefenseFormationInfoVo | undefined {
    return this.teams.get(teamId);
  }

  /** The team that holds the general. */
  getGeneralStateById(generalId: number): DefenseFormationInfoVo | undefined {
    return [...this.teams.values()].find((team) => team.generalList.includes(generalId));
  }

  getRankList(type: typeof DefenseRankType.Country): readonly DefenseCountryRankVo[];
  getRankList(type: typeof DefenseRankType.Personal): readonly DefensePersonalRankVo[];
  getRankList(type: DefenseRankType): readonly DefenseCountryRankVo[] | readonly DefensePersonalRankVo[] {
    return type === DefenseRankType.Country ? this.countryRanks : this.personalRanks;
  }

  /** What a place of a ranking brings; nothing where the table has no tier for it. */
  getRankBoxPropVo(type: DefenseRankType, rank: number): readonly PropsVo[] {
    return this.rankAwards.find((band) => band.type === type && band.contains(rank))?.awardList ?? [];
  }

  clearLogList(): void {
    this.logList = [];
  }

  /** Puts the server's teams into the army selection. */
  updateFormationData(): void {
    PrepFightDefenseManager.getInstance().setFormations(this.teams.values());
  }

  parseDefenseStartMsg({ state, endTime, isHadQualifications }: M_DEFENSE_START): void {
    const startsAfresh = state.value !== this.actState && state.value !== DefenseStateType.Start;
    this.actState = state.value as DefenseStateType;
    this.endTime = endTime;
    this.isHadQualifications = isHadQualifications.value;
    if (startsAfresh) {
      // The next event's awards are to be earned anew, also when the end of this one was missed or news followed it.
      this.succTimes = 0;
      this.cityAwardIdList = [];
      this.checkCityAwardBubble();
    }
    this.emit(DefenseManager.EVENT_DEFENSE_STATE_UPDATE);
  }

  /** After a lost connection: what the server tells next of the claimed tiers takes the place of what is known. */
  doubtClaimed(): void {
    this.doubtsClaimed = true;
  }

  parseDefenseTabelInfoMsg({ defenseCityList }: M_DEFENSE_TABLE_INFO): void {
    const { playerID } = RoleManager.getInstance().roleInfo;
    for (const info of defenseCityList) {
      const city = this.getCityVo(info.cityId.value);
      if (!city) continue;
      const isCenter = city === this.centerCityVo;
      const shownId = this.showCityInfoVo?.cityId;
      if (shownId !== undefined && (isCenter || shownId === city.cityId)) {
        GameDispatcher.getInstance().emit(EventName.SEND_DEFENSE_CITY_INFO, shownId);
      }
      const wasMine = city.playerId === playerID;
      city.setData(info);
      if (wasMine && city.playerId !== playerID && city.country !== this.country) {
        this.emit(DefenseManager.EVENT_DEFENSE_CITY_BEATTACK, city.cityId);
      }
      if (isCenter) this.emit(DefenseManager.EVENT_CENTER_CITY_UPDATE);
    }
  }

  parseDefensePlayerInfoMsg(message: M_DEFENSE_PLAYER_INFO): void {
    this.succTimes = message.fightSuccTimes.value;
    this.country = message.country.value;
    if (this.doubtsClaimed) this.cityAwardIdList = [];
    this.doubtsClaimed = false;
    for (const id of message.hadGainFightSucc) this.addClaimed(id.value);
    for (const team of message.defenseTeamList) this.storeTeam(team);
    this.updateFormationData();
    this.emit(DefenseManager.EVENT_PLAYER_INFO_UPDATE);
    this.checkCityAwardBubble();
  }

  updateRankDataHandler({ myOccupyNums, mySuccTime, playerRankList, countryRankList }: M_DEFENSE_RANK): void {
    this.myCountryOccupyNum = myOccupyNums.value;
    this.myDefeatNum = mySuccTime.value;
    const role = RoleManager.getInstance();
    this.personalRanks = playerRankList.map(({ rank, playerId, country, gameId, succTime, playerName }) => ({
      rank: rank.value,
      playerId: playerId.toString(),
      country: country.value,
      gameId,
      defeatNum: succTime.value,
      playerName: role.getSerPlayerName(playerName, gameId),
    }));
    this.countryRanks = countryRankList.map(({ rank, occupyNum, country }) => ({
      rank: rank.value,
      occupyNum: occupyNum.value,
      country: country.value,
    }));
    this.emit(DefenseManager.UPDATE_DEFENSE_RANK_DATA);
  }

  updateCityAwardHandler(id: number): void {
    this.addClaimed(id);
    this.emit(DefenseManager.UPDATE_DEFENSE_CITY_AWARD_PANEL, { id });
    this.checkCityAwardBubble();
  }

  private addClaimed(id: number): void {
    if (!this.cityAwardIdList.includes(id)) this.cityAwardIdList.push(id);
  }

  private storeTeam({ id, counsellor, generalList, state, canFightTime }: PlayerTeamInfoSocketVo): void {
    const teamId = id.value;
    if (this.teams.get(teamId)?.canFightTime === 0 && canFightTime > 0) this.showCdFormationId = teamId;
    this.teams.set(teamId, {
      id: teamId,
      counsellor,
      generalList: [...generalList],
      cityId: state.value,
      canFightTime,
    });
  }

  private checkCityAwardBubble(): void {
    setIconDot({ defenseId: ActivityIconConst.ICON_DEFENSE_CITY_AWARD }, this.hasCityAward);
  }
}
