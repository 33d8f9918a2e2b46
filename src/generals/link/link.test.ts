/*
 * Plays the exchange, the totem and the treasure through the interface: the tests tap buttons,
 * wait for the state to change and then compare texts, money and stock. Shared helpers open the
 * hub and close the success panel. To reach a special state, a test feeds a message into the
 * socket proxy or fills the bag itself. Steps within a test build on each other, since stock, gold
 * and progress carry on from one to the next.
 */
import { describe, expect, test, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { ReplyMessage } from '#core/codec/index';
import { singleton } from '#core/lib/singleton';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock, stage } from '#engine';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { PropsComposePanel } from '#items/shared/PropsComposePanel';
import {
  C_TREASURE_UPGRADE,
  M_TREASURE_UPGRADE,
  M_UPDATE_PLAYER_TOTEM,
  M_UPDATE_PLAYER_TREASURE,
  MoneyType,
  TotemState,
} from '#protocol';
import { changeBag, fillBag } from '#testing/bag';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, reconnect } from '#testing/property';
import { doubleTap, screenshot, tap } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { MasterManager } from '../data/MasterManager';
import { AdviserExchangeItem } from '../exchange/AdviserExchangeItem';
import { AdviserExchangeManager } from '../exchange/AdviserExchangeManager';
import { MasterExchangeManager } from '../exchange/MasterExchangeManager';
import { TotemManager } from '../totem/TotemManager';
import { TotemPanel } from '../totem/TotemPanel';
import { TotemStarSucPanel } from '../totem/TotemStarSucPanel';
import { TreasureAutoBuyPanel } from '../treasure/TreasureAutoBuyPanel';
import { TreasureManager } from '../treasure/TreasureManager';
import { TreasurePanel } from '../treasure/TreasurePanel';
import { TreasureStepper } from '../treasure/TreasureStepper';
import { accountScreens } from './entries';
import { MasterLinkManager } from './MasterLinkManager';
import { MasterLinkPanel } from './MasterLinkPanel';

const MATERIAL = 130050;
const treasure = () => TreasureManager.getInstance();
const totem = () => TotemManager.getInstance();
/**
 * Looked up anew at each use, as a change of page may replace it; undefined while none is on the
 * stage.
 */
const stepper = () => shownIn(stage, TreasureStepper)[0];
const prompt = () => singleton(TreasureAutoBuyPanel);
const money = (type: number) => MoneyUtil.getMoneyCountByType(type);
const progress = () => [treasure().curTreasureStep, treasure().curTreasureExp];
/**
 * Hands a message to the proxy as if it had come from the server.
 */
const receive = (message: ReplyMessage) => SocketProxy.getInstance().receiveMsg(message.MSG, message);
const setTreasure = (step: number, stepExp: number) => receive(M_UPDATE_PLAYER_TREASURE.of({ step, stepExp }));

async function openHub() {
  const player = await enterHud();
  // The treasure's step has to be known before the hub is opened, or the page would have nothing
  // to start from.
  await until(() => treasure().curTreasureStep > 0);
  tap(hudIcon(ActivityIconConst.ICON_MASTER_LINK));
  await settle();
  return player;
}

async function closeSuccess(shot: string): Promise<string[]> {
  await settle();
  await screenshot(shot);
  // The texts are read before the tap that closes the panel.
  const texts = textsOf(shownIn(stage, SucBasePanel)[0]);
  tap({ x: 20, y: 700 });
  return texts;
}

test('an exchange gives the general until its limit, and says what stands in the way', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  const owned = () => MasterManager.getInstance().getIdListByTid(1009).length;
  const states = () => AdviserExchangeManager.getInstance().configList.map((offer) => offer.isCanExchange);
  const press = (row: number) => tap(buttonLabelled(shownIn(stage, AdviserExchangeItem)[row], '置換'));
  const before = owned();
  tap(ActivityIconManager.getInstance().getRightUpIconByIndex(ActivityIconConst.SORT_ID_EXCHANGE) ?? stage);
  await settle();
  // State 1 is an offer that can be made, 2 lacks something, and 3 has reached its limit.
  expect(states()).toEqual([1, 1, 2]);
  press(0);
  await until(() => states()[0] === 3);
  expect([owned(), PropsComposePanel.getInstance().isPop]).toEqual([before + 1, true]);
  await closeSuccess('exchange-general');
  await screenshot('exchange');
  // The first row is now used up and the third lacks its items, so each tap gives its own notice.
  press(0);
  press(2);
  expect(notices()).toEqual([expect.stringContaining('次數已用完'), expect.stringContaining('不足')]);
  await expectServerAgrees(player, states);
  // The second offer's second item runs out.
  fillBag([{ id: 1, tid: 130051, count: 40 }]);
  changeBag([]);
  // The used-up offer stays at 3 although the bag has changed, and without a 1 the flag goes out.
  expect([states(), MasterExchangeManager.getInstance().hasFlag()]).toEqual([[3, 2, 2], false]);
});

