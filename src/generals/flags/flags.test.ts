/*
 * Tests the red dots from the single rule up to the role button. The rules are asked directly, on
 * a roster and holdings set by own() and hold(), with every gate open except the one in
 * closedGate. The recount is watched under a frozen clock that the tests advance by hand. The last
 * two tests follow whole chains: from a change of data through MasterFlagController to the icon,
 * and from a request to the server back to the flag. The managers are singletons, so each test has
 * to set up the state it depends on.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import { RebirthManager } from '#economy/rebirth/RebirthManager';
import { clock } from '#engine';
import { BuildManager } from '#equipment/forge/BuildManager';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { FunctionOpenConst as Gate } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { BagManager } from '#items/BagManager';
import { PropsManager } from '#items/PropsManager';
import * as wire from '#protocol';
import { enterWorld, loadSampleContent, until } from '#testing/game';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { MasterFlagController } from './MasterFlagController';
import { MasterFlagManager } from './MasterFlagManager';
import { stageFor } from './stepTower';

// Templates and items of the sample content.
const [BLUE, VIOLET, ORANGE] = [1005, 1016, 1010];
const [WINE, PILL, TALLY, FAN, ELIXIR, DISC, PLAN, BANNER] = [
  110001, 110030, 130004, 130007, 131001, 131002, 131003, 131004,
];
const [DEBRIS, VIOLET_DEBRIS, ANY_DEBRIS] = [141010, 141016, 136013];
const { WEAPON, HORSE, GOD_WEAPON, GOD_CLOTH } = wire.PropsEquipSubType;

/**
 * Taken from the wire type itself, so a misspelt field in a case fails to compile.
 */
type Fields = NonNullable<Parameters<typeof wire.GeneralInfoSocketVo.of>[0]>;
/**
 * Counts by template id, with the two currencies under their names.
 */
type Holdings = Record<number, number> & { gold?: number; silver?: number };

const flags = () => MasterFlagManager.getInstance();
const roster = () => MasterManager.getInstance();
const bus = () => GameDispatcher.getInstance();
let closedGate: number | undefined;

/**
 * The general whom the cases vary: level 50 of 80, with one troop and one formation of level 2.
 * The given fields come last and replace whole values, so a troopList in a case takes the place of
 * this one and is not merged with it.
 */
const record = (fields: Fields) =>
  wire.GeneralInfoSocketVo.of({
    id: 1,
    tid: ORANGE,
    level: 50,
    expMax: 1500,
    generalLevelLimit: 80,
    counsellorLv: 1,
    attrList: [{ key: 102, value: 9 }],
    upgradeList: [{ key: 102, value: 1 }],
    troopList: [{ pos: 0, id: 1, level: 2 }],
    formationList: [{ pos: 0, id: 1, level: 2 }],
    ...fields,
  });

/** The first has the id 1, and is returned. */
function own(...generals: Fields[]): MasterVo {
  // Ids count up from 1 in the order given, unless a record brings its own.
  roster().setFullRoster(generals.map((fields, index) => record({ id: index + 1, ...fields })));
  return roster().getMasterList()[0];
}

function hold({ gold = 0, silver = 0, ...items }: Holdings): void {
  // Currencies that are not named become 0, so a call states the full holdings and adds nothing to
  // those of an earlier call.
  Object.assign(RoleManager.getInstance().roleInfo, { goldCoin: gold, silverCoin: silver });
  const list = Object.entries(items).map(([tid, count], i) => ({ id: i + 1, pos: i + 1, tid: Number(tid), count }));
  // Entries with a count of 0 are left out, so a price of 1 tried with one less means an item that
  // is absent from the bag.
  BagManager.getInstance().parseBagInitMsg(wire.M_BAG_INIT.of({ capacity: 99, list: list.filter((it) => it.count) }));
}

/** The templates of a sub type, the worst first. */
const gearOf = (subType: number) =>
  PropsManager.getInstance()
    .getPropsListByTypeAndSubType(wire.PropsType.EQUIP, subType)
    .sort((a, b) => a.color - b.color)
    .map(({ tid }) => tid);

/**
 * Always dresses general 1, the one that own() returns. Ids from 900 up stay clear of the bag's,
 * which start at 1.
 */
function wear(pos: number, tid: number): void {
  const updateList = [{ id: 900 + pos, tid, pos, generalId: 1, count: 1 }];
  RoleEquipManager.getInstance().parseRoleEquipUpdateMsg(wire.M_EQUIP_UPDATE.of({ generalId: 1, updateList }));
}

