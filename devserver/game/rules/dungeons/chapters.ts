// The crusade, the cut-area and the trial: stages in a row, and awards that are claimed once on the way.
import {
  PrepFightBattleConst as Battle,
  C_GAIN_DUP_DIVIDE_AWARD,
  C_GAIN_DUP_SHILIAN_AWARD,
  C_GAIN_DUP_TAOFA_AWARD,
  DupConst,
  FunctionId,
  M_DUP_DIVIDE_INFO,
  M_DUP_SHILIAN_INFO,
  M_DUP_TAOFA_INFO,
  M_GAIN_DUP_DIVIDE_AWARD,
  M_GAIN_DUP_SHILIAN_AWARD,
  M_GAIN_DUP_TAOFA_AWARD,
} from '#protocol';
import {
  CRUSADE,
  CRUSADE_TIERS,
  CUT_AREA,
  CUT_AREA_TIERS,
  type SampleChapter,
  type SampleTier,
  stagesOf,
  TRIAL,
  TRIAL_BOXES,
} from '../../../content/dungeons/maps/chapters';
import { on, type Rules, slice } from '../../feature';
import { awardList, BAG_HINTS, give, hasRoomFor } from '../../inventory';
import type { Player } from '../../Player';
import type { Dungeon } from './Dungeon';
import { defendersOf, enterDungeon } from './fights';
import { currentOf, furthestOf, isOpen, passedOf } from './records';

/**
 * The hint for a tier that is unknown, already claimed or whose stage is not passed.
 */
const NOT_EARNED = 100555;

/** For a kind whose screen asks for no level: only the defenders have one. */
export function openToAll(chapters: readonly SampleChapter[]) {
  // Level 1 keeps the player's own level from ever barring a stage. The real strength stays in
  // `guardLevel`.
  const stages = stagesOf(chapters).map((stage) => ({ ...stage, level: 1 }));
  // An unknown id matches no stage and gives an empty list.
  const defendersAt = (id: number) =>
    stages.flatMap((stage) => (stage.id === id ? defendersOf({ guards: stage.guards, level: stage.guardLevel }) : []));
  // Needed because the usual defenders take the stage's `level`, which is 1 here, and would be far
  // too weak.
  const defence: Dungeon['defence'] = (_, { id }) => ({ defenders: defendersAt(id) });
  return { stages, defence, defendersAt };
}

/**
 * The ids of the first `count` stages, counted across the borders of chapters.
 */
const firstIds = (chapters: readonly SampleChapter[], count: number) =>
  stagesOf(chapters)
    .slice(0, count)
    .map(({ id }) => id);

/** One kind's tiers, with the two messages that tell of them. */
function tiersOf(
  tiers: readonly SampleTier[],
  info: typeof M_DUP_TAOFA_INFO | typeof M_DUP_DIVIDE_INFO | typeof M_DUP_SHILIAN_INFO,
  reply: typeof M_GAIN_DUP_TAOFA_AWARD | typeof M_GAIN_DUP_DIVIDE_AWARD | typeof M_GAIN_DUP_SHILIAN_AWARD,
) {
  // Made anew for each call of `tiersOf`, so the three kinds keep separate sets of claims, even
  // where their ids are equal.
  const claimed = slice(() => new Set<number>());
  const push = (player: Player) => player.send(info.of({ hadGainList: [...claimed(player)] }));
  // Says that a tier exists and is unclaimed, but not that its stage is passed: `claim` checks
  // that itself. An id without a tier is never waiting.
  const isWaiting = (player: Player, id: number) => tiers.some((tier) => tier.id === id) && !claimed(player).has(id);
  // The reply is sent on a refusal too, with result 0, so that the client gets an answer to its
  // request besides the hint.
  function refuse(player: Player, hint: number): void {
    player.hint(hint);
    player.send(reply.of({ result: 0 }));
  }
  function claim(player: Player, dungeon: Dungeon, id: number): void {
    const tier = tiers.find((it) => it.id === id);
    // The room is asked for before the tier is marked, so a full bag leaves it claimable for
    // later.
    if (!tier || !isWaiting(player, id) || !passedOf(player, dungeon).has(tier.stageId)) refuse(player, NOT_EARNED);
    else if (!hasRoomFor(player, tier.award)) refuse(player, BAG_HINTS.full);
    else {
      // From here on nothing refuses any more. The mark comes before the push, which reads the
      // same set and must already contain this tier.
      claimed(player).add(id);
      give(player, tier.award);
      player.send(reply.of({ result: 1, awardList: awardList(tier.award) }));
      push(player);
    }
  }
  return { push, claim, isWaiting };
}

