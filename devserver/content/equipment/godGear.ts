/*
 * Holds the awakening steps of the god weapons and god clothes, with the pictures and words of
 * their screens. `awakening` expands a short list of steps into one table entry per item id, and
 * both tables are exported as well as placed in the content object. The picture names of the two
 * kinds come from one helper, so they follow the same pattern apart from a suffix.
 */
import { ColorType, PropsEquipSubType } from '#protocol';
import { at, emblem as drawEmblem, type EmblemName, form, glow, oval, rays, translucent, UI } from '../art';
import {
  button,
  caption,
  cellSocket,
  emblem,
  layered,
  panelGround,
  panelTitle,
  ribbon,
  sheet,
  title,
} from '../art/painters';
import { GOD_MARROW } from '../items/godGear';
import type { FeatureContent, Painter, PictureRow } from '../types';
import { heading } from './mountScreens';

/**
 * One demand for pieces to give up: `[GOD_WEAPON, VIOLET, 1, 1]` asks for a single violet god
 * weapon of step 1.
 */
type Sacrifice = [subType: number, color: number, step: number, count: number];

/** A row of `awake_list`. */
export interface GodAwakenRow {
  /**
   * Counts from 1, so it is one more than the row's index in `awake_list`.
   */
  step: number;
  step_skill: number;
  /**
   * Missing when the step needs no items, so a reader must test for it before taking it apart.
   */
  step_item1?: [tid: number, count: number];
  /**
   * Holds one or more demands; the second step of the god weapons asks for two plain violet pieces
   * and one of step 1.
   */
  awake_cost2: Sacrifice[];
}

/**
 * The `undefined` makes callers check the lookup, since pieces that do not awaken have no entry.
 */
export type GodAwakenTable = Record<number, { awake_list: GodAwakenRow[] } | undefined>;

const { GOD_WEAPON, GOD_CLOTH } = PropsEquipSubType;
const { VIOLET, ORANGE } = ColorType;

/** Each step brings the next skill. `marrow` 0: no items. */
function awakening(tids: number[], firstSkill: number, ...steps: [marrow: number, ...Sacrifice[]][]): GodAwakenTable {
  // The first number of a step is split from the demands that follow it. Skill ids must run on
  // without a gap: from 5421, three steps give 5421, 5422 and 5423.
  const awake_list = steps.map(([marrow, ...awake_cost2], index): GodAwakenRow => {
    const row = { step: index + 1, step_skill: firstSkill + index, awake_cost2 };
    // With no marrow the key is left out altogether, not set to a count of 0.
    return marrow > 0 ? { ...row, step_item1: [GOD_MARROW, marrow] } : row;
  });
  // All the ids share one and the same list, so changing a row for one piece at run time would
  // change it for the others too.
  return Object.fromEntries(tids.map((tid) => [tid, { awake_list }]));
}

/** 170004 does not awaken. */
export const godEquipAwakenRows = awakening(
  [170001, 170002, 170003, 170005],
  5421,
  [10, [GOD_WEAPON, VIOLET, 0, 1]],
  [20, [GOD_WEAPON, VIOLET, 0, 2], [GOD_WEAPON, VIOLET, 1, 1]],
  [0, [GOD_WEAPON, ORANGE, 1, 2]],
);

/** 180004 does not awaken. */
export const godClothAwakenRows = awakening(
  [180001, 180002, 180003, 180005],
  5431,
  [10, [GOD_CLOTH, VIOLET, 0, 1]],
  [0, [GOD_CLOTH, VIOLET, 0, 3]],
  [30, [GOD_CLOTH, VIOLET, 0, 1], [GOD_CLOTH, VIOLET, 1, 1]],
);

/** The language id with which the server refuses a step beyond the last. */
export const GOD_AT_TOP = 1397;

/**
 * The offset and scale are fixed to suit a picture of 112 by 112, because the inner drawing is not
 * told the size.
 */
