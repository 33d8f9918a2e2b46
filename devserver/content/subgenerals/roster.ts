import { MasterType } from '#protocol';
import type { Look, Quality } from '../art';

/** A sub-general of the sample content, from which his rows, his card and his debris are made. */
export interface SampleSubGeneral {
  tid: number;
  name: string;
  color: Quality;
  type: MasterType;
  /** The first of the five skills of his tree. */
  firstSkill: number;
  look: Look;
}

export const subRoster: SampleSubGeneral[] = [
  {
    tid: 3001,
    name: '韓鐵衣',
    color: 4,
    type: MasterType.FORCE,
    firstSkill: 101,
    look: { quality: 4, headgear: 'helmet', material: 'steel', plate: 'steel', coat: 'slate', patch: true },
  },
  {
    tid: 3002,
    name: '柳含煙',
    color: 5,
    type: MasterType.INTELLECT,
    firstSkill: 201,
    look: { quality: 5, lady: true, headgear: 'hood', material: 'jade', over: 'robe', coat: 'jade' },
  },
  {
    tid: 3003,
    name: '石千峰',
    color: 5,
    type: MasterType.COMMANDER,
    firstSkill: 101,
    look: { quality: 5, headgear: 'helmet', material: 'gold', plate: 'bronze', coat: 'vermilion' },
  },
];
