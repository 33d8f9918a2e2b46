/*
 * Runs the shops' purchase and refresh paths from the client's side. Each test enters the HUD,
 * feeds server messages straight into the managers, emits the request events that the windows
 * would emit, and compares the resulting notices, questions and outgoing messages. The collector
 * replaces the socket's send and the alert's question, so a case ends at the first thing the
 * player would see or the server would get. The managers are singletons, so stock stays from one
 * case to the next until another message changes it.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { log } from '#core/lib/log';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { DupCruSadeManager } from '#dungeons/crusade/DupCruSadeManager';
import { DupMainManager } from '#dungeons/main/DupMainManager';
import { stage } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { DnfManager } from '#modes/dnf/DnfManager';
import {
  C_DUP_UNDERGROUND_SHOP_BUY,
  C_EQUIP_SHOP_BUY,
  C_REFRESH_STORE,
  C_SHOP_BUY,
  C_STEP_TOWER_SHOP_BUY,
  C_STORE_BUY,
  M_DUP_UNDERGROUND_SHOP_OPEN,
  M_EQUIP_SHOP,
  M_SHOP_DATA,
  M_STEP_TOWER_SHOP,
  M_STORE_DATA,
  M_STORE_REFRESH_CONFIG,
  MoneyType,
  StoreRefreshType,
} from '#protocol';
import { fillBag } from '#testing/bag';
import { firstShown } from '#testing/generals';
import { enterHud } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { DnfMallManager } from './dnfMall/DnfMallManager';
import { EquipMallManager } from './equipMall/EquipMallManager';
import { MallManager } from './mall/MallManager';
import { StoreRefreshBar } from './shared/StoreRefreshBar';
import { ShopManager } from './shop/ShopManager';
import { StoreManager } from './store/StoreManager';
import { TowerMallManager } from './tower/TowerMallManager';

/**
 * The mall tests lean on two of these: LEVEL_60_GIFT is refused below level 60, and a record with
 * NO_ITEM never reaches the mall's list.
 */
const [WINE, IRON, TALLY, LEVEL_60_GIFT, NO_ITEM] = [110001, 130001, 130004, 200003, 999999];
const ID = 7;
const payType = MoneyType.SILVER_COIN;

type MallRecord = NonNullable<NonNullable<Parameters<typeof M_SHOP_DATA.of>[0]>['shopData']>[number];

const bus = () => GameDispatcher.getInstance();
const role = () => RoleManager.getInstance().roleInfo;
/**
 * The given record is spread last, so it overrides any default. The default hideLvl of 999 keeps
 * goods listed, because goods disappear once the player's level reaches hideLvl.
 */
const stockMall = (...records: MallRecord[]) => {
  const shopData = records.map((record) => ({ id: ID, type: 1, payType, itemTid: WINE, hideLvl: 999, ...record }));
  MallManager.getInstance().parseMallData(M_SHOP_DATA.of({ shopData }));
};
const stockTower = (...shopInfo: { id: number; itemTid: number; stepTowerLvl?: number }[]) =>
  TowerMallManager.getInstance().parseTowerMallData(M_STEP_TOWER_SHOP.of({ shopInfo }));

/** Gives what the player was told or asked, and what was sent, since it was last asked. Nothing reaches the server. */
function watchOutcomes(): () => unknown[] {
  // The collector must be set up before the first order, and it is shared by all cases of a test.
  // Reading it also empties it, so each case sees only its own outcomes.
  const notices = watchNotices();
  const sent = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true).mock.calls;
  // The question gets no answer here: onOk is not run, so a case that asks ends with the text of
  // the question and no request.
  const asked = vi.spyOn(Alert, 'ask').mockReturnValue(Alert.getInstance()).mock.calls;
  // splice(0) empties the recorded call lists in place, which is why the references taken above
  // stay valid. The result is grouped as notices, questions, then messages, not by the time at
  // which they came.
  return () => [...notices(), ...asked.splice(0).map(([{ text }]) => text), ...sent.splice(0).map(([it]) => it)];
}

