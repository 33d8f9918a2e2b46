/*
 * Links tutorials to the buildings where their arrow has to show. `requestBuildGuide` goes through
 * the table from the top, takes the first row whose tutorial runs and whose sub-step is reached,
 * and sends its details over the dispatcher, where the main city's controller passes them to the
 * scene. It then moves the guide on by one sub-step if the row names one.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst as Fun } from '#guide/FunctionOpenConst';
import {
  DUP_CRUSADE_OPEN,
  DUP_DAN_OPEN,
  DUP_EXP_OPEN,
  DUP_EXPED_OPEN,
  DUP_GENERAL_OPEN,
  DUP_MONEY_OPEN,
  DUP_STEP_OPEN,
  GuideConst,
  INDEX_6,
  OUTING_OPEN,
} from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { languageTexts } from '#ui/util/languageTexts';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { MainCityBuildId } from './MainCityConst';

const word = languageTexts({
  expDungeonOpen: 939,
  towerOpen: 940,
  expeditionOpen: 941,
  taxOpen: 942,
  towerAgain: 100693,
  crusadeOpen: 101471,
});
/**
 * Only keys of the table above are accepted as a hint, so a misspelt one does not compile.
 */
type Word = Parameters<typeof word>[0];

interface BuildGuide {
  /** Whether its tutorial runs. */
  runs(guide: GuideManager): boolean;
  /** The sub-step at which the arrow shows, and which it ends. Without one it shows at every entry. */
  at?: number;
  id: MainCityBuildId;
  cusDir?: ArrowDir;
  hint?: Word;
  uiCode?: number;
}

const { Pub, Dub, ChallengeDup, CountryWar, Food, MainCity, Guild } = MainCityBuildId;
const { LEFT, RIGHT } = ArrowDir;
/**
 * Takes the manager as an argument instead of fetching it, so the table can be built on import and
 * is judged only when a request comes.
 */
const guideOf = (funId: number) => (guide: GuideManager) => guide.checkGuideByFunId(funId);

/**
 * The order counts, as the first match wins. Rows of the same function differ by `at`: the step
 * dungeon has one for `index_1` and one for `index_10`, each with its own hint. Crusade and outing
 * rows are spread from small lists because they differ in a single value.
 */
const BUILD_GUIDES: readonly BuildGuide[] = [
  { runs: (guide) => guide.checkNeedGuide(GuideConst.GUIDE_INDEX_6), at: INDEX_6.index_1, id: Pub },
  { runs: guideOf(Fun.FUNOPEN_DUP_EXP), at: DUP_EXP_OPEN.index_1, id: Dub, cusDir: RIGHT, hint: 'expDungeonOpen' },
  { runs: guideOf(Fun.FUNOPEN_DUP_MONEY), at: DUP_MONEY_OPEN.index_1, id: Dub, uiCode: OpenLinkUtil.CODE_809 },
  { runs: guideOf(Fun.FUNOPEN_DUP_DAN), at: DUP_DAN_OPEN.index_1, id: Dub, uiCode: OpenLinkUtil.CODE_801 },
  {
    runs: guideOf(Fun.FUNOPEN_DUP_STEP),
    at: DUP_STEP_OPEN.index_1,
    id: ChallengeDup,
    cusDir: RIGHT,
    hint: 'towerOpen',
  },
  {
    runs: guideOf(Fun.FUNOPEN_DUP_STEP),
    at: DUP_STEP_OPEN.index_10,
    id: ChallengeDup,
    cusDir: RIGHT,
    hint: 'towerAgain',
  },
  { runs: guideOf(Fun.FUNOPEN_DUP_GENERAL), at: DUP_GENERAL_OPEN.index_1, id: ChallengeDup },
  {
    runs: guideOf(Fun.FUNOPEN_DUP_EXPEDITION),
    at: DUP_EXPED_OPEN.index_1,
    id: ChallengeDup,
    cusDir: LEFT,
    hint: 'expeditionOpen',
  },
  ...[DUP_CRUSADE_OPEN.index_1, DUP_CRUSADE_OPEN.index_11].map(
    (at): BuildGuide => ({
      runs: guideOf(Fun.FUNOPEN_DUP_CRUSADE),
      at,
      id: ChallengeDup,
      cusDir: LEFT,
      hint: 'crusadeOpen',
    }),
  ),
  ...[Fun.FUNOPEN_TRAVEL, Fun.FUNOPEN_ASHRAM].map(
    (funId): BuildGuide => ({
      runs: guideOf(funId),
      at: OUTING_OPEN.index_1,
      id: CountryWar,
      uiCode: OpenLinkUtil.CODE_GO_CITY,
    }),
  ),
  { runs: guideOf(Fun.FUNOPEN_CITY_TAX), id: Food, cusDir: RIGHT, hint: 'taxOpen' },
  { runs: guideOf(Fun.FUNOPEN_PALACE), id: MainCity, uiCode: OpenLinkUtil.CODE_PALACE },
  { runs: guideOf(Fun.FUNOPEN_GUILD), id: Guild, cusDir: RIGHT },
];

/** Asks for the arrow of the first tutorial that waits for the main city; false when none does. */
export function requestBuildGuide(): boolean {
  const guide = GuideManager.getInstance();
  const due = BUILD_GUIDES.find(({ runs, at }) => runs(guide) && (at === undefined || at === guide.guideIndex));
  if (!due) return false;
  const { id, cusDir, hint, uiCode } = due;
  // A row without a hint sends undefined.
  const showMsg = hint ? word(hint) : undefined;
  GameDispatcher.getInstance().emit(EventName.NOMAL_GUIDE_TO_BUILD, { id, cusDir, showMsg, uiCode });
  // Comes after the event, so listeners called during the emit still see the sub-step that the row
  // was chosen by. After it the same row no longer matches, and a second request does not repeat
  // the arrow.
  if (due.at !== undefined) guide.guideIndex++;
  return true;
}
