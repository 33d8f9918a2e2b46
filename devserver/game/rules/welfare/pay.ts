/*
 * Offers gold packs for sale and answers a request for the catalogue. What was paid today is
 * pushed at login and again at midnight. Two GM commands help with trying this out: one sends a
 * made-up price down the payment path, the other moves the account's clock to the next day.
 */
import { C_PAY_DATA, RechargeType } from '#protocol';
import { type GmCommand, on, type PayItem, type Rules } from '../../feature';
import type { GameServer } from '../../GameServer';
import type { Player } from '../../Player';
import { pushCatalogue, pushPaidToday, takePayment } from '../../recharge';

/** Price in whole units, and the bonus of every purchase but the first. */
const GOLD_PACKS = [
  [6, 6],
  [30, 30],
  [98, 110],
  [198, 260],
  [328, 600],
  [648, 1600],
];
const GOLD_A_UNIT = 10;
/** In hundredths; the sums travel in 32 bits. */
const MOST_AT_ONCE = 10_000_000;

/**
 * Prices are in hundredths: the pack [30, 30] becomes `g30` with price 3000, 300 gold and a bonus
 * of 30.
 */
const goldPacks = GOLD_PACKS.map(
  ([units, plusGold]): PayItem => ({
    id: `g${units}`,
    type: RechargeType.GOLD,
    price: units * 100,
    gold: units * GOLD_A_UNIT,
    plusGold,
  }),
);

/** A command comes over the player's connection. */
function command(
  words: Omit<GmCommand, 'run'>,
  run: (game: GameServer, player: Player, number: number) => string | undefined,
): GmCommand {
  return {
    ...words,
    // Without a connection there is no game to act on, so the command does nothing.
    run: (player, number) => player.account.connection && run(player.account.connection.game, player, number),
  };
}

export const payRules: Rules = {
  name: 'pay',
  login: pushPaidToday,
  midnight: pushPaidToday,
  payItems: goldPacks,
  requests: [on(C_PAY_DATA, (player, _request, game) => pushCatalogue(player, game))],
  gm: [
    command({ cmd: 'pay', desc: '模擬儲值（單位：分）', example: [600] }, (game, player, price) => {
      if (price < 1 || price > MOST_AT_ONCE) return `金額須在1至${MOST_AT_ONCE}之間`;
      takePayment(game, player, { id: '', type: RechargeType.GOLD, price });
    }),
    command({ cmd: 'next day', desc: '跳到明日零時', example: [] }, (game, { account, clock }) => {
      // Hour 24 rolls over to the next date, here one second past its midnight. `clock.ms` is in
      // milliseconds, and the division passes seconds on.
      game.setClock(account, new Date(clock.ms).setHours(24, 0, 1, 0) / 1000);
      return undefined;
    }),
  ],
};
