/*
 * Plays the shops in the running game: opens them by icon, link or event, taps what is shown,
 * waits for the answer, and compares goods, purses, texts and the currency bar. Ordinary purchases
 * go through buyFrom, which checks both sides of the trade. Steps build on the state left by
 * earlier ones, such as gold spent or goods sold out, so they can't be reordered freely. Reading
 * the notices also empties them, which is why they are read once before an action whose notices
 * matter.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MoneyManager } from '#city/MoneyManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { type Box, clock, stage } from '#engine';
import { DnfManager } from '#modes/dnf/DnfManager';
import { MoneyType } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { PriceUtil } from '#ui/util/PriceUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DnfMallGoodsItem } from './dnfMall/DnfMallGoodsItem';
import { DnfMallManager } from './dnfMall/DnfMallManager';
import { EquipMallGoodsItem } from './equipMall/EquipMallGoodsItem';
import { EquipMallManager } from './equipMall/EquipMallManager';
import { EquipMallPanel } from './equipMall/EquipMallPanel';
import type { GoodsCellBase } from './GoodsCellBase';
import { MallBuyView } from './mall/MallBuyView';
import { MallGoodsItem } from './mall/MallGoodsItem';
import { MallManager } from './mall/MallManager';
import type { ShopBaseVo } from './ShopBaseVo';
import { ShopManager } from './shop/ShopManager';
import { ShopPanel } from './shop/ShopPanel';
import { StoreListBtnView } from './store/categories/StoreListBtnView';
import { StoreGoodsItem } from './store/StoreGoodsItem';
import { StoreManager } from './store/StoreManager';
import { TowerMallGoodsItem } from './tower/TowerMallGoodsItem';
import { TowerMallManager } from './tower/TowerMallManager';
import { TrialShopGoodsItem } from './trial/TrialShopGoodsItem';
import { TrialShopPanel } from './trial/TrialShopPanel';

/**
 * The mall sells this item, and a store takes it for a refresh when the free ones are used up.
 */
const REFRESH_ITEM = 135002;

const bus = () => GameDispatcher.getInstance();
const gold = () => MoneyUtil.getMoneyCountByType(MoneyType.GOLD_COIN);
const bar = () => MoneyManager.getInstance().moneyTypes;
const isAsking = () => Alert.getInstance().onStage;
/**
 * Compares only the end of the source, so it doesn't matter which sheet the picture comes from.
 */
const buttonsShowing = (picture: string, root: Box = stage) =>
  shownIn(root, SimpleButton).filter(({ source }) => source.endsWith(`.${picture}_png`));
const tapPicture = (picture: string, root?: Box) => tap(buttonsShowing(picture, root)[0]);
/**
 * Tells whether a cell still slides in: above 0 it is on its way, at 0 it has arrived.
 */
const contentX = (cell: Box) => cell.children[0].x;

async function confirm(isMuting = false): Promise<void> {
  await settle();
  // The ticked box keeps the same question from coming up again, which the refresh rounds of the
  // tests rely on.
  if (isMuting) tap(firstShown(CheckBox));
  tap(buttonLabelled(Alert.getInstance(), '確定'));
}

/** Taps its button, and expects its items for its price. */
async function buyFrom(cell: GoodsCellBase<ShopBaseVo>, notices: () => string[]): Promise<void> {
  // Taken before the tap, since the answer may put other data into the cell.
  const { itemTid, itemCount, payType, price, item } = cell.data;
  // The first number is what the player has of the item, the second what he has of the currency it
  // costs.
  const purse = () => [PriceUtil.amountOf(itemTid), MoneyUtil.getMoneyCountByType(payType)];
  const [items, money] = purse();
  notices();
  tap(cell.buyButton);
  // The notice marks the moment the purchase has gone through; the purse is compared only after
  // it.
  await until(() => notices().includes(`獲得${item?.name}x${itemCount}`));
  expect(purse()).toEqual([items + itemCount, money - price]);
}

