/*
 * Remembers the guide steps a player has finished and hands out each guide's award once. The steps
 * are sent at login and grow by mark requests, of which only main steps count.
 */
import { C_FUNCTION_AWARD, C_MARK_GUIDE_STEP, M_GUIDE_STEP_LIST } from '#protocol';
import { guideRows } from '../../content/guide/gate/guides';
import { on, type Rules, slice } from '../feature';
import { give } from '../inventory';
import type { Player } from '../Player';
import { MAIN_STEPS } from '../samples';
import { isFunctionOpen } from './functions';

/**
 * An empty list of start steps still wins over the sample's, since only a missing one falls
 * through.
 */
export const finishedSteps = slice(({ account, isRich }) => new Set(account.startSteps ?? (isRich ? MAIN_STEPS : [])));
const awardedGuides = slice(() => new Set<number>());

/** The client asks each time it looks whether the guide runs. */
function award(player: Player, guideId: number): void {
  const row = guideRows[guideId];
  if (!row?.award_item || !isFunctionOpen(player, row.fun_id) || awardedGuides(player).has(guideId)) return;
  // The guide is marked only when give succeeds, so an award that could not be given can be asked
  // for again.
  if (give(player, [{ tid: row.award_item, num: 1 }])) awardedGuides(player).add(guideId);
}

export const guideRules: Rules = {
  name: 'guide',
  login: (player) => player.send(M_GUIDE_STEP_LIST.of({ stepList: [...finishedSteps(player)] })),
  requests: [
    on(
      C_MARK_GUIDE_STEP,
      (player, { step }) => MAIN_STEPS.includes(step.value) && finishedSteps(player).add(step.value),
    ),
    on(C_FUNCTION_AWARD, (player, { id }) => award(player, id.value)),
  ],
};
