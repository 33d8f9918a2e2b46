import { DUP_DAN_OPEN, DUP_EXP_OPEN, DUP_MONEY_OPEN } from '#guide/GuideConst';
import { ArrowDir } from '#guide/GuideShowVo';
import { DupConst as Kind } from '#protocol';
import type { DupGuide } from '../guides/DupGuide';
import { dupGuides } from '../guides/dupGuides';
import type { word } from './materialTexts';

/** The page's share of its kind's guide. */
interface Lesson {
  guide: DupGuide;
  /** At the second it points at the fight button, at the third that takes the mask away. */
  steps: { index_2: number; index_3: number };
  arrowDir: ArrowDir;
  says?: Parameters<typeof word>[0];
}

/** What differs between the material pages. */
export interface PageLook {
  background: string;
  /** Kinds that share a background are told apart by a word picture. */
  hasWord?: boolean;
  lesson?: Lesson;
}

const STEP_MATERIAL: PageLook = { background: 'step_cailiao_bg', hasWord: true };

export const PAGE_LOOKS: Readonly<Record<number, PageLook>> = {
  [Kind.TYPE_DAN]: {
    background: 'dan_bg',
    lesson: { guide: dupGuides.dan, steps: DUP_DAN_OPEN, arrowDir: ArrowDir.RIGHT },
  },
  [Kind.TYPE_HUN_CAILIAO]: STEP_MATERIAL,
  [Kind.TYPE_DAN_CAILIAO]: STEP_MATERIAL,
  [Kind.TYPE_SHU_CAILIAO]: STEP_MATERIAL,
  [Kind.TYPE_BAO_CAILIAO]: STEP_MATERIAL,
  [Kind.TYPE_EXP]: {
    background: 'exp_bg',
    lesson: { guide: dupGuides.exp, steps: DUP_EXP_OPEN, arrowDir: ArrowDir.LEFT_UP, says: 'expGuide' },
  },
  [Kind.TYPE_MONEY]: {
    background: 'money_bg',
    lesson: { guide: dupGuides.money, steps: DUP_MONEY_OPEN, arrowDir: ArrowDir.RIGHT },
  },
  [Kind.TYPE_ALL_STEP]: STEP_MATERIAL,
  [Kind.TYPE_TU]: STEP_MATERIAL,
  [Kind.TYPE_XIULIAN]: { background: 'xiulian_bg' },
  [Kind.TYPE_BAOJIA]: { background: 'bao_jia_bg' },
};
