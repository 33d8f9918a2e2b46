/*
 * Defines the consumables, materials and gift boxes, and joins them with entries that other
 * features own, such as recruiting, activities and the city. `normal`, `material` and `kind` turn
 * short entries into full rows, and `effect` and the small helpers supply the fields that differ
 * from the defaults. What an item does is then read from its row: `uiCode` for a screen to open,
 * `effectType` with `effectList` for a direct result. The combined list also decides what the rich
 * player's bag holds.
 */
import {
  GiftSubType,
  PropsMaterialSubType as Material,
  MoneyType,
  PropsNormalSubType as Normal,
  PropsType,
  UseEffectType,
  PropsVirtualSubType as Virtual,
} from '#protocol';
import { diceItem } from '../activities/diceItem';
import { drawItem } from '../activities/drawItem';
import { dungeonTokens } from '../activities/dungeonTokens';
import { hammers } from '../activities/hammers';
import { tokenItems } from '../activities/holidayTokens';
import { wheelItem } from '../activities/wheelGoods';
import { emblem } from '../art/painters';
import { appearanceItems } from '../city/appearance';
import { EXCHANGE_SILK, TREASURE_MATERIAL } from '../generals/accountTables';
import { recruitItems } from '../recruit/recruitItems';
import { badged } from './icons';
import { type Entry, effect, kind, type SampleItem } from './rows';

const { ADD_GENERAL_EXP, ADD_GIFT, ADD_MASTER_FEATS, ADD_MONEY, ADD_SELECT_PROPS_GIFT, ADD_VIP_EXP } = UseEffectType;

/**
 * The sub-type is a plain number here because it comes from more than one enum: the pouches of
 * money take theirs from `Virtual`, the merit tokens from `Material`.
 */
const normal = (subType: number, ...entries: Entry[]) => kind(PropsType.NORMAL, subType, ...entries);
const material = (subType: number, ...entries: Entry[]) => kind(PropsType.MATERIAL, subType, ...entries);

/** Items whose use opens a screen, by jump code. */
const atGeneralLevel = (exp: number) => ({ ...effect(ADD_GENERAL_EXP, exp), uiCode: 1206 });
/**
 * Unlike wine, fodder sets no `effectType` and leaves `isCanUseMore` at 0; it carries just the
 * amount of experience and the screen.
 */
const atMount = (exp: number) => ({ effectList: [exp], uiCode: 1401 });
/**
 * The pills carry no amount in their rows, only the screen.
 */
const AT_MOUNT_PILLS = { uiCode: 1403 };

/**
 * Amounts stand twice, in the description and in the effect, and nothing ties them together, so
 * change both. For money `effectList` holds the currency first and then the amount, as in gold and
 * 100 for the pouch 111001. The fields also steer the rich player's bag: what can be used several
 * at once without a screen comes 12 at a time, anything else 60 * (7 - color), unless it is listed
 * as scarce. So 111001 comes 12 times, but wine 110001, which has a screen and color 2, 300 times.
 */
