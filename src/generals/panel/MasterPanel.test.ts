/*
 * Exercises the general panel, its tabs, its attribute list, the type filter and the list of all
 * generals on a running HUD. Panels are opened through a helper, an event or a link, and the
 * results are read from the stage. Several tests first change a manager's record in place, such as
 * marking a general as a summary or raising a gate's level, to bring about a state that the
 * starting data does not have.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { WebSocket } from '#core/net/WebSocket';
import { stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown, general, openGeneralPanel } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { layoutFaults, STAGE_SIZES } from '#testing/layout';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { ThingTipIcon } from '#ui/base/ThingTipIcon';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { MasterFunType } from '../data/MasterFunType';
import { MasterManager } from '../data/MasterManager';
import { MasterTabType } from '../data/MasterTabType';
import { MasterTotalTabType } from '../data/MasterTotalTabType';
import { TroopFormationTabType } from '../data/troops/TroopFormationTabType';
import { MasterPreListItem } from '../shared/MasterPreListItem';
import { SubMasterPreListItem } from '../shared/SubMasterPreListItem';
import { SlotTabManager } from '../troops/SlotTabManager';
import { TroopFormationTabBaseView } from '../troops/tab/TroopFormationTabBaseView';
import { MasterLvlUpSubView } from './info/MasterLvlUpSubView';
import { MasterAttrPanel } from './MasterAttrPanel';
import { MasterPanel } from './MasterPanel';
import { MasterTypeItem } from './MasterTypeItem';
import { MasterTypeSubView } from './MasterTypeSubView';
import { MasterPreviewPanel } from './preview/MasterPreviewPanel';

/**
 * Points on the stage, not objects, so they have to follow when the panel's arrows move.
 */
const LEFT_ARROW = { x: 70, y: 369 };
const RIGHT_ARROW = { x: 1210, y: 369 };
const bus = GameDispatcher.getInstance;
/**
 * Keeps the manager's order, which is the order the arrows walk.
 */
const ids = (type: number) =>
  MasterManager.getInstance()
    .getMasterListByType(type)
    .map(({ id }) => id);

beforeEach(async () => {
  await enterHud();
});

test('opens on the first general, and the arrows walk the roster to its ends', async () => {
  const [first, second] = ids(MasterTabType.ALL);
  const panel = openGeneralPanel();
  await settle();
  // The first general has no neighbour on the left, so this tap must change nothing.
  tap(LEFT_ARROW);
  expect(panel.masterId).toBe(first);
  tap(RIGHT_ARROW);
  expect(panel.masterId).toBe(second);
  expect(textsOf(panel).join()).toContain(general(second).name);

  // The arrows stop at the end of the chosen type, not at the end of the whole roster.
  const last = ids(MasterTabType.FORCE).at(-1);
  openGeneralPanel({ masterTabType: MasterTabType.FORCE, masterId: last });
  tap(RIGHT_ARROW);
  expect(panel.masterId).toBe(last);
  await settle();
  await screenshot('general-recruit');
  panel.close();
  await expectNoLeftovers(openGeneralPanel);
});

test.each(STAGE_SIZES)('on a stage of %i x %i no tab has anything cut off or overlapping', async (width, height) => {
  // The stage takes its size before any panel opens, so each look is laid out for that size.
  stage.fit(width, height);
  const look = async (name: string, masterFunType: MasterFunType) => {
    const panel = openGeneralPanel({ masterId: 1001, masterFunType });
    // For tabs without such a view the list is empty and the condition holds at once; the troops
    // tab really waits here.
    await until(() => shownIn(panel, TroopFormationTabBaseView).every(({ learnedArea }) => learnedArea.visible));
    await settle();
    await screenshot(`general-${name}-${width}x${height}`);
    // The name goes along as the message, so a failure tells which tab is at fault.
    expect(layoutFaults(panel), name).toEqual([]);
  };
  await look('info', MasterFunType.XINGXI);
  await look('troops', MasterFunType.BINGZHONG);
  await look('fetters', MasterFunType.FETTER);
  // The inner tab is held by the manager, so the second look at the troops tab shows the
  // formations.
  SlotTabManager.getInstance().type = TroopFormationTabType.Formation;
  await look('formations', MasterFunType.BINGZHONG);
  for (const tab of ['JINJIE', 'JUEXING', 'TUPO', 'XIULIAN', 'GODCLOTH', 'UPQUAILTY'] as const) {
    await look(tab.toLowerCase(), MasterFunType[tab]);
  }
});

