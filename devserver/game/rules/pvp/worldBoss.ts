/*
 * Answers the client's requests about the world boss and holds what belongs to looking at him: the
 * purchases of the day and the timer of the room. The raid itself is kept in worldBossState and
 * read through raidOf, which first applies what the clock has brought. Battles go through
 * worldBossKind, registered here when the module loads. Entering the room pushes its data and sets
 * the timer; update then repeats the push until the player leaves or logs in again.
 */
import {
  C_BOSS_PANEL_INFO,
  C_PLAYER_ENTER_WORLD_BOSS,
  C_PLAYER_LEAVE_WORLD_BOSS,
  C_RESET_CD_TIME,
  C_SELECT_GENERAL,
  M_BOSS_CHANGE_DATA,
  M_BOSS_HURT_RANK_LIST,
  M_BOSS_PANEL_INFO,
  M_RESET_CD_TIME,
  M_SELECT_GENERAL,
  PrepFightBattleConst,
} from '#protocol';
import { daily, on, type Rules, slice } from '../../feature';
import type { Player } from '../../Player';
import { pay } from '../../wallet';
import { battleKinds } from '../battle/kinds';
import { adviserOf, teamOf } from '../battle/teams';
import { worldBossKind } from './worldBossKind';
import { Phase, raidOf, rankingOf, rivalsStrike, setPhase } from './worldBossState';

const KIND = PrepFightBattleConst.BATTLE_TYPE_WORLD_BOSS;
const DAY = 24 * 3600;
const PUSH_SECONDS = 3;
/** Of a bought-off cool-down. */
const GOLD = 20;

battleKinds.set(KIND, worldBossKind);

const purchases = daily(() => ({ left: 5 }));
/** While the player looks at the boss. */
const room = slice((): { nextPush?: number } => ({}));

function pushPanel(player: Player): void {
  const { phase, boss, riseTime, lastKiller, army, nextChallenge } = raidOf(player);
  const { startOfDay } = player.clock;
  // The opening time is 0 in the closed state alone, and the refresh time is 0 unless a boss is
  // being waited for.
  player.send(
    M_BOSS_PANEL_INFO.of({
      isOpen: Number(phase === Phase.UP),
      actOpenTime: phase === Phase.CLOSED ? 0 : startOfDay,
      endTime: startOfDay + DAY,
      tid: boss.id,
      generalId: army,
      counsellorGeneralId: adviserOf(player, KIND)?.id ?? 0,
      nextChallengeTime: nextChallenge,
      leftCostChallenge: purchases(player).left,
      buyGold: GOLD,
      nextRefreshTime: phase === Phase.WAITING ? riseTime : 0,
      lastKillName: lastKiller,
    }),
  );
}

function pushRoom(player: Player): void {
  // Counted from now, not from the last due time, so a long silence is followed by one push and
  // not by a backlog.
  room(player).nextPush = player.clock.now + PUSH_SECONDS;
  // The rivals must strike before hp is read below, since it is copied out as a number and would
  // miss their hits.
  const playerHurtList = rivalsStrike(player);
  const { phase, boss, hp } = raidOf(player);
  const live = { tid: boss.id, isAlive: Number(phase === Phase.UP), bossHp: hp, playerHurtList };
  player.send(M_BOSS_CHANGE_DATA.of({ bossInfo: [live] }));
  const rankList = rankingOf(player);
  // A player who has not struck this boss is missing from the ranking and gets 0.
  const myHurt = rankList.find(({ id }) => id === player.id)?.attHurt ?? 0;
  player.send(M_BOSS_HURT_RANK_LIST.of({ myHurt, rankList }));
}

function buyCooldownOff(player: Player): void {
  const raid = raidOf(player);
  // Payment stands last, so gold is taken only when there is a rest to end and a purchase left
  // today.
  const isBought = raid.nextChallenge > 0 && purchases(player).left > 0 && pay(player, { goldCoin: GOLD });
  if (isBought) {
    purchases(player).left--;
    raid.nextChallenge = 0;
  }
  player.send(M_RESET_CD_TIME.of({ result: Number(isBought) }));
}

export const worldBossRules: Rules = {
  name: 'worldBoss',
  // A player who comes back enters the room anew.
  login: (player) => void Object.assign(room(player), { nextPush: undefined }),
  update(player) {
    const { nextPush } = room(player);
    // An undefined nextPush means that the player is outside the room.
    if (nextPush !== undefined && nextPush <= player.clock.now) pushRoom(player);
  },
  requests: [
    on(C_BOSS_PANEL_INFO, pushPanel),
    on(C_PLAYER_ENTER_WORLD_BOSS, pushRoom),
    on(C_PLAYER_LEAVE_WORLD_BOSS, (player) => void Object.assign(room(player), { nextPush: undefined })),
    on(C_RESET_CD_TIME, buyCooldownOff),
    on(C_SELECT_GENERAL, (player, { generalId }) => {
      const raid = raidOf(player);
      // An empty list clears the army; any other must form a valid team, or the old army stays and
      // is sent back.
      if (generalId.length === 0 || teamOf(player, generalId)) raid.army = [...generalId];
      player.send(M_SELECT_GENERAL.of({ generalId: raid.army }));
    }),
  ],
  gm: [
    {
      cmd: 'set boss hp',
      desc: '設定世界首領的生命',
      example: [1000],
      run(player, hp) {
        const { boss } = raidOf(player);
        // 0 is not allowed: a boss falls by a won battle, not by running out of hit points here.
        if (hp < 1 || hp > boss.template.hp) return `1 - ${boss.template.hp}`;
        raidOf(player).hp = hp;
      },
    },
    {
      cmd: 'set boss state',
      desc: '設定世界首領：1出現，2等待，3結束，4關閉',
      example: [Phase.WAITING],
      run(player, phase) {
        // Phases outside 1 to 4 are answered with the range and change nothing.
        if (!Object.values<number>(Phase).includes(phase)) return '1 - 4';
        setPhase(player, phase);
      },
    },
  ],
};
