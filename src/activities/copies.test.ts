/*
 * Drives the activities that exist in several near-identical copies, listed in one table, and
 * checks that none is wired to another's message, hub or request. A copy is played from end to
 * end: its info message is received, the states of the whole table are compared, its window is
 * opened, and a tap must send its claim. The managers are singletons that keep what earlier copies
 * gave them, so a copy is judged by what changes during its turn. Another test compares the places
 * of the icons with the gates that `FunctionOpenManager` holds.
 */
import { expect, test, vi } from 'vitest';
import { FeatureRegistry } from '#core/app/FeatureRegistry';
import { GameManager } from '#core/app/GameManager';
import { SocketProxy } from '#core/net/SocketProxy';
import { type Box, clock, stage } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { OPENATION_ACTIVITY_TYPE, repliesByMsg } from '#protocol';
import { shownIn } from '#testing/find';
import { enterHud, settle } from '#testing/hud';
import { tap } from '#testing/screen';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ActivityBaseController } from './ActivityBaseController';
import * as dayTier from './dayTiers/DayTierManager';
import { FamousPubAwardItem } from './draw/card/FamousPubAwardItem';
import type { FamousPubBaseManager } from './draw/FamousPubBaseManager';
import * as draw from './draw/FamousPubManager';
import * as master from './draw/KaifuMasterActManager';
import { KAIFU_MASTR_ACT_TYPE } from './draw/KaifuMasterTabType';
import { GoldEggsItem } from './eggs/GoldEggsItem';
import * as egg from './eggs/GoldEggsManager';
import type { PaidGiftBaseManager } from './gifts/PaidGiftBaseManager';
import * as gift from './gifts/PaidGiftManager';
import { HubFlagManagerBase } from './HubFlagManagerBase';
import { HubPanelBase } from './HubPanelBase';
import * as exchange from './holiday/exchange/NationalExchangeManager';
import { NATIONAL_YUNYING_ACT_TYPE } from './holiday/HolidayTabType';
import * as login from './holiday/login/NationalLoginManager';
import { DoubleTwelveYunYingActManager, NationalYunYingActManager } from './holiday/NationalYunYingActManager';
import * as hub from './kaifu/KaifuActivityManager';
import * as kaifu from './kaifu/KaifuDailyPayManager';
import { KAIFU_ACTIVITY_TYPE } from './kaifu/KaifuTabType';
import * as day from './kaifu/KaifuTotalDayPayManager';
import * as total from './kaifu/KaifuTotalPayManager';
import { OperationActivityManager } from './operation/OperationActivityManager';
import type { PayShopBaseManager } from './payShop/PayShopBaseManager';
import * as shop from './payShop/PayShopManager';
import { activities } from './register';
import { SevenBossManager } from './seven/boss/SevenBossManager';
import type { DayTargetBaseManager } from './seven/dayTarget/DayTargetBaseManager';
import * as dayTarget from './seven/dayTarget/DayTargetManager';
import { SevenTargetManager } from './seven/SevenTargetManager';
import { SEVEN_TARGET_TYPE } from './seven/SevenTargetType';
import type { TierListManager } from './tiers/TierListManager';
import * as tier from './tiers/TierManager';
import { type KaifuCountryWarBaseManager, WAR_BONUS_PAGE } from './warBonus/KaifuCountryWarBaseManager';
import * as war from './warBonus/KaifuCountryWarManager';

/** A copy by its screen: its state, the numbers of its info message and of its claim, and the hub's tab that it marks. */
interface Copy {
  screen: string;
  /**
   * Compared as JSON before and after the message of each copy, so it must change when this copy's
   * `info` arrives and hold nothing that another copy's message alters.
   */
  state(): unknown;
  info: number;
  /**
   * Often a getter, so that an end time is worked out when the message is made. Spreading the copy
   * would run the getter once and freeze that time.
   */
  fields: object;
  claim: number;
  /**
   * Absent where no hub is marked; the test then expects that none of the hubs it listens to
   * speaks. The class is kept instead of its instance, because the table is built before the game
   * is entered.
   */
  flag?: [hub: { getInstance(): HubFlagManagerBase }, tab: number];
  /** What claims, where that is no claim button. */
  claimer?: new () => Box;
}

