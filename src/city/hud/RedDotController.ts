/*
 * Handles a red-dot notice in two steps: it stores the flag and count in ThingTipManager under the
 * icon id, then draws on the view that belongs to that id. Views created after their notice catch
 * up from the stored flags, the bars together once the main screen reports ready and the other
 * icons as they are added. Notices for the shared world button bypass this and only ask for a
 * fresh count, which MainUIController makes.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { ThingTipTarget } from '#core/app/events/ui';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ActivityIconConst, ActivityIconPosType } from '../ActivityIconConst';
import { ActivityIconManager } from '../ActivityIconManager';
import { MainUIManager } from '../MainUIManager';
import { MainCityManager } from '../mainCity/MainCityManager';
import { BOTTOM_BUTTONS, RIGHT_BUTTONS } from './barButtons';
import type { ActivityIcon } from './icons/ActivityIcon';

const DOT = { x: 65, y: 5 };

/** Turns the features' red-dot notices into flags, and into dots on buttons, buildings and icons. */
export class RedDotController extends Controller {
  private readonly tips = ThingTipManager.getInstance();

  static getInstance(): RedDotController {
    return singleton(RedDotController);
  }

  protected override listNotification(): void {
    this.on(EventName.THING_TIP_ADD, ({ data }) => this.onNotice(data, true, data.count));
    this.on(EventName.THING_TIP_REMOVE, ({ data }) => this.onNotice(data, false));
    this.on(EventName.UPDATE_VIP_BUBBLE, ({ data }) => {
      // Kept for HudHeadView, which reads the number when it becomes active and so needs no event
      // that came before.
      MainUIManager.getInstance().vipBubbleNum = data.num;
    });
    MainUIManager.getInstance().addEventListener(MainUIManager.MAINUI_INIT_COMPLATE, this.restoreBarDots, this);
    const icons = ActivityIconManager.getInstance();
    icons.addEventListener(ActivityIconManager.ADD_ICON, ({ data }) => this.restoreIconDot(data.icon), this);
  }

  private onNotice(target: ThingTipTarget, isOn: boolean, count = 0): void {
    const iconId = iconIdOf(target);
    // Several wars share the world button: no one of them may take off the dot of another.
    if (iconId === ActivityIconConst.ICON_COUNTRY_WAR) {
      MainUIManager.getInstance().emit(MainUIManager.WORLD_AWARD_CHANGE);
      return;
    }
    // Stored before any drawing and whether or not a view exists, because both restore methods
    // rely on it.
    this.tips.setFlagValue(iconId, isOn ? 1 : 0, count);
    // The kind of target decides first: an upId goes to the upper right icons, and only other ids
    // are sorted by type into buildings and bar buttons.
    if ('upId' in target) {
      const icon = ActivityIconManager.getInstance().getRightUpIconByIndex(iconId);
      if (isOn) icon?.showTipIcon(count);
      else icon?.hidTipIcon();
    } else if (ActivityIconConst.getTypeBySortId(iconId) === ActivityIconPosType.CITY) setBuildingDot(iconId, isOn);
    else setButtonDot(iconId, isOn, count);
  }

  private restoreIconDot(icon: ActivityIcon): void {
    // Only a flag of 1 draws anything; for other values the new icon is left as it was built.
    if (this.tips.getFlagValue(icon.sortId) === 1) icon.showTipIcon(this.tips.getFlagCount(icon.sortId));
  }

  /** Most features have had their data, and sent their notice, before the bars exist. */
  private restoreBarDots(): void {
    for (const [iconId] of [...BOTTOM_BUTTONS, ...RIGHT_BUTTONS]) {
      if (this.tips.getFlagValue(iconId) === 1) setButtonDot(iconId, true, this.tips.getFlagCount(iconId));
    }
  }
}

/**
 * Tests the possible keys one after another; each test narrows the type, so defenseId is what
 * remains at the end.
 */
function iconIdOf(target: ThingTipTarget): number {
  if ('upId' in target) return target.upId;
  if ('downId' in target) return target.downId;
  if ('warId' in target) return target.warId;
  return 'meleeId' in target ? target.meleeId : target.defenseId;
}

function setButtonDot(iconId: number, isOn: boolean, count: number): void {
  const view = MainUIManager.getInstance().getIcon(iconId);
  // Nothing is lost when the button does not exist yet: the flag is already stored, and
  // restoreBarDots draws it later.
  if (!view) return;
  ThingTipManager.setTipIcon(view, isOn, DOT.x, DOT.y, count);
}

function setBuildingDot(iconId: number, isOn: boolean): void {
  // Goes from icon to function to building. If the function data is missing or the building id is
  // 0, no bubble changes. The count is not used for buildings, which get just 1 or 0.
  const buildId = FunctionOpenConst.getFunctionConstData(FunctionOpenConst.getFucIdByIconId(iconId))?.buildId;
  if (buildId) MainCityManager.getInstance().setBuildBubble(buildId, isOn ? 1 : 0);
}
