/*
 * Holds the rows for the exchange, the totem and the treasure, with the templates they cost.
 * Bonuses of totems and treasures all pass through `bonus`, which keeps life on a scale ten times
 * that of the other attributes. The row types include `undefined`, so a lookup by an unknown id
 * has to be checked.
 */
import { AttConst } from '#protocol';
import type { Cost } from './rows';

// What the whole account does: the exchange, the totem and the treasure.

export const TREASURE_MATERIAL = 130050;
export const EXCHANGE_SILK = 130051;
const IMPERIAL_WINE = 110003;
const SILVER = 100002;

/** What one upgrade adds to the treasure. */
export const TREASURE_GAIN = 10;

export const ACCOUNT_HINTS = { exchangeUsedUp: 105871, totemLocked: 105872, atTop: 105873 };

export const exchangeRows: Record<number, { cost: Cost[]; limit: number } | undefined> = {
  1009: { cost: [[EXCHANGE_SILK, 30]], limit: 1 },
  1012: {
    cost: [
      [EXCHANGE_SILK, 40],
      [IMPERIAL_WINE, 5],
    ],
    limit: 2,
  },
  1013: {
    cost: [
      [EXCHANGE_SILK, 200],
      [IMPERIAL_WINE, 20],
    ],
    limit: 1,
  },
};

/**
 * The order also sets the order of bonuses in the fourth totem and in each treasure.
 */
const NAMES = new Map<number, string>([
  [AttConst.ATTR_FORCE, '武力'],
  [AttConst.ATTR_INTELLECT, '智力'],
  [AttConst.ATTR_COMMANDER, '統帥'],
  [AttConst.ATTR_HP_MAX, '生命'],
]);

/**
 * A base of 40 gives 40 force but 400 life.
 */
const bonus = (key: number, base: number) => ({ key, value: key === AttConst.ATTR_HP_MAX ? base * 10 : base });

/**
 * The base is 20 times the figure: totem 2 gives 40 force and 40 intellect, totem 4 gives 80 each
 * and 800 life. A key without an entry in `NAMES` would show `undefined` in the text.
 */
function totemRow(figure: number, name: string, price: number, ...keys: number[]) {
  const bonuses = keys.map((key) => bonus(key, 20 * figure));
  const totem_attr = bonuses.map((it) => ({ ...it, show: `全體武將${NAMES.get(it.key)} +${it.value}` }));
  return { name, figure, material_tid: SILVER, material_num: price, totem_attr };
}

export const totemRows: Record<number, ReturnType<typeof totemRow> | undefined> = {
  1: totemRow(1, '青木圖騰', 0, AttConst.ATTR_HP_MAX),
  2: totemRow(2, '玄鐵圖騰', 50_000, AttConst.ATTR_FORCE, AttConst.ATTR_INTELLECT),
  3: totemRow(3, '赤焰圖騰', 150_000, AttConst.ATTR_COMMANDER, AttConst.ATTR_HP_MAX),
  4: totemRow(4, '金烏圖騰', 400_000, ...NAMES.keys()),
};

/**
 * Bonuses grow with the square of the figure: bases of 15, 60, 135 and 240. The colours run from 3
 * to 6.
 */
const treasureRow = (figure: number, name: string, step_exp: number, material_num: number) => ({
  name,
  figure,
  color: figure + 2,
  step_exp,
  material_tid: TREASURE_MATERIAL,
  material_num,
  treasure_attr: [...NAMES.keys()].map((key) => bonus(key, 15 * figure * figure)),
});

/** What `rich` holds lasts for the first step and one upgrade more. */
export const treasureRows: Record<number, ReturnType<typeof treasureRow> | undefined> = {
  1: treasureRow(1, '蒼玉璧', 30, 40),
  2: treasureRow(2, '紫金葫蘆', 40, 48),
  3: treasureRow(3, '九州鼎', 50, 60),
  4: treasureRow(4, '傳國玉璽', 60, 80),
};
