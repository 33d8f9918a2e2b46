/*
 * Plays through the information tab in a running game: levelling, pills, gear slots and the panel
 * of exclusive gear. Each test starts from a freshly entered HUD, opens a general and works by
 * taps at stage positions, by bus events or by both. The helpers `general` and `fillBag` also let
 * a test set records and bag directly, which the test of the limits relies on to reach each case
 * with exact numbers.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Box, clock, stage } from '#engine';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { fillBag } from '#testing/bag';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { firstShown, general, openGeneralPanel } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { Effect } from '#ui/effect/Effect';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { Label } from '#ui/widgets/Label';
import { MasterManager } from '../../data/MasterManager';
import { MasterGodEquipGrid } from '../../shared/MasterGodEquipGrid';
import { MasterPillButton } from '../../shared/MasterPillButton';
import { MasterSkillGrid } from '../../shared/MasterSkillGrid';
import { MasterEquipItem } from '../equip/MasterEquipItem';
import { MasterEquipSubView } from '../equip/MasterEquipSubView';
import { MasterExclusiveItem } from '../equip/MasterExclusiveItem';
import { MasterExclusivePanel } from '../equip/MasterExclusivePanel';
import { MasterLvlUpItem } from './MasterLvlUpItem';
import { MasterLvlUpSubView } from './MasterLvlUpSubView';

const LEVEL_UP = { x: 983, y: 127 };
const FIRST_USE = { x: 950, y: 261 };
const WEAPON_SLOT = { x: 548, y: 445 };
const FIRST_PICK = { x: 567, y: 195 };
/** Gives 500 experience. */
const WINE = 110001;
const text = LanguageUtil.getLanguage;
const bus = GameDispatcher.getInstance;
/**
 * Counts the flash effects on stage by the id that `MasterLevelBar` uses for a rise in level.
 */
const levelFlashes = () => shownIn(stage, Box).filter((box) => box instanceof Effect && box.effectId === 10032).length;

beforeEach(async () => {
  await enterHud();
});

async function open(masterId: number) {
  const panel = openGeneralPanel({ masterId });
  await settle();
  return panel;
}

test('items level a general, which flashes the bar and opens a skill; a look at a higher general does not flash', async () => {
  const panel = await open(1009);
  // Skill cells that name level 10 as their condition. It is a function, so it can be read again
  // after the rise.
  const locks = () =>
    shownIn(panel, MasterSkillGrid)
      .flatMap(textsOf)
      .filter((it) => it === `10${text(101194)}`);
  expect(locks()).toHaveLength(1);
  tap(LEVEL_UP);
  await settle();
  await screenshot('general-level-up');
  const experience = shownIn(panel, Label).find((label) => label.text === `0/${general(1009).maxExp}`);
  // The experience text must end above the level-up view, so the player can watch it while using
  // items.
  expect(experience?.getStageRect().bottom).toBeLessThan(firstShown(MasterLvlUpSubView).localToStage(0, 0).y);
  tap(shownIn(panel, MasterLvlUpItem)[2].useButton);
  await until(() => general(1009).level >= 10);
  // One flash for the whole rise, and no skill still waits for level 10.
  expect([levelFlashes(), locks()]).toEqual([1, []]);
  // Lets the first flash run out, so the count of 0 below speaks only of the other general.
  await settle(2000);
  // A tap beside the list, which removes the view.
  tap({ x: 400, y: 600 });
  expect(shownIn(panel, MasterLvlUpSubView)).toEqual([]);
  panel.setType(0, 0, 1001);
  expect(levelFlashes()).toBe(0);
});

test('a press uses what fills the level or all that is held, and refuses or asks at the limits', async () => {
  const used: number[] = [];
  // Collects the amounts that would be sent, which is what each press is judged by.
  bus().addEventListener(EventName.USE_PROP_BY_TID, ({ data }) => used.push(data.count));
  await open(1009);
  const press = (held: number, state: object) => {
    // A general far from every limit; each case overrides just the fields it is about.
    const start = { level: 8, exp: 0, maxExp: 1250, maxLvllimit: 50, lvlUpLimit: 0, awakenLv: 0 };
    Object.assign(general(1009), start, state);
    fillBag([{ id: 1, tid: WINE, count: held }]);
    // Shows the view again, so that its rows are built from the bag just filled.
    bus().emit(EventName.OPEN_MASTER_LVLUP_PANEL);
    tap(FIRST_USE);
    // Returns the amounts and empties the list, so each press sees only its own.
    return used.splice(0);
  };
  // 1250 missing at 500 each is 2.5, so three of the five are used.
  expect(press(5, {})).toEqual([3]);
  // Two do not fill the level, so all that are held go in.
  expect(press(2, {})).toEqual([2]);
  // The last level before the limit, but 2 * 500 meets the 1000 exactly: nothing is lost and no
  // question comes.
  expect(press(5, { maxLvllimit: 9, maxExp: 1000 })).toEqual([2]);
  // Already at the level limit, so it is refused.
  expect(press(5, { maxLvllimit: 8 })).toEqual([]);
  // Awakening level 0 is below the required 2, which is refused before the other checks.
  expect(press(5, { lvlUpLimit: 2 })).toEqual([]);
  clock.advance(400);
  expect(textsOf()).toEqual(expect.arrayContaining([text(101193), `${text(101191)}2${text(101192)}`]));
  // Three items give 1500 for the 1250 missing before the last level, so the player is asked and
  // nothing is sent yet.
  expect(press(5, { maxLvllimit: 9 })).toEqual([]);
  const agree = () => {
    tap(buttonLabelled(Alert.getInstance(), text(62)));
    return used.splice(0);
  };
  expect(agree()).toEqual([3]);
  // Earlier presses are answered while the question stands.
  expect(press(5, { maxLvllimit: 9 })).toEqual([]);
  // Now 250 are missing, so one item is enough although three were needed when the question was
  // put.
  general(1009).exp = 1000;
  expect(agree()).toEqual([1]);
  expect(press(5, { maxLvllimit: 9 })).toEqual([]);
  // The bag is emptied while the question stands; agreeing must then send nothing.
  fillBag([]);
  expect(agree()).toEqual([]);
});