const { TOTAL_PAY, TOTAL_CONSUME, TOTAL_DAY_PAY } = OPENATION_ACTIVITY_TYPE;
const HOLIDAY = NATIONAL_YUNYING_ACT_TYPE;
const MASTER_TAB = KAIFU_MASTR_ACT_TYPE.FAMOUS_PUB;

/**
 * A function, since `COPIES` is built while the module loads, before `enterHud` has run; the clock
 * is read only when the `fields` of a copy are. The end lies 5000 seconds ahead.
 */
const endTime = () => GameManager.getInstance().clientTime + 5000;
/**
 * A target of 0 is reached by any sum, so the 77 in the replies below leaves this tier ready to
 * claim.
 */
const payTier = { payAccId: 9, targetPay: 0 };
const paidTotal = () => ({ endTime: endTime(), totalPay: 77, pacAccAwardList: [payTier] });
const paidToday = () => ({ endTime: endTime(), todayPay: 77, pacAccAwardList: [payTier] });
const kaifuToday = () => ({ endTime: endTime(), awardList: [payTier] });
const spentTotal = () => ({
  endTime: endTime(),
  totalConsume: 77,
  consumeAccAwardList: [{ consumeAccId: 9, targetConsume: 0 }],
});

const paidDays = () => ({ endTime: endTime(), infoList: [{ id: 9, state: 1, targetDay: 1 }] });

const tiers = (
  screen: string,
  Manager: { getInstance(): TierListManager },
  info: number,
  fields: () => object,
  flag?: Copy['flag'],
): Copy => ({
  screen,
  state: () => [Manager.getInstance().endTime, Manager.getInstance().tiers.map(({ id }) => id)],
  info,
  // The claim has the number after that of the info message.
  claim: info + 1,
  get fields() {
    return fields();
  },
  flag,
});

const paidGift = { id: 9, state: 1, maxBuy: 2 };
/**
 * Without a `hub` the `&&` leaves `flag` undefined, as for the week and month gifts, and the main
 * test then chooses no tab and expects no flag. With one, the tab is `HOLIDAY.GIFT` in either
 * holiday hub.
 */
const gifts = (
  screen: string,
  Manager: { getInstance(): PaidGiftBaseManager },
  info: number,
  fields: object,
  hub?: { getInstance(): HubFlagManagerBase },
): Copy => ({
  screen,
  state: () => Manager.getInstance().giftList.map(({ id }) => id),
  info,
  fields,
  claim: info + 1,
  flag: hub && [hub, HOLIDAY.GIFT],
});
const logins = { sevenLoginData: [{ day: 9 }], accDay: 9 };
const exchanges = { infoList: [{ id: 9, dayLimit: -1, totalLimit: -1 }] };

type HubOf = { getInstance(): HubFlagManagerBase };
type StateOf = { getInstance(): TierListManager };
const kaifuDays = (screen: string, Hub: HubOf, Manager: StateOf, info: number) =>
  tiers(screen, Manager, info, paidDays, [Hub, KAIFU_ACTIVITY_TYPE.TOTAL_DAY_PAY]);
/**
 * Hub and manager are given apart because their numbers drift: `kaifu_8` pairs
 * `KaifuActivityManager_8` with `KaiFuTotalPayManager_7`, and `kaifu_15` pairs hub 15 with manager
 * 13. Pairing them by number would expect the flag on the wrong hub.
 */
const kaifuTotal = (screen: string, Hub: HubOf, Manager: StateOf, info: number) =>
  tiers(screen, Manager, info, paidTotal, [Hub, KAIFU_ACTIVITY_TYPE.TOTAL_PAY]);

/** A draw, in which a box can be claimed. */
const draws = (
  screen: string,
  Manager: { getInstance(): FamousPubBaseManager },
  info: number,
  hub: { getInstance(): HubFlagManagerBase },
  tab: number,
): Copy => ({
  screen,
  state: () => Manager.getInstance().generals.map(({ masterId }) => masterId),
  info,
  claim: info + 4,
  // One general with one box: the box is what the `claimer` taps, and its claim has a number four
  // above the info message, 24099 for 24095.
  get fields() {
    return { endTime: endTime(), itemList: [{ id: 9, generalTid: 1001, boxAwardList: [{ id: 1 }] }] };
  },
  flag: [hub, tab],
  claimer: FamousPubAwardItem,
});

/**
 * The claim is two above the info message here, 24113 for 24111, so the step between the numbers
 * has to be set for each kind of activity.
 */
