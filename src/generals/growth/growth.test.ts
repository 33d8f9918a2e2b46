/*
 * Plays the growth tabs as a player would, by taps and drags on the stage, and checks the texts,
 * the requests and the general's record afterwards. Each test starts from a new HUD; the helpers
 * open a tab, fill a material slot, answer a question and dismiss a success panel. Results come
 * from a server, so steps that depend on a reply wait with until. Many tests end with
 * expectServerAgrees, after the checks on the client's side.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AttConst } from '#battle/AttConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import { RebirthManager } from '#economy/rebirth/RebirthManager';
import type { ShopBaseVo } from '#economy/ShopBaseVo';
import { ShopManager } from '#economy/shop/ShopManager';
import { type Box, clock, stage } from '#engine';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { MasterUseCode } from '#protocol';
import { fillBag } from '#testing/bag';
import { buttonLabelled, shownIn } from '#testing/find';
import { type TestPlayer, until } from '#testing/game';
import { firstShown, general, openGeneralPanel } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { doubleTap, drag, screenshot, tap } from '#testing/screen';
import { recordData, recordEvents, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { PriceUtil } from '#ui/util/PriceUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { UpQualityManager } from '../data/growth/UpQualityManager';
import { XiuLianPointManager } from '../data/growth/XiuLianPointManager';
import { MasterFunType } from '../data/MasterFunType';
import { MasterManager } from '../data/MasterManager';
import { MasterEquipSubView } from '../panel/equip/MasterEquipSubView';
import { DescriptionBox } from '../shared/DescriptionBox';
import { DescriptionList } from '../shared/DescriptionList';
import { MasterGodClothGrid } from '../shared/MasterGodClothGrid';
import { AwakenTabView } from './awaken/AwakenTabView';
import { MasterTuPoSkillItem } from './breakThrough/MasterTuPoSkillItem';
import { TuPoSkillUpPanel } from './breakThrough/TuPoSkillUpPanel';
import { LevelTabBase } from './LevelTabBase';
import { MaterialItemBase } from './material/MaterialItemBase';
import { MaterialPickerBase } from './material/MaterialPickerBase';
import { MaterialSlotBase } from './material/MaterialSlotBase';
import { UpQualityHeadSubView } from './quality/UpQualityHeadSubView';
import { UpQualityTabView } from './quality/UpQualityTabView';
import { JinJieTabView } from './step/JinJieTabView';
import { MasterXiuLianPointItem } from './training/MasterXiuLianPointItem';
import { MasterXiuLianRotateView } from './training/MasterXiuLianRotateView';

const { JINJIE, JUEXING, TUPO, XIULIAN, GODCLOTH, UPQUAILTY } = MasterFunType;
/**
 * The general most tests work on. His starting state matters: the tests below count on his step,
 * stars, break-through level and purse as enterHud provides them.
 */
const HERO = 1010;
/**
 * Stands at the top in stars and break-through, so his tabs offer no next level.
 */
const VETERAN = 1170;
/**
 * Has no growth to offer: his step, awakening and break-through tabs show neither rows nor a
 * button.
 */
const PEASANT = 1046;
const STEP_ITEM = 130004;
const ANY_ORANGE_DEBRIS = 136013;

/**
 * bus and roster keep the functions themselves and fetch the instance when called, so nothing is
 * looked up while the module loads.
 */
const bus = GameDispatcher.getInstance;
const roster = MasterManager.getInstance;
const press = (label: string, root: Box = stage) => tap(buttonLabelled(root, label));
const tapMain = () => tap(firstShown(LevelTabBase).button);
/**
 * The first text of an open alert, in a list; an empty list means that no question is open.
 */
const question = () => shownIn(stage, Alert).flatMap((alert) => textsOf(alert)[0]);
/**
 * One boolean per slot in display order, so [false, true] means that just the second slot is
 * filled.
 */
const filledSlots = () => shownIn(stage, MaterialSlotBase).map((slot) => slot.isSatisfy);
const candidates = () => shownIn(stage, MaterialItemBase);

let player: TestPlayer;
let notices: () => string[];

async function look(name: string): Promise<void> {
  await settle();
  await screenshot(`growth-${name}`);
}

async function open(masterFunType: MasterFunType, masterId = HERO) {
  const panel = openGeneralPanel({ masterId, masterFunType });
  await settle();
  return panel;
}

