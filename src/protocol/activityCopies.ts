// What client and server must both know of an activity's copies: their messages, the functions that gate them, and the
// kinds of their gifts. In a name `*` stands for the copy: nothing for 1, `_2` for 2, `_WEEK` for `WEEK`. A name that
// does not exist is `undefined`, and so a type error where it is used.

import * as messages from './copiedMessages';
import { FunctionId } from './enums/functions';
import { GiftSubType } from './enums/welfare';

/**
 * Joins the message names and the keys of both enums into one type, so that a single lookup serves
 * every part of a table.
 */
type Known = typeof messages &
  Record<keyof typeof FunctionId, FunctionId> &
  Record<keyof typeof GiftSubType, GiftSubType>;
/**
 * Gives undefined for an unknown name instead of an error here; the error appears where the
 * missing part is used.
 */
type Find<Name> = Name extends keyof Known ? Known[Name] : undefined;

/**
 * A table may be nested to any depth, with the name patterns as its leaves.
 */
interface Names {
  readonly [part: string]: string | Names;
}

/**
 * Does for the types what `find` does for the values, so the two must change together. Copy 2
 * turns `M_KAIFU_TOWER_RANK*` into `M_KAIFU_TOWER_RANK_2`, and copy 1 leaves nothing in place of
 * the star. A pattern without a star would fall into the branch for nested tables, so each needs
 * one.
 */
type Found<N, Copy extends string | number> = {
  readonly [Part in keyof N]: N[Part] extends `${infer Head}*${infer Tail}`
    ? Find<`${Head}${Copy extends 1 ? '' : `_${Copy}`}${Tail}`>
    : Found<N[Part], Copy>;
};

/**
 * Copied into a fresh object, where a name that occurred in several sources would keep the value
 * of the last. The annotation lets a bundler drop the copy when nothing uses it.
 */
const known: Readonly<Record<string, unknown>> = /* @__PURE__ */ Object.assign({}, messages, FunctionId, GiftSubType);

/**
 * Walks the table and keeps its shape, replacing each pattern by what it names. `replace` with a
 * string changes the first star only, so a pattern may hold just one. An unknown name yields
 * undefined and does not throw.
 */
const find = (names: Names, copy: string): object =>
  Object.fromEntries(
    Object.entries(names).map(([part, name]) => [
      part,
      typeof name === 'string' ? known[name.replace('*', copy)] : find(name, copy),
    ]),
  );

/* @__NO_SIDE_EFFECTS__ */
function copiesOf<const Copy extends string | number, const N extends Names>(copies: readonly Copy[], names: N) {
  // Here `copy` becomes the suffix that `find` puts in: 1 gives none, 4 gives `_4` and `MONTH`
  // gives `_MONTH`. `Found` repeats this rule for the types.
  const entries = copies.map((copy) => [copy, find(names, copy === 1 ? '' : `_${copy}`)]);
  // `Object.fromEntries` loses the tie between a copy and its messages, and the cast restores it
  // unchecked. It holds only while `find` and `Found` follow the same rule.
  return Object.fromEntries(entries) as { readonly [Each in Copy]: Found<N, Each> };
}

/**
 * The list has no 3, so asking for that copy is a type error. A new copy needs its number here and
 * its messages under the matching names.
 */
export const TOTAL_PAY_COPIES = copiesOf([1, 2, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13], {
  info: 'M_ACT_PAY_ACC_INFO*',
  claim: 'C_GAIN_ACT_PAY_ACC_AWARD*',
  reply: 'M_GAIN_ACT_PAY_ACC_AWARD*',
});

/**
 * `MONTH` is a copy like the numbered ones, and its info message is `M_PAY_DAY_ACC_INFO_MONTH`.
 * Code that goes through the copies must not take every key for a number.
 */
export const TOTAL_DAY_PAY_COPIES = copiesOf([1, 2, 'MONTH', 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15], {
  info: 'M_PAY_DAY_ACC_INFO*',
  claim: 'C_GAIN_PAY_DAY_ACC_AWARD*',
  reply: 'M_GAIN_PAY_DAY_ACC_AWARD*',
});

/**
 * `funcOpenId` is found in `FunctionId`, the other parts among the messages. For copy 3 they are
 * `FUNOPEN_KAIFU_DAILY_PAY_3` and `M_KAIFU_DAILY_PAY_INFO_3`.
 */
