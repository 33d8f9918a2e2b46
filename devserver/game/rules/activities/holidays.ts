/*
 * Runs two rules for each holiday: awards for login days, and exchanges of items with a daily and
 * a total limit. Both are built with activityRule, where start makes a player's state, push sends
 * it and the request handlers reach it through stateOf. The login days advance inside push. The
 * exchanges keep their total counts in the activity's state but today's counts in a separate daily
 * store, and both have to be raised together.
 */
import { HOLIDAY_COPIES } from '#protocol/activityCopies';
import { EXCHANGES, type HolidayExchange, LOGIN_DAYS, LOGIN_START } from '../../../content/activities/holidayGoods';
import { daily, on } from '../../feature';
import { awardList, BAG_HINTS, canAfford, give, hasRoomFor, take } from '../../inventory';
import type { Player } from '../../Player';
import { claimOnce } from '../welfare/goals';
import { activityRule } from './copies';
import { areRunning, endOf } from './running';

/** Language ids. */
const HINTS = { ended: 298, noneLeft: 100552 };

const holidays = Object.values(HOLIDAY_COPIES);

const loginRules = activityRule({
  name: 'holidayLogins',
  copies: holidays.map(({ login }) => login),
  // With lastSeen set to today, the first push on the same day adds no day. The claimed days are
  // copied into a new set, so a claim does not change the shared content.
  start: (player) => ({
    days: LOGIN_START.days,
    lastSeen: player.clock.startOfDay,
    claimed: new Set(LOGIN_START.claimed),
  }),
  push(player, { info }, state) {
    const today = player.clock.startOfDay;
    // A push that meets a new day adds exactly one, however many days have passed, and stops at
    // the last login day. With 3 days and lastSeen on yesterday the count becomes 4; a second push
    // today leaves it at 4, because lastSeen has moved by then.
    if (state.lastSeen !== today) state.days = Math.min(state.days + 1, LOGIN_DAYS.length);
    state.lastSeen = today;
    const sevenLoginData = LOGIN_DAYS.map(({ award, generalId }, index) => ({
      day: index + 1,
      awardList: awardList(award),
      generalId,
    }));
    player.send(info.of({ sevenLoginData, awardDay: [...state.claimed], accDay: state.days, endTime: endOf(player) }));
  },
  requests: ({ claim, reply }, stateOf) => [
    on(claim, (player, { day: { value: day } }) => {
      const { days, claimed } = stateOf(player);
      const isDue = areRunning(player) && day <= days;
      if (claimOnce(player, claimed, day, isDue ? LOGIN_DAYS.at(day - 1)?.award : undefined)) {
        player.send(reply.of({ day }));
      }
    }),
  ],
});

/**
 * Each copy gets a daily store of its own, so an exchange in one holiday does not use up the limit
 * of another.
 */
const exchanges = holidays.map(({ exchange }) => ({ ...exchange, today: daily(() => new Map<number, number>()) }));
type ExchangeCopy = (typeof exchanges)[number];

/** How often each exchange was made. */
type Counts = Map<number, number>;

/**
 * A limit of zero or less means no limit, and a missing count is taken as 0. With a limit of 3, a
 * count of 2 still passes and 3 does not.
 */
const isWithin = (limit: number, done = 0) => limit <= 0 || done < limit;

function pushExchanges(player: Player, { info, today }: ExchangeCopy, total: Counts): void {
  const infoList = EXCHANGES.map(({ id, award, cost, dayLimit, totalLimit }) => ({
    id,
    awards: awardList(award),
    consumeList: awardList(cost),
    dayLimit,
    totalLimit,
    dayHadExchange: today(player).get(id) ?? 0,
    totalHadExchange: total.get(id) ?? 0,
  }));
  player.send(info.of({ infoList }));
}

/** Why an exchange cannot be made, as a language id; nothing when it can. */
function refusal(player: Player, exchange: HolidayExchange, today: Counts, total: Counts): number | undefined {
  const { id, cost, award, dayLimit, totalLimit } = exchange;
  // The first check that fails decides the hint: a player who is over the limit and also short of
  // items hears that none is left.
  if (!areRunning(player)) return HINTS.ended;
  if (!isWithin(dayLimit, today.get(id)) || !isWithin(totalLimit, total.get(id))) return HINTS.noneLeft;
  if (!canAfford(player, cost)) return BAG_HINTS.notEnough;
  return hasRoomFor(player, award) ? undefined : BAG_HINTS.full;
}

const exchangeRules = activityRule({
  name: 'holidayExchanges',
  copies: exchanges,
  start: (): Counts => new Map(),
  push: pushExchanges,
  requests: (copy, totalOf) => [
    on(copy.claim, (player, { id: { value: id } }) => {
      const exchange = EXCHANGES.find((it) => it.id === id);
      if (!exchange) return;
      // Today's counts come before the total ones, in the order of the last two parameters of
      // refusal. The same two maps are raised below once the exchange is made.
      const counts = [copy.today(player), totalOf(player)] as const;
      const hint = refusal(player, exchange, ...counts);
      if (hint) return player.hint(hint);
      // Nothing has been taken or counted up to here, so a refusal leaves the bag and both limits
      // as they were.
      take(player, exchange.cost);
      give(player, exchange.award);
      for (const count of counts) count.set(id, (count.get(id) ?? 0) + 1);
      player.send(copy.reply.of({ id, awardList: awardList(exchange.award) }));
      // Sent after the counts were raised, so the list already includes this exchange.
      pushExchanges(player, copy, totalOf(player));
    }),
  ],
});

export const holidayRules = [loginRules, exchangeRules];
