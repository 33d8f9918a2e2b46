/*
 * Runs timed emergencies, short rows of stages that are replaced when their time is up. The
 * player's list is filled at the first request for it, and `update` then swaps an ended emergency
 * for another kind in the same place. Battles are entered straight into `battleKinds` and find
 * their emergency by the stage that is fought, which must be its next one. A win raises `passed`
 * and pushes the list again.
 */
import {
  C_EMERGENCIES_INFO,
  M_ADD_EMERGENCIES,
  M_DEL_EMERGENCIES,
  M_EMERGENCIES_INFO,
  PrepFightBattleConst,
} from '#protocol';
import { EMERGENCIES } from '../../../content/dungeons/side/stages';
import { on, type Rules, slice } from '../../feature';
import type { Player } from '../../Player';
import { battleKinds } from '../battle/kinds';
import { defendersOf, winOf } from './fights';

const LASTS_SECONDS = 3600;

type Kind = (typeof EMERGENCIES)[number];

interface Emergency extends Kind {
  endTime: number;
  /** How many of its stages, which are fought in their order. */
  passed: number;
}

/** Only `rich` meets any, from the moment his client first asks. */
const state = slice(() => ({ running: [] as Emergency[] }));

/**
 * The kind's table entry is copied, so progress and end time stay with this player. The end is
 * counted from the moment it begins, an hour ahead.
 */
const begun = (player: Player, kind: Kind, passed = 0): Emergency => ({
  ...kind,
  passed,
  endTime: player.clock.now + LASTS_SECONDS,
});

/**
 * A stage has state 1 when it is passed: with `passed` at 1, the first of the row has 1 and the
 * others 0.
 */
const listOf = (emergencies: readonly Emergency[]) => ({
  emergenciesList: emergencies.map(({ type, endTime, stages, passed }) => ({
    type,
    endTime,
    emergenciesTask: stages.map(({ id }, index) => ({ id, state: Number(index < passed) })),
  })),
});

const pushList = (player: Player) => player.send(M_EMERGENCIES_INFO.of(listOf(state(player).running)));

/** The emergency whose next stage this is. */
const waitingAt = (player: Player, stageId: number) =>
  state(player).running.find(({ stages, passed }) => stages.at(passed)?.id === stageId);

battleKinds.set(PrepFightBattleConst.BATTLE_TYPE_SUDDEN, {
  offersStrongest: true,
  // A stage that is not the next of a running emergency finds none, and nothing is begun.
  begin(player, stageId) {
    const emergency = waitingAt(player, stageId);
    return emergency && { defenders: defendersOf(emergency.stages[emergency.passed]) };
  },
  end(player, battle, isWon) {
    // Looked up anew, because the emergency may have been replaced while the battle went on. In
    // that case even a win gives nothing.
    const emergency = waitingAt(player, battle.cityId);
    if (!emergency || !isWon) return undefined;
    // The stage is picked before the callback raises `passed`, so the award is that of the stage
    // just fought.
    return winOf(player, battle, emergency.stages[emergency.passed], true, () => {
      emergency.passed++;
      pushList(player);
    });
  },
});

export const emergencyRules: Rules = {
  name: 'emergencies',
  update(player) {
    const { running } = state(player);
    for (const [index, ended] of running.entries()) {
      if (ended.endTime > player.clock.now) continue;
      // The ended emergency still stands in `running` here, so its own kind is not chosen again at
      // once. This needs a table with more kinds than run at a time.
      const [next] = EMERGENCIES.filter(({ type }) => running.every((other) => other.type !== type));
      // Put in place before the loop goes on: if both end together, the second search already sees
      // this one and takes a different kind.
      running[index] = begun(player, next);
      player.send(M_DEL_EMERGENCIES.of(listOf([ended])));
      player.send(M_ADD_EMERGENCIES.of(listOf([running[index]])));
    }
  },
  requests: [
    on(C_EMERGENCIES_INFO, (player) => {
      const { running } = state(player);
      // Ended emergencies are replaced and never removed, so the list is empty only before the
      // first request. The first emergency starts with one stage passed, the second with none;
      // other players are sent an empty list.
      if (player.isRich && running.length === 0)
        running.push(begun(player, EMERGENCIES[0], 1), begun(player, EMERGENCIES[1]));
      pushList(player);
    }),
  ],
};