async function setUp(): Promise<void> {
  await loadSampleContent();
  closedGate = undefined;
  // The mock reads closedGate at each call, so a test closes a gate by assigning the variable and
  // needs no new mock.
  vi.spyOn(FunctionOpenManager.getInstance(), 'isOpen').mockImplementation((id) => id !== closedGate);
}

interface Case {
  /**
   * Narrows the names to members that start with "can", so that a renamed rule breaks the table at
   * compile time.
   */
  rule: keyof MasterFlagManager & `can${string}`;
  pos?: number;
  /** With these the rule just holds: one less of any holding fails it. */
  general?: Fields;
  /**
   * Every entry is needed in full. The second case of canAwaken asks for 7 and 3, and fails with 6
   * and 3 as well as with 7 and 2.
   */
  price: Holdings;
  gates: number[];
  /** The best template that is too poor. */
  tooPoor: number;
  /**
   * Each of these, laid over the general of the case, makes the rule fail even when the holdings
   * are plentiful.
   */
  spoilers: Fields[];
}

/**
 * A troop list with one learnt troop. In the case of canTroopLvlUp, level 2 can rise for a general
 * of level 50 but not for one of level 2, and level 100 cannot rise even at general level 120.
 */
const troopAt = (level: number) => ({ troopList: [{ pos: 0, id: 1, level }] });
const formationAt = (level: number, train = 0) => ({ formationList: [{ pos: 0, id: 1, level, train }] });
const DRILL = Gate.FUNOPEN_TROOP_FORMATION;

// biome-ignore format: a table
const CASES: Case[] = [
  { rule: 'canAwaken', general: { tid: VIOLET }, price: { [VIOLET_DEBRIS]: 10 }, gates: [Gate.FUNOPEN_AWAKEN], tooPoor: BLUE, spoilers: [{ awake: 6 }] },
  { rule: 'canAwaken', price: { [DEBRIS]: 7, [ANY_DEBRIS]: 3 }, gates: [], tooPoor: BLUE, spoilers: [{ tid: VIOLET }] },
  { rule: 'canUpQuality', general: { awake: 3, upQualityStep: 1 }, price: { [DISC]: 10 }, gates: [Gate.FUNOPEN_MASTER_UPQUALITY], tooPoor: VIOLET, spoilers: [{ awake: 2 }, { upQualityStep: 3 }] },
  { rule: 'canTuPo', general: { tid: VIOLET, tupoLv: 1 }, price: { [ELIXIR]: 6 }, gates: [Gate.FUNOPEN_MASTER_TUPO], tooPoor: BLUE, spoilers: [{ tupoLv: 12 }] },
  { rule: 'canTuPoSkillUp', general: { tid: VIOLET, tupoLv: 1 }, price: { silver: 20_000 }, gates: [Gate.FUNOPEN_MASTER_TUPO], tooPoor: BLUE, spoilers: [{ tupoLv: 0 }, { tuopSkillList: [{ skillId: 2701, level: 1 }] }] },
  { rule: 'canAdvance', general: { upgrade: 3, awake: 1 }, price: { [TALLY]: 8 }, gates: [Gate.FUNOPEN_JINJIE], tooPoor: VIOLET, spoilers: [{ awake: 0 }, { upgrade: 10 }, { upgradeList: [] }] },
  { rule: 'canLvlUp', price: { [WINE]: 1 }, gates: [], tooPoor: VIOLET, spoilers: [{ level: 80 }, { generalLevelUpLimit: 1 }] },
  { rule: 'canAdviserLvlUp', general: { counsellorLv: 4, awake: 1 }, price: { [FAN]: 8, [TALLY]: 4 }, gates: [Gate.FUNOPEN_ADVISER_LVLUP], tooPoor: VIOLET, spoilers: [{ awake: 0 }, { counsellorLv: 10, awake: 6 }] },
  { rule: 'canTroopLearn', pos: 1, general: { level: 20 }, price: { gold: 100 }, gates: [DRILL], tooPoor: VIOLET, spoilers: [{ level: 19 }, { troopList: [{ pos: 0 }, { pos: 1 }] }] },
  { rule: 'canFormationLearn', pos: 1, general: { level: 25 }, price: { gold: 100 }, gates: [DRILL], tooPoor: VIOLET, spoilers: [{ level: 24 }, { formationList: [{ pos: 0 }, { pos: 1 }] }] },
  { rule: 'canTroopLvlUp', price: { silver: 1000 }, gates: [DRILL], tooPoor: VIOLET, spoilers: [{ level: 2 }, { troopList: [] }, { level: 120, ...troopAt(100) }] },
  { rule: 'canFormationLvlUp', price: { silver: 1000 }, gates: [DRILL, Gate.FUNOPEN_FORMATION_STUDY], tooPoor: VIOLET, spoilers: [{ level: 2 }, { formationList: [] }, { level: 120, ...formationAt(100) }] },
  { rule: 'canFormationRefine', general: { level: 44, ...formationAt(1, 2) }, price: { [PLAN]: 6, [BANNER]: 1 }, gates: [DRILL, Gate.FUNOPEN_FORMATION_REFINE], tooPoor: VIOLET, spoilers: [{ level: 43 }, { level: 120, ...formationAt(1, 10) }] },
];

