import { DICE_ITEM, RICH_DICE_ITEMS } from '../activities/diceItem';
import { DRAW_ITEM, RICH_DRAW_ITEMS } from '../activities/drawItem';
import { RICH_DUNGEON_TOKENS } from '../activities/dungeonTokens';
import { RICH_TOKENS } from '../activities/holidayTokens';
import { RICH_WHEEL_ITEMS, WHEEL_ITEM } from '../activities/wheelGoods';
import { spareCopies, WASH } from '../equipment/forge/tables';
import { RICH_RECRUIT_ITEMS } from '../recruit/recruitItems';
import { cardTid } from './cards';
import { composeRows, debrisTid } from './debris';
import { equipment, jewels } from './equipment';
import { spareGodGear } from './godGear';
import { spareMounts } from './spareMounts';
import { supplies } from './supplies';

interface StartingItem {
  tid: number;
  count?: number;
  expiredTime?: number;
  strength?: number;
  upgrade?: number;
}

export const RENAME_CARD = 135001;
/** The general that the tutorial composes. */
const TUTORIAL_DEBRIS = debrisTid(1064);
/** The battle of this step drops the wine with which the next levels a general. */
export const WINE = { step: 7, item: { tid: 110001, count: 3 } };
const WEEK_SECONDS = 7 * 24 * 3600;

/** Enough to revive four generals of the country war. The fifth costs gold. */
const LAMPS = { tid: 130002, count: 9 };

/** Of these the rich player has few: lock items, for one, for just one wash with two locks. */
const SCARCE = new Map([
  ...RICH_RECRUIT_ITEMS,
  ...RICH_TOKENS,
  ...RICH_DUNGEON_TOKENS,
  [WASH.lock, WASH.locksNeeded[2]],
  [DRAW_ITEM, RICH_DRAW_ITEMS],
  [DICE_ITEM, RICH_DICE_ITEMS],
  [WHEEL_ITEM, RICH_WHEEL_ITEMS],
  [LAMPS.tid, LAMPS.count],
]);

const compositions = (tid: number, times: number) => ({ tid, count: Math.floor(composeRows[tid].compose_num * times) });

/** Some of every kind, for every tab. */
const richItems = (now: number): StartingItem[] => [
  ...supplies.map(({ tid, row }) => ({
    tid,
    count: SCARCE.get(tid) ?? (row.isCanUseMore && !row.uiCode ? 12 : 60 * (7 - row.color)),
  })),
  { tid: 130006, count: 40 },
  { tid: 130012, count: 40 },
  { tid: 111002, count: 3, expiredTime: now + WEEK_SECONDS },
  { tid: cardTid(1004), count: 2 },
  { tid: cardTid(1015) },
  { tid: cardTid(3002) },
  ...equipment.map(({ tid, row }) => ({ tid, strength: tid < 170000 ? (row.color - 2) * 3 : 0 })),
  ...jewels.filter(({ row }) => row.stoneLv % 2 === 1).map(({ tid, row }) => ({ tid, count: 30 - 5 * row.stoneLv })),
  compositions(140001, 2),
  compositions(140002, 1),
  compositions(debrisTid(1010), 0.5),
  compositions(TUTORIAL_DEBRIS, 1.5),
  compositions(debrisTid(3001), 1),
  compositions(254001, 3.5),
  compositions(260002, 1),
  ...spareGodGear,
  ...spareCopies,
  ...spareMounts,
];

/** A new player holds what the tutorial asks for: the card for its rename and the debris of one general. */
export function startingBag(
  isRich: boolean,
  now: number,
  doneSteps: readonly number[] = [],
): { capacity: number; items: StartingItem[] } {
  if (isRich) return { capacity: 300, items: richItems(now) };
  const wine = doneSteps.includes(WINE.step) && !doneSteps.includes(WINE.step + 1) ? [WINE.item] : [];
  return { capacity: 100, items: [{ tid: RENAME_CARD }, compositions(TUTORIAL_DEBRIS, 1), ...wine] };
}
