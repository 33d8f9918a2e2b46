/*
 * Drives the item, equipment, skill and sub-general cards by taps, drags and direct calls, then
 * reads labels, buttons, sizes and events back from the stage. Tests of whole journeys start with
 * `enterWorld`, which brings a player's belongings; tests of wording and layout make do with
 * `loadSampleContent`. The cards are singletons, so one instance shows record after record and
 * must drop what the former one left. Where something moves or loads, `settle` or `until` has to
 * come before the check.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { AttVo } from '#core/role/AttVo';
import { type Box, clock, resources, Scroller, stage } from '#engine';
import { BuildPanel } from '#equipment/forge/BuildPanel';
import { EquipSuitManager } from '#equipment/forge/EquipSuitManager';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { OtherPlayerManager } from '#generals/data/OtherPlayerManager';
import { AddSign } from '#generals/shared/AddSign';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import {
  BagType,
  M_SUB_GENERAL_EQUIP_UPDATE,
  SubGeneralInfoSocketVo,
  SubGeneralPreInfoSocketVo,
  UpdateAttrConst,
} from '#protocol';
import { SubRoleEquipManager } from '#subgenerals/equipment/SubRoleEquipManager';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { buttonLabelled, shownIn } from '#testing/find';
import { enterWorld, loadSampleContent, until } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { drag, screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { ItemTips } from '#ui/util/ItemTips';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BagManager } from '../BagManager';
import { BagTabType } from '../BagTabType';
import { PropsGetVo } from '../PropsGetVo';
import { PropsManager } from '../PropsManager';
import { PropsVo } from '../PropsVo';
import { ShowRewardPropPanel } from '../shared/ShowRewardPropPanel';
import { SkillTips } from '../shared/SkillTips';
import { SubMasterSkillTips } from '../shared/SubMasterSkillTips';
import { BagEquipDetailsView } from './BagEquipDetailsView';
import { EquipTips } from './EquipTips';
import { GodClothTips } from './GodClothTips';
import { GodEquipTips } from './GodEquipTips';
import { HorseTips } from './HorseTips';
import { PropsTips } from './PropsTips';
import { SubMasterTips } from './subgeneral/SubMasterTips';
import { SubMasterTipsEquipGrid } from './subgeneral/SubMasterTipsEquipGrid';
import { SubMasterTipsSkillGrid } from './subgeneral/SubMasterTipsSkillGrid';

const text = (id: number, ...args: number[]) => LanguageUtil.getLanguage(id, ...args);
const item = (tid: number, state: Partial<PropsVo> = {}) => Object.assign(new PropsVo(tid), state);
/**
 * Later sources win: `state` overrides the worn item's fields, and `bagType` comes last, so it is
 * MASTER_VIEW whatever `state` holds. An empty slot gives undefined, which `Object.assign` skips,
 * leaving a blank item.
 */
const fromSlot = (pos: number, state: Partial<PropsVo> = {}) =>
  Object.assign(new PropsVo(), RoleEquipManager.getInstance().getEquipByPos(1001, pos), state, {
    bagType: BagType.MASTER_VIEW,
  });
/**
 * Takes `htmlText` so that a pattern can also check colours. Labels are joined by newlines, which
 * lets `^` with the `m` flag match at the start of a label.
 */
const markupOf = (root: Box) =>
  shownIn(root, Label)
    .map(({ htmlText }) => htmlText)
    .join('\n');
/**
 * Tests pick from this list by position: on the card of a worn item, 1 takes it off and 2 leads to
 * the forge.
 */
const menuOf = (card: Box) => shownIn(card, SimpleButton).filter(({ source }) => source.startsWith('tipsSkin'));

async function settle(shot?: string): Promise<void> {
  // Loading has to finish first; then the clock is moved by hand, so that timed movements are over
  // before a position is read or a further tap is made.
  await resources.idle();
  clock.advance(400);
  if (shot) await screenshot(`tips-${shot}`);
}

/** Opens an item's card as a player does. */
function tapCell(shown: PropsVo): void {
  // The cell is there just to receive the tap and goes at once, so that it neither covers the card
  // nor turns up in later searches of the stage.
  const cell = LayerManager.subPopLayer.add(new PropsGrid());
  cell.setDataByPropVo(shown);
  tap(cell);
  cell.removeFromParent();
}

