import { SoldierAICtrl } from '../SoldierAICtrl';
import { alongRow, standingTile } from '../tiles';

/** What generals and sub-generals share: they go for the enemy general, and never leave their row by themselves. */
export abstract class RowBoundAICtrl extends SoldierAICtrl {
  override setTarget(): void {
    this.target = this.enemyMaster;
  }

  override tryMove(): boolean {
    if (!this.gLivething.canMove) return false;
    this.setTarget();
    return this.tryToMove(alongRow(this.getMoveXDir()));
  }

  override tryBackMove(): void {
    this.backAlongRow(this.getMoveXDir());
  }

  /** The attacker's skills are the player's, unless the side fights by itself. */
  protected get isOnItsOwn(): boolean {
    return !this.isAttacker || this.fight.isAttackerAuto;
  }

  protected backAlongRow(xDir: number): void {
    if (!this.gLivething.canMove) return;
    const tile = standingTile(this.gLivething);
    if (!this.tryAttackBlocker(tile, xDir)) this.tryToEnter(tile.x + xDir, tile.y);
  }
}
