import { MoneyTopView } from '#city/shared/MoneyTopView';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { GuideManager } from '#guide/GuideManager';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MasterConst } from '../data/MasterConst';
import { MasterFunType } from '../data/MasterFunType';
import { MasterManager } from '../data/MasterManager';
import { MasterTabType } from '../data/MasterTabType';
import type { IMasterTabView } from '../shared/MasterBaseTabView';
import { XinXiTabView } from './info/XinXiTabView';
import { MasterFunSubView } from './MasterFunSubView';
import { MasterListSubView } from './MasterListSubView';
import { MasterTypeSubView } from './MasterTypeSubView';
import { rosterCount } from './rosterCount';
import { TAB_VIEWS } from './tabViews';
import { closeGuide } from './tutorial/closeGuide';
import { MasterPanelGuide } from './tutorial/MasterPanelGuide';

const NONE = -1;
const ARROW = 'dupSkin_json.arrow_1_png';

/** The panel of the player's own generals: one function tab of one general at a time. */
export class MasterPanel extends PopPanel {
  guide: MasterPanelGuide;
  funTabs: MasterFunSubView;
  /** Hidden unless a tutorial points at it: it gives the arrows their order. */
  list: MasterListSubView;
  tabView: IMasterTabView | undefined;
  /** -1 for none. */
  masterId: number;
  private tabType: number;
  private funType: MasterFunType;
  /** Each is made on its first showing and kept. */
  private views: Map<MasterFunType, IMasterTabView>;
  private typeFilter: MasterTypeSubView;
  private leftArrow: SimpleButton;
  private rightArrow: SimpleButton;
  private rosterLabel: Label;
  /** The general's full record has been asked for. */
  private isWaiting: boolean;
  private afterDrawing: (() => void)[];

  constructor() {
    super('', false, -1, 1);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle('master');
    this.gTopStrip?.content.add(this.rosterLabel, { x: 190, y: 24, size: 20, textColor: 0xa58d70 });
    this.gTopStrip?.content.add(new MoneyTopView(), { x: 960, y: 9 });
  }

  /** The information tab, while it is the one shown. */
  get infoView(): XinXiTabView | undefined {
    return this.tabView instanceof XinXiTabView ? this.tabView : undefined;
  }

  /** Opens anew without restoring what was shown, on which a tutorial step would be spent: `setType` is to follow. */
  openAfresh(): void {
    this.close();
    this.isPlayerClose = true;
    this.open();
  }

  /** Without an id, the first general of the type. */
  setType(masterTabType?: number | null, masterFunType?: MasterFunType | null, masterId = 0): void {
    this.typeFilter.type = masterTabType ?? MasterTabType.ALL;
    this.tabType = this.typeFilter.type;
    this.funType = masterFunType ?? MasterFunType.XINGXI;
    const roster = MasterManager.getInstance();
    const general = masterId ? roster.getMasterVoById(masterId) : roster.getMasterListByType(this.tabType).at(0);
    this.rosterLabel.text = rosterCount();
    this.list.updateView(this.tabType);
    this.showGeneral(general?.id ?? NONE);
  }

  /** Makes a general the current one, and stays on the tab if that is open for it. The tab view is not told. */
  select(masterId: number): void {
    this.masterId = this.list.id = masterId;
    this.list.scrollTo();
    if (masterId === NONE) return;
    if (!MasterConst.getFunTabIsOpen(this.funType, masterId)) this.funType = MasterFunType.XINGXI;
    this.funTabs.id = masterId;
    this.funTabs.type = this.funType;
    this.leftArrow.visible = this.list.lastId !== NONE;
    this.rightArrow.visible = this.list.nextId !== NONE;
  }

  updateView(): void {
    if (this.masterId === NONE) this.removeTabView();
    if (!this.hasFullRecord()) return;
    const view = this.showTabView();
    if (this.funType === MasterFunType.XINGXI) {
      const before = this.masterId;
      this.guide.showGuideHandler();
      // A general whom the tutorial has chosen may still lack its record; it is shown in full when that comes.
      if (this.masterId !== before) this.hasFullRecord();
    }
    view.setMasterId(this.masterId);
    if (!this.isWaiting) for (const action of this.afterDrawing.splice(0)) action();
  }

  /** Acts at once, or when the general's full record has come and is drawn; never if the panel closes before that. */
  whenDrawn(action: () => void): void {
    if (!this.isPop) return;
    if (this.isWaiting) this.afterDrawing.push(action);
    else action();
  }

