/*
 * Plays through the ranked activities as a player would, on a running game with a server behind
 * it. The first test follows one activity through its tabs, the second checks the go button of
 * five activities, and the third moves the time past the end of the hall activities. Steps change
 * the game by taps, GM commands, events and the clock, then wait for it to settle before reading
 * screen or managers. Within a test the order counts, since later expectations build on earlier
 * claims and purchases.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { allAnswered, openScreen } from '#core/app/openScreen';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { DupConst } from '#dungeons/DupConst';
import { DupMainPanel } from '#dungeons/material/DupMainPanel';
import { clock, stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { DnfSceneUIPanel } from '#modes/dnf/panels/DnfSceneUIPanel';
import { AshramPanel } from '#modes/gocity/ashram/AshramPanel';
import { TravelPanel } from '#modes/gocity/travel/TravelPanel';
import { M_KAIFU_DNF_RANK } from '#protocol';
import { isShown, playUntil } from '#testing/dungeons';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { isInReach, screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import type { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { DicePanel } from '../dice/board/DicePanel';
import { GiftRow } from '../shared/GiftRow';
import { DnfActExchangeManager, DnfActGiftManager, DnfActRankManager } from './dnf/DnfActManager';
import { HallActManager, HallActManager_2 } from './hall/HallActManager';
import { RankedActConst } from './RankedActConst';
import { RankedActPanel } from './RankedActPanel';
import { RankedRankItem } from './rank/RankedRankItem';
import { RankedTierItem } from './tiers/RankedTierItem';

const ICON = ActivityIconConst.SORT_ID_DNF_ACT;

/**
 * Needs the activity window to be on the stage already, and returns it so that callers can search
 * inside it.
 */
async function openTab(title: string) {
  const [panel] = shownIn(stage, RankedActPanel);
  tap(buttonLabelled(panel, title));
  await settle();
  return panel;
}

test('tiers are claimed, gifts bought and claimed, and the go button leads into the mode', async () => {
  const player = await enterHud();
  tap(activityIcon(ICON));
  await settle();
  await screenshot('ranked-award');

  const panel = await openTab('積分兌換');
  await screenshot('ranked-tiers');
  tap(buttonPictured(panel, 'active_7'));
  await takeRewards();
  // A function, so that each call reads the manager's present list.
  const tiers = () => DnfActExchangeManager.getInstance().exchangeList.map(({ id, isClaimed }) => [id, isClaimed]);
  // Claimed tiers move behind the others: 1 and 2 come last, though their ids are lower.
  expect(tiers()).toEqual([
    [3, false],
    [4, false],
    [1, true],
    [2, true],
  ]);

  await openTab('特惠禮包');
  // Writes the gifts in display order as id:state, so one comparison covers both order and state.
  const gifts = () =>
    DnfActGiftManager.getInstance()
      .getGiftList()
      .map(({ id, state }) => `${id}:${state}`)
      .join(' ');
  expect(gifts()).toBe('1:0 2:0 3:0');
  tap(buttonLabelled(panel, '¥68'));
  // Buying gift 2 turns its state from 0 to 1 and moves it to the front, which is why the first
  // row is tapped next.
  await until(() => gifts() === '2:1 1:0 3:0');
  await settle();
  await screenshot('ranked-gifts');
  tap(buttonPictured(shownIn(panel, GiftRow)[0], 'active_7'));
  await takeRewards();
  // Once claimed, gift 2 has state 2 and drops to the end.
  expect(gifts()).toBe('1:0 3:0 2:2');

  await openTab('地宮排行');
  // The rows appear only after the server's reply, so the tab being open is not enough.
  await until(() => shownIn(panel, RankedRankItem).length > 0);
  await screenshot('ranked-rank');
  expect(textsOf(panel)).toContain('我的排名：28');
  // An empty ranking is handed straight to the manager, which emits its update at once; the page
  // must then fall back to the text for an unranked player.
  DnfActRankManager.getInstance().onPanelDataHandler(M_KAIFU_DNF_RANK.of({}));
  expect(textsOf(panel)).toContain('我的排名：未上榜');
  // A reconnect has to fetch the ranking again while the tab stays open. The place 28 can return
  // only through a new reply, as the empty one has replaced it.
  GameDispatcher.getInstance().emit(EventName.SOCKET_RECONNECT);
  await until(() => textsOf(panel).includes('我的排名：28'));
  tap(buttonLabelled(panel, '排名獎勵'));
  await settle();
  await screenshot('ranked-rankAwards');
  // Closes the window opened last, here the one with the rank awards, before going on with the
  // tabs.
  PopPanelManager.getInstance().openPanels.at(-1)?.close();

  await openTab('積分兌換');
  tap(buttonPictured(shownIn(panel, RankedTierItem)[0], 'active_5'));
  await playUntil(() => isShown(DnfSceneUIPanel));
  // Entering the mode must also have closed the activity window.
  expect(panel.isPop).toBe(false);
  await screenshot('ranked-go');
  await expectServerAgrees(player, () => [tiers(), gifts()]);
});