test('the mall sells up to a limit; a store sells, and refreshes free, for the item and for gold', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  const [mall, stores] = [MallManager.getInstance(), StoreManager.getInstance()];
  const goldAtFirst = gold();
  tap(hudIcon(ActivityIconConst.ICON_MALL));
  await settle();
  expect([mall.selecteId, bar()]).toEqual([101, [1]]);
  tap(shownIn(stage, MallGoodsItem)[1]);
  const buyView = firstShown(MallBuyView);
  // The stepper starts at 1 and the limit is 3, so two taps count and the third gives the notice.
  // Three pieces at 16 make the 48 expected below.
  for (let taps = 0; taps < 3; taps++) tapPicture('btn_add', firstShown(NumberStepper));
  expect(notices()).toEqual(['已達今日可購買的上限']);
  expect(textsOf(buyView)).toEqual(expect.arrayContaining(['還可購買3次', '48']));
  await screenshot('shops-mall');
  tap(buttonLabelled(buyView, '購買'));
  await until(() => mall.selecteMallVo?.isSoldOut);
  // The goods are sold out by now, so this second tap must give a notice and cost nothing: the
  // gold below has fallen by 48 once.
  tap(buttonLabelled(buyView, '購買'));
  expect(notices()).toEqual(['獲得刷新令x3', '今日的購買次數已用完']);
  expect([gold(), PriceUtil.amountOf(REFRESH_ITEM)]).toEqual([goldAtFirst - 48, 3]);

  tap(buttonLabelled(stage, '將魂商店'));
  await settle(4000);
  expect(bar()).toEqual([1, MoneyType.SOUL]);
  const [first] = shownIn(stage, StoreGoodsItem);
  await buyFrom(first, notices);
  // Goods that are sold out lose their button.
  expect(first.buyButton.visible).toBe(false);
  await settle(4000);
  await screenshot('shops-store');

  const paid: string[] = [];
  for (let refreshes = 0; refreshes < 7; refreshes++) {
    // Kept to compare by identity: a refresh puts a new list in place, even if the same goods
    // should turn up in it.
    const list = stores.selecteStoreList;
    tapPicture('refreshBtn');
    const wasAsked = isAsking();
    // A double tap counts once.
    if (wasAsked) await confirm(true);
    else tapPicture('refreshBtn');
    await until(() => stores.selecteStoreList !== list);
    // The new goods arrive while the cells slide.
    expect(contentX(first)).toBeGreaterThan(0);
    await settle();
    expect(contentX(first)).toBe(0);
    // Each entry holds the refresh items left, the gold spent since the mall purchase, and a
    // question mark if the player was asked.
    paid.push(`${PriceUtil.amountOf(REFRESH_ITEM)} ${goldAtFirst - 48 - gold()}${wasAsked ? '?' : ''}`);
    if (refreshes === 1) await screenshot('shops-store-item');
  }
  // Two refreshes are free, the next three take one item each, and the sixth asks before it takes
  // 20 gold. The seventh takes another 20 without asking, because the question was muted.
  expect(paid).toEqual(['3 0', '3 0', '2 0', '1 0', '0 0', '0 20?', '0 40']);
  await buyFrom(first, notices);
  await expectServerAgrees(player, () => {
    // Falls back to an empty object so that missing store data shows up as a difference and not as
    // a type error.
    const { maxCount, freeCount } = stores.getStoreBaseVoByType(1) ?? {};
    return [maxCount, freeCount, stores.getStoreListByType(1), mall.getMallVoById(102)?.dayBuy];
  });
});

