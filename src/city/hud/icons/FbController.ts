/*
 * Puts one icon among the activity icons when the game starts and answers its tap with the
 * configured page.
 */
import { ConfigManager } from '#core/app/ConfigManager';
import { Controller } from '#core/app/Controller';
import { WebInterfaceUtil } from '#core/app/WebInterfaceUtil';
import { singleton } from '#core/lib/singleton';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { ActivityIconConst } from '../../ActivityIconConst';
import { ActivityIconManager } from '../../ActivityIconManager';

/** The icon that leads to the game's fan page; it is up for the whole run. */
export class FbController extends Controller {
  static getInstance(): FbController {
    return singleton(FbController);
  }

  override gameStartCallBack(): void {
    const icons = ActivityIconManager.getInstance();
    // When the game start is called again, the icon that is already up keeps its place and its
    // handler.
    if (icons.getRightUpIconByIndex(ActivityIconConst.SORT_ID_FB)) return;
    icons.addRightUpIcon(icons.createIcon(ActivityIconConst.RES_ID_FB, ActivityIconConst.SORT_ID_FB));
    icons.onTap(ActivityIconConst.SORT_ID_FB, this.openFanPage, this);
  }

  private openFanPage(): void {
    // Read at each tap, so an address configured after the start still counts; without one the
    // player gets the not-open notice.
    const { fanPageUrl } = ConfigManager;
    if (fanPageUrl) WebInterfaceUtil.openWebView(fanPageUrl);
    else OpenLinkUtil.showNotOpen();
  }
}
