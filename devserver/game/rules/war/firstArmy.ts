/*
 * Answers the tutorial's request by adding to each general sent the merit that his next rank
 * names, and tells the client his new step.
 */
import { C_WATCH_COUNTRY_WAR, M_UPDATE_GENERAL_OFFICER } from '#protocol';
import { on, type Rules, slice } from '../../feature';
import { nextRank } from '../generals/records';
import { generalById } from '../generals/roster';

const lesson = slice(() => ({ isOver: false }));

/** The generals whom the player sent into the war's tutorial have earned their next rank, once. */
export const firstArmyRules: Rules = {
  name: 'firstArmy',
  requests: [
    on(C_WATCH_COUNTRY_WAR, (player, { masterId }) => {
      if (lesson(player).isOver) return;
      // Set before the loop, so the first request uses up the lesson even if no general gains from
      // it.
      lesson(player).isOver = true;
      for (const general of new Set(masterId.map((id) => generalById(player, id)))) {
        const next = general && nextRank(general);
        if (!next) continue;
        general.merit += next.feats;
        player.send(M_UPDATE_GENERAL_OFFICER.of({ id: general.id, step: general.rank, stepExp: general.merit }));
      }
    }),
  ],
};
