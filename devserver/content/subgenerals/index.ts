import { MasterType } from '#protocol';
import { caption, card, layered, plate, portrait } from '../art/painters';
import { attributes } from '../equipment/rows';
import { green, levels } from '../generals/rows';
import type { FeatureContent, PictureRow } from '../types';
import { type SampleSubGeneral, subRoster } from './roster';
import { subSkillIcons, subSkillRows } from './skills';

export { subRoster };

export const MAX_SUB_GENERALS = 50;
export const MAX_AWAKENING = 5;
/** The language ids with which the server refuses a request about a sub-general. */
export const SUB_REFUSAL = { noSubGeneral: 101402, rosterFull: 105501 } as const;

function rowOf({ tid, name, color, type, firstSkill }: SampleSubGeneral) {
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

const awakening = {
  awake_list: levels(0, MAX_AWAKENING).map((awake) => ({
    awake,
    dex: awake > 0 ? `${awake}星：副將全屬性提升${green(`${10 * awake}%`)}` : '',
  })),
};

export const subgenerals: FeatureContent = {
  pictures: [
    ...subRoster.map(({ tid, look }): PictureRow => [`icon/prop/${tid}.png`, 95, 95, portrait(look)]),
    ...subSkillIcons,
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
    sub_general_awake: Object.fromEntries(subRoster.map(({ tid }) => [tid, awakening])),
    sub_general_skill: subSkillRows,
    sys_param: { 5501: { num: MAX_SUB_GENERALS } },
    language: { [SUB_REFUSAL.noSubGeneral]: '麾下沒有這名副將', [SUB_REFUSAL.rosterFull]: '副將數量已達上限' },
  },
};