describe('the rules', () => {
  beforeEach(setUp);

  it.each(CASES)('$rule holds exactly at its price', ({ rule, pos = 0, general, price, gates, tooPoor, spoilers }) => {
    // Each question builds a fresh roster, with a second general beside the one in question. The
    // rules need no `this`, hence the null; those that take only the general ignore the position.
    const ask = (fields: Fields = {}) =>
      Reflect.apply(flags()[rule], null, [own({ ...general, ...fields }, { tid: 1006 }), pos]);
    for (const [key, count] of Object.entries(price)) {
      // One entry at a time is short by one while the others stay at the full price, so a failure
      // names the entry that the rule overlooks.
      hold({ ...price, [key]: count - 1 });
      expect(ask(), `short of ${key}`).toBe(false);
    }
    hold(price);
    expect(ask()).toBe(true);
    // With far more than the price in hand, a refusal below can only come from the general or from
    // a gate.
    hold(Object.fromEntries(Object.keys(price).map((key) => [key, 999_999])));
    for (const fields of [{ tid: tooPoor }, ...spoilers]) expect(ask(fields), JSON.stringify(fields)).toBe(false);
    // The loop assigns the shared variable itself, closing one gate after the other. The last one
    // stays closed when the loop ends, until setUp clears it for the next test.
    for (closedGate of gates) expect(ask(), `gate ${closedGate}`).toBe(false);
  });

  it('counts as material neither the general himself, nor the busy, nor one chosen for another slot', () => {
    hold({ [DEBRIS]: 99 });
    const answers = (general: MasterVo) => [flags().canAwaken(general), flags().isAwakenHasOperate(general)];
    // Debris is plentiful but the only other general is of another template, so what is lacking is
    // a general to use as material, and the general himself does not fill the gap.
    expect(answers(own({ awake: 1 }, { tid: VIOLET }))).toEqual([false, false]);
    const general = own({ awake: 1 }, { tid: 1006 });
    expect(answers(general)).toEqual([true, true]);
    // Once general 2 is chosen under key 1, awakening is still possible but there is nothing left
    // to choose, so only the first answer stays true.
    roster().getAwakenMaterialDic(1).set(0, [2]);
    expect(answers(general)).toEqual([true, false]);
    roster().resetAwakenMaterialDic(1);
    // Chosen under another key, general 2 is taken and no longer counts at all.
    roster().getAwakenMaterialDic(7).set(1, [2]);
    expect(answers(general)).toEqual([false, false]);
    roster().resetAwakenMaterialDic(7);
    vi.spyOn(RebirthManager.getInstance(), 'getCannotGeneralError').mockReturnValue(wire.MasterUseCode.OUTING);
    expect(answers(general)).toEqual([false, false]);
  });

  it('counts the items that fill a level exactly, or none', () => {
    const needWith = (count: number, fields: Fields = {}, tid = WINE) => {
      hold({ [tid]: count });
      return flags().getLvlUpConsumeNum(own({ exp: 400, ...fields }).id, tid);
    };
    // 1500 - 400 = 1100 experience is missing. Three WINE cover it and two do not, so nine in the
    // bag still give 3, while two or none give -1.
    expect([needWith(3), needWith(9), needWith(2), needWith(0)]).toEqual([3, 3, -1, -1]);
    // No number is given at the level limit of 80, nor for an item that does not serve for levels.
    expect([needWith(9, { level: 80 }), needWith(9, {}, PILL)]).toEqual([-1, -1]);
    expect(needWith(9, { exp: 4000 }), 'a level that is full already takes one, not all').toBe(1);
  });

  it('knows pills, ranks and fetters', () => {
    hold({ [PILL]: 1 });
    // The limit lies at 80 uses: after 79 one more is allowed, after 80 none.
    expect([79, 80].map((useNum) => flags().canUseShuXinDan(own({ useNum })))).toEqual([true, false]);
    expect([400, 399].map((stepExp) => flags().canOfficer(own({ step: 1, stepExp })))).toEqual([true, false]);
    const fetterAt = (level: number, partner: number) =>
      flags().isCanFetterUp(own({ jbInfo: [{ jbId: 4, level }] }, { tid: partner }));
    // Fetter 4 can go up from level -1 when its partner 1056 is in the roster. It cannot at level
    // 5, nor with a general who is not its partner.
    expect([fetterAt(-1, 1056), fetterAt(5, 1056), fetterAt(-1, VIOLET)]).toEqual([true, false, false]);
  });

  it.each([
    ['canWearEquip', WEAPON, 1, {}],
    ['canWearHorse', HORSE, 5, {}],
    ['canWearGodEquip', GOD_WEAPON, 6, { awake: 1 }],
    ['canWearGodCloth', GOD_CLOTH, 15, { tupoLv: 1 }],
  ] as const)('%s needs violet, a piece and a slot that is open and empty', (rule, subType, pos, opened) => {
    const [piece] = gearOf(subType);
    const ask = (fields: Fields = {}) => flags()[rule](own({ tid: VIOLET, ...opened, ...fields }));
    hold({});
    expect(ask()).toBe(false);
    hold({ [piece]: 1 });
    // The last answer strips the general of awakening and breakthrough. The slots at positions 1
    // and 5 are open without them, those at 6 and 15 are not.
    expect([ask(), ask({ tid: BLUE }), ask({ awake: 0, tupoLv: 0 })]).toEqual([true, false, pos <= HORSE]);
    // What is worn is kept by RoleEquipManager under general 1, so it outlasts the new roster that
    // the next question builds. The piece in the bag then finds its slot filled.
    wear(pos, piece);
    expect(ask()).toBe(false);
  });

  it('finds a better piece for a worn one, and asks the forge', () => {
    const general = own({ tid: VIOLET });
    const weapons = gearOf(WEAPON);
    wear(WEAPON, weapons[0]);
    // The same template as the worn one is no improvement, so an equal piece brings no dot.
    hold({ [weapons[0]]: 1 });
    expect([flags().canGoodEquip(general, 1), flags().canEquip(general)]).toEqual([false, false]);
    hold({ [weapons[weapons.length - 1]]: 1 });
    // canEquip depends on the answer of the forge, so the replaced method turns it true, apart
    // from what lies in the bag.
    BuildManager.getInstance().checkEquipFlag = () => true;
    expect([flags().canGoodEquip(general, 1), flags().canEquip(general)]).toEqual([true, true]);
    // The better weapon counts for 1 only, neither for 2 nor for the horse.
    expect([flags().canGoodEquip(general, 2), flags().canGoodHorse(general)]).toEqual([false, false]);
  });
});

