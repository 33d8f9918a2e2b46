import { singleton } from '#core/lib/singleton';
import { Emitter } from '#engine';

export interface WorldBossConfigVo {
  name: string;
}

export interface BossPanelData {
  bossId: number;
}

/** The state of the world boss. */
export class WorldBossManager extends Emitter {
  adviserId = 0;
  private panelData: BossPanelData | undefined;
  private fightMasterList: readonly number[] = [];
  private readonly bosses = new Map<number, WorldBossConfigVo>();

  static getInstance(): WorldBossManager {
    return singleton(WorldBossManager);
  }

  /** The team that the server holds. */
  getFightMasterList(): readonly number[] {
    return this.fightMasterList;
  }

  getBossPanelData(): BossPanelData | undefined {
    return this.panelData;
  }

  getBossConfigVo(bossId: number): WorldBossConfigVo | undefined {
    return this.bosses.get(bossId);
  }
}
