import { DUP_CRUSADE_OPEN, DUP_EXPED_OPEN, DUP_GENERAL_OPEN, DUP_HERO_OPEN, DUP_STEP_OPEN } from '#guide/GuideConst';
import { ArrowDir } from '#guide/GuideShowVo';
import type { GuideOptions } from '#guide/GuideUtil';
import { DupConst } from '#protocol';
import { languageTexts } from '#ui/util/languageTexts';
import type { DupGuide } from '../guides/DupGuide';
import { dupGuides } from '../guides/dupGuides';
import { openChallenge } from './openChallenge';

const word = languageTexts({ setOut: 100561, climb: 100560 });

interface HubHint {
  guide: DupGuide;
  /** The sub-steps at which it points at the card. */
  at: number[];
  type: number;
  arrowDir?: ArrowDir;
  says?: Parameters<typeof word>[0];
  /** The mask goes with the tap, which then does not reach the card. */
  opensItself?: boolean;
}

const HINTS: readonly HubHint[] = [
  {
    guide: dupGuides.expedition,
    at: [DUP_EXPED_OPEN.index_1_1],
    type: DupConst.TYPE_EXPEDITION,
    says: 'setOut',
    opensItself: true,
  },
  { guide: dupGuides.general, at: [DUP_GENERAL_OPEN.index_2], type: DupConst.TYPE_GENERAL },
  {
    guide: dupGuides.step,
    at: [DUP_STEP_OPEN.index_2, DUP_STEP_OPEN.index_11],
    type: DupConst.TYPE_STEP,
    says: 'climb',
  },
  { guide: dupGuides.hero, at: [DUP_HERO_OPEN.index_1_1], type: DupConst.TYPE_HERO },
  {
    guide: dupGuides.crusade,
    at: [DUP_CRUSADE_OPEN.index_2, DUP_CRUSADE_OPEN.index_12],
    type: DupConst.TYPE_CRUSADE,
    arrowDir: ArrowDir.RIGHT,
    says: 'setOut',
    opensItself: true,
  },
];

/** The guide that waits for the challenge hub, the kind of its card, and how it points there. */
export function dueHint(): { guide: DupGuide; type: number; options: GuideOptions } | undefined {
  const hint = HINTS.find(({ guide, at }) => guide.runs(...at));
  if (!hint) return undefined;
  const { guide, type, arrowDir = ArrowDir.LEFT, says, opensItself } = hint;
  const open = () => {
    guide.closeMask();
    openChallenge(type);
  };
  return { guide, type, options: { arrowDir, showMsg: says && word(says), touchCB: opensItself ? open : undefined } };
}
