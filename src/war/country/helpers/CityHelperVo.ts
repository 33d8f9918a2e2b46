import { GameManager } from '#core/app/GameManager';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { Emitter, eventType } from '#engine';
import { CityHelperTipsType, CityType, NOBODY, type WarJbCitySocketVo } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { CountryWarManager } from '../CountryWarManager';
import type { CityConfigVo } from '../cities/CityConfigVo';
import { CityHelperShowType } from './CityHelperShowType';

const { FIGHT, DECLARE, NPC_FIGHT } = CityHelperTipsType;

/** A city in which the player's guild is involved, and why. */
export class CityHelperVo extends Emitter {
  static readonly NPC_NUM_CHANGE = eventType('NPC_NUM_CHANGE');

  /** One or more of `CityHelperTipsType`, the highest first. */
  type: readonly number[] = [];
  cityId = 0;
  /** The server second from which the countdown to the battle runs. */
  time = 0;
  aliveNum = 0;
  dieNum = 0;
  /** The player's side defends the city. */
  isDef = false;
  ownerName = '';
  declareGuildName = '';
  /** "0" while nobody holds the city. */
  ownerId = NOBODY;
  /** The game's own force that attacks it. */
  npcName = '';
  private gNpcNum = 0;

  /** How many of that force stand. The server tells it apart from the rest. */
  get npcNum(): number {
    return this.gNpcNum;
  }

  set npcNum(value: number) {
    if (value === this.gNpcNum) return;
    this.gNpcNum = value;
    this.emit(CityHelperVo.NPC_NUM_CHANGE);
  }

  get cityVo(): CityConfigVo | undefined {
    return CountryWarManager.getInstance().getCityConfigVo(this.cityId);
  }

  get isDeclareState(): boolean {
    return this.type.includes(DECLARE);
  }

  get isNpcAttack(): boolean {
    return this.type.includes(NPC_FIGHT);
  }

  /** Nothing but an attack of the game's own forces: that has a list of its own. */
  get isOnlyNpcAttack(): boolean {
    return this.isNpcAttack && this.type.length === 1;
  }

  /** The seconds left before the battle. */
  get oddFightTime(): number {
    const wait = SysParamManager.numberOf(SysParamConst.COUNTRY_WAR_NOTICE);
    return Math.max(this.time + wait - GameManager.getInstance().clientTime, 0);
  }

  get showType(): CityHelperShowType {
    const isFight = this.type.includes(FIGHT);
    const isOwn = GuildManager.getInstance().isOwn(this.ownerId);
    if (isFight && this.cityVo?.cityType !== CityType.CAPITAL && !isOwn) return CityHelperShowType.SELF;
    return this.isDef && (isFight || this.isDeclareState) ? CityHelperShowType.DEF : CityHelperShowType.ATT;
  }

  update(record: WarJbCitySocketVo): this {
    this.type = record.state.map(({ value }) => value).sort((a, b) => b - a);
    this.cityId = record.cityId.value;
    this.time = record.time;
    this.aliveNum = record.aliveNum.value;
    this.dieNum = record.dieNum.value;
    this.isDef = record.isDef.value === 1;
    this.ownerName = record.ownerName;
    this.declareGuildName = record.declareName;
    this.ownerId = record.ownerId.toString();
    this.npcName = record.strikeName;
    return this;
  }
}
