/*
 * Shows one general's troop slots or formation slots under a tab bar, with a button that opens the
 * list of counters. The chosen type is held in SlotTabManager: a tab change writes it there and
 * showSlots reads it back. setMasterId starts the flow by storing the id, after which showSlots
 * swaps the two sub-views, hands the general to the new one and refreshes the dots on the tabs.
 * The general is looked up by id at each use instead of being kept.
 */
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';
import { MasterManager } from '../../data/MasterManager';
import { TroopFormationTabType } from '../../data/troops/TroopFormationTabType';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { MasterBaseTabView } from '../../shared/MasterBaseTabView';
import { SlotTabManager } from '../SlotTabManager';
import { hearDots } from '../slots/dots';
import { troopWord } from '../troopTexts';
import { FormationTabSubView } from './FormationTabSubView';
import { RestraintSubView } from './RestraintSubView';
import { TroopTabSubView } from './TroopTabSubView';

const { Troop, Formation } = TroopFormationTabType;
const SLOT_VIEW = { x: 328, y: 90 };

const tab = (title: string, type: TroopFormationTabType) =>
  new TabData(150, 50, title, 'btnSkin_json.btn_13_png', 'btnSkin_json.btn_14_png', false, 24, false, type);

/** The general panel's tab of troops and formations: the portrait beside the slots of one kind. */
export class BingZhongTabView extends MasterBaseTabView {
  tabs: TabBar<TroopFormationTabType>;
  troops: TroopTabSubView;
  formations: FormationTabSubView;
  restraintButton: SimpleButton;
  private restraintTip: RestraintSubView | undefined;
  /** Nothing until a general is shown after coming onto the stage. */
  private masterId: number | undefined;

  override setMasterId(masterId: number): void {
    const general = MasterManager.getInstance().getMasterVoById(masterId);
    // An id that yields no general leaves the view as it was.
    if (!general) return;
    this.showBody(general);
    // Showing the same general again must not take the player off the slot that he is raising.
    if (masterId === this.masterId) return;
    // Has to be set before showSlots, which finds its general through this id.
    this.masterId = masterId;
    this.showSlots();
  }

  protected override configUI(): void {
    super.configUI();
    // Both views are built here, but neither is added yet; showSlots adds the one that is wanted.
    this.troops = new TroopTabSubView().set(SLOT_VIEW);
    this.formations = new FormationTabSubView().set(SLOT_VIEW);
    this.tabs = this.add(new TabBar<TroopFormationTabType>(8, true), { x: 332, y: 36 });
    this.tabs.setTabs([tab(troopWord('troops'), Troop), tab(troopWord('formations'), Formation)]);
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.onTabChange, this);
    this.restraintButton = this.add(new SimpleButton('btnSkin_json.btn_12_png', troopWord('restraint')), {
      x: 742,
      y: 34,
    });
    this.onTap(this.restraintButton, this.showRestraint);
  }

  protected override active(): void {
    // Money, player level, attributes and the data of both kinds can each change a tab's dot,
    // whichever tab is open.
    for (const listener of hearDots(this.updateBubble, this)) this.whileActive(listener);
  }

  protected override deActive(): void {
    // With the id forgotten, the next setMasterId fills the slots again even for the same general.
    this.masterId = undefined;
    this.restraintTip?.close();
  }

  private onTabChange(): void {
    // No page counts as troops. The type must be stored before showSlots reads it.
    SlotTabManager.getInstance().type = this.tabs.page ?? Troop;
    this.showSlots();
  }

  private get general() {
    // Undefined before a general is set; the callers then do nothing.
    return this.masterId === undefined ? undefined : MasterManager.getInstance().getMasterVoById(this.masterId);
  }

  private showSlots(): void {
    const { general } = this;
    if (!general) return;
    const { type } = SlotTabManager.getInstance();
    const [shown, hidden] = type === Troop ? [this.troops, this.formations] : [this.formations, this.troops];
    // The type may have been set by something other than a tap on the bar, so the bar is brought
    // into line with it.
    this.tabs.changePageOnly(type);
    hidden.hide();
    this.addChild(shown).setData(general);
    this.updateBubble();
  }

  private updateBubble(): void {
    const { general } = this;
    if (!general) return;
    const flags = MasterFlagManager.getInstance();
    this.tabs.setTipIconByPage(Troop, flags.canTroop(general));
    this.tabs.setTipIconByPage(Formation, flags.canFormation(general));
  }

  private showRestraint(): void {
    // The button's lower right corner on the stage. The tip's right edge goes there: a corner at x
    // 900 and a tip 290 wide give x 610.
    const { x, y } = this.restraintButton.localToStage(this.restraintButton.width, this.restraintButton.height);
    this.restraintTip ??= new RestraintSubView();
    this.restraintTip.setData(SlotTabManager.getInstance().type, x - this.restraintTip.width, y);
  }
}
