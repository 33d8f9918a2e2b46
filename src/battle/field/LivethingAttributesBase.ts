import { Emitter, eventType } from '#engine';
import { AttConst } from '../AttConst';
import { AttDicVo } from './AttDicVo';

/** The keys that `setAtt` writes through a property, so that its own rules and event apply. */
const PROPERTIES = new Map([
  [AttConst.ATTR_HP_NOW as number, 'hp'],
  [AttConst.ATTR_HP_MAX, 'hpMax'],
  [AttConst.ATTR_MP_NOW, 'mp'],
  [AttConst.ATTR_MP_MAX, 'mpMax'],
  [AttConst.ATTR_SPEED, 'moveSpeed'],
  [AttConst.ATTR_SPEED_INC, 'moveSpeedInc'],
  [AttConst.ATTR_SPEED_DEC, 'moveSpeedDec'],
  [AttConst.ATTR_SHIELD, 'shield'],
  [AttConst.ATTR_SHIELD_MAX, 'shieldMax'],
  [AttConst.STATE_CAN_NOT_MOVE, 'stateCanNotMove'],
] as const);

/** Also makes 0 of what is not a number. */
const atLeastZero = (value: number) => Math.max(value || 0, 0);

export interface AttrChange {
  key: number;
  value: number;
  oldValue: number;
  dValue: number;
}

/** The half of `LivethingVo` that holds a unit's attributes, its hit points and shield among them. */
export abstract class LivethingAttributesBase extends Emitter {
  static readonly UPDATE_ATTR = eventType<AttrChange>('UPDATE_ATTR');
  static readonly HP_CHANGE = eventType('HP_CHANGE');
  /** The hit points changed and no hurt waits to be shown: bars redraw now. */
  static readonly SHOW_HP_CHANGE = eventType('SHOW_HP_CHANGE');
  static readonly HP_MAX_CHANGE = eventType('HP_MAX_CHANGE');
  static readonly MP_CHANGE = eventType('MP_CHANGE');
  static readonly MP_MAX_CHANGE = eventType('MP_MAX_CHANGE');
  /** The shield is about to fall by this much; the buffs that gave it share the loss. */
  static readonly SHIELD_LOSS = eventType<number>('SHIELD_LOSS');
  static readonly SHIELD_CHANGE = eventType('SHIELD_CHANGE');
  static readonly MOVE_SPEED_CHANGE = eventType('MOVE_SPEED_CHANGE');
  static readonly CAN_NOT_MOVE_STATE_CHANGE = eventType('CAN_NOT_MOVE_STATE_CHANGE');

  protected readonly attributes = new AttDicVo();
  protected dead = false;
  /** Applied, but their numbers have not flown yet. */
  private readonly waitingHurts: object[] = [];

  /** True for good from the moment the hit points reached 0. */
  get isDead(): boolean {
    return this.dead;
  }

  get hp(): number {
    return this.getAtt(AttConst.ATTR_HP_NOW);
  }

  /** Of a loss only what exceeds the shield is taken, but the shield stays: `takeDamage` also spends it. */
  set hp(value: number) {
    const next = atLeastZero(value);
    this.setHpPastShield(next < this.hp ? Math.min(next + this.shield, this.hp) : next);
  }

  get hpMax(): number {
    return this.getAtt(AttConst.ATTR_HP_MAX);
  }

  set hpMax(value: number) {
    if (this.store(AttConst.ATTR_HP_MAX, value)) this.emit(LivethingAttributesBase.HP_MAX_CHANGE);
  }

  get mp(): number {
    return this.getAtt(AttConst.ATTR_MP_NOW);
  }

  set mp(value: number) {
    if (this.store(AttConst.ATTR_MP_NOW, value)) this.emit(LivethingAttributesBase.MP_CHANGE);
  }

  get mpMax(): number {
    return this.getAtt(AttConst.ATTR_MP_MAX);
  }

  set mpMax(value: number) {
    if (this.store(AttConst.ATTR_MP_MAX, value)) this.emit(LivethingAttributesBase.MP_MAX_CHANGE);
  }

  get shield(): number {
    return this.getAtt(AttConst.ATTR_SHIELD);
  }

