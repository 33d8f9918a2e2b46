/*
 * Gives level gifts, once each, when the player's level is high enough, and the awards of gift
 * codes. Level gifts are claimed through `claimOnce`. Codes are strings and have hints of their
 * own, so `useCode` makes the same checks itself.
 */
import {
  C_GAIN_LEVEL_AWARD,
  C_LEVEL_AWARD_INFO,
  C_USE_PLAYER_CODE,
  M_GAIN_LEVEL_AWARD,
  M_LEVEL_AWARD_INFO,
  M_USE_PLAYER_CODE,
} from '#protocol';
import { giftCodes, levelGiftRows } from '../../../content/welfare/awards/tables';
import { AWARD_HINTS } from '../../../content/welfare/awards/texts';
import { on, type Rules, slice } from '../../feature';
import { awardList, give } from '../../inventory';
import { levelOf } from '../../level';
import type { Player } from '../../Player';
import { claimOnce } from './goals';
import { packageOf } from './packages';

/**
 * `rich` starts with gift 1 already claimed.
 */
const claimedGifts = slice(({ isRich }) => new Set(isRich ? [1] : []));
const usedCodes = slice(() => new Set<string>());

const pushClaimed = (player: Player) => player.send(M_LEVEL_AWARD_INFO.of({ hadGainList: [...claimedGifts(player)] }));

function claimLevelGift(player: Player, id: number): void {
  const row = levelGiftRows[id];
  // An unknown id has no row and ends up as unearned, without its level being read.
  const earned = row && levelOf(player) >= row.lv ? packageOf(row.reward) : undefined;
  if (!claimOnce(player, claimedGifts(player), id, earned)) return;
  // A successful claim implies that `earned` is set, so the empty list only satisfies the type
  // checker.
  player.send(M_GAIN_LEVEL_AWARD.of({ id, awardList: awardList(earned ?? []) }));
  pushClaimed(player);
}

function useCode(player: Player, { code }: C_USE_PLAYER_CODE): void {
  const award = giftCodes.get(code);
  if (!award) player.hint(AWARD_HINTS.unknownCode);
  else if (usedCodes(player).has(code)) player.hint(AWARD_HINTS.usedCode);
  else if (give(player, award)) {
    // Noted only once the award is given, so a code that failed for lack of room can be used
    // again.
    usedCodes(player).add(code);
    player.send(M_USE_PLAYER_CODE.of({ result: 1, award: awardList(award) }));
    return;
  }
  // All refusals end here, while the success above returns before it.
  player.send(M_USE_PLAYER_CODE.of({ result: 0 }));
}

/** Level gifts and gift codes. */
export const giftRules: Rules = {
  name: 'gifts',
  login: pushClaimed,
  requests: [
    on(C_LEVEL_AWARD_INFO, pushClaimed),
    on(C_GAIN_LEVEL_AWARD, (player, { id }) => claimLevelGift(player, id.value)),
    on(C_USE_PLAYER_CODE, useCode),
  ],
};
