import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType, type Listener } from '#engine';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ActivityIconConst, type ActivityIconPosType } from './ActivityIconConst';
import type { ActivityIcon } from './hud/icons/ActivityIcon';

/** The activity icons at the top right of the main screen: one per sort id, from `createIcon` to `disposeIcon`. */
export class ActivityIconManager extends Emitter {
  /** `isTween`: the others slide aside. `isFly`: the icon waits for the picture that flies to it. */
  static readonly ADD_ICON = eventType<{ icon: ActivityIcon; isTween: boolean; isFly: boolean }>('ADD_ICON');
  /** The icon with this sort id has gone. */
  static readonly CHANGE_RIGHT_UP_ICON = eventType<number>('CHANGE_RIGHT_UP_ICON');
  /** The countdown of the icon with this id has reached zero. */
  static readonly ODD_TIME_COMPLETE = eventType<number>('ODD_TIME_COMPLETE');
  /** Set when the feature is installed, since state knows no view. */
  static iconClass: typeof ActivityIcon;

  /** Activities leave their icons alone until this is set. */
  activityIconInitComplete = false;
  warIconInitComplete = false;
  meleeIconInitComplete = false;
  defenseIconInitComplete = false;

  /** The icons that the groups of the war maps always have. */
  readonly warIconKeyList: readonly number[] = [
    ActivityIconConst.ICON_WAR_SCORE_RANK,
    ActivityIconConst.ICON_WAR_KILL_RANK,
    ActivityIconConst.ICON_WAR_OFFICE,
    ActivityIconConst.ICON_WAR_TERRITORY,
    ActivityIconConst.ICON_WAR_HELPER,
    ActivityIconConst.ICON_WAR_RULE,
    ActivityIconConst.ICON_WAR_GUILD,
    ActivityIconConst.ICON_WAR_SPECIALTY,
    ActivityIconConst.ICON_WAR_REQORT,
  ];
  readonly meleeIconKeyList: readonly number[] = [
    ActivityIconConst.ICON_MELEE_DISPOSE,
    ActivityIconConst.ICON_MELEE_REPORT,
    ActivityIconConst.ICON_MELEE_MAP,
    ActivityIconConst.ICON_MELEE_TASK,
    ActivityIconConst.ICON_MELEE_SHOP,
    ActivityIconConst.ICON_MELEE_GUILD,
    ActivityIconConst.ICON_MELEE_HELP,
  ];
  readonly defenseIconKeyList: readonly number[] = [
    ActivityIconConst.ICON_DEFENSE_MINI_MAP,
    ActivityIconConst.ICON_DEFENSE_HELP,
  ];

  private readonly icons = new Map<number, ActivityIcon>();
  private readonly tapListeners = new Map<number, Listener>();
  /** Replaced, never changed, so that a caller may dispose of icons while it walks the list. */
  private rightUpList: readonly ActivityIcon[] = [];

  static getInstance(): ActivityIconManager {
    return singleton(ActivityIconManager);
  }

  /** The icon of this sort id, not yet up. One that exists is returned as it is. */
  createIcon(resId: number, sortId: number, showEffect = false): ActivityIcon {
    const icon = this.icons.get(sortId) ?? new ActivityIconManager.iconClass(resId, sortId, showEffect);
    this.icons.set(sortId, icon);
    return icon;
  }

  addRightUpIcon(icon: ActivityIcon, isTween = false, isFly = false): void {
    if (this.rightUpList.includes(icon)) return;
    this.rightUpList = [...this.rightUpList, icon].sort((a, b) => a.sortId - b.sortId);
    this.emit(ActivityIconManager.ADD_ICON, { icon, isTween, isFly });
  }

  disposeIcon(sortId: number): void {
    const icon = this.icons.get(sortId);
    if (!icon) return;
    this.rightUpList = this.rightUpList.filter((other) => other !== icon);
    icon.dispose();
    this.icons.delete(sortId);
    ThingTipManager.getInstance().setFlagValue(sortId, 0);
    this.emit(ActivityIconManager.CHANGE_RIGHT_UP_ICON, sortId);
  }

  /** Hears `ACTIVITY_ICON_TAP` for one sort id, in place of that id's last handler. */
  onTap(sortId: number, handler: () => void, receiver: object): Listener {
    this.tapListeners.get(sortId)?.cancel();
    const listener = GameDispatcher.getInstance().addEventListener(
      EventName.ACTIVITY_ICON_TAP,
      ({ data }) => {
        if (data === sortId) handler.call(receiver);
      },
      receiver,
    );
    this.tapListeners.set(sortId, listener);
    return listener;
  }

  /** The icon that is up under this sort id; it is no position. */
  getRightUpIconByIndex(sortId: number): ActivityIcon | undefined {
    return this.rightUpList.find((icon) => icon.sortId === sortId);
  }

  /** The icons that are up, by rising sort id. */
  getRightUpIconList(): readonly ActivityIcon[] {
    return this.rightUpList;
  }

  getIconListByType(type: ActivityIconPosType): ActivityIcon[] {
    return this.rightUpList.filter((icon) => ActivityIconConst.getTypeBySortId(icon.sortId) === type);
  }
}
