/*
 * Joins the slot list to the study and refine pages for one general. The general's id is held here
 * and the position in the list; updateView hands both to the current page, whether the panel was
 * opened, the tab changed or another slot tapped. Bus events refresh the list and the red dots
 * while the panel is active. The chosen position is sent out on each change and on closing, so
 * other screens can follow it.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { PopTabPanel } from '#ui/base/PopTabPanel';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { TabData } from '#ui/widgets/TabData';
import { MasterManager } from '../../data/MasterManager';
import type { MasterVo } from '../../data/MasterVo';
import { isOpenFor } from '../../flags/conditions';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { FormationConst } from '../FormationConst';
import { hearDots } from '../slots/dots';
import { word } from '../troopTexts';
import type { FormationBaseTabView } from './FormationBaseTabView';
import { FormationListView } from './FormationListView';
import { FormationRefineTabView } from './FormationRefineTabView';
import { FormationStudyTabView } from './FormationStudyTabView';

const { FORMATION_STUDY, FORMATION_REFINE } = FormationConst;
/**
 * The order here is the order of the tabs. `page` ties a tab to its class in initClasss and to its
 * red dot in updateBubble.
 */
const TABS = [
  { page: FORMATION_STUDY, gate: FunctionOpenConst.FUNOPEN_FORMATION_STUDY, title: 'study' },
  { page: FORMATION_REFINE, gate: FunctionOpenConst.FUNOPEN_FORMATION_REFINE, title: 'refine' },
] as const;
const TAB_PICTURES = ['btnSkin_json.btn_13_png', 'btnSkin_json.btn_14_png'] as const;

/** Where a general's formations grow: the list of his slots beside a page to study or to refine the chosen one. */
export class FormationPanel extends PopTabPanel<number, FormationBaseTabView> {
  list: FormationListView;
  helpButton: SimpleButton;
  private masterId: number;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(1007, 640);
  }

  /**
   * Depends on the general, since each gate is checked for him; without one there are no tabs.
   */
  protected override get tabDatas(): TabData[] {
    const { general } = this;
    return TABS.filter(({ gate }) => general && isOpenFor(general, gate)).map(
      ({ page, title }) => new TabData(124, 64, word(title), ...TAB_PICTURES, false, 28, false, page),
    );
  }

  /**
   * Looked up by id at each use instead of being kept, so it follows the manager's list and is
   * undefined once the general is no longer in it.
   */
  private get general(): MasterVo | undefined {
    return MasterManager.getInstance().getMasterVoById(this.masterId);
  }

  /** A page that is closed to this general gives way to the first. */
  openByParam(pos: number, page: number, generalId: number): void {
    if (!MasterManager.getInstance().getMasterVoById(generalId)) return;
    // Has to be set before updateTabBtns, because the tabs are filtered by this general's gates.
    this.masterId = generalId;
    this.list.setData(generalId, pos);
    this.updateTabBtns();
    this.showPanel(page);
    // Gives the page the new general and slot even if showPanel had no page to change.
    this.updateView();
  }

  protected override configUI(): void {
    this.list = this.add(new FormationListView(), { x: 28, y: 88 });
    // Registered once with the list, which lives as long as the panel, and so not again at each
    // opening in `active`.
    this.list.addEventListener(FormationListView.SELECTE_CHANGE, this.onSelectChange, this);
    this.add(new Image('lineSkin_json.line_3_png', [0, 4, 0, 26]), { x: 171, y: 82, height: 533 });
    this.helpButton = this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 192, y: 90 });
    this.onTap(this.helpButton, this.showHelp);
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(6, 0, 0, false);
    this.setTabBtnPos(859, 82);
    this.setTabGroupOffset(178, -15);
    // Adding a child again moves it to the front, here above the children added since configUI.
    this.addChild(this.helpButton);
  }

  protected override initClasss(): void {
    this.gClass = { [FORMATION_STUDY]: FormationStudyTabView, [FORMATION_REFINE]: FormationRefineTabView };
  }

  protected override getTitleIndex(): string {
    return 'formation_study';
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_MASTER_FORMATION_DATA, this.updateList);
    this.listenBus(EventName.UPDATE_FORMATION_LEARN_RESULT, this.updateList);
    this.listenBus(EventName.UPDATE_MASTER_ATTR, this.updateList);
    this.listen(MasterManager.getInstance(), MasterManager.MASTER_LIST_INIT, this.updateList);
    // Each listener for the red dots is tied to the panel's active time, like the bus listeners
    // above.
    for (const listener of hearDots(this.updateBubble, this)) this.whileActive(listener);
  }

  protected override deActive(): void {
    // Reports the position on closing too, which covers one set by openByParam and never changed
    // by a tap.
    this.reportPos();
  }

  protected override onTabChangeHandler(): void {
    // The base class goes first, so that updateView fills the page switched to and not the one
    // being left.
    super.onTabChangeHandler();
    this.updateView();
  }

  private onSelectChange(): void {
    this.reportPos();
    this.updateView();
  }

  private reportPos(): void {
    GameDispatcher.getInstance().emit(EventName.CHANGE_FORMATION_POS, { pos: this.list.selectPos });
  }

  private updateView(): void {
    // There may be no page yet; the red dots are refreshed all the same.
    this.currentView?.setData(this.masterId, this.list.selectPos);
    this.updateBubble();
  }

  /** Not during a roll, whose result it would give away. */
  private updateList(): void {
    // Only the list is held back during a roll; the red dots are still refreshed. The event sent
    // at the end of the roll leads here again.
    if (!this.currentView?.isRolling) this.list.updateView();
    this.updateBubble();
  }

  private updateBubble(): void {
    const { general, list } = this;
    if (!general) return;
    const flags = MasterFlagManager.getInstance();
    // The dots on the tabs speak for the chosen slot only, so they must be refreshed when the
    // choice changes; each cell of the list checks its own.
    this.gTabBtns.setTipIconByPage(FORMATION_STUDY, flags.canFormationLvlUp(general, list.selectPos));
    this.gTabBtns.setTipIconByPage(FORMATION_REFINE, flags.canFormationRefine(general, list.selectPos));
    list.updateBubble();
  }

  private showHelp(): void {
    // Turns a point 44 to the right of the button's origin into stage coordinates, in which the
    // tip is placed.
    const { x, y } = this.helpButton.localToStage(44, 0);
    RequestTipBaseView.setContent(word(this.gCurPage === FORMATION_STUDY ? 'studyHelp' : 'refineHelp'), x, y);
  }
}