test('the tower mall, the trial shop and the underground shop each sell', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  const tower = TowerMallManager.getInstance();
  OpenLinkUtil.open(OpenLinkUtil.CODE_1606, { tid: 130004 });
  const pushed = tower.getTowerMallVo(21);
  // A new object under the same id shows that the goods have been received anew since the link was
  // opened.
  await until(() => tower.getTowerMallVo(21) !== pushed);
  await settle();
  const [tally, flag, locked] = shownIn(stage, TowerMallGoodsItem);
  expect([tally.data.itemTid, locked.buyButton.visible]).toEqual([130004, false]);
  await screenshot('shops-tower');
  // The locked cell has no visible button, so the cell itself is tapped, at a point in its own
  // coordinates, and names the chapter it waits for.
  tap(locked.localToStage(200, 118));
  expect(notices()).toEqual(['修煉心得在討伐到達第2章後開放']);
  await buyFrom(flag, notices);
  // One purchase takes the number left from 20 to 19.
  expect(textsOf(flag)).toContain('可購19次');
  // The page is shown already, and a red item has no sub-tab of its own.
  OpenLinkUtil.open(OpenLinkUtil.CODE_1606, { tid: 131002 });
  expect(firstShown(TowerMallGoodsItem).data.subtype).toBe(4);

  bus().emit(EventName.OPEN_TRIAL_SHOP_PANEL, { index: 5 });
  // Short enough to catch the cells while they still slide in.
  await settle(100);
  expect(contentX(firstShown(TrialShopGoodsItem))).toBeGreaterThan(0);
  await settle(4000);
  await screenshot('shops-trial');
  await buyFrom(firstShown(TrialShopGoodsItem), notices);
  // A purchase must not make the cells slide in again.
  expect(contentX(firstShown(TrialShopGoodsItem))).toBe(0);
  singleton(TrialShopPanel).close();
  singleton(ShopPanel).close();

  const underground = DnfMallManager.getInstance();
  bus().emit(EventName.OPEN_DNF_SHOP_PANEL);
  // Buying is possible only after the goods have arrived, so this is the sign to go on.
  await until(() => underground.canBuy);
  await settle(4000);
  const reduced = firstShown(DnfMallGoodsItem);
  expect(textsOf(reduced)).toEqual(expect.arrayContaining(['300', '500']));
  await buyFrom(reduced, notices);
  // With the reduced item bought, the red-dot flag has to go out together with the button.
  expect([reduced.buyButton.visible, DnfManager.getInstance().isFlag]).toEqual([false, false]);
  await settle(4000);
  await screenshot('shops-underground');

  // A client that has lost count is refused, counts nothing, and fetches the truth.
  reduced.data.hasBuy = 0;
  // The fetched goods replace this object instead of changing it. That is why it still says 0 at
  // the end while the cell's new data says 1.
  const stale = reduced.data;
  // Sent straight to the manager, since the cell has hidden its button after the purchase.
  underground.emit(DnfMallManager.REQ_BUY, { id: stale.id, count: 1 });
  await until(() => reduced.data !== stale);
  expect([notices().at(-1), stale.hasBuy, reduced.data.hasBuy]).toEqual(['購買失敗，請再試一次', 0, 1]);
  await expectServerAgrees(player, () => [
    tower.getTowerMallVo(22)?.hasBuy,
    MallManager.getInstance().getMallVoById(901)?.dayBuy,
  ]);

  // The window is still open.
  sendGm('next day');
  // Moves the clock on by half a second per try until the new day gives the button back, without
  // reopening the window.
  await until(() => {
    clock.advance(500);
    return reduced.buyButton.visible;
  });
});

test('the equipment mall sells, refreshes until it locks, and is cleared for gold', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  const mall = EquipMallManager.getInstance();
  // Records from the start, because the dot may be removed at any point before the list is looked
  // at.
  const dotsRemoved = recordData(EventName.THING_TIP_REMOVE);
  tap(hudIcon(ActivityIconConst.ICON_EQUIP_MALL));
  await settle();
  const [first, cell] = shownIn(stage, EquipMallGoodsItem);
  await buyFrom(cell, notices);
  expect([cell.buyButton.visible, bar()]).toEqual([false, [1, 2]]);
  // The whole list has just come anew, with the same goods.
  await buyFrom(first, notices);
  await settle(4000);
  await screenshot('shops-equip');

  const refresh = async (goodColor: number) => {
    const { blessNum } = mall;
    // Set by hand, since the colour decides whether a refresh asks first and the goods dealt can't
    // be foretold.
    mall.goodColor = goodColor;
    tapPicture('restockBtn');
    const wasAsked = isAsking();
    if (wasAsked) await confirm(true);
    else tapPicture('restockBtn');
    // The rising count is the sign that the refresh has been carried out.
    await until(() => mall.blessNum > blessNum);
    await settle();
    return wasAsked;
  };
  // The three calls run one after another. Colour 7 isn't asked about, colour 1 is, and the box
  // ticked there silences the third. After three the mall is locked.
  expect([await refresh(7), await refresh(1), await refresh(1)]).toEqual([false, true, false]);
  expect(buttonsShowing('restockBtn')).toEqual([]);
  expect(dotsRemoved).toContainEqual({ downId: ActivityIconConst.ICON_EQUIP_MALL });
  await screenshot('shops-equip-locked');

  const before = gold();
  tapPicture('clearBtn');
  await confirm();
  await until(() => notices().includes('冷卻已清除'));
  // Clearing costs 50 gold and brings the refresh button back.
  expect([gold(), mall.cdTimes, buttonsShowing('restockBtn').length]).toEqual([before - 50, 2, 1]);

  // The buttons follow the clock.
  mall.cdEndTime = GameManager.getInstance().clientTime + EquipMallManager.TIME;
  // An end that lies exactly TIME ahead doesn't raise the flag.
  expect(mall.isFlag).toBe(false);
  // Three seconds above the limit: after one second two are left and the clear button shows, after
  // five the limit is passed and the button is gone.
  mall.cdEndTime += 3;
  clock.advance(1000);
  expect(buttonsShowing('clearBtn')).toHaveLength(1);
  clock.advance(4000);
  expect(buttonsShowing('clearBtn')).toEqual([]);
  await expectServerAgrees(player);
});

