/*
 * Plays the welfare window by taps, and compares what it shows with the managers' data and the
 * server's replies. A typical test enters the city, opens a tab, taps, and waits for the data to
 * change before it looks. Claims end in a reward panel, which has to be closed before the next
 * tap. Some cases hand messages straight to a manager instead, to reach states that would take
 * long to play. Gold and items are compared with counts taken at the start, so a test does not
 * depend on what the player owns.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { RoleLevelUpPanel } from '#city/hud/popups/RoleLevelUpPanel';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { type Box, Scroller, stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideType } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { BagManager } from '#items/BagManager';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { TravelAwardGrid } from '#items/shared/TravelAwardGrid';
import { AchievementSocketVo, M_LEVEL_AWARD_INFO, M_WELFARE_SIGN_INFO } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { Pupil } from '#testing/tutorial';
import { recordData, textsOf } from '#testing/watch';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { ThingTipIcon } from '#ui/base/ThingTipIcon';
import { EditableText } from '#ui/widgets/EditableText';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AchieveItem } from './achieve/AchieveItem';
import { AchieveManager } from './achieve/AchieveManager';
import { LvlGiftItem } from './levelGift/LvlGiftItem';
import { LvlGiftManager } from './levelGift/LvlGiftManager';
import { SignInAwardItem } from './signIn/SignInAwardItem';
import { SignInAwardPreview } from './signIn/SignInAwardPreview';
import { SignState } from './signIn/SignInConst';
import { SignInGridItem } from './signIn/SignInGridItem';
import { SignInManager } from './signIn/SignInManager';
import { ConquerTargetItem } from './targets/ConquerTargetItem';
import { WELFAREYPE } from './window/WelfareConst';
import { WelfareManager } from './window/WelfareManager';
import { WelfarePanel } from './window/WelfarePanel';

const [GOLD, SILVER, FEATS] = [100001, 100002, 112001];

/**
 * These helpers are functions, so that each call reads the window, the player and the flags as
 * they are at that moment.
 */
const panel = () => singleton(WelfarePanel);
const role = () => RoleManager.getInstance().roleInfo;
const signIn = () => SignInManager.getInstance();
const achievements = () => AchieveManager.getInstance();
const guide = () => GuideManager.getInstance();
const flagOf = (kind: WELFAREYPE) => WelfareManager.getInstance().getFlag(kind);
const hasDot = (box: Box) => shownIn(box, ThingTipIcon).length > 0;
/**
 * Gives the stage where there is no such icon, so that callers get a box either way.
 */
const icon = () =>
  ActivityIconManager.getInstance().getRightUpIconByIndex(ActivityIconConst.SORT_ID_FUND_WELFARE) ?? stage;
/**
 * Undefined for a kind that has no tab, which the sign-in guide's test relies on.
 */
const tabOf = (kind: WELFAREYPE) => panel().gTabBtns.getTabBtns()[panel().gTabBtns.getIndexByPage(kind)];
const buttonIn = (box: Box) => shownIn(box, SimpleButton)[0];
/**
 * A day that is signed but can still be doubled counts as due too.
 */
const dueDays = () => shownIn(panel(), SignInGridItem).filter(({ state }) => state === SignState.CanSign);
/**
 * Sorted by height on the screen, since the order in which the rows are found need not be that of
 * the list. Undefined while there are no rows, which the level gift test waits out.
 */
const topRow = <T extends Box>(type: new () => T) => shownIn(panel(), type).sort((a, b) => a.y - b.y)[0];

async function openTab(kind: WELFAREYPE): Promise<void> {
  // The icon is tapped only while the window is closed, so a test can also use this to change
  // tabs.
  if (!panel().isPop) tap(icon());
  await settle();
  tap(tabOf(kind));
  await settle();
}

/** Waits for the reward panel, closes it, and gives the items that it showed. */
async function takeReward(): Promise<number[][]> {
  const reward = ShowRewardPropPanel.getInstance();
  // Each look comes after a wait of 200, and the items are read before the panel is closed.
  await until(() => settle(200).then(() => reward.onStage));
  const items = shownIn(reward, TravelAwardGrid).map(({ data }) => [data.tid, data.count]);
  reward.close();
  await settle();
  return items;
}