test('a tab whose gate the general has not reached refuses, and is left when the arrows lead to such a general', () => {
  const gate = FunctionOpenManager.getInstance().getFunctionOpenVo(FunctionOpenConst.FUNOPEN_MASTER_FETTER);
  const [first, second] = ids(MasterTabType.ALL);
  // Level 85 has to lie between the two generals: the first passes the gate and the second does
  // not.
  Object.assign(gate ?? {}, { masterLv: 85 });
  const panel = openGeneralPanel({ masterId: first, masterFunType: MasterFunType.FETTER });
  expect(panel.funTabs.type).toBe(MasterFunType.FETTER);
  tap(RIGHT_ARROW);
  expect(panel.funTabs.type).toBe(MasterFunType.XINGXI);
  tap(panel.funTabs.getTabBtnByFunType(MasterFunType.FETTER) ?? panel);
  // The text is expected twice, once on the tab's lock label and once in the message that the tap
  // raises.
  expect(textsOf().filter((text) => text === LanguageUtil.getLanguage(101510, 85))).toHaveLength(2);
  expect(panel.funTabs.getTabBtnByFunType(MasterFunType.XINGXI)?.selecte).toBe(true);
  panel.close();
  // Asking outright for a tab that the general may not use leaves the panel closed.
  expect(openGeneralPanel({ masterId: second, masterFunType: MasterFunType.FETTER }).isPop).toBe(false);
});

test('a tab whose function is still closed names what opens it', () => {
  const gate = FunctionOpenManager.getInstance().getFunctionOpenVo(FunctionOpenConst.FUNOPEN_MASTER_FETTER);
  // With the function closed for the player, the reason comes from the function itself and names
  // level 150, not a level of the general.
  Object.assign(gate ?? {}, { isOpened: false, cityId: 0, openLv: 150 });
  const panel = openGeneralPanel();
  tap(panel.funTabs.getTabBtnByFunType(MasterFunType.FETTER) ?? panel);
  expect(textsOf()).toContain(LanguageUtil.getLanguage(597, 150));
  expect(panel.funTabs.type).toBe(MasterFunType.XINGXI);
});

test('the link to the level-up is forgotten when the panel closes before the record has come', async () => {
  const [first] = ids(MasterTabType.ALL);
  // A summary forces a request, which leaves time to close the panel before the answer.
  general(first).isPreData = true;
  OpenLinkUtil.open(OpenLinkUtil.CODE_MASTER_LVLUP);
  firstShown(MasterPanel).close();
  const panel = openGeneralPanel();
  await until(() => panel.tabView);
  // The second opening came without the link, so the wish for the level-up must not have outlived
  // the first.
  expect(shownIn(stage, MasterLvlUpSubView)).toEqual([]);
});

test('a general known by its summary is fetched first, also for the link to its level-up', async () => {
  general(ids(MasterTabType.ALL)[0]).isPreData = true;
  OpenLinkUtil.open(OpenLinkUtil.CODE_MASTER_LVLUP);
  // No tab content may be built from a summary; it appears once the record has come.
  expect(firstShown(MasterPanel).tabView).toBeUndefined();
  await until(() => shownIn(stage, MasterLvlUpSubView).length === 1);
});

