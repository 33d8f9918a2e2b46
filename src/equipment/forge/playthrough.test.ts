/*
 * Plays the generals' forge through its panels: the tests enter a sample world, tap what a player
 * would tap, and compare texts, notices, requests and the managers' state. The small getters at
 * the top look up the live singletons at each call, so they follow whichever item or panel is
 * current. Loading, timers and server answers need time, which tests grant through `settle`,
 * `until` or `clock.advance`; without them a step would look at a page that is not ready. The
 * helpers `strengthen`, `advance`, `wash` and `setGems` serve the first test and depend on the
 * order in which it calls them.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { clock, resources, stage } from '#engine';
import { MasterEquipGrid } from '#generals/shared/MasterEquipGrid';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { DUP_PASS_STRENG, GuideConst, HUAXIONG_EQUIP, INDEX_11 } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { BagManager } from '#items/BagManager';
import { PropsConst } from '#items/PropsConst';
import { PropsVo } from '#items/PropsVo';
import { BUILD_SKIN } from '#items/tips/menu/MuneBtnListBase';
import {
  C_EQUIP_DETAIL,
  C_STONE_ATTR_GET,
  C_UPGRADE_EQUIP,
  C_UPGRADE_STONE,
  C_WASHING_EQUIP,
  M_STONE_ATTR_GET,
  PropsEquipSubType,
} from '#protocol';
import { changeBag, fillBag } from '#testing/bag';
import { buttonLabelled, shownIn } from '#testing/find';
import { enterWorld, until } from '#testing/game';
import { firstShown, openGeneralPanel } from '#testing/generals';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, reconnect } from '#testing/property';
import { tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BuildAdvanceManager } from './advance/BuildAdvanceManager';
import { BuildAdvanceMaterialPanel } from './advance/BuildAdvanceMaterialPanel';
import { BuildAdvanceView } from './advance/BuildAdvanceView';
import { BuildConst } from './BuildConst';
import { BuildManager } from './BuildManager';
import { BuildPanel } from './BuildPanel';
import { BuildGemsynGrid } from './gems/BuildGemsynGrid';
import { BuildGemsynManager } from './gems/BuildGemsynManager';
import { BuildGemsynView } from './gems/BuildGemsynView';
import { BuildMosiaItem } from './gems/BuildMosiaItem';
import { BuildMosiaView } from './gems/BuildMosiaView';
import { RoleEquipManager } from './RoleEquipManager';
import { BuildStrengthManager } from './strength/BuildStrengthManager';
import { BuildStrengthView } from './strength/BuildStrengthView';
import { BuildWashManager } from './wash/BuildWashManager';
import { BuildWashPrePanel } from './wash/BuildWashPrePanel';
import { BuildWashView } from './wash/BuildWashView';

/** He wears a violet sword at level 60 and step 3, and orange armour. */
const LEADER = 1001;
const [SWORD_SLOT, ARMOUR_SLOT] = [1, 2];
const [FORCE_1, FORCE_5, COMMAND_3, COMMAND_4, LIFE_1] = [120101, 120105, 120303, 120304, 120401];

const panel = () => singleton(BuildPanel);
const chooser = () => singleton(BuildAdvanceMaterialPanel);
const chosenCopies = () => [...BuildAdvanceManager.getInstance().getSelectList()];
/**
 * The empty `PropsVo` stands in when nothing is selected, so an expectation fails on its values
 * instead of throwing on undefined.
 */
const item = () => BuildManager.getInstance().selecteEquip ?? new PropsVo();
const wornAt = (slot: number) => RoleEquipManager.getInstance().getEquipByPos(LEADER, slot) ?? new PropsVo();
const held = (tid: number) => BagManager.getInstance().getPropsCountByTid(tid);
const purse = () => RoleManager.getInstance().roleInfo;
const answer = (label: string) => tap(buttonLabelled(Alert.getInstance(), label));
const tapGem = (tid: number) => tap(shownIn(stage, BuildGemsynGrid).filter(({ data }) => data?.tid === tid)[0]);

/**
 * Waits for loading, lets timers run on by 450, then waits again for whatever those timers began
 * to load.
 */
async function settle(): Promise<void> {
  await resources.idle();
  clock.advance(450);
  await resources.idle();
}

async function turnTo(tab: string): Promise<void> {
  tap(buttonLabelled(panel().gTabBtns, tab));
  await settle();
}