/** Gives the texts of the success panel, and taps it away. */
async function celebrate(name: string): Promise<string[]> {
  // The panel appears after the server's reply, so a check right after the tap would come too
  // early.
  await until(() => shownIn(stage, SucBasePanel).length > 0);
  await look(`${name}-success`);
  const texts = textsOf(firstShown(SucBasePanel));
  // A point near the lower left edge, used to dismiss the panel.
  tap({ x: 60, y: 690 });
  await settle();
  return texts;
}

/** Chooses the first candidate who fits, and gives his id. */
async function fillSlot(index: number, fits = (_tid: number) => true): Promise<number> {
  tap(shownIn(stage, MaterialSlotBase)[index]);
  await settle();
  // Falls back to the first candidate if none fits, so a test that needs a certain general must be
  // sure he is in the list.
  const cell = candidates().find(({ data }) => fits(data.tid)) ?? candidates()[0];
  // Read before the taps, because the cells go away with the picker.
  const { id } = cell.data;
  tap(cell);
  await look('picker');
  // Confirms the choice with the first button that carries a label; buttons without one are passed
  // over.
  tap(shownIn(firstShown(MaterialPickerBase), SimpleButton).find(({ label }) => label) ?? stage);
  return id;
}

/**
 * Goes by the order of the buttons inside the alert: index 1 is yes and index 2 is no.
 */
const answer = (isYes: boolean) => tap(shownIn(Alert.getInstance(), SimpleButton)[isYes ? 1 : 2]);

// A new player for each test, so items and generals spent in one do not carry over to the next.
beforeEach(async () => {
  player = await enterHud();
  notices = watchNotices();
});

// The first half uses a general whose step is blocked by his stars, the second one who can pay.
// Force and item count are read before the tap, because the step changes both.
test('a general steps up until a step asks for stars, which leads to his awakening', async () => {
  await open(JINJIE, 1006);
  await look('step-limit');
  expect(firstShown(JinJieTabView).button.visible).toBe(false);
  // Taps the place where the blocked tab offers the way to the awakening, which must open for the
  // same general.
  tap({ x: 760, y: 630 });
  expect(textsOf(firstShown(AwakenTabView))).toContain(`${general(1006).name}·1星`);

  await open(JINJIE);
  await look('step');
  const [items, force] = [PriceUtil.amountOf(STEP_ITEM), general(HERO).getAttValue(AttConst.ATTR_SHOW_FORCE)];
  // Picks the row that shows a rise. The success panel must repeat this text unchanged, along with
  // the old force.
  const promised = textsOf(firstShown(JinJieTabView)).find((text) => text.startsWith('武力：') && text.includes('↑'));
  tapMain();
  expect(await celebrate('step')).toEqual(expect.arrayContaining([`武力：${force}`, promised]));
  expect([general(HERO).stepLvl, PriceUtil.amountOf(STEP_ITEM)]).toEqual([7, items - 14]);
  expect(textsOf(firstShown(JinJieTabView))).toContain('昭儀+8');
  await expectServerAgrees(player, () => general(HERO).stepLvl);
});

// The bag is cut down to three step items, so none of the three tabs can be paid for. Each tap
// must give one notice and no request.
test('a price that cannot be paid sends nothing, and only the tower can price what is missing', async () => {
  const sent = recordEvents([EventName.REQ_MASTER_STEPUP, EventName.MASTER_AWAKEN_REQ, EventName.MASTER_TUPO_REQ]);
  fillBag([{ id: 1, tid: STEP_ITEM, count: 3 }]);
  for (const tab of [TUPO, JUEXING, JINJIE]) {
    await open(tab);
    tapMain();
    // Reading the notices also empties them, so each round sees just its own.
    expect(notices()).toEqual(['材料不足']);
  }
  expect(sent).toEqual([]);

  // Has just the fields this price needs: packs of 5 for 40 gold each.
  const packs = { isOpen: () => true, isSoldOut: false, itemCount: 5, price: 40 } as ShopBaseVo;
  vi.spyOn(ShopManager.getInstance(), 'getShopBaseVo').mockImplementation((_, tid) =>
    tid === STEP_ITEM ? packs : undefined,
  );
  const goldFor = (count: number, tid = STEP_ITEM) => firstShown(JinJieTabView).getNeedGold([{ tid, count }]);
  // The bag holds 3. Asking for 3 costs nothing, 8 lacks 5 and takes one pack for 40, and 9 lacks
  // 6 and takes two for 80. Debris has no shop entry in this setup, which gives -1.
  expect([goldFor(3), goldFor(8), goldFor(9), goldFor(1, ANY_ORANGE_DEBRIS)]).toEqual([0, 40, 80, -1]);
});

