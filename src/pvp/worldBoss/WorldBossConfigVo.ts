import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import type { GameEvent } from '#engine';
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { MasterManager } from '#generals/data/MasterManager';
import { RankAwardVo } from './RankAwardVo';

const readRow = raw.record({
  boss_id: raw.number,
  boss_lv: raw.number,
  boss_name: raw.text,
  pre_boss: raw.number,
  next_boss: raw.number,
  battle_award: raw.number,
  last_shot: raw.number,
  kill_award: raw.number,
  kill_show: readAwards,
  rank_award: raw.byId(raw.record({ tid: raw.number })),
});

/** A world boss, and what it brings. */
export class WorldBossConfigVo {
  /** By which the messages know it. */
  bossId = 0;
  /** The template of the general who plays it. */
  tid = 0;
  lvl = 0;
  name = '';
  preBossId = 0;
  nextBossId = 0;
  /** Award packages: of a challenge, of the killing blow, and of the kill. */
  challengeAwardId = 0;
  lastShotAwardId = 0;
  skillAwardId = 0;
  /** What the award of the kill is shown as. */
  killShowList: readonly AwardEntry[] = [];
  /** By rank. */
  rankAwardList: readonly RankAwardVo[] = [];
  private detail: MasterConfigVo | undefined;

  setData(bossId: number, data: unknown): this {
    const row = readRow(data, String(bossId));
    this.bossId = bossId;
    this.tid = row.boss_id;
    this.lvl = row.boss_lv;
    this.name = row.boss_name;
    this.preBossId = row.pre_boss;
    this.nextBossId = row.next_boss;
    this.challengeAwardId = row.battle_award;
    this.lastShotAwardId = row.last_shot;
    this.skillAwardId = row.kill_award;
    this.killShowList = row.kill_show;
    this.rankAwardList = RankAwardVo.listOf(row.rank_award);
    return this;
  }

  /** The general's template, whose `enemy_hp` is the boss in full health; nothing until the server has told it. */
  get detailVo(): MasterConfigVo | undefined {
    if (this.detail) return this.detail;
    const roster = MasterManager.getInstance();
    const known = roster.getAllMasterConfigVo().get(this.tid);
    if (known?.hasInitAttr) {
      this.detail = known;
      return known;
    }
    roster.addEventListener(MasterManager.GET_MASTER_CONFIG_ATTR_DATA_COPLETE, this.onTemplate, this);
    roster.emit(MasterManager.GET_MASTER_CONFIG_ATTR_DATA, this.tid);
    return undefined;
  }

  private onTemplate({ data }: GameEvent<MasterConfigVo>): void {
    if (data.tid !== this.tid) return;
    MasterManager.getInstance().removeEventListener(
      MasterManager.GET_MASTER_CONFIG_ATTR_DATA_COPLETE,
      this.onTemplate,
      this,
    );
    this.detail = data;
    GameDispatcher.getInstance().emit(EventName.UPDATE_WORLD_BOSS_PANEL);
  }
}
