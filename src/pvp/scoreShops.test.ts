/*
 * Checks the honour shop and the contest's shop, which work alike: one page of common goods and
 * one whose goods sell once and unlock by a standing. Two tests buy through the real screens,
 * reckoning the expected balances before the first purchase and comparing at the end. A table of
 * cases then sets the two lock rules side by side, and the last test follows the dots from the
 * player's currencies up to the city building.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import type { ScoreCellBase } from '#economy/score/ScoreCellBase';
import { resources, stage } from '#engine';
import { BagManager } from '#items/BagManager';
import { ArenaShopItemSocketVo, M_ARENA_INFO, M_WUDAO_SHOP } from '#protocol';
import { loadSampleContent } from '#testing/content';
import { press, pressBuilding } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ArenaManager } from './arena/ArenaManager';
import { ArenaPanel } from './arena/ArenaPanel';
import { BiWuShopGoodsItem } from './biwuShop/BiWuShopGoodsItem';
import { BiWuShopManager } from './biwuShop/BiWuShopManager';
import { BiWuShopPanel } from './biwuShop/BiWuShopPanel';
import { BiWuShopScoreItem } from './biwuShop/BiWuShopScoreItem';
import { HonorShopArenaItem } from './honorShop/HonorShopArenaItem';
import { HonorShopGoodsItem } from './honorShop/HonorShopGoodsItem';
import { HonorShopManager } from './honorShop/HonorShopManager';
import { HonorShopPanel } from './honorShop/HonorShopPanel';
import { HonorShopVo } from './honorShop/HonorShopVo';
import { PveConst } from './pve/PveConst';
import { PveItem } from './pve/PveItem';
import { PveManager } from './pve/PveManager';

const role = () => RoleManager.getInstance().roleInfo;
/**
 * Read from the bag at each call, so that the same expression serves before and after a purchase.
 */
const held = (tid: number) => BagManager.getInstance().getPropsCountByTid(tid);
const bus = () => GameDispatcher.getInstance();

/**
 * `abstract new` lets the abstract type stand for its concrete cells, and `never[]` accepts a
 * constructor with any parameters.
 */
type CellClass = abstract new (...args: never[]) => ScoreCellBase;

/** The goods in view in their order, with what can be done with each. */
const goodsIn = (type: CellClass) =>
  shownIn(stage, type)
    .toSorted((a, b) => a.itemIndex - b.itemIndex)
    .map(({ data, buyButton }) => `${data.id}${buyButton.visible ? ' sells' : ''}${buyButton.hasBubble ? '!' : ''}`);

test('the honour shop sells on both pages, each arena goods once', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  // The balances expected at the end, worked out beforehand: two purchases together cost 800 + 200
  // honour and bring 10 of one thing and 5 of another.
  const before = [role().honor - 800 - 200, held(110003) + 10, held(130004) + 5];
  await pressBuilding(MainCityBuildId.Arena);
  await press(firstShown(PveItem));
  await press(firstShown(ArenaPanel).shopButton);
  // Goods 4 can be bought from but has no dot, while 5 and 6 offer no button. The fourth cell,
  // goods 5, tells in the next check that it unlocks at place 50.
  expect(goodsIn(HonorShopArenaItem)).toEqual(['1 sells!', '2 sells!', '4 sells', '5', '6', '200 sells!']);
  expect(textsOf(shownIn(stage, HonorShopArenaItem)[3])).toContain('名次達第50名解鎖');
  await screenshot('honorShop-arena');
  // The second tap of a double one finds the next goods in the place.
  const { buyButton } = firstShown(HonorShopArenaItem);
  // Tapped without waiting for things to settle. The test goes on as soon as the manager reports
  // goods 1 as sold out, and then presses the same button object again.
  tap(buyButton);
  await until(() => HonorShopManager.getInstance().getHonorShopVo(1)?.isSoldOut);
  await press(buyButton);
  // One notice for two presses: the second bought nothing.
  expect(notices()).toEqual(['獲得御酒x10']);
  // Sold-out goods move to the end, behind even the locked ones.
  expect(goodsIn(HonorShopArenaItem)).toEqual(['2 sells!', '4 sells', '5', '6', '200 sells!', '1']);

  // The shop was opened on the arena page, so the common one has to be chosen by its tab.
  await press(firstShown(HonorShopPanel).gTabBtns.getTabBtns()[0]);
  await press(firstShown(HonorShopGoodsItem).buyButton);
  // Common goods can be bought repeatedly, and the cell counts down what is left.
  expect(textsOf(firstShown(HonorShopGoodsItem))).toContain('可購9次');
  await screenshot('honorShop-common');
  expect([role().honor, held(110003), held(130004)]).toEqual(before);

  // Reading the notices also empties them, so the next check sees only those of the orders below.
  notices();
  // Sent over the bus, past the buttons, so the checks behind the event are what is tested. Three
  // orders bring only two notices: one of them is dropped without a word.
  for (const id of [3, 4, 99]) bus().emit(EventName.HONOR_SHOP_BUY_REQ, { id, count: 1 });
  expect(notices()).toEqual(['該商品已售罄', expect.stringContaining('不足')]);
  expect([...resources.missingPictures]).toEqual([]);
  const arenaGoods = () => HonorShopManager.getInstance().honorShopList.map(({ id, hasBuy }) => [id, hasBuy]);
  await expectServerAgrees(player, arenaGoods);
});

