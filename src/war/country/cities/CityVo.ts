import { CityMapManager } from '#city/cityMap/CityMapManager';
import { GameManager } from '#core/app/GameManager';
import { eventType } from '#engine';
import { CityType, type CountryWarBaseSocketVo, NOBODY } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { CityConfigVo } from './CityConfigVo';

/** What a city must know of the others and of its guild's marks. */
export interface CityAtlas {
  getCityVo(cityId: number): CityVo | undefined;
  isSigned(cityId: number): boolean;
}

const secondsTo = (time: number) => Math.max(time - GameManager.getInstance().clientTime, 0);

/** A city of the country war as the server last told it. Times are server seconds. */
export class CityVo extends CityConfigVo {
  static readonly OWNER_CHANGE = eventType('OWNER_CHANGE');
  static readonly STATE_CHANGE = eventType('STATE_CHANGE');
  static readonly PROTECT_TIME_CHANGE = eventType('PROTECT_TIME_CHANGE');
  static readonly READY_TO_FIGHT_TIME_CHANGE = eventType('READY_TO_FIGHT_TIME_CHANGE');
  static readonly END_TIME_CHANGE = eventType('END_TIME_CHANGE');
  /** `hasNeighborCity` may have changed. */
  static readonly UPDATE_NEIGHBOR_STATE = eventType('UPDATE_NEIGHBOR_STATE');

  /** The guild that holds it; "0" for none. */
  ownerId = NOBODY;
  ownerName = '';
  /** A `CityState`; nothing before the server has told it. */
  state: number | undefined;
  protectTime = 0;
  /** The end of the running battle; 0 for none. */
  endTime = 0;
  /** The start of the declared battle. */
  fightTime = 0;
  /** The guild that has declared war on it; "0" for none. */
  declareGuildId = NOBODY;
  declareGuildName = '';
  /** When its owner took it. */
  getTime = 0;
  /** An attack by the game's own force `strikeName`; 0 for none. */
  strikeTime = 0;
  strikeName = '';

  constructor(private readonly atlas: CityAtlas) {
    super();
  }

  get isMyCity(): boolean {
    return GuildManager.getInstance().isOwn(this.ownerId);
  }

  /** A capital that the player's guild neither holds nor has declared war on. */
  get isForeignCapital(): boolean {
    const isParty = this.isMyCity || GuildManager.getInstance().isOwn(this.declareGuildId);
    return this.cityType === CityType.CAPITAL && !isParty;
  }

  get isOpen(): boolean {
    return CityMapManager.getInstance().getCityIdIsPass(this.openCity);
  }

  get isProtectting(): boolean {
    return this.oddProtectTime > 0;
  }

  /** The seconds that its protection lasts. */
  get oddProtectTime(): number {
    return secondsTo(this.protectTime);
  }

  /** The seconds until the declared battle. */
  get oddFightTime(): number {
    return secondsTo(this.fightTime);
  }

  get oaddNpcReadyTime(): number {
    return secondsTo(this.strikeTime);
  }

  get isSign(): boolean {
    return this.atlas.isSigned(this.id);
  }

  /** The player's guild holds a city that is linked to it. */
  get hasNeighborCity(): boolean {
    return this.neighborCity.some((cityId) => this.atlas.getCityVo(cityId)?.isMyCity);
  }

  setData(info: CountryWarBaseSocketVo): void {
    const before = { ...this };
    this.ownerId = info.guildId.toString();
    this.ownerName = info.guildName;
    this.state = info.cityState.value;
    this.protectTime = info.protectTime;
    this.endTime = info.endTime;
    this.fightTime = info.fightTime;
    this.declareGuildId = info.declareGuild.toString();
    this.declareGuildName = info.declareName;
    this.getTime = info.winTime;
    this.strikeTime = info.strikeTime;
    this.strikeName = info.strikeName;
    if (before.ownerId !== this.ownerId || before.ownerName !== this.ownerName) this.emit(CityVo.OWNER_CHANGE);
    if (before.state !== this.state) this.emit(CityVo.STATE_CHANGE);
    if (before.protectTime !== this.protectTime) this.emit(CityVo.PROTECT_TIME_CHANGE);
    if (before.fightTime !== this.fightTime) this.emit(CityVo.READY_TO_FIGHT_TIME_CHANGE);
    if (before.endTime !== this.endTime) this.emit(CityVo.END_TIME_CHANGE);
  }
}