const usables: SampleItem[] = [
  ...normal(
    Normal.MASTER_EXP,
    [110001, '村釀', 2, emblem('jar'), '犒軍的濁酒，可使武將獲得500點經驗。', atGeneralLevel(500)],
    [110002, '陳釀', 3, emblem('jar', 'silk'), '窖藏十年，可使武將獲得2000點經驗。', atGeneralLevel(2000)],
    [110003, '御酒', 4, emblem('jar', 'gold'), '天子所賜，可使武將獲得10000點經驗。', atGeneralLevel(10_000)],
  ),
  ...normal(
    Normal.HORSE_EXP,
    [110011, '苜蓿', 2, emblem('grain', 'leaf'), '鮮嫩的牧草，可使坐騎獲得100點經驗。', atMount(100)],
    [110012, '精料', 3, emblem('grain', 'russet'), '豆麥拌成的上等馬料，可使坐騎獲得500點經驗。', atMount(500)],
  ),
  ...normal(Normal.SUB_MASTER_BOOK, [
    110023,
    '副將技能書',
    4,
    emblem('book', 'plum'),
    '研讀後可使副將獲得10點技能點。',
    { effectList: [10], uiCode: 1213 },
  ]),
  ...normal(
    0,
    [
      110024,
      '副將經驗丹',
      3,
      emblem('gourd', 'wood'),
      '可使副將獲得1000點經驗。',
      { effectList: [1000], uiCode: 1211 },
    ],
    [110030, '屬性丹', 5, emblem('gourd', 'jade'), '給武將服用，可永久提升屬性。', { uiCode: 1201 }],
    [135001, '更名帖', 4, emblem('letter'), '呈上此帖，可更改一次主公的名號。', { uiCode: 2401 }],
    ...appearanceItems,
  ),
  ...normal(Virtual.GOLD_COIN, [
    111001,
    '元寶袋',
    5,
    badged(emblem('pouch'), emblem('ingot')),
    '沉甸甸的錦袋，打開可獲得100元寶。',
    effect(ADD_MONEY, MoneyType.GOLD_COIN, 100),
  ]),
  ...normal(Virtual.SILVER_COIN, [
    111002,
    '銀兩袋',
    3,
    badged(emblem('pouch', 'silk'), emblem('ingot', 'steel')),
    '一袋官銀，打開可獲得10000銀兩。',
    effect(ADD_MONEY, MoneyType.SILVER_COIN, 10_000),
  ]),
  ...normal(Virtual.FOOD_GRASS, [
    111003,
    '軍糧包',
    1,
    emblem('grain', 'wood'),
    '捆紮妥當的軍糧，打開可獲得2000糧草。',
    effect(ADD_MONEY, MoneyType.FOOD_GRASS, 2000),
  ]),
  ...normal(Virtual.VIP_INTEGRAL, [
    111006,
    '貴賓帖',
    5,
    emblem('letter', 'gold'),
    '使用後可獲得50點VIP經驗。',
    effect(ADD_VIP_EXP, 50),
  ]),
  ...normal(
    Material.FEATS_CARD,
    [112001, '記功牌', 3, emblem('token'), '賜予武將，可使其獲得100點功勳。', effect(ADD_MASTER_FEATS, 100)],
    [
      112002,
      '大功牌',
      5,
      emblem('token', 'bronze'),
      '賜予武將，可使其獲得1000點功勳。',
      effect(ADD_MASTER_FEATS, 1000),
    ],
  ),
];

/**
 * Most entries here only get consumed by some other screen, so they need no effect; a `uiCode`
 * merely leads there from the bag. The imported lists near the end hold entries and not finished
 * items, which is why they go through `material` and all get sub-type 0; `drawItem`, `diceItem`
 * and `wheelItem` are single entries and are therefore not spread. Their ids share one number
 * space with those written here, so a new id must be free in both.
 */
