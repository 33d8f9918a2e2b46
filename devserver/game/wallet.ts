/*
 * Holds each player's currencies and is the way to read, spend, grant or set them. `pay`, `grant`
 * and `setMoney` differ only in how they combine the held and the given amount; all three go
 * through `change`, which checks, caps, stores and then tells the client. The table of currencies
 * links the names used in code to money types, item ids and attribute keys. Prices can also name
 * money that lies in the bag, for which this code gives just the item id.
 */
import { M_PLAYER_UPDATE_ATTR_BIGINT, M_PLAYER_UPDATE_ATTR_INT, MoneyType, UpdateAttrConst } from '#protocol';
import { countDeed } from './deeds';
import { slice } from './feature';
import type { Player } from './Player';

/** By their field in the base data: the money type of prices, the item id of awards, the key of attribute pushes. */
const CURRENCIES = [
  { name: 'goldCoin', type: MoneyType.GOLD_COIN, tid: 100001, key: UpdateAttrConst.PLAYER_GOLD_COIN },
  { name: 'silverCoin', type: MoneyType.SILVER_COIN, tid: 100002, key: UpdateAttrConst.PLAYER_SILVER_COIN },
  { name: 'foodGrass', type: MoneyType.FOOD_GRASS, tid: 100003, key: UpdateAttrConst.PLAYER_FOOD_GRASS },
  { name: 'honor', type: MoneyType.HONOR, tid: 100004, key: UpdateAttrConst.PLAYER_HONOR },
  { name: 'feats', type: MoneyType.FEATS, tid: 100005, key: UpdateAttrConst.PLAYER_FEATS },
  { name: 'soul', type: MoneyType.SOUL, tid: 100009, key: UpdateAttrConst.PLAYER_SOUL },
  { name: 'spar', type: MoneyType.SPAR, tid: 100010, key: UpdateAttrConst.PLAYER_SPAR },
  { name: 'expedition', type: MoneyType.EXPEDITION, tid: 100011, key: UpdateAttrConst.PLAYER_EXPEDITION },
  { name: 'rideEssence', type: MoneyType.HORSE_ESSENCE, tid: 100012, key: UpdateAttrConst.PLAYER_HORSE_ESSENCE },
  {
    name: 'guildContribution',
    type: MoneyType.GUILD_CONTRIBUTION,
    tid: 100013,
    key: UpdateAttrConst.PLAYER_GUILD_CONTRIBUTION,
  },
  { name: 'tupo', type: MoneyType.TUPO, tid: 100026, key: UpdateAttrConst.PLAYER_TUPO },
  { name: 'mirage', type: MoneyType.DREAM, tid: 100027, key: UpdateAttrConst.PLAYER_DREAM },
  { name: 'palaceSilver', type: MoneyType.ROYAL_MONEY, tid: 100028, key: UpdateAttrConst.PLAYER_ROYAL_MONEY },
  { name: 'wudao', type: MoneyType.WUDAO, tid: 100029, key: UpdateAttrConst.PLAYER_WUDAO },
  { name: 'trainPoint', type: MoneyType.ASHRAM, tid: 100030, key: UpdateAttrConst.PLAYER_ASHRAM },
  { name: 'undergroundStone', type: MoneyType.CONVEYOR_STONE, tid: 100034, key: UpdateAttrConst.CONVEYOR_STONE },
  {
    name: 'countryContribution',
    type: MoneyType.COUNTRY_CONTRIBUTION,
    tid: 100035,
    key: UpdateAttrConst.COUNTRY_CONTRIBUTION,
  },
] as const;

/**
 * Kept out of `CURRENCIES` because the wallet holds no balance for them.
 */
const BAG_CURRENCIES = [
  { type: MoneyType.GOD_EQUIP, tid: 130006 },
  { type: MoneyType.GOD_CLOTH, tid: 130012 },
];

/**
 * Derived from the table, whose `as const` keeps the names as literals: a new row there extends
 * this type.
 */
export type Currency = (typeof CURRENCIES)[number]['name'];
export type Money = Partial<Record<Currency, number>>;

const INT32_MAX = 2 ** 31 - 1;
const RICH_DEFAULT = 50_000;
const RICH_START: Money = { goldCoin: 88_888, silverCoin: 25_000_000, foodGrass: 1_200_000 };
const POOR_START: Money = { goldCoin: 100, silverCoin: 10_000, foodGrass: 2000 };

