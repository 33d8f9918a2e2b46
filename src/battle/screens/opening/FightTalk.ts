/*
 * Runs the two speeches as a chain: adding an item to the view starts its typing, and its end
 * event brings on the next step. The left item gives way to the right one, and after that the view
 * removes itself. Both ends are also announced on the game bus.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SceneManager } from '../../SceneManager';
import { FightTalkItem } from './FightTalkItem';

const SIDE_MARGIN = 18;
const BOTTOM_MARGIN = 37;

/** The words of the two generals before a fight: the attacker's, then the defender's. */
export class FightTalk extends BaseContainer {
  private leftItem: FightTalkItem;
  private rightItem: FightTalkItem;

  protected override configUI(): void {
    this.set({ percentWidth: 100, percentHeight: 100, touchEnabled: false });
    this.leftItem = new FightTalkItem().set({ left: SIDE_MARGIN, bottom: BOTTOM_MARGIN });
    this.rightItem = new FightTalkItem().set({ right: SIDE_MARGIN, bottom: BOTTOM_MARGIN });
  }

  protected override active(): void {
    const { attackerMaster, defenseMaster } = SceneManager.getInstance();
    // Filled before it is added, since an item begins typing the moment it is active.
    if (attackerMaster) this.leftItem.setData(attackerMaster);
    if (defenseMaster) this.rightItem.setData(defenseMaster);
    this.listen(this.leftItem, FightTalkItem.SHOW_TALK_END, this.onLeftEnd);
    this.listen(this.rightItem, FightTalkItem.SHOW_TALK_END, this.onRightEnd);
    this.listenBus(EventName.FIGHT_END, this.removeFromParent);
    this.addChild(this.leftItem);
    // The speeches hear taps on the stage, and two quick ones skip both.
    stage.fastTaps = true;
  }

  protected override deActive(): void {
    // Takes off whichever item was speaking, so that a talk cut short begins again with the left
    // one.
    this.removeChildren();
    stage.fastTaps = false;
  }

  private onLeftEnd(): void {
    this.leftItem.removeFromParent();
    this.addChild(this.rightItem);
    GameDispatcher.getInstance().emit(EventName.FIGHT_SCENE_LEFT_TALK_END);
  }

  private onRightEnd(): void {
    // Leaves first, so that listeners find the talk gone and `fastTaps` off.
    this.removeFromParent();
    GameDispatcher.getInstance().emit(EventName.FIGHT_SCENE_TALK_END);
  }
}
