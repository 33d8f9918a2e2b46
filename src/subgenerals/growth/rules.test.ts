/*
 * Checks the rules of growth on sample content that is loaded before each test: how many pills and
 * books a sub-general may take, which skills he can raise, whom he may consume, when the selection
 * moves, and when his dot is lit. The helper sub builds most records directly, while the bag, the
 * roster and the worn equipment are placed in shared managers. That state must therefore be set up
 * before a manager is asked.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { SlicedScan } from '#core/lib/SlicedScan';
import { clock } from '#engine';
import { PropsConst } from '#items/PropsConst';
import { PropsManager } from '#items/PropsManager';
import { MasterType, SubGeneralInfoSocketVo } from '#protocol';
import { fillBag } from '#testing/bag';
import { loadSampleContent } from '#testing/game';
import { recordEvents } from '#testing/watch';
import { SubMasterFlagManager } from '../equipment/SubMasterFlagManager';
import { SubRoleEquipManager } from '../equipment/SubRoleEquipManager';
import { SubBuildManager } from '../forge/SubBuildManager';
import { SubMasterManager } from '../roster/SubMasterManager';
import { SubMasterVo } from '../roster/SubMasterVo';
import { SubMasterAwakenConsumeVo } from './SubMasterAwakenConsumeVo';
import { SubMasterAwakenManager } from './SubMasterAwakenManager';
import { SubMasterSkillManager } from './SubMasterSkillManager';
import { SubMasterUpManager } from './SubMasterUpManager';

const { SUB_MASTER_EXP_DAN: PILL, SUB_MASTER_SKILL_BOOK: BOOK } = PropsConst;
const SEAL = 130005;
const [VIOLET, SAGE, COMMANDER] = [3001, 3002, 3003];
const [DAGGER, LONG_SWORD] = [190001, 190005];

const roster = () => SubMasterManager.getInstance();
const awakening = () => SubMasterAwakenManager.getInstance();
/**
 * The defaults give a complete record at level 1 of 20. The given state is applied last and
 * overrides them, so a case names just what matters to it.
 */
const sub = (id: number, tid: number, state: Partial<SubMasterVo> = {}) =>
  Object.assign(new SubMasterVo(), { id, tid, isPreData: false, level: 1, maxLvllimit: 20, ...state });
/**
 * Writes into the shared config of the item. For a tid without config the worth lands in a
 * throwaway object and changes nothing.
 */
const setWorth = (tid: number, worth: number) =>
  Object.assign(PropsManager.getInstance().getPropConfigData(tid) ?? {}, { effectList: [worth] });

beforeEach(loadSampleContent);

// With 50 of 150 experience, four pills of 30 give 120 for the missing 100. The surplus of 20
// counts as waste at level 19 of 20, where just one level is left, but not at level 5. Four pills
// of 25 fit exactly, two of 30 fall short and waste nothing, and a pill worth 0 must give a count
// of 0.
test.each([
  { worth: 30, held: 10, level: 5, count: 4, isWasteful: false },
  { worth: 30, held: 2, level: 19, count: 2, isWasteful: false },
  { worth: 30, held: 10, level: 19, count: 4, isWasteful: true },
  { worth: 25, held: 10, level: 19, count: 4, isWasteful: false },
  { worth: 30, held: 0, level: 5, count: 0, isWasteful: false },
  { worth: 0, held: 10, level: 5, count: 0, isWasteful: false },
])('100 missing at level $level of 20, $held pills of $worth: $count', ({ worth, held, level, ...choice }) => {
  setWorth(PILL, worth);
  fillBag(held > 0 ? [{ id: 1, tid: PILL, count: held }] : []);
  expect(SubMasterUpManager.getInstance().choosePills(sub(1, SAGE, { level, exp: 50, maxExp: 150 }))).toEqual(choice);
});

