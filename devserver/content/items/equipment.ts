/*
 * Defines the gear that players wear, the mounts and the gems. Gear is written out by hand, slot
 * by slot, while gems are computed from four kinds and five levels. The lists are kept apart
 * because other modules treat them differently: startingBags.ts gives the rich player one of
 * everything in `equipment` and several gems of the odd levels, but nothing from `flownMounts`.
 * debris.ts also picks four pieces out of `equipment` by id.
 */
import { JewelType, PropsType, PropsEquipSubType as Slot } from '#protocol';
import type { Material, Quality } from '../art';
import { emblem } from '../art/painters';
import { AT_GOD_ARMOUR } from './godGear';
import { gem } from './icons';
import { type Entry, kind, type SampleItem } from './rows';

const slot = (subType: Slot, ...entries: Entry[]) => kind(PropsType.EQUIP, subType, ...entries);

/**
 * The id carries meaning for the starting bag: below 170000 a piece comes strengthened by three
 * for each color above 2, so 156001 with color 6 has strength 12, and from 170000 on it has 0.
 */
export const equipment: SampleItem[] = [
  ...slot(
    Slot.WEAPON,
    [151001, '獵弓', 2, emblem('bow'), '山中獵戶慣用的桑木弓，輕便稱手。'],
    [154001, '青鋒劍', 4, emblem('sword'), '百煉精鋼打就，出鞘時一泓青光。'],
    [156001, '照夜', 6, emblem('sword', 'gold'), '相傳以隕鐵鑄成，暗夜裡可照見十步。'],
  ),
  ...slot(
    Slot.CLOTH,
    [153002, '犀皮甲', 3, emblem('armour', 'wood'), '七層犀皮疊壓而成，尋常箭矢難以穿透。'],
    [155002, '明光鎧', 5, emblem('armour'), '護心鏡打磨如水，日光之下耀人眼目。'],
  ),
  ...slot(
    Slot.JADE,
    [153003, '青玉璧', 3, emblem('bi'), '溫潤無瑕，佩之可定心神。'],
    [155003, '雙龍環', 5, emblem('rings', 'gold'), '兩環相扣，取首尾相應之意。'],
  ),
  ...slot(
    Slot.BOOK,
    [152004, '行軍紀要', 2, emblem('slips', 'wood'), '老卒口述的紮營與行軍之法。'],
    [154004, '六韜', 4, emblem('book', 'vermilion'), '文武龍虎豹犬六卷，用兵之道盡在其中。'],
  ),
  ...slot(
    Slot.HORSE,
    [160001, '黃驃馬', 3, emblem('horse', 'tawny'), '耐得飢寒，走得長路，軍中最可靠的夥伴。'],
    [160002, '踏雪烏騅', 5, emblem('horse', 'slate'), '通體如墨，四蹄踏雪，日行千里。'],
    [160003, '赤焰駒', 6, emblem('horse', 'vermilion'), '奔馳時鬃毛如火，非蓋世英雄不能駕馭。'],
  ),
  ...slot(
    Slot.GOD_WEAPON,
    [170001, '落日神弓', 5, emblem('bow', 'gold'), '弓開如滿月，箭去可落日。'],
    [170002, '鎮嶽神盾', 6, emblem('shield', 'gold'), '立於陣前，如山嶽不可撼動。'],
  ),
  ...slot(
    Slot.GOD_CLOTH,
    [180001, '麒麟神盔', 5, emblem('helmet', 'gold'), '盔上麒麟昂首，萬軍之中一望可知。', AT_GOD_ARMOUR],
    [180002, '朱雀神鎧', 6, emblem('armour', 'vermilion'), '浴火而成，甲片至今猶有餘溫。', AT_GOD_ARMOUR],
  ),
  ...slot(
    Slot.SUB_WEAPON,
    [190001, '護衛短劍', 3, emblem('sword', 'bronze'), '副將貼身的短劍，危急時護主周全。'],
    [190005, '破陣長劍', 5, emblem('sword', 'jade'), '劍身沉重，久經戰陣的副將才使得動。', { useLvl: 20 }],
  ),
  ...slot(Slot.SUB_CLOTH, [190002, '鎖子甲', 4, emblem('armour', 'steel'), '鐵環相銜，輕而不失堅韌。副將專用。']),
  ...slot(Slot.SUB_JADE, [190003, '同心環', 4, emblem('rings'), '主副同心，其利斷金。副將專用。']),
  ...slot(Slot.SUB_BOOK, [190004, '參軍手札', 3, emblem('book', 'leaf'), '帳前議事的筆錄。副將專用。']),
];

/** What a mount becomes by flying up; nobody gets one any other way. */
export const flownMounts = slot(
  Slot.HORSE,
  [160013, '赤焰駒·追風', 6, emblem('horse', 'russet'), '赤焰駒一度飛昇，四蹄生風，望塵莫及。'],
  [160023, '赤焰駒·踏焰', 6, emblem('horse', 'gold'), '赤焰駒再度飛昇，所過之處烈焰不熄。'],
);

/**
 * The attribute goes into the description and the material colours the picture. The order of the
 * rows is free, since the id comes from the enum value.
 */
const JEWELS: [JewelType, name: string, attribute: string, Material][] = [
  [JewelType.FORCE, '赤晶', '武力', 'vermilion'],
  [JewelType.INTELLECT, '蒼晶', '智力', 'silk'],
  [JewelType.COMMAND, '碧晶', '統帥', 'jade'],
  [JewelType.LIFE, '紫晶', '生命', 'plum'],
];
/** A gem's name leaves out its level, which the cell shows and messages put before it. */
const GRADES = ['碎', '粗', '精', '華', '御'];
/**
 * The position is the level less one, shared with `GRADES`; a color without a grade beside it
 * would put "undefined" into the name.
 */
const QUALITY_BY_LEVEL: Quality[] = [2, 3, 4, 5, 6];

/** 120101 is the force gem of level 1, 120405 the life gem of level 5. */
export const jewels: SampleItem[] = JEWELS.flatMap(([subType, name, attribute, material]) =>
  QUALITY_BY_LEVEL.flatMap((color, index) => {
    const stoneLv = index + 1;
    const des = `鑲嵌於裝備，可提升武將的${attribute}。同級寶石可合成更高一級。`;
    // For the life gem of level 5 this is 120000 + 400 + 5. gifts.ts writes such ids out by hand,
    // so a change of the formula has to be carried over there.
    const tid = 120000 + subType * 100 + stoneLv;
    // `gem` insets the picture by 20 - 4 * level, which is 16 at level 1 and 0 at level 5, so
    // there is no room left for a bigger one.
    return kind(PropsType.JEWEL, subType, [
      tid,
      GRADES[index] + name,
      color,
      gem(material, stoneLv),
      des,
      { stoneLv, uiCode: 1304 },
    ]);
  }),
);