test('the record of a general whom a reconnect has left with a summary is asked for again', async () => {
  const panel = openGeneralPanel();
  const { masterId } = panel;
  // The roster comes before the player's data, while no request leaves.
  const dropping = vi.spyOn(WebSocket.getInstance(), 'sendCmd').mockReturnValue(false);
  // The request that the list event sets off is swallowed by the mock. Only after the mock is
  // restored does the reconnect event give the panel a chance to ask again.
  general(masterId).isPreData = true;
  MasterManager.getInstance().emit(MasterManager.MASTER_LIST_INIT);
  dropping.mockRestore();
  bus().emit(EventName.SOCKET_RECONNECT);
  await until(() => !general(masterId).isPreData);
});

test('the dots of the tabs follow when the full record replaces a summary', async () => {
  // Emptying the fetters takes away the reason for the dot, so its later return can only come from
  // the full record.
  Object.assign(general(1010), { isPreData: true, fetterList: [] });
  const { funTabs } = openGeneralPanel({ masterId: 1010 });
  const dots = () => shownIn(funTabs.getTabBtnByFunType(MasterFunType.FETTER) ?? funTabs, ThingTipIcon);
  expect(dots()).toHaveLength(0);
  await until(() => !general(1010).isPreData);
  expect(dots()).toHaveLength(1);
});

test('a general who leaves the roster gives way to the first', () => {
  const panel = openGeneralPanel({ masterId: 1046 });
  // The general is removed while the panel is showing it.
  MasterManager.getInstance().delMasterMsg([1046]);
  expect(panel.masterId).toBe(ids(MasterTabType.ALL)[0]);
});

test('the portrait lists each attribute once', async () => {
  openGeneralPanel();
  await settle();
  tap({ x: 437, y: 546 });
  const list = firstShown(MasterAttrPanel);
  await settle();
  await screenshot('general-attributes');
  // The name would come up twice if an attribute and its shown twin were both listed.
  expect(textsOf(list).filter((text) => text === '武力')).toHaveLength(1);
  await expectNoLeftovers(() => {
    list.open();
    return list;
  });
});

test('the type filter announces only a type that has generals, and takes its list along when it leaves', async () => {
  // Leaves one type without generals, for the refused choice below.
  MasterManager.getInstance().delMasterMsg(ids(MasterTabType.INTELLECT));
  const filter = LayerManager.popLayer.add(new MasterTypeSubView(), { x: 400, y: 200, type: 9 });
  const raised = recordEvents([MasterTypeSubView.CHANGE_MASTER_TYPE], filter);
  await settle();
  const choose = (index: number) => {
    // The first tap opens the list, which lies on the top popup layer and not inside the filter.
    tap(filter);
    tap(shownIn(LayerManager.topPopLayer, MasterTypeItem)[index]);
  };
  choose(2);
  // The refused choice closes the list, raises no event and keeps the former type.
  expect([raised.length, filter.isOpen, filter.type]).toEqual([0, false, MasterTabType.ALL]);
  expect(textsOf()).toContain(LanguageUtil.getLanguage(179));
  choose(1);
  expect(raised).toHaveLength(1);
  tap(filter);
  // Removed while its list is open, since the list on the other layer would not go by itself.
  filter.removeFromParent();
  expect(shownIn(stage, MasterTypeItem)).toEqual([]);
});

test('the list of all generals leads to the panel of the one tapped, and shows sub-generals too', async () => {
  const open = (masterTotalType?: MasterTotalTabType) => {
    bus().emit(EventName.OPEN_MASTER_PANEL, { masterTotalType });
    return firstShown(MasterPreviewPanel);
  };
  const cell = shownIn(open(), MasterPreListItem)[4];
  await settle();
  await screenshot('general-list');
  tap(cell);
  // The tapped cell's own record says which general the panel must show.
  expect(firstShown(MasterPanel).masterId).toBe(cell.data.id);
  firstShown(MasterPanel).close();
  expect(shownIn(open(MasterTotalTabType.SUB_MASTER), SubMasterPreListItem)).not.toEqual([]);
  await settle();
  await screenshot('general-sub-list');
  await expectNoLeftovers(() => open());
});
