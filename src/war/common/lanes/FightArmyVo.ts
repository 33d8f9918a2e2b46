import { log } from '#core/lib/log';
import { Emitter, eventType } from '#engine';
import { BattleSide, type CountryWarArmySocketVo, NOBODY } from '#protocol';

/** An army on the lanes. */
export class FightArmyVo extends Emitter {
  static readonly HP_CHANGE = eventType('HP_CHANGE');
  /** Carries the cell that it has left. */
  static readonly CELL_CHANGE = eventType<number>('CELL_CHANGE');

  id = 0;
  isAttack = false;
  /** Templates; the first is the leader whom the field shows. */
  masterList: readonly number[] = [];
  playerId = NOBODY;
  playerName = '';
  /** "0" for none. */
  guildId = NOBODY;
  guildName = '';
  /** The lane, from 1, the farthest. */
  row = 0;
  maxHp = 0;
  power = 0;
  private gCell = 0;
  private gHp: number | undefined;

  /** 1 to 8, from the attackers' end. */
  get cell(): number {
    return this.gCell;
  }

  set cell(value: number) {
    if (value === this.gCell) return;
    const left = this.gCell;
    this.gCell = value;
    this.emit(FightArmyVo.CELL_CHANGE, left);
  }

  get hp(): number {
    return this.gHp ?? 0;
  }

  set hp(value: number) {
    if (value === this.gHp) return;
    this.gHp = value;
    this.emit(FightArmyVo.HP_CHANGE);
  }

  get isDead(): boolean {
    return this.hp <= 0;
  }

  /** After the first message only blows change the hit points. */
  setData(info: CountryWarArmySocketVo): void {
    this.id = info.armyId.value;
    this.isAttack = info.armySide.value === BattleSide.ATTACK;
    this.masterList = [...info.generalList];
    this.playerId = info.playerId.toString();
    this.playerName = info.playerName;
    this.row = info.armyRow.value;
    if (this.gHp === undefined) this.hp = info.armyHp;
    this.power = info.armyPower;
    this.maxHp = info.armyHpMax;
    this.cell = info.armyCell.value;
    this.guildId = info.guildId.toString();
    this.guildName = info.guildName;
    if (this.hp < 0) log.warn(`Army ${this.id} has ${this.hp} hit points`);
  }
}
