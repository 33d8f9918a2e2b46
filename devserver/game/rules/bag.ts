import { BagType, M_BAG_INIT } from '#protocol';
import type { Rules } from '../feature';

const CAPACITY = 100;

/** Nobody owns an item yet. */
export const bagRules: Rules = {
  name: 'bag',
  login: (player) => player.send(M_BAG_INIT.of({ type: BagType.BAG, capacity: CAPACITY })),
};
