/*
 * Describes as data where each dungeon's guide starts and which building it points at. An entry is
 * a function that DupGuide calls when the guide runs its entry step, so words are looked up then
 * and not on loading. DupGuide sets its counter to `at`, and moves it one further once the
 * building has its arrow.
 */
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { FunctionOpenConst as Fun } from '#guide/FunctionOpenConst';
import {
  DUP_CRUSADE_OPEN,
  DUP_DAN_OPEN,
  DUP_EXP_OPEN,
  DUP_EXPED_OPEN,
  DUP_GENERAL_OPEN,
  DUP_HERO_OPEN,
  DUP_MONEY_OPEN,
  DUP_STEP_OPEN,
} from '#guide/GuideConst';
import { ArrowDir } from '#guide/GuideShowVo';
import { languageTexts } from '#ui/util/languageTexts';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { DupGuide } from './DupGuide';

const word = languageTexts({
  expOpen: 100639,
  expWayHome: 100640,
  stepAgain: 100693,
  stepOpen: 100694,
  stepWayHome: 100695,
  expeditionOpen: 941,
  crusadeOpen: 101471,
});

/**
 * Exp, money and dan share the building Dub and are told apart by `uiCode`; the other guides lead
 * to ChallengeDup without one.
 */
const { Dub, ChallengeDup } = MainCityBuildId;
const { LEFT, RIGHT } = ArrowDir;

/** The eight guides, each with the way to its building. Those of step and crusade come by a second time. */
export const dupGuides = {
  exp: new DupGuide(Fun.FUNOPEN_DUP_EXP, () => ({
    at: DUP_EXP_OPEN.index_1,
    arrow: { id: Dub, uiCode: OpenLinkUtil.CODE_808, cusDir: RIGHT, showMsg: word('expOpen') },
    wayHome: word('expWayHome'),
  })),
  money: new DupGuide(Fun.FUNOPEN_DUP_MONEY, () => ({
    at: DUP_MONEY_OPEN.index_1,
    arrow: { id: Dub, uiCode: OpenLinkUtil.CODE_809 },
  })),
  dan: new DupGuide(Fun.FUNOPEN_DUP_DAN, () => ({
    at: DUP_DAN_OPEN.index_1,
    arrow: { id: Dub, uiCode: OpenLinkUtil.CODE_801 },
  })),
  general: new DupGuide(
    Fun.FUNOPEN_DUP_GENERAL,
    () => ({ at: DUP_GENERAL_OPEN.index_1, arrow: { id: ChallengeDup } }),
    'mapEntered',
  ),
  hero: new DupGuide(
    Fun.FUNOPEN_DUP_HERO,
    () => ({ at: DUP_HERO_OPEN.index_1, arrow: { id: ChallengeDup } }),
    'mapEntered',
  ),
  step: new DupGuide(Fun.FUNOPEN_DUP_STEP, (index) => {
    // The index passed in is the one from before the entry step changes it. At `index_9` the guide
    // goes on at `index_10` with the words for a second visit; from any other sub-step it begins
    // again at `index_1`. Crusade does the same with `index_10` and `index_11`, but keeps its
    // words.
    const isBack = index === DUP_STEP_OPEN.index_9;
    return {
      at: isBack ? DUP_STEP_OPEN.index_10 : DUP_STEP_OPEN.index_1,
      arrow: { id: ChallengeDup, cusDir: RIGHT, showMsg: word(isBack ? 'stepAgain' : 'stepOpen') },
      wayHome: word('stepWayHome'),
    };
  }),
  expedition: new DupGuide(Fun.FUNOPEN_DUP_EXPEDITION, () => ({
    at: DUP_EXPED_OPEN.index_1,
    arrow: { id: ChallengeDup, cusDir: LEFT, showMsg: word('expeditionOpen') },
  })),
  crusade: new DupGuide(Fun.FUNOPEN_DUP_CRUSADE, (index) => ({
    at: index === DUP_CRUSADE_OPEN.index_10 ? DUP_CRUSADE_OPEN.index_11 : DUP_CRUSADE_OPEN.index_1,
    arrow: { id: ChallengeDup, cusDir: LEFT, showMsg: word('crusadeOpen') },
  })),
};