export const KAIFU_DAILY_PAY_COPIES = copiesOf([1, 2, 3, 4, 5, 6, 7, 8, 9, 10], {
  funcOpenId: 'FUNOPEN_KAIFU_DAILY_PAY*',
  info: 'M_KAIFU_DAILY_PAY_INFO*',
  claim: 'C_GAIN_KAIFU_PAY_AWARD*',
  reply: 'M_GAIN_KAIFU_PAY_AWARD*',
});

/**
 * The star stands inside the name: `M*_GIFT_BAG_PANEL` becomes `M_WEEK_GIFT_BAG_PANEL`. With no
 * copy 1 in the list, the suffix is never left out.
 */
export const GIFT_PACK_COPIES = copiesOf(['WEEK', 'MONTH'], {
  info: 'M*_GIFT_BAG_PANEL',
  claim: 'C*_GIFT_BAG_AWARD',
  reply: 'M*_GIFT_AWARD',
});

/**
 * Reached by holiday, then part, then message. The star's place differs between the parts: the
 * `dailyPay` claim of `NATIONAL_DAY` is `C_GAIN_NATIONAL_DAY_ACC_PAY_AWARD`, while its
 * `totalDayPay` claim is `C_NATIONAL_DAY_ACC_DAY_PAY_AWARD`.
 */
export const HOLIDAY_COPIES = copiesOf(['NATIONAL_DAY', 'DOUBLE_TWELVE'], {
  login: { info: 'M*_ACT_LOGIN_INFO', claim: 'C*_ACT_LOGIN_AWARD', reply: 'M*_ACT_LOGIN_AWARD' },
  dailyPay: { info: 'M*_ACC_PAY_INFO', claim: 'C_GAIN*_ACC_PAY_AWARD', reply: 'M_GAIN*_ACC_PAY_AWARD' },
  totalDayPay: { info: 'M*_ACC_DAY_PAY_INFO', claim: 'C*_ACC_DAY_PAY_AWARD', reply: 'M*_ACC_DAY_PAY_AWARD' },
  totalPay: { info: 'M*_TOTAL_PAY_INFO', claim: 'C*_TOTAL_PAY_AWARD', reply: 'M*_TOTAL_PAY_AWARD' },
  gift: { info: 'M*_GIFT_INFO', claim: 'C*_GIFT_GAIN', reply: 'M*_GIFT_GAIN' },
  exchange: { info: 'M*_EXCHANGE_INFO', claim: 'C*_EXCHANGE_GAIN', reply: 'M*_EXCHANGE_GAIN' },
});

/** Only the numbered ones tell their end, and ask for several draws at once. */
export const FAMOUS_DRAW_COPIES = copiesOf([1, 2, 3, 4, 5, 6, 7, 8], {
  panel: 'M_FAMOUS_GENERAL_PANEL*',
  buy: 'C_FAMOUS_BUY_COUNT*',
  draw: 'C_FAMOUS_DRAW*',
  drawn: 'M_FAMOUS_AWARD*',
  claim: 'C_REQ_FAMOUS_DRAW*',
  claimed: 'M_RES_FAMOUS_AWARD*',
  askLog: 'C_REQ_FAMOUS_LOG*',
  fullLog: 'M_FAMOUS_FULL_LOG*',
  ownLog: 'M_FAMOUS_PRIVATE_LOG*',
});

/**
 * `buy` is the request and `bought` its counterpart from the server; their names differ in the
 * first letter alone, so a slip there would pick the wrong direction.
 */
export const PAY_SHOP_COPIES = copiesOf([1, 2, 3, 4, 5, 6], {
  funcOpenId: 'FUNOPEN_PAY_SHOP*',
  info: 'M_PAY_SHOP_INFO*',
  buy: 'C_PAY_SHOP_BUY*',
  bought: 'M_PAY_SHOP_BUY*',
});

/**
 * Within one copy the names have different stems, so the star has to be set in each of them. For
 * copy 3, `change` is `M_KAIFU_TARGET_UPDATE_3` and `buy` is `C_BUY_SEVEN_GIFT_3`.
 */
