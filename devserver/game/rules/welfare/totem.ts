/*
 * Unlocks a totem through a paid pack and then raises its star for materials. Purchases, upgrades,
 * logins and the GM command all end in `setState`, which stores whether the totem is unlocked and
 * tells the client. The star is kept apart from the lock and starts at 1.
 */
import {
  C_PLAYER_TOTEM_DATA,
  C_TOTEM_UPGRADE,
  GiftSubType,
  M_UPDATE_PLAYER_TOTEM,
  RechargeType,
  TotemState,
} from '#protocol';
import { ACCOUNT_HINTS, totemRows } from '../../../content/generals/accountTables';
import { TOTEM_AWARD, TOTEM_PRICE } from '../../../content/welfare/offers/goods';
import { on, type PayItem, type Rules, slice } from '../../feature';
import { give } from '../../inventory';
import type { Player } from '../../Player';
import { charge, type Refusal } from '../generals/roster';

const totem = slice(({ isRich }) => ({ isUnlocked: isRich, star: 1 }));

const pack: PayItem = {
  id: 'totem',
  type: RechargeType.GIFT,
  subType: GiftSubType.TOTEM,
  price: TOTEM_PRICE,
  // The lock is the only record of the purchase, so locking the totem again by GM command makes
  // the pack available once more.
  canBuy: (player) => !totem(player).isUnlocked,
};

/** The two states that announce a change are told only here, once. */
function setState(player: Player, status: TotemState): void {
  const state = totem(player);
  state.isUnlocked = status === TotemState.FirstTotem || status === TotemState.Totem;
  // A locked totem is shown at step 0, though its stored star stays as it was.
  player.send(M_UPDATE_PLAYER_TOTEM.of({ status, step: state.isUnlocked ? state.star : 0 }));
}

/**
 * Picks the two states without an announcement, so a login or an upgrade does not repeat the news
 * of the unlocking.
 */
const pushState = (player: Player) =>
  setState(player, totem(player).isUnlocked ? TotemState.Totem : TotemState.TotemRecharge);

function starUp(player: Player): Refusal {
  const state = totem(player);
  const next = totemRows[state.star + 1];
  if (!state.isUnlocked) return ACCOUNT_HINTS.totemLocked;
  // Each row holds the cost of reaching its star: going from 1 to 2 charges the material of row 2.
  // No next row means the top is reached.
  const refusal = next ? charge(player, [next.material_tid, next.material_num]) : ACCOUNT_HINTS.atTop;
  if (refusal) return refusal;
  // Reached only after the charge went through, so a refused upgrade leaves the star alone.
  state.star++;
  pushState(player);
}

export const totemRules: Rules = {
  name: 'totem',
  login: pushState,
  payItems: [pack],
  paid(player, item) {
    // Compared by identity: other items that were paid for are left to other rules.
    if (item !== pack) return;
    give(player, TOTEM_AWARD);
    setState(player, TotemState.FirstTotem);
  },
  requests: [
    on(C_PLAYER_TOTEM_DATA, pushState),
    on(C_TOTEM_UPGRADE, (player) => {
      const refusal = starUp(player);
      if (refusal) player.hint(refusal);
    }),
  ],
  gm: [
    {
      cmd: 'set totem',
      desc: '設定圖騰狀態（1、2 特惠，3、4 已解鎖）',
      example: [TotemState.TotemRecharge],
      run(player, number) {
        const state = Object.values(TotemState).find((known) => known === number);
        if (!state) return '狀態須在1至4之間';
        setState(player, state);
      },
    },
  ],
};