/**
 * Goes through the event rather than the panel's own methods, so the forge opens with a worn item
 * and a page already chosen.
 */
async function open(page: number, slot = SWORD_SLOT): Promise<void> {
  GameDispatcher.getInstance().emit(EventName.OPEN_BUILD, { equip: wornAt(slot), page });
  await settle();
}

/** Gives the requests of a class that were sent from now on. */
function watchRequests<T>(type: new () => T): () => T[] {
  // The spy still calls the real `send`, so the server answers as usual. The returned function
  // filters the calls anew each time, and so includes requests made after the watch began.
  const { mock } = vi.spyOn(SocketProxy.getInstance(), 'send');
  return () => mock.calls.flatMap(([request]) => (request instanceof type ? [request as T] : []));
}

async function strengthen(): Promise<void> {
  const page = firstShown(BuildStrengthView);
  const results = recordEvents([BuildStrengthManager.STRENG_BACK], BuildStrengthManager.getInstance());
  // The page needs its force line twice before the numbers are worth comparing; the attributes are
  // asked of the server and come later than the page.
  await until(() => textsOf(page).filter((text) => text.startsWith('武力')).length === 2);
  await settle();
  // At level 60 the price is 500 + 96 × 60 = 6260, and the chance has fallen by a tenth of a point
  // per level: 100 − 6 = 94.
  expect(textsOf(page)).toEqual(expect.arrayContaining(['消耗：銀兩x6260', '成功率：94%']));
  const silver = purse().silverCoin;
  tap(page.strengthButton);
  await until(() => results.length === 1);
  const [{ marker }] = panel().column.cells;
  expect([item().strengthenLv, silver - purse().silverCoin]).toEqual([61, 6260]);
  // A single attempt shows the marker of the page, while the one in the item's cell stays hidden
  // until the one-key button is used.
  expect([page.marker.picture.onStage, marker.picture.onStage]).toEqual([true, false]);
  tap(page.keyButton);
  await until(() => results.length === 2);
  // One key makes many attempts for one result: the level goes from 61 to beyond 65, and the
  // bubble remains because more attempts are still possible.
  expect([item().strengthenLv > 65, marker.picture.onStage, page.keyButton.hasBubble]).toEqual([true, true, true]);
  const left = purse().silverCoin;
  // Only the client's purse is emptied here, to see the bubble go at once. The amount is put back
  // below, since later steps compare and spend it.
  purse().silverCoin = 0;
  expect(page.keyButton.hasBubble).toBe(false);
  purse().silverCoin = left;
  await settle();
}

async function advance(notices: () => string[]): Promise<void> {
  const page = firstShown(BuildAdvanceView);
  const requests = watchRequests(C_UPGRADE_EQUIP);
  // This first tap comes before any material is chosen, and gives the first of the two notices
  // compared below.
  tap(page.advanceButton);
  tap(page.row.cells[0]);
  await settle();
  // Untouched copies are listed first, then strengthened ones, then advanced ones; the second
  // entry is another copy that is not needed.
  const [plain, , strengthened, advanced] = chooser().entries;
  // Two copies fill the need of this step, so the third tap is refused with a notice and the
  // advanced copy stays out of the request.
  for (const entry of [strengthened, plain, advanced]) tap(entry);
  const ids = [strengthened.data.id, plain.data.id];
  expect(notices()).toEqual(['請先放入進階材料', '材料已經選滿']);
  await settle();
  tap(chooser().okButton);
  await settle();
  tap(page.advanceButton);
  await settle();
  // The strengthened copy among the materials is what calls for this confirmation; nothing may be
  // sent before it is answered.
  expect(textsOf(Alert.getInstance())).toContain('材料中有已強化的裝備，確定要消耗嗎？');
  answer('確定');
  await until(() => item().step === 4);
  // One request went out, with the ids in the order of the taps and not in the order of the list.
  expect(requests().map(({ materialIdList }) => materialIdList)).toEqual([ids]);
  expect(page.row.cells.map(({ data }) => data)).toEqual([undefined, undefined, undefined]);
}

