/*
 * Draws one row of the ranking panel through its base class. The entry carries a stage id, which
 * `stageNameOf` turns into a name by asking the manager of the entry's dungeon kind.
 */
import { DupConst } from '#protocol';
import { RankRowBase, type RankRowLook } from '#ui/base/RankRowBase';
import { DupCruSadeManager } from '../crusade/DupCruSadeManager';
import { DupCutAreaManager } from '../cutArea/DupCutAreaManager';
import { DupStepManager } from '../step/DupStepManager';
import { DupTrialManager } from '../trial/DupTrialManager';
import type { DupGossipRankVo } from './DupGossipRankVo';
import type { DupRankedManagerBase } from './DupRankedManagerBase';
import { RANK_GREY } from './rankTexts';

/**
 * The columns stand in the order in which `dataChanged` lists its cells; change both together.
 */
const LOOK: RankRowLook = {
  width: 803,
  height: 44,
  columns: [
    { x: 0, width: 170 },
    { x: 170, width: 213 },
    { x: 350, width: 260 },
    { x: 580, width: 210 },
  ],
  stripes: ['', 'dupSkin_json.tupoRank_kuang_png'],
};

/**
 * Gives the stage's name, or its bare number where none is found.
 */
function stageNameOf({ dupType, value }: DupGossipRankVo): string {
  const managers: Record<number, { getInstance(): DupRankedManagerBase } | undefined> = {
    [DupConst.TYPE_CRUSADE]: DupCruSadeManager,
    [DupConst.TYPE_STEP]: DupStepManager,
    [DupConst.TYPE_CUTAREA]: DupCutAreaManager,
    [DupConst.TYPE_TRIAL]: DupTrialManager,
  };
  // The fallback covers two cases: a kind that is not in the map, and a manager that has no row
  // for the stage. A value of 605 is then shown as "605".
  return managers[dupType]?.getInstance().getStageName(value) ?? String(value);
}

/** A row of a dungeon's ranking: rank, name, furthest stage and power. */
export class DupTuPoRankItem extends RankRowBase<DupGossipRankVo | undefined> {
  protected override get look(): RankRowLook {
    return LOOK;
  }

  protected override dataChanged(): void {
    const entry = this.data;
    // A row without an entry keeps what it last drew.
    if (!entry) return;
    this.showRow(entry.rank, [entry.rank, entry.playerName, stageNameOf(entry), entry.power], RANK_GREY);
  }
}
