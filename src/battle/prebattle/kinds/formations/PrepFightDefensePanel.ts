/*
 * Shows a fixed number of tabs, set once in the constructor and titled with the colour names of
 * the teams. Editing works as in the shared formations panel, but the adviser button also looks at
 * the formation saved in DefenseManager. Saving fills up the manager's arrays and then emits the
 * event for it.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { DefenseStateType } from '#protocol';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { DefenseConst } from '#war/defense/DefenseConst';
import { DefenseManager } from '#war/defense/DefenseManager';
import { kindWord } from '../kindTexts';
import { FormationsPanel } from './FormationsPanel';
import { PrepFighDefensetItem } from './PrepFighDefensetItem';
import { PrepFightDefenseManager } from './PrepFightDefenseManager';

/** The selection of the city defense's three teams. */
export class PrepFightDefensePanel extends FormationsPanel<PrepFightDefenseManager> {
  constructor(manager: PrepFightDefenseManager) {
    super(manager, 'defenseSkin_json.defense_29_png');
    // nameOf returns marked-up text, which the alert can use; the tags are removed for the tab
    // titles.
    this.setTabs(
      Array.from({ length: PrepFightDefenseManager.TEAM_COUNT }, (_, index) => HtmlUtil.removeHtml(this.nameOf(index))),
    );
  }

  protected override get cellClass() {
    return PrepFighDefensetItem;
  }

  protected override get typeEntries(): string[] {
    // The extra entry goes to the end, so those of the base panel keep their indexes.
    return [...super.typeEntries, kindWord('lord')];
  }

  protected get unfinishedWord() {
    return 'teamsNotFull' as const;
  }

  /** While the event runs, a saved adviser stays with his team. */
  protected override onAddAdviserHandler(): void {
    // Saved formations are looked up from 1, so the first tab, index 0, asks for formation 1. What
    // counts is the saved adviser, not the one edited here: a team saved with none can still set
    // and clear its choice while the event runs.
    const defense = DefenseManager.getInstance();
    const saved = defense.getFormationInfo(this.gMgr.currFormationIndex + 1);
    if (saved?.counsellor && defense.actState === DefenseStateType.Start) Message.show(kindWord('adviserStays'));
    else super.onAddAdviserHandler();
  }

  protected nameOf(index: number): string {
    return DefenseConst.getFormationColorName(index + 1);
  }

  protected openAdvisers(): void {
    OpenLinkUtil.openByEvent(EventName.OPEN_DEFENSE_ADVISER_SELECT_PANEL, { battleType: this.gMgr.battleType });
  }

  protected save(): void {
    // Must run before the event. If only the first team was edited, the other two are added with
    // no members and adviser 0, and existing entries stay as they are.
    this.gMgr.fillMissingTeams();
    GameDispatcher.getInstance().emit(EventName.DEFENSE_FORMATION_SAVE);
  }
}
