/*
 * Joins the tabs for levels, awakening and skills to the selection held by SubMasterManager. While
 * the window is active, changes of data or flags refresh it, and a change of selection also asks
 * for the full record. That request matters because a light record carries neither experience nor
 * skill points nor learned skills.
 */
import { GearPanelBase } from '#equipment/window/GearPanelBase';
import type { TabData } from '#ui/widgets/TabData';
import { SubMasterFlagManager } from '../equipment/SubMasterFlagManager';
import { SubMasterAwakenView } from '../growth/awaken/SubMasterAwakenView';
import { SubMasterAwakenManager } from '../growth/SubMasterAwakenManager';
import { SubMasterSkillManager } from '../growth/SubMasterSkillManager';
import { SubMasterUpManager } from '../growth/SubMasterUpManager';
import { SubMasterUpView } from '../growth/SubMasterUpView';
import { SubMasterSkillView } from '../growth/skills/SubMasterSkillView';
import { SubMasterConst } from '../roster/SubMasterConst';
import { SubMasterManager } from '../roster/SubMasterManager';
import { ownWord } from '../subTexts';

const { VIEW_INDEX_UP, VIEW_INDEX_AWAKEN, VIEW_INDEX_SKILL } = SubMasterConst;

/** The window in which the selected sub-general gains levels, awakens and learns skills. */
export abstract class SubMasterPanelBase extends GearPanelBase {
  protected override get tabDatas(): TabData[] {
    return [
      this.makeTab(ownWord('levelUp'), VIEW_INDEX_UP),
      this.makeTab(ownWord('awaken'), VIEW_INDEX_AWAKEN),
      this.makeTab(ownWord('skills'), VIEW_INDEX_SKILL),
    ];
  }

  /**
   * The keys must be the same page numbers as in tabDatas, as they tie each tab to its view.
   */
  protected override initClasss(): void {
    this.gClass = {
      [VIEW_INDEX_UP]: SubMasterUpView,
      [VIEW_INDEX_AWAKEN]: SubMasterAwakenView,
      [VIEW_INDEX_SKILL]: SubMasterSkillView,
    };
  }

  protected override active(): void {
    const roster = SubMasterManager.getInstance();
    this.listen(roster, SubMasterManager.UPDATE_DATA, this.refresh);
    this.listen(roster, SubMasterManager.SELECTE_CHANGE, this.onSelectionChange);
    // A second listener on the same event: the window reacts to the new selection, and its record
    // is completed.
    this.listen(roster, SubMasterManager.SELECTE_CHANGE, this.askForDetail);
    // After a reconnect the roster may be light again.
    this.listen(roster, SubMasterManager.INIT_DATA, this.askForDetail);
    this.listen(SubMasterFlagManager.getInstance(), SubMasterFlagManager.FLAG_VALUE_CHANGE, this.refresh);
    super.active();
    // Asked after the listeners are in place, so that an answer finds them ready. The selection
    // made before the window opened is covered here, as it sends no further event.
    this.askForDetail();
  }

  protected override hasTabDot(page: number): boolean {
    // May be undefined when nothing is selected; it is passed on as it is, so the checks have to
    // accept that.
    const selected = SubMasterManager.getInstance().selSubMasterVo;
    if (page === VIEW_INDEX_UP) return SubMasterUpManager.getInstance().checkCanUp(selected);
    if (page === VIEW_INDEX_AWAKEN) return SubMasterAwakenManager.getInstance().checkCanAwaken(selected);
    // Any page other than the first two is treated as the skills tab, so a new tab needs its own
    // line above.
    return SubMasterSkillManager.getInstance().checkCanSkillUp(selected);
  }

  private askForDetail(): void {
    const roster = SubMasterManager.getInstance();
    roster.completeRecord(roster.subRoleSelId);
  }
}
