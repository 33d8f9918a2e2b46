/*
 * Tracks VIP experience, derives the level from it, and hands out a free and a priced gift for
 * each level. The level lives in the player's profile and the experience here, so `setExp` is the
 * one place in this code that writes both and then informs the client. Other rules read the level
 * through `vipLevelOf` and its benefits through `vipPower`.
 */
import {
  C_VIP_COST_GIFT,
  C_VIP_FREE_GIFT,
  M_VIP_COST_GIFT,
  M_VIP_FREE_GIFT,
  M_VIP_INFO,
  UseEffectType,
} from '#protocol';
import { PLAYER_HINTS } from '../../../content/city/player/texts';
import { VIP_HINTS, vipRows } from '../../../content/welfare/pay/vip';
import { on, type Rules, slice } from '../../feature';
import { give } from '../../inventory';
import type { Player } from '../../Player';
import { canPay, pay } from '../../wallet';
import { onEffect } from '../bagUses';
import { profile } from '../player';
import { packageOf } from './packages';

const TOP_LEVEL = Object.keys(vipRows).length;

export const vipLevelOf = (player: Player) => profile(player).vipLevel;

/**
 * Level 0 has no row and needs no experience.
 */
const thresholdOf = (level: number) => vipRows[level]?.exp ?? 0;

/**
 * Experience starts at the threshold of the level the profile already has; from 0, the first
 * points gained could lower that level.
 */
const vip = slice((player) => ({
  exp: thresholdOf(vipLevelOf(player)),
  claimed: new Set<number>(),
  bought: new Set<number>(),
}));

/** What the player's level adds to the count that a key of `VipConst` names. */
export function vipPower(player: Player, key: number): number {
  // A level without a row, or a row without that power, adds 0.
  return vipRows[vipLevelOf(player)]?.power.find((power) => power.key === key)?.value ?? 0;
}

export function addVipExp(player: Player, points: number): void {
  setExp(player, vip(player).exp + points);
}

function setExp(player: Player, exp: number): void {
  vip(player).exp = exp;
  // The level is the number of thresholds reached: if they were 10, 50 and 100, then 60 points
  // would give level 2. Less experience lowers the level again.
  profile(player).vipLevel = Object.values(vipRows).filter((row) => row.exp <= exp).length;
  pushInfo(player);
}

function pushInfo(player: Player): void {
  const { exp, claimed, bought } = vip(player);
  player.send(M_VIP_INFO.of({ vipExp: exp, vipLv: vipLevelOf(player), freeGift: [...claimed], costGift: [...bought] }));
}

/** Gives a level's gift for its price, or says why not. */
function sellGift(player: Player, level: number, had: Set<number>, gift?: { id: number; price: number }): boolean {
  if (!gift || level > vipLevelOf(player)) player.hint(VIP_HINTS.levelTooLow);
  else if (had.has(level)) player.hint(VIP_HINTS.hadGift);
  else if (!canPay(player, { goldCoin: gift.price })) player.hint(PLAYER_HINTS.lacksGold);
  else if (give(player, packageOf(gift.id))) {
    // Paying comes after the gift was given, so a failed `give` costs nothing. The check above has
    // already made sure that the gold is there.
    if (gift.price > 0) pay(player, { goldCoin: gift.price });
    had.add(level);
    return true;
  }
  return false;
}

export const vipRules: Rules = {
  name: 'vip',
  login: pushInfo,
  requests: [
    on(C_VIP_FREE_GIFT, (player, { vipLv: { value: vipLv } }) => {
      const row = vipRows[vipLv];
      const gift = row && { id: row.free_gift, price: 0 };
      if (sellGift(player, vipLv, vip(player).claimed, gift)) player.send(M_VIP_FREE_GIFT.of({ vipLv }));
    }),
    on(C_VIP_COST_GIFT, (player, { vipLv: { value: vipLv } }) => {
      const row = vipRows[vipLv];
      const gift = row && { id: row.cost_gift, price: row.final_price };
      if (sellGift(player, vipLv, vip(player).bought, gift)) player.send(M_VIP_COST_GIFT.of({ vipLv }));
    }),
  ],
  uses: [
    onEffect(UseEffectType.ADD_VIP_EXP, (player, { row, count, consume }) => {
      // Experience is added only if the items could be consumed: 3 items worth 100 each add 300.
      if (consume()) addVipExp(player, row.effectList[0] * count);
    }),
  ],
  gm: [
    {
      cmd: 'set vip',
      desc: '設定VIP等級',
      example: [12],
      run(player, level) {
        if (level > TOP_LEVEL) return `VIP等級須在0至${TOP_LEVEL}之間`;
        // Setting the experience instead of the level keeps the two in step.
        setExp(player, thresholdOf(level));
      },
    },
  ],
};
