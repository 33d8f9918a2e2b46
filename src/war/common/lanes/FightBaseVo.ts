import { clock, Emitter, eventType } from '#engine';
import {
  type BattleSide,
  type CountryWarResultSocketVo,
  type CountryWarWaitSocketVo,
  type M_COUNTRY_WAR_ARMY_RESULT,
  type M_COUNTRY_WAR_ARMY_UPDATE,
  type M_COUNTRY_WAR_BATTLE_FIELD,
  NOBODY,
} from '#protocol';
import { CountryWarManager } from '../../country/CountryWarManager';
import type { CityVo } from '../../country/cities/CityVo';
import { FightArmyVo } from './FightArmyVo';

/** Both wars send the same but for the width of the city's id. */
interface OfCity {
  cityId: { value: number };
}
type Counts = 'attNum' | 'defNum' | 'npcNum';
export type FieldMessage = OfCity &
  Pick<M_COUNTRY_WAR_BATTLE_FIELD, 'guildId' | 'guildName' | 'armyList' | 'waitList' | Counts>;
export type ArmyUpdateMessage = OfCity &
  Pick<M_COUNTRY_WAR_ARMY_UPDATE, 'updateList' | 'delList' | 'waitList' | Counts>;
export type ArmyResultMessage = OfCity & Pick<M_COUNTRY_WAR_ARMY_RESULT, 'armyList'>;

/** From the message of a blow until the hit points fall. */
const BLOW_MS = 400;

/** The lanes of one city as the server tells them. It computes nothing of the battle. */
export class FightBaseVo extends Emitter {
  static readonly WAIT_COUNT_CHANGE = eventType('WAIT_COUNT_CHANGE');
  static readonly ADD_ARMY = eventType<FightArmyVo>('ADD_ARMY');
  /** An army has left alive; carries its id. */
  static readonly DEL_ARMY = eventType<number>('DEL_ARMY');
  /** `hp` is negative. */
  static readonly HURT = eventType<{ id: number; hp: number }>('HURT');
  static readonly ATT_COUNT_CHANGE = eventType('ATT_COUNT_CHANGE');
  static readonly DEF_COUNT_CHANGE = eventType('DEF_COUNT_CHANGE');
  static readonly NPC_COUNT_CHANGE = eventType('NPC_COUNT_CHANGE');

  cityId = 0;
  /** The guild that holds the city; "0" for none. */
  ownerId = NOBODY;
  ownerName = '';
  readonly armyDic = new Map<number, FightArmyVo>();
  /** How many armies queue at the end of a lane, by side and lane. */
  private waitDic = new Map<string, number>();
  private gAttCount = 0;
  private gDefCount = 0;
  private gNpcCount = 0;

  /** The city of the country war with this id; the royal battle reads it too. */
  get cityVo(): CityVo | undefined {
    return CountryWarManager.getInstance().getCityVo(this.cityId);
  }

  /** In order of arrival. */
  get armyList(): readonly FightArmyVo[] {
    return [...this.armyDic.values()];
  }

  /** The armies on the lanes and in the queues. */
  get attCount(): number {
    return this.gAttCount;
  }

  set attCount(value: number) {
    if (value === this.gAttCount) return;
    this.gAttCount = value;
    this.emit(FightBaseVo.ATT_COUNT_CHANGE);
  }

  get defCount(): number {
    return this.gDefCount;
  }

  set defCount(value: number) {
    if (value === this.gDefCount) return;
    this.gDefCount = value;
    this.emit(FightBaseVo.DEF_COUNT_CHANGE);
  }

  /** The guards left. */
  get npcCount(): number {
    return this.gNpcCount;
  }

  set npcCount(value: number) {
    if (value === this.gNpcCount) return;
    this.gNpcCount = value;
    this.emit(FightBaseVo.NPC_COUNT_CHANGE);
  }

  getWaitCount(side: BattleSide, row: number): number {
    return this.waitDic.get(`${side}/${row}`) ?? 0;
  }

  /** For a field that is fetched anew: the next message then brings only those who still live. */
  forgetArmies(): void {
    this.armyDic.clear();
  }

  setData(message: FieldMessage): void {
    this.cityId = message.cityId.value;
    this.ownerId = message.guildId.toString();
    this.ownerName = message.guildName;
    this.setCounts(message);
    for (const info of message.armyList) this.fill(info);
    this.waitDic = new Map();
    this.setWaits(message.waitList);
  }

  armyUpdate(message: ArmyUpdateMessage): void {
    for (const info of message.updateList) {
      const isNew = !this.armyDic.has(info.armyId.value);
      const army = this.fill(info);
      if (isNew) this.emit(FightBaseVo.ADD_ARMY, army);
    }
    for (const { value: id } of message.delList) {
      if (this.armyDic.delete(id)) this.emit(FightBaseVo.DEL_ARMY, id);
    }
    this.setWaits(message.waitList);
    this.setCounts(message);
  }

  resultUpdate({ armyList }: ArmyResultMessage): void {
    for (const result of armyList) {
      const army = this.armyDic.get(result.armyId.value);
      if (army) this.strike(army, result);
    }
  }

  /** A defender stands right before the attacker. */
  getAttArmyIsFight({ row, cell }: FightArmyVo): boolean {
    return this.armyList.some((other) => !other.isAttack && other.row === row && other.cell === cell + 1);
  }

  /** The dead leave at once, while the view still shows how they fall. */
  private strike(army: FightArmyVo, { armyHp, isDie }: CountryWarResultSocketVo): void {
    const hasDied = isDie.value !== 0;
    const hurt = hasDied ? Math.max(army.hp, armyHp) : armyHp;
    this.emit(FightBaseVo.HURT, { id: army.id, hp: -hurt });
    if (hasDied) this.armyDic.delete(army.id);
    clock.setTimeout(() => {
      army.hp = hasDied ? 0 : Math.max(army.hp - armyHp, 0);
    }, BLOW_MS);
  }

  private fill(info: FieldMessage['armyList'][number]): FightArmyVo {
    const id = info.armyId.value;
    const army = this.armyDic.get(id) ?? new FightArmyVo();
    army.setData(info);
    this.armyDic.set(id, army);
    return army;
  }

  private setWaits(waits: readonly CountryWarWaitSocketVo[]): void {
    for (const { side, row, count } of waits) this.waitDic.set(`${side.value}/${row.value}`, count.value);
    this.emit(FightBaseVo.WAIT_COUNT_CHANGE);
  }

  private setCounts({ attNum, defNum, npcNum }: Pick<FieldMessage, Counts>): void {
    this.attCount = attNum.value;
    this.defCount = defNum.value;
    this.npcCount = npcNum.value;
  }
}
