/*
 * Lets players break eggs with hammers for random awards, and deal new eggs for a free refresh or
 * gold. The copies of the activity share these functions but keep separate eggs, refreshes and
 * logs, because answers makes a slice of state for each copy. A request changes that state through
 * smash or refresh and, if it succeeds, ends with push, which sends the current eggs. Login sends
 * no eggs, just the preview of awards.
 */
import * as msg from '#protocol';
import { EGG_COPIES } from '#protocol/activityCopies';
import { EGG_KINDS, EGG_REFRESH_PRICE } from '../../../content/activities/eggAwards';
import { HAMMERS } from '../../../content/activities/hammers';
import { CLAIM_HINTS } from '../../../content/welfare/tasks/tables';
import { type Handler, on, type Rules, slice } from '../../feature';
import { awardList, BAG_HINTS, give, hasRoomFor, take } from '../../inventory';
import type { Player } from '../../Player';
import { DrawLog } from '../recruit/DrawLog';
import { accrue, startRefreshes, takeRefresh } from './freeRefreshes';
import { areRunning, endOf } from './running';

type Messages = (typeof EGG_COPIES)[1];

interface Copy extends Messages {
  /** For a golden, a silver and a copper egg. */
  hammers: readonly number[];
}

/**
 * Pairs copies with hammers by position, so HAMMERS must follow the order of EGG_COPIES.
 */
const COPIES = Object.values<Messages>(EGG_COPIES).map((copy, index): Copy => ({ ...copy, hammers: HAMMERS[index] }));

/**
 * The position in this list also picks the hammer for an egg, so its order must match that of a
 * copy's hammers.
 */
const KINDS = Object.values(msg.GOLD_EGG_TYPE) as msg.GOLD_EGG_TYPE[];
/** The first deal has some of each. */
const FIRST_DEAL: readonly msg.GOLD_EGG_TYPE[] = [1, 2, 2, 3, 3, 2, 3, 1];

const deal = (kinds: readonly msg.GOLD_EGG_TYPE[]) =>
  kinds.map((color, index) => ({ id: index + 1, color, isBroken: false }));

function start(player: Player) {
  const strangersGain = (logId: number) => {
    const { awards } = EGG_KINDS[KINDS[logId % KINDS.length]];
    return { awardList: awardList([awards[logId % awards.length]]) };
  };
  return {
    eggs: deal(FIRST_DEAL),
    refreshes: startRefreshes(player),
    log: new DrawLog(player, strangersGain),
  };
}

type State = ReturnType<typeof start>;

function push(player: Player, { info, hammers }: Copy, state: State): void {
  // Comes first, so that the free count and the next time sent are up to date.
  accrue(player, state.refreshes);
  player.send(
    info.of({
      blessTargetNum: 100,
      nextRefeshTime: state.refreshes.next,
      refreshCost: EGG_REFRESH_PRICE,
      refreshFreeTimes: state.refreshes.free,
      eggList: state.eggs.map(({ id, color, isBroken }) => ({
        id,
        color,
        isBroken: Number(isBroken),
        breakEggItem: hammers[KINDS.indexOf(color)],
        breakEggItemNum: EGG_KINDS[color].hammers,
      })),
      endTime: endOf(player),
    }),
  );
}

/** Deals whole eggs, of which at least one is of another kind than before. */
function refresh(player: Player, state: State): boolean {
  // The activity is checked first, so a refresh after its end costs neither a free one nor gold.
  if (!areRunning(player) || !takeRefresh(player, state.refreshes, EGG_REFRESH_PRICE)) return false;
  // The first egg draws from the other kinds only, which guarantees a change: kind 1 becomes 2 or
  // 3. The rest draw from all kinds and may repeat.
  const [first, ...others] = state.eggs;
  const otherKinds = KINDS.filter((kind) => kind !== first.color);
  state.eggs = deal(
    [otherKinds, ...others.map(() => KINDS)].map((kinds) => kinds[player.random.between(0, kinds.length - 1)]),
  );
  return true;
}

/** Returns what the egg held, or nothing after telling the player why not. */
function smash(player: Player, { hammers }: Copy, state: State, id: number) {
  // An unknown id and a broken egg are refused alike.
  const egg = state.eggs.find((it) => it.id === id && !it.isBroken);
  if (!egg || !areRunning(player)) {
    player.hint(CLAIM_HINTS.notEarned);
    return undefined;
  }
  const kind = EGG_KINDS[egg.color];
  // Picked before the checks, because the room needed depends on the award.
  const award = [kind.awards[player.random.between(0, kind.awards.length - 1)]];
  const hasRoom = hasRoomFor(player, award);
  // Without room, take is not reached and the hammers stay in the bag.
  if (!hasRoom || !take(player, [{ tid: hammers[KINDS.indexOf(egg.color)], num: kind.hammers }])) {
    player.hint(hasRoom ? BAG_HINTS.notEnough : BAG_HINTS.full);
    return undefined;
  }
  give(player, award);
  egg.isBroken = true;
  state.log.add({ awardList: awardList(award) });
  return awardList(award);
}

function answers(copy: Copy): Handler[] {
  const stateOf = slice(start);
  return [
    on(copy.askInfo, (player) => push(player, copy, stateOf(player))),
    on(copy.refresh, (player) => {
      const isDone = refresh(player, stateOf(player));
      // The result goes out either way, 0 for a refusal; new eggs follow only a success.
      player.send(copy.refreshed.of({ result: Number(isDone) }));
      if (isDone) push(player, copy, stateOf(player));
    }),
    on(copy.smash, (player, { id }) => {
      const awards = smash(player, copy, stateOf(player), id.value);
      if (!awards) return;
      player.send(copy.smashed.of({ id, awards }));
      push(player, copy, stateOf(player));
    }),
    on(copy.askLog, (player) => {
      const entries = stateOf(player).log.all();
      player.send(
        copy.log.of({ logList: entries.map(({ playerName, ...entry }) => ({ ...entry, name: playerName })) }),
      );
    }),
  ];
}

/**
 * Built once at load, as it depends on neither player nor copy.
 */
const preview = KINDS.map((color) => ({ color, award: awardList(EGG_KINDS[color].awards) }));

/** The client asks for the eggs themselves. */
export const eggRules: Rules = {
  name: 'eggs',
  login(player) {
    if (player.isRich) for (const copy of COPIES) player.send(copy.preview.of({ eggAward: preview }));
  },
  requests: COPIES.flatMap(answers),
};