const dayTargets = (screen: string, Manager: { getInstance(): DayTargetBaseManager }, info: number): Copy => ({
  screen,
  state: () => Manager.getInstance().endTime,
  info,
  claim: info + 2,
  get fields() {
    return { endTime: endTime(), kaifuDay: 1, taskList: [{ id: 11, state: 0 }] };
  },
});

const payShop = (screen: string, Manager: { getInstance(): PayShopBaseManager }, info: number): Copy => ({
  screen,
  state: () => Manager.getInstance().payShopList,
  info,
  fields: { itemList: [{ id: 9, tid: 133007 }] },
  claim: info + 1,
});

/**
 * The manager is its own hub here: it takes in the message and also raises the flag, so it stands
 * in both places and joins `HUBS`.
 */
const warBonus = (screen: string, Manager: { getInstance(): KaifuCountryWarBaseManager }, info: number): Copy => ({
  screen,
  state: () => Manager.getInstance().kaifuCountryWarList.map(({ killNum }) => killNum),
  info,
  fields: { kaifuWarState: [{ id: 3, num: 77 }] },
  claim: info + 1,
  flag: [Manager, WAR_BONUS_PAGE.TASKS],
});

/**
 * Takes the number of the claim as an argument; both listed copies have it three above the info
 * message, 24162 for 24159. The egg itself is tapped, so it is the `claimer`.
 */
const eggs = (screen: string, Manager: typeof egg.GoldEggsManager, info: number, claim: number): Copy => ({
  screen,
  state: () => Manager.getInstance().eggList,
  info,
  get fields() {
    return { endTime: endTime(), eggList: [{ id: 9, color: 1 }] };
  },
  claim,
  claimer: GoldEggsItem,
});

/**
 * An entry added here is covered by the main test without more code. Its `info` must be unique,
 * because the copies that changed are told by that number, and its `state` is read on every turn,
 * also before its own message has come.
 */
