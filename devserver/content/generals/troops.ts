/*
 * Turns two short lists, the troop kinds and the formations, into the tables for troops,
 * formations, previews, upgrades and refining. An id is the place in its list plus one, so
 * inserting or reordering a kind renumbers it in these tables and also shifts what the general
 * templates pick by remainder. The small text plans feed two results: the preview keeps their
 * cells as drawn, while `campOf` enlarges them to a full camp, which `tilesOf` numbers and mirrors
 * for the defender.
 */
import type { FighterOptions } from '../art';
import { BUFF } from '../battle/buffIds';
import { DEFAULT_ATTACK } from './activeSkills';
import { byLevel, levels, MATERIAL, type Row, type Rows } from './rows';

/**
 * Levels of a troop or formation run from 1, whereas refining starts at step 0.
 */
export const MAX_SLOT_LEVEL = 100;
export const MAX_REFINE = 10;

/** Each counters the next, the last the first. The id, from 1, is also that of the figure. */
export const troopKinds: { name: string; isMounted?: boolean; outfit: FighterOptions }[] = [
  { name: '長槍兵', outfit: { weapon: 'spear', helm: 'pot' } },
  { name: '鐵騎兵', isMounted: true, outfit: { weapon: 'spear', helm: 'brim' } },
  { name: '弓箭兵', outfit: { weapon: 'bow', helm: 'wrap' } },
  { name: '大刀兵', outfit: { weapon: 'glaive', helm: 'brim', plate: 'steel' } },
  { name: '遊騎兵', isMounted: true, outfit: { weapon: 'bow', helm: 'wrap' } },
  { name: '劍士', outfit: { weapon: 'sword', helm: 'pot', plate: 'gold' } },
];

/** As above. They face right: `o` is a soldier, `G` the general. */
export const formationKinds: { name: string; plan: string[] }[] = [
  { name: '方圓陣', plan: ['..ooo..', '.o...o.', '.o.G.o.', '.o...o.', '..ooo..'] },
  { name: '錐形陣', plan: ['.oo....', '..ooo..', 'G..oooo', '..ooo..', '.oo....'] },
  { name: '鶴翼陣', plan: ['....ooo', '..ooo..', 'Goo....', '..ooo..', '....ooo'] },
  { name: '魚鱗陣', plan: ['.o.o...', '..o.o..', 'Go.o.o.', '..o.o..', '.o.o...'] },
  { name: '雁行陣', plan: ['.oo....', '..oo...', 'G..oo..', '....oo.', '.....oo'] },
  { name: '長蛇陣', plan: ['.......', '.oo..oo', 'Goooooo', '...oo..', '.......'] },
];

/** The cells of a plan that hold this mark, row by row. */
export const cellsOf = (plan: string[], mark: string) =>
  plan.flatMap((row, y) => [...row].flatMap((cell, x) => (cell === mark ? { x, y } : [])));

/**
 * Ids start at 1 and arrays at 0, hence the `id - 1`.
 */
const byId = <Kind, T>(kinds: Kind[], make: (kind: Kind, id: number) => T): Record<number, T> =>
  byLevel(1, kinds.length, (id) => make(kinds[id - 1], id));

/**
 * The price grows evenly: 500 silver at level 1, 49500 at level 99.
 */
const silverAt = (level: number) => ({ lvl_item: MATERIAL.silver, item_num: 500 * level });

/**
 * The remainder closes the circle of counters: kind 1 gets 2, and kind 6 gets (6 % 6) + 1 = 1. The
 * costs stop at level 99, so the top level has none.
 */
export const troopRows: Rows<'troop'> = byId(troopKinds, ({ name, outfit }, id) => ({
  name,
  restraint: [(id % troopKinds.length) + 1],
  max_lvl: MAX_SLOT_LEVEL,
  model: id,
  skill: outfit.weapon === 'bow' ? DEFAULT_ATTACK.far : DEFAULT_ATTACK.near,
  troop_cost: byLevel(1, MAX_SLOT_LEVEL - 1, silverAt),
}));

/**
 * The 156 tiles must hold the soldiers, the general and the tile kept free beside him.
 */
const CAMP = { columns: 12, rows: 13, soldiers: 80 };

type Cell = { x: number; y: number };