test('the three numberings of pages meet, and the currency bar belongs to the topmost shop', async () => {
  await enterHud();
  const mall = MallManager.getInstance();
  // Nothing is awaited between opening and reading, so page and currencies must be right at once.
  const shown = (code: number) => {
    OpenLinkUtil.open(code);
    return [ShopManager.getInstance().type, ...bar()].join(' ');
  };
  // Each row is the window's page followed by its currencies: 1605 opens page 3 with currencies 1
  // and 8, while 1602 lands on page 1 just like 1607.
  expect([1607, 1601, 1602, 1605, 1606, 1701, 1702, 1703].map(shown)).toEqual([
    '1 1',
    '2 1 2',
    '1 1',
    '3 1 8',
    '6 1',
    '4 1 6',
    '5 1 9',
    '10 1 6',
  ]);
  // This store has no page in the window, so the gold page comes up in its place.
  bus().emit(EventName.OPEN_STORE_PANEL, { index: 4 });
  expect([ShopManager.getInstance().type, mall.selecteId]).toEqual([1, 101]);

  bus().emit(EventName.OPEN_STORE_PANEL, { index: 5 });
  await settle();
  await screenshot('shops-store-god');
  OpenLinkUtil.open(OpenLinkUtil.CODE_MALL_EQUIP);
  // The shop window lies under the equipment mall here. Its answer to new store data must not take
  // over the bar.
  StoreManager.getInstance().emit(StoreManager.UPDATE_CONFIG);
  expect(bar()).toEqual([1, 2]);
  singleton(EquipMallPanel).close();
  // Closing the upper window hands the bar back to the store page below.
  expect(bar()).toEqual([1, 99]);
  singleton(ShopPanel).close();
  expect(bar()).toEqual(MoneyManager.DEFAULT);

  // Another shop has bought in between.
  mall.selecteId = 901;
  OpenLinkUtil.open(OpenLinkUtil.CODE_MALL);
  expect(mall.selecteId).toBe(101);
});

test('the category list has one category open at most', async () => {
  await enterHud();
  const view = stage.addChild(new StoreListBtnView());
  const tapped = (label: string) => {
    tap(buttonLabelled(view, label));
    // Keeps only the first sub-button of a category, so the result names the categories that are
    // open.
    return textsOf(view).filter((text) => text.endsWith('_1') && text.startsWith('sub'));
  };
  await settle();
  // Tapping a sub-button leaves its category open. The heading big_3 opens 3 and closes 1, a
  // second tap closes 3 as well, a third opens it again, and big_1 takes over.
  expect(['sub_1_2', 'big_3', 'big_3', 'big_3', 'big_1'].map(tapped)).toEqual([
    ['sub_1_1'],
    ['sub_3_1'],
    [],
    ['sub_3_1'],
    ['sub_1_1'],
  ]);
  // The open first category takes up 209, from 4 to 213, and a closed one 66, from 213 to 279.
  expect(view.children.map(({ y }) => y)).toEqual([4, 213, 279]);
  expect(buttonsShowing('btn_3', view).map(({ label }) => label)).toEqual(['big_1']);
});
