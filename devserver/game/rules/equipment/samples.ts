import { attributes } from '../../../content/equipment/rows';
import type { Item } from '../../inventory';

/** A slot, a template and how far the item has come. */
export type Piece = [pos: number, tid: number, state?: Partial<Item>];

/** 0 is an empty hole. */
const gems = (...stoneTids: number[]) => stoneTids.map((stoneTid, index) => ({ holeId: index + 1, stoneTid }));

/** What the rich player's generals wear, by their ids: a whole suit with all else, half a suit, and odd pieces. */
export const OUTFITS: Record<number, Piece[]> = {
  1001: [
    [
      1,
      154001,
      {
        strength: 60,
        upgrade: 3,
        stoneInfo: gems(120105, 0, 120304, 120403),
        washingAttr: attributes({ force: 46, hp: 520 }),
      },
    ],
    [2, 155002, { strength: 55, upgrade: 2, stoneInfo: gems(120404, 120303), washingAttr: attributes({ hp: 780 }) }],
    [3, 155003, { strength: 48, upgrade: 1, stoneInfo: gems(120303, 0) }],
    [4, 154004, { strength: 40, stoneInfo: gems(0, 0) }],
    [
      5,
      160013,
      {
        strength: 30,
        upgrade: 5,
        upQualityStep: 1,
        rideExp: 400,
        danAttr: attributes({ hp: 600, force: 40, command: 25 }),
      },
    ],
    [6, 170001, { upgrade: 1 }],
    [7, 170002],
    [15, 180001, { upgrade: 2 }],
    [16, 180002, { upgrade: 3 }],
  ],
  1010: [
    [1, 151001, { strength: 25, stoneInfo: gems(120102) }],
    [2, 155002, { strength: 30, washingAttr: attributes({ command: 18, evade: 120 }) }],
    [3, 155003, { strength: 28, upgrade: 1 }],
    [5, 160002, { strength: 12, upgrade: 1 }],
  ],
  1004: [
    [1, 156001, { strength: 45, upgrade: 2, stoneInfo: gems(120104, 120203) }],
    [2, 153002, { strength: 20 }],
    [5, 160003, { strength: 20, upgrade: 5 }],
  ],
  1002: [[4, 152004, { strength: 10 }]],
};
