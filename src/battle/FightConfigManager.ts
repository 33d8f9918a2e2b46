/*
 * Answers a battle's look-ups by id, or by model and action, through one object. Buff rows are
 * parsed into a map held here, while skills, masters, troops and model frames are asked of their
 * own managers at each call, so no copy of them can go stale. Buffs are found only after
 * `parseBuffConfigData` has run. A look-up may give undefined, which the caller has to handle.
 */
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { MasterManager } from '#generals/data/MasterManager';
import type { SkillConfigVo } from '#generals/data/skills/SkillConfigVo';
import { SkillManager } from '#generals/data/skills/SkillManager';
import type { TroopConfigVo } from '#generals/data/troops/TroopConfigVo';
import { TroopManager } from '#generals/data/troops/TroopManager';
import { type ModelFrameConfigVo, ModelManager } from './ModelManager';
import { BuffConfigVo } from './simulation/buffs/BuffConfigVo';

/** The tables that a battle reads, in one place: `configDataProxy` of `FightManager`. It owns the buff table. */
export class FightConfigManager {
  private buffs = new Map<number, BuffConfigVo>();

  static getInstance(): FightConfigManager {
    return singleton(FightConfigManager);
  }

  parseBuffConfigData(table: unknown): void {
    // Replaces the whole map, so buffs of an earlier table that are missing in the new one are
    // gone.
    this.buffs = mapTable(table, (id, row) => new BuffConfigVo().parseConfigData(id, row));
  }

  getBuffConfigVo(id: number): BuffConfigVo | undefined {
    return this.buffs.get(id);
  }

  getSkillConfigVo(id: number): SkillConfigVo | undefined {
    return SkillManager.getInstance().getSkillConfigVo(id);
  }

  getMasterConfigVo(tid: number): MasterConfigVo | undefined {
    return MasterManager.getInstance().getMasterConfigVo(tid);
  }

  getTroopConfigVo(id: number): TroopConfigVo | undefined {
    return TroopManager.getInstance().getTroopConfigVo(id);
  }

  getModelFrame(model: number, action: string): ModelFrameConfigVo | undefined {
    return ModelManager.getInstance().getModelFrame(model, action);
  }
}