test('a day is signed and doubled, a chest is claimed, and the next day comes back', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  const feats = BagManager.getInstance().getPropsCountByTid(FEATS);
  const gold = role().goldCoin;
  await openTab(WELFAREYPE.SIGN_IN);
  await screenshot('welfare-sign');
  tap(dueDays()[0]);
  await until(() => signIn().isCanDouble);
  // Day 6 is signed and yet still listed, as its double is open.
  expect([notices(), dueDays().map(({ data }) => data.times)]).toEqual([['簽到成功'], [6]]);
  // The double depends on the VIP level: at 2 the day is no longer due, at 10 it is again.
  role().playerVipLvl = 2;
  expect(dueDays()).toEqual([]);
  role().playerVipLvl = 10;
  tap(dueDays()[0]);
  await until(() => !signIn().isCanDouble);
  // The count was taken before the first tap, so the 4 cover the signing and the doubling
  // together.
  expect([dueDays(), BagManager.getInstance().getPropsCountByTid(FEATS)]).toEqual([[], feats + 4]);

  // Six days are signed, so the chest for 7 cannot be claimed yet, and a tap tells what it holds
  // instead.
  tap(shownIn(panel(), SignInAwardItem)[1]);
  expect(textsOf(RequestTipBaseView.getInstance()).join()).toMatch(/累計簽到7天.*\n元寶x100\n陳釀x5/);
  RequestTipBaseView.close();
  await settle();
  expect(hasDot(tabOf(WELFAREYPE.SIGN_IN))).toBe(true);
  tap(shownIn(panel(), SignInAwardItem)[0]);
  expect(await takeReward()).toEqual([
    [GOLD, 50],
    [SILVER, 20_000],
  ]);
  expect([role().goldCoin, hasDot(tabOf(WELFAREYPE.SIGN_IN))]).toEqual([gold + 50, false]);
  await screenshot('welfare-sign-done');

  // Brings day 7, and with it the chest that only showed its tip before.
  sendGm('next day');
  await until(() => dueDays()[0]?.data.times === 7);
  await settle();
  tap(dueDays()[0]);
  await until(() => !signIn().isCanSign);
  // This day's double asks for VIP 12.
  expect(signIn().isCanDouble).toBe(false);
  tap(shownIn(panel(), SignInAwardItem)[1]);
  await until(() => signIn().recAwardList.includes(7));
  // The claim is already recorded but its reward is not on the stage yet. The window is closed in
  // that gap, and the reward must still come.
  expect(ShowRewardPropPanel.getInstance().onStage).toBe(false);
  panel().onClickCloseHandler();
  expect([await takeReward(), flagOf(WELFAREYPE.SIGN_IN)]).toEqual([
    [
      [GOLD, 100],
      [110002, 5],
    ],
    false,
  ]);
  // The reward came once, and the closing of the window has not brought a second one.
  expect(ShowRewardPropPanel.getInstance().onStage).toBe(false);
  await expectServerAgrees(player, () => [signIn().signInTimes, [...signIn().recAwardList]]);
});

test('a chest shows its award even when the page has closed before the reply', async () => {
  await enterHud();
  await openTab(WELFAREYPE.SIGN_IN);
  tap(shownIn(panel(), SignInAwardItem)[0]);
  tap(tabOf(WELFAREYPE.ACTIVE_CODE));
  // Still empty, which shows that the tab was changed before the reply to the claim came.
  expect(signIn().recAwardList).toEqual([]);
  expect(await takeReward()).toHaveLength(2);
});

