import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { Clock, clock } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';
import { DupConst } from '#protocol';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { leadToBuilding } from '../guides/DupGuide';
import { DupMainManager } from '../main/DupMainManager';
import { DupMaterialController } from './DupMaterialController';

/** After the guide of a general's step-up, shows where its materials are won. */
export class DupBaoController extends DupMaterialController {
  constructor() {
    super(DupConst.TYPE_BAO_CAILIAO);
  }

  static getInstanc(): DupBaoController {
    return singleton(DupBaoController);
  }

  protected override listNotification(): void {
    super.listNotification();
    GuideManager.getInstance().addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, this.lookNextFrame, this);
    this.on(EventName.ENTER_NEW_MAP, this.lookNextFrame);
  }

  private get isDue(): boolean {
    const hasTab = DupMainManager.getInstance().getDupVoByType(this.dupType) !== undefined;
    return hasTab && GuideManager.getInstance().checkGuideEndByFunId(FunctionOpenConst.FUNOPEN_JINJIE);
  }

  /** Not at once: the panel that ends the guide is still closing, and the new map not yet up. */
  private lookNextFrame(): void {
    if (this.isDue) clock.once(Clock.FRAME, this.cityIconNomalGuide, this);
  }

  private cityIconNomalGuide(): void {
    if (!this.isDue) return;
    PopPanelManager.getInstance().closeAll();
    const hasPointed = leadToBuilding({ id: MainCityBuildId.Dub, uiCode: OpenLinkUtil.CODE_805 });
    // Or it would come back with every map.
    if (hasPointed) GuideManager.getInstance().finishNomalGuideId = 0;
  }
}
