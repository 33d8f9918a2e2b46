/*
 * Checks the rules of the general, skill, growth and formation data through the managers' public
 * methods. Plain rows go through the real table readers, so parsing, defaults and sorting are
 * tested along with the rules. The tables that several tests share are filled before each test,
 * and a test adds the ones that it alone needs. The roster is set with `own`, after which the
 * managers are asked and their answers compared, mostly in exact order.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { MapConst } from '#battle/MapConst';
import { RoleManager } from '#core/role/RoleManager';
import { RebirthManager } from '#economy/rebirth/RebirthManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import {
  AttrSocketVo,
  BagType,
  BattleMasterDataSocketVo,
  GeneralInfoSocketVo,
  M_GENERAL_REBORN_CANNOT_LIST,
  MasterUseCode,
} from '#protocol';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { AdviserManager } from './growth/AdviserManager';
import { MasterFetterManager } from './growth/MasterFetterManager';
import { MasterTuPoManager } from './growth/MasterTuPoManager';
import { UpQualityManager } from './growth/UpQualityManager';
import { MasterConst } from './MasterConst';
import { MasterFunType } from './MasterFunType';
import { MasterManager } from './MasterManager';
import { MasterVo } from './MasterVo';
import { SkillManager } from './skills/SkillManager';
import { SkillVo } from './skills/SkillVo';
import { tableReaders as read } from './tableReaders';
import { FormationManager } from './troops/FormationManager';
import { TroopManager } from './troops/TroopManager';

/**
 * Taken from the parameter of `of` itself, so fixtures follow the message when its fields change.
 */
type Info = Parameters<typeof GeneralInfoSocketVo.of<GeneralInfoSocketVo>>[0];

/**
 * The defaults come first, so a test that names `id` or `tid` overrides them.
 */
const info = (fields: Info) => GeneralInfoSocketVo.of({ id: 1, tid: 1, ...fields });
const attrs = (...pairs: number[][]) => pairs.map(([key, value]) => AttrSocketVo.of({ key, value }));
const pairs = (list: readonly { key: number; value: number }[]) => list.map(({ key, value }) => [key, value]);
const ids = (list: readonly { id: number }[] = []) => list.map(({ id }) => id);
const roster = () => MasterManager.getInstance();
/**
 * Replaces the whole roster, so a second call in a test leaves none of the earlier generals.
 */
const own = (...generals: Info[]) => roster().setFullRoster(generals.map(info));

// Steps are given with 2 before 1, so the tests also show that rows get sorted. Step 2 turns
// template 1 into template 4, which has no quality rows of its own, and skill 99 is in no table.
beforeEach(() => {
  // Before the tables that they refer to: the pack has no fixed order.
  read.general_evolution({
    1: {
      general_evolution: [
        { evolution: 2, evolution_id: 4, dex: ['<b>two</b>'] },
        { evolution: 1, evolution_id: 1, skill_id: [10, 99], dex: ['one'] },
      ],
    },
  });
  // The three slots of the first level ask for anyone, for type 2 with at least one star, and for
  // template 1.
  read.general_awake({
    1: {
      general_awake: [
        {
          awake: 1,
          dex: ['first'],
          awake_cost2: [
            [0, 0, 0, 1],
            [0, 2, 1, 1],
            [1, 0, 0, 1],
          ],
        },
        { awake: 2, skill_id: 10, dex: ['more'] },
      ],
    },
  });
  // Template 3 differs in colour, which keeps it out of the material lists of template 1. Troop 7
  // is what a general of template 1 falls back to when its record lists no troops.
  read.generals_list({
    1: { name: 'A', color: 5, masterType: 1, troop: 7 },
    2: { name: 'B', color: 5, masterType: 2 },
    3: { name: 'C', color: 4, masterType: 2 },
    4: { name: 'A+', color: 6, masterType: 1 },
  });
  read.skill({
    10: { dec: '<b>hit</b>', cd: 5, skill_lv: 2, damage_percent: 100, lv_damage_percent: 10, sub_skill: [11] },
    11: { damage_percent_2: 7, lv_damage_percent_2: 1, en_master_buff_before: [2], en_master_buff: [1] },
  });
  // Text 1027 heads the fetter lines, and 1085 the adviser lines.
  LanguageUtil.putLanguage({ 1027: 'L{0}:', 1085: 'A{0}:' });
});

