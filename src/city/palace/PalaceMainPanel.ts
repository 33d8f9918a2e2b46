/*
 * Shows the palace's hall and sends taps on to the upgrade and search screens, while the council
 * answers that it is not open. The red dots are read from PalaceManager, on showing and again at
 * TIPS_CHANGE. The tutorial runs through openComp: an opening points at one button and moves the
 * manager's guideStep on, and a player closing the upgrade screen sets off the same step.
 */
import { EventName } from '#core/app/EventName';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { MainItem } from './MainItem';
import { PalaceManager } from './PalaceManager';
import { PalaceUpgradePanel } from './PalaceUpgradePanel';

const openUpgrade = () => OpenLinkUtil.openByEvent(EventName.OPEN_PALACE_UPGRADE_PANEL);
const openSearch = () => OpenLinkUtil.openByEvent(EventName.OPEN_PALACE_SEARCH_PANEL);

/** The palace's hall, with its three functions side by side. */
export class PalaceMainPanel extends PopPanel {
  private upgradeButton: MainItem;
  private searchButton: MainItem;

  constructor() {
    super('', false, 0, 1, true, true, 16);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle('palace');
  }

  protected override configUI(): void {
    this.onTap(this.add(new MainItem('council'), { x: 247, y: 37 }), OpenLinkUtil.showNotOpen);
    this.upgradeButton = this.add(new MainItem('upgrade'), { x: 502, y: 37 });
    this.searchButton = this.add(new MainItem('search'), { x: 815, y: 37 });
    this.onTap(this.upgradeButton, openUpgrade);
    this.onTap(this.searchButton, openSearch);
  }

  protected override active(): void {
    this.listen(PalaceManager.getInstance(), PalaceManager.TIPS_CHANGE, this.drawDots);
    // The upgrade lies over this screen, so coming back from it counts as an opening.
    this.listen(PopPanelManager.getInstance(), PopPanelManager.PANEL_CLOSE_EVENT, ({ data: closed }) => {
      if (closed instanceof PalaceUpgradePanel && closed.isPlayerClose) this.openComp();
    });
    // The event tells of changes alone, so the present state of the dots has to be drawn once
    // here.
    this.drawDots();
  }

  protected override openComp(): void {
    if (!GuideManager.getInstance().checkGuideByFunId(FunctionOpenConst.FUNOPEN_PALACE)) return;
    const manager = PalaceManager.getInstance();
    // The count picks the button: 0 gives the upgrade, 1 the search, and from 2 on at() gives
    // undefined, so nothing more is pointed at.
    const step = [
      { button: this.upgradeButton, touchCB: openUpgrade },
      { button: this.searchButton, touchCB: openSearch },
    ].at(manager.guideStep);
    if (!step) return;
    // Counted when the arrow is shown, not when the button is tapped, so the next opening moves on
    // either way.
    manager.guideStep++;
    GuideUtil.pointAt(step.button, { arrowDir: ArrowDir.UP, touchCB: step.touchCB, touchCBThisObj: this });
  }

  private drawDots(): void {
    const { upgradeTips, searchTips } = PalaceManager.getInstance();
    this.upgradeButton.showDot(upgradeTips);
    this.searchButton.showDot(searchTips);
  }
}
