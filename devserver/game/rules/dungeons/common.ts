// The pushes and requests that all kinds share.
import { C_DUP_BUY_TIMES, C_DUP_SWEEP, C_PLAYER_DUP_RANK, DupConst as Kind } from '#protocol';
import { RANKED_COPIES } from '#protocol/activityCopies';
import { GENERAL_MORE_FIGHTS, HALL_MORE_FIGHTS } from '../../../content/activities/rankedGoods';
import { BUYABLE, DUNGEON_HINTS, FIGHT_PRICE, MOST_BOUGHT } from '../../../content/dungeons/hubs/limits';
import { on, type Rules, slice } from '../../feature';
import { BAG_HINTS } from '../../inventory';
import type { Player } from '../../Player';
import { pay } from '../../wallet';
import { isGateRunning, isRankedRunning } from '../activities/ranked';
import { vipPower } from '../welfare/vip';
import { type Dungeon, dungeons } from './Dungeon';
import { sweep } from './fights';
import { answerRanking } from './rankings';
import { fightsToday, isOpen, openDungeons, pushRecord, pushRecords, setPassed } from './records';

/** The order of the kinds' own data, after the records. */
const PUSH_ORDER: readonly number[] = [
  Kind.TYPE_GENERAL,
  Kind.TYPE_HERO,
  Kind.TYPE_COMPETITION,
  Kind.TYPE_ELITE,
  Kind.TYPE_CRUSADE,
  Kind.TYPE_CUTAREA,
  Kind.TYPE_TRIAL,
];

/**
 * How many kinds were open at the last full push; `update` compares with it.
 */
const told = slice(() => ({ openKinds: 0 }));

function pushAll(player: Player): void {
  // A kind that `PUSH_ORDER` does not name has index -1 and so comes before those it names.
  const open = openDungeons(player).sort((a, b) => PUSH_ORDER.indexOf(a.type) - PUSH_ORDER.indexOf(b.type));
  told(player).openKinds = open.length;
  // The records go first, and the kinds' own data after them in the sorted order.
  pushRecords(player);
  for (const dungeon of open) dungeon.push?.(player);
}

/** How many fights the running activities let the player buy besides. */
function activityFightsOf(player: Player, { activity }: Dungeon): number {
  if (activity === 'dupGeneral') return isRankedRunning(player, activity) ? GENERAL_MORE_FIGHTS : 0;
  if (activity !== 'hall') return 0;
  const gates = Object.values(RANKED_COPIES.hall).map(({ funcOpenId }) => funcOpenId);
  // The gates and the extra fights are matched by their position, so both lists must keep the same
  // order. When several copies run at once, their fights add up.
  return HALL_MORE_FIGHTS.reduce((sum, fights, copy) => sum + (isGateRunning(player, gates[copy]) ? fights : 0), 0);
}

/** The language id that says why not; nothing when it is done. */
function buyFight(player: Player, type: number): number | undefined {
  const [dungeon, terms] = [dungeons.get(type), BUYABLE.get(type)];
  // A kind that is unknown, not for sale, closed or barred gets the same hint as a limit that is
  // used up.
  if (!dungeon || !terms || !isOpen(player, dungeon) || dungeon.isBarred?.(player)) return DUNGEON_HINTS.limitReached;
  const fights = fightsToday(player, dungeon);
  const byVip = terms.vip ? vipPower(player, terms.vip) : 0;
  if (fights.bought >= MOST_BOUGHT + byVip + activityFightsOf(player, dungeon)) return DUNGEON_HINTS.limitReached;
  // Payment is the last check, so no gold is taken for a purchase that is then refused. The count
  // goes up only once it is paid.
  if (!pay(player, { goldCoin: FIGHT_PRICE })) return BAG_HINTS.notEnough;
  fights.bought++;
  pushRecord(player, dungeon);
  return undefined;
}

/**
 * `place` is the stage to be fought next, counted from 1. The returned text tells the GM what was
 * wrong.
 */
function setStage(player: Player, type: number, place: number): string | undefined {
  const dungeon = dungeons.get(type);
  if (!dungeon) return '沒有這種副本';
  const ids = dungeon.stages.map(({ id }) => id);
  // One place beyond the last stage is allowed and means that all are passed: with 5 stages, 1 to
  // 6 are valid.
  if (place < 1 || place > ids.length + 1) return `關數應在 1 到 ${ids.length + 1} 之間`;
  // Place 3 passes the first two stages, and place 1 passes none.
  setPassed(player, dungeon, ids.slice(0, place - 1));
  pushAll(player);
  return undefined;
}

function hintRefusal(player: Player, refusal: number | undefined): void {
  if (refusal) player.hint(refusal);
}

export const commonRules: Rules = {
  name: 'dungeons',
  login: pushAll,
  midnight: pushAll,
  // Gates can open through other rules, such as a higher level. The comparison keeps an update
  // without such a change from pushing everything again.
  update(player) {
    if (openDungeons(player).length !== told(player).openKinds) pushAll(player);
  },
  requests: [
    on(C_DUP_SWEEP, (player, request) => hintRefusal(player, sweep(player, request))),
    on(C_DUP_BUY_TIMES, (player, { dupType }) => hintRefusal(player, buyFight(player, dupType.value))),
    on(C_PLAYER_DUP_RANK, (player, { dupType }) => answerRanking(player, dupType.value)),
  ],
  gm: [{ cmd: 'set dungeon', desc: '設定副本（種類）打到第幾關', example: [Kind.TYPE_EXP, 3], run: setStage }],
};