test('the bar, the strip and the grid follow the signed days', async () => {
  await enterHud();
  await openTab(WELFAREYPE.SIGN_IN);
  // Relies on the order in which the scrollers are found, and the line below on the bar being the
  // second child of the strip.
  const [grid, strip] = shownIn(panel().currentView ?? stage, Scroller);
  const bar = strip.content.children[1];
  // The bar has 184 for each stretch between the chests at 3, 7, 14, 21 and 28 days, and is filled
  // evenly within a stretch. 5 days are 2 of the 4 from 3 to 7, so 92; 15 days are two full
  // stretches and 1 of 7. The last case goes back to 2 days, to show that everything returns to 0.
  const cases = [
    // signed, claimed, bar, strip, grid
    [3, [], 0, 0, 0],
    [5, [], 92, 0, 0],
    [7, [3], 184, 0, 155],
    [15, [3, 7], 2 * 184 + 184 / 7, 0, 310],
    [27, [3, 7, 14], 3 * 184 + (6 * 184) / 7, 0, 430],
    [28, [3, 7, 14, 21], 736, 6, 0],
    [2, [], 0, 0, 0],
  ] as const;
  for (const [signTimes, claimed, length, stripScroll, gridScroll] of cases) {
    // Goes straight to the manager, so the counts need not be earned on the server.
    signIn().updateSignInInfo(M_WELFARE_SIGN_INFO.of({ signTimes, isSign: 1, hasSignAward: [...claimed] }));
    await settle(200);
    expect([bar.width, strip.scrollH, grid.scrollV]).toEqual([expect.closeTo(length), stripScroll, gridScroll]);
  }
});

test('the award preview grows by rows and goes with a tap outside', async () => {
  await enterHud();
  const preview = stage.add(new SignInAwardPreview(), { y: 200 });
  preview.setData([1, 2, 3, 4].map((count) => ({ tid: GOLD, count })));
  preview.setPos({ x: 600, y: 0 });
  await settle();
  await screenshot('welfare-preview');
  tap({ x: 860, y: 460 });
  expect([preview.x, preview.height, shownIn(preview, PropsGrid).length]).toEqual([456, 280, 4]);
  // Left of the preview's edge at 456, so outside it.
  tap({ x: 300, y: 300 });
  expect(preview.onStage).toBe(false);
});

test('a gift code is tested for its form, and pays once', async () => {
  await enterHud();
  const notices = watchNotices();
  const sent = recordData(EventName.REQ_ACTIVE_CODE);
  await openTab(WELFAREYPE.ACTIVE_CODE);
  await screenshot('welfare-code');
  const [input] = shownIn(panel(), EditableText);
  const enter = (text: string) => {
    input.text = text;
    tap(buttonIn(panel().currentView ?? stage));
  };
  // Each breaks the form in its own way: empty, 5 characters, 31 characters, a space before, a
  // space after, and characters that are not Latin. The empty one has a notice of its own, and
  // none of the six is sent.
  for (const text of ['', 'abc12', 'a'.repeat(31), ' WELCOME1', 'WELCOME1 ', '禮包碼禮包碼']) enter(text);
  expect([sent, notices()]).toEqual([[], ['禮包碼不能為空', ...Array(5).fill('禮包碼格式不正確')]]);

  const gold = role().goldCoin;
  // The first two have 6 and 30 characters, which the form accepts, so it is the server that
  // refuses them. The third one pays.
  for (const text of ['abc123', 'Z'.repeat(30), 'WELCOME1']) enter(text);
  expect((await takeReward())[0]).toEqual([GOLD, 88]);
  expect([input.text, notices()]).toEqual(['', ['禮包碼無效', '禮包碼無效']]);
  enter('WELCOME1');
  // A refused code stays in the field, while the accepted one above cleared it. The gold shows
  // that the second try paid nothing.
  await until(() => notices().includes('這個禮包碼已經使用過了'));
  expect([input.text, role().goldCoin]).toEqual(['WELCOME1', gold + 88]);
});