test("the contest's shop sells on both pages, each score goods once", async () => {
  const player = await enterHud();
  // As in the honour shop, reckoned beforehand: 300 + 900 of the contest's currency are spent, for
  // 20 of one thing and 1 of another.
  const before = [role().wuDao - 300 - 900, held(130004) + 20, held(131002) + 1];
  await pressBuilding(MainCityBuildId.Arena);
  await press(shownIn(stage, PveItem)[1]);
  // The button has no name to go by, so it is found by its picture.
  await press(shownIn(stage, SimpleButton).filter(({ source }) => source === 'biWu_json.shop_png')[0]);
  await press(firstShown(BiWuShopGoodsItem).buyButton);
  // Of the two common goods only the second is without a limit.
  expect(shownIn(stage, BiWuShopGoodsItem).map((cell) => textsOf(cell).includes('不限購'))).toEqual([false, true]);
  await screenshot('biWuShop-common');
  await press(firstShown(BiWuShopPanel).gTabBtns.getTabBtns()[1]);
  await press(firstShown(BiWuShopScoreItem).buyButton);
  // The score is 1480, which goods 4 asks and goods 5 and 6 pass.
  expect(goodsIn(BiWuShopScoreItem)).toEqual(['3 sells!', '4 sells!', '5', '6', '1', '2']);
  await screenshot('biWuShop-score');
  expect([role().wuDao, held(130004), held(131002)]).toEqual(before);
  expect([...resources.missingPictures]).toEqual([]);
  await expectServerAgrees(player);
});

// The columns are the limit, the standing, and whether the goods is locked by rank and by score. A
// rank is better the lower it is, a score the higher, so 499 against a limit of 500 opens the
// first and locks the second, and 501 does the reverse. The limit itself is enough for both. A
// standing of 0 means no rank yet and locks, though as a number it is below 500. A limit of 0
// locks nothing.
test.each([
  [500, 0, true, true],
  [500, 499, false, true],
  [500, 500, false, false],
  [500, 501, true, false],
  [0, 0, false, false],
])('a goods with the limit %i, for a best rank and a score of %i', async (rankLimit, standing, byRank, byScore) => {
  await loadSampleContent();
  const [honor, contest] = [HonorShopManager.getInstance(), BiWuShopManager.getInstance()];
  const shopInfo = [ArenaShopItemSocketVo.of({ id: 200, rankLimit, itemTid: 130004, itemNum: 1 })];
  ArenaManager.getInstance().parseInfoMsg(M_ARENA_INFO.of({ myTopRank: standing }));
  // Goods 200 is listed as bought, so it must count as sold out in each case, locked or not.
  contest.parseBiWuShopData(M_WUDAO_SHOP.of({ myNum: standing, shopInfo, hadBuy: [200] }));
  const goods = Object.assign(new HonorShopVo(), { rankLimit });
  const [sold] = contest.biWuShopList;
  expect([honor.isLocked(goods), contest.isLocked(sold), sold.isSoldOut]).toEqual([byRank, byScore, true]);
});

test('the dots of both shops reach the building, before any of these screens was opened', async () => {
  await enterHud();
  const { TYPE_ARENA, TYPE_BI_WU } = PveConst;
  // The two entries of the arena screen, then the building that leads there.
  const dots = () => [
    ...[TYPE_ARENA, TYPE_BI_WU].map((type) => PveManager.getInstance().getFlagValue(type)),
    ThingTipManager.getInstance().getFlagValue(ActivityIconConst.ICON_ARENA),
  ];
  expect(dots()).toEqual([1, 1, 1]);
  role().wuDao = 299;
  // 499 honour is one too little for the dot and 500 is enough, as the next step shows.
  role().honor = 499;
  expect(dots()).toEqual([0, 0, 0]);
  role().honor = 500;
  // One entry with a dot is enough to give the building its own.
  expect(dots()).toEqual([1, 0, 1]);
});
