/*
 * Drives the panels about other players' generals with events and taps, and checks what then
 * stands on the stage. Every test begins in the HUD; inspect opens a player's army and waits for
 * it, which also fills the store that the detail panel reads. The later tests open a single
 * general or a bare template through the item tips instead.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { PropsVo } from '#items/PropsVo';
import { SubMasterTips } from '#items/tips/subgeneral/SubMasterTips';
import { M_OTHER_GENERAL_PRE_INFO } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown, general } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { ItemTips } from '#ui/util/ItemTips';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { opened } from '../controllers/opened';
import { MasterManager } from '../data/MasterManager';
import { MasterTotalTabType } from '../data/MasterTotalTabType';
import { MasterVo } from '../data/MasterVo';
import { OtherPlayerManager } from '../data/OtherPlayerManager';
import { MasterPreListItem } from '../shared/MasterPreListItem';
import { MasterSlotBase } from '../shared/MasterSlotBase';
import { MasterSubMasterGrid } from '../shared/MasterSubMasterGrid';
import { SubMasterPreListItem } from '../shared/SubMasterPreListItem';
import { OtherMasterAwakenDesPanel } from './OtherMasterAwakenDesPanel';
import { OtherMasterGodClothPanel } from './OtherMasterGodClothPanel';
import { OtherMasterInfoView } from './OtherMasterInfoView';
import { OtherMasterPanel } from './OtherMasterPanel';
import { OtherPlayerMasterPanel } from './OtherPlayerMasterPanel';
import { OtherPlayerPreviewPanel } from './OtherPlayerPreviewPanel';

const GOD_CLOTH_TID = 180001;

/**
 * Holds the accessor and not the dispatcher, so the instance is looked up at each use.
 */
const bus = GameDispatcher.getInstance;
/**
 * Gives undefined while no detail view is shown, which lets the waits below poll it.
 */
const shownGeneral = () => shownIn(singleton(OtherPlayerMasterPanel), OtherMasterInfoView)[0]?.getMasterVo();
const template = (tid: number) => MasterManager.getInstance().getMasterConfigVo(tid);

async function inspect(playerId: string): Promise<OtherPlayerPreviewPanel> {
  bus().emit(EventName.SEND_OTHER_PLAYER_INFO, { playerId });
  // The event returns before the panel is up, so its opening has to be polled for.
  await until(() => singleton(OtherPlayerPreviewPanel).isPop);
  await settle();
  return singleton(OtherPlayerPreviewPanel);
}

beforeEach(async () => {
  await enterHud();
});

test("another player's army, down to one general's gear", async () => {
  const preview = await inspect('7');
  await screenshot('other-preview');
  // If the cell is missing the tap lands on the panel itself, and the wait below then fails
  // instead of the tap.
  tap(shownIn(preview, MasterPreListItem).find(({ data }) => data.id === 1008) ?? preview);
  await until(() => shownGeneral()?.id === 1008);
  await settle();
  await screenshot('other-detail');
  const detail = singleton(OtherPlayerMasterPanel);
  const slots = shownIn(detail, MasterSlotBase);
  // An empty slot adds an empty array, which flattening drops, so only the positions of filled
  // slots remain.
  expect(slots.flatMap(({ propVo, pos }) => (propVo ? pos : []))).toEqual([1, 2, 3, 4, 5]);
  expect(firstShown(MasterSubMasterGrid, detail).data).toBeDefined();

  tap(shownIn(detail, MasterPreListItem).find(({ data }) => data.id === 1015) ?? detail);
  await until(() => shownGeneral()?.id === 1015);
  // The slots collected for general 1008 are read again, so this also relies on the view keeping
  // its slot objects when the general changes.
  expect(slots.filter(({ propVo, isLock, isAdd }) => propVo || isLock || isAdd)).toHaveLength(0);
  detail.close();

  preview.showPage(MasterTotalTabType.SUB_MASTER);
  await settle();
  tap(firstShown(SubMasterPreListItem, preview));
  expect(SubMasterTips.getInstance().onStage).toBe(true);
});

test('a player without generals does not show those of the one before', async () => {
  const preview = await inspect('7');
  // The message for player 8 carries no generals and arrives while the panel of player 7 is still
  // open.
  OtherPlayerManager.getInstance().parseOtherPlayerPreInfoMsg(M_OTHER_GENERAL_PRE_INFO.of({ playerId: '8' }));
  await settle(100);
  expect(shownIn(preview, MasterPreListItem)).toHaveLength(0);
  expect(textsOf()).toContain(LanguageUtil.getLanguage(179));
});

test.each([
  ['7', true],
  ['8', false],
])("a single general of player %s has the inspected player's sub-general: %s", async (playerId, hasSubGeneral) => {
  // Player 7's data stays in the store after the close, so the case of player 8 shows that it is
  // not mixed into another player's general.
  (await inspect('7')).close();
  const panel = OtherMasterPanel.getInstance();
  // The general has nothing but an id, so the panel cannot pop up at once; it has to wait for the
  // record.
  panel.setMasterVo(Object.assign(new MasterVo(), { id: 1008 }), playerId);
  expect(panel.isPop).toBe(false);
  await until(() => panel.isPop);
  expect(firstShown(MasterSubMasterGrid, panel).data !== undefined).toBe(hasSubGeneral);
});

test('a template shows at level 1 with its attributes and awakening effects', async () => {
  const config = template(1008);
  if (config) ItemTips.open('master', config);
  const panel = OtherMasterPanel.getInstance();
  await until(() => textsOf(panel).join().includes('武力:'));
  await settle();
  await screenshot('other-template');
  expect(textsOf(panel)).toContain('等級：1');
  tap(buttonLabelled(panel, LanguageUtil.getLanguage(101230)));
  await settle();
  await screenshot('other-awaken');
  expect(textsOf(firstShown(OtherMasterAwakenDesPanel)).join()).toContain('命中時有15%的機率追加一擊');
  panel.setMasterVo(template(1046));
  // The same panel is reused for a template that has no awakening button, so a button left over
  // from 1008 would show here.
  expect(textsOf(panel)).not.toContain(LanguageUtil.getLanguage(101230));
});

test('god cloth lies in the cell of its position', async () => {
  // The equipment is replaced on a clone, which keeps the new list off the roster's own general.
  const wearer = general(1010).clone();
  wearer.equipList = [Object.assign(new PropsVo(GOD_CLOTH_TID, 1), { pos: 17 })];
  ItemTips.open('master', wearer);
  await settle();
  tap(buttonLabelled(OtherMasterPanel.getInstance(), LanguageUtil.getLanguage(101231)));
  await settle();
  await screenshot('other-god-cloth');
  const cells = shownIn(firstShown(OtherMasterGodClothPanel), PropsGrid);
  // Position 17 belongs to the third of the five cells; the others must stay empty.
  expect(cells.map(({ propVo }) => Boolean(propVo))).toEqual([false, false, true, false, false]);
});

test('leaves nothing behind', async () => {
  (await inspect('7')).close();
  await expectNoLeftovers(() => opened(OtherPlayerPreviewPanel));
  await expectNoLeftovers(() => opened(OtherMasterAwakenDesPanel));
  await expectNoLeftovers(() => opened(OtherMasterGodClothPanel));
  await expectNoLeftovers(() => {
    // General 1008 is found because the inspection above has left player 7's roster in the store.
    opened(OtherPlayerMasterPanel).setType(0, 1008);
    return singleton(OtherPlayerMasterPanel);
  });
  await expectNoLeftovers(() => {
    ItemTips.open('master', general(1010));
    return OtherMasterPanel.getInstance();
  });
});