test('a worn weapon: the card grows with the details up to its cap, scrolls, and takes the item off', async () => {
  await enterWorld('rich');
  const card = EquipTips.getInstance();
  // Yields holes 1, 2 and 3, the middle one with `stoneTid` 0 between two real stones.
  const gemInfoList = [120103, 0, 120405].map((stoneTid, index) => ({ holeId: index + 1, stoneTid }));
  const weapon = fromSlot(1, { step: 3, gemInfoList, washList: [new AttVo(UpdateAttrConst.FORCE, 35)] });
  tapCell(weapon);
  expect(textsOf(card)).toEqual(expect.arrayContaining([weapon.name + text(19, 3), text(398), text(16)]));
  // Text 242 belongs to the pane in the bag, where the next test waits for it.
  expect(textsOf(card)).not.toContain(text(242));
  expect(card.height).toBeLessThan(EquipTips.MAX_HEIGHT);
  // Some details arrive after the card has opened. The height is therefore checked twice: below
  // the cap before text 17 is there, and exactly at the cap afterwards.
  await until(() => textsOf(card).includes(text(17)));
  await settle('equip');
  expect(card.height).toBe(EquipTips.MAX_HEIGHT);
  const [scroller] = shownIn(card, Scroller);
  drag(scroller, 0, -400, { holdMs: 300 });
  await settle('equip-end');
  expect(scroller.scrollV).toBeGreaterThan(0);

  tap(menuOf(card)[2]);
  await settle();
  expect([card.onStage, singleton(BuildPanel).isPop]).toEqual([false, true]);
  singleton(BuildPanel).close();
  tapCell(weapon);
  // The card reuses the scroller that was dragged down above, so this proves that opening it again
  // returns to the top.
  expect(scroller.scrollV).toBe(0);
  tap(menuOf(card)[1]);
  // The slot empties some time after the tap, so the test waits for the manager's data to change.
  await until(() => !RoleEquipManager.getInstance().getEquipByPos(1001, 1));
});

test('the cards of a mount and of god gear, and the pane in the bag', async () => {
  await enterWorld('rich');
  const cards = [
    ['horse', HorseTips, fromSlot(5, { tid: 160003, step: 2 })],
    ['godEquip', GodEquipTips, item(170002, { step: 1 })],
    ['godCloth', GodClothTips, item(180002)],
  ] as const;
  for (const [name, kind, shown] of cards) {
    const card = kind.getInstance();
    tapCell(shown);
    // A line with force or life and a digit shows that the attribute values have been filled in.
    await until(() => textsOf(card).some((line) => /^(武力|生命)：\d/.test(line)));
    await settle(name);
    if (shown.isHorse) {
      // Takes the larger of the two distances, so the button's centre may be off by at most 2
      // pixels on either axis.
      const { x, y } = menuOf(card)[2].getStageRect().center;
      expect(Math.max(Math.abs(x - 1057.5), Math.abs(y - 618))).toBeLessThanOrEqual(2);
      drag(shownIn(card, Scroller)[0], 0, -400, { holdMs: 300 });
      await settle('horse-end');
    }
    // A tap in the corner of the stage, outside the card, has to close it.
    tap({ x: 5, y: 5 });
    await settle();
    expect(card.onStage).toBe(false);
  }

  GameDispatcher.getInstance().emit(EventName.OPEN_BAG_PANEL, { page: BagTabType.EQUIP });
  await until(() => shownIn(stage, BagEquipDetailsView).length > 0);
  const [pane] = shownIn(stage, BagEquipDetailsView);
  // Waits for the pane's own first content and for the end of the bag's tidying before other items
  // are put into the pane by hand.
  await until(() => textsOf(pane).includes(text(242)) && !BagManager.getInstance().isSendTidy);
  for (const tid of [154001, 180002, 160003]) {
    // If the bag lacks the piece, an item with tid 0 goes in instead of undefined.
    pane.setData(BagManager.getInstance().getPropsVoByTid(tid) ?? item(0));
    await until(() => textsOf(pane).includes(text(242)));
    await settle(`pane-${tid}`);
    expect(pane.useButton.hasBubble).toBe(tid === 180002);
    if (tid === 154001) expect(textsOf(pane)).toEqual(expect.arrayContaining(['武力：104', '命中：2.6%']));
  }
});

