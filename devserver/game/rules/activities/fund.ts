/*
 * Sells a fund once and then hands out its awards as the player reaches their levels. A payment
 * arrives through paid, which marks the fund as bought, and claims check that mark. Login,
 * midnight and payment send the panel to rich players.
 */
import { C_INVEST_AWARD, FundSubType, M_INVEST_AWARD, M_INVEST_PANEL, RechargeType } from '#protocol';
import { FUND_ENTRIES, FUND_PRICE } from '../../../content/activities/fund';
import { on, type PayItem, type Rules, slice } from '../../feature';
import { awardList } from '../../inventory';
import { levelOf } from '../../level';
import type { Player } from '../../Player';
import { claimOnce } from '../welfare/goals';
import { areRunning, endOf } from './running';

const DAY = 86_400;

const fund = slice(() => ({ isBought: false, claimed: new Set<number>() }));

const item: PayItem = {
  id: 'fund',
  type: RechargeType.FUND,
  subType: FundSubType.INVEST,
  price: FUND_PRICE,
  canBuy: (player) => areRunning(player) && !fund(player).isBought,
};

function push(player: Player): void {
  if (!player.isRich) return;
  const { isBought, claimed } = fund(player);
  // Days left are rounded up and never negative: 1.5 days give 2, an ended activity gives 0.
  player.send(
    M_INVEST_PANEL.of({
      investData: FUND_ENTRIES.map(({ id, level, award }) => ({ id, day: level, awardList: awardList(award) })),
      awardList: [...claimed],
      accDay: Number(isBought),
      endDay: Math.max(0, Math.ceil((endOf(player) - player.clock.now) / DAY)),
    }),
  );
}

export const fundRules: Rules = {
  name: 'fund',
  login: push,
  midnight: push,
  payItems: [item],
  paid(player, { id }) {
    // A payment for another item must not mark the fund as bought.
    if (id !== item.id) return;
    fund(player).isBought = true;
    push(player);
  },
  requests: [
    on(C_INVEST_AWARD, (player, { id: { value: id } }) => {
      const { isBought, claimed } = fund(player);
      // Finds nothing until the fund is bought and the level reached, so claimOnce then gets no
      // award.
      const entry = FUND_ENTRIES.find((it) => it.id === id && isBought && it.level <= levelOf(player));
      if (claimOnce(player, claimed, id, entry?.award)) player.send(M_INVEST_AWARD.of({ id }));
    }),
  ],
};