/** The plan is spread over the camp, and further soldiers thicken its lines. The general's horse needs a tile too. */
function campOf(plan: string[]): Cell[] {
  // Plan columns 0 to 6 land on 2, 4, 5, 7, 8, 10 and 11, and rows 0 to 4 on 2, 4, 6, 8 and 10. A
  // wider or taller plan would leave the camp.
  const spread = ({ x, y }: Cell) => ({ x: 2 + Math.round(x * 1.5), y: 2 + 2 * y });
  // A plan needs a `G`: without one `general` is undefined and the filter below throws.
  const [general] = cellsOf(plan, 'G').map(spread);
  const lines = cellsOf(plan, 'o').map(spread);
  // Distance to the nearest soldier of the plan, 0 for those soldiers themselves. Columns count
  // 1.2 times, so a line thickens sooner upwards and downwards than forwards.
  const offLine = (cell: Cell) => Math.min(...lines.map(({ x, y }) => Math.hypot(1.2 * (x - cell.x), y - cell.y)));
  const offMiddle = ({ y }: Cell) => Math.abs(y - general.y);
  // The filter drops the general's tile and the one behind him. Sorting puts the plan's own
  // soldiers first, then their nearest neighbours; ties go to the tile further forward, then to
  // the one closer to the general's row.
  const soldiers = levels(0, CAMP.columns - 1)
    .flatMap((x) => levels(0, CAMP.rows - 1).map((y) => ({ x, y })))
    .filter(({ x, y }) => y !== general.y || x > general.x || x < general.x - 1)
    .sort((a, b) => offLine(a) - offLine(b) || b.x - a.x || offMiddle(a) - offMiddle(b));
  // The order matters, since `byId` makes it the tile number: the general is 1 and the soldiers
  // are 2 to 81.
  return [general, ...soldiers.slice(0, CAMP.soldiers)];
}

/** The general comes first; the defender is the attacker's mirror image. */
function tilesOf(plan: string[], isDefender: boolean): Row<'formation'>['tiles_left'] {
  // A general at column 2 stands at 11 - 2 = 9 when he defends. The row and the tile number stay
  // the same on both sides.
  return byId(campOf(plan), ({ x, y }) => ({ x: isDefender ? CAMP.columns - 1 - x : x, y }));
}

export const formationRows: Rows<'formation'> = byId(formationKinds, ({ name, plan }, id) => ({
  name,
  tiles_left: tilesOf(plan, false),
  tiles_right: tilesOf(plan, true),
  restraint: [(id % formationKinds.length) + 1],
}));

/**
 * Cells are numbered row by row from 1. With seven columns, the cell at x 1, y 1 is 7 + 1 + 1 = 9.
 */
export const previewRows: Rows<'formation_preview'> = byId(formationKinds, ({ plan }) => ({
  rows: plan.length,
  columns: plan[0].length,
  stance: cellsOf(plan, 'o').map(({ x, y }) => y * plan[0].length + x + 1),
}));

/**
 * All formations share these costs. Unlike `troop_cost`, they include the top level, where
 * `ex_attr` reaches 2000.
 */
export const formationLevelRows: Rows<'formation_lvlup'> = byId(formationKinds, () => ({
  formation_cost: byLevel(1, MAX_SLOT_LEVEL, (level) => ({
    ...silverAt(level),
    ex_attr: 20 * level,
    dex: '剋制增傷',
    ex_attr_buff: BUFF.restraint,
  })),
}));

/**
 * `lvl_item` is a flat list of item and number in turn. Step 0 asks for 2 and 0, step 10 for 22
 * and 9; `Math.max` keeps the second number from being -1 at step 0. `limit_lv` climbs from 30 to
 * 100, which is `MAX_SLOT_LEVEL`.
 */
export const refineRows: Rows<'formation_refine'> = byId(formationKinds, () => ({
  formation_cost: byLevel(0, MAX_REFINE, (step) => ({
    lvl_item: [MATERIAL.refine, 2 + 2 * step, MATERIAL.highRefine, Math.max(step - 1, 0)],
    formation_attr: 500 * step,
    ex_attr: 100 * step,
    dex: '剋制減傷',
    ex_attr_buff: 0,
    limit_lv: 30 + 7 * step,
  })),
}));