  set shield(value: number) {
    if (value < this.shield) this.emit(LivethingAttributesBase.SHIELD_LOSS, this.shield - value);
    if (this.store(AttConst.ATTR_SHIELD, value)) this.emit(LivethingAttributesBase.SHIELD_CHANGE);
  }

  get shieldMax(): number {
    return this.getAtt(AttConst.ATTR_SHIELD_MAX);
  }

  set shieldMax(value: number) {
    this.store(AttConst.ATTR_SHIELD_MAX, value);
  }

  /** Pixels a second, before `moveSpeedInc` and `moveSpeedDec`. */
  get moveSpeed(): number {
    return this.getAtt(AttConst.ATTR_SPEED);
  }

  set moveSpeed(value: number) {
    this.storeSpeed(AttConst.ATTR_SPEED, value);
  }

  get moveSpeedInc(): number {
    return this.getAtt(AttConst.ATTR_SPEED_INC);
  }

  set moveSpeedInc(value: number) {
    this.storeSpeed(AttConst.ATTR_SPEED_INC, value);
  }

  get moveSpeedDec(): number {
    return this.getAtt(AttConst.ATTR_SPEED_DEC);
  }

  set moveSpeedDec(value: number) {
    this.storeSpeed(AttConst.ATTR_SPEED_DEC, value);
  }

  get stateCanNotMove(): number {
    return this.getAtt(AttConst.STATE_CAN_NOT_MOVE);
  }

  set stateCanNotMove(value: number) {
    if (this.store(AttConst.STATE_CAN_NOT_MOVE, value)) this.emit(LivethingAttributesBase.CAN_NOT_MOVE_STATE_CHANGE);
  }

  /** 0 for a key without a value. */
  getAtt(key: number): number {
    return this.attributes.getAtt(key);
  }

  /** Force, intellect or command with its increase. */
  getTotal(key: number): number {
    return this.attributes.getTotal(key);
  }

  /** Nothing is stored below 0. Without `convert` the key's property, its rules and its event are passed by. */
  setAtt(key: number, value: number, convert = true): void {
    if (!Number.isFinite(key)) return;
    const property = convert ? PROPERTIES.get(key) : undefined;
    if (property) this[property] = atLeastZero(value);
    else this.store(key, value);
  }

  /** For a change that is no blow, such as the end of a buff on the maximum. The dead stay as they are. */
  setHpPastShield(value: number): void {
    const next = atLeastZero(value);
    if (this.dead || next === this.hp) return;
    // Before the first event, so that no listener heals a fallen unit.
    this.dead = next === 0;
    this.store(AttConst.ATTR_HP_NOW, next);
    this.emit(LivethingAttributesBase.HP_CHANGE);
    if (this.waitingHurts.length === 0) this.emit(LivethingAttributesBase.SHOW_HP_CHANGE);
    if (next === 0) this.leaveBattle();
  }

  /** Lets the shield take a blow, and gives the part that goes on to the hit points. */
  spendShield(damage: number): number {
    const { shield } = this;
    if (shield <= 0 || damage <= 0) return damage;
    this.shield = shield - damage;
    return Math.max(damage - shield, 0);
  }

  /** A blow: first the shield, then the hit points. */
  takeDamage(damage: number): void {
    const rest = this.spendShield(damage);
    this.hp -= rest;
  }

  addDelayHurtHP(hurt: object): void {
    this.waitingHurts.push(hurt);
  }

  removeDelayHurtHP(hurt: object): void {
    const index = this.waitingHurts.indexOf(hurt);
    if (index < 0) return;
    this.waitingHurts.splice(index, 1);
    if (this.waitingHurts.length === 0) this.emit(LivethingAttributesBase.SHOW_HP_CHANGE);
  }

  /** Runs once, after the unit has died. */
  protected abstract leaveBattle(): void;

  private storeSpeed(key: number, value: number): void {
    if (this.store(key, value)) this.emit(LivethingAttributesBase.MOVE_SPEED_CHANGE);
  }

  /** False when the value was there already. */
  private store(key: number, raw: number): boolean {
    const value = atLeastZero(raw);
    const oldValue = this.getAtt(key);
    if (value === oldValue) return false;
    this.attributes.setAtt(key, value);
    this.emit(LivethingAttributesBase.UPDATE_ATTR, { key, value, oldValue, dValue: value - oldValue });
    return true;
  }
}
