import { ActivityIconConst, ActivityIconPosType } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { MainUIManager } from '#city/MainUIManager';
import { singleton } from '#core/lib/singleton';
import { type Box, Emitter, eventType } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { Badges } from './Badges';

/** Puts badges on any box, and keeps the red-dot flags of the main screen's icons. */
export class ThingTipManager extends Emitter {
  /** A flag has changed; the data is the position type of its icon. */
  static readonly FLAG_VALUE_CHANGE = eventType<ActivityIconPosType>('flag_change');

  private readonly flags = new Map<number, number>();
  private readonly counts = new Map<number, number>();

  static getInstance(): ThingTipManager {
    return singleton(ThingTipManager);
  }

  /** Shows or updates the target's one badge. A number of 0 is a plain dot; colour 0 is red, any other yellow. */
  static showTipIcon(target: Box, x = 0, y = 0, num = 0, color = 0): void {
    Badges.getInstance().show(target, x, y, num, color);
  }

  static hideTipIcon(target: Box): void {
    Badges.getInstance().hide(target);
  }

  /** `showTipIcon` or `hideTipIcon`, as the condition says. */
  static setTipIcon(target: Box, isShown: boolean, x = 0, y = 0, num = 0): void {
    if (isShown) ThingTipManager.showTipIcon(target, x, y, num);
    else ThingTipManager.hideTipIcon(target);
  }

  static resetTipsIconPos(target: Box, x: number, y: number): void {
    Badges.getInstance().move(target, x, y);
  }

  /** 1 gives the icon a dot, 0 none. The count is kept for a view that is yet to come. */
  setFlagValue(sortId: number, value: number, count = 0): void {
    this.counts.set(sortId, count);
    if (value === this.getFlagValue(sortId)) return;
    this.flags.set(sortId, value);
    this.emit(ThingTipManager.FLAG_VALUE_CHANGE, ActivityIconConst.getTypeBySortId(sortId));
  }

  getFlagValue(sortId: number): number {
    return this.flags.get(sortId) ?? 0;
  }

  /** The number in the icon's dot; 0 for a plain one. */
  getFlagCount(sortId: number): number {
    return this.counts.get(sortId) ?? 0;
  }

  /** Whether any icon of these position types has a dot, is shown, and belongs to a function that is open. */
  getIsFlagByTypes(posTypes: readonly ActivityIconPosType[]): boolean {
    return [...this.flags].some(([sortId, flag]) => {
      const type = ActivityIconConst.getTypeBySortId(sortId);
      return flag === 1 && posTypes.includes(type) && isShown(sortId, type) && isOpen(sortId);
    });
  }
}

function isShown(sortId: number, type: ActivityIconPosType): boolean {
  const icon =
    type === ActivityIconPosType.UP_1 || type === ActivityIconPosType.UP_2
      ? ActivityIconManager.getInstance().getRightUpIconByIndex(sortId)
      : MainUIManager.getInstance().getIcon(sortId);
  return Boolean(icon?.parent);
}

function isOpen(iconId: number): boolean {
  return (
    FunctionOpenManager.getInstance().getFunctionOpenVo(FunctionOpenConst.getFucIdByIconId(iconId))?.isOpened ?? true
  );
}
