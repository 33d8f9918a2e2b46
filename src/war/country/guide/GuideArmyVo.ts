import { clock } from '#engine';
import { BattleSide } from '#protocol';

/** A walk from cell to cell takes as long on the field. */
const STEP_MS = 2000;
const STRIKE_MS = 1500;
const GUILD_IDS: Readonly<Record<BattleSide, string>> = { [BattleSide.DEFENSE]: '1', [BattleSide.ATTACK]: '2' };

/** An army of the tutorial's battle. */
export class GuideArmyVo {
  readonly armyHpMax: number;
  /** Templates. */
  readonly generalList: readonly number[];
  /** 64 bits, as decimal text. */
  readonly playerId: string;
  readonly guildId: string;
  readonly counsellor = 0;
  /** On the engine's clock. A time ahead holds the army still until then. */
  lastMoveTime = 0;
  lastAttackTime = 0;

  constructor(
    readonly armyId: number,
    readonly armySide: BattleSide,
    public armyHp: number,
    readonly armyPower: number,
    look: number,
    readonly playerName: string,
    readonly guildName: string,
    readonly armyRow: number,
    public armyCell: number,
  ) {
    this.armyHpMax = armyHp;
    this.generalList = [look];
    this.playerId = String(armyId);
    this.guildId = GUILD_IDS[armySide];
  }

  get canMove(): boolean {
    return this.armyHp > 0 && clock.now >= this.lastMoveTime + STEP_MS;
  }

  get canAttack(): boolean {
    return this.armyHp > 0 && clock.now >= this.lastAttackTime + STRIKE_MS;
  }

  /** `step` is 1 towards the defenders' end, -1 towards the attackers'. */
  move(step: 1 | -1): void {
    this.armyCell += step;
    this.lastMoveTime = clock.now;
  }

  /** Comes onto the lane. */
  enter(): void {
    this.lastMoveTime = this.lastAttackTime = clock.now;
  }
}
