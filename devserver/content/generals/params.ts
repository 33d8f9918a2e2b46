/*
 * Lays the limits out as rows of the system parameter table. `LIMITS` is the single source, and
 * `run` gives its values consecutive ids.
 */
import type { generalsParams } from '#core/role/sysParams/generals';
import type { Table } from '../types';

/** The system parameters that the server's rules read too. */
export const LIMITS = {
  rosterSize: 200,
  qualityAwaken: 3,
  skillLevels: [1, 10, 30],
  /** By colour, from white. */
  pills: [10, 20, 30, 50, 80, 120],
  troopSlotLevels: [1, 20, 40, 60],
  formationSlotLevels: [1, 25, 45, 65],
  learnGold: 100,
  resetGold: 50,
  godEquipStars: [1, 3, 5, 6],
  godClothBreakThroughs: [1, 3, 6, 9, 12],
};

/**
 * Types just the first id of a run; the later ones are sums and go unchecked.
 */
type Id = (typeof generalsParams)[keyof typeof generalsParams];

/** Parameters with consecutive ids. */
const run = (first: Id, ...values: number[]): Table =>
  Object.fromEntries(values.map((num, index) => [first + index, { num }]));

/**
 * The first run gives 1024, 1025 and 1026 the values 1, 10 and 30. Mind the gaps: the troop slots
 * fill 5320 to 5323 and the formation slots begin at 5324, so a fifth troop slot would run into
 * them.
 */
export const generalParams: Table[] = [
  run(1024, ...LIMITS.skillLevels),
  run(5301, LIMITS.rosterSize, LIMITS.qualityAwaken),
  run(5311, ...LIMITS.pills),
  run(5320, ...LIMITS.troopSlotLevels),
  run(5324, ...LIMITS.formationSlotLevels),
  // Troops first, then formations.
  run(5330, LIMITS.learnGold, LIMITS.learnGold, LIMITS.resetGold, LIMITS.resetGold),
  run(5341, ...LIMITS.godEquipStars),
  run(5351, ...LIMITS.godClothBreakThroughs),
];