// The expected figures fit a room of 100 - 60 - 10 less the unspent points, with books rounded up.
// 20 unspent leave 10, which takes three books of 4; 29 leave 1, which still takes one book; 30
// and 45 leave none. A book worth 0 is never usable.
test.each([
  { unspent: 20, worth: 4, books: 3 },
  { unspent: 29, worth: 4, books: 1 },
  { unspent: 30, worth: 4, books: 0 },
  { unspent: 45, worth: 4, books: 0 },
  { unspent: 20, worth: 0, books: 0 },
])('limit 100, 60 spent, 10 from awakening, $unspent held: $books books of $worth', ({ unspent, worth, books }) => {
  setWorth(BOOK, worth);
  fillBag([{ id: 1, tid: BOOK }]);
  const subGeneral = sub(1, SAGE, { maxSkillPoint: 100, useSkillPoint: 60, awakenLv: 2, skillPoint: unspent });
  const skills = SubMasterSkillManager.getInstance();
  expect([skills.getUseBookNum(subGeneral, BOOK), skills.canUseBook(subGeneral)]).toEqual([books, books > 0]);
});

// The first case shows that skillList holds skills not yet learned: with none in the message, 101
// can still be raised. With 101 at level 2, the third point is what adds 103. Two skills at level
// 10 and a single point leave nothing to raise.
test.each<[levels: Record<number, number>, points: number, raisable: number[]]>([
  [{}, 9, [101]],
  [{ 101: 2 }, 2, [101, 102]],
  [{ 101: 2 }, 3, [101, 102, 103]],
  [{ 101: 10, 102: 10 }, 1, []],
])('with the skills %j and %i points, %j can be raised', (levels, skillPoint, raisable) => {
  const skillList = Object.entries(levels).map(([id, level]) => ({ skillId: Number(id), level }));
  const subGeneral = new SubMasterVo().parseData(SubGeneralInfoSocketVo.of({ tid: VIOLET, skillPoint, skillList }));
  const skills = SubMasterSkillManager.getInstance();
  expect(subGeneral.skillList.filter((id) => skills.canRaise(subGeneral, id))).toEqual(raisable);
  expect(skills.checkCanSkillUp(subGeneral)).toBe(raisable.length > 0);
});

// An entry starts with the template, the kind and the stars. 0 leaves template and kind open, but
// 0 stars means exactly none, so 6 and 7 are missing from the first list. Those who follow a
// general come last and higher levels come later, hence 4, 5, 3, 2. Sub-general 8, of another
// quality, appears only when his template is named.
test.each<[asked: string, entry: number[], ids: number[]]>([
  ['anybody of his quality', [0, 0, 0, 1], [4, 5, 3, 2]],
  ['a commander', [0, MasterType.COMMANDER, 0, 1], [5]],
  ['his own template', [SAGE, 0, 0, 1], [4, 3, 2]],
  ['exactly one star', [0, 0, 1, 1], [6]],
  ['a template of another quality', [VIOLET, 0, 0, 1], [8]],
])('the candidates for %s', (_asked, entry, ids) => {
  roster().setRoster([
    sub(1, SAGE),
    sub(2, SAGE, { generald: 1001 }),
    sub(3, SAGE, { level: 9 }),
    sub(4, SAGE),
    sub(5, COMMANDER),
    sub(6, SAGE, { awakenLv: 1 }),
    sub(7, SAGE, { awakenLv: 2 }),
    sub(8, VIOLET),
  ]);
  // Sub-general 1 is the one to awaken, so he may not appear among his own candidates.
  roster().subRoleSelId = 1;
  const candidates = awakening().getCandidates(new SubMasterAwakenConsumeVo(SAGE, 1, entry));
  expect(candidates.map(({ id }) => id)).toEqual(ids);
});

test('two requirements take two sub-generals, whose ids go out by requirement', () => {
  const grown = sub(1, SAGE, { awakenLv: 2 });
  const [anybody, named] = awakening().getNextAwakenBaseVo(grown)?.consumeList ?? [];
  fillBag([{ id: 1, tid: SEAL, count: 6 }]);
  roster().setRoster([grown, sub(2, SAGE)]);
  roster().subRoleSelId = 1;
  // Sub-general 2 fits both requirements but can be given up only once. One requirement can thus
  // be filled while the awakening as a whole is impossible, until 3 joins the roster.
  expect([awakening().canSelFlag(anybody), awakening().checkCanAwaken(grown)]).toEqual([true, false]);
  roster().updateRoster([sub(3, COMMANDER)], []);
  expect(awakening().checkCanAwaken(grown)).toBe(true);

  // Names the requirement that the following addSelect fills, so it has to be set again before the
  // second choice.
  awakening().cusConsumeVo = named;
  awakening().addSelect(2);
  expect(awakening().getCandidates(anybody)).toMatchObject([{ id: 3 }]);
  awakening().cusConsumeVo = anybody;
  awakening().addSelect(3);
  // The ids follow the order of the requirements, not that of the choices: 2 was chosen first but
  // belongs to the second requirement.
  expect(awakening().getSelectIds()).toEqual([3, 2]);
  // One seal fewer than the six before is too few, even with both sub-generals still chosen.
  fillBag([{ id: 1, tid: SEAL, count: 5 }]);
  expect(awakening().checkCanAwaken(grown)).toBe(false);
});