it.each([
  // The floor at hand, the highest passed, the least step level that qualifies, the stage.
  [1, 0, 2, 10],
  [2, 1, 4, 20],
  [1, 1, 4, 20],
  [3, 2, 5, 30],
  [2, 2, 6, 30],
  [3, 3, 99, -1],
  [9, 0, 99, -1],
])('the step tower at floor %i with %i passed', (currentId, maxId, stepLvl, stage) => {
  // Floors 1, 2 and 3 lead on to one another, and (3 + 1) % 4 = 0 ends the chain, as there is no
  // floor 0. Their stages are 10, 20 and 30, their step limits 2, 4 and 6.
  const floors = new Map([1, 2, 3].map((id) => [id, { stage: 10 * id, nextId: (id + 1) % 4, stepLimit: 2 * id }]));
  const tower = {
    getProgress: () => ({ currentId, maxId }),
    getBaseVoById: (id: number) => floors.get(id),
    getMinStepLimit: () => 2,
  };
  // One step level below the least must give -1. With floor 1 at hand and already passed, floor 2
  // counts: level 3 gives -1 and level 4 gives stage 20. After the last floor, or at an unknown
  // one, even level 99 gives none.
  expect([stageFor(tower, stepLvl - 1), stageFor(tower, stepLvl)]).toEqual([-1, stage]);
});

