import { FightState } from '../../FightState';
import type { Livething } from '../../field/Livething';
import { SceneManager } from '../../SceneManager';
import { RowBoundAICtrl } from './RowBoundAICtrl';
import { cast, chooseSkill, SkillOrder } from './skillChoice';

/** The base of the generals' brains. It follows orders and casts nothing; subclasses take one of its other decisions. */
export class MasterAICtrl extends RowBoundAICtrl {
  override create(body: Livething): void {
    super.create(body);
    this.gRunAIActionTime = 0;
  }

  override tryRunAIAction(): void {
    this.followOrder();
  }

  /** Whether a skill was cast. */
  tryToUseSkill(order: SkillOrder = SkillOrder.DEAREST_FIRST): boolean {
    return cast(this.gLivething, chooseSkill(this.gLivething, order));
  }

  /** The general can pay for each of its skills. */
  checkHasSkillUse(): boolean {
    const { skillList, mp } = this.gLivething.vo;
    return skillList.every((skill) => mp >= skill.costValue);
  }

  protected get hasSoldiers(): boolean {
    const scene = SceneManager.getInstance();
    return (this.isAttacker ? scene.attackerSoldierNum : scene.defenseSoldierNum) > 0;
  }

  protected followOrder(): void {
    this.bookTileAtBoss();
    if (this.gLivething.isMoving) return;
    if (this.state === FightState.BACK) this.tryBackMove();
    else if (this.state === FightState.IDLE || !this.tryMove()) this.tryAttackNearEnemy();
  }

  /** The martial general's way: forward at once, casting as he goes. */
  protected charge(): void {
    this.orderAdvance();
    if (!this.isOnItsOwn || !this.tryToUseSkill()) this.followOrder();
  }

  /** The way of the others: they cast from where they stand, and go forward only once they have no reason to stay. */
  protected holdBack(hasReasonToStay: boolean): void {
    if (!this.isOnItsOwn) {
      this.followOrder();
      return;
    }
    if (this.tryToUseSkill() || this.gLivething.isMoving) return;
    if (this.state === FightState.BACK) this.tryBackMove();
    else if (!this.tryAttackNearEnemy() && !hasReasonToStay) {
      // Also from standing: a side that fights by itself has nobody else to give that order.
      this.orderAdvance();
      if (this.state === FightState.ATTACK) this.tryMove();
    }
  }

  protected orderAdvance(): void {
    const { fight } = this;
    if (!this.isAttacker || !fight.isAttackerAuto || fight.attackMasterState === FightState.ATTACK) return;
    fight.attackMasterState = FightState.ATTACK;
  }

  /** Keeps the soldiers off the one tile from which the general can strike the world boss. */
  protected bookTileAtBoss(): void {
    const boss = this.isWorldBossFight && this.isAttacker ? this.enemyMaster : undefined;
    if (boss) this.map.bookTile(boss.tilePos.x - 1, boss.tilePos.y, this.gLivething.vo);
  }
}