test('the selection changes when the chosen general gets another sub-general, and only then', () => {
  roster().setRoster([sub(1, SAGE, { generald: 1001 }), sub(2, SAGE)]);
  roster().roleSelId = 1001;
  // Recording starts after the general is chosen, so an event caused by that step is not counted.
  const changes = recordEvents([SubMasterManager.SELECTE_CHANGE], roster());
  roster().updateRoster([sub(1, SAGE, { generald: 1001, level: 2 })], []);
  expect(changes).toHaveLength(0);
  // Both records change in one update, and it must give a single event, with 2 as the new
  // selection.
  roster().updateRoster([sub(1, SAGE), sub(2, SAGE, { generald: 1001 })], []);
  expect([changes.length, roster().selSubMasterVo?.id]).toEqual([1, 2]);
});

// Pills and books light the dot of an orange sub-general but not of a violet one, and pills stop
// counting at level 20 of 20. A better piece lights it for violet even when it is above his level,
// an equal piece does not, and blue stays dark despite a free slot.
test.each<[who: string, tid: number, Partial<SubMasterVo>, worn: number[], bag: number[], hasDot: boolean]>([
  ['blue, with a free slot', VIOLET, { color: 3 }, [], [DAGGER], false],
  ['violet, with a piece above his level', VIOLET, {}, [], [LONG_SWORD], true],
  ['violet, with pills and books', VIOLET, {}, [], [PILL, BOOK], false],
  ['orange, with pills', SAGE, {}, [], [PILL], true],
  ['orange at his limit, with pills', SAGE, { level: 20 }, [], [PILL], false],
  ['orange, with books', SAGE, {}, [], [BOOK], true],
  ['with an equal piece in the bag', VIOLET, {}, [LONG_SWORD], [LONG_SWORD], false],
])('the dot of one who is %s', (_who, tid, state, worn, bag, hasDot) => {
  // Held at false so that the forge cannot light the dot and blur what the case tests.
  vi.spyOn(SubBuildManager.getInstance(), 'checkEquipFlag').mockReturnValue(false);
  const equipList = worn.map((itemTid) => ({ id: 9, tid: itemTid, generalId: 1 }));
  SubRoleEquipManager.getInstance().parseRoleEquipInitMsg([SubGeneralInfoSocketVo.of({ equipList })]);
  fillBag(bag.map((itemTid, index) => ({ id: index + 1, tid: itemTid })));
  expect(SubMasterFlagManager.getInstance().checkSubRoleFlag(sub(1, tid, state))).toBe(hasDot);
});

test('the scan goes from the end of the roster, and pauses when a slice is full', () => {
  const flags = SubMasterFlagManager.getInstance();
  const flagged = () => [1, 2, 3].map((id) => flags.getFlagValue(id));
  roster().setRoster([1, 2, 3].map((id) => sub(id, SAGE)));
  // The first check uses up a whole slice by moving the clock, and the later ones take no time.
  // The scan therefore stops after 3, the last in the roster, and handles 2 and 1 once the pause
  // is over.
  vi.spyOn(flags, 'checkSubRoleFlag')
    .mockImplementation(() => true)
    .mockImplementationOnce(() => {
      clock.advance(SlicedScan.SLICE_MS);
      return true;
    });
  clock.advance(0);
  flags.setAllSubRoleFlag(true);
  expect(flagged()).toEqual([0, 0, 1]);
  clock.advance(SlicedScan.PAUSE_MS);
  expect(flagged()).toEqual([1, 1, 1]);
});