// Covers both reasons for having no next level: a general at the top still shows his present
// values, one without growth shows no rows at all. One force row means the present value, and a
// second would be a next value.
test.each([
  ['step-top', JINJIE, 1001, true],
  ['step-none', JINJIE, PEASANT, false],
  ['awaken-top', JUEXING, VETERAN, true],
  ['awaken-none', JUEXING, PEASANT, false],
  ['break-top', TUPO, VETERAN, true],
  ['break-none', TUPO, PEASANT, false],
])('%s has no button and no next values', async (name, tab, masterId, hasRows) => {
  await open(tab, masterId);
  await look(name);
  const view = firstShown(LevelTabBase);
  const rows = textsOf(view).filter((text) => text.startsWith('武力：'));
  expect([shownIn(view, SimpleButton).includes(view.button), rows.length]).toEqual([false, Number(hasRows)]);
});

// Fills slot 1 before slot 0 on purpose: the request must list the generals by slot and not by the
// order of choosing.
test('an awakening consumes the chosen generals in slot order, and debris only after a yes', async () => {
  const sent = recordData(EventName.MASTER_AWAKEN_REQ);
  await open(JUEXING);
  const copy = await fillSlot(1);
  tapMain();
  // With one slot still open the tap is refused, and the choice already made stays.
  expect([notices(), filledSlots()]).toEqual([['材料不足'], [false, true]]);
  const other = await fillSlot(0, (tid) => tid === 1006);
  await look('awaken');
  const debris = PriceUtil.amountOf(ANY_ORANGE_DEBRIS);
  tapMain();
  await look('awaken-question');
  // The amount of debris is taken from the question itself, so the last check compares what the
  // player was told with what he paid.
  const missing = Number(/萬能碎片x(\d+)/.exec(question()[0])?.[1]);
  // A no sends nothing and keeps the slots, so the next tap can ask again without a new choice.
  answer(false);
  expect(sent).toEqual([]);
  tapMain();
  answer(true);
  await celebrate('awaken');
  expect(sent).toEqual([{ masterId: HERO, consumeList: [other, copy] }]);
  expect([general(HERO).awakenLv, PriceUtil.amountOf(ANY_ORANGE_DEBRIS)]).toEqual([4, debris - missing]);
  // The consumed general has left the roster, and both slots are free for the next star.
  expect([roster().getMasterVoById(copy), filledSlots()]).toEqual([undefined, [false, false]]);

  // The description is cut to its box; a tap shows the full text as a list, and a tap on that
  // closes it.
  tap(firstShown(DescriptionBox));
  await look('awaken-full-text');
  expect(textsOf(firstShown(DescriptionList))[0].split('\n')).toHaveLength(6);
  tap(firstShown(DescriptionList));
  expect(shownIn(stage, DescriptionList)).toEqual([]);
  await expectServerAgrees(player, () => general(HERO).awakenLv);
});

// Leaves a question open twice, once by turning to another general and once by closing the panel.
// In both cases the yes must not send anything, because the general it was asked for is no longer
// shown.
test('a yes comes too late for another general, and leaving the tab empties the slots', async () => {
  const sent = recordData(EventName.MASTER_AWAKEN_REQ);
  const panel = await open(JUEXING);
  await fillSlot(1);
  await fillSlot(0);
  tapMain();
  panel.setType(null, JUEXING, 1006);
  answer(true);
  panel.setType(null, JUEXING, HERO);
  tapMain();
  panel.close();
  answer(true);
  // Opened again, the tab must start with empty slots, as leaving it resets the choice.
  await open(JUEXING);
  expect([sent, filledSlots()]).toEqual([[], [false, false]]);
});