// Each row gives a piece, its state, markup that must appear and markup that must not. The colour
// #535862 marks a level not yet reached: a mount at step 2 has level 2 uncoloured with level 3 in
// grey below it, gear at step 0 has just level 1 in grey, and gear at its last step has no grey at
// all.
test.each<[string, number, Partial<PropsVo>, shown: RegExp, absent: RegExp]>([
  ['an unworn piece', 154001, {}, /#f12b2b'>（0\/4）/, /#05df38'>青鋒劍/],
  ['a sub-general’s piece in the bag', 190003, {}, /專屬：.*柳含煙/, /已激活/],
  ['a mount at step 2', 160003, { step: 2 }, /^2星.*\n<font color='#535862'>3星[^<]*5%</m, /#535862'>2星/],
  ['god gear at step 0', 170001, {}, /#535862'>1階/, /2階/],
  ['god gear in between', 170001, { step: 2 }, /^2階.*\n<font color='#535862'>3階/m, /1階/],
  ['god gear at its last step', 170001, { step: 3 }, /^3階/m, /#535862/],
])('the pane describes %s', async (_name, tid, state, shown, absent) => {
  await loadSampleContent();
  const pane = stage.addChild(new BagEquipDetailsView());
  pane.setData(item(tid, state));
  expect(markupOf(pane)).toMatch(shown);
  expect(markupOf(pane)).not.toMatch(absent);
});

test('what the tables lack is left out', async () => {
  await loadSampleContent();
  // Points the dagger at suit 99 and exclusive 99, for which the tables have no record. The exact
  // list below proves that the card then keeps its name and one more line, with no empty headings.
  EquipSuitManager.getInstance().parseConfigData({ 190001: { suit_id: 99, exclusive_id: 99 } });
  EquipTips.showTip(item(190001));
  expect(textsOf(EquipTips.getInstance())).toEqual(['護衛短劍', `${text(20)}${text(101272)}`]);
  // Skill 999 is unknown, so three listed skills give two grids.
  const subGeneral = Object.assign(new SubMasterVo(), { tid: 3001, skillList: [101, 999, 103] });
  SubMasterTips.showTip(subGeneral);
  expect(shownIn(stage, SubMasterTipsSkillGrid)).toHaveLength(2);
  // An unknown skill must not open a bubble at all.
  SkillTips.show(999_999, 0, 0);
  expect(SkillTips.getInstance().onStage).toBe(false);
});

test('a tutorial is led through the forge button', async () => {
  await enterWorld('rich');
  // Puts the guide straight at step 10 of this tutorial, without playing the steps before it.
  const guide = Object.assign(GuideManager.getInstance(), {
    specialGuideId: GuideConst.GUIDE_HUAXIONG_EQUIP,
    specialIndex: 10,
  });
  const raised = recordEvents([EventName.SHOW_GUIDE, EventName.OPEN_BUILD]);
  EquipTips.showTip(fromSlot(1));
  await settle();
  clock.advance(1000);
  const [, unload, build] = menuOf(EquipTips.getInstance());
  // The button that takes the weapon off is tapped first. The forge button must still be there and
  // answer afterwards, so the wrong tap may not close the card.
  tap(unload);
  tap(build);
  await settle();
  // The forge's page takes the next step while it opens.
  expect(raised).toEqual([EventName.SHOW_GUIDE, EventName.SHOW_GUIDE, EventName.OPEN_BUILD]);
  // Step 10 has become 12: two steps were taken, and the card closed on the way to the forge.
  expect([guide.specialIndex, EquipTips.getInstance().onStage]).toEqual([12, false]);
});

test('an item’s card leads to what it stands for and to where it is found', async () => {
  await enterWorld('rich');
  const card = PropsTips.getInstance();
  tapCell(item(260002));
  await settle('props');
  tap(buttonLabelled(card, text(101601)));
  await settle();
  expect([card.onStage, HorseTips.getInstance().onStage]).toEqual([false, true]);
  HorseTips.getInstance().close();

  // Fourteen ways in all: one with code -1, one with 1001 and twelve with 1002, enough to bring
  // the card to the height of 630 checked below.
  const ways = [-1, 1001, ...Array(12).fill(1002)].map((code) => new PropsGetVo(code, `to ${code}`));
  vi.spyOn(PropsManager.getInstance(), 'getPropsGetLinkVoByTid').mockReturnValue(ways);
  // The stub records where a way would lead without opening anything, so that the card alone is
  // tested.
  const open = vi.spyOn(OpenLinkUtil, 'open').mockImplementation(() => {});
  const raised = recordEvents([EventName.OPEN_PROPS_TIPS_LINK]);
  // With false as the second argument the card shows no buttons, though the same item opened from
  // a cell shows its ways.
  PropsTips.showTip(item(110018), false);
  expect(shownIn(card, SimpleButton)).toEqual([]);
  card.close();
  tapCell(item(110018));
  await settle('ways');
  expect(card.height).toBe(630);
  tap(buttonLabelled(card, 'to -1'));
  tap(buttonLabelled(card, 'to 1001'));
  // The tap on code -1 leads nowhere and leaves the card open for the next tap. Code 1001 is
  // passed on together with the item's tid, closes the card and raises the event once.
  expect(open.mock.calls).toEqual([[1001, { tid: 110018 }]]);
  expect([card.onStage, raised.length]).toEqual([false, 1]);
});

test('a sub-general’s card explains skills, follows his equipment and dismisses him', async () => {
  await enterWorld('rich');
  const roster = SubMasterManager.getInstance();
  const card = SubMasterTips.getInstance();
  const carried = roster.getVoByMasterId(1001) ?? new SubMasterVo();
  ItemTips.open('subMaster', carried, 3);
  await until(() => menuOf(card).length === 3);
  await settle('subMaster');
  tap(shownIn(card, SubMasterTipsSkillGrid)[2]);
  await settle('subSkill');
  expect(SubMasterSkillTips.getInstance().onStage).toBe(true);
  SubMasterSkillTips.close();
  await settle();

  drag(shownIn(card, Scroller)[0], 0, -200, { holdMs: 300 });
  await settle('subMaster-end');
  // Keeps the slots that hold a piece and takes the first; it has to be a filled one, because its
  // piece is taken off below.
  const [slot] = shownIn(card, SubMasterTipsEquipGrid).filter(({ data }) => data);
  const store = SubRoleEquipManager.getInstance();
  // Turns a request to unload straight into the update message that removes the piece from the
  // store. The listener must be in place before the tap. As all this happens within the tap, the
  // plus sign can be checked on the very next line.
  const takeOff = ({ roleId, equipId }: { roleId: number; equipId: number }) =>
    store.parseRoleEquipUpdateMsg(M_SUB_GENERAL_EQUIP_UPDATE.of({ subGeneralId: roleId, delList: [equipId] }));
  store.addEventListener(SubRoleEquipManager.REQ_UNLOAD_EQUIP, ({ data }) => takeOff(data), store);
  tap(slot);
  tap(menuOf(EquipTips.getInstance())[1]);
  expect(shownIn(slot, AddSign)).toHaveLength(1);
  await settle();
  // The slot is empty now, so the same tap that opened the piece's card before must ask for a
  // choice, with the wearer's id and the slot's own type.
  const choose = vi.spyOn(OpenLinkUtil, 'openByEvent').mockReturnValue();
  tap(slot);
  expect(choose.mock.calls).toEqual([
    [EventName.OPEN_MASTER_EQUIP_PANEL, { masterId: carried.id, equipType: slot.equipType }],
  ]);
  // Dismissing closes the card at once, while the roster follows later, hence the wait.
  tap(menuOf(card)[1]);
  expect(card.onStage).toBe(false);
  await until(() => !roster.getVoByMasterId(1001));
});

test('a light record shows nothing of the one before, until its own answer comes', async () => {
  await loadSampleContent();
  const card = SubMasterTips.getInstance();
  const others = OtherPlayerManager.getInstance();
  const info = { id: 7, tid: 3001, level: 12 };
  const raised = recordEvents([EventName.REQ_OTHER_SUB_MASTER_DETAIL]);
  // A full record goes first, so that the card has texts which the light record must clear away.
  SubMasterTips.showTip(SubMasterManager.getInstance().getSubMasterConfigVo(3002));
  expect(textsOf(card)).toContain('柳含煙');
  SubMasterTips.showTip(new SubMasterVo().parsePreData(SubGeneralPreInfoSocketVo.of(info), false), 3);
  // This answer has the same id 7 but belongs to the player's own roster. The card waits for
  // another player's sub-general and must stay empty; the single recorded event is its request for
  // that detail.
  SubMasterManager.getInstance().setDetail(
    new SubMasterVo().parseData(SubGeneralInfoSocketVo.of({ id: 7, tid: 3002 })),
  );
  expect([textsOf(card), raised.length]).toEqual([[], 1]);
  // The stub has to stand before the event is raised, because the event carries just the id and
  // the card fetches the record from the manager.
  vi.spyOn(others, 'getSubMasterVoById').mockReturnValue(
    new SubMasterVo().parseData(SubGeneralInfoSocketVo.of(info), false),
  );
  others.emit(OtherPlayerManager.UPDATE_OTHER_PALYER_SUB_MASTER, { id: 7 });
  expect(textsOf(card)).toContain('韓鐵衣+12');
  // The sub-general of another player offers no actions, although his record is complete.
  expect(menuOf(card)).toEqual([]);
});

test('skill bubbles name the cost or the condition, and stay on the stage', async () => {
  await loadSampleContent();
  SkillTips.show(5401, 1270, 300);
  await settle('skill');
  // Asked for at 1270, the bubble is pushed back to 903, which is 377 pixels short of 1280, so
  // that it does not run over the right edge.
  expect(SkillTips.getInstance().x).toBe(1280 - 377);
  const template = Object.assign(new SubMasterVo(), { tid: 3001 });
  // Every call shows the one shared bubble again and reads its labels, so its lines have to be
  // those of the latest skill.
  const linesOf = (skillId: number) => {
    SubMasterSkillTips.show(skillId, template, 0, 0);
    return textsOf(SubMasterSkillTips.getInstance());
  };
  expect(linesOf(102)).toHaveLength(3);
  expect(linesOf(101)).toEqual([expect.stringContaining(text(399)), expect.any(String)]);
});

test('over the panel of rewards only a mount keeps its detail button', async () => {
  await enterWorld('rich');
  // The same two items are shown before and after the panel of rewards opens, so a difference in
  // the answers can come from that panel alone.
  const [gift, mountDebris] = [200101, 260002];
  const hasButton = (tid: number) => {
    PropsTips.showTip(item(tid));
    return shownIn(PropsTips.getInstance(), SimpleButton).some(({ source }) => source.includes('btn_20'));
  };
  expect([gift, mountDebris].map(hasButton)).toEqual([true, true]);
  ShowRewardPropPanel.showByTids([gift]);
  expect([gift, mountDebris].map(hasButton)).toEqual([false, true]);
});

test('no card leaves anything running', async () => {
  await loadSampleContent();
  const template = Object.assign(new SubMasterVo(), { tid: 3001 });
  const pane = new BagEquipDetailsView();
  // Pairs each view with a function that opens it, so that nothing opens before its own round. The
  // bag's pane is no singleton and is put on the stage by its opener.
  const openers: [Box, () => void][] = [
    [EquipTips.getInstance(), () => EquipTips.showTip(item(156001, { bagType: BagType.MASTER_VIEW }))],
    [HorseTips.getInstance(), () => HorseTips.showTip(item(160003))],
    [GodEquipTips.getInstance(), () => GodEquipTips.showTip(item(170002))],
    [GodClothTips.getInstance(), () => GodClothTips.showTip(item(180002))],
    [PropsTips.getInstance(), () => PropsTips.showTip(item(260002))],
    [SubMasterTips.getInstance(), () => SubMasterTips.showTip(template)],
    [SkillTips.getInstance(), () => SkillTips.show(5401, 0, 0)],
    [SubMasterSkillTips.getInstance(), () => SubMasterSkillTips.show(101, template, 0, 0)],
    [pane, () => stage.addChild(pane).setData(item(156001))],
  ];
  for (const [view, open] of openers) {
    await expectNoLeftovers(() => {
      open();
      return view;
    });
  }
});
