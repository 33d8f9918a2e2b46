/*
 * Feeds experience pills to the selected sub-general. The page compares his current level with the
 * next one and shows the experience bar, the pills and the button while there is a level to gain.
 * A tap passes his id to feed, which looks the record up, lets the manager choose the number of
 * pills, and then shows a message, asks about lost experience or emits the use event. The page
 * never raises the level itself; it just draws what the record holds.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { ExpBar } from '#equipment/shared/ExpBar';
import { ExpMaterialRow } from '#equipment/shared/ExpMaterialRow';
import { PropsConst } from '#items/PropsConst';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import { SubMasterManager } from '../roster/SubMasterManager';
import type { SubMasterVo } from '../roster/SubMasterVo';
import { word } from '../subTexts';
import { SubMasterPageBase } from './SubMasterPageBase';
import { SubMasterUpManager } from './SubMasterUpManager';

/** The page on which a sub-general takes experience pills, a level at a tap. */
export class SubMasterUpView extends SubMasterPageBase {
  private expBar: ExpBar;
  private materials: ExpMaterialRow;
  private upButton: SimpleButton;

  protected override configUI(): void {
    super.configUI();
    this.title.source = 'subMaster_json.upTitle_png';
    this.addComparison();
    this.expBar = this.nextGroup.add(new ExpBar(), SubMasterPageBase.EXP_PLACE);
    this.addCostCaption('subMaster_json.upCost_png');
    this.materials = this.nextGroup.add(new ExpMaterialRow(), SubMasterPageBase.COST_PLACE);
    this.upButton = this.addGrowButton('subMaster_json.upBtn_png', this.onTapUpHandler);
    this.upButton.fastTaps = true;
  }

  protected override onSelectionChange(): void {
    // Comes before the base handler, so that the level remembered for the former sub-general is
    // gone by the time the bar is drawn for the new one.
    this.expBar.forgetLevel();
    super.onSelectionChange();
  }

  protected override draw(subGeneral: SubMasterVo): void {
    const { level, maxLvllimit, exp, maxExp, nextUpLvAttAddList } = subGeneral;
    const hasNext = level < maxLvllimit;
    const levels = { current: level + word('level'), next: hasNext ? `${level + 1}${word('level')}` : undefined };
    this.compare([levels, ...this.gainLines(subGeneral, nextUpLvAttAddList, hasNext)]);
    this.nextGroup.visible = hasNext;
    this.showState(hasNext ? '' : 'subMaster_json.upLvMax_png');
    // At the limit, such as level 20 of 20, the group with the bar and the pills is hidden, so
    // neither is refilled.
    if (!hasNext) return;
    this.expBar.show(level, exp, maxExp);
    this.updateMaterial();
  }

  protected override updateMaterial(): void {
    const manager = SubMasterUpManager.getInstance();
    this.materials.show(manager.materialList);
    this.upButton.setBubble(manager.checkCanUp(this.selected));
  }

  private onTapUpHandler(): void {
    if (this.selected) feed(this.selected.id);
  }
}

/** `isAgreed`: the player accepts the loss. By then earlier taps may have been answered: all is counted anew. */
function feed(userId: number, isAgreed = false): void {
  const subGeneral = SubMasterManager.getInstance().getSubMasterVo(userId);
  // While the alert was open the sub-general may have left the roster; then the call ends without
  // a message.
  if (!subGeneral || subGeneral.isPreData) return;
  const { count, isWasteful } = SubMasterUpManager.getInstance().choosePills(subGeneral);
  // The limit is tested before the count, so one at his top level is told so even when the bag
  // holds no pills.
  if (subGeneral.level >= subGeneral.maxLvllimit) Message.show(word('topLevel'));
  else if (count === 0) Message.show(word('notEnough'));
  else if (isWasteful && !isAgreed) {
    // Only the id is kept for the answer. The second call skips the question but still checks the
    // level and the count.
    const onOk = () => feed(userId, true);
    Alert.ask({ text: word('expWillBeLost'), okLabel: word('confirm'), noLabel: word('cancel'), onOk });
  } else {
    const use = { tid: PropsConst.SUB_MASTER_EXP_DAN, userId, count, isJumpView: false };
    GameDispatcher.getInstance().emit(EventName.USE_PROP_BY_TID, use);
  }
}