const emptySlot = (name: EmblemName) => cellSocket(() => translucent(0.3, at(22, 22, drawEmblem(name, 'ash'), 0.68)));

/** A lit dais, above whose middle the piece floats. */
const dais: Painter = (w, h) =>
  glow(w / 2, h * 0.42, w * 0.42, '#ffc871', 0.35) +
  translucent(0.35, at(w / 2, h * 0.42, rays(0, w * 0.4))) +
  form(oval(w / 2, h - 46, w * 0.42, 36), 'lacquer', { shade: 8 }) +
  form(oval(w / 2, h - 58, w * 0.34, 26), 'bronze', { shade: 5 }) +
  form(oval(w / 2, h - 61, w * 0.28, 18), 'jade', { shade: 4 });

/**
 * The ribbon comes first so that the words lie on it. Without a `look` the title keeps its own
 * default.
 */
const notice = (words: string, look?: 'white') => layered(ribbon(110, UI.well), title(words, look));

/** What the two sheets have alike; `suffix` ends the names of the notices. */
const kindPictures = (name: string, slots: EmblemName[], suffix: string): PictureRow[] => [
  ...slots.map((slot, index): PictureRow => [`default_${index + 1}`, 112, 112, emptySlot(slot)]),
  ['consume', 64, 64, emblem(slots[0], 'ash')],
  ['activeFont_1', 200, 32, caption(`穿戴${name}即可覺醒`, { size: 22, color: UI.cream })],
  [`awakenMax${suffix}`, 420, 44, notice('已覺醒至頂')],
  [`awakenNo${suffix}`, 420, 44, notice(`此${name}不可覺醒`, 'white')],
];

/**
 * The number of slots sets how many `default_` pictures a sheet gets, four for weapons and five
 * for clothes, and the first slot also supplies the `consume` picture. The suffix makes the
 * notices `awakenMax_1` in one sheet and plain `awakenMax` in the other. The text for the highest
 * step is keyed by `GOD_AT_TOP`, so the refusal id and its words stay together.
 */
export const godGear: FeatureContent = {
  pictures: [
    panelTitle('godEquip', '神兵'),
    panelTitle('godCloth', '神裝'),
    ['image/godEquip/bg.png', 340, 567, panelGround('#b5742a', 5)],
    ...sheet('godEquip', [
      ...kindPictures('神兵', ['bow', 'shield', 'sword', 'horn'], '_1'),
      ['showBg', 320, 340, dais],
      heading('awakenTitle_1', '神兵覺醒'),
      ['cost', 420, 30, layered(ribbon(140, UI.well), caption('覺醒消耗', { color: UI.cream }))],
      ['btn_awaken', 164, 67, button('primary', '覺醒')],
    ]),
    ...sheet('godCloth', kindPictures('神裝', ['armour', 'helmet', 'boots', 'amulet', 'rings'], '')),
  ],
  tables: {
    god_equip_awake: godEquipAwakenRows,
    god_cloth_awake: godClothAwakenRows,
    language: {
      1396: '消耗神髓與其他神兵，可使神兵覺醒，提升屬性並獲得覺醒效果。品質或階數更高的神兵也可作為材料。',
      [GOD_AT_TOP]: '已覺醒至最高等級',
      1399: '覺醒',
      1631: '消耗神髓與其他神裝，可使神裝覺醒，提升屬性並獲得覺醒效果。材料的品質與星級須與要求相同。',
      100878: '覺醒',
      100881: '{0}正穿戴此神裝，不可作為材料',
      100882: '最多選擇{0}件神裝',
      100884: '所選神兵的品質高於要求，確定要消耗嗎？',
      100885: '所選神兵的階數高於要求，確定要消耗嗎？',
      100888: '尚未穿戴',
      100890: '{0}正穿戴此神兵，不可作為材料',
      100891: '最多選擇{0}件神兵',
      100892: '神兵',
    },
  },
};