describe('the totem', () => {
  test('rises by a star for silver, which is celebrated', async () => {
    const player = await openHub();
    const silver = money(MoneyType.SILVER_COIN);
    tap(buttonLabelled(stage, '圖騰'));
    tap(buttonLabelled(stage, '升星'));
    await until(() => totem().curTotemStar === 2);
    expect(await closeSuccess('totem-success')).toEqual(expect.arrayContaining(['2星', '全體武將武力 +40']));
    expect(money(MoneyType.SILVER_COIN)).toBe(silver - 50_000);
    await screenshot('totem');
    await expectServerAgrees(player, () => totem().curTotemStar);
    expect(singleton(TotemStarSucPanel).isPop).toBe(false);
  });

  test('has neither tab nor dot while it is locked, and no button at its top', async () => {
    await enterHud();
    const dots = recordData(EventName.THING_TIP_ADD);
    const tell = (status: number, step: number) => receive(M_UPDATE_PLAYER_TOTEM.of({ status, step }));
    fillBag([]);
    changeBag([]);
    tell(TotemState.TotemRecharge, 0);
    // While the totem is locked, asking for its page leads to the treasure page.
    accountScreens.totem();
    expect([shownIn(stage, TreasurePanel).length, MasterLinkManager.getInstance().hasFlag()]).toEqual([1, false]);
    singleton(MasterLinkPanel).onClickCloseHandler();
    // Emptying the array in place keeps it the one that the recorder writes to.
    dots.length = 0;
    tell(TotemState.FirstTotem, 1);
    expect(dots).toContainEqual({ downId: ActivityIconConst.ICON_MASTER_LINK });
    dots.length = 0;
    GameDispatcher.getInstance().emit(EventName.FUNCTION_OPEN_INIT_COMPLETE);
    expect(dots).toContainEqual({ downId: ActivityIconConst.ICON_MASTER_LINK });
    expect(singleton(TotemStarSucPanel).isPop).toBe(false);
    // At star 4 the text for the top takes the place of the button.
    tell(TotemState.Totem, 4);
    accountScreens.totem();
    const texts = textsOf(shownIn(stage, TotemPanel)[0]);
    expect([texts.includes('圖騰已達最高星級'), texts.includes('升星'), totem().checkCanStep()]).toEqual([
      true,
      false,
      false,
    ]);
  });
});

