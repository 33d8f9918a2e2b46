import { ActivityIconConst } from '#city/ActivityIconConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import type { EquipMallGoodsItem } from './EquipMallGoodsItem';

const isRunning = () => GuideManager.getInstance().checkGuideByFunId(FunctionOpenConst.FUNOPEN_EQUIP_MALL);

/** The first step: to the icon on the main screen. */
export function guideToIcon(): void {
  if (!isRunning()) return;
  PopPanelManager.getInstance().closeAll();
  GameDispatcher.getInstance().emit(EventName.GUIDE_TO_SHORT_ICON, { cusIcon: ActivityIconConst.ICON_EQUIP_MALL });
}

/** The last step: the first goods is bought. With nothing to buy there, the guide just ends. */
export function guideToPurchase(cell: EquipMallGoodsItem | undefined): void {
  if (!isRunning()) return;
  const bus = GameDispatcher.getInstance();
  const finish = () => bus.emit(EventName.SEND_NOMAL_GUIDE_ID);
  if (!cell?.buyButton.visible) {
    finish();
    return;
  }
  const touchCB = () => {
    bus.emit(EventName.EQUIP_MALL_BUY_REQ, { id: cell.data.id, count: 1 });
    finish();
  };
  GuideUtil.pointAt(cell.buyButton, { arrowDir: ArrowDir.UP, touchCB });
}
