import { at, type EmblemName, emblem, fill, line, MAT, type Material, oval } from '../art';
import { fitted } from '../art/painters';
import { type Attribute, attributes } from '../equipment/rows';
import type { PictureRow } from '../types';

/** A row of `sub_general_skill`. */
interface SkillRow {
  name: string;
  active_require: number;
  require_lv: number;
  num: number;
  skill_icon: number;
  dec: string;
  /** Each `[kind, base, step]`; kind 1 is in hundredths of a per cent. */
  show_num: number[][];
  lvl_attr: Attribute[];
}

type Entry = [id: number, name: string, EmblemName, ground: Material, dec: string, Partial<SkillRow>];

const gains = (values: Parameters<typeof attributes>[0]) => ({ lvl_attr: attributes(values) });

/** Each tree is a root, two branches, and a leaf below each branch. */
const ENTRIES: Entry[] = [
  [101, '護主', 'shield', 'vermilion', '主將的武力提升{0}，生命提升{1}。', gains({ force: 8, hp: 120 })],
  [102, '銳擊', 'sword', 'slate', '主將的暴擊提升{0}。', gains({ crit: 50 })],
  [103, '堅甲', 'armour', 'silk', '主將的生命提升{0}。', gains({ hp: 200 })],
  [104, '追斬', 'cleave', 'plum', '主將攻擊時，有{0}的機率追加一擊。', { show_num: [[1, 300, 150]] }],
  [105, '死戰', 'flag', 'jade', '主將瀕死時，{0}秒內不受傷害。', { show_num: [[0, 1, 1]] }],
  [201, '獻策', 'fan', 'jade', '主將的智力提升{0}，統帥提升{1}。', gains({ intellect: 10, command: 6 })],
  [202, '洞察', 'lantern', 'silk', '主將的命中提升{0}。', gains({ hit: 60 })],
  [203, '輕煙', 'moon', 'slate', '主將的閃避提升{0}。', gains({ evade: 45 })],
  [204, '火計', 'flame', 'plum', '主將的技能傷害提升{0}。', { show_num: [[1, 200, 100]] }],
  [205, '回春', 'gourd', 'vermilion', '每十秒為主將回復{0}點生命。', { show_num: [[0, 100, 40]] }],
];

/** By the place in the tree: the place of the skill before it, and the level that one needs. */
const BEFORE = [undefined, [0, 2], [0, 2], [1, 3], [2, 3]];

export const subSkillRows: Record<number, SkillRow> = Object.fromEntries(
  ENTRIES.map(([id, name, , , dec, values], index) => {
    const place = index % BEFORE.length;
    const before = BEFORE[place];
    const opening = { active_require: before ? id - place + before[0] : 0, require_lv: before?.[1] ?? 0 };
    return [id, { name, ...opening, num: 1 + place, skill_icon: id, dec, show_num: [], lvl_attr: [], ...values }];
  }),
);

const medal = (subject: EmblemName, ground: Material) =>
  fill(oval(50, 50, 48), MAT[ground].shade) +
  fill(oval(50, 47, 42), MAT[ground].body) +
  line(oval(50, 50, 48), MAT.bronze.body, 3) +
  at(12, 12, emblem(subject), 0.76);

export const subSkillIcons = ENTRIES.map(
  ([id, , subject, ground]): PictureRow => [
    `icon/subMasterSkill/${id}.png`,
    78,
    78,
    fitted(100, 100, () => medal(subject, ground)),
  ],
);
