/*
 * Drives the player menus and the `DownMenu` selector by taps on the stage and checks which events
 * come out. Before each test the sample content is loaded, `heard` is emptied and `note` is hooked
 * to the friend requests and the guild's appoint request. The tests then compare `heard` as a
 * whole, so an extra event fails them just as a missing one does.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { stage } from '#engine';
import { GuildManager } from '#social/GuildManager';
import { buttonLabelled } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { DownMenu } from './DownMenu';
import { ZorDownMenu } from './ZorDownMenu';
import { ZorDownMenuConst } from './ZorDownMenuConst';
import { ZorPopMenuController } from './ZorPopMenuController';
import { ZorPopMenuType } from './ZorPopMenuType';

let heard: unknown[];
const note = ({ type, data }: { type: string; data: unknown }) => heard.push([type, data]);
const tapLabel = (label: string) => tap(buttonLabelled(stage, label));

beforeEach(async () => {
  await loadSampleContent();
  heard = [];
  const bus = GameDispatcher.getInstance();
  bus.addEventListener(EventName.REQ_FRIEND_ADD, note);
  bus.addEventListener(EventName.REQ_FRIEND_DEL, note);
  // The guild requests are emitted on the manager itself, not on the bus.
  GuildManager.getInstance().addEventListener(GuildManager.REQ_WEI_PAI, note);
  ZorPopMenuController.getInstance().init();
});

function openPopMenu(data: string, ...list: ZorPopMenuType[]): void {
  GameDispatcher.getInstance().emit(EventName.OPEN_POP_MENU, { list, data });
}

// The second opening comes without closing the first, so only its single entry and its id may
// remain.
test('the pop menu shows the actions of its last opening, and one acts once and closes it', () => {
  openPopMenu('1', ZorPopMenuType.CHECK_OTHER, ZorPopMenuType.ADD_FRIEND, ZorPopMenuType.ADD_BLACK);
  openPopMenu('2', ZorPopMenuType.ADD_FRIEND);
  expect(textsOf(LayerManager.subPopLayer)).toEqual(['加為好友']);
  tapLabel('加為好友');
  expect([heard, LayerManager.subPopLayer.numChildren]).toEqual([[['REQ_FRIEND_ADD', { id: '2' }]], 0]);
});

// The answer's label doubles as the player's id, so the expected event also shows which round sent
// it. The menu is refilled for another player while the question is open, which must not change
// whom the answer concerns.
test('deleting a friend asks first, and acts on the player that the menu was opened for', () => {
  for (const answer of ['取消', '確定']) {
    openPopMenu(answer, ZorPopMenuType.DEL_FRIEND);
    tapLabel('刪除好友');
    openPopMenu('other', ZorPopMenuType.ADD_FRIEND);
    tapLabel(answer);
  }
  expect(heard).toEqual([['REQ_FRIEND_DEL', { id: '確定' }]]);
});

test('the player drop-down menu stays on the stage and carries out its entry', () => {
  const menu = ZorDownMenu.getInstance();
  const kinds = [ZorDownMenuConst.TYPE_WEI_PAI, ZorDownMenuConst.TYPE_VIEW_INFO];
  // At 1270 the menu's width of 196 would reach to 1466, so it has to be moved back to end at the
  // stage's edge, 1280.
  ZorDownMenu.setData(kinds, { playerId: '9', job: 2 }, 1270, 700);
  expect(textsOf(menu)).toEqual(['委任', '查看資訊']);
  expect(menu.getStageRect()).toMatchObject({ right: 1280, bottom: 720 });
  tapLabel('委任');
  expect([heard, menu.onStage]).toEqual([[['REQ_WEI_PAI', { playerId: '9', job: 2 }]], false]);
});

test('a selector reports only choices, and takes its list along when it leaves', async () => {
  const menu = new DownMenu(210);
  menu.setMenuList(['a', 'b', 'c']);
  menu.addEventListener(DownMenu.EVENT_MENU_TAP, note);
  LayerManager.popLayer.addChild(menu);
  // Sets the index from code, which must not be reported as a choice.
  menu.changeIndexOnly(1);
  tap(menu);
  // A tap beside the open list must not report anything either.
  tap({ x: 900, y: 600 });
  tap(menu);
  tapLabel('c');
  // A lone 'c' on the stage means that the list is gone and the selector shows its choice.
  expect([heard, menu.index, textsOf(stage)]).toEqual([[['EVENT_MENU_TAP', { index: 2 }]], 2, ['c']]);
  await expectNoLeftovers(() => {
    // Opens the list again, so that the selector leaves with it still open.
    tap(LayerManager.popLayer.addChild(menu));
    return menu;
  });
  expect(LayerManager.topPopLayer.numChildren).toBe(0);
});
