/*
 * Turns the roster into table rows and portraits, and joins them with the growth, skills, texts
 * and window pictures of the neighbouring modules. Everything made per sub-general is keyed by his
 * tid, so a new roster entry gets his rows and portrait without a change here.
 */
import { MasterType } from '#protocol';
import { caption, card, layered, plate, portrait } from '../art/painters';
import { attributes } from '../equipment/rows';
import { levels } from '../generals/rows';
import type { FeatureContent, PictureRow } from '../types';
import { MAX_AWAKENING, subAwakeRows, subGrowRows } from './growth';
import { windowPictures } from './pictures';
import { type SampleSubGeneral, subRoster } from './roster';
import { subSkillIcons, subSkillRows } from './skills';
import { SUB_REFUSAL, texts } from './texts';

export { MAX_AWAKENING, SUB_REFUSAL, subRoster };

/**
 * Also sent as parameter 5501, so the table and code that imports this share one limit.
 */
export const MAX_SUB_GENERALS = 50;

function rowOf({ tid, name, color, type, firstSkill }: SampleSubGeneral) {
  // The attribute of his own type weighs 14 and the other two 8, times the colour. A FORCE general
  // of colour 4 gets 56 force, 32 intellect and 32 command.
  const points = (kind: MasterType) => (kind === type ? 14 : 8) * color;
  const { FORCE, INTELLECT, COMMANDER } = MasterType;
  return {
    name,
    color,
    type,
    head: tid,
    active_require: levels(firstSkill, firstSkill + 4),
    sp_limit: 150,
    book_show: 1,
    sub_attr: attributes({
      force: points(FORCE),
      intellect: points(INTELLECT),
      command: points(COMMANDER),
      hp: 150 * color,
    }),
  };
}

export const subGeneralRows = Object.fromEntries(subRoster.map((it) => [it.tid, rowOf(it)]));

export const subgenerals: FeatureContent = {
  pictures: [
    ...subRoster.map(({ tid, look }): PictureRow => [`icon/prop/${tid}.png`, 95, 95, portrait(look)]),
    ...subSkillIcons,
    ...windowPictures,
    ['subPubSkin_json.bg_3_png', 180, 210, card()],
    [
      'subPubSkin_json.tip_png',
      460,
      40,
      layered(plate('vermilion'), caption('副將數量已達上限，請先整理', { size: 22, color: '#fff1cf' })),
    ],
  ],
  tables: {
    sub_general: subGeneralRows,
    sub_general_awake: subAwakeRows,
    sub_general_grow: subGrowRows,
    sub_general_skill: subSkillRows,
    sys_param: { 5501: { num: MAX_SUB_GENERALS } },
    language: texts,
  },
};
