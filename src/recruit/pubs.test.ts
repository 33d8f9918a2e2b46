/*
 * Drives the pubs through their screens with taps and compares the outcome with the client's
 * managers and the server. The draw and score scenarios run once for the generals and once for the
 * sub-generals, with their own items and prices; the later tests cover the independence of the two
 * families, the log, the passing generals and a beginner's locks. Most steps are asynchronous, so
 * a tap is followed by settle or until before its effect is read.
 */
import { describe, expect, it, vi } from 'vitest';
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { MainCityManager } from '#city/mainCity/MainCityManager';
import { EventName } from '#core/app/EventName';
import { pubEvents } from '#core/app/events/recruit';
import { Image } from '#core/lib/Image';
import { SocketProxy } from '#core/net/SocketProxy';
import { type Box, clock, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { BagManager } from '#items/BagManager';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { M_PUB_LOG_UPDATE, MoneyType, PubType } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { buttonLabelled, shownIn } from '#testing/find';
import { type TestPlayer, until } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, reconnect } from '#testing/property';
import { tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { BuyByMoneyTipPanel } from '#ui/base/BuyByMoneyTipPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { JumpCodes } from '#ui/util/JumpCodes';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { DrawResultView } from './draw/DrawResultView';
import { SpecialCardView } from './draw/SpecialCardView';
import { PubTypeItemBase } from './list/PubTypeItemBase';
import { DrawLogViewBase } from './log/DrawLogViewBase';
import { GENERAL_PUBS, SUB_GENERAL_PUBS } from './PubFamily';
import { MaterialStrip } from './page/MaterialStrip';
import { SuperPubTypeItemBase } from './page/SuperPubTypeItemBase';
import { PubScoreAwardPanelBase } from './score/PubScoreAwardPanelBase';
import { PubScoreItemBase } from './score/PubScoreItemBase';
import { ScoreGoodsCellBase } from './score/ScoreGoodsCellBase';
import { ScoreShopPanelBase } from './score/ScoreShopPanelBase';
import { PubHeadSubView } from './shared/PubHeadSubView';

/**
 * These types also serve as pub ids in the manager calls below.
 */
const { Normal, Top, Super } = PubType;
const held = (tid: number) => BagManager.getInstance().getPropsCountByTid(tid);
const gold = () => MoneyUtil.getMoneyCountByType(MoneyType.GOLD_COIN);
const isShown = (type: abstract new (...args: never[]) => Box) => shownIn(stage, type).length > 0;
/**
 * Reads the server side's list of requests, so a tap that sent nothing does not count.
 */
const sent = async (player: TestPlayer, cmd: number) =>
  (await player.control({ do: 'status' })).requests.filter((it) => it === cmd).length;

/** The topmost picture of that name, in any sheet. */
function picture(name: string, root: Box = stage): Image {
  // The last match is the one on top. The dot and the ending make the name exact: btn_rec does not
  // match btn_rec_gray.
  const found = shownIn(root, Image).findLast(({ source }) => source.endsWith(`.${name}_png`));
  if (!found) throw new Error(`No picture ${name} is shown`);
  return found;
}

async function press(where: Parameters<typeof tap>[0]): Promise<void> {
  tap(where);
  await settle();
}

/**
 * Closing the panels first leaves the cells of one list to be found. Types count from 1 and cells
 * from 0, so type 2 is cell 1.
 */
async function visit(listCode: number, type: PubType): Promise<void> {
  PopPanelManager.getInstance().closeAll();
  OpenLinkUtil.open(listCode);
  await settle();
  await press(shownIn(stage, PubTypeItemBase)[type - 1]);
}

/** Watches the ceremony, taps each special card away and confirms; gives the number of those cards. */
async function watchResult(): Promise<number> {
  let specials = 0;
  const hasEnded = () => shownIn(stage, DrawResultView).some(({ buttons }) => buttons.visible);
  // A special card hides the end of the ceremony, so the buttons are looked at when no card is up.
  // Otherwise the card is counted, given 1300 ms and tapped away, and the loop looks again.
  await until(async () => {
    await settle(500);
    if (!isShown(SpecialCardView)) return hasEnded();
    specials++;
    await settle(1300);
    tap({ x: 30, y: 300 });
  });
  await press(firstShown(DrawResultView).gBtnConfirm);
  return specials;
}

// In each row, price is the gold for one missing draw item of the Top pub, and items names the
// tids whose counts are followed.
describe.each([
  {
    name: 'generals',
    family: GENERAL_PUBS,
    list: JumpCodes.CODE_PUB,
    rosterSize: () => MasterManager.getInstance().masterListLen,
    items: { normal: 133006, top: 133007, secondType: 133014, token: 136013 },
    price: 280,
  },
  {
    name: 'sub-generals',
    family: SUB_GENERAL_PUBS,
    list: JumpCodes.CODE_SUB_PUB,
    rosterSize: () => SubMasterManager.getInstance().subMasterListLen,
    items: { normal: 133021, top: 133022, secondType: 133024, token: 130005 },
    price: 200,
  },
])('the pubs of $name', ({ family, list, rosterSize, items, price }) => {
  // Order: Normal, Top, super pub. The super score is kept by a manager of its own.
  const scores = () => [Normal, Top].map((id) => family.manager.getCurScore(id)).concat(family.superManager.score);

  it('draws for free, ten, ten with a bought shortfall, and all of 12', async () => {
    const player = await enterHud();
    // Records the pub events on the common bus, to show at the end whether the sub-generals' draws
    // leaked into it.
    const onBus = recordEvents(Object.values(pubEvents) as (typeof EventName.UPDATE_PUB_LOG)[]);
    const before = { roster: rosterSize(), gold: gold() };
    await visit(list, Top);
    tap(picture('btn_buy_one'));
    // Tapped while the first draw is still under way, so it must do nothing: the 12 items stay and
    // the free draw alone is used.
    tap(picture('btn_buy_ten'));
    await watchResult();
    expect([held(items.top), family.manager.getRemainFreeTimes(Top)]).toEqual([12, 0]);

    // Ten draws take 9 items: 12 - 9 leaves the 3 that the strip shows.
    tap(picture('btn_buy_ten'));
    expect(await watchResult()).toBeGreaterThan(0);
    expect(textsOf(firstShown(MaterialStrip))).toEqual(['3']);

    // Only 3 of the 9 items are left, so 6 are bought: 6 * 280 = 1680 gold for the generals, 6 *
    // 200 = 1200 for the sub-generals. The tap has to settle for the question to appear.
    await press(picture('btn_buy_ten'));
    tap(buttonLabelled(firstShown(BuyByMoneyTipPanel), '確定'));
    await watchResult();
    expect([held(items.top), before.gold - gold()]).toEqual([0, 6 * price]);

    await visit(list, Normal);
    tap(picture('btn_buy_all'));
    await watchResult();
    const notices = watchNotices();
    // With no items left the tap gives a notice and sends no request. A draw adds 10 points:
    // Normal went from 150 to 270 with 12 draws, Top from 150 to 360 with 21, and the super pub
    // kept its 120.
    tap(picture('btn_buy_all'));
    expect([notices(), held(items.normal), scores()]).toEqual([['所需道具不足'], 0, [270, 360, 120]]);

    // Four draws went through: one, ten, ten and twelve. The refused taps must not appear in
    // either count.
    await until(async () => (await sent(player, family.messages.drawEnd.CMD)) === 4);
    expect(await sent(player, family.messages.draw.CMD)).toBe(4);
    // 1 + 10 + 10 + 12 makes 33 new generals. For the sub-generals the roster need only have
    // grown, and the common bus must have stayed silent.
    if (family === GENERAL_PUBS) expect(rosterSize()).toBe(before.roster + 33);
    else expect([onBus, rosterSize() > before.roster]).toEqual([[], true]);
    await expectServerAgrees(player, scores);
  });

  it('claims a tier once, draws in the super pub and exchanges its score', async () => {
    const player = await enterHud();
    const [notices, tokens, ofType] = [watchNotices(), held(items.token), held(items.secondType)];
    // Opens the claim of a tier by its cell, then taps the claim button, whose picture differs
    // between the families.
    const claim = async (cell: number) => {
      await press(shownIn(stage, PubScoreItemBase)[cell]);
      tap(picture(family === GENERAL_PUBS ? 'btn_zhaomu' : 'btn_rec'));
    };
    await visit(list, Top);
    await claim(2);
    await until(() => isShown(ShowRewardPropPanel));
    // A successful claim closes its panel by itself and adds 5 tokens.
    expect([isShown(PubScoreAwardPanelBase), held(items.token)]).toEqual([false, tokens + 5]);
    ShowRewardPropPanel.getInstance().close();
    // The call is the check: picture throws if the cell does not show its seal.
    picture('icon_seal_ylq', shownIn(stage, PubScoreItemBase)[2]);
    // Reading the notices empties them, so the next reading holds just those of the two refusals.
    notices();
    // Cell 2 is claimed by now, and cell 1, the tier above it, is beyond the score. A refusal
    // leaves the panel open, so the test closes it.
    for (const cell of [2, 1]) {
      await claim(cell);
      firstShown(PubScoreAwardPanelBase).close();
    }
    expect(notices()).toEqual(['已經領取過了', '積分不足']);

    await visit(list, Super);
    // Found by its type rather than by its place among the cards.
    await press(shownIn(stage, SuperPubTypeItemBase).find((card) => card.getData().type === 2) as Box);
    tap(picture('btn_zhaomu'));
    // The second tap falls into the running draw: one item is spent, and the score rises once,
    // from 120 to 130.
    tap(picture('btn_zhaomu'));
    await watchResult();
    expect([held(items.secondType), family.superManager.score]).toEqual([ofType - 1, 130]);

    await press(buttonLabelled(stage, '兌換'));
    const [dearest, affordable] = shownIn(stage, ScoreGoodsCellBase);
    notices();
    // The grey button still takes taps, but answers with a notice instead of a question.
    tap(picture('btn_rec_gray', dearest));
    expect(notices()).toEqual(['積分不足']);
    const tokensBefore = held(items.token);
    await press(picture('btn_rec', affordable));
    tap(buttonLabelled(stage, '確定'));
    // The exchange costs 100 points, 130 - 100 = 30, and brings 10 tokens. Afterwards the shop
    // stays open for the generals and is closed for the sub-generals.
    await until(() => family.superManager.score === 30);
    expect([held(items.token), isShown(ScoreShopPanelBase)]).toEqual([tokensBefore + 10, family === GENERAL_PUBS]);
    await expectServerAgrees(player, scores);
  });
});

it("draws in one family under the other's page, and frees the buttons when the draw is lost or the page closes", async () => {
  const player = await enterHud();
  await visit(JumpCodes.CODE_SUB_PUB, Top);
  // Set by hand, as if a draw of the sub-generals were waiting for its answer while the generals
  // draw.
  SUB_GENERAL_PUBS.manager.isSendDraw = true;
  GENERAL_PUBS.manager.checkIsCanDraw(Top, 1);
  await watchResult();
  const state = [GENERAL_PUBS, SUB_GENERAL_PUBS].map(({ manager }) => [manager.getCurScore(Top), manager.isSendDraw]);
  // The generals gain 10 points and their flag is down again. The sub-generals keep their 150
  // points and their raised flag, so one family's result does not release the other.
  expect(state).toEqual([
    [160, false],
    [150, true],
  ]);
  // Counted before the reconnection, so that the wait below sees new requests and not the ones
  // made on opening the page.
  const asked = await sent(player, SUB_GENERAL_PUBS.messages.askDetail.CMD);
  await reconnect(player);
  await until(async () => (await sent(player, SUB_GENERAL_PUBS.messages.askDetail.CMD)) >= asked + 2);
  expect(SUB_GENERAL_PUBS.manager.isSendDraw).toBe(false);
  // Raised once more to test the second way out, closing the page without an answer.
  SUB_GENERAL_PUBS.manager.isSendDraw = true;
  PopPanelManager.getInstance().closeAll();
  expect(SUB_GENERAL_PUBS.manager.isSendDraw).toBe(false);
});

it('polls the log while it is out, shows a name as it was written, and shuts it at a tap beside it', async () => {
  await enterHud();
  await visit(JumpCodes.CODE_PUB, Top);
  const polls = recordEvents([EventName.REQ_PUB_LOG]);
  tap(picture('btn_log_2'));
  clock.advance(5000);
  // The name carries markup on purpose: the log must show it letter for letter and not apply it.
  const pubLog = [{ logId: 900, playerName: '<font size="90">甲</font>', generalId: 1001 }];
  GENERAL_PUBS.manager.updatePubLog(M_PUB_LOG_UPDATE.of({ pubId: Top, pubLog }));
  const view = firstShown(DrawLogViewBase);
  // A tap on the log itself leaves it open, as its texts are read right after.
  await press(view);
  expect([polls.length >= 3, textsOf(view)]).toEqual([
    true,
    expect.arrayContaining(['<font size="90">甲</font>獲得了顧長纓']),
  ]);
  await press({ x: 260, y: 200 });
  // The count must stand still for another 5 seconds, which shows that the polling ended with the
  // view.
  const count = polls.length;
  await settle(5000);
  expect([view.onStage, polls.length]).toEqual([false, count]);
});

it('lets the generals of a pub pass by, one every 4.8 seconds', async () => {
  await enterHud();
  const [first, second, third] = GENERAL_PUBS.manager.getPubShowList(Top);
  // A card at x 466 has come to rest in the middle of its passage; cards on the move are left out.
  const resting = () => shownIn(stage, PubHeadSubView).flatMap((card) => (card.x === 466 ? card.getData()?.tid : []));
  OpenLinkUtil.open(JumpCodes.CODE_PUB_TOP);
  // The waits add up to 1, 3, 5.5 and 10.3 seconds. With a change every 4.8 seconds, the second
  // general starts at 4.8 and the third at 9.6; at 3 seconds the first has left its place and no
  // card rests.
  const seen = [1000, 2000, 2500, 4800].map((ms) => {
    clock.advance(ms);
    return resting();
  });
  expect(seen).toEqual([[first], [], [second], [third]]);
});

it('opens the tavern to a beginner, with its dot, but locks the super pub', async () => {
  await enterHud('new~steps0-20');
  const [notices, send] = [watchNotices(), vi.spyOn(SocketProxy.getInstance(), 'send')];
  // The dot depends on the pub's data, so the test waits until that has arrived.
  await until(() => GENERAL_PUBS.manager.getLeftDrawTimes(Top) === 10);
  expect(MainCityManager.getInstance().getBuildRedBubble(MainCityBuildId.Pub)).toBeTruthy();
  await visit(JumpCodes.CODE_PUB, Super);
  picture('lock', shownIn(stage, PubTypeItemBase)[2]);
  // The locked pub answers with a notice, and the list remains the one open panel.
  expect([notices(), PopPanelManager.getInstance().openPanels.length]).toEqual([[expect.stringContaining('30')], 1]);
  expect(send.mock.calls.filter(([request]) => request instanceof GENERAL_PUBS.messages.superDraw)).toEqual([]);
});
