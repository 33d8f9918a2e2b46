/*
 * Sets up the exchange window and tells its base which tabs exist and which view belongs to each.
 * Tabs are built from the pages that are open at the time of asking, so the advisers' tab is
 * absent until the server has sent its first list.
 */
import { HubPanelBase } from '#activities/HubPanelBase';
import type { TabData } from '#ui/widgets/TabData';
import { AdviserExchangePanel } from './AdviserExchangePanel';
import { EXCHANGETYPE, MasterExchangeConst } from './MasterExchangeConst';
import { MasterExchangeManager } from './MasterExchangeManager';

const TAB_WIDTH = 155;

/** The window in which items are exchanged for generals. */
export class MasterExchangePanel extends HubPanelBase {
  constructor() {
    super({ width: 1050, height: 660, pages: { x: 190, y: 82 } });
    this.setImgTitle('three_adviser');
    this.setInnerBg(1004, 560);
    this.openSound = 'click_rmb_shop';
  }

  protected get flags(): MasterExchangeManager {
    return MasterExchangeManager.getInstance();
  }

  protected get tabDatas(): TabData<number>[] {
    // `checkIsOpen` is passed without its class, which works because it does not use `this`.
    const open = Object.values(EXCHANGETYPE).filter(MasterExchangeConst.checkIsOpen);
    return open.map((kind) => this.tab(kind, MasterExchangeConst.getTabName(kind), TAB_WIDTH));
  }

  protected initClasss(): void {
    this.gClass = { [EXCHANGETYPE.ADVISER]: AdviserExchangePanel };
  }

  protected override initTabDatas(): void {
    this.setTabBtnPos(28, 86);
  }

  /** The dialog's own frame is all it has. */
  protected override drawFrame(): void {}
}