test('without experience items the level-up view lists where to get them', async () => {
  const panel = await open(1010);
  await screenshot('general-info-2');
  // The bag is empty before the view opens, so `setData` finds no item and turns to the links.
  fillBag([]);
  tap(LEVEL_UP);
  await settle();
  await screenshot('general-level-up-empty');
  expect(textsOf(panel)).toEqual(expect.arrayContaining([text(441), text(589)]));
});

test('a pill raises the count and tells its gains; at the cap it is refused', async () => {
  const pill = firstShown(MasterPillButton, await open(1010));
  tap(pill.button);
  await until(() => textsOf(pill)[0].startsWith('(25/'));
  clock.advance(600);
  // One text with the general's name is not enough; the message about the gains has to add
  // another.
  expect(textsOf().filter((it) => it.includes(general(1010).name)).length).toBeGreaterThan(1);
  await open(1001);
  // `pill` was found under the general opened before: the panel is expected to keep its button for
  // the next one.
  tap(pill.button);
  expect(textsOf()).toContain(text(101514));
});

test('only the first locked slot of god equipment says what opens it', async () => {
  const slots = shownIn(await open(1007), MasterGodEquipGrid);
  const locked = slots.filter(({ isLock }) => isLock);
  expect(locked.length).toBeGreaterThan(1);
  // Expects one text for the first locked slot and none for the others, as in 1, 0, 0.
  expect(locked.map((slot) => textsOf(slot).length)).toEqual(locked.map((_, index) => Number(index === 0)));
  expect(locked.some(({ isAdd }) => isAdd)).toBe(false);
  // A locked slot ignores the tap, so no list of equipment may open.
  tap(locked[0]);
  expect(shownIn(stage, MasterEquipSubView)).toEqual([]);
});

test('an empty slot is filled from the bag, or with what another general wears', async () => {
  const weaponOf = (masterId: number) => RoleEquipManager.getInstance().getEquipByPos(masterId, 1);
  const panel = await open(1007);
  expect(panel.infoView?.gearSlots.getSlot(1)?.isAdd).toBe(true);
  tap(WEAPON_SLOT);
  const list = firstShown(MasterEquipSubView);
  await settle();
  await screenshot('general-pick-free');
  // Remembered before the tap, to be compared with what the slot holds afterwards.
  const picked = firstShown(MasterEquipItem).data.id;
  tap(FIRST_PICK);
  // Both must come true: the list has closed and the slot shows the very piece that was picked.
  await until(() => !list.isPop && panel.infoView?.gearSlots.getSlot(1)?.propVo?.id === picked);

  await open(1006);
  tap(WEAPON_SLOT);
  tap(buttonLabelled(list, '已穿戴'));
  await settle(3000);
  await screenshot('general-pick-worn');
  // The first row of the worn list, with the id of the general who wears the piece.
  const { id, generalId } = firstShown(MasterEquipItem).data;
  expect(textsOf(firstShown(MasterEquipItem)).join()).toContain(general(generalId).name);
  tap(FIRST_PICK);
  // The piece has to move: the new general wears it, the former wearer has nothing at that
  // position, and the list has closed.
  await until(() => weaponOf(1006)?.id === id && !weaponOf(generalId) && !list.isPop);
  await expectNoLeftovers(() => {
    tap({ x: 647, y: 445 });
    return list;
  });
});

test('the exclusive gear is that of the template, and worn is what this copy wears', async () => {
  // One entry per row, true where the row carries the text for gear that is not worn.
  const notWorn = () => shownIn(stage, MasterExclusiveItem).map((row) => textsOf(row).join().includes(text(399)));
  bus().emit(EventName.OPEN_EXCLUSIVE_PANEL, { generalId: 1004 });
  await settle();
  await screenshot('general-exclusive');
  const ofFirstCopy = notWorn();
  // At least one row is worn, or the comparison with the second copy would prove nothing.
  expect(ofFirstCopy).toContain(false);
  // Another general made from the same template, with an id of its own.
  const spare =
    MasterManager.getInstance()
      .getIdListByTid(1004)
      .find((id) => id !== 1004) ?? 0;
  await expectNoLeftovers(() => {
    bus().emit(EventName.OPEN_EXCLUSIVE_PANEL, { generalId: spare });
    // As many rows as before, since the template decides the list, but each one not worn.
    expect(notWorn()).toEqual(ofFirstCopy.map(() => true));
    return firstShown(MasterExclusivePanel);
  });
});
