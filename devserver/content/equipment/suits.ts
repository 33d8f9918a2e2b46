/*
 * Holds the suits and the equipment rows. Which piece belongs to which suit is written once, in
 * `equip_list`; a loop that runs as the module loads copies it into `equipRows`.
 */
import { attributes, type EquipRow, type SuitRow } from './rows';

export const suitRows: Record<number, SuitRow> = {
  1: {
    suit_name: '巡邊套裝',
    equip_list: [151001, 153002, 153003, 152004],
    suit2_attr: attributes({ hp: 300 }),
    suit4_attr: attributes({ force: 20, command: 20 }),
    suit4_skill: [],
  },
  2: {
    suit_name: '上將套裝',
    equip_list: [154001, 155002, 155003, 154004],
    suit2_attr: attributes({ force: 60, hp: 900 }),
    suit4_attr: attributes({ crit: 500 }),
    suit4_skill: [5401],
  },
  3: {
    suit_name: '親衛套裝',
    equip_list: [190001, 190002, 190003, 190004],
    suit2_attr: attributes({ hp: 400 }),
    suit4_attr: attributes({ force: 25, intellect: 25 }),
    suit4_skill: [],
  },
};

/**
 * Pieces outside a suit, such as 156001, keep just what is written here.
 */
export const equipRows: Record<number, EquipRow> = {
  154001: { exclusive_id: 1001, exclusive_attr: attributes({ force: 80, hit: 300 }) },
  156001: { exclusive_id: 1004, exclusive_attr: attributes({ force: 150, crit: 800 }) },
  155003: { exclusive_id: 1007, exclusive_attr: attributes({ command: 70 }) },
  170001: { skill: 5411 },
  170002: { skill: 5412 },
  180001: { skill: 5413 },
  180002: { skill: 5414 },
  190003: { exclusive_id: 3002, exclusive_attr: attributes({ intellect: 40 }) },
};

for (const [suitId, { equip_list }] of Object.entries(suitRows)) {
  // Spreading a missing row adds nothing, so 151001 becomes `{ suit_id: 1 }`, while 154001 keeps
  // its exclusive bonus and gains suit 2. A piece listed in two suits would end with the later
  // one.
  for (const tid of equip_list) equipRows[tid] = { ...equipRows[tid], suit_id: Number(suitId) };
}