export const DAY_TARGET_COPIES = copiesOf([1, 2, 3, 4, 5], {
  funcOpenId: 'FUNOPEN_DAY_TARGET*',
  askInfo: 'C_KAIFU_SEVEN_DAY_INFO*',
  info: 'M_KAIFU_SEVEN_DAY_INFO*',
  change: 'M_KAIFU_TARGET_UPDATE*',
  claim: 'C_GAIN_KAIFU_SEVEN_DAY_AWARD*',
  claimed: 'M_GAIN_KAIFU_SEVEN_DAY_AWARD*',
  buy: 'C_BUY_SEVEN_GIFT*',
  bought: 'M_BUY_SEVEN_GIFT*',
});

/**
 * Most parts pair a request with a reply, as `smash` with `smashed`. `preview` has no request in
 * this table.
 */
export const EGG_COPIES = copiesOf([1, 2], {
  funcOpenId: 'FUNOPEN_GOLD_EGGS*',
  preview: 'M_EGG_AWARD_LIST*',
  askInfo: 'C_LUCKY_EGG_INFO*',
  info: 'M_LUCKY_EGG_INFO*',
  refresh: 'C_REFRESH_EGG_LIST*',
  refreshed: 'M_REFRESH_EGG_LIST*',
  smash: 'C_BREAK_EGG*',
  smashed: 'M_BREAK_EGG*',
  askLog: 'C_LUCKY_EGG_LOG*',
  log: 'M_LUCKY_EGG_LOG*',
});

/**
 * Written out because the number sits inside the name without an underscore: `M_KAIFU_WAR2_DATA`
 * cannot come from a star, which would give `_2`. A misspelt message is an error right here,
 * unlike in the tables made by `copiesOf`.
 */
export const WAR_BONUS_COPIES = {
  1: { info: messages.M_KAIFU_WAR_DATA, claim: messages.C_KAIFU_WAR_AWARD, reply: messages.M_KAIFU_WAR_AWARD },
  2: { info: messages.M_KAIFU_WAR2_DATA, claim: messages.C_KAIFU_WAR2_AWARD, reply: messages.M_KAIFU_WAR2_AWARD },
  3: { info: messages.M_KAIFU_WAR3_DATA, claim: messages.C_KAIFU_WAR3_AWARD, reply: messages.M_KAIFU_WAR3_AWARD },
};

