/*
 * Holds, for each kind of dungeon, the function that turns a stage into a sweep request and, for
 * some kinds, the guides that point at parts of the selection. A panel class hands one entry to
 * DungeonPanel, as the hero and material panels do. The check with `satisfies` holds each entry to
 * DungeonRules and still keeps the exact keys, so a misspelt kind fails to compile.
 */
import { DupMainManager } from '#dungeons/main/DupMainManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import {
  DUP_DAN_OPEN,
  DUP_EXP_OPEN,
  DUP_GENERAL_OPEN,
  DUP_HERO_OPEN,
  DUP_MONEY_OPEN,
  DUP_STEP_OPEN,
} from '#guide/GuideConst';
import { DupConst } from '#protocol';
import type { DungeonRules } from './DungeonPanel';

/** The dungeons that can be swept, or that a guide leads into. */
export const DUNGEON_RULES = {
  material: {
    // Several material dungeons share this entry, so the type is looked up by dupId; a dungeon
    // that is not found gives 0.
    sweep: (stage) => ({ type: DupMainManager.getInstance().getBaseVoById(stage.dupId)?.type ?? 0, ...stage }),
    guides: [
      { funId: FunctionOpenConst.FUNOPEN_DUP_MONEY, pointsAt: [DUP_MONEY_OPEN.index_3] },
      { funId: FunctionOpenConst.FUNOPEN_DUP_EXP, pointsAt: [DUP_EXP_OPEN.index_3] },
      { funId: FunctionOpenConst.FUNOPEN_DUP_DAN, pointsAt: [DUP_DAN_OPEN.index_3] },
    ],
  },
  general: {
    // Takes dupId alone, so other fields of the stage do not reach the request; the entries that
    // spread the stage pass them on.
    sweep: ({ dupId }) => ({ type: DupConst.TYPE_GENERAL, dupId }),
    guides: [{ funId: FunctionOpenConst.FUNOPEN_DUP_GENERAL, pointsAt: [DUP_GENERAL_OPEN.index_5] }],
  },
  hero: {
    sweep: (stage) => ({ type: DupConst.TYPE_HERO, ...stage }),
    guides: [{ funId: FunctionOpenConst.FUNOPEN_DUP_HERO, pointsAt: [DUP_HERO_OPEN.index_3] }],
  },
  step: {
    sweep: ({ dupId }) => ({ type: DupConst.TYPE_STEP, dupId }),
    guides: [
      {
        funId: FunctionOpenConst.FUNOPEN_DUP_STEP,
        pointsAt: [DUP_STEP_OPEN.index_4, DUP_STEP_OPEN.index_13],
        endsAt: DUP_STEP_OPEN.index_14,
      },
    ],
  },
  crusade: { sweep: (stage) => ({ type: DupConst.TYPE_CRUSADE, ...stage }) },
  elite: { sweep: ({ dupId }) => ({ type: DupConst.TYPE_ELITE, dupId }) },
  cutArea: { sweep: (stage) => ({ type: DupConst.TYPE_CUTAREA, ...stage }) },
  trial: { sweep: () => ({ type: DupConst.TYPE_TRIAL, dupId: 0, times: 1 }) },
} satisfies Record<string, DungeonRules>;