// Checks what the picker lists, what it lets the player tick, and what happens to a choice when
// the chosen general disappears.
test('the picker refuses a busy general and one too many, and forgets one who has left', async () => {
  await open(JUEXING);
  sendGm(`set busy 1006 ${MasterUseCode.OUTING}`);
  // The command takes effect on the server, so the test waits until the client knows that the
  // general is busy.
  await until(() => RebirthManager.getInstance().getCannotGeneralError(1006) !== MasterUseCode.OKAY);
  tap(firstShown(MaterialSlotBase));
  await settle();
  const ids = candidates().map(({ data }) => data.id);
  const ticked = () => candidates().flatMap(({ data, select }) => (select ? data.id : []));
  // The general being awakened cannot be his own material, and the busy one is still listed, but
  // last.
  expect([ids.includes(HERO), ids.at(-1)]).toEqual([false, 1006]);
  notices();
  // The busy one is refused, the first is ticked, and the next is one too many, which makes one
  // tick and two notices.
  for (const index of [ids.length - 1, 0, 1]) tap(candidates()[index]);
  await look('picker-busy');
  expect([ticked(), notices().length]).toEqual([[ids[0]], 2]);
  // The first tap takes the tick off and so makes room for the second.
  for (const index of [0, 1]) tap(candidates()[index]);
  expect(ticked()).toEqual([ids[1]]);

  const otherSelections = [
    roster().getAwakenMaterialDic(1056),
    UpQualityManager.getInstance().getUpQualityMaterialDic(HERO),
  ];
  // Puts the same general into the choices of another awakening and of a quality rise, which his
  // departure must clear too.
  for (const selection of otherSelections) selection.set(0, [ids[1]]);
  const updates = recordData(EventName.UPDATE_UPQUALITY_MATERIAL);
  roster().delMasterMsg([ids[1]]);
  expect([filledSlots()[0], updates.length, ...otherSelections.map((it) => it.get(0))]).toEqual([false, 1, [], []]);
});

// Follows one skill from closed to level 3, in the list and in its panel. The break-through takes
// the general to level 3, which opens the skill but also limits how far it can go.
test('a break-through opens a skill, which silver raises as far as the break-through level', async () => {
  await open(TUPO);
  await look('break');
  const skill = () => shownIn(stage, MasterTuPoSkillItem)[1];
  expect(textsOf(skill())).toEqual(['神力', '武力提升20', '3級突破開啟']);
  tapMain();
  expect(await celebrate('break')).toContain('神力：武力提升20');
  press('升級', skill());
  await look('skill');
  const silver = RoleManager.getInstance().roleInfo.silverCoin;
  // The panel is on top by now, and its button has the same label as the one in the row.
  press('升級');
  // Two quick taps must count as two raises; with the one before, they take the skill from 0 to 3.
  doubleTap(buttonLabelled(stage, '升級'));
  await until(() => general(HERO).tuPoSkillLvDic.get(2702) === 3);
  notices();
  // At skill level 3 the next raise needs break-through 4, so this tap gives a notice and costs
  // nothing. The three raises took 1 + 1 + 2 = 4 times the base price of 20,000, which is 80,000.
  press('升級');
  expect([notices(), RoleManager.getInstance().roleInfo.silverCoin]).toEqual([
    ['突破至4級後才能提升'],
    silver - 80_000,
  ]);
  expect(textsOf(firstShown(TuPoSkillUpPanel))).toEqual(expect.arrayContaining(['武力提升60', '武力提升80']));
  expect([textsOf(skill())[0], buttonLabelled(skill(), '升級').hasBubble]).toEqual(['神力 Lv.3', false]);
  await expectServerAgrees(player, () => general(HERO).tuPoLv);
});

// Each round turns the preview of the last one into the present state, so two neighbouring names
// from NAMES are expected: step 1 gives the first two, step 3 the last two.
test('quality rises step by step, each with a new preview, until the general becomes another', async () => {
  const panel = await open(MasterFunType.XINGXI);
  // The quality tab's button is reached by scrolling the row of tabs up, with a longer wait for
  // the scroller to come to rest.
  drag({ x: 1100, y: 500 }, 0, -300);
  await settle(3000);
  tap(panel.funTabs.getTabBtnByFunType(UPQUAILTY) ?? panel);
  const tab = firstShown(UpQualityTabView);
  const names = (root: Box) => shownIn(root, UpQualityHeadSubView).map((head) => textsOf(head)[0]);
  const NAMES = ['昭儀', '昭儀(1品)', '昭儀(2品)', '神·昭儀(3品)'];
  for (const step of [1, 2, 3]) {
    await until(() => names(tab).length === 2);
    // News about some other general arrives in between and must not replace the names on this tab.
    bus().emit(EventName.UPDATE_MASTER_QUALITY_ATTR_DATA, { masterVo: general(1001) });
    await fillSlot(0);
    await look('quality');
    expect(names(tab)).toEqual(NAMES.slice(step - 1, step + 1));
    tap(tab.button);
    // Just the last step turns him into another general, so that one alone asks first.
    expect(question()).toEqual(step === 3 ? [expect.stringMatching(/昭儀將蛻變為紅/)] : []);
    if (step === 3) answer(true);
    expect(await celebrate('quality')).toEqual(expect.arrayContaining(NAMES.slice(step - 1, step + 1)));
  }
  await look('quality-top');
  // He keeps his id but has a new tid, and with no next quality a single head remains.
  expect([general(HERO).tid, names(tab)]).toEqual([2010, [NAMES[3]]]);
  await expectServerAgrees(player);
});

