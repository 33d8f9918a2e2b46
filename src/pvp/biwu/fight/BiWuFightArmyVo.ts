import { clock, Emitter, eventType } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';

const HP_PER_LEVEL = 2500;
const ATTACK_GAP_MS = 1000;
/** The least share of the full hit points that an exchange costs; chance at most doubles it. */
const HURT = { winner: 0.3, loser: 0.5 };

/** A general in his row. Without one the army has no hit points, and so has fallen. */
export class BiWuFightArmyVo extends Emitter {
  static readonly HP_CHANGE = eventType('HP_CHANGE');

  maxHp = 0;
  /** The verdict of the row, which the server has given. */
  isWin = false;
  /** It takes part in the exchanges. */
  isFight = false;
  /** When it was last hurt, on the engine's clock. */
  lastAttackTime = 0;
  private currentHp = 0;
  private general: MasterVo | undefined;

  constructor(
    readonly playerId: string,
    readonly isAttack: boolean,
    /** From 1. */
    readonly row: number,
  ) {
    super();
  }

  get id(): string {
    return `${this.playerId}_${this.masterId}`;
  }

  get masterVo(): MasterVo | undefined {
    return this.general;
  }

  set masterVo(general: MasterVo | undefined) {
    this.general = general;
    this.maxHp = general ? Math.max(HP_PER_LEVEL * general.level, 1) : 0;
    this.hp = this.maxHp;
  }

  /** 0 for none. A written id is looked up among the player's own generals. */
  get masterId(): number {
    return this.general?.id ?? 0;
  }

  set masterId(id: number) {
    this.masterVo = MasterManager.getInstance().getMasterVoById(id);
  }

  get hp(): number {
    return this.currentHp;
  }

  set hp(value: number) {
    if (value === this.currentHp) return;
    this.currentHp = value;
    this.emit(BiWuFightArmyVo.HP_CHANGE);
  }

  get isDead(): boolean {
    return this.hp <= 0;
  }

  get canAttack(): boolean {
    return this.isFight && !this.isDead && clock.now - this.lastAttackTime > ATTACK_GAP_MS;
  }

  /** A fresh draw of what the next exchange costs. It only plays the verdict out: a winner survives, a loser falls. */
  get randomHurt(): number {
    const { maxHp, hp, isWin } = this;
    const share = isWin ? HURT.winner : HURT.loser;
    const hurt = Math.floor(maxHp * share * (1 + Math.random()));
    if (isWin) return hurt < hp ? hurt : Math.floor(hp * (0.3 + 0.7 * Math.random()));
    // At least 1, or a general of level 0 would never fall.
    return Math.min(Math.max(hurt, 1), hp);
  }
}