/** The activities with a ranking, by their mode. */
export const RANKED_COPIES = {
  dnf: copiesOf([1], {
    funcOpenId: 'FUNOPEN_DNF_ACT*',
    end: 'M_KAIFU_DNF_END_TIME*',
    rank: { ask: 'C_KAIFU_DNF_RANK*', reply: 'M_KAIFU_DNF_RANK*' },
    tiers: { info: 'M_KAIFU_DNF_EXCHANGE_INFO*', claim: 'C_KAIFU_DNF_EXCHANGE_ID*', reply: 'M_KAIFU_DNF_EXCHANGE_ID*' },
    gifts: {
      subType: 'DNF*',
      info: 'M_KAIFU_DNF_GIFT_INFO*',
      claim: 'C_KAIFU_DNF_GIFT_GAIN*',
      reply: 'M_KAIFU_DNF_GIFT_GAIN*',
    },
  }),
  expedition: copiesOf([1], {
    funcOpenId: 'FUNOPEN_EXPEDITION_ACT*',
    end: 'M_KAIFU_EXPEDITION_END_TIME*',
    rank: { ask: 'C_KAIFU_EXPEDITION_RANK*', reply: 'M_KAIFU_EXPEDITION_RANK*' },
    gifts: {
      subType: 'EXPEDITION*',
      info: 'M_KAIFU_EXPEDITION_GIFT_INFO*',
      claim: 'C_KAIFU_EXPEDITION_GIFT_GAIN*',
      reply: 'M_KAIFU_EXPEDITION_GIFT_GAIN*',
    },
  }),
  ashram: copiesOf([1, 2, 3], {
    funcOpenId: 'FUNOPEN_ASHRAM_ACT*',
    end: 'M_KAIFU_TOWER_END_TIME*',
    rank: { ask: 'C_KAIFU_TOWER_RANK*', reply: 'M_KAIFU_TOWER_RANK*' },
    tiers: {
      info: 'M_KAIFU_TOWER_EXCHANGE_INFO*',
      claim: 'C_KAIFU_TOWER_EXCHANGE_ID*',
      reply: 'M_KAIFU_TOWER_EXCHANGE_ID*',
    },
  }),
  dice: copiesOf([1, 2, 3, 4], {
    funcOpenId: 'FUNOPEN_DICE_ACT*',
    end: 'M_KAIFU_CBG_END_TIME*',
    rank: { ask: 'C_KAIFU_CBG_RANK*', reply: 'M_KAIFU_CBG_RANK*' },
    tiers: { info: 'M_KAIFU_CBG_EXCHANGE_INFO*', claim: 'C_KAIFU_CBG_EXCHANGE_ID*', reply: 'M_KAIFU_CBG_EXCHANGE_ID*' },
    gifts: {
      subType: 'DICE*',
      info: 'M_KAIFU_CBG_GIFT_INFO*',
      claim: 'C_KAIFU_CBG_GIFT_GAIN*',
      reply: 'M_KAIFU_CBG_GIFT_GAIN*',
    },
  }),
  travel: copiesOf([1, 2, 3, 4, 5, 6], {
    funcOpenId: 'FUNOPEN_TRAVEL_ACT*',
    end: 'M_GENERAL_JOURNEY_END_TIME*',
    rank: { ask: 'C_GENERAL_JOURNEY_RANK*', reply: 'M_GENERAL_JOURNEY_RANK*' },
    tiers: { info: 'M_GENERAL_JOURNEY_EXCHANGE*', claim: 'C_EXCHANGE_JOURNEY_ID*', reply: 'M_EXCHANGE_JOURNEY_ID*' },
    shop: { info: 'M_GENERAL_JOURNEY_SHOP*', buy: 'C_BUY_GENERAL_SHOP*', bought: 'M_BUY_GENERAL_SHOP*' },
    wheel: {
      info: 'M_JOURNEY_TURN_INFO*',
      draw: 'C_JOURNEY_TURN_DRAW*',
      drawn: 'M_JOURNEY_TURN_DRAW*',
      refresh: 'C_JOURNEY_TURN_REFRESH*',
      refreshed: 'M_JOURNEY_TURN_REFRESH*',
      end: 'C_JOURNEY_TURN_END*',
      askLog: 'C_JOURNEY_TURN_LOG*',
      log: 'M_JOURNEY_TURN_LOG*',
    },
  }),
  dupGeneral: copiesOf([1, 2, 3, 4, 5, 6, 7], {
    funcOpenId: 'FUNOPEN_DUP_GENERAL_ACT*',
    end: 'M_KAIFU_DUP_GENERAL_END_TIME*',
    rank: { ask: 'C_KAIFU_DUP_GENERAL_RANK*', reply: 'M_KAIFU_DUP_GENERAL_RANK*' },
    gifts: {
      subType: 'DUP_GENERAL*',
      info: 'M_KAIFU_DUP_GENERAL_GIFT_INFO*',
      claim: 'C_KAIFU_DUP_GENERAL_GIFT_GAIN*',
      reply: 'M_KAIFU_DUP_GENERAL_GIFT_GAIN*',
    },
    exchange: {
      info: 'M_KAIFU_DUP_GENERAL_EXCHANGE*',
      claim: 'C_KAIFU_DUP_GENERAL_EXCHANGE_ID*',
      reply: 'M_KAIFU_DUP_GENERAL_EXCHANGE_ID*',
    },
  }),
  hall: copiesOf([1, 2], {
    funcOpenId: 'FUNOPEN_HALL_ACT*',
    end: 'M_DUP_HALL_ACT_END_TIME*',
    rank: { ask: 'C_DUP_HALL_ACT_RANK*', reply: 'M_DUP_HALL_ACT_RANK*' },
    tiers: {
      info: 'M_DUP_HALL_ACT_EXCHANGE_INFO*',
      claim: 'C_DUP_HALL_ACT_EXCHANGE_ID*',
      reply: 'M_DUP_HALL_ACT_EXCHANGE_ID*',
    },
    maze: {
      data: 'M_KAIFU_MINE_DATA*',
      log: 'M_KAIFU_MINE_LOG*',
      open: 'C_KAIFU_MINE_OPEN*',
      opened: 'M_KAIFU_MINE_OPEN*',
      use: 'C_KAIFU_MINE_USE*',
      used: 'M_KAIFU_MINE_USE*',
    },
  }),
};