/** Each shop: it is stocked with one goods for 10, of which `limit` may be bought and 1 was, and asked for `count`. */
const SHOPS: Record<string, { order(limit: number, count: number): void; request: unknown; soldOut?: string }> = {
  mall: {
    // The two prices differ on purpose: three pieces must cost 3 × 10 = 30 by cpPrice, while 3 ×
    // 99 would fail the cases with 30 money.
    order(dayCount, count) {
      stockMall({ price: 99, cpPrice: 10, dayCount, dayBuy: 1 });
      // The mall's event carries only the count, so the goods must be selected before it is
      // emitted. The count goes out as a string here and as a number in the next test; both have
      // to work.
      MallManager.getInstance().selecteId = ID;
      bus().emit(EventName.MALL_BUY_REQ, String(count));
    },
    request: C_SHOP_BUY.of({ shopId: ID, num: 3 }),
    soldOut: '今日的購買次數已用完',
  },
  palaceStore: {
    order(buyLimit, count) {
      const storeInfoList = [{ id: ID, itemTid: WINE, payType, price: 10, buyLimit, buyTimes: 1 }];
      StoreManager.getInstance().parseStoreData(M_STORE_DATA.of({ type: 4, storeInfoList }));
      // The manager's own type is set to 1 while the order names 4. The expected request carries
      // 4, so the store must come from the event.
      StoreManager.getInstance().type = 1;
      bus().emit(EventName.STORE_BUY_REQ, { id: ID, count, type: 4 });
    },
    request: C_STORE_BUY.of({ storeType: 4, storeId: ID, num: 3 }),
  },
  tower: {
    order(dayCount, count) {
      const shopInfo = [{ id: ID, itemTid: WINE, payType, price: 10, dayCount, todayBuy: 1, stepTowerLvl: 9 }];
      TowerMallManager.getInstance().parseTowerMallData(M_STEP_TOWER_SHOP.of({ shopInfo }));
      bus().emit(EventName.TOWER_MALL_BUY_REQ, { id: ID, count });
    },
    request: C_STEP_TOWER_SHOP_BUY.of({ id: ID, num: 3 }),
  },
  equipment: {
    // This shop has its own field names, ylPrice and buyCount, and no payType. Its request holds
    // only the id, so the count of 3 matters for the checks but is not sent.
    order(buyLimit, count) {
      const itemList = [{ id: ID, itemTid: WINE, ylPrice: 10, buyLimit, buyCount: 1 }];
      EquipMallManager.getInstance().parseEquipMallData(M_EQUIP_SHOP.of({ itemList }));
      bus().emit(EventName.EQUIP_MALL_BUY_REQ, { id: ID, count });
    },
    request: C_EQUIP_SHOP_BUY.of({ id: ID }),
  },
  underground: {
    // Goods are known by their item template here, not by a record id, and the order is emitted on
    // the manager itself instead of the bus.
    order(limitNum, count) {
      const undergroundShop = [{ itemTid: WINE, oldPrice: 99, nowPrice: 10, limitNum, buyNum: 1 }];
      DnfMallManager.getInstance().parseDnfMallData(M_DUP_UNDERGROUND_SHOP_OPEN.of({ undergroundShop }));
      DnfMallManager.getInstance().emit(DnfMallManager.REQ_BUY, { id: WINE, count });
    },
    request: C_DUP_UNDERGROUND_SHOP_BUY.of({ tid: WINE }),
  },
};

test('every shop checks the limit, then the money, then the bag', async () => {
  await enterHud();
  const outcomes = watchOutcomes();
  for (const [name, { order, request, soldOut = '該商品已售罄' }] of Object.entries(SHOPS)) {
    // One piece is already bought, so limit 1 is sold out, limit 2 leaves one, and limit 0 means
    // no limit. The first row also lacks money and the second also has a full bag, which proves
    // the order of the checks. In the second row 3 × 10 = 30 against 29 leaves 1 missing, the only
    // number the pattern allows after the currency. The last rows have ample money, space and no
    // limit, so a count of 0, -1, 1.5, NaN or 70,000 is dropped silently for its own sake.
    const cases: [limit: number, money: number, places: number, count: number, outcome: unknown[]][] = [
      [1, 0, 1, 3, [soldOut]],
      [2, 29, 1, 3, [expect.stringMatching(/(銀兩|元寶)\D*1\D*$/)]],
      [2, 30, 1, 3, ['背包已滿，請先整理背包']],
      // More than is left: the server decides.
      [2, 30, 9, 3, [request]],
      [0, 30, 9, 3, [request]],
      ...[0, -1, 1.5, Number.NaN, 70_000].map((count): (typeof cases)[number] => [0, 10 ** 9, 9, count, []]),
    ];
    for (const [limit, money, places, count, outcome] of cases) {
      // Both currencies get the same amount, so one table of cases serves shops that charge
      // either.
      Object.assign(role(), { silverCoin: money, goldCoin: money });
      // One item lies in the bag, so 1 place means a full bag and 9 places leave room.
      fillBag([{ id: 1, tid: IRON }], places);
      order(limit, count);
      expect(outcomes(), `${name} ${[limit, money, places, count]}`).toEqual(outcome);
    }
  }
  // The underground shop was the last one stocked, without a limit, so its flag is up. Restocking
  // with limit 1 and 1 already bought leaves nothing to buy, and the flag must go down.
  expect(DnfManager.getInstance().getFlagValue(DnfManager.FLAG_SHOP)).toBe(1);
  SHOPS.underground.order(1, 1);
  expect([DnfMallManager.getInstance().canBuy, DnfManager.getInstance().isFlag]).toEqual([false, false]);
});