async function wash(notices: () => string[]): Promise<void> {
  const page = firstShown(BuildWashView);
  const washes = recordEvents([BuildWashManager.WASH_BACK], BuildWashManager.getInstance());
  // Slots count from 1 and cells from 0, so slot 2 is cell 1.
  tap(panel().column.cells[ARMOUR_SLOT - 1]);
  await settle();
  tap(page.washButton);
  await until(() => washes.length === 1);
  const [first, , third] = item().washList;
  // With three attributes, two can be locked. Rows 2 and 0 take their locks, and row 1 is refused
  // because one attribute has to stay open to washing.
  for (const row of [2, 0, 1]) tap(page.rows[row]);
  expect([notices(), page.lockGrid.visible]).toEqual([['至少要留下一條屬性洗煉'], true]);

  const gold = purse().goldCoin;
  tap(page.washButton);
  await until(() => washes.length === 2);
  // Two locked rows cost three lock items. The bag covers exactly that, so the items are used up
  // and no gold is touched.
  expect([held(PropsConst.EQUIP_WASH_LOCK), purse().goldCoin]).toEqual([0, gold]);
  await settle();
  tap(page.washButton);
  await settle();
  // The locks stay chosen after a wash, so all three items are missing now: 3 × 10 = 30 gold.
  expect(textsOf(Alert.getInstance())).toContain('洗煉鎖不足，是否花費30元寶補足？');
  answer('確定');
  await until(() => washes.length === 3);
  // The locked attributes, first and third, are still those noted before the two locked washes.
  expect([gold - purse().goldCoin, item().washList[0], item().washList[2]]).toEqual([30, first, third]);

  tap(page.previewButton);
  await settle();
  expect(textsOf(singleton(BuildWashPrePanel)).join()).toContain('武力：9~60');
  tap({ x: 20, y: 700 });
}

async function setGems(notices: () => string[]): Promise<void> {
  const page = firstShown(BuildMosiaView);
  await until(() => textsOf(page).includes('統帥：36'));
  await settle();
  // The mark tells for each hole whether the bag has something better for it; the last two holes
  // have no mark.
  expect(page.holes.map(({ betterMark }) => betterMark.visible)).toEqual([true, true, false, false]);
  tap(shownIn(page, BuildMosiaItem)[0].inlayButton);
  expect(notices()).toEqual(['沒有空的寶石孔']);
  // Tapping the gem in a hole takes it out, which makes room for the better gem inlaid at the end.
  tap(page.holes[1].grid);
  await until(() => notices().includes('3級精碧晶已取下'));

  await turnTo('合成');
  const synthesis = firstShown(BuildGemsynView);
  tapGem(COMMAND_3);
  // The level 3 gem gave 36, so 48 is the value of the next level. It shows that the answer about
  // this gem has arrived.
  await until(() => textsOf(synthesis).includes('統帥：48'));
  await settle();
  tap(synthesis.bench.composeButton);
  // The tap does not send the request by itself. It goes out after a delay: 800 is long enough,
  // while the test of dropped syntheses still cancels it after 700.
  clock.advance(800);
  await until(() => synthesis.marker.picture.onStage);
  expect([held(COMMAND_3), held(COMMAND_4)]).toEqual([13, 1]);

  await turnTo('鑲嵌');
  // The new gem may lie outside the visible part of the list, and a row must be shown before its
  // button can be tapped.
  page.list.scrollToIndex(page.list.items.findIndex(({ tid }) => tid === COMMAND_4));
  tap(shownIn(page, BuildMosiaItem).filter(({ data }) => data.tid === COMMAND_4)[0].inlayButton);
  await until(() => notices().includes('4級華碧晶鑲嵌成功'));
  // The gem went into the hole that was emptied, the second one, not merely into some hole.
  expect(item().gemInfoList[1].stoneTid).toBe(COMMAND_4);
}

test('equipment is strengthened, advanced, washed and set with gems', async () => {
  const player = await enterWorld('rich');
  // Attempts and washes depend on chance; a fixed seed makes their results, and so the numbers
  // expected here, repeatable.
  await player.control({ do: 'setSeed', seed: 1 });
  const notices = watchNotices();
  openGeneralPanel({ masterId: LEADER });
  await settle();
  // The forge is reached here as a player reaches it, from the worn sword through the button in
  // its menu, not by the event that `open` uses.
  tap(shownIn(stage, MasterEquipGrid).filter(({ propVo }) => propVo?.id === wornAt(SWORD_SLOT).id)[0]);
  await settle();
  tap(shownIn(stage, SimpleButton).filter(({ source }) => source === BUILD_SKIN)[0]);
  await strengthen();
  await turnTo('進階');
  await advance(notices);
  await turnTo('洗煉');
  await wash(notices);
  await turnTo('鑲嵌');
  await setGems(notices);
  // Both items are compared because the sword was strengthened and advanced while the washing was
  // done on the armour.
  await expectServerAgrees(player, () =>
    [SWORD_SLOT, ARMOUR_SLOT].map(wornAt).map((it) => [it.strengthenLv, it.step, it.washList, it.gemInfoList]),
  );
});