/**
 * The poor start is copied, since `change` writes into the wallet and would otherwise alter the
 * shared constant. A rich player gets every currency: 88,888 gold, for example, and 50,000 honor
 * by default.
 */
const wallet = slice(({ isRich }): Money => {
  if (!isRich) return { ...POOR_START };
  return Object.fromEntries(CURRENCIES.map(({ name }) => [name, RICH_START[name] ?? RICH_DEFAULT]));
});

/** These two travel in 64 bits. */
const isWide = (currency: Currency) => currency === 'silverCoin' || currency === 'foodGrass';

/** Nothing for the money types that are bag items. */
export function currencyOfType(type: number): Currency | undefined {
  return CURRENCIES.find((currency) => currency.type === type)?.name;
}

/** The item id under which a price in that money type is paid, from the wallet or from the bag. */
export function tidOfMoneyType(type: number): number {
  const currency = [...CURRENCIES, ...BAG_CURRENCIES].find((it) => it.type === type);
  if (!currency) throw new RangeError(`Not a money type: ${type}`);
  return currency.tid;
}

export function currencyOfTid(tid: number): Currency | undefined {
  // Item ids of bag money give undefined here, as the wallet does not hold them.
  return CURRENCIES.find((currency) => currency.tid === tid)?.name;
}

export function moneyOf(player: Player): Readonly<Money> {
  // This is the live wallet, not a copy: later changes show through it.
  return wallet(player);
}

export function balance(player: Player, currency: Currency): number {
  return wallet(player)[currency] ?? 0;
}

/**
 * Rejects NaN, fractions, negative numbers and those too large to be exact.
 */
const isAmount = (amount: number) => Number.isSafeInteger(amount) && amount >= 0;

/** A negative price cannot be paid: it comes from a count that the client made up. */
export function canPay(player: Player, price: Money): boolean {
  // Currencies that the price leaves out count as 0 and pass.
  return CURRENCIES.every(({ name }) => {
    const amount = price[name] ?? 0;
    return isAmount(amount) && amount <= balance(player, name);
  });
}

/** Takes the whole price and tells the client, or takes nothing and returns false. */
export function pay(player: Player, price: Money): boolean {
  // The whole price is checked before anything is taken, so a lack of one currency leaves the
  // others untouched. This check is also what keeps balances from going below zero, as `change`
  // has no lower limit.
  if (!canPay(player, price)) return false;
  change(player, price, (held, amount) => held - amount);
  if (price.goldCoin) countDeed(player, 'goldSpent', price.goldCoin);
  return true;
}

export function grant(player: Player, gain: Money): void {
  // A gain beyond the cap is lost: 2,147,483,600 gold plus 100 ends at 2,147,483,647.
  change(player, gain, (held, amount) => held + amount);
}

/**
 * Replaces the named currencies and leaves the rest as they are.
 */
export function setMoney(player: Player, money: Money): void {
  change(player, money, (_held, amount) => amount);
}

function change(player: Player, money: Money, combine: (held: number, amount: number) => number): void {
  // Throws before the first write, so a bad amount in one currency cannot leave the others half
  // changed.
  if (!Object.values(money).every(isAmount)) throw new RangeError(`Not an amount of money: ${JSON.stringify(money)}`);
  const narrow: { key: number; value: number }[] = [];
  const wide: typeof narrow = [];
  for (const { name, key } of CURRENCIES) {
    const amount = money[name];
    // An absent currency is skipped, but a 0 is not: `setMoney` needs it to empty a balance.
    if (amount === undefined) continue;
    // What the wire cannot carry would arrive as a debt.
    const value = Math.min(combine(balance(player, name), amount), isWide(name) ? Number.MAX_SAFE_INTEGER : INT32_MAX);
    wallet(player)[name] = value;
    // The client gets the new balance, not the difference.
    (isWide(name) ? wide : narrow).push({ key, value });
  }
  // The two widths travel in separate messages, and one with nothing in it is not sent. Both go
  // out after all balances are stored.
  if (narrow.length > 0) player.send(M_PLAYER_UPDATE_ATTR_INT.of({ attrList: narrow }));
  if (wide.length > 0) player.send(M_PLAYER_UPDATE_ATTR_BIGINT.of({ attrList: wide }));
}
