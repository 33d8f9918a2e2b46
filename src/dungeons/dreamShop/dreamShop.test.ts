/*
 * Tests the dream shop through the running game: one test buys on both pages and checks purse,
 * bag, order and buttons, the other checks the red dot at its threshold. Both enter the game
 * first, since the managers and the player's role are read from there.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import { stage } from '#engine';
import { BagManager } from '#items/BagManager';
import { DupConst } from '#protocol';
import { openCard, press } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { textsOf } from '#testing/watch';
import { DupChallengeMainManager } from '../challenge/DupChallengeMainManager';
import { DupMilitaryView } from '../military/DupMilitaryView';
import { DreamShopGoodsItem } from './DreamShopGoodsItem';
import { DreamShopManager } from './DreamShopManager';
import { DreamShopPanel } from './DreamShopPanel';
import { DreamShopScoreItem } from './DreamShopScoreItem';

const manager = () => DreamShopManager.getInstance();
const held = (tid: number) => BagManager.getInstance().getPropsCountByTid(tid);

test('a purchase on each page; a score goods is sold once, and only from its score', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  const { roleInfo } = RoleManager.getInstance();
  // The expected values are worked out before anything is bought: the two purchases together cost
  // 700 dream and bring 1 of one item and 20 of the other.
  const before = [roleInfo.dream - 400 - 300, held(130007) + 1, held(130004) + 20];
  await openCard(DupConst.TYPE_MILITARY);
  await press(firstShown(DupMilitaryView).shopButton);
  await press(firstShown(DreamShopGoodsItem).buyButton);
  expect(textsOf(firstShown(DreamShopGoodsItem))).toContain('可購4次');

  await press(firstShown(DreamShopPanel).gTabBtns.getTabBtns()[1]);
  await press(firstShown(DreamShopScoreItem).buyButton);
  expect([roleInfo.dream, held(130007), held(130004)]).toEqual(before);
  // The score is 240, which goods 4 asks and goods 5 and 6 pass.
  const cells = shownIn(stage, DreamShopScoreItem).toSorted((a, b) => a.itemIndex - b.itemIndex);
  // Goods 1 has just been bought and moves to the end. Of the rest, 2, 3 and 4 can be bought,
  // while 5 and 6 ask for more score than 240 and lose their buttons.
  expect(cells.map(({ data }) => data.id)).toEqual([2, 3, 4, 5, 6, 1]);
  expect(cells.map(({ buyButton }) => buyButton.visible)).toEqual([true, true, true, false, false, false]);
  // The fourth cell holds goods 5, which is unlocked at a score of 250.
  expect(textsOf(cells[3])).toContain('積分達到250解鎖');
  // Takes out the notices gathered so far, so that the next check sees only the refusal.
  notices();
  // The button of goods 1 is hidden by now, so the event is sent directly to reach the sold-out
  // check.
  GameDispatcher.getInstance().emit(EventName.DREAM_SHOP_BUY_REQ, { id: 1, count: 1 });
  expect(notices()).toEqual(['該商品已售罄']);
  await expectServerAgrees(player);
});

test("the red dot follows the purse, and lights the military dungeon's", async () => {
  await enterHud();
  const { roleInfo } = RoleManager.getInstance();
  const dotsWith = (dream: number) => {
    // Setting the purse is enough: the change makes the controller check the flag, and the manager
    // passes it on to the military dungeon.
    roleInfo.dream = dream;
    return [manager().isFlag, DupChallengeMainManager.getInstance().getFlagValue(DupConst.TYPE_MILITARY)];
  };
  expect(dotsWith(299)).toEqual([false, 0]);
  expect(dotsWith(300)).toEqual([true, 1]);
});