test('a level gift and a target are claimed and sink in their lists', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  const gold = role().goldCoin;
  const gifts = LvlGiftManager.getInstance();
  await openTab(WELFAREYPE.LVL_GIFT);
  await until(() => topRow(LvlGiftItem));
  await settle();
  tap(buttonIn(topRow(LvlGiftItem)));
  expect((await takeReward())[0]).toEqual([GOLD, 100]);
  await until(() => gifts.hasGetList.includes(2));
  await settle();
  await screenshot('welfare-gifts');
  // Levels 10 and 20 stand last, as claimed gifts sink below those that are still to be had.
  expect(gifts.baseList.map(({ lv }) => lv)).toEqual([30, 45, 70, 100, 10, 20]);
  tap(buttonIn(shownIn(panel(), LvlGiftItem).filter(({ data }) => data.lv === 100)[0]));
  expect(notices()).toEqual(['主公等級不足']);

  await openTab(WELFAREYPE.CONQUER_TARGET);
  await screenshot('welfare-targets');
  expect(hasDot(tabOf(WELFAREYPE.CONQUER_TARGET))).toBe(true);
  tap(buttonIn(shownIn(panel(), ConquerTargetItem).filter(({ data }) => data.id === 3)[0]));
  expect((await takeReward())[0]).toEqual([GOLD, 200]);
  // The claimed target sinks out of the rows in view.
  await until(() => shownIn(panel(), ConquerTargetItem).every(({ data }) => data.id !== 3));
  // 100 from the level gift and 200 from the target; the refused gift for level 100 added nothing.
  expect(role().goldCoin).toBe(gold + 300);
  await expectServerAgrees(player);
});

test('no level gift lights its dot before the server has said which are claimed', () => {
  const gifts = LvlGiftManager.getInstance();
  gifts.parseConfigData({ 1: { lv: 10 }, 2: { lv: 20 } });
  // Level 19 reaches the first gift, but until the message comes it is unknown whether that one is
  // claimed, so the dot stays off. After the message only the second gift is left, and it lights
  // the dot at exactly 20.
  role().playerLvl = 19;
  expect([gifts.checkRedIcon(), flagOf(WELFAREYPE.LVL_GIFT)]).toEqual([false, false]);
  gifts.parseMsgInfoHandler(M_LEVEL_AWARD_INFO.of({ hadGainList: [1] }));
  expect(flagOf(WELFAREYPE.LVL_GIFT)).toBe(false);
  role().playerLvl = 20;
  expect([gifts.checkRedIcon(), flagOf(WELFAREYPE.LVL_GIFT)]).toEqual([true, true]);
});

test('one achievement is claimed, then all; a region counts by the map', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  const gold = role().goldCoin;
  const order = () => achievements().achieveList.map(({ id }) => id);
  await openTab(WELFAREYPE.ACHIEVE);
  await screenshot('welfare-achieve');
  // Those that can be claimed come first and the unfinished ones after them, each group by id. A
  // claimed one goes to the end, as 1 does below.
  expect(order()).toEqual([1, 3, 7, 2, 4, 5, 6, 8]);
  tap(topRow(AchieveItem).claimButton);
  expect(await takeReward()).toEqual([
    [GOLD, 50],
    [SILVER, 20_000],
  ]);
  expect(order()).toEqual([3, 7, 2, 4, 5, 6, 8, 1]);
  tap(buttonLabelled(panel(), '一鍵領取'));
  expect(await takeReward()).toHaveLength(3);
  await until(() => !flagOf(WELFAREYPE.ACHIEVE));
  tap(buttonLabelled(panel(), '一鍵領取'));
  // The first claim gave 50 and the claim of all gave 100. The second press on that button finds
  // nothing and only raises a notice.
  expect([role().goldCoin, notices()]).toEqual([gold + 150, ['沒有可領取的成就獎勵']]);
  await expectServerAgrees(player, order);

  expect(achievements().getAchieveVoById(8)?.progress).toEqual({ current: 2, total: 8 });
  // Only the map changes here, with no message about achievements, and number 8 still becomes
  // claimable and rises to the top.
  CityMapManager.getInstance().setPosition(4, 0);
  GameDispatcher.getInstance().emit(EventName.UPDATE_CITY_MAP, 408);
  expect([topRow(AchieveItem).data.id, hasDot(topRow(AchieveItem)), flagOf(WELFAREYPE.ACHIEVE)]).toEqual([
    8,
    true,
    true,
  ]);
  // The message replaces the list instead of adding to it, so only 8 is left. The unknown id 99 is
  // dropped and lights no dot.
  achievements().parseAchieveListMsg(
    [
      { id: 8, state: 2 },
      { id: 99, state: 1 },
    ].map((it) => AchievementSocketVo.of(it)),
  );
  expect([order(), flagOf(WELFAREYPE.ACHIEVE)]).toEqual([[8], false]);
});

