// The ways into the troop and formation screens.
import { EventName } from '#core/app/EventName';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { MasterFunType } from '../data/MasterFunType';
import { MasterManager } from '../data/MasterManager';
import { MasterTabType } from '../data/MasterTabType';
import { TroopFormationTabType } from '../data/troops/TroopFormationTabType';
import { FormationConst } from './FormationConst';
import { SlotTabManager } from './SlotTabManager';

/**
 * Returns a function, so nothing is opened until the entry is called.
 */
const openTab = (type: TroopFormationTabType) => () => {
  // Must come before the event: the view reads the choice when it is built, and would otherwise
  // come up on the tab remembered from before.
  SlotTabManager.getInstance().type = type;
  OpenLinkUtil.openByEvent(EventName.OPEN_MASTER_DETAIL_PANEL, { masterFunType: MasterFunType.BINGZHONG });
};

/**
 * These entries name no general, so the first in the manager's full list is taken and the slot is
 * left to the controller's default. With no generals at all, nothing opens.
 */
const openPage = (type: number) => () => {
  const [masterVo] = MasterManager.getInstance().getMasterListByType(MasterTabType.ALL);
  if (masterVo) OpenLinkUtil.openByEvent(EventName.OPEN_FORMATION_STUDY_PANEL, { masterVo, type });
};

export const troopScreens = {
  troops: openTab(TroopFormationTabType.Troop),
  formations: openTab(TroopFormationTabType.Formation),
  formationStudy: openPage(FormationConst.FORMATION_STUDY),
  formationRefine: openPage(FormationConst.FORMATION_REFINE),
};

/**
 * The same functions under their link codes, so a link and a direct call lead to the same tab.
 */
export const troopLinks = {
  [OpenLinkUtil.CODE_MASTER_BINGZHONG]: troopScreens.troops,
  [OpenLinkUtil.CODE_MASTER_TAB_FORMATION]: troopScreens.formations,
};
