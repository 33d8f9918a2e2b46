/*
 * Gives the rest of the program ways into the growth tabs, pickers and success panels. growthLinks
 * maps jump codes to tabs, and growthScreens maps names to functions that open a screen. The tabs
 * go through openTab, while pickers, the skill panel and success panels need a general and get one
 * from withBestGeneral when they are opened.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { JumpCodes } from '#ui/util/JumpCodes';
import { opened } from '../controllers/opened';
import { MasterTuPoManager } from '../data/growth/MasterTuPoManager';
import { MasterFunType } from '../data/MasterFunType';
import { MasterManager } from '../data/MasterManager';
import { MasterTabType } from '../data/MasterTabType';
import type { MasterVo } from '../data/MasterVo';
import { openTab } from '../panel/panelLinks';
import { MasterAwakenSucPanel } from './success/MasterAwakenSucPanel';
import { MasterStepUpSucPanel } from './success/MasterStepUpSucPanel';
import { MasterTuPoSucPanel } from './success/MasterTuPoSucPanel';
import { UpQualitySucPanel } from './success/UpQualitySucPanel';

/**
 * Holds the function, not the dispatcher, so the instance is fetched at each bus() call. It is
 * called without its class, so it must not depend on `this`.
 */
const bus = GameDispatcher.getInstance;

/**
 * Returns a function and does no work until that is called, so the roster is read at opening time
 * and not while the module loads. It takes the first general in the ALL list; with an empty roster
 * nothing opens.
 */
const withBestGeneral = (open: (general: MasterVo) => void) => () => {
  const general = MasterManager.getInstance().getMasterListByType(MasterTabType.ALL).at(0);
  if (general) open(general);
};

export const growthLinks: Feature['links'] = {
  [JumpCodes.CODE_MASTER_JINJIE]: openTab(MasterFunType.JINJIE),
  [JumpCodes.CODE_MASTER_JUEXING]: openTab(MasterFunType.JUEXING),
  [JumpCodes.CODE_MASTER_XIULIAN]: openTab(MasterFunType.XIULIAN),
  [JumpCodes.CODE_MASTER_TUPO]: openTab(MasterFunType.TUPO),
};

/**
 * The success panels are filled with the general as he is, without any request or growth before
 * them. The one for quality takes two generals, and the same one stands in for both, so its two
 * sides show equal values.
 */
export const growthScreens: Feature['screens'] = {
  growthStep: openTab(MasterFunType.JINJIE),
  growthAwaken: openTab(MasterFunType.JUEXING),
  growthBreakThrough: openTab(MasterFunType.TUPO),
  growthTraining: openTab(MasterFunType.XIULIAN),
  growthArmour: openTab(MasterFunType.GODCLOTH),
  growthQuality: openTab(MasterFunType.UPQUAILTY),
  growthAwakenPicker: withBestGeneral(({ id }) =>
    bus().emit(EventName.OPEN_AWAKEN_MATERIAL_PANEL, { masterId: id, gridIndex: 0 }),
  ),
  growthQualityPicker: withBestGeneral(({ id }) =>
    bus().emit(EventName.OPEN_UPQUAILTY_MATERIAL_PANEL, { masterId: id, gridIndex: 0 }),
  ),
  growthSkill: withBestGeneral(({ id, tid }) => {
    // Takes the first skill in the list for this kind of general, whether or not his level has
    // opened it.
    const [skillId] = MasterTuPoManager.getInstance().getMaterSkillList(tid);
    bus().emit(EventName.OPEN_TUPO_SKILL_UP_PANEL, { masterId: id, skillId });
  }),
  growthStepSuccess: withBestGeneral((general) => opened(MasterStepUpSucPanel).setData(general)),
  growthAwakenSuccess: withBestGeneral((general) => opened(MasterAwakenSucPanel).setData(general)),
  growthBreakThroughSuccess: withBestGeneral((general) => opened(MasterTuPoSucPanel).setData(general)),
  growthQualitySuccess: withBestGeneral((general) => opened(UpQualitySucPanel).setData(general, general)),
};
