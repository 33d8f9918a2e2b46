import { DupConst as Kind, VipConst as Vip } from '#protocol';

/** Language ids. */
export const DUNGEON_HINTS = { noFights: 100616, limitReached: 100589, noFood: 107, cannotSweep: 105701 };

/** In gold. */
export const FIGHT_PRICE = 20;
/** Fights a day, before the VIP level adds to them. */
export const MOST_BOUGHT = 2;

const STEP_MATERIALS = [
  Kind.TYPE_HUN_CAILIAO,
  Kind.TYPE_DAN_CAILIAO,
  Kind.TYPE_SHU_CAILIAO,
  Kind.TYPE_BAO_CAILIAO,
  Kind.TYPE_ALL_STEP,
  Kind.TYPE_TU,
];

/** The kinds of which fights can be bought, each with the VIP privilege that allows more. */
export const BUYABLE = new Map<number, { vip?: number }>([
  ...STEP_MATERIALS.map((type) => [type, { vip: Vip.KEY_DUP_STEP }] as const),
  [Kind.TYPE_DAN, { vip: Vip.KEY_DUP_DAN }],
  [Kind.TYPE_EXP, { vip: Vip.KEY_DUP_EXP }],
  [Kind.TYPE_MONEY, { vip: Vip.KEY_DUP_MONEY }],
  [Kind.TYPE_GENERAL, { vip: Vip.KEY_DUP_GENERAL_NUM }],
  [Kind.TYPE_XIULIAN, { vip: Vip.KEY_DUP_XIULIAN_NUM }],
  [Kind.TYPE_CRUSADE, { vip: Vip.KEY_DUP_CRUSADE_NUM }],
  [Kind.TYPE_ELITE, {}],
  [Kind.TYPE_BAOJIA, { vip: Vip.KEY_DUP_BAOJIA }],
]);

/** A kind's two parameters have these ids plus its number. */
const [PRICE_PARAMS, LIMIT_PARAMS] = [5900, 5950];

export const dungeonParams = Object.fromEntries(
  [...BUYABLE.keys()].flatMap((type) => [
    ...(type === Kind.TYPE_BAOJIA ? [] : [[PRICE_PARAMS + type, { num: FIGHT_PRICE }]]),
    [LIMIT_PARAMS + type, { num: MOST_BOUGHT }],
  ]),
);