describe('a general', () => {
  it('filled twice has only the second record, and wears items only when it is not the own', () => {
    const equipList = [{ id: 9, tid: 5 }];
    const troopList = [
      { pos: 0, id: 1, flagUse: 1 },
      { pos: 2, id: 3, flagUse: 1 },
    ];
    const general = MasterVo.fromData(info({ equipList, troopList, jbInfo: [{ jbId: 1 }] }), false);
    // Both troops are flagged as used and the second becomes the current one. Positions 0 and 2
    // are taken, so the next to learn is the gap at 1.
    expect(general).toMatchObject({ curTroopId: 3, nextTroopLearnPos: 1 });
    expect(general.equipList).toMatchObject([{ id: 9, isMySelf: false, bagType: BagType.NONE }]);
    // The second record has no troops and no fetters, so whatever the first one left must be
    // cleared, not merged. It is also read as the player's own general, whose items are not listed
    // here.
    general.setData(info({ equipList }));
    expect(general).toMatchObject({ curTroopId: 7, curTroopLearnVo: undefined, hasTroopList: [] });
    expect([general.equipList, general.fetterList]).toEqual([[], []]);
  });

  it('lists the step-up gains of the attributes that it has, and none at the last step', () => {
    const attrList = attrs([101, 500], [102, 50], [103, 0]);
    const general = MasterVo.fromData(info({ attrList, upgradeList: attrs([101, 9], [103, 1], [102, 2]) }));
    // Attribute 103 is held at 0, so its gain is left out. The order is that of the attributes,
    // not of the message, which had 101 first.
    expect(pairs(general.nextStepAttAddList).flat()).toEqual([102, 2, 101, 9]);
    general.setAttList(attrs([101, 509], [102, 52]));
    expect(pairs(general.curStepAttList).flat()).toEqual([102, 52, 101, 509]);
    // A gain of -1 stands for no further step and must not be listed as a loss.
    general.setNextStepAtt(attrs([101, -1]));
    expect(general.nextStepAttAddList).toEqual([]);
    general.setNextStepAtt([]);
    // After the -1 and then an empty list, the current values still show 101, the attribute named
    // last.
    expect(pairs(general.curStepAttList)).toEqual([[101, 509]]);
  });

  it('shows a name that a player wrote as text', () => {
    const general = Object.assign(MasterVo.fromData(info({ upgrade: 3 })), { name: '<b>&' });
    // The name is put into markup, so its own `<`, `>` and `&` have to be escaped, while the font
    // tag and the step `+3` are added around it.
    expect(general.fullName).toBe("<font color='#edac00'>&lt;b&gt;&amp;+3</font>");
  });

  it('takes troop, formation and attributes into battle', () => {
    const copy = new MasterVo();
    const slots = { troop: { id: 2 }, formation: { id: 3, train: 4 } };
    copy.setBattleData(
      BattleMasterDataSocketVo.of({ generalId: 8, tid: 2, isAlive: 1, attrList: attrs([107, 6]), ...slots }),
    );
    // The battle record carries no name; `B` comes from the table by template 2.
    expect(copy).toMatchObject({ id: 8, name: 'B', battleState: 1, curTroopId: 2, curFormationId: 3 });
    // The formation's `train` of 4 is read as its refine level, and an attribute that the record
    // lacks reads as 0.
    expect([copy.curFormationLearnVo?.refineLvl, copy.getAttValue(107), copy.getAttValue(101)]).toEqual([4, 6, 0]);
  });
});

