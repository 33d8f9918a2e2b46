/*
 * Lists what three feats against the current boss earn: a challenge, the last shot and the kill.
 * The awards are looked up from the boss's award ids at each drawing, which happens on becoming
 * active and at each update of the boss panel, so a change of boss is followed while the tab is
 * open.
 */
import { EventName } from '#core/app/EventName';
import { AwardBandTable } from '#ui/base/AwardBandTable';
import { BaseContainer } from '#ui/base/BaseContainer';
import { VipManager } from '#welfare/vip/VipManager';
import { BossAwardItem } from './BossAwardItem';
import { ownWord, word } from './bossTexts';
import { WorldBossManager } from './WorldBossManager';

/** What a challenge, the killing blow and the kill of the current boss earn. */
export class BossAwardTabView extends BaseContainer {
  private table: AwardBandTable<BossAwardItem>;

  protected override configUI(): void {
    this.table = this.add(new AwardBandTable(BossAwardItem, ownWord('feat'), word('award')));
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_WORLD_BOSS_PANEL, this.drawAwards);
    this.drawAwards();
  }

  private drawAwards(): void {
    const boss = WorldBossManager.getInstance().currentBoss;
    // Without a current boss the table keeps what it showed before.
    if (!boss) return;
    // Turns an award id into its entries; the boss itself holds only the ids.
    const packageOf = (awardId: number) => VipManager.getInstance().getAwardByGiftId(awardId);
    this.table.show([
      { feat: ownWord('challengeAward'), awards: packageOf(boss.challengeAwardId) },
      { feat: ownWord('lastShotAward'), awards: packageOf(boss.lastShotAwardId) },
      // The package may leave something to chance, which only its preview shows.
      {
        feat: ownWord('killAward'),
        awards: boss.killShowList.length > 0 ? boss.killShowList : packageOf(boss.skillAwardId),
      },
    ]);
  }
}
