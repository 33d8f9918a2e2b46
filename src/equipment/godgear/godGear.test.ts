/*
 * Plays the awakening pages through taps and checks texts, notices and stores. The first test
 * awakens worn equipment, worn armour and armour in the bag, then compares all gear with the
 * server. The second moves between generals whose slots are locked or empty, and the third keeps a
 * bag piece selected while worn ones arrive late. The helpers find widgets by their order on the
 * stage, so a change of layout or of the test player's items shifts their indices.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { type Box, clock, stage } from '#engine';
import { MasterFunType } from '#generals/data/MasterFunType';
import { MasterEquipSubView } from '#generals/panel/equip/MasterEquipSubView';
import { MasterGodClothGrid } from '#generals/shared/MasterGodClothGrid';
import { MasterGodEquipGrid } from '#generals/shared/MasterGodEquipGrid';
import { BagManager } from '#items/BagManager';
import { BagTabType } from '#items/BagTabType';
import { BagPropsGridItem } from '#items/bag/BagPropsGridItem';
import { PropsVo } from '#items/PropsVo';
import { BagEquipDetailsView } from '#items/tips/BagEquipDetailsView';
import { PropsMuneBtnList } from '#items/tips/menu/PropsMuneBtnList';
import { C_BAOJIA_UPGRADE } from '#protocol';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown, openGeneralPanel } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, reconnect, sendGm } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ThingTipIcon } from '#ui/base/ThingTipIcon';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RoleEquipManager } from '../forge/RoleEquipManager';
import { ItemSelGridBase } from '../sacrifice/ItemSelGridBase';
import { SacrificeMaterialPanelBase } from '../sacrifice/SacrificeMaterialPanelBase';
import { SacrificeShowGridBase } from '../sacrifice/SacrificeShowGridBase';
import { GodAwakenSucPanelBase } from './awaken/GodAwakenSucPanelBase';
import { GodAwakenViewBase } from './awaken/GodAwakenViewBase';
import { GodClothManager } from './GodClothManager';
import { GodEquipAwakenManager } from './GodEquipAwakenManager';
import { GodEquipManager } from './GodEquipManager';
import { GodClothListItem2 } from './window/GodClothListItem2';
import { GodEquipListItem } from './window/GodEquipListItem';
import { GodGearShowViewBase } from './window/GodGearShowViewBase';

const WEARER = 1001;
const MARROW = 130031;

/**
 * Functions, not instances, so each call asks for the singleton at that moment.
 */
const bus = GameDispatcher.getInstance;
const bag = BagManager.getInstance;
const store = RoleEquipManager.getInstance;
const page = () => firstShown(GodAwakenViewBase);
const hasDot = (box: Box) => shownIn(box, ThingTipIcon).length > 0;
/**
 * One text for each piece, worn or carried, such as '12+2'; sorted, so that the order of the
 * stores does not matter in a comparison.
 */
const allGear = () =>
  [...store().getEquipDic().values(), ...bag().items.values()].map(({ id, step }) => `${id}+${step}`).sort();

async function look(name: string): Promise<void> {
  await settle();
  await screenshot(`godGear-${name}`);
}

/** Both columns are filled. */
const untilCompared = (view: Box) => until(() => textsOf(view).some((text) => text.includes('↑')));

/**
 * A tap on the slot opens its card, and the third button there leads on to the awakening page.
 */
async function openThroughCard(slot: Box): Promise<void> {
  await settle();
  tap(slot);
  await settle();
  tap(shownIn(firstShown(PropsMuneBtnList), SimpleButton)[2]);
  await settle();
}

/** Taps candidates of a sacrifice slot by their places in the list. */
async function fill(slot: number, ...places: number[]): Promise<void> {
  // Slots count from 0 in the cost row, as do the places in the panel's list. Closing the panel
  // keeps the choices.
  tap(shownIn(page(), SacrificeShowGridBase)[slot]);
  await settle();
  for (const place of places) tap(shownIn(stage, ItemSelGridBase)[place]);
  await look(`material-${places.length}`);
  tap(firstShown(SacrificeMaterialPanelBase).gBtnClose ?? stage);
}

