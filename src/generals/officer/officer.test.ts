/*
 * Plays the officer panel and its success window through taps, events and the texts on screen. The
 * chosen generals cover the cases: 1010 can be promoted once and then lacks merit, 1001 stands at
 * the top, and 1007 has no rank but enough merit for the first.
 */
import { beforeEach, expect, test } from 'vitest';
import { AttConst } from '#battle/AttConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { GuideManager } from '#guide/GuideManager';
import { until } from '#testing/game';
import { firstShown, general, openGeneralPanel } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { ZorScroller } from '#ui/base/ZorScroller';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { opened } from '../controllers/opened';
import { MasterOfficerPanel } from './MasterOfficerPanel';
import { MasterOfficerSucPanel } from './MasterOfficerSucPanel';

/**
 * Stage position that must hit the promotion button; it has to follow if the button or the panel
 * moves.
 */
const PROMOTE = { x: 796, y: 556 };

function open(masterId: number): MasterOfficerPanel {
  GameDispatcher.getInstance().emit(EventName.OPEN_MASTER_OFFICER_PANEL, { masterId });
  return singleton(MasterOfficerPanel);
}

beforeEach(async () => {
  await enterHud();
});

test('a promotion shows what it gained, and the next one is refused for lack of merit', async () => {
  openGeneralPanel({ masterId: 1010 });
  await settle();
  // This tap on the general's panel is what brings up the officer panel.
  tap({ x: 823, y: 188 });
  await settle();
  await screenshot('officer-panel');
  // Read before the promotion, because the list looks ahead from the present rank and would
  // afterwards describe the following one.
  const [gain] = general(1010).nextOfficerAttAddList;
  tap(PROMOTE);
  const success = singleton(MasterOfficerSucPanel);
  await until(() => success.isPop);
  await settle();
  await screenshot('officer-success');
  // Read after the promotion, so the expected line pairs the raised total with the gain that led
  // to it.
  const value = general(1010).getAttValue(AttConst.getSwitchAttrType(gain.key));
  expect(textsOf(success)).toContain(`${AttConst.getAttrKeyName(gain.key)}：${value} ↑${gain.value}`);
  expect(textsOf(singleton(MasterOfficerPanel))).toContain('400/2500');
  success.close();
  // Recording starts after the first promotion, so its request isn't counted. With 400 of 2500 the
  // second tap must leave the record empty and show the message.
  const asked = recordEvents([EventName.REQ_MASTER_OFFICER]);
  tap(PROMOTE);
  await settle(100);
  expect(asked).toEqual([]);
  expect(textsOf()).toContain(LanguageUtil.getLanguage(677));
});

test('a promotion whose news was lost with the connection shows after the return', () => {
  const panel = open(1010);
  // The record changes without any roster event, so only the reconnect can make the panel show the
  // new merit.
  Object.assign(general(1010), { officerLv: 4, officerExp: 7 });
  GameDispatcher.getInstance().emit(EventName.SOCKET_RECONNECT);
  expect(textsOf(panel)).toContain('7/2500');
});

test('both ends of the ladder', async () => {
  const panel = open(1001);
  await settle();
  await screenshot('officer-top');
  const list = firstShown(ZorScroller, panel);
  // Fourteen rows of 38 make 532, and less the visible 460 that leaves a furthest scroll of 72.
  // The merit caption must be gone, as it belongs to the block of the next rank.
  expect([list.scrollV, textsOf(panel).includes(LanguageUtil.getLanguage(678))]).toEqual([14 * 38 - 460, false]);
  open(1007);
  await settle();
  // The same panel takes the new general, so the list has to return from the bottom to the top.
  expect(list.scrollV).toBe(0);
  expect(textsOf(panel)).toEqual(expect.arrayContaining([LanguageUtil.getLanguage(446), '150/100']));
});

test('the officer guide promotes through its hole, and goes on with a story', async () => {
  // Must be set before the panel opens, since the panel checks the flag in `openComp`.
  GuideManager.getInstance().needToGuideJueWei = true;
  const raised = recordEvents([EventName.SHOW_GUIDE, EventName.SHOW_STORY]);
  open(1007);
  await settle();
  tap(PROMOTE);
  const success = singleton(MasterOfficerSucPanel);
  await until(() => success.isPop);
  expect(textsOf(success)).toContain('什長(LV.2)');
  success.close();
  // Only the first two events are compared, in order, so later ones don't matter.
  expect(raised.slice(0, 2)).toEqual([EventName.SHOW_GUIDE, EventName.SHOW_STORY]);
});

test('leaves nothing behind', async () => {
  await expectNoLeftovers(() => open(1010));
  await expectNoLeftovers(() => {
    opened(MasterOfficerSucPanel).setData(general(1010), []);
    return singleton(MasterOfficerSucPanel);
  });
});