  protected override configUI(): void {
    this.masterId = NONE;
    this.views = new Map();
    this.afterDrawing = [];
    this.guide = new MasterPanelGuide(this);
    this.rosterLabel = new Label();
    this.add(new Image('bgSkin_json.bg_panel_1_png', [15, 17, 1, 1]), { x: 145, y: 15, width: 900, height: 621 });
    this.leftArrow = this.add(new SimpleButton(ARROW), { x: 40, y: 260 });
    this.rightArrow = this.add(new SimpleButton(ARROW), { x: 1240, y: 260, scaleX: -1 });
    this.funTabs = this.add(new MasterFunSubView(), { x: 1041 });
    this.list = this.add(new MasterListSubView(), { x: 32, y: 92, visible: false });
    this.typeFilter = this.add(new MasterTypeSubView(), { x: 40, y: 40, visible: false });
    this.onFastTap(this.leftArrow, () => this.showGeneral(this.list.lastId));
    this.onFastTap(this.rightArrow, () => this.showGeneral(this.list.nextId));
    this.list.addEventListener(MasterListSubView.CHANGE_MASTER_ID, () => this.showGeneral(this.list.id));
    this.typeFilter.addEventListener(MasterTypeSubView.CHANGE_MASTER_TYPE, ({ data }) => {
      this.setType(data.type, this.funType);
    });
    this.funTabs.addEventListener(MasterFunSubView.CHANGE_FUN_TYPE, ({ data }) => {
      this.funType = data.type;
      this.updateView();
    });
    // Or the next opening would show the last general until the new one's record is in.
    this.addEventListener(PopPanel.CLOSE, this.removeTabView, this);
  }

  protected override active(): void {
    const roster = MasterManager.getInstance();
    this.listenBus(EventName.UPDATE_MASTER_ATTR, ({ data }) => {
      if (this.isWaiting && data.masterId === this.masterId) this.updateView();
    });
    this.listenBus(EventName.MASTER_STEP_UP_SUC_PANEL_CLOSE, () => this.guide.nomalGuideMachaoFetter());
    this.listenBus(EventName.MASTER_FETTER_SUC_PANEL_CLOSE, () => this.guide.nomalGuideMachaoFetter());
    this.listenBus(EventName.CLOSE_GUIDE, this.hideList);
    this.listen(GuideManager.getInstance(), GuideManager.MASK_GAVE_WAY, this.hideList);
    this.listen(roster, MasterManager.MASTER_LIST_INIT, this.restore);
    this.listen(roster, MasterManager.EVENT_MASTER_UPDATE, this.restore);
  }

  protected override openComp(): void {
    if (!this.isPlayerClose) this.restore();
    GameDispatcher.getInstance().emit(EventName.SEND_CANNOT_REBIRTH_LIST);
  }

  protected override deActive(): void {
    this.hideList();
    this.afterDrawing = [];
    if (this.tabView) this.tabView.isPlayerClose = this.isPlayerClose;
    for (const view of this.views.values()) view.parentClose();
    if (this.isPlayerClose) MasterManager.getInstance().showMasterId = 0;
    closeGuide();
  }

  private hideList(): void {
    this.list.visible = false;
  }

  /** Shows the same again from the present roster; the first general, if the one shown has left it. */
  private restore(): void {
    this.setType(this.tabType, this.funType, MasterManager.getInstance().getMasterVoById(this.masterId)?.id);
  }

  private showGeneral(masterId: number): void {
    this.select(masterId);
    this.updateView();
  }

  /** Asks for the record if only its summary is known. */
  private hasFullRecord(): boolean {
    const general = MasterManager.getInstance().getMasterVoById(this.masterId);
    this.isWaiting = general?.isPreData ?? false;
    if (this.isWaiting)
      GameDispatcher.getInstance().emit(EventName.REQ_MASTER_DETAIL_DATA, { masterId: this.masterId });
    return general !== undefined && !general.isPreData;
  }

  private showTabView(): IMasterTabView {
    const view = this.views.get(this.funType) ?? new TAB_VIEWS[this.funType]();
    if (view === this.tabView) return view;
    this.removeTabView();
    this.views.set(this.funType, view);
    this.tabView = view;
    view.move(170, 0);
    return this.addChildAt(view, this.getChildIndex(this.funTabs));
  }

  private removeTabView(): void {
    this.tabView?.removeFromParent();
    this.tabView = undefined;
  }
}