const crusadeTiers = tiersOf(CRUSADE_TIERS, M_DUP_TAOFA_INFO, M_GAIN_DUP_TAOFA_AWARD);
const cutAreaTiers = tiersOf(CUT_AREA_TIERS, M_DUP_DIVIDE_INFO, M_GAIN_DUP_DIVIDE_AWARD);
const trialBoxes = tiersOf(TRIAL_BOXES, M_DUP_SHILIAN_INFO, M_GAIN_DUP_SHILIAN_AWARD);

/**
 * Here the level asked of the player is that of the defenders, unlike in the two kinds below.
 */
const crusade = enterDungeon({
  type: DupConst.TYPE_CRUSADE,
  battleType: Battle.BATTLE_TYPE_DUP_CRUSADE,
  gate: FunctionId.FUNOPEN_DUP_CRUSADE,
  stages: stagesOf(CRUSADE).map((stage) => ({ ...stage, level: stage.guardLevel })),
  richPassed: firstIds(CRUSADE, 2),
  push: crusadeTiers.push,
});

const cutArea = enterDungeon({
  type: DupConst.TYPE_CUTAREA,
  battleType: Battle.BATTLE_TYPE_DUP_CUTAREA,
  gate: FunctionId.FUNOPEN_DUP_CUTAREA,
  ...openToAll(CUT_AREA),
  richPassed: firstIds(CUT_AREA, 2),
  push: cutAreaTiers.push,
});

/**
 * The type is written out because `offers` refers to `trial` inside its own initial value, where
 * TypeScript could not infer it. At run time this is no problem, as `offers` is called later.
 */
const trial: Dungeon = enterDungeon({
  type: DupConst.TYPE_TRIAL,
  battleType: Battle.BATTLE_TYPE_DUP_TRIAL,
  gate: FunctionId.FUNOPEN_DUP_TRIAL,
  ...openToAll(TRIAL),
  richPassed: firstIds(TRIAL, TRIAL[0].stages.length),
  counts: 'nothing',
  // A box has the id of its stage, so the furthest stage can be looked up among the boxes. With
  // 23004 passed and its box unclaimed, 23005 is refused; a stage without a box holds nothing up.
  offers: (player, { id }) =>
    id === currentOf(player, trial) && !trialBoxes.isWaiting(player, furthestOf(player, trial)),
  won: trialBoxes.push,
  push: trialBoxes.push,
});

/** The chapter of the furthest city passed, and 1 before any; 0 while the crusade is closed. */
export function crusadeChapterOf(player: Player): number {
  if (!isOpen(player, crusade)) return 0;
  const furthest = furthestOf(player, crusade);
  // `findIndex` gives -1 when no chapter has the stage, which becomes 0 and is then raised to 1. A
  // stage in the third chapter has index 2 and gives 3.
  return Math.max(CRUSADE.findIndex(({ stages }) => stages.some(({ id }) => id === furthest)) + 1, 1);
}

export const chapterRules: Rules = {
  name: 'dungeonChapters',
  requests: [
    on(C_GAIN_DUP_TAOFA_AWARD, (player, { awardId }) => crusadeTiers.claim(player, crusade, awardId.value)),
    on(C_GAIN_DUP_DIVIDE_AWARD, (player, { awardId }) => cutAreaTiers.claim(player, cutArea, awardId.value)),
    on(C_GAIN_DUP_SHILIAN_AWARD, (player, { dupId }) => trialBoxes.claim(player, trial, dupId.value)),
  ],
};
