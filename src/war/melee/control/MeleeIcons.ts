import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { setIconDot } from '#core/app/setIconDot';
import { Timer } from '#core/lib/Timer';
import { MeleeManager } from '../MeleeManager';

const SORT_ID = ActivityIconConst.SORT_ID_MELEE;
const { ICON_MELEE_BOX, ICON_MELEE_MAP, ICON_MELEE_TASK, ICON_COUNTRY_WAR } = ActivityIconConst;

/** The melee's icon at the top right, and the dots of all that leads to its awards. */
export class MeleeIcons {
  private readonly melee = MeleeManager.getInstance();

  listen(): void {
    const bus = GameDispatcher.getInstance();
    // The login's pushes come before it is known which functions are open.
    bus.addEventListener(EventName.FUNCTION_ADD, this.update, this);
    const onIcons = () => {
      bus.emit(EventName.ADD_MELEE_ICON, ICON_MELEE_BOX);
      this.update();
    };
    bus.addEventListener(EventName.ACTIVITY_ICON_INIT_COMPLETE, onIcons, this);
    ActivityIconManager.getInstance().onTap(SORT_ID, () => bus.emit(EventName.ENTER_MELEE_SCENE), this);
  }

  update(): void {
    const icons = ActivityIconManager.getInstance();
    if (!icons.activityIconInitComplete || !this.melee.isOpen) return;
    icons.addRightUpIcon(icons.createIcon(ActivityIconConst.RES_ID_MELEE, SORT_ID));
    const { activeBoxHasAward, hasCityAward, actState, hasAward } = this.melee;
    setIconDot({ meleeId: ICON_MELEE_BOX }, activeBoxHasAward);
    setIconDot({ meleeId: ICON_MELEE_MAP }, hasCityAward);
    setIconDot({ meleeId: ICON_MELEE_TASK }, actState === 1);
    setIconDot({ upId: SORT_ID }, hasAward);
    setIconDot({ downId: ICON_COUNTRY_WAR }, hasAward);
    this.awaitNextChange();
  }

  /** The melee begins and ends without a message. Each call sets the timer anew, or ends it. */
  private awaitNextChange(): void {
    const now = GameManager.getInstance().clientTime;
    const next = [this.melee.actStartTime, this.melee.actEndTime].find((time) => time > now);
    Timer.remove(this, this.update);
    if (next) Timer.add((next - now) * Timer.SECOND, 0, this, this.update);
  }
}