it('grows a skill and its sub-skills with the level learned', () => {
  // The level is set before the base data, because the values are worked out from it.
  const skill = Object.assign(new SkillVo(), { hasStudyLv: 3 });
  skill.setBaseData(10);
  // Level 1 is the base, so level 3 adds two steps: 100 + 10 * 2 = 120.
  expect(skill).toMatchObject({ damage_percent: 120, cd: 5, lv: 0 });
  skill.hasStudyLv = 0;
  // A changed cooldown of 0 counts as set and replaces the 5 of the table, so it must not be
  // tested for truth.
  skill.changCd = 0;
  // Level 0 reads as the base of 100, not as one step below it.
  expect(skill).toMatchObject({ damage_percent: 100, cd: 0 });
  // The sub-skill keeps the level 3 of the time when the base data were set: 7 + 1 * 2 = 9. Its
  // two buff lists are joined, the one without `before` in front.
  expect(skill.subSkillVoList).toMatchObject([{ isSubSkill: true, damage_percent_2: 9, enemyMasterBuff: [1, 2] }]);
  // The shared table row must stay as it was, since other skills are built from it.
  expect(SkillManager.getInstance().getSkillConfigVo(10)).toMatchObject({ damage_percent: 100, cd: 5, lv: 2 });
});

it('orders the roster, and finds the strongest of a template in either form', () => {
  own({ id: 3, tid: 3, level: 90 }, { id: 51, power: 5 }, { id: 52, power: 5, awake: 1 }, { id: 53, tid: 4, power: 9 });
  // Colour outranks all else: 53 leads with 6, and 3 comes last with 4 in spite of its level 90.
  // Between 51 and 52 the awakening decides.
  expect([0, 2, 3].map((type) => ids(roster().getMasterListByType(type)))).toEqual([[53, 52, 51, 3], [3], []]);
  const best = roster().getIdByTidAndType.bind(roster());
  // 51 and 52 have equal power and 51 is returned. With the third argument the evolved form counts
  // too, so 53 wins with power 9. A wrong type or a template that nobody has gives -1.
  expect([best(1, 1), best(1, 1, true), best(1, 2), best(2, 1)]).toEqual([51, 53, -1, -1]);
  expect([roster().maxLvGeneralId, roster().getMasterVoById(53)?.baseMasterTid]).toEqual([3, 1]);
});

it('offers as material those of the right colour, kind and stars who are not chosen elsewhere, the free first', () => {
  own({ id: 1 }, { id: 2, tid: 2 }, { id: 3, tid: 3, awake: 1 }, { id: 54, tid: 2, awake: 1 }, { id: 55 });
  const generalList = [{ generalId: 2, errorId: MasterUseCode.OUTING }];
  RebirthManager.getInstance().parseCannotRebirthListMsg(M_GENERAL_REBORN_CANNOT_LIST.of({ generalList }));
  const offered = (slot: number, exceptId?: number) =>
    ids(roster().getMasterAwakenConfigVo(1, 1)?.getMasterListByIndex(slot, exceptId));
  // General 3 has the wrong colour and is never offered; 2 is out on a mission and comes last.
  // Passing 1 as the general who grows removes it from slot 2, and slot 3 is not in the row.
  expect([offered(0), offered(1), offered(2), offered(2, 1), offered(3)]).toEqual([
    [55, 54, 1, 2],
    [54],
    [55, 1],
    [55],
    [],
  ]);
  // The choice belongs to another general, 77, yet 54 disappears from slot 0 here. It stays in
  // slot 1, the slot that it was chosen for.
  roster().getAwakenMaterialDic(77).set(1, [54]);
  expect([offered(0), offered(1)]).toEqual([[55, 1, 2], [54]]);
  roster().resetAwakenMaterialDic(77);
  expect(offered(0)).toContain(54);
});