test('the mall checks the day, the week and the use level before the money', async () => {
  await enterHud('new~steps0-20');
  const outcomes = watchOutcomes();
  // Each round removes one obstacle: first day 3 of 3 and week 5 of 5 are used up, then only the
  // week, then neither, which leaves the level. The price of 10 ** 9 stays throughout, yet no
  // money notice may appear. Reading the outcomes inside the loop keeps the rounds apart.
  const refusals = [{ dayBuy: 3, weekBuy: 5 }, { weekBuy: 5 }, {}].flatMap((bought) => {
    stockMall({ itemTid: LEVEL_60_GIFT, price: 10 ** 9, dayCount: 3, weekCount: 5, ...bought });
    MallManager.getInstance().selecteId = ID;
    bus().emit(EventName.MALL_BUY_REQ, 1);
    return outcomes();
  });
  expect(refusals).toEqual(['今日的購買次數已用完', '本週的購買次數已用完', '主公達到60級才可購買']);
});

test('a refresh is of the kind and at the price that the bar shows', async () => {
  await enterHud();
  const [soul, godEquip] = [1, 5];
  const { FREE, ITEM } = StoreRefreshType;
  const outcomes = watchOutcomes();
  const asked = (storeType: number, refreshType: number) => C_REFRESH_STORE.of({ storeType, refreshType });
  // A refresh costs 2 iron or 20 gold. The soul store uses free turns first, then iron if 2 are
  // there, then gold after a question; with 19 gold it points to recharging. No turns left today
  // stops it even with 2 free ones. The godEquip store has no way to pay with gold: 1 iron is
  // refused although 99 gold is there.
  const cases: [store: number, today: number, free: number, items: number, gold: number, bar: string, unknown][] = [
    [soul, 5, 2, 3, 99, '免費2次', asked(soul, FREE)],
    [soul, 5, 0, 3, 99, '2/3', asked(soul, ITEM)],
    [soul, 5, 0, 1, 20, '20', '是否花費20元寶刷新商品？'],
    [soul, 5, 0, 1, 19, '20', expect.stringContaining('儲值')],
    [soul, 0, 2, 3, 99, '免費2次', '今日的刷新次數已用完'],
    [godEquip, 5, 0, 2, 99, '2', asked(godEquip, ITEM)],
    [godEquip, 5, 0, 1, 99, '2', '精鐵不足，無法刷新'],
  ];
  for (const [type, todayLeft, freeLeft, count, goldCoin, price, outcome] of cases) {
    // The refresh event names no store, so the kind in the expected request comes from the panel
    // opened here.
    bus().emit(EventName.OPEN_STORE_PANEL, { index: type });
    role().goldCoin = goldCoin;
    fillBag([{ id: 1, tid: IRON, count }]);
    const terms = { type, todayLeft, freeLeft, refreshItem: IRON, refreshItemNum: 2, refreshCostGold: 20 };
    StoreManager.getInstance().parseConfigData(M_STORE_REFRESH_CONFIG.of({ storeRefreshConfig: [terms] }));
    bus().emit(EventName.STORE_REFRESH_REQ);
    // The price is the last text in the bar. Comparing it together with the outcome ties what is
    // shown to what is sent.
    expect([textsOf(firstShown(StoreRefreshBar)).at(-1), ...outcomes()]).toEqual([price, outcome]);
  }
  // The last message held terms for godEquip alone. Without terms of its own, the soul store must
  // answer a refresh with neither a notice nor a request.
  bus().emit(EventName.OPEN_STORE_PANEL, { index: soul });
  bus().emit(EventName.STORE_REFRESH_REQ);
  expect([outcomes(), textsOf(stage).includes('神兵商店今日可刷新5次')]).toEqual([[], true]);
});