const COPIES: readonly Copy[] = [
  tiers('dailyPay', tier.DailyPayManager, 24034, paidToday),
  tiers('operationTotalPay', tier.TotalPayManager, 24064, paidTotal, [OperationActivityManager, TOTAL_PAY]),
  tiers('operationConsume', tier.TotalConsumeManager, 24067, spentTotal, [OperationActivityManager, TOTAL_CONSUME]),
  tiers('nationalDailyPay', tier.NationalDailyPayManager, 24334, paidToday, [
    NationalYunYingActManager,
    HOLIDAY.DAILY_PAY,
  ]),
  tiers('nationalTotalPay', tier.NationalTotalPayManager, 24340, paidTotal, [
    NationalYunYingActManager,
    HOLIDAY.TOTAL_PAY,
  ]),
  tiers('doubleTwelveDailyPay', tier.DoubleTwelveDailyPayManager, 24478, paidToday, [
    DoubleTwelveYunYingActManager,
    HOLIDAY.DAILY_PAY,
  ]),
  tiers('doubleTwelveTotalPay', tier.DoubleTwelveTotalPayManager, 24484, paidTotal, [
    DoubleTwelveYunYingActManager,
    HOLIDAY.TOTAL_PAY,
  ]),
  tiers('operationTotalDayPay', dayTier.TotalDayPayManager, 24127, paidDays, [OperationActivityManager, TOTAL_DAY_PAY]),
  tiers('nationalTotalDayPay', dayTier.NationalTotalDayPayManager, 24337, paidDays, [
    NationalYunYingActManager,
    HOLIDAY.TOTAL_DAY_PAY,
  ]),
  tiers('doubleTwelveTotalDayPay', dayTier.DoubleTwelveTotalDayPayManager, 24481, paidDays, [
    DoubleTwelveYunYingActManager,
    HOLIDAY.TOTAL_DAY_PAY,
  ]),
  tiers('kaifuDailyPay', kaifu.KaifuDailyPayManager, 24075, kaifuToday),
  tiers('kaifuDailyPay_2', kaifu.KaifuDailyPayManager_2, 24179, kaifuToday),
  tiers('kaifuDailyPay_3', kaifu.KaifuDailyPayManager_3, 24228, kaifuToday),
  tiers('kaifuDailyPay_4', kaifu.KaifuDailyPayManager_4, 24249, kaifuToday),
  tiers('kaifuDailyPay_5', kaifu.KaifuDailyPayManager_5, 24288, kaifuToday),
  tiers('kaifuDailyPay_6', kaifu.KaifuDailyPayManager_6, 24385, kaifuToday),
  tiers('kaifuDailyPay_7', kaifu.KaifuDailyPayManager_7, 24448, kaifuToday),
  tiers('kaifuDailyPay_8', kaifu.KaifuDailyPayManager_8, 24521, kaifuToday),
  tiers('kaifuDailyPay_9', kaifu.KaifuDailyPayManager_9, 24577, kaifuToday),
  tiers('kaifuDailyPay_10', kaifu.KaifuDailyPayManager_10, 24633, kaifuToday),
  kaifuDays('kaifu', hub.KaifuActivityManager, day.KaiFuTotalDayPayManager, 24175),
  kaifuDays('kaifu_3', hub.KaifuActivityManager_3, day.KaiFuTotalDayPayManager_3, 24188),
  kaifuDays('kaifu_4', hub.KaifuActivityManager_4, day.KaiFuTotalDayPayManager_4, 24204),
  kaifuDays('kaifu_5', hub.KaifuActivityManager_5, day.KaiFuTotalDayPayManager_5, 24234),
  kaifuDays('kaifu_6', hub.KaifuActivityManager_6, day.KaiFuTotalDayPayManager_6, 24303),
  kaifuDays('kaifu_7', hub.KaifuActivityManager_7, day.KaiFuTotalDayPayManager_7, 24321),
  kaifuDays('kaifu_8', hub.KaifuActivityManager_8, day.KaiFuTotalDayPayManager_8, 24352),
  kaifuDays('kaifu_9', hub.KaifuActivityManager_9, day.KaiFuTotalDayPayManager_9, 24382),
  kaifuDays('kaifu_10', hub.KaifuActivityManager_10, day.KaiFuTotalDayPayManager_10, 24394),
  kaifuDays('kaifu_11', hub.KaifuActivityManager_11, day.KaiFuTotalDayPayManager_11, 24416),
  kaifuDays('kaifu_12', hub.KaifuActivityManager_12, day.KaiFuTotalDayPayManager_12, 24463),
  kaifuDays('kaifu_13', hub.KaifuActivityManager_13, day.KaiFuTotalDayPayManager_13, 24536),
  kaifuDays('kaifu_14', hub.KaifuActivityManager_14, day.KaiFuTotalDayPayManager_14, 24592),
  kaifuDays('kaifu_15', hub.KaifuActivityManager_15, day.KaiFuTotalDayPayManager_15, 24648),
  kaifuTotal('kaifu', hub.KaifuActivityManager, total.KaiFuTotalPayManager, 24172),
  kaifuTotal('kaifu_4', hub.KaifuActivityManager_4, total.KaiFuTotalPayManager_4, 24201),
  kaifuTotal('kaifu_5', hub.KaifuActivityManager_5, total.KaiFuTotalPayManager_5, 24237),
  kaifuTotal('kaifu_6', hub.KaifuActivityManager_6, total.KaiFuTotalPayManager_6, 24300),
  kaifuTotal('kaifu_8', hub.KaifuActivityManager_8, total.KaiFuTotalPayManager_7, 24355),
  kaifuTotal('kaifu_9', hub.KaifuActivityManager_9, total.KaiFuTotalPayManager_8, 24379),
  kaifuTotal('kaifu_11', hub.KaifuActivityManager_11, total.KaiFuTotalPayManager_9, 24413),
  kaifuTotal('kaifu_12', hub.KaifuActivityManager_12, total.KaiFuTotalPayManager_10, 24460),
  kaifuTotal('kaifu_13', hub.KaifuActivityManager_13, total.KaiFuTotalPayManager_11, 24533),
  kaifuTotal('kaifu_14', hub.KaifuActivityManager_14, total.KaiFuTotalPayManager_12, 24589),
  kaifuTotal('kaifu_15', hub.KaifuActivityManager_15, total.KaiFuTotalPayManager_13, 24645),
  draws(
    'operationFamousPub',
    draw.FamousPubManager,
    24095,
    OperationActivityManager,
    OPENATION_ACTIVITY_TYPE.FAMOUS_PUB,
  ),
  draws('famousPub_2', draw.FamousPubManager_2, 24207, master.KaifuMasterActManager_2, MASTER_TAB),
  draws('famousPub_3', draw.FamousPubManager_3, 24306, master.KaifuMasterActManager_3, MASTER_TAB),
  draws('famousPub_4', draw.FamousPubManager_4, 24419, master.KaifuMasterActManager_4, MASTER_TAB),
  draws('famousPub_5', draw.FamousPubManager_5, 24466, master.KaifuMasterActManager_5, MASTER_TAB),
  draws('famousPub_6', draw.FamousPubManager_6, 24539, master.KaifuMasterActManager_6, MASTER_TAB),
  draws('famousPub_7', draw.FamousPubManager_7, 24595, master.KaifuMasterActManager_7, MASTER_TAB),
  draws('famousPub_8', draw.FamousPubManager_8, 24651, master.KaifuMasterActManager_8, MASTER_TAB),
  gifts('weekGift', gift.WeekGiftManager, 24117, { weekGiftBagList: [{ ...paidGift, id: '9' }] }),
  gifts('monthGift', gift.MonthGiftManager, 24120, { monthGiftBagList: [{ ...paidGift, id: '9' }] }),
  gifts('nationalGift', gift.NationalGiftManager, 24343, { infoList: [paidGift] }, NationalYunYingActManager),
  gifts(
    'doubleTwelveGift',
    gift.DoubleTwelveGiftManager,
    24487,
    { infoList: [paidGift] },
    DoubleTwelveYunYingActManager,
  ),
  {
    screen: 'nationalLogin',
    state: () => login.NationalLoginManager.getInstance().loginDays,
    info: 24331,
    fields: logins,
    claim: 24332,
    flag: [NationalYunYingActManager, HOLIDAY.LOGIN],
  },
  {
    screen: 'doubleTwelveLogin',
    state: () => login.DoubleTwelveLoginManager.getInstance().loginDays,
    info: 24475,
    fields: logins,
    claim: 24476,
    flag: [DoubleTwelveYunYingActManager, HOLIDAY.LOGIN],
  },
  {
    screen: 'nationalExchange',
    state: () => exchange.NationalExchangeManager.getInstance().getExchangeList().length,
    info: 24346,
    fields: exchanges,
    claim: 24347,
    flag: [NationalYunYingActManager, HOLIDAY.EXCHANGE],
  },
  {
    screen: 'doubleTwelveExchange',
    state: () => exchange.DoubleTwelveExchangeManager.getInstance().getExchangeList().length,
    info: 24490,
    fields: exchanges,
    claim: 24491,
    flag: [DoubleTwelveYunYingActManager, HOLIDAY.EXCHANGE],
  },
  {
    screen: 'sevenTarget',
    // The state is that of `SevenBossManager`, while the flag is raised on `SevenTargetManager`,
    // the hub that has the boss as one of its tabs.
    state: () => SevenBossManager.getInstance().endTime,
    info: 24061,
    claim: 24062,
    get fields() {
      return { endTime: endTime(), infoList: [{ id: 1, day: 1, state: 1 }] };
    },
    flag: [SevenTargetManager, SEVEN_TARGET_TYPE.SEVEN_BOSS],
  },
  dayTargets('dayTarget', dayTarget.SevenTargetManager_1, 24111),
  dayTargets('dayTarget_2', dayTarget.SevenTargetManager_2, 24192),
  dayTargets('dayTarget_3', dayTarget.SevenTargetManager_3, 24253),
  dayTargets('dayTarget_4', dayTarget.SevenTargetManager_4, 24325),
  dayTargets('dayTarget_5', dayTarget.SevenTargetManager_5, 24398),
  payShop('payShop', shop.PayShopManager, 24081),
  payShop('payShop_2', shop.PayShopManager_2, 24285),
  payShop('payShop_3', shop.PayShopManager_3, 24445),
  payShop('payShop_4', shop.PayShopManager_4, 24518),
  payShop('payShop_5', shop.PayShopManager_5, 24574),
  payShop('payShop_6', shop.PayShopManager_6, 24630),
  warBonus('warBonus', war.KaifuCountryWarManager, 24133),
  warBonus('warBonus_2', war.KaifuCountryWarManager_2, 24231),
  warBonus('warBonus_3', war.KaifuCountryWarManager_3, 24349),
  eggs('goldEggs', egg.GoldEggsManager, 24159, 24162),
  eggs('goldEggs_2', egg.GoldEggsManager_2, 24366, 24369),
];