const materials: SampleItem[] = [
  ...material(
    Material.HORSE,
    [110018, '武力內丹', 4, emblem('gourd', 'vermilion'), '餵給坐騎，可永久提升武力。', AT_MOUNT_PILLS],
    [110019, '智力內丹', 4, emblem('gourd', 'silk'), '餵給坐騎，可永久提升智力。', AT_MOUNT_PILLS],
    [110020, '統帥內丹', 4, emblem('gourd', 'gold'), '餵給坐騎，可永久提升統帥。', AT_MOUNT_PILLS],
    [110021, '生命內丹', 4, emblem('gourd', 'plum'), '餵給坐騎，可永久提升生命。', AT_MOUNT_PILLS],
    [130021, '飛昇靈羽', 5, emblem('fan', 'vermilion'), '神鳥遺落的翎羽，用於坐騎飛昇。'],
  ),
  ...material(
    Material.EQUIP,
    [130001, '精鐵', 2, emblem('ingot', 'slate'), '千錘百煉的鐵錠，用於洗煉裝備。', { uiCode: 1302 }],
    [130003, '洗煉鎖', 4, emblem('amulet', 'steel'), '洗煉裝備時，可鎖住一條屬性不變。', { uiCode: 1302 }],
  ),
  ...material(
    Material.MASTER,
    [TREASURE_MATERIAL, '寶物精魄', 4, emblem('gem', 'plum'), '凝著寶光的晶石，用於寶物進階。'],
    [EXCHANGE_SILK, '求賢玉帛', 5, emblem('scroll', 'gold'), '禮聘名士的厚禮，用於置換武將。'],
    [130002, '還魂燈', 4, emblem('lantern'), '一燈不滅，可使國戰中陣亡的武將重返沙場。'],
    [130004, '進階虎符', 3, emblem('tally', 'bronze'), '兩半相合方可點兵，用於武將進階。', { uiCode: 1202 }],
    [131001, '破境丹', 5, emblem('cauldron'), '九轉方成的丹藥，用於武將突破。'],
    [131002, '升品玉璧', 6, emblem('bi', 'vermilion'), '完璧無瑕，用於提升武將的品質。'],
    [131003, '古陣殘圖', 4, emblem('scroll', 'jade'), '前人推演陣法的手稿，用於陣法精煉。'],
    [131004, '點陣令旗', 3, emblem('flag', 'silk'), '旗動則陣變，用於高階的陣法精煉。'],
    [131005, '修煉心得', 3, emblem('slips'), '武將研讀後，可獲得100修煉點。', { effectList: [100] }],
    [136013, '橙將萬能碎片', 5, emblem('shard', 'bronze'), '可代替任意橙色武將的碎片。'],
    [136014, '紅將萬能碎片', 6, emblem('shard', 'vermilion'), '可代替任意紅色武將的碎片。'],
  ),
  ...material(Material.MINOR_MASTER, [
    130005,
    '副將印',
    4,
    emblem('seal', 'bronze'),
    '用於副將覺醒。',
    { uiCode: 1212 },
  ]),
  ...material(Material.COUNSELLOR, [130007, '軍師羽扇', 5, emblem('fan'), '運籌帷幄之中，用於提升軍師等級。']),
  ...material(0, ...recruitItems, drawItem, ...tokenItems, ...hammers, ...dungeonTokens, diceItem, wheelItem, [
    134001,
    '營造圖',
    3,
    emblem('scroll', 'wood'),
    '匠人繪製的圖樣，用於城中營造。',
  ]),
  ...material(0, [200701, '軍械殘件', 4, emblem('ingot', 'bronze'), '攻城所得，各城每日產出，用於修造軍械。']),
];

/** A plain gift names a row of `gift_pre`, a choose-one gift an award package. */
const chooseFrom = (packageId: number) => effect(ADD_SELECT_PROPS_GIFT, packageId);

/**
 * The number in the effect is the link to gifts.ts: 200002 carries 2 and so opens `giftRows[2]`,
 * while 200101 carries 7001, a key of `choices`. The descriptions promise what those tables hold,
 * for example a gem of level 2 for the ids 120102 to 120402, and have to be changed along with
 * them. The level limit of 200003 likewise stands in both its text and `useLvl`.
 */
const gifts: SampleItem[] = [
  ...kind(
    PropsType.GIFT,
    0,
    [200001, '出征禮包', 3, emblem('chest', 'wood'), '銀兩、糧草與美酒，為初次出征備齊。', effect(ADD_GIFT, 1)],
    [200002, '寶石漆匣', 4, emblem('chest'), '打開可獲得銀兩與一顆隨機的2級寶石。', effect(ADD_GIFT, 2)],
    [200003, '封侯大禮', 6, emblem('chest', 'gold'), '主公60級方可開啟。', { ...effect(ADD_GIFT, 3), useLvl: 60 }],
  ),
  ...kind(
    PropsType.GIFT,
    GiftSubType.PROPS,
    [200101, '寶石自選箱', 4, badged(emblem('chest', 'silk'), emblem('gem')), '可任選一種3級寶石。', chooseFrom(7001)],
    [
      200102,
      '軍備自選箱',
      5,
      badged(emblem('chest', 'jade'), emblem('sword')),
      '可任選一件橙色裝備。',
      chooseFrom(7002),
    ],
  ),
];

/**
 * The order does not decide how the bag shows them, since `kind` gives each row a sort number from
 * type and id. An item has to be in one of the three lists to reach both the `item` table and the
 * rich player's bag.
 */
export const supplies: SampleItem[] = [...usables, ...materials, ...gifts];