test('the chooser tops up, its close button undoes, and an OK that comes too late does nothing', async () => {
  await enterWorld('rich');
  const requests = watchRequests(C_UPGRADE_EQUIP);
  await open(BuildConst.VIEW_INDEX_ADVANCE);
  const page = firstShown(BuildAdvanceView);
  const chooseGrownAndTopUp = async () => {
    tap(page.row.cells[0]);
    await settle();
    const [plain, , , advanced] = chooser().entries;
    tap(advanced);
    tap(chooser().autoBox);
    // The box keeps the copy chosen by hand and adds an untouched one to make up the two, so the
    // advanced copy stays first.
    expect(chosenCopies()).toEqual([advanced.data.id, plain.data.id]);
  };
  await chooseGrownAndTopUp();
  tap({ x: 20, y: 700 });
  // Closing the chooser without OK empties the choice but leaves the forge itself open.
  expect([chosenCopies(), panel().isPop]).toEqual([[], true]);

  await chooseGrownAndTopUp();
  tap(chooser().okButton);
  tap(page.advanceButton);
  await settle();
  expect(textsOf(Alert.getInstance())).toContain('材料中有已進階的裝備，確定要消耗嗎？');
  // The question stays on the screen while the forge is closed and opened again. Its answer then
  // belongs to a page that has gone, and must not spend the copies chosen there.
  panel().close();
  await open(BuildConst.VIEW_INDEX_ADVANCE);
  answer('確定');
  expect(requests()).toEqual([]);

  // An item at step 5 has no further step, and this other item at step 0 cannot start; each has
  // its own background, and the present item is drawn at 338 in both.
  for (const [state, name] of [
    [{ step: 5 }, 'advanceMaxBg'],
    [{ step: 0, tid: 151001 }, 'advanceInitBg'],
  ] as const) {
    // The client's record is altered directly, so the page has to be told to draw itself again.
    Object.assign(item(), state);
    page.updateData();
    await settle();
    expect([page.background.source, page.present.x]).toEqual([expect.stringContaining(name), 338]);
  }
});

test('only the missing locks are priced, and none are bought for a page that has gone', async () => {
  await enterWorld('rich');
  const requests = watchRequests(C_WASHING_EQUIP);
  await open(BuildConst.VIEW_INDEX_WASH, ARMOUR_SLOT);
  const page = firstShown(BuildWashView);
  tap(page.washButton);
  // The armour needs its three attributes before two rows can be locked, hence a first wash
  // without locks.
  await until(() => item().washList.length === 3);
  const locks = BagManager.getInstance().getPropsVoByTid(PropsConst.EQUIP_WASH_LOCK) ?? new PropsVo();
  // The stack is cut down to one lock item. Two locked rows need three, so two are missing and the
  // price is 2 × 10 = 20 gold.
  changeBag([{ id: locks.id, tid: locks.tid, pos: locks.pos, count: 1 }]);
  for (const target of [page.rows[0], page.rows[1], page.washButton]) tap(target);
  await settle();
  expect(textsOf(Alert.getInstance()).join()).toContain('花費20元寶');
  panel().close();
  answer('確定');
  // The one request is the first wash. The late answer adds none, and closing the forge has also
  // cleared the chosen locks.
  expect([requests().length, BuildWashManager.getInstance().getSelectList()]).toEqual([1, []]);
});

