import { AttConst } from '#protocol';
import type { EmblemName, Material } from '../art';
import { rowsOf, SKILL_TYPE, skillsOf } from '../generals/skillRow';

const { ATTR_FORCE, ATTR_HP_MAX } = AttConst;

interface TileSkill {
  id: number;
  name: string;
  emblem: EmblemName;
  ground: Material;
  dec: string;
  /** The attribute that it raises, and by how many per cent. */
  key: number;
  percent: number;
}

/** What the buff tiles of the underground dungeon give. Each has one buff, of the same id; the second outdoes the first. */
export const TILE_SKILLS: readonly TileSkill[] = [
  { id: 2801, name: '地火', emblem: 'sword', ground: 'vermilion', dec: '武力提升{}。', key: ATTR_FORCE, percent: 8 },
  { id: 2802, name: '龍脈', emblem: 'drum', ground: 'plum', dec: '武力提升{}。', key: ATTR_FORCE, percent: 16 },
  { id: 2803, name: '磐石', emblem: 'shield', ground: 'silk', dec: '生命提升{}。', key: ATTR_HP_MAX, percent: 12 },
];

export const tileSkillRows = rowsOf(
  TILE_SKILLS.flatMap(({ id, name, emblem, ground, percent, dec }) =>
    skillsOf([id, name, emblem, ground, percent, dec, { att_mater_buff: [id] }]),
  ),
  SKILL_TYPE.default,
);
