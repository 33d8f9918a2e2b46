import { ColorType, SmeltConst } from '#protocol';
import { roster } from '../generals/roster';

const [SOUL, SPAR, HORSE_ESSENCE, BREAK_THROUGH, GOD_TOKEN] = [100009, 100010, 100012, 100026, 130006];

/** What one entry of a page yields at the lowest quality; each higher one doubles it. */
export const SMELT_YIELDS: Record<number, { tid: number; num: number }> = {
  [SmeltConst.PAGE_EQUIP]: { tid: SPAR, num: 10 },
  [SmeltConst.PAGE_HORSE]: { tid: HORSE_ESSENCE, num: 20 },
  // A blue fragment pays for the goods that the smelting guide points at.
  [SmeltConst.PAGE_MASTER_DEBRIS]: { tid: SOUL, num: 5 },
  [SmeltConst.PAGE_EQUIP_DEBRIS]: { tid: SPAR, num: 1 },
  [SmeltConst.PAGE_HORSE_DEBRIS]: { tid: HORSE_ESSENCE, num: 1 },
  [SmeltConst.PAGE_MASTER]: { tid: SOUL, num: 100 },
  [SmeltConst.PAGE_SUB_MASTER]: { tid: SOUL, num: 60 },
  [SmeltConst.PAGE_SUB_MASTER_DEBRIS]: { tid: SOUL, num: 3 },
  [SmeltConst.PAGE_GOD_EQUIP]: { tid: GOD_TOKEN, num: 1 },
  [SmeltConst.PAGE_SOUL]: { tid: BREAK_THROUGH, num: 1 },
};

const templatesOf = (...colors: number[]) =>
  Object.fromEntries(roster.filter(({ color }) => colors.includes(color)).map(({ tid }) => [tid, {}]));

/** Only their keys count: the templates that a rebirth can yield. */
export const pairRebirthRows = templatesOf(ColorType.ORANGE, ColorType.RED);
export const purpleRebirthRows = templatesOf(ColorType.ORANGE);

const recipe = (tid: number, num: number, ...materials: [tid: number, count: number][]) => ({
  tid,
  num,
  material: materials.map(([tid, count]) => ({ tid, count })),
});

/** The rich player is short of material for the last. */
export const alchemyRows = {
  1: recipe(131001, 2, [130004, 30], [131005, 20], [130001, 10]),
  2: recipe(110030, 1, [110018, 5], [110019, 5], [110020, 5], [110021, 5]),
  3: recipe(136014, 10, [136013, 150], [131002, 1]),
};