test('the mall lists by level and order, and finds the price of an item', async () => {
  await enterHud();
  const warnings = vi.spyOn(log, 'warn').mockImplementation(() => {});
  const mall = MallManager.getInstance();
  const level = role().playerLvl;
  const type = 99;
  // Record 2 is hidden because the player has reached its hideLvl, and 3 because 0 is always
  // reached. Record 4 is dropped for its item. The rest sort by sort, then id: 5, 6, 1. Record 6
  // has 5 - 1 = 4 left today but 3 - 1 = 2 this week, so 2 counts. Record 5 has 3 - 4, which is
  // held at 0, and -1 stands for no limit.
  stockMall(
    { id: 1, type, sort: 2, playerLv: level, hideLvl: level + 1 },
    { id: 2, type, hideLvl: level },
    { id: 3, type, hideLvl: 0 },
    { id: 4, type, itemTid: NO_ITEM },
    { id: 6, type, sort: 1, dayCount: 5, dayBuy: 1, weekCount: 3, weekBuy: 1 },
    { id: 5, type, sort: 1, itemTid: IRON, weekCount: 3, weekBuy: 4 },
  );
  const listed = () => mall.getMallListByType(type).map(({ id, canBuyCount }) => `${id}:${canBuyCount}`);
  const sellers = () => [WINE, IRON, TALLY].map((tid) => mall.getMallVoByTid(tid, type)?.id);
  expect([listed(), sellers(), warnings.mock.calls.length]).toEqual([['5:0', '6:2', '1:-1'], [6, 5, undefined], 1]);
  // A later message updates by id and leaves other records alone: 6 and 1 stay, while 5 moves to
  // the end, loses its limit and sells TALLY. The search for IRON must then find nothing.
  stockMall({ id: 5, type, sort: 3, itemTid: TALLY }, { id: 2, type, itemTid: LEVEL_60_GIFT, hideLvl: 0 });
  expect([listed(), sellers()]).toEqual([
    ['6:2', '1:-1', '5:-1'],
    [6, undefined, 5],
  ]);
  const prices = [1, 2, 3, 4, 6].map((page) => ShopManager.getInstance().getShopBaseVo(page, 110003)?.price);
  expect(prices).toEqual([undefined, 17_500, undefined, undefined, undefined]);
});

test('tower goods open with the crusade, and are marked while a leading general lacks them', async () => {
  await enterHud();
  const tower = TowerMallManager.getInstance();
  const crusade = vi.spyOn(DupMainManager.getInstance(), 'getDupVoByType').mockReturnValue(undefined);
  // The goods arrive from the highest gate to the lowest, with ids one above their gate. The shop
  // lookup for TALLY must still give id 1, not the first one received.
  stockTower(...[3, 2, 1, 0].map((stepTowerLvl) => ({ id: stepTowerLvl + 1, itemTid: TALLY, stepTowerLvl })));
  const openGates = () => [1, 2, 3, 4].filter((id) => tower.getTowerMallVo(id)?.isOpen()).map((id) => id - 1);
  expect([ShopManager.getInstance().getShopBaseVo(6, TALLY)?.id, openGates()]).toEqual([1, [0, 1]]);
  // Without a crusade record gate 1 depends on this function being open, while gate 0 stays open
  // regardless.
  vi.spyOn(FunctionOpenManager.getInstance(), 'isOpen').mockReturnValue(false);
  expect(openGates()).toEqual([0]);
  crusade.mockRestore();
  // With chapter 2 reached, gates up to 2 open although the function is still reported as closed,
  // so progress outweighs that check.
  Object.assign(DupCruSadeManager.getInstance(), { getBaseVoById: () => ({ chapter: 2 }) });
  expect(openGates()).toEqual([0, 1, 2]);

  // The marks are recomputed after the bag changes and before they are read. One TALLY leaves the
  // item marked, 999 are enough to clear it.
  const isMarkedWith = (count: number) => {
    fillBag([{ id: 1, tid: TALLY, count }]);
    tower.checkShowTids(true);
    return tower.getIsShowByTid(TALLY);
  };
  expect([1, 999].map(isMarkedWith)).toEqual([true, false]);
});
