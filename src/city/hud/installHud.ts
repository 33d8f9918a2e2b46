import { IconFlyUtils } from '#ui/util/IconFlyUtils';
import { ActivityIconConst } from '../ActivityIconConst';
import { ActivityIconManager } from '../ActivityIconManager';
import { MainUIManager } from '../MainUIManager';
import { ActivityIcon } from './icons/ActivityIcon';

/** Hands the main screen's views to those that may not import them. */
export function installHud(): void {
  ActivityIconManager.iconClass = ActivityIcon;
  IconFlyUtils.findBagButton = () => MainUIManager.getInstance().getIcon(ActivityIconConst.ICON_BAG);
}
