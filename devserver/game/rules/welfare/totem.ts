import { C_PLAYER_TOTEM_DATA, GiftSubType, M_UPDATE_PLAYER_TOTEM, RechargeType, TotemState } from '#protocol';
import { TOTEM_AWARD, TOTEM_PRICE } from '../../../content/welfare/offers/goods';
import { on, type PayItem, type Rules, slice } from '../../feature';
import { give } from '../../inventory';
import type { Player } from '../../Player';

const totem = slice(({ isRich }) => ({ isUnlocked: isRich }));

const pack: PayItem = {
  id: 'totem',
  type: RechargeType.GIFT,
  subType: GiftSubType.TOTEM,
  price: TOTEM_PRICE,
  canBuy: (player) => !totem(player).isUnlocked,
};

/** The two states that announce a change are told only here, once. */
function setState(player: Player, status: TotemState): void {
  totem(player).isUnlocked = status === TotemState.FirstTotem || status === TotemState.Totem;
  player.send(M_UPDATE_PLAYER_TOTEM.of({ status }));
}

const pushState = (player: Player) =>
  setState(player, totem(player).isUnlocked ? TotemState.Totem : TotemState.TotemRecharge);

export const totemRules: Rules = {
  name: 'totem',
  login: pushState,
  payItems: [pack],
  paid(player, item) {
    if (item !== pack) return;
    give(player, TOTEM_AWARD);
    setState(player, TotemState.FirstTotem);
  },
  requests: [on(C_PLAYER_TOTEM_DATA, pushState)],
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