/** Raises a new player over a gate, and follows its guide through the icon into the window. */
async function followGuide(level: number, funId: number): Promise<() => void> {
  // Starts one level below the gate, 19 for a gate of 20, so that the level-up itself sets off the
  // guide.
  await enterHud(`new~steps0-20~level${level - 1}`);
  const pupil = new Pupil();
  // Recorded from before the level-up, so that no arrow is missed.
  const arrows = recordData(EventName.SHOW_GUIDE);
  sendGm(`set lvl ${level}`);
  await until(() => shownIn(stage, RoleLevelUpPanel).length > 0);
  await settle();
  tap(buttonIn(shownIn(stage, RoleLevelUpPanel)[0]));
  await pupil.follow(() => panel().isPop);
  await settle();
  expect([guide().checkGuideByFunId(funId), guide().guideType]).toEqual([true, GuideType.UnLockGuide]);
  // The target is measured when the tap is made, from the latest arrow, and turned from its
  // parent's coordinates into those of the stage. Without an arrow nothing is tapped.
  return () => {
    const { measure, thisParent } = arrows.at(-1) ?? {};
    const hole = measure?.();
    if (hole && thisParent) tap(thisParent.localToStage(hole.x, hole.y));
  };
}

const expectEnded = (funId: number) =>
  expect([guide().checkGuideEndByFunId(funId), guide().guideType]).toEqual([true, GuideType.NoGuide]);

test('the sign-in guide leads to the first day', async () => {
  const tapArrow = await followGuide(20, FunctionOpenConst.FUNOPEN_SIGN);
  await screenshot('welfare-guide-sign');
  // At level 20 the achievements have no tab yet; their guide is followed at 24.
  expect(tabOf(WELFAREYPE.ACHIEVE)).toBeUndefined();
  tapArrow();
  // The guide ends with the tap itself, before the wait for the server to count the day.
  expectEnded(FunctionOpenConst.FUNOPEN_SIGN);
  await until(() => signIn().signInTimes === 1);
});

test('the achievement guide ends with a claim, with the window, or without anything to claim', async () => {
  const funId = FunctionOpenConst.FUNOPEN_ACHIEVEMENT;
  const tapArrow = await followGuide(24, funId);
  await screenshot('welfare-guide-achieve');
  const pupil = new Pupil();
  const startAgain = async () => {
    GameDispatcher.getInstance().emit(EventName.CHANGE_ACTIVITY_ICON_STATE, false);
    await settle();
    // The guide has already ended once, so it is set by hand to be followed again.
    guide().nomalGuideId = guide().getGuideNoamlVoByFunId(funId)?.id ?? 0;
    await pupil.follow(() => panel().isPop);
    await settle();
  };
  // First ending: the window is closed without a claim, so the icon keeps its dot.
  panel().onClickCloseHandler();
  expectEnded(funId);
  await settle();
  expect(hasDot(icon())).toBe(true);
  await startAgain();
  // Second ending: the arrow's tap makes the claim.
  tapArrow();
  expectEnded(funId);
  await takeReward();
  // The tutorial's generals have earned another.
  tap(buttonLabelled(panel(), '一鍵領取'));
  await takeReward();
  // Third ending: everything is claimed by now, so the guide is over once the window is open, with
  // no tap on an arrow.
  await startAgain();
  expect(panel().gCurPage).toBe(WELFAREYPE.ACHIEVE);
  expectEnded(funId);
});
