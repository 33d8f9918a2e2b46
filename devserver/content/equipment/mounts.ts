import { PropsEquipSubType } from '#protocol';
import { green, levels } from '../generals/rows';
import { itemRows } from '../items';
import { attributes, type RideRow } from './rows';

/** What the red mount is and becomes as it flies up. */
const FLAME_CHAIN = [160003, 160013, 160023];

const mount = (tid: number, model: number, owners: number[] = [], bonus = attributes({})): [number, RideRow] => {
  const { name, color } = itemRows[tid];
  return [tid, { name, num_limit: 10 * color, ride_model: model, exclusive_id: owners, exclusive_attr: bonus }];
};

export const rideRows: Record<number, RideRow> = Object.fromEntries([
  mount(160001, 1),
  mount(160002, 2, [1010], attributes({ command: 50, hp: 600 })),
  ...FLAME_CHAIN.map((tid) => mount(tid, 3, [1001, 1004], attributes({ force: 90, evade: 300 }))),
]);

/** What one inner pill gives, by its template. */
export const PILLS = Object.fromEntries(
  [{ force: 5 }, { intellect: 5 }, { command: 5 }, { hp: 100 }].map((gain, index) => [
    110018 + index,
    attributes(gain)[0],
  ]),
);

const LEVELS_PER_QUALITY = 20;

/** The experience from this level to the next; 0 at the top. */
export const expToLeave = (color: number, level: number) => (level < LEVELS_PER_QUALITY * color ? 200 + 50 * level : 0);

export const rideStrengthRows = Object.fromEntries(
  [3, 5, 6].map((id) => {
    const steps = levels(0, LEVELS_PER_QUALITY * id).map((level) => [level, { exp: expToLeave(id, level) }]);
    return [id, { id, suit: PropsEquipSubType.HORSE, streng_attr: Object.fromEntries(steps) }];
  }),
);

const MOST_COPIES = 3;
const STEP_BONUSES = ['生命', '武力', '智力', '統帥', '全屬性'];

/** The better the mount, the more steps. */
export const rideUpgradeRows = Object.fromEntries(
  Object.keys(rideRows).map((tid) => {
    const steps = STEP_BONUSES.slice(0, itemRows[Number(tid)].color - 1).map((bonus, index) => ({
      step: index + 1,
      step_item1: [Number(tid), Math.min(index + 1, MOST_COPIES)],
      dec: `${index + 1}星：坐騎${bonus}提升${green('5%')}`,
    }));
    return [tid, { equip_upgrade: steps }];
  }),
);

const FEATHER = 130021;

/** A requirement is a template or 0 for any, an unused value, a step and a count. */
const FLY_UP_COSTS = [
  {
    evolution_cost1: [[FEATHER, 10]],
    evolution_cost2: [
      [160002, 0, 0, 1],
      [0, 0, 1, 1],
    ],
  },
  {
    evolution_cost1: [
      [FEATHER, 20],
      [110012, 5],
    ],
    evolution_cost2: [[0, 0, 0, 2]],
  },
];

const flameFlyUps = FLAME_CHAIN.slice(1).map((tid, index) => ({
  evolution: index + 1,
  evolution_id: tid,
  skill_id: [5441 + index],
  dex: [`坐騎全屬性提升${green('10%')}`],
  ...FLY_UP_COSTS[index],
}));

export const rideEvolutionRows = { [FLAME_CHAIN[0]]: { evolution_list: flameFlyUps } };

export const flyUpOf = (tid: number, level: number) =>
  FLAME_CHAIN.includes(tid) ? flameFlyUps.find(({ evolution }) => evolution === level) : undefined;
