/*
 * Measures the scan that decides which generals carry a red dot, both the length of its slices and
 * the cost of the gear rules. `fillWorld` first loads the managers with a world in which no dot
 * should light up. Each round then times a normal pass and one with four gear rules replaced by a
 * plain no. The managers are shared by all passes, so a replaced rule has to be removed again
 * before the next normal pass.
 */
import { SlicedScan } from '#core/lib/SlicedScan';
import { clock } from '#engine';
import { BuildManager } from '#equipment/forge/BuildManager';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { GodClothManager } from '#equipment/godgear/GodClothManager';
import { GodEquipManager } from '#equipment/godgear/GodEquipManager';
import { HorseManager } from '#equipment/mounts/HorseManager';
import { MasterConst } from '#generals/data/MasterConst';
import { MasterManager } from '#generals/data/MasterManager';
import { MasterFlagManager } from '#generals/flags/MasterFlagManager';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { BagManager } from '#items/BagManager';
import { PropsManager } from '#items/PropsManager';
import { ColorType, GeneralInfoSocketVo, M_BAG_INIT, PropsEquipSubType, PropsType } from '#protocol';
import { loadSampleContent } from '#testing/content';
import { type BenchResult, median } from './harness';

const { WEAPON, CLOTH, JADE, BOOK, HORSE, GOD_WEAPON, GOD_CLOTH } = PropsEquipSubType;
const GENERALS = 200;
const BAG_ITEMS = 300;
const ROUNDS = 7;
/** The grain of the page's clock, and the loop around the rules. */
const SLACK_MS = 0.5;

/** The dearest case: orange and red generals in full gear, a full bag, and nothing to do, so that no rule is skipped. */
function fillWorld(): void {
  const roster = MasterManager.getInstance();
  const items = [...PropsManager.getInstance().configDic.values()];
  // Keeps only the colours above violet; the generals below go through these ids in turn and
  // repeat them when they run out.
  const tids = [...roster.getAllMasterConfigVo().values()].flatMap((it) => (it.color > ColorType.VIOLET ? it.tid : []));
  // From blue quality on a piece can advance.
  const pieces = items.filter(({ type, color }) => type === PropsType.EQUIP && color >= ColorType.BLUE);
  const emptyHoles = [1, 2, 3, 4].map((holeId) => ({ holeId, stoneTid: 0 }));
  const gear = [WEAPON, CLOTH, JADE, BOOK, HORSE, GOD_WEAPON, GOD_CLOTH].map((pos) => {
    // Positions up to `BOOK` get four holes without a stone, the later ones no holes at all.
    return { pos, tid: pieces.find((it) => it.subType === pos)?.tid, stoneInfo: pos <= BOOK ? emptyHoles : [] };
  });
  const slots = [0, 1, 2, 3].map((pos) => ({ pos, id: pos + 1, level: 10 }));
  const records = Array.from({ length: GENERALS }, (_, index) => {
    // The id also makes those of the gear distinct: the piece at position 3 of general 12 gets
    // 12003.
    const id = index + 1;
    return GeneralInfoSocketVo.of({
      id,
      tid: tids[index % tids.length],
      level: 50,
      generalLevelLimit: 80,
      awake: 3,
      tupoLv: 3,
      counsellorLv: 1,
      attrList: [{ key: 102, value: 9 }],
      upgradeList: [{ key: 102, value: 1 }],
      troopList: slots,
      formationList: slots,
      jbInfo: [{ jbId: 8, level: -1 }],
      equipList: gear.map((piece) => ({ ...piece, id: id * 1000 + piece.pos, generalId: id })),
    });
  });
  // The roster and the equipment manager get the same records, so both know the same generals and
  // gear.
  roster.setFullRoster(records);
  RoleEquipManager.getInstance().parseRoleEquipInitMsg(records);
  const tid = items.find(({ type }) => type === PropsType.GIFT)?.tid;
  const list = Array.from({ length: BAG_ITEMS }, (_, index) => ({ id: index + 1, pos: index + 1, tid, count: 1 }));
  BagManager.getInstance().parseBagInitMsg(M_BAG_INIT.of({ capacity: BAG_ITEMS, list }));
  // Opens every function, so that none of the rules is left out because its feature is still
  // locked.
  for (const gate of FunctionOpenManager.getInstance().openConfigData.values()) gate.isOpened = true;
  MasterConst.getFunTabIsShow = () => true;
}

