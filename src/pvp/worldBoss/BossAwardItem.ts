/*
 * Shows one row of the boss's award table, passing the feat's name and its awards to the base
 * class whenever the data changes.
 */
import type { AwardEntry } from '#core/role/AwardPackageVo';
import { HarmRankAwardItemBase } from '../shared/HarmRankAwardItemBase';

/** What one feat against the boss earns. */
export class BossAwardItem extends HarmRankAwardItemBase<{ feat: string; awards: readonly AwardEntry[] }> {
  protected override dataChanged(): void {
    this.showAwards(this.data.feat, this.data.awards);
  }
}