/**
 * Several copies share a hub, `NationalYunYingActManager` for one. The set keeps each hub once;
 * listed twice, it would get two listeners and one flag would be recorded twice.
 */
const HUBS = new Set(COPIES.flatMap(({ flag }) => (flag ? [flag[0]] : [])));

/** The claim button that lies on top. */
const claimButton = () => {
  // A button counts by its picture or by its label. The pattern is searched anywhere in the
  // source, so `btn_rec_` and `active_7` also match inside a longer name.
  const claims = ({ source, label }: SimpleButton) =>
    /btn_(rec|exchange|buy)_|active_7/.test(source) || ['領取', '購買'].includes(label);
  const buttons = shownIn(stage, SimpleButton).filter(claims);
  // With no match, `expect.unreachable` throws, so the test stops with this message instead of
  // tapping nothing.
  return buttons.at(0) ?? expect.unreachable('Nothing can be claimed');
};

test('each copy hears its own messages, marks its own hub, and claims with its own request', async () => {
  await enterHud();
  // `send` is replaced so that no request leaves for a server; the spy keeps each one for the
  // check of `CMD`.
  const sent = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  const flags: [hub: unknown, tab: number][] = [];
  for (const Hub of HUBS) {
    Hub.getInstance().addEventListener(
      HubFlagManagerBase.FLAG_CHANGE,
      ({ data }) => flags.push([Hub, data.type]),
      flags,
    );
  }
  // Text is taken instead of the lists themselves: a manager that alters its list in place would
  // otherwise look unchanged.
  const states = () => COPIES.map((copy) => JSON.stringify(copy.state()));
  for (const copy of COPIES) {
    const before = states();
    // `setFlag` stays silent when a flag that is on is set on again, so one left on earlier would
    // hide the event awaited below. Switching it off lets the next `true` be heard.
    copy.flag?.[0].getInstance().setFlag(copy.flag[1], false);
    // The reset above raises `FLAG_CHANGE` itself and has just been recorded; without this line a
    // marked copy would show two events. The array is emptied in place because the listeners write
    // to it.
    flags.length = 0;
    const Info = repliesByMsg.get(copy.info);
    SocketProxy.getInstance().receiveMsg(copy.info, Info?.of(copy.fields));
    const after = states();
    const changed = COPIES.filter((_, index) => after[index] !== before[index]);
    // Exactly one copy may have changed, and exactly one event must have come, from the right hub
    // and tab. For `dailyPay`, which marks none, the pair is `[[24034], []]`.
    expect([changed.map(({ info }) => info), flags]).toEqual([[copy.info], copy.flag ? [copy.flag] : []]);

    const screen = FeatureRegistry.getInstance().screen(copy.screen);
    if (typeof screen === 'function') screen();
    const [panel] = PopPanelManager.getInstance().openPanels;
    // A hub may open on another tab, so the one of this copy is chosen by hand: `kaifu` is listed
    // twice, for its paid days and for its total, and only the tab tells them apart. Other windows
    // are left as they opened.
    if (copy.flag && panel instanceof HubPanelBase) panel.setPage(copy.flag[1]);
    await settle(500);
    // Opening a window or a page may send requests of its own. They are dropped here, so what
    // remains comes from the tap.
    sent.mockClear();
    tap(copy.claimer ? shownIn(stage, copy.claimer)[0] : claimButton());
    // The screen's name stands on both sides only to show in a failure which copy it was. One
    // request is allowed, and its number must be the copy's claim: 24035 for `dailyPay`.
    expect([copy.screen, sent.mock.calls.map(([request]) => request.CMD)]).toEqual([copy.screen, [copy.claim]]);
    // The next turn takes the first open panel as its own, so nothing may stay open from this one.
    PopPanelManager.getInstance().closeAll();
    clock.advance(500);
  }
});

test('each icon stands where its gate puts it, and no two share a place', async () => {
  await enterHud();
  const icons = (activities.controllers ?? [])
    .map((type) => type.getInstance())
    .filter((controller) => controller instanceof ActivityBaseController);
  const places = icons.map(({ sortIconId }) => sortIconId);
  const gates = icons.map(({ funcOpenId }) => FunctionOpenManager.getInstance().getFunctionOpenVo(funcOpenId));
  // A controller whose gate is missing gives undefined here, which equals no place number, so the
  // test fails instead of passing it over.
  expect(gates.map((gate) => gate?.upSortId)).toEqual(places);
  // A set drops repeats: places 4, 4 and 7 would give a size of 2 against 3 icons.
  expect(new Set(places).size).toBe(icons.length);
});