// Turns the carousel by a drag and by a tap, trains, and then checks how long the attribute in
// front is remembered.
test('training goes to the attribute in front, which each general keeps until the panel closes', async () => {
  const { ATTR_COMMANDER, ATTR_HP_MAX, ATTR_INTELLECT } = AttConst;
  // The item in front is drawn last and so stands at the end of the list. A general without
  // training has no items, which gives undefined.
  const front = () => shownIn(stage, MasterXiuLianPointItem).at(-1)?.getVo()?.attrType;
  // The first attribute with a value above 0, and so undefined until the first training has been
  // answered.
  const trained = () =>
    XiuLianPointManager.getInstance()
      .getXiuLianList(HERO)
      ?.find((it) => it.attrValue > 0);
  const panel = await open(XIULIAN);
  await until(front);
  expect(front()).toBe(ATTR_COMMANDER);
  const carousel = firstShown(MasterXiuLianRotateView);
  drag(carousel, 120, 0);
  await settle();
  expect(front()).toBe(ATTR_INTELLECT);
  tap(firstShown(MasterXiuLianPointItem));
  await settle();
  press('修煉', panel.tabView);
  await until(trained);
  // Moves the clock a little way on, so that the text with the gain is still on the stage when it
  // is checked.
  clock.advance(250);
  await screenshot('growth-training');
  expect([trained()?.attrType, textsOf()]).toEqual([ATTR_HP_MAX, expect.arrayContaining([`+${trained()?.attrValue}`])]);

  // Changes the general without closing the panel: the choice for the first one must survive the
  // visit to the other, but not the new opening below.
  panel.setType(null, XIULIAN, PEASANT);
  await look('training-none');
  expect(front()).toBeUndefined();
  panel.setType(null, XIULIAN, HERO);
  expect(front()).toBe(ATTR_HP_MAX);
  await open(XIULIAN);
  expect(front()).toBe(ATTR_COMMANDER);
  await expectServerAgrees(player);

  // Set on the client alone, to see the refusal without spending the points first.
  RoleManager.getInstance().roleInfo.ashram = 0;
  notices();
  await open(XIULIAN);
  press('修煉', panel.tabView);
  expect(notices()).toEqual(['修煉點不足']);
  await open(XIULIAN, VETERAN);
  // Picks an attribute with nothing left to train; the button must then be gone, so looking for it
  // throws.
  tap(shownIn(stage, MasterXiuLianPointItem).find((it) => it.getVo()?.maxValue === 0) ?? carousel);
  await look('training-top');
  expect(() => buttonLabelled(panel.tabView ?? panel, '修煉')).toThrow();
});

// The first slot is open and empty, the second locked. The locked one is tapped first, so an
// equipment list that opens there would show up in the check.
test('god armour goes into an open slot, and a locked one takes no tap', async () => {
  await open(GODCLOTH);
  const [first, second] = shownIn(stage, MasterGodClothGrid);
  tap(second);
  expect([first.isAdd, second.isLock, shownIn(stage, MasterEquipSubView)]).toEqual([true, true, []]);
  tap(first);
  await settle();
  tap(firstShown(MasterEquipSubView).firstButton ?? first);
  // The slot fills once the server has answered; its position then serves to look up the same
  // piece in RoleEquipManager.
  await until(() => first.propVo);
  await look('armour');
  await expectServerAgrees(player, () => RoleEquipManager.getInstance().getEquipByPos(HERO, first.pos)?.id);
});
