/*
 * Lists the rank bands of the current boss with their awards. It redraws on activation and on each
 * `UPDATE_WORLD_BOSS_PANEL`, so the bands change when a record names another boss.
 */
import { EventName } from '#core/app/EventName';
import { AwardBandTable } from '#ui/base/AwardBandTable';
import { BaseContainer } from '#ui/base/BaseContainer';
import { word } from './bossTexts';
import { HarmRankAwardItem } from './HarmRankAwardItem';
import { WorldBossManager } from './WorldBossManager';

/** What the damage ranks earn with the current boss. */
export class HarmRankAwardTabView extends BaseContainer {
  private table: AwardBandTable<HarmRankAwardItem>;

  protected override configUI(): void {
    this.table = this.add(new AwardBandTable(HarmRankAwardItem, word('place'), word('award')));
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_WORLD_BOSS_PANEL, this.drawAwards);
    this.drawAwards();
  }

  private drawAwards(): void {
    const boss = WorldBossManager.getInstance().currentBoss;
    // Before the first record, or without a row for its boss, the table stays as it was.
    if (boss) this.table.show(boss.rankAwardList);
  }
}
