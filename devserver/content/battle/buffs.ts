/*
 * Builds the rows of the buff table and the pictures of the buff icons from one list. Handwritten
 * entries, adviser skills and underground tile skills are brought into the same tuple form and
 * joined in `ALL`. `buffRows` and `buffIcons` both read that list, so an entry added to it gets
 * its row and its picture together. Ids have to differ across the three sources, because the last
 * entry with an id replaces the earlier ones in the table.
 */
import { AttConst } from '#protocol';
import { at, type EmblemName, emblem, fill, line, MAT, type Material, rect } from '../art';
import { fitted } from '../art/painters';
import { green } from '../generals/rows';
import { adviserSkills } from '../generals/skills';
import { TILE_SKILLS } from '../modes/undergroundSkills';
import type { PictureRow, Table } from '../types';
import { BUFF, BUFF_EFFECT, lastingBuffOf } from './buffIds';

const { ATTR_FORCE, ATTR_HP_NOW, ATTR_SHIELD_MAX } = AttConst;
const TYPE = { buff: 1, debuff: 2 };
const EFFECT = { add: 1, reduce: 2, state: 3 };
/**
 * These numbers go into `effect_att_type`, the column that holds an attribute key in the other
 * rows. `effect_type` tells which of the two meanings applies, so `state` sets both together.
 */
const STATE = { dizzy: 1, invincible: 5, noSkill: 7 };
const SHARE = 1;
const FOR_EACH_FALLEN = 1;
/** From this duration on the client takes a buff for one that lasts the fight. */
const WHOLE_FIGHT = 300;

/** A row of the table `buff`. */
const PLAIN = {
  name: '',
  dec: '',
  type: TYPE.buff,
  effect_time: 0,
  cd: 0,
  icon: 0,
  effect_id: [] as number[],
  effect_id_down: [] as number[],
  effect_id_head: [] as number[],
  max_add_num: 1,
  effect_type: EFFECT.add,
  effect_att_type: 0,
  effect_att_val_type: 0,
  effect_att_val: 0,
  lv_effect_att_val: 0,
  lv_effective_probability: 0,
  execute_type: 0,
  effective_probability: 0,
  reset: 1,
  resistance: 0,
};
type Columns = Partial<typeof PLAIN>;

/**
 * The value is stored in hundredths of a percent: 25 becomes 2500. `more` is spread last, so it
 * can override the columns set here.
 */
const share = (key: number, percent: number, more: Columns = {}): Columns => ({
  effect_att_type: key,
  effect_att_val_type: SHARE,
  effect_att_val: percent * 100,
  ...more,
});

const state = (which: number, more: Columns): Columns => ({
  effect_type: EFFECT.state,
  effect_att_type: which,
  effect_att_val: 1,
  ...more,
});

const HARMFUL = { type: TYPE.debuff, resistance: 1 };

/** A `{}` in the description takes the share. */
type Entry = [id: number, name: string, EmblemName, ground: Material, seconds: number, dec: string, Columns];

// biome-ignore format: a table
const ENTRIES: Entry[] = [
  [BUFF.stun, '暈眩', 'rings', 'plum', 2, '無法移動，也無法攻擊。', state(STATE.dizzy, { ...HARMFUL, effect_id: [BUFF_EFFECT.stars] })],
  [BUFF.invincible, '無敵', 'amulet', 'gold', 3, '不受任何傷害。', state(STATE.invincible, { effect_id: [BUFF_EFFECT.halo] })],
  [BUFF.silence, '封技', 'mute', 'plum', 5, '無法施放技能。', state(STATE.noSkill, { ...HARMFUL, effect_id_head: [BUFF_EFFECT.seal] })],
  [BUFF.drums, '鼓舞', 'drum', 'jade', 12, '武力提升{}。', share(ATTR_FORCE, 25, { effect_id_down: [BUFF_EFFECT.fervour] })],
  [BUFF.weakness, '力竭', 'shard', 'plum', 8, '武力降低{}。', share(ATTR_FORCE, 15, { ...HARMFUL, effect_type: EFFECT.reduce, effect_id: [BUFF_EFFECT.sinking] })],
  [BUFF.shield, '鐵壁', 'shield', 'silk', 12, '護盾可抵擋相當於生命{}的傷害。', share(ATTR_SHIELD_MAX, 25)],
  [BUFF.veteran, '久經沙場', 'armour', 'silk', WHOLE_FIGHT, '護盾可抵擋相當於生命{}的傷害。', share(ATTR_SHIELD_MAX, 15)],
  [BUFF.healing, '回春', 'gourd', 'jade', 6, '每秒回復{}的生命。', share(ATTR_HP_NOW, 2, { cd: 1000, effect_id: [BUFF_EFFECT.healing] })],
  [BUFF.vengeance, '哀兵', 'sword', 'vermilion', WHOLE_FIGHT, '每折損一名士兵，武力提升{}。', share(ATTR_FORCE, 1, { execute_type: FOR_EACH_FALLEN, max_add_num: 20 })],
  [BUFF.restraint, '陣法剋制', 'flag', 'vermilion', WHOLE_FIGHT, '陣法剋制敵軍，武力提升{}。', share(ATTR_FORCE, 10)],
];

const advice = adviserSkills.map(({ id, skill, key }): Entry => {
  // The icon is the skill's id, not the buff's, so advisers with the same skill share one picture.
  const columns = share(key, skill.percent, { icon: skill.id });
  const dec = skill.dec.replace('擔任軍師時，首戰', '');
  return [lastingBuffOf(id), skill.name, skill.emblem, skill.ground, WHOLE_FIGHT, dec, columns];
});

const underground = TILE_SKILLS.map(
  ({ id, name, emblem, ground, dec, key, percent }): Entry => [
    id,
    name,
    emblem,
    ground,
    WHOLE_FIGHT,
    dec,
    share(key, percent),
  ],
);

const ALL = [...ENTRIES, ...advice, ...underground];

/**
 * The order of the spreads matters: `PLAIN` fills every column, and the entry's own columns come
 * last, so an `icon` given there wins over the id.
 */
export const buffRows: Table = Object.fromEntries(
  ALL.map(([id, name, , , seconds, words, columns]) => {
    // This undoes the scaling of `share`: 2500 / 100 gives 25%. Only the first `{}` is replaced. A
    // state's value of 1 would read 0.01%, but the state descriptions have no `{}`.
    const dec = words.replace('{}', green(`${(columns.effect_att_val ?? 0) / 100}%`));
    return [id, { ...PLAIN, name, dec, icon: id, effect_time: seconds * 1000, ...columns }];
  }),
);

const medal = (subject: EmblemName, ground: Material) =>
  fill(rect(1, 1, 98, 98, 8), MAT.bronze.line) +
  fill(rect(5, 5, 90, 90, 5), MAT[ground].shade) +
  at(15, 15, emblem(subject), 0.7) +
  line(rect(5, 5, 90, 90, 5), MAT.bronze.light, 5);

/**
 * Keyed by the icon that the row will show, so each picture is made once. Among entries with the
 * same icon, the last one supplies emblem and ground.
 */
const subjects = new Map(ALL.map((entry) => [entry[6].icon ?? entry[0], entry]));

export const buffIcons = Array.from(
  subjects,
  ([icon, [, , subject, ground]]): PictureRow => [
    `icon/buff/${icon}.png`,
    46,
    46,
    fitted(100, 100, () => medal(subject, ground)),
  ],
);
