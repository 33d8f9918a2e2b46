/*
 * Runs the day's activity entries and the boxes that their points open. Progress comes from the
 * player's deeds, while the claimed ids live in daily sets, and the total is summed anew from
 * these sets instead of being stored. A claim checks the entry or box, lets `claimOnce` give and
 * note it, then replies and sends the whole panel. Between claims, `update` compares fresh counts
 * with `told` and sends only what moved.
 */
import {
  ActiveState,
  C_GAIN_ACTIVE_AWARD,
  C_GAIN_ACTIVE_BOX,
  M_ACTIVE_PANEL_INFO,
  M_GAIN_ACTIVE_AWARD,
  M_GAIN_ACTIVE_BOX,
  M_UPDATE_ACTIVE_INFO,
} from '#protocol';
import { activeBoxRows, activeRows } from '../../../content/welfare/tasks/tables';
import { daily, on, type Rules } from '../../feature';
import { awardList } from '../../inventory';
import type { Player } from '../../Player';
import { claimOnce, progressOf } from './goals';

/** On its first day `rich` has claimed this entry, whose points open the first box. */
const RICH_ENTRY = 3;

const today = daily(({ isRich, clock, openDate }) => ({
  entries: new Set(isRich && clock.startOfDay === openDate ? [RICH_ENTRY] : []),
  boxes: new Set<number>(),
  /** The counts that the client knows. */
  told: new Map<number, number>(),
}));

/**
 * Only claimed entries bring points: one that is merely finished adds nothing until its award is
 * taken.
 */
const totalOf = (player: Player) => [...today(player).entries].reduce((sum, id) => sum + activeRows[id].point, 0);

function entriesOf(player: Player) {
  return Object.entries(activeRows).map(([key, row]) => {
    const [id, activeAward] = [Number(key), awardList(row.award)];
    // A claimed entry reports its full amount, whatever the deeds say.
    if (today(player).entries.has(id)) return { id, count: row.amount, state: ActiveState.CLAIMED, activeAward };
    const count = progressOf(player, row, true);
    return { id, count, state: count < row.amount ? ActiveState.IN_PROGRESS : ActiveState.CLAIMABLE, activeAward };
  });
}

function pushPanel(player: Player): void {
  const activeInfo = entriesOf(player);
  today(player).told = new Map(activeInfo.map(({ id, count }) => [id, count]));
  player.send(M_ACTIVE_PANEL_INFO.of({ total: totalOf(player), hadGainBox: [...today(player).boxes], activeInfo }));
}

export const activenessRules: Rules = {
  name: 'activeness',
  login: pushPanel,
  midnight: pushPanel,
  update(player) {
    const { told } = today(player);
    // An entry that `told` lacks gives undefined here and so counts as changed.
    const changed = entriesOf(player).filter(({ id, count }) => told.get(id) !== count);
    // The full panel also replaces `told`, so the same change is not sent again on the next call.
    if (changed.some(({ state }) => state === ActiveState.CLAIMABLE)) return pushPanel(player);
    for (const activeInfo of changed) {
      told.set(activeInfo.id, activeInfo.count);
      player.send(M_UPDATE_ACTIVE_INFO.of({ activeInfo }));
    }
  },
  requests: [
    on(C_GAIN_ACTIVE_AWARD, (player, { activeId: { value: activeId } }) => {
      // An unknown id matches no entry, which keeps `activeRows[activeId]` below from being read
      // without a row.
      const isDone = entriesOf(player).some(({ id, state }) => id === activeId && state === ActiveState.CLAIMABLE);
      if (!claimOnce(player, today(player).entries, activeId, isDone ? activeRows[activeId].award : undefined)) return;
      player.send(M_GAIN_ACTIVE_AWARD.of({ activeId, activeAward: awardList(activeRows[activeId].award) }));
      pushPanel(player);
    }),
    on(C_GAIN_ACTIVE_BOX, (player, { boxId: { value: boxId } }) => {
      const box = activeBoxRows[boxId];
      // For an unknown box `undefined <= total` is false, so `box.award` is not reached and the
      // player gets the hint.
      if (!claimOnce(player, today(player).boxes, boxId, box?.cost <= totalOf(player) ? box.award : undefined)) return;
      player.send(M_GAIN_ACTIVE_BOX.of({ boxId, boxAward: awardList(box.award) }));
      pushPanel(player);
    }),
  ],
};