test('a synthesis is dropped with its gem or its page; attributes are asked once, and again after a reconnect', async () => {
  const player = await enterWorld('rich');
  const notices = watchNotices();
  const [requests, queries] = [watchRequests(C_UPGRADE_STONE), watchRequests(C_STONE_ATTR_GET)];
  await open(BuildConst.VIEW_INDEX_GEMSYN);
  const page = firstShown(BuildGemsynView);
  const { composeButton, keyButton } = page.bench;
  tap(composeButton);
  // Without a gem the button gives only a notice. The list shows all 15 gems as long as no kind is
  // chosen in the menu.
  expect([notices(), page.list.items.length]).toEqual([['請先選擇寶石'], 15]);
  tapGem(FORCE_1);
  tap(keyButton);
  // This stops just short of the delay, so choosing another gem still drops the waiting synthesis.
  clock.advance(700);
  tapGem(FORCE_5);
  await until(() => textsOf(page).includes('武力：60'));
  await settle();
  // An answer about the first gem arrives while another is chosen. It must bring back neither a
  // new query nor the buttons, which the level 5 gem does not have.
  BuildGemsynManager.getInstance().updateStoneAtt(M_STONE_ATTR_GET.of({ tid: FORCE_1 }));
  expect([queries().length, shownIn(page.bench, SimpleButton)]).toEqual([2, []]);
  tapGem(FORCE_1);
  tap(composeButton);
  // Leaving the page drops the waiting synthesis too; `settle` inside both turns gives it ample
  // time to go out if it were still alive.
  await turnTo('強化');
  await turnTo('合成');
  expect(requests()).toEqual([]);

  // Entry 4 of the menu stands for the life gems, and the box then leaves the gems that are ready
  // for synthesis.
  page.menu.index = 4;
  tap(page.readyBox);
  // The list may hold empty places, which `flatMap` leaves out.
  expect(page.list.items.flatMap((gem) => gem?.tid ?? [])).toEqual([LIFE_1 + 2, LIFE_1]);
  tapGem(LIFE_1);
  tap(keyButton);
  clock.advance(800);
  await until(() => notices().includes('一鍵合成完成'));
  // One key makes eight gems and leaves the one that was too few for another. It ends in a notice,
  // without the marker that a single synthesis shows.
  expect([held(LIFE_1), held(LIFE_1 + 1), page.marker.picture.onStage]).toEqual([1, 8, false]);
  await until(() => textsOf(page).includes('生命：150'));
  const answers = recordEvents([BuildGemsynManager.UPDATE_STONE_ATT], BuildGemsynManager.getInstance());
  await reconnect(player);
  // Attributes already known are asked for again after a reconnect, so the test waits for a fresh
  // answer and not just for a text that may still be standing there.
  await until(() => answers.length > 0 && textsOf(page).includes('生命：150'));
  fillBag([]);
  // With the chosen gem gone from the bag, the selection falls back to 0 and the bench is cleared.
  expect([BuildGemsynManager.getInstance().selecteId, textsOf(page.bench)]).toEqual([0, []]);
});

test('a link finds an item among light records, keeps to it, and heeds the gate of its page', async () => {
  const player = await enterWorld('rich~light');
  const notices = watchNotices();
  // The texts of the tabs come out last to first, so they are reversed into reading order.
  const tabs = () => textsOf(panel().gTabBtns).reverse();
  OpenLinkUtil.open(OpenLinkUtil.CODE_BUILD_WASH);
  // The link cannot open the forge at once with light records. Another panel opened meanwhile
  // calls it off, so the forge must stay closed even when the records are there.
  const elsewhere = openGeneralPanel();
  await until(() => RoleEquipManager.getInstance().reqState.has(PropsEquipSubType.BOOK));
  expect(panel().isPop).toBe(false);
  elsewhere.close();
  OpenLinkUtil.open(OpenLinkUtil.CODE_BUILD_WASH);
  await until(() => shownIn(stage, BuildWashView).length > 0);
  await settle();
  tap(panel().column.cells[1]);
  const { id } = item();
  await reconnect(player);
  // After a reconnect the chosen item must be found again by its id.
  await until(() => panel().column.cells[1].id === id);
  panel().close();

  const gate = FunctionOpenManager.getInstance().getFunctionOpenVo(FunctionOpenConst.FUNOPEN_BUILD_ADVANCE);
  Object.assign(gate ?? {}, { isOpened: false });
  // Reading the notices also takes them, so the next reading holds only what the closed gate
  // raises.
  notices();
  OpenLinkUtil.open(OpenLinkUtil.CODE_BUILD_ADVANCE);
  expect([notices().length, panel().isPop]).toEqual([1, false]);
  OpenLinkUtil.open(OpenLinkUtil.CODE_TASK_STRENG_TEN);
  // The page with the closed gate loses its tab, and the forge opens again with the item chosen
  // before.
  expect([item().id, tabs()]).toEqual([id, ['強化', '洗煉', '鑲嵌', '合成']]);
});

