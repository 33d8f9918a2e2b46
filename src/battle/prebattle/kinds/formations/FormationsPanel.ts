/*
 * Keeps the tab bar, the list and the adviser in step with one formation of the manager. A change
 * of tab, by tap or through showIndex, ends in onTabChangeHandler, which makes the manager switch
 * before anything is redrawn. Picks are stored in the manager per formation, so they outlast a
 * change of tab. The confirm button checks all formations at once, then lets the subclass save and
 * closes the panel.
 */
import { Image } from '#core/lib/Image';
import type { MasterVo } from '#generals/data/MasterVo';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';
import { PrepFightBasePanel } from '../../PrepFightBasePanel';
import { kindWord } from '../kindTexts';
import { WAR_LIST_HEIGHT } from '../warArmy';
import type { FormationsManager } from './FormationsManager';

const TAB_WIDTH = 64;
const TAB_HEIGHT = 107;
const TAB_GAP = 3;
const TAB_LETTER = 24;

/** The selection for several armies, with a tab for each and one button that saves them all. */
export abstract class FormationsPanel<Manager extends FormationsManager> extends PrepFightBasePanel<Manager> {
  protected tabs: TabBar;

  /** @param explanation The picture below the list. */
  constructor(manager: Manager, explanation: string) {
    super(manager, {
      title: 'warFormation',
      heading: kindWord('chooseForWar'),
      confirmLabel: kindWord('save'),
      listHeight: WAR_LIST_HEIGHT,
      leftRoom: 60,
      closesOutside: false,
    });
    this.gContent.add(new Image(explanation), { x: 26, y: 438 });
  }

  /**
   * Calls the handler directly, so the list is rebuilt even when the index is the one already
   * chosen.
   */
  showIndex(index: number): void {
    this.tabs.changeIndexOnly(index);
    this.onTabChangeHandler();
  }

  /** Where the next tab would begin. */
  protected get tabsEnd(): number {
    // The gap after the last tab is counted: two tabs end 2 * (107 + 3) = 220 below the top of the
    // bar.
    return this.tabs.y + this.tabs.length * (TAB_HEIGHT + TAB_GAP);
  }

  protected override configUI(): void {
    super.configUI();
    this.tabs = this.add(new TabBar(TAB_GAP, false), { x: 19, y: 88 });
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.onTabChangeHandler, this);
  }

  protected setTabs(titles: readonly string[]): void {
    this.tabs.setTabs(titles.map(formationTab));
  }

  /**
   * Shows the list as it was last built. Building it again would rank the general just picked
   * before the others and move the cells while the player is choosing.
   */
  protected override onSelectMasterChange(): void {
    this.updateDataProvider(this.gMgr.showList);
  }

  /**
   * One general serves in one formation only. Whoever is a member or the adviser of another must
   * be released there first.
   */
  protected override onGeneralTap(general: MasterVo): void {
    if (this.gMgr.otherFormationOf(general.id) === undefined) super.onGeneralTap(general);
    else Message.show(kindWord('inOtherFormation'));
  }

  /**
   * The button works both ways: an id above 0 means that an adviser is set, and the tap removes
   * him instead of opening the choice.
   */
  protected override onAddAdviserHandler(): void {
    if (this.gMgr.adviserId > 0) this.gMgr.adviserId = 0;
    else this.openAdvisers();
  }

  /**
   * A formation with no members passes, since the manager counts as unfinished only those with at
   * least one member and too few for an army. A single such formation stops the save of all, and
   * the panel stays open.
   */
  protected override onFightTapHandler(): void {
    const { unfinished } = this.gMgr;
    if (unfinished.length > 0) {
      const names = unfinished.map((index) => kindWord('namedFormation') + this.nameOf(index));
      Alert.ask({ text: kindWord(this.unfinishedWord, names.join(',')) });
      return;
    }
    // The save has to come before close, because a subclass may give up the unsaved edits as it
    // closes.
    this.save();
    Message.show(kindWord('saved'));
    this.close();
  }

  /** The guides of the other selections lead into a battle, which this one never starts. */
  protected override showGuide(): void {}

  protected abstract get unfinishedWord(): 'formationsNotFull' | 'teamsNotFull';

  /** What the alert calls a formation. */
  protected abstract nameOf(index: number): string;

  protected abstract openAdvisers(): void;

  protected abstract save(): void;

  /**
   * The manager must switch first: the list and the adviser are both read for its current
   * formation, and would otherwise still be those of the previous tab.
   */
  private onTabChangeHandler(): void {
    this.gMgr.showFormation(this.tabs.index);
    this.dataProvider = this.buildList();
    this.updateAdviser();
  }
}

/** Its title runs downwards. */
function formationTab(title: string): TabData {
  // The label is as wide as one letter, 24, which leaves room for one character on a line.
  const [up, chosen] = ['prepFightSkin_json.formationTab_png', 'prepFightSkin_json.formationTabChosen_png'];
  return Object.assign(new TabData(TAB_WIDTH, TAB_HEIGHT, title, up, chosen), {
    size: TAB_LETTER,
    labWidth: TAB_LETTER,
  });
}
