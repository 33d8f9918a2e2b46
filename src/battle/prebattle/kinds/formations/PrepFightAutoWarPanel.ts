/*
 * Edits a number of formations that can grow while the panel is open. On activation the tabs are
 * counted from the manager's data; after that the add button and showIndex extend the bar. Saving
 * closes the gaps in the manager's arrays and then announces the save by an event, and closing
 * emits another one.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { StringUtil } from '#ui/util/StringUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { autoWarDot } from '../../../shared/autoWarDot';
import { kindWord } from '../kindTexts';
import { FormationsPanel } from './FormationsPanel';
import { PrepFighAutoWartItem } from './PrepFighAutoWartItem';
import type { PrepFightAutoWarManager } from './PrepFightAutoWarManager';

/**
 * The limit for the tabs; the add button disappears once it is reached.
 */
const MOST_FORMATIONS = 5;

/** The selection of the auto war's formations. What is not saved is dropped when it closes. */
export class PrepFightAutoWarPanel extends FormationsPanel<PrepFightAutoWarManager> {
  private addButton: SimpleButton;

  constructor(manager: PrepFightAutoWarManager) {
    super(manager, 'autoWarSkin_json.autoWar_1_png');
  }

  /** An index past the last formation begins a new one. */
  override showIndex(index: number): void {
    // The tab must exist before super chooses it: with two tabs, index 2 first rebuilds the bar
    // with three.
    if (index >= this.tabs.length) this.updateFormationBtnList(index + 1);
    super.showIndex(index);
  }

  protected override get cellClass() {
    return PrepFighAutoWartItem;
  }

  protected get unfinishedWord() {
    return 'formationsNotFull' as const;
  }

  protected override configUI(): void {
    super.configUI();
    this.addButton = this.add(new SimpleButton('prepFightSkin_json.addFormation_png'), {
      x: 23,
      width: 56,
      height: 56,
    });
    // The length is one past the last index, so showIndex adds a tab and opens it.
    this.onTap(this.addButton, () => this.showIndex(this.tabs.length));
  }

  protected override active(): void {
    super.active();
    // With no formation stored there is still one tab, so the player has somewhere to begin.
    this.updateFormationBtnList(Math.max(1, this.gMgr.formationData.length));
  }

  protected override deActive(): void {
    // Emitted at each deactivation, whether or not anything was edited or saved.
    GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_SERVER_FORMATION);
  }

  protected override onSelectMasterChange(): void {
    super.onSelectMasterChange();
    // The dot of a tab depends on its members, so each change of the selection may alter it.
    this.updateTabTip();
  }

  protected nameOf(index: number): string {
    return String(index + 1);
  }

  protected openAdvisers(): void {
    OpenLinkUtil.openByEvent(EventName.OPEN_COUNTRY_WAR_ADVISER_SELECT_PANEL, { battleType: this.gMgr.battleType });
  }

  protected save(): void {
    // Has to precede the event, so that its listeners find no gaps. If only formations 0 and 2
    // have members, formation 2 moves to index 1 with its adviser.
    this.gMgr.dropEmptyFormations();
    GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_AUTO_WAR_SAVE);
  }

  private updateFormationBtnList(count: number): void {
    this.setTabs(
      Array.from({ length: Math.min(count, MOST_FORMATIONS) }, (_, index) =>
        index === 0 ? kindWord('firstFormation') : kindWord('formation') + StringUtil.getNumberStr(index + 1),
      ),
    );
    // The tabs are set beforehand because tabsEnd is computed from their number. With four tabs
    // the button stands 4 * 110 + 4 = 444 below the top of the bar.
    this.addButton.set({ y: this.tabsEnd + 4, visible: count < MOST_FORMATIONS });
    this.updateTabTip();
  }

  private updateTabTip(): void {
    for (let index = 0; index < this.tabs.length; index++) {
      // A tab that was just added has no entry in the manager yet and counts as empty. The old
      // icon is removed first, so none remains when there is no colour.
      const color = autoWarDot(this.gMgr.formationData[index] ?? []);
      this.tabs.hidTipIcon(index);
      if (color !== undefined) this.tabs.showTipIcon(index, -42, -4, 0, color);
    }
  }
}
