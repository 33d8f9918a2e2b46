/*
 * Checks the leaderboards at three levels. The first test plays through the real screens and ends
 * by comparing with the server. The second replaces sending with a spy and feeds in messages, to
 * see which requests the controller, manager and panel make between them. The third freezes the
 * clock and counts frames, to see how notices of worship are spaced. Managers are singletons, so
 * `manager()` reaches the same state that the screens use.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { clock, resources, stage } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { M_BE_WORSHIPED, M_RANK_LIST, M_UPDATE_RANK } from '#protocol';
import { loadSampleContent } from '#testing/content';
import { press, pressBuilding } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { screenshot } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { RankConst } from './RankConst';
import { RankController } from './RankController';
import { RankItemBase } from './RankItemBase';
import { RankManager } from './RankManager';
import { RankPageBase } from './RankPageBase';
import { RankPanel } from './RankPanel';

/** The tower of honour. */
const BUILDING = 10;

const { PAGE_LV, PAGE_FIGHT, PAGE_INTELLECT, PAGE_COMMANDER } = RankConst;
const manager = () => RankManager.getInstance();
/**
 * Sorted by `itemIndex`, since the order in which cells are found on the stage need not be that of
 * the list.
 */
const rows = () => shownIn(stage, RankItemBase).toSorted((a, b) => a.itemIndex - b.itemIndex);

test('all five lists, and a worship of one row', async () => {
  const player = await enterHud();
  const { roleInfo } = RoleManager.getInstance();
  await pressBuilding(BUILDING);
  const tabs = firstShown(RankPanel).gTabBtns.getTabBtns();
  expect(tabs.map(({ label }) => label)).toEqual(['等級榜', '戰力榜', '武力榜', '智力榜', '統帥榜']);
  // The types of the lists run from 1 in the order of the tabs, so the tab at index 0 shows list
  // 1.
  for (const [index, tab] of tabs.entries()) {
    await press(tab);
    await screenshot(`rank-${index + 1}`);
    const list = manager().getList(index + 1);
    const own = list.find(({ isSelf }) => isSelf);
    // Ranks must run 1, 2, 3 and so on, without gaps or repeats.
    expect(list.map(({ rank }) => rank)).toEqual(list.map((_, place) => place + 1));
    // The player has to be on each list here: without an own row the expected text would end in
    // "undefined".
    expect(textsOf(firstShown(RankPageBase))).toContain(`我的排名：${own?.rank}`);
  }

  // The last tab pressed leaves the commander list in view. The player's own row is left out, and
  // the second of the others is taken.
  const target = rows().filter(({ data }) => !data.isSelf)[1];
  const silver = roleInfo.silverCoin;
  await press(target.worshipButton);
  // The second press must do nothing: silver rises by 5000 once, not by 10000.
  await press(target.worshipButton);
  await screenshot('rank-worshipped');
  expect([roleInfo.silverCoin, target.worshipButton.gray]).toEqual([silver + 5000, true]);
  // Only the row that was pressed turns grey, so the worship is not mistaken for one of the whole
  // list.
  expect(rows().filter(({ worshipButton }) => worshipButton.gray)).toEqual([target]);
  expect([...resources.missingPictures]).toEqual([]);
  const worshipped = () =>
    manager()
      .getList(PAGE_COMMANDER)
      .filter((row) => manager().hasWorshipped(row)).length;
  await expectServerAgrees(player, worshipped);
});

test('only the list in view is renewed at once, the others when they are next shown', async () => {
  await loadSampleContent();
  const send = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  // `splice(0)` empties the record as it reads it, so each call of `sent` gives only the requests
  // since the call before.
  const sent = () =>
    send.mock.calls.splice(0).map(([request]) => [request.constructor.name, Object(request).type.value]);
  const receive = (...typeList: number[]) =>
    SocketProxy.getInstance().receiveMsgNow(M_UPDATE_RANK.MSG, M_UPDATE_RANK.of({ typeList }));
  vi.spyOn(FunctionOpenManager.getInstance(), 'isOpen').mockReturnValue(true);
  new RankController().init();
  // With no panel open, news of a changed list must not cause a request.
  receive(PAGE_LV);
  expect(sent()).toEqual([]);
  // Opening asks for the player's own standing first, from `setPage`, and then for the list, from
  // the page's `active`.
  GameDispatcher.getInstance().emit(EventName.OPEN_RANK_PANEL, { page: PAGE_INTELLECT });
  expect(sent()).toEqual([
    ['C_RANK_PLAYER', PAGE_INTELLECT],
    ['C_RANK_LIST', PAGE_INTELLECT],
  ]);
  const comeBack = () => GameDispatcher.getInstance().emit(EventName.SOCKET_RECONNECT);
  // A reconnect must have the same effect as news that names both lists.
  for (const news of [() => receive(PAGE_INTELLECT, PAGE_FIGHT), comeBack]) {
    // Both lists are taken in as answered first, so whatever is asked for afterwards is due to the
    // news alone.
    for (const type of [PAGE_FIGHT, PAGE_INTELLECT]) manager().parseDataMsg(M_RANK_LIST.of({ type }));
    news();
    expect(sent()).toEqual([
      ['C_RANK_PLAYER', PAGE_INTELLECT],
      ['C_RANK_LIST', PAGE_INTELLECT],
    ]);
    // The list in view was just asked for and no longer counts as needed, although the spy lets no
    // answer come. The other one stays marked until it is shown.
    expect([PAGE_INTELLECT, PAGE_FIGHT].map((type) => manager().needsList(type))).toEqual([false, true]);
  }
});

test('whoever has worshipped the player is named, one after the other', async () => {
  await loadSampleContent();
  clock.freeze();
  const notices = watchNotices();
  new RankController().init();
  const receive = (...names: string[]) => {
    const beWorshipedInfoList = names.map((name) => ({ type: PAGE_LV, name }));
    SocketProxy.getInstance().receiveMsgNow(M_BE_WORSHIPED.MSG, M_BE_WORSHIPED.of({ beWorshipedInfoList }));
  };
  // The markup in the first name must come out escaped, or a player's name could format the
  // notice.
  receive('<b>甲</b>', '乙');
  // Notices are 16 frames apart, and the first one waits as well: nothing after 15 frames, the
  // first name at the 16th.
  clock.advanceFrames(15);
  expect(notices()).toEqual([]);
  clock.advanceFrames(1);
  expect(notices()).toEqual(['&lt;b&gt;甲&lt;/b&gt;在等級榜上膜拜了您']);
  // This name arrives while the second still waits and joins the queue behind it, so 32 frames
  // bring both.
  receive('丙');
  clock.advanceFrames(32);
  expect(notices()).toEqual(['乙在等級榜上膜拜了您', '丙在等級榜上膜拜了您']);
  // The queue has been idle for 64 frames. A new name must start it again and appear once, within
  // 16 frames.
  clock.advanceFrames(64);
  receive('丁');
  clock.advanceFrames(16);
  expect(notices()).toHaveLength(1);
});