test('each go button leads into its mode, which lies on top', async () => {
  // Pairs the name of each screen with the panel that its go button should bring up.
  await enterHud();
  const modes: [string, new () => PopPanel][] = [
    ['travelAct', TravelPanel],
    ['ashramAct', AshramPanel],
    ['hallAct', DupMainPanel],
    ['diceAct', DicePanel],
    ['dnfAct', DnfSceneUIPanel],
  ];
  for (const [name, Mode] of modes) {
    await openScreen(name);
    const [activity] = shownIn(stage, RankedActPanel);
    // The page is chosen directly, without its tab, because the go button is looked for there.
    activity.showPanel(RankedActConst.PAGE_EXCHANGE);
    await settle();
    tap(buttonPictured(activity, 'active_5'));
    await playUntil(() => isShown(Mode));
    await settle();
    const [{ gBtnClose }] = shownIn(stage, Mode);
    // The name is part of the comparison so that a failure tells which mode it was. A close button
    // within reach shows that nothing lies over the mode.
    expect([name, activity.isPop, gBtnClose && isInReach(gBtnClose)]).toEqual([name, false, true]);
    if (gBtnClose) tap(gBtnClose);
    // The mode must be gone before the next round, or it could cover the window opened there.
    await playUntil(() => !isShown(Mode));
  }
});

test('the end takes the bonus at once; icon, banner and window wait for the next day', async () => {
  await enterHud();
  // Both copies are followed, because the checks below hold only when the two have ended.
  const copies = [HallActManager.getInstance(), HallActManager_2.getInstance()];
  const icon = () => ActivityIconManager.getInstance().getRightUpIconByIndex(ActivityIconConst.SORT_ID_HALL_ACT);
  const fightsForSale = () => DupConst.getFightMaxNum(DupConst.TYPE_EXP);
  // Opens the dungeon hub to look for the banner and then closes all windows, so it must not run
  // while another window is still being tested.
  const hasBanner = async () => {
    await openScreen('dupHub');
    const banners = shownIn(stage, Image).filter(({ source }) => source === UrlManager.getDupUrl('hallAct'));
    PopPanelManager.getInstance().closeAll();
    await settle();
    return banners.length > 0;
  };
  expect(await hasBanner()).toBe(true);
  // Both gates get the same command, so that neither copy outlasts the other by much.
  for (const gate of [FunctionOpenConst.FUNOPEN_HALL_ACT, FunctionOpenConst.FUNOPEN_HALL_ACT_2]) {
    sendGm(`set activity end ${gate} 600`);
  }
  await allAnswered();
  // Read after the answers have come, so that a later difference stems from the end itself.
  const before = fightsForSale();
  // A missing icon fails the test here instead of passing undefined to tap.
  tap(icon() ?? expect.unreachable());
  await settle();
  const [panel] = shownIn(stage, RankedActPanel);
  // A midnight before the end changes nothing.
  GameDispatcher.getInstance().emit(GameManager.CROSS_NEXT_DAY);
  expect([Alert.getInstance().onStage, panel.isPop]).toEqual([false, true]);
  // The later of the two end times is taken, so that both copies are over.
  GameManager.getInstance().setServerTime(Math.max(...copies.map(({ endTime }) => endTime)));
  // The new server time alone runs no timers; moving the clock on lets them notice it.
  clock.advance(500);
  // At the end the limit of fights falls by 5 and the window says that the activity is over, but
  // the icon stays.
  expect([fightsForSale(), textsOf(panel).includes('活動已結束'), icon() !== undefined]).toEqual([
    before - 5,
    true,
    true,
  ]);

  sendGm('next day');
  await playUntil(() => Alert.getInstance().onStage);
  // The new day removes the icon at once, while the window remains open behind the alert until
  // that is confirmed.
  expect([icon(), panel.isPop]).toEqual([undefined, true]);
  tap(buttonLabelled(Alert.getInstance(), '確定'));
  // The array is evaluated from left to right, so isPop is read before hasBanner closes all
  // windows. The other way round, it would be false in any case.
  expect([panel.isPop, await hasBanner()]).toEqual([false, false]);
});
