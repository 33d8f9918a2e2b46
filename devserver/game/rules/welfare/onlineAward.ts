/*
 * Gives a chain of awards for waiting, one step after another, beginning anew each day. The state
 * holds the current step and the time from which its award can be taken.
 */
import { C_ONLINE_AWARD, M_ONLINE_AWARD, M_ONLINE_PANEL } from '#protocol';
import { CLAIM_HINTS, onlineRows } from '../../../content/welfare/tasks/tables';
import { daily, on, type Rules } from '../../feature';
import { give } from '../../inventory';
import type { Player } from '../../Player';

const NONE_LEFT = { onlineStep: 0, awardTime: 0 };

function startStep({ clock }: Player, onlineStep: number) {
  const row = onlineRows[onlineStep];
  // Past the last row the step becomes 0, which marks the chain as finished.
  return row ? { onlineStep, awardTime: clock.now + row.seconds } : NONE_LEFT;
}

/** `rich` has waited for the first step already. */
const chain = daily((player) => ({ ...startStep(player, 1), ...(player.isRich && { awardTime: player.clock.now }) }));

const pushPanel = (player: Player) => player.send(M_ONLINE_PANEL.of(chain(player)));

export const onlineAwardRules: Rules = {
  name: 'onlineAward',
  login: pushPanel,
  midnight: pushPanel,
  requests: [
    on(C_ONLINE_AWARD, (player) => {
      const { onlineStep, awardTime } = chain(player);
      // The step has to be tested as well, because a finished chain has an `awardTime` of 0 and
      // would pass the test of time.
      if (onlineStep === 0 || player.clock.now < awardTime) return player.hint(CLAIM_HINTS.notEarned);
      if (!give(player, onlineRows[onlineStep].award)) return;
      // The next wait counts from this claim, so a late claim delays the later steps.
      Object.assign(chain(player), startStep(player, onlineStep + 1));
      player.send(M_ONLINE_AWARD.of({ awardId: onlineStep }));
      pushPanel(player);
    }),
  ],
};