describe('the treasure', () => {
  test('steps by itself until the material runs out, and goes on once the prompt buys', async () => {
    const player = await openHub();
    const gold = money(MoneyType.GOLD_COIN);
    const results: boolean[] = [];
    treasure().addEventListener(TreasureManager.TREASURE_UP_RESULT, ({ data }) => results.push(data.result));
    await screenshot('treasure');
    tap(stepper().autoButton);
    // Four steps use up the material. The 25 frames after each result let the pause before the
    // next step pass.
    for (const count of [1, 2, 3, 4]) {
      await until(() => results.length === count);
      clock.advanceFrames(25);
    }
    expect(await closeSuccess('treasure-success')).toEqual(expect.arrayContaining(['武力 +15', '武力 +60 ↑45']));
    // The material has run out: the prompt is up and no gold has been spent yet.
    expect([progress(), prompt().isPop, money(MoneyType.GOLD_COIN)]).toEqual([[2, 10], true, gold]);
    await screenshot('treasure-buy');
    tap(shownIn(prompt(), CheckBox)[0]);
    tap(buttonLabelled(prompt(), '確定'));
    await until(() => results.length === 5);
    // 36 were missing: 8 packs, of which 4 pieces stay.
    expect([money(MoneyType.GOLD_COIN), BagManager.getInstance().getPropsCountByTid(MATERIAL)]).toEqual([
      gold - 160,
      4,
    ]);
    clock.advanceFrames(25);
    await until(() => results.length === 6);
    // With the box ticked the sixth step buys without asking: 340 - 160 = 180 more gold, which is
    // 9 packs at 20.
    expect([progress(), prompt().isPop, money(MoneyType.GOLD_COIN)]).toEqual([[2, 30], false, gold - 340]);
    tap(stepper().autoButton);
    await expectServerAgrees(player, progress);
    // With the page ends what the player has ticked.
    tap(buttonLabelled(stage, '圖騰'));
    tap(buttonLabelled(stage, '寶物'));
    tap(stepper().stepButton);
    // The tick is gone with the page, so the prompt is back, and no seventh result has come.
    expect([prompt().isPop, results]).toEqual([true, Array(6).fill(true)]);
  });

  test('steps at each of two quick taps, but pays gold for one', async () => {
    await openHub();
    const payments: number[] = [];
    treasure().addEventListener(TreasureManager.REQ_TREASURE_UP, ({ data }) => payments.push(data.isAutoBuy));
    doubleTap(stepper().stepButton);
    fillBag([]);
    changeBag([]);
    // With isPopAutoBuy off, a lack of material is paid in gold at once, so the second quick tap
    // must not send another payment.
    treasure().isPopAutoBuy = false;
    doubleTap(stepper().stepButton);
    expect(payments).toEqual([0, 0, 1]);
  });

  test('stops stepping at a tap, with the page, at a lost connection and at the top', async () => {
    const player = await openHub();
    const notices = watchNotices();
    const socket = SocketProxy.getInstance();
    const send = socket.send.bind(socket);
    let upgrades = 0;
    // Upgrade requests are counted and held back, so that answer decides when a reply comes; the
    // comparison makes the stub return true. Other messages go out as usual.
    vi.spyOn(socket, 'send').mockImplementation((message) =>
      message instanceof C_TREASURE_UPGRADE ? ++upgrades > 0 : send(message),
    );
    const answer = () => receive(M_TREASURE_UPGRADE.of({ result: 0 }));
    // The endings tap and page act right after a reply, before the next step is due; the other two
    // change the state first and reply afterwards. The top comes last, as it leaves the page
    // without a stepper.
    const endings: Record<string, () => unknown> = {
      tap: () => [answer(), tap(stepper().autoButton)],
      page: () => [answer(), tap(buttonLabelled(stage, '圖騰')), tap(buttonLabelled(stage, '寶物'))],
      async connection() {
        // The 5 is set on the client alone, so its return to 0 shows that the server's data has
        // arrived after the reconnect.
        setTreasure(1, 5);
        await reconnect(player);
        await until(() => treasure().curTreasureExp === 0);
        await settle();
        answer();
      },
      top: () => [fillBag([]), setTreasure(4, 0), answer()],
    };
    for (const [name, end] of Object.entries(endings)) {
      upgrades = 0;
      tap(stepper().autoButton);
      tap(stepper().stepButton);
      expect(notices()).toContain('正在自動進階中');
      answer();
      clock.advanceFrames(25);
      await end();
      clock.advanceFrames(60);
      // The first request comes from the tap, the second after the reply and 25 frames. A stepper
      // that went on would make a third within the 60 frames.
      expect([name, upgrades, prompt().isPop]).toEqual([name, 2, false]);
    }
    // With the stepper gone, the prompt's answer must not start another request.
    treasure().emit(TreasureManager.TREASURE_AUTOBUY_UPDATE, { isAutoClick: true });
    expect(upgrades).toBe(2);
    await closeSuccess('treasure-top-success');
    await screenshot('treasure-top');
    expect([stepper(), textsOf()]).toEqual([undefined, expect.arrayContaining(['寶物已達最高階'])]);
  });

  test('counts experience across steps, and gold by whole packs', async () => {
    await enterHud();
    treasure().parseConfigData({ 3: { step_exp: 100 }, 4: { step_exp: 200 }, 5: { step_exp: 300 } });
    setTreasure(5, 25);
    const gains = [
      [3, 40],
      [5, 10],
      [6, 0],
    ].map(([step, exp]) => treasure().getChangeExp(step, exp));
    // From step 3 with 40: 100 - 40 = 60 to its end, 200 for step 4 and 25 in step 5 make 285.
    // Within step 5 it is 25 - 10 = 15, and a start beyond the current step gives 0.
    expect(gains).toEqual([285, 15, 0]);
    fillBag([{ id: 1, tid: MATERIAL, count: 3 }]);
    const goldFor = (...needs: [tid: number, num: number][]) =>
      treasure().getNeedGold(needs.map(([tid, num]) => new PropsVo().setAwardPackgeData({ tid, num })));
    const NOT_SOLD = 130051;
    // With 3 in the bag, a need of 8 takes one pack of 5 for 20 gold, and a need of 10 lacks 7, so
    // two packs for 40.
    expect([3, 8, 10].map((need) => goldFor([MATERIAL, need]))).toEqual([0, 20, 40]);
    // One item that isn't for sale makes the whole price 0.
    expect(goldFor([MATERIAL, 10], [NOT_SOLD, 1])).toBe(0);
  });
});