it('keeps markup on exactly the awaken and quality lines that are reached', () => {
  const general = MasterVo.fromData(info({ awake: 1, upQualityStep: 1 }));
  // The second level is not reached, so the bold tag of its skill text is stripped; skill text and
  // row text form one line.
  expect(roster().getAwakenSkillDesList(general)).toEqual(["<font color='#dcdcdc'>first</font>", 'hit，more']);
  expect(
    roster()
      .getAwakenSkillIdList(1)
      .map((skill) => skill.getSkillDes(-1)),
  ).toEqual(['<b>hit</b>，more']);
  // Template 4 has no quality rows, so those of its base, template 1, are shown.
  general.tid = 4;
  const mark = "<font color='#9e8357'></font>";
  // Step 1 is reached and both of its lines carry the mark; step 2 is not and loses its bold tag.
  // The unknown skill 99 adds no line.
  expect(UpQualityManager.getInstance().getActiveSkillDes(general)).toEqual([`${mark}<b>hit</b>`, `${mark}one`, 'two']);
});

describe('break-through skills', () => {
  beforeEach(() => {
    // The index serves as the level, so level 1 is the one that grants nothing.
    read.generals_tupo({ 1: { generals_tupo: [305, 0, 12, 40].map((skill, lv) => ({ lv, skill })) } });
    read.tupo_skill({
      12: { tupo_lvl: 2, num: 100, dec: '{0}', num_type: 1, base_num: 100, show_num: 50 },
      40: {
        dec: '{0} {1}',
        lvl_attr: [
          { key: 120, value: 25 },
          { key: 102, value: 4 },
        ],
      },
    });
  });

  it('are listed and described', () => {
    const manager = MasterTuPoManager.getInstance();
    // Strips the markup around the values, so that the numbers alone are compared.
    const plain = (id: number, level: number) => manager.getTuPoSkillDes(id, level).replace(/<.*?>/g, '');
    expect(manager.getMaterSkillList(1)).toEqual([12, 40, 305]);
    // Skill 12 gives (100 + 50 * 2) / 100 = 2% at level 2. Skill 40 takes its values from its
    // attributes, sorted with 102 first: 4 * 2 = 8, then 25 * 2 = 50 hundredths, which is 0.5%.
    expect([plain(12, 0), plain(12, 2), plain(40, 2)]).toEqual(['1.5%', '2%', '8 0.5%']);
  });

  // Each refusal fails one condition: silver one short at level 0, break-through below the 2 that
  // opens the skill, level equal to the break-through, 299 silver against a price of 300, and the
  // cap of 100.
  it.each([
    [2, 0, 100, true],
    [2, 0, 99, false],
    [1, 0, 100, false],
    [3, 3, 999, false],
    [4, 3, 299, false],
    [120, 100, 99_999, false],
  ])('at break-through %i and level %i with %i silver can rise: %s', (tupoLv, level, silver, expected) => {
    own({ tupoLv, tuopSkillList: [{ skillId: 12, level }] });
    RoleManager.getInstance().roleInfo.silverCoin = silver;
    expect(MasterTuPoManager.getInstance().canTuPoSkillUp(1, 12)).toBe(expected);
  });
});

it('describes adviser levels, and shows the skill of the level reached', () => {
  const rows = [
    { level: 2, skill: 10, show: 1, up_item1: [5, 1], up_item2: [6, 2] },
    { level: 1, skill: 11, show: 1, up_item1: [5, 1], up_item2: [0, 0] },
  ];
  read.counsellor_skill({ 1: { counsellor_skill: rows } });
  own({ counsellorLv: 1 }, { id: 4, tid: 4, counsellorLv: 2 }, { id: 2, tid: 2 });
  const advisers = AdviserManager.getInstance();
  // Rows come back by level, and the item pair `[0, 0]` is dropped, which leaves level 1 with one
  // item.
  expect(advisers.getAdviserConfigList(1).map((row) => row.itemList.length)).toEqual([1, 2]);
  // Skill 11 has no text, so the reached level 1 shows its coloured heading alone; level 2 is
  // plain, without the bold tag of its skill.
  expect(advisers.getSkillDesList(1)).toEqual(["<font color='#05df38'>A1:</font>", 'A2:hit']);
  // The adviser table has rows for template 1 only. General 4, of the evolved template, uses them
  // through its base and shows skill 10; general 2 has none and shows 0.
  expect(
    roster()
      .getMasterList()
      .map((general) => general.getShowAdviserSkill()),
  ).toEqual([11, 10, 0]);
});