/** Returns what the success panel said. */
async function celebrate(name: string): Promise<string[]> {
  await until(() => shownIn(stage, GodAwakenSucPanelBase).length > 0);
  const panel = firstShown(GodAwakenSucPanelBase);
  // Attribute lines appear only when the details of both steps have come, so the texts are read
  // after that.
  await untilCompared(panel);
  await look(name);
  const texts = textsOf(panel);
  tap({ x: 640, y: 360 });
  expect(panel.onStage).toBe(false);
  return texts;
}

test('god equipment, worn armour and armour in the bag are awakened by taps', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  openGeneralPanel({ masterId: WEARER });
  await openThroughCard(firstShown(MasterGodEquipGrid));
  await untilCompared(page());
  await look('equipment');
  // Step 1 beside 2: the attribute rises from 60 to 70, 20 are needed of the 100 held, and the
  // slots want 2 pieces and 1.
  expect(textsOf(page())).toEqual(expect.arrayContaining(['1階', '2階', '武力：70 ↑10', '100/20', '0/2', '0/1']));
  expect(page().awakenButton.hasBubble).toBe(true);
  // Nothing is chosen yet, so the tap earns only the first notice expected below.
  tap(page().awakenButton);
  await fill(1, 0);
  // Violet, orange, red, and the worn red one.
  await fill(0, 3, 0, 1, 2);
  // Place 3 is the worn piece and is refused; places 0 and 1 fill the slot of 2, so place 2 meets
  // the limit. The notices must come in just that order.
  expect(notices()).toEqual(['材料不足', expect.stringMatching(/^\S+正穿戴此神兵/), '最多選擇2件神兵']);
  // Cancelling must leave the choices as they are, for the second round taps the button again and
  // gets the same question. Confirming then lets the awakening go ahead.
  for (const answer of ['取消', '確定']) {
    tap(page().awakenButton);
    await look('question');
    expect(textsOf(Alert.getInstance()).join()).toContain('品質');
    tap(buttonLabelled(Alert.getInstance(), answer));
  }
  expect(await celebrate('equipmentDone')).toEqual(expect.arrayContaining(['武力：60', '造成的傷害提升6%']));
  // The step rises from 1 to 2, and 100 less 20 leaves 80.
  expect([store().getEquipByPos(WEARER, 6)?.step, bag().getPropsCountByTid(MARROW)]).toEqual([2, 80]);
  expect([textsOf(page()).includes('3階'), page().awakenButton.hasBubble]).toEqual([true, false]);

  PopPanelManager.getInstance().closeAll();
  openGeneralPanel({ masterId: WEARER, masterFunType: MasterFunType.GODCLOTH });
  await openThroughCard(firstShown(MasterGodClothGrid));
  await fill(0, 0);
  await fill(1, 0);
  await look('armour');
  tap(page().awakenButton);
  await celebrate('armourDone');
  await look('armourTop');
  // At the top step there is nothing left to pay, so no sacrifice slot may be shown.
  expect([store().getEquipByPos(WEARER, 15)?.step, shownIn(page(), SacrificeShowGridBase)]).toEqual([3, []]);

  PopPanelManager.getInstance().closeAll();
  bus().emit(EventName.OPEN_BAG_PANEL, { page: BagTabType.GOD_CLOTH });
  await until(() => !bag().isSendTidy);
  await settle();
  const cell =
    shownIn(stage, BagPropsGridItem).find((it) => firstShown(PropsBaseGrid, it).propVo?.tid === 180002) ?? stage;
  expect([hasDot(cell), bag().getFlagValue(BagTabType.GOD_CLOTH)]).toEqual([true, 1]);
  tap(cell);
  await settle();
  tap(firstShown(BagEquipDetailsView).useButton);
  await settle();
  await fill(0, 0);
  await look('pieces');
  tap(page().awakenButton);
  await celebrate('pieceDone');
  // General 0 marks a piece in the bag: it stays selected there after its awakening.
  expect(GodClothManager.getInstance().selecteEquip).toMatchObject({ tid: 180002, generalId: 0, step: 1 });
  expect([bag().getPropsCountByTid(180003), bag().getFlagValue(BagTabType.GOD_CLOTH)]).toEqual([0, 0]);
  await expectServerAgrees(player, allGear);
});