describe('the recount', () => {
  let visited: number[];

  /** Every general has his dot, and his rules take 4 ms. */
  beforeEach(async () => {
    await setUp();
    own({}, {}, {}, {}, {}, {}, {});
    visited = [];
    clock.freeze();
    vi.spyOn(flags(), 'checkRoleFlag').mockImplementation((general) => {
      visited.push(general?.id ?? 0);
      // The frozen clock does not move by itself, so the mock adds the time that judging one
      // general is to take.
      clock.advance(4);
      return true;
    });
  });

  it('works for 10 ms, then rests for 34', () => {
    // Timers that wait for other reasons are counted beforehand, so that the end of the test can
    // show that the pass leaves none of its own.
    const waiting = clock.timeouts.length;
    flags().setAllRoleFlag(true);
    clock.advance(33);
    // Three generals take 12 ms, which is the first total beyond 10, so the slice ends with the
    // third. The rest lasts through 33 ms, and the next one starts the slice with 4, 5 and 6.
    expect(visited).toEqual([1, 2, 3]);
    clock.advance(1);
    expect(visited).toEqual([1, 2, 3, 4, 5, 6]);
    clock.advance(500);
    expect([visited.length, clock.timeouts.length]).toEqual([7, waiting]);
  });

  it('drops the old pass at a restart', () => {
    flags().setAllRoleFlag(true);
    // 4 ms of the rest remain at the restart. If the old pass were still alive, its fourth general
    // would show up among the visits that follow.
    clock.advance(30);
    flags().setAllRoleFlag(true);
    clock.advance(33);
    expect(visited).toEqual([1, 2, 3, 1, 2, 3]);
  });

  it('gives no flag to a general who has left in the meantime', () => {
    flags().setAllRoleFlag(true);
    // The first slice has reached only 1 to 3, so general 4 leaves before his turn. The mock says
    // yes to everyone, so only his absence from the roster keeps his flag at 0.
    roster().delMasterMsg([4]);
    clock.advance(500);
    expect([4, 5].map((id) => flags().getFlagValue(id))).toEqual([0, 1]);
  });
});

it('tells the role button of each change, and takes the dot away with the last flagged general', async () => {
  await setUp();
  // With time standing still a slice does not run out, so each pass is finished by the time the
  // call that caused it returns.
  clock.freeze();
  MasterFlagController.getInstance().init();
  const [added, removed]: unknown[][] = [[], []];
  bus().addEventListener(EventName.THING_TIP_ADD, ({ data }) => added.push(data));
  bus().addEventListener(EventName.THING_TIP_REMOVE, ({ data }) => removed.push(data));
  const dot = { downId: ActivityIconConst.ICON_ROLE };
  own({}, {}, { tid: VIOLET });
  expect(added).toEqual([]);
  hold({ [WINE]: 1 });
  // The WINE serves the two orange generals but not the violet one. Each new flag is announced by
  // itself, which makes two equal messages.
  expect(added).toEqual([dot, dot]);
  roster().delMasterMsg([1, 2]);
  // When general 1 goes, general 2 still has his flag and the dot is sent a third time. When he
  // goes too, no flag is left and the dot is removed once.
  expect([added.length, removed, flags().isFlag]).toEqual([3, [dot], false]);

  // What a general of a light record wears is told late.
  const weapons = gearOf(WEAPON);
  own({ tid: VIOLET });
  // At first the slot counts as empty, so even the worst weapon is worth wearing.
  hold({ [weapons[0]]: 1 });
  const isFlagged = () => flags().isFlag;
  const before = isFlagged();
  const list = [{ id: 900, tid: weapons.at(-1), pos: WEAPON, generalId: 1, count: 1 }];
  RoleEquipManager.getInstance().parseTypeEquipUpdateMsg(wire.M_GENERAL_EQUIP_LIST.of({ type: WEAPON, list }));
  // Now the best weapon turns out to be worn already, so the poor one in the bag is no reason for
  // a dot any more.
  expect([before, isFlagged()]).toEqual([true, false]);
});

it('follows the server: merit for a rank brings a dot, the promotion takes it away', async () => {
  await enterWorld('rich');
  await until(() => flags().isFlag);
  // A blue general whose pills and fetters are out of reach has no other reason.
  const { isOpen } = FunctionOpenManager.prototype;
  vi.spyOn(FunctionOpenManager.getInstance(), 'isOpen').mockImplementation(function (this: unknown, id, ...more) {
    return id !== Gate.FUNOPEN_MASTER_DAN && isOpen.call(this, id, ...more);
  });
  // The mock changes answers without any event, so the recount has to be asked for.
  flags().setAllRoleFlag(true);
  await until(() => flags().getFlagValue(BLUE) === 0);
  const id = BagManager.getInstance().getPropsVoByTid(112001)?.id ?? 0;
  bus().emit(EventName.USE_PROP_BY_ID, { id, count: 1, userId: BLUE, isJumpView: false });
  // The reply of the server arrives later, so each request is followed by waiting for the flag and
  // not by an immediate check.
  await until(() => flags().getFlagValue(BLUE) === 1);
  bus().emit(EventName.REQ_MASTER_OFFICER, BLUE);
  await until(() => flags().getFlagValue(BLUE) === 0);
  expect(roster().getMasterVoById(BLUE)?.officerLv).toBe(1);
});
