import { green } from '../generals/rows';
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

const STEP_BONUSES = ['生命', '武力', '智力', '統帥', '全屬性'];

/** The better the mount, the more steps. */
export const rideUpgradeRows = Object.fromEntries(
  Object.keys(rideRows).map((tid) => {
    const steps = STEP_BONUSES.slice(0, itemRows[Number(tid)].color - 1).map((bonus, index) => ({
      step: index + 1,
      dec: `${index + 1}星：坐騎${bonus}提升${green('5%')}`,
    }));
    return [tid, { equip_upgrade: steps }];
  }),
);

export const rideEvolutionRows = {
  [FLAME_CHAIN[0]]: {
    evolution_list: FLAME_CHAIN.slice(1).map((tid, index) => ({
      evolution: index + 1,
      evolution_id: tid,
      skill_id: [5441 + index],
      dex: [`坐騎全屬性提升${green('10%')}`],
    })),
  },
};
