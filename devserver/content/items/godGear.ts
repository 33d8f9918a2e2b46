import { PropsType, PropsEquipSubType as Slot } from '#protocol';
import { emblem } from '../art/painters';
import { kind, type SampleItem } from './rows';

/** Using a piece of god armour in the bag opens its awakening. */
export const AT_GOD_ARMOUR = { uiCode: 1306 };
export const GOD_MARROW = 130031;

export const godGearSupplies = kind(PropsType.MATERIAL, 0, [
  GOD_MARROW,
  '神髓',
  5,
  emblem('shard', 'gold'),
  '天外隕石的精華，用於神兵與神裝覺醒。',
]);

/** The pieces that awakenings consume, and some that only the collection book shows. */
export const lesserGodGear: SampleItem[] = [
  ...kind(
    PropsType.EQUIP,
    Slot.GOD_WEAPON,
    [170003, '斷水神劍', 4, emblem('sword', 'silk'), '劍過水分，良久不合。'],
    [170004, '夔牛戰鼓', 4, emblem('drum'), '一擊聲聞五百里。'],
    [170005, '驚雷號角', 5, emblem('horn', 'gold'), '角聲起處，風雷相應。'],
  ),
  ...kind(
    PropsType.EQUIP,
    Slot.GOD_CLOTH,
    [180003, '追雲神靴', 4, emblem('boots', 'plum'), '踏雲而行，不沾塵土。', AT_GOD_ARMOUR],
    [180004, '玄武神佩', 4, emblem('amulet', 'jade'), '龜蛇相盤，百邪不侵。', AT_GOD_ARMOUR],
    [180005, '白虎神盔', 5, emblem('helmet', 'steel'), '虎目含威，敵騎望之卻步。', AT_GOD_ARMOUR],
  ),
];

/** For the rich player's bag: enough for a step of worn equipment, and of armour both worn and in the bag. */
export const spareGodGear = [
  { tid: GOD_MARROW, count: 100 },
  ...[0, 1].map((upgrade) => ({ tid: 170003, upgrade })),
  ...[0, 0, 1].map((upgrade) => ({ tid: 180003, upgrade })),
];
