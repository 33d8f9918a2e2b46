/*
 * Sets up the shared hub frame with a treasure page and a totem page. The kinds of
 * MASTER_LINK_TYPE tie the parts together: tabDatas makes a tab for each open kind, and gClass
 * maps the same kind to its page class. A new page needs an entry in both.
 */
import { HubPanelBase } from '#activities/HubPanelBase';
import { Image } from '#core/lib/Image';
import { stretched } from '#ui/widgets/stretched';
import type { TabData } from '#ui/widgets/TabData';
import { TotemPanel } from '../totem/TotemPanel';
import { TreasurePanel } from '../treasure/TreasurePanel';
import { MASTER_LINK_TYPE, MasterLinkConst } from './MasterLinkConst';
import { MasterLinkManager } from './MasterLinkManager';

/** The hub of what the whole account raises: the treasure and the totem. A page has 876 x 593. */
export class MasterLinkPanel extends HubPanelBase {
  constructor() {
    super({ width: 1141, height: 621, pages: { x: 252, y: 14 }, isFullScreen: true });
    this.setImgTitle('masterLink');
    this.openSound = 'click_player';
  }

  protected get flags(): MasterLinkManager {
    return MasterLinkManager.getInstance();
  }

  protected get tabDatas(): TabData<number>[] {
    // The method checkIsOpen is passed without its class, which works because it names
    // MasterLinkConst instead of using this.
    const open = Object.values(MASTER_LINK_TYPE).filter(MasterLinkConst.checkIsOpen);
    return open.map((kind) => this.tab(kind, MasterLinkConst.getTabName(kind)));
  }

  protected initClasss(): void {
    this.gClass = { [MASTER_LINK_TYPE.TREASURE]: TreasurePanel, [MASTER_LINK_TYPE.TOTEM]: TotemPanel };
  }

  protected override initTabDatas(): void {
    this.setTabBtnPos(12, 18);
  }

  protected override drawFrame(): void {
    this.add(new Image('bgSkin_json.bg_pattern_png'), { x: 12, y: 424 });
    this.add(stretched('hollow'), { x: 638, y: 14, width: 490, height: 593 });
  }
}