it('raises a fetter while all its generals are owned, under any id, and an effect is left', () => {
  read.general_fetter({
    1: {
      general: [1, 2],
      effect: [
        { lv: 1, dec: 'b' },
        { lv: 0, dec: 'a' },
      ],
    },
  });
  const fetters = MasterFetterManager.getInstance();
  own({ id: 2, tid: 2 });
  expect(fetters.getIsCanUp(1, -1)).toBe(false);
  // General 60 is of template 4, the evolved form of 1, and fills the place of template 1.
  own({ id: 2, tid: 2 }, { id: 60, tid: 4 });
  // A level of -1 is a fetter not yet raised, so the next effect is level 0. At level 1 no effect
  // is left.
  expect([-1, 0, 1].map((level) => fetters.getIsCanUp(1, level))).toEqual([true, true, false]);
  expect(fetters.getFetterConfigVo(1)?.getFetterDesList(0)).toBe(
    "<font color='#05df38'>L0:</font><font color='#dcdcdc'>a</font>\n<font color='#525862'>L1:b</font>",
  );
});

it('lays out formations, prices their growth, and knows who counters whom', () => {
  const tiles = { 1: { x: 0, y: 3 }, 2: { x: 2, y: 1 } };
  read.formation({ 1: { tiles_left: tiles, tiles_right: { ...tiles, 3: { x: 2, y: 5 }, 4: { x: 6, y: 5 } } } });
  read.formation_refine({ 1: { formation_cost: { 10: {}, 9: { lvl_item: [301, 5, 302, 0] } } } });
  read.troop({ 1: { restraint: [2, 3] }, 2: { restraint: [1] }, 3: {} });
  const formations = FormationManager.getInstance();
  const formation = formations.getFormationConfigVo(1);
  const { F_T_COL, T_COL } = MapConst;
  // Tile 1 is the general's place and tile 2 the first soldier's, so the soldier list starts with
  // tile 2. Columns are shifted by `F_T_COL`.
  expect(formation).toMatchObject({ attackMasterX: F_T_COL, attackTileList: [{ x: F_T_COL + 2, y: 1 }] });
  // Soldiers are counted from 0 after the general's tile, so index 2 is tile 4 of the right side.
  expect(formation?.getTilePos(2, false)).toEqual({ x: T_COL - F_T_COL + 6, y: 5 });
  const stands = (x: number, y: number) => formation?.checkTileIsSoldierPos(x, y);
  expect([stands(2, 1), stands(2, 5), stands(6, 5), stands(0, 3)]).toEqual([true, false, true, false]);
  // Levels must be compared as numbers; as text, 9 would beat 10.
  expect(formations.getMaxRefineById(1)).toBe(10);
  // The list is flat, item id and count by turns, and the pair with a count of 0 is left out.
  expect(formations.getFormationRefineConfig(1, 9)?.propsList).toMatchObject([{ tid: 301, count: 5 }]);
  const counter = (a: number, b: number) => TroopManager.getInstance().getRestraintType(a, b);
  // The result is 1 if the first troop counters the second, 2 if it is countered, 0 if neither.
  // Troops 1 and 2 counter each other, and then the first one's advantage wins.
  expect([counter(1, 2), counter(2, 1), counter(3, 1), counter(2, 3)]).toEqual([1, 1, 2, 0]);
});

it('asks the gate of a tab, and takes no gate and no tab as open', () => {
  // With the gate always closed, a tab can read as open only if no gate was asked.
  const isOpen = vi.spyOn(FunctionOpenManager.getInstance(), 'isOpen').mockReturnValue(false);
  const tabs = [undefined, MasterFunType.XINGXI, MasterFunType.FETTER];
  expect(tabs.map((tab) => MasterConst.getFunTabIsOpen(tab, 5, true))).toEqual([true, true, false]);
  // Exactly one call is expected, for the tab that has a gate, and with the level after the flag,
  // the reverse of the order in `getFunTabIsOpen`.
  expect(isOpen.mock.calls).toEqual([[FunctionOpenConst.FUNOPEN_MASTER_FETTER, true, 5]]);
});