test('another general drops the choice and shows his own slot, which a tap fills unless it is locked', async () => {
  await enterHud();
  const equip = store().getEquipByPos(WEARER, 6) ?? new PropsVo();
  bus().emit(EventName.OPEN_GOD_EQUIP_PANEL, { equip });
  await settle();
  // Leaves a choice behind, so that the change of general has something to drop.
  await fill(1, 0);
  const view = firstShown(GodGearShowViewBase);
  expect(
    shownIn(stage, GodEquipListItem)
      .filter(hasDot)
      .map(({ data }) => data.id),
  ).toEqual([WEARER]);

  // Only the general is set here; the selection follows him to the same slot.
  GodEquipManager.getInstance().roleSelId = 1046;
  tap(view.placeholder);
  await look('locked');
  expect([textsOf(page()), GodEquipAwakenManager.getInstance().getSelectList().size]).toEqual([[], 0]);
  // The locked slot must ignore the tap, so no list of equipment opens.
  expect([view.lock.visible, shownIn(stage, MasterEquipSubView)]).toEqual([true, []]);

  GodEquipManager.getInstance().roleSelId = 1010;
  await look('empty');
  tap(view.placeholder);
  await settle();
  await look('pick');
  // A tap on the first button puts a piece on him, and the selection must then hold it.
  tap(firstShown(MasterEquipSubView).firstButton ?? stage);
  await until(() => GodEquipManager.getInstance().selecteEquip?.generalId === 1010);
  expect(textsOf(view)).not.toContain('尚未穿戴');
});

test('the list of pieces has the worn ones of light records, also after a reconnect', async () => {
  const player = await enterHud('rich~light');
  sendGm('add item 180004 1');
  await until(() => bag().getPropsVoByTid(180004));
  const equip = bag().getPropsVoByTid(180004) ?? new PropsVo();
  bus().emit(EventName.OPEN_GOD_CLOTH_PANEL2, { equip });
  // Worn pieces come later than the bag for this player, so they are waited for, both now and
  // after the reconnect.
  const untilWornArrive = () => until(() => store().getEquipByPos(WEARER, 15));
  await untilWornArrive();
  await look('noAwakening');
  // Their arrival must not move the selection away from the bag piece. Its page has no texts,
  // since the piece has no awakening.
  expect([GodClothManager.getInstance().selecteId, textsOf(page())]).toEqual([equip.id, []]);
  expect(
    shownIn(stage, GodClothListItem2)
      .filter((it) => it.selected)
      .map(({ data }) => data.id),
  ).toEqual([equip.id]);
  await reconnect(player);
  await untilWornArrive();
  expect(GodClothManager.getInstance().selecteId).toBe(equip.id);

  // Gone from the bag, it leaves the selection to the first.
  const spare =
    bag()
      .getPropsListByTid(180003)
      .find(({ step }) => step === 0) ?? new PropsVo();
  // Selects the very piece that the request below sacrifices, to see where the selection goes when
  // it vanishes.
  GodClothManager.getInstance().select(spare);
  const baojiaId = bag().getPropsVoByTid(180001)?.id ?? 0;
  // Sent straight through the socket, past the page, which would work on the selected piece
  // instead.
  SocketProxy.getInstance().send(C_BAOJIA_UPGRADE.of({ generalId: 0, baojiaId, equipEatIdList: [spare.id] }));
  await until(() => shownIn(stage, GodAwakenSucPanelBase).length > 0);
  expect(GodClothManager.getInstance().selecteEquip).toMatchObject({ generalId: WEARER, pos: 15 });
  // Untouched, the panel must be gone by itself after 21 seconds of game clock.
  clock.advance(21_000);
  expect(shownIn(stage, GodAwakenSucPanelBase)).toEqual([]);
});
