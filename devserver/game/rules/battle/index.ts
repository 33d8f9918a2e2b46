/*
 * Joins the requests of teams, rounds and captives into one rule set and enters the campaign in
 * `battleKinds` as the module loads. Until then `kindOf` would answer its type with the sparring
 * match. The update hook also hands over one general when the player finishes a certain tutorial
 * step.
 */
import { C_CAL_SKILL, C_USE_SKILL, PrepFightBattleConst } from '#protocol';
import { on, type Rules, slice } from '../../feature';
import type { Player } from '../../Player';
import { giveGenerals } from '../generals/roster';
import { SWORN_IN } from '../generals/samples';
import { finishedSteps } from '../guide';
import { campaignKind } from './campaignKind';
import { captiveRequests } from './captives';
import { battleKinds } from './kinds';
import { roundRequests } from './rounds';
import { teamRequests } from './teams';

battleKinds.set(PrepFightBattleConst.BATTLE_TYPE_NOMAL, campaignKind);

/** A sample that starts past the step has him already. */
const oath = slice((player) => ({ isSworn: finishedSteps(player).has(SWORN_IN.step) }));

function swearIn(player: Player): void {
  if (oath(player).isSworn || !finishedSteps(player).has(SWORN_IN.step)) return;
  // The flag goes up together with the gift, so later updates stop at the check above and he is
  // given once.
  oath(player).isSworn = true;
  giveGenerals(player, [SWORN_IN.tid]);
}

/** The client's own battle server must answer these. */
const strayRequests = [C_USE_SKILL, C_CAL_SKILL].map((type) =>
  on(type, (_player, _request, game) =>
    game.logOnce(`Fault in the client: ${type.name} (${type.CMD}) left the battle`),
  ),
);

export const battleRules: Rules = {
  name: 'battle',
  login: oath,
  update: swearIn,
  requests: [...teamRequests, ...roundRequests, ...captiveRequests, ...strayRequests],
};
