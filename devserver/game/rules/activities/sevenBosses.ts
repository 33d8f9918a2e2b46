/*
 * Lets a player fight a row of bosses in order, each from its own day on, and claim their awards.
 * `progress` holds how many are beaten and which awards are claimed: a won battle raises the
 * first, a claim fills the second, and stateOf reads both for the panel. The count is compared
 * with ids and also used as an index, so the ids in SEVEN_BOSSES must run 1, 2, 3 in list order.
 */
import {
  C_SEVEN_BOSS_AWARD,
  M_RES_REC_SEVEN_TARGET,
  M_SEVEN_BOSS_PANEL,
  PrepFightBattleConst,
  ReceiveState,
} from '#protocol';
import { SEVEN_BOSSES } from '../../../content/activities/sevenBosses';
import { on, type Rules, slice } from '../../feature';
import { awardList } from '../../inventory';
import type { Player } from '../../Player';
import { enemyFighter } from '../battle/Fighter';
import { battleKinds } from '../battle/kinds';
import { claimOnce } from '../welfare/goals';
import { areRunning, endOf } from './running';

const DAY = 86_400;
const MIGHT = 0.3;

const progress = slice(() => ({ beaten: 0, claimed: new Set<number>() }));

/**
 * The claimed ids are looked at first, since a claimed boss is also a beaten one. With two beaten
 * and id 1 claimed, 1 gives HasReceive, 2 CanReceive and 3 UnReceive.
 */
function stateOf(player: Player, id: number): ReceiveState {
  const { beaten, claimed } = progress(player);
  if (claimed.has(id)) return ReceiveState.HasReceive;
  return id <= beaten ? ReceiveState.CanReceive : ReceiveState.UnReceive;
}

function push(player: Player): void {
  // Login and midnight call this for other players too, for whom endOf is 0.
  if (!player.isRich) return;
  const infoList = SEVEN_BOSSES.map(({ id, generals, adviserSkill, award, day }) => ({
    id,
    generalList: generals,
    counsellorSkill: adviserSkill,
    awardList: awardList(award),
    day,
    state: stateOf(player, id),
  }));
  player.send(M_SEVEN_BOSS_PANEL.of({ endTime: endOf(player), infoList }));
}

/** Only the first that is not beaten, once its day has come. */
function challengeOf(player: Player, id: number) {
  // The count of beaten bosses is the index of the next one: 0 gives the first. When all are
  // beaten, `at` gives undefined and no id matches.
  const boss = SEVEN_BOSSES.at(progress(player).beaten);
  // A boss of day 1 opens just after openDate, one of day 3 opens 2 * 86,400 = 172,800 seconds
  // later.
  const isOpen = boss?.id === id && player.clock.now > player.openDate + (boss.day - 1) * DAY;
  return isOpen && areRunning(player) ? boss : undefined;
}

battleKinds.set(PrepFightBattleConst.BATTLE_TYPE_SEVEN_BOSS, {
  begin(player, cityId) {
    // For this kind of battle the city id carries the id of the boss.
    const boss = challengeOf(player, cityId);
    if (!boss) return undefined;
    const { generals, level, adviserSkill } = boss;
    return { defenders: generals.map((tid) => enemyFighter(tid, { level, might: MIGHT })), adviserSkill };
  },
  end(player, _battle, isWon) {
    if (!isWon) return undefined;
    return {
      // Counting and pushing wait until here so that the panel follows the battle's result.
      afterwards() {
        progress(player).beaten++;
        push(player);
      },
    };
  },
});

export const sevenBossRules: Rules = {
  name: 'sevenBosses',
  login: push,
  midnight: push,
  requests: [
    on(C_SEVEN_BOSS_AWARD, (player, { id: { value: id } }) => {
      const isBeaten = areRunning(player) && stateOf(player, id) !== ReceiveState.UnReceive;
      const award = isBeaten ? SEVEN_BOSSES.at(id - 1)?.award : undefined;
      if (claimOnce(player, progress(player).claimed, id, award) && award) {
        player.send(M_RES_REC_SEVEN_TARGET.of({ id, award: awardList(award) }));
      }
    }),
  ],
};
