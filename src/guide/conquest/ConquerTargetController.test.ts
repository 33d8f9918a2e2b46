/*
 * Checks the way from a conquest award to the event that lets waiting announcements go on. The
 * first case claims a target in an entered world; the others feed server messages straight into
 * the socket proxy and replace the generals' panel by a stub that records its arguments. In the
 * display cases the point is the time of CLOSE_CONQUER_SHOW_FUN_OPEN: it follows the closing of a
 * display, not the arrival of the award.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock } from '#engine';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_GUIDE_AWARD, M_GUIDE_AWARD, M_GUIDE_AWARD_DATA, M_MAP_TARGET_AWARD, M_MAP_TARGET_PANEL } from '#protocol';
import { PubGetDebrisPanel } from '#recruit/shared/PubGetDebrisPanel';
import { enterWorld, loadSampleContent, until } from '#testing/game';
import { tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { FunctionOpenManager } from '../FunctionOpenManager';
import { GuideConst } from '../GuideConst';
import { GuideManager } from '../GuideManager';
import { ConquerTargetController } from './ConquerTargetController';
import { ConquerTargetManager } from './ConquerTargetManager';

const bus = () => GameDispatcher.getInstance();
const targets = () => ConquerTargetManager.getInstance();
const rewards = () => ShowRewardPropPanel.getInstance();
const socket = () => SocketProxy.getInstance();

it('claims a target, shows its items and then lets the announcements go on', { timeout: 120_000 }, async () => {
  await enterWorld('rich');
  const events = recordEvents([EventName.CLOSE_CONQUER_SHOW_FUN_OPEN]);
  // The list sorts by state and then by cityId, not by id, so target 1 may stand last.
  expect([targets().infoList.map(({ id }) => id), targets().hasAward]).toEqual([[2, 3, 4, 5, 6, 1], true]);
  bus().emit(EventName.SEND_CONQUER_TARGET_AWARD, 3);
  // The target is looked up anew on each poll: its fields are readonly, and a claim shows only in
  // the objects of the next list.
  await until(() => targets().getInfoVo(3)?.state === 2);
  clock.advance(600);
  expect([textsOf(rewards()), events]).toEqual([expect.arrayContaining(['青鋒劍']), []]);
  // The tap ends the display, and only now may the event come, exactly once.
  tap({ x: 20, y: 700 });
  expect(events).toHaveLength(1);
});

describe('the displays', () => {
  const awardList = [{ tid: 100001, num: 5 }];
  const isScreenHeld = () => FunctionOpenManager.getInstance().screenHolders.some((holds) => holds());
  let events: string[];
  let shown: { tids: readonly number[]; guideId: number; close: () => void }[];

  beforeEach(async () => {
    await loadSampleContent();
    ConquerTargetController.getInstance().init();
    events = recordEvents([EventName.CLOSE_CONQUER_SHOW_FUN_OPEN]);
    shown = [];
    // The stub notes the special guide at the moment of the call, which proves that it was set
    // before the show. It keeps the close callback, so the case decides when the show ends.
    vi.spyOn(PubGetDebrisPanel.prototype, 'setPubData').mockImplementation((_pub, tids, _isFirst, close = () => {}) => {
      shown.push({ tids, guideId: GuideManager.getInstance().specialGuideId, close });
    });
  });

  it('shows only the generals of a target, with their guide already started', () => {
    const infoList = [{ id: 1, awardList, awardGeneral: [1010] }, { id: 2 }];
    socket().receiveMsg(M_MAP_TARGET_PANEL.MSG, M_MAP_TARGET_PANEL.of({ infoList }));
    // Target 9 is not in the list and 2 has no award, so both pass without a display. Target 1 has
    // items and generals, and its generals win.
    for (const id of [9, 2, 1]) socket().receiveMsg(M_MAP_TARGET_AWARD.MSG, M_MAP_TARGET_AWARD.of({ id }));
    expect(shown).toMatchObject([{ tids: [1010], guideId: GuideConst.GUIDE_ZHAOYUN_UP }]);
    expect([rewards().isPop, isScreenHeld(), events]).toEqual([false, true, []]);
    shown[0].close();
    expect([isScreenHeld(), events.length]).toEqual([false, 1]);
  });

  it('asks for the guide award and shows both of its halves', () => {
    const send = vi.spyOn(socket(), 'send').mockReturnValue(true);
    socket().receiveMsg(M_GUIDE_AWARD_DATA.MSG, M_GUIDE_AWARD_DATA.of({ id: 300 }));
    bus().emit(EventName.REQ_CONQUER_TARGET_AWARD);
    expect(send).toHaveBeenCalledWith(C_GUIDE_AWARD.of({ id: 300 }));
    // An empty award opens nothing; the one panel of generals counted below comes from the second
    // message.
    socket().receiveMsg(M_GUIDE_AWARD.MSG, M_GUIDE_AWARD.of({}));
    socket().receiveMsg(M_GUIDE_AWARD.MSG, M_GUIDE_AWARD.of({ awardList, awardGeneral: [1039] }));
    expect([shown.length, rewards().isPop, events]).toEqual([1, true, []]);
  });

  it('passes the end of a level-up on, unless a display is pending', () => {
    // The events add up over both rounds: 0 after the pending one, then 1.
    for (const needOpen of [true, false]) {
      targets().needOpen = needOpen;
      bus().emit(EventName.CLOSE_LEVEL_UP_PANEL, 1);
      expect(events).toHaveLength(needOpen ? 0 : 1);
    }
  });
});