test('attributes whose answer was lost with the connection are asked for again', async () => {
  const player = await enterWorld('rich');
  // The connection breaks as soon as the client asks for the details of an item, so that answer is
  // lost.
  await player.control({ do: 'cutAt', at: C_EQUIP_DETAIL.CMD });
  await open(BuildConst.VIEW_INDEX_STRENGTH);
  await until(() => {
    // Small steps of the clock let the timers of the reconnect run between the checks.
    clock.advance(10);
    return textsOf(panel()).join().includes('武力：372');
  });
  // No cut is left waiting, which proves that the connection really broke and the text did not
  // come from an undisturbed first query.
  expect((await player.control({ do: 'status' })).pendingCuts).toEqual([]);
});

test('a gem shows its own attributes where the holes are out of order', async () => {
  await enterWorld('rich');
  // The position in the array no longer matches the hole, so a page that took attributes by
  // position would show those of another gem.
  wornAt(ARMOUR_SLOT).gemInfoList.reverse();
  await open(BuildConst.VIEW_INDEX_MOSIA, ARMOUR_SLOT);
  const [first] = firstShown(BuildMosiaView).holes;
  await until(() => textsOf(first).includes('統帥：36'));
});

test('a player without equipment gets the synthesis alone', async () => {
  await enterWorld('new~steps0-20');
  const notices = watchNotices();
  OpenLinkUtil.open(OpenLinkUtil.CODE_BUILD);
  // The general link needs an item to open with and gives only a notice, whereas synthesis works
  // without one.
  expect(notices()).toEqual(['請先選擇一件裝備']);
  OpenLinkUtil.open(OpenLinkUtil.CODE_BUILD_GEMSYN);
  await settle();
  expect(textsOf(panel().gTabBtns)).toEqual(['合成']);
});

test('the strengthening page takes its steps of three guides, once at each opening', async () => {
  await enterWorld('rich');
  const guide = GuideManager.getInstance();
  const raised = recordEvents([EventName.SHOW_GUIDE, EventName.FINISH_GUIDE, EventName.SEND_NOMAL_GUIDE_ID]);
  const openAndTap = async () => {
    panel().close();
    await open(BuildConst.VIEW_INDEX_STRENGTH);
    await settle();
    tap(firstShown(BuildStrengthView).keyButton);
    // Hands over the recorded events and empties the list, so each opening is judged by its own
    // events.
    return raised.splice(0);
  };
  expect(await openAndTap()).toEqual([]);

  Object.assign(guide, { specialGuideId: GuideConst.GUIDE_HUAXIONG_EQUIP, specialIndex: HUAXIONG_EQUIP.index_11 });
  // Opening points at the button and moves the guide one step on; the tap then finds the last
  // step, ends the guide and sets its id to 0.
  expect([await openAndTap(), guide.specialGuideId]).toEqual([[EventName.SHOW_GUIDE], 0]);

  const silverGuide = guide.getGuideNoamlVoByFunId(FunctionOpenConst.FUNOPEN_DUP_MONEY);
  // This id makes the guide of the silver dungeon count as just finished, which is what the second
  // branch of `showGuide` asks for.
  Object.assign(guide, { finishNomalGuideId: silverGuide?.id, guideIndex: DUP_PASS_STRENG.index_3 });
  expect((await openAndTap()).slice(0, 2)).toEqual([EventName.SHOW_GUIDE, EventName.SEND_NOMAL_GUIDE_ID]);
  expect(guide.finishNomalGuideId).toBe(0);

  // Only the first guide is reported as needed from here on. It is checked before the others, so
  // it takes over the page.
  vi.spyOn(guide, 'checkNeedGuide').mockImplementation((step) => step === GuideConst.GUIDE_INDEX_11);
  guide.guideIndex = INDEX_11.index_3;
  expect([await openAndTap(), guide.guideIndex]).toEqual([[EventName.SHOW_GUIDE], INDEX_11.index_4]);
  // Between steps 4 and 8 the page has nothing to do, so the test jumps to the ending step and
  // calls the guide directly.
  guide.guideIndex = INDEX_11.index_8;
  firstShown(BuildStrengthView).showGuide();
  expect(raised).toContain(EventName.FINISH_GUIDE);
});
