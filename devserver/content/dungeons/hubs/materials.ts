/*
 * Describes the daily material dungeons and derives their table rows. `material` builds the five
 * stages of a kind from shared levels, grades and guards, and `materialRows` flattens the stages
 * of every kind into rows by stage id. Guards and award amounts stay in `MATERIALS`; the rows show
 * only which items drop.
 */
import { FunctionId as Fun, DupConst as Kind } from '#protocol';

const EVERY_DAY = [1, 2, 3, 4, 5, 6, 7];
/** The first two are open with the kind's guide. */
const LEVELS = [30, 30, 50, 70, 100];
/**
 * Runs parallel to `LEVELS` and `GUARDS`: one index picks the grade, the level and the guard of a
 * stage, so the three must keep the same length.
 */
export const GRADES = ['簡單', '普通', '困難', '噩夢', '煉獄'];
const GUARDS = [1005, 1013, 1016, 1017, 1011];

/** What its first stage drops, by template; a later stage gives that times its place. */
type Drops = Record<number, number>;

function material(type: number, name: string, gate: number, drops: Drops, days = EVERY_DAY) {
  // A kind's ids are 100 times its type plus 1 to 5, so kinds do not overlap. Drops grow with the
  // stage: 2 of an item in the first makes 4, 6, 8 and 10 in the later ones. `Object.entries`
  // gives the template ids as strings in ascending order, hence `Number`.
  const stages = LEVELS.map((level, index) => ({
    id: 100 * type + index + 1,
    name: `${name}·${GRADES[index]}`,
    level,
    guards: [GUARDS[index]],
    award: Object.entries(drops).map(([tid, num]) => ({ tid: Number(tid), num: num * (index + 1) })),
    playerExp: 200 * (index + 1),
    generalExp: 300 * (index + 1),
  }));
  // The kinds behind this one gate count as step materials, and the hub draws a name picture for
  // each of them.
  return { type, name, gate, days, stages, isForSteps: gate === Fun.FUNOPEN_DUP_CAILIAO };
}

export const MATERIALS = [
  material(Kind.TYPE_DAN, '丹藥副本', Fun.FUNOPEN_DUP_DAN, { 110030: 2 }),
  material(Kind.TYPE_HUN_CAILIAO, '將魂秘境', Fun.FUNOPEN_DUP_CAILIAO, { 100009: 50, 130004: 1 }),
  material(Kind.TYPE_DAN_CAILIAO, '靈藥山谷', Fun.FUNOPEN_DUP_CAILIAO, { 131001: 2, 130004: 1 }),
  material(Kind.TYPE_SHU_CAILIAO, '兵書樓閣', Fun.FUNOPEN_DUP_CAILIAO, { 110023: 1, 130004: 1 }),
  material(Kind.TYPE_BAO_CAILIAO, '藏寶洞窟', Fun.FUNOPEN_DUP_CAILIAO, { 131002: 1, 130004: 1 }),
  material(Kind.TYPE_EXP, '經驗副本', Fun.FUNOPEN_DUP_EXP, { 110001: 4, 110002: 1 }),
  material(Kind.TYPE_MONEY, '銀兩副本', Fun.FUNOPEN_DUP_MONEY, { 100002: 20_000 }),
  material(Kind.TYPE_ALL_STEP, '進階寶庫', Fun.FUNOPEN_DUP_CAILIAO, {
    100009: 20,
    130001: 2,
    130004: 2,
    131001: 1,
    131002: 1,
  }),
  material(Kind.TYPE_TU, '陣圖遺跡', Fun.FUNOPEN_DUP_CAILIAO, { 131003: 2, 131004: 1 }, [1, 3, 5, 7]),
  material(Kind.TYPE_XIULIAN, '修煉副本', Fun.FUNOPEN_DUP_CARD, { 131005: 3 }),
  material(Kind.TYPE_BAOJIA, '寶甲副本', Fun.FUNOPEN_DUP_BAOJIA, { 130012: 2 }),
];

/**
 * `next_id` chains the stages of a kind; past the last one `at` finds nothing and the id becomes
 * 0.
 */
export const materialRows = Object.fromEntries(
  MATERIALS.flatMap(({ type, days, stages }) =>
    stages.map(({ id, name, level, award, playerExp, generalExp }, index) => [
      id,
      {
        type,
        name,
        sort: index + 1,
        next_id: stages.at(index + 1)?.id ?? 0,
        enter_lv: level,
        open_date: days,
        battle_scene: 1,
        hero_exp: generalExp,
        main_exp: playerExp,
        show_drop: award.map(({ tid }) => tid),
      },
    ]),
  ),
);