/**
 * Passes the arguments on and records the time once the work returns. The result of the work is
 * dropped, so it suits only functions whose result nobody needs.
 */
function timed<Args extends unknown[]>(times: number[], work: (...args: Args) => void) {
  return (...args: Args) => {
    const start = performance.now();
    work(...args);
    times.push(performance.now() - start);
  };
}

/** The milliseconds of every slice and of every general of one pass. */
async function timePass() {
  // A new manager for each pass, so the wrappers set below do not pile up from one pass to the
  // next.
  const flags = new MasterFlagManager();
  const slices: number[] = [];
  const generals: number[] = [];
  // Only the first slice runs inside `setAllRoleFlag`.
  const scan: SlicedScan = Reflect.get(flags, 'scan');
  // Bound to the scan, because the wrapper calls it as a plain function and `this` would be lost.
  scan.run = timed(slices, scan.run.bind(scan));
  // Set on the instance, where it hides the class's method from calls made through this manager. A
  // general checked within a slice counts in both lists.
  flags.setRoleFlag = timed(generals, flags.setRoleFlag.bind(flags));
  flags.setAllRoleFlag(true);
  // Later slices run after `setAllRoleFlag` has returned. The pass is over when 200 generals have
  // been timed, so the loop relies on one call for each.
  while (generals.length < GENERALS) await new Promise<void>((resolve) => clock.setTimeout(resolve, 50));
  if (flags.isFlag) throw new Error('A general has a dot, so some of his rules were skipped');
  return { slices, generals };
}

/** A pass in which forge, mounts and god gear answer no without looking. */
async function timePassWithoutGearRules() {
  const rules = [
    [BuildManager.getInstance(), 'checkEquipFlag'],
    [HorseManager.getInstance(), 'checkEquipFlag'],
    [GodEquipManager.getInstance(), 'checkGodEquipFlag'],
    [GodClothManager.getInstance(), 'checkGodClothFlag'],
  ] as const;
  // Starts with all four managers, and each leaves when its rule is first called. Any left at the
  // end would mean that the pass compares nothing for that rule.
  const unasked = new Set<object>(rules.map(([manager]) => manager));
  for (const [manager, rule] of rules) {
    Reflect.set(manager, rule, () => {
      unasked.delete(manager);
      return false;
    });
  }
  const pass = await timePass();
  // Deleting the instance's own property uncovers the method of the class again.
  for (const [manager, rule] of rules) Reflect.deleteProperty(manager, rule);
  if (unasked.size > 0) throw new Error(`Never asked: ${[...unasked].map((it) => it.constructor.name)}`);
  return pass;
}

type Pass = Awaited<ReturnType<typeof timePass>>;
/**
 * Adds up the slices of each pass first, then takes the median of those sums.
 */
const totalMs = (passes: Pass[]) => median(passes.map(({ slices }) => slices.reduce((a, b) => a + b)));

export default async function run(): Promise<BenchResult[]> {
  await loadSampleContent();
  fillWorld();
  const passes: Pass[] = [];
  const barePasses: Pass[] = [];
  // The two kinds of pass alternate, so that a slow spell of the machine weighs on both.
  for (let round = 0; round < ROUNDS; round++) {
    passes.push(await timePass());
    barePasses.push(await timePassWithoutGearRules());
  }
  // The slowest general is taken off the longest slice because one general's check is a single
  // call that cannot be split. With a slice of 9 ms and a general of 6 ms, 3 ms count against the
  // limit.
  return [
    {
      name: 'red dots of 200 generals: longest slice, less the slowest general',
      value: median(passes.map(({ slices, generals }) => Math.max(...slices) - Math.max(...generals))),
      unit: 'ms',
      limit: SlicedScan.SLICE_MS + SLACK_MS,
    },
    { name: 'red dots: slowest general', value: median(passes.map((it) => Math.max(...it.generals))), unit: 'ms' },
    { name: 'red dots: all slices', value: totalMs(passes), unit: 'ms' },
    {
      name: 'red dots: with the rules of gear, against without',
      value: totalMs(passes) / totalMs(barePasses),
      unit: 'x',
      limit: 3,
    },
  ];
}
