/*
 * Runs the dice board and owns the course of a roll. A tap on the roll button sends a request; the
 * reply starts the throw in the roll view, whose callback sends the figure along the track. The
 * track's events then open the boxes, start the award flights and report each step to the server.
 * endRoll can cut this off at any point, and it does so on new board information, on the next roll
 * and when the panel is left.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Box, stage, type Timeout } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { askUnlessMuted } from '#ui/base/askUnlessMuted';
import { HelpTipView } from '#ui/base/HelpTipView';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { PriceUtil } from '#ui/util/PriceUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DiceActManager, DiceActManager_2, DiceActManager_3, DiceActManager_4 } from '../../ranked/dice/DiceActManager';
import { DiceAwardPanel } from '../awards/DiceAwardPanel';
import { DiceManager } from '../DiceManager';
import type { DiceRollVo } from '../DiceRollVo';
import { ownWord, word } from '../diceTexts';
import { DiceLogMainView } from '../log/DiceLogMainView';
import { DiceEffectView } from './DiceEffectView';
import { DiceFlights } from './DiceFlights';
import { DiceRollView } from './DiceRollView';
import { DiceTrack } from './DiceTrack';

/** A refused roll gets no reply. */
const LONGEST_WAIT_MS = 10_000;
const ACTIVITIES = [DiceActManager, DiceActManager_2, DiceActManager_3, DiceActManager_4];

/** The dice board: the roll button moves the figure along the track, from box to box. */
export class DicePanel extends PopPanel {
  private gMgr: DiceManager;
  private ground: Image;
  /** As large as the stage, so that the log keeps to its corner. */
  private hud: Box;
  private track: DiceTrack;
  private flights: DiceFlights;
  private rollView: DiceRollView;
  private activityNote: Label;
  /** The roll that is being played. */
  private gRollVo: DiceRollVo | undefined;
  /** False from the request until the figure rests. */
  private gCanRoll: boolean;
  /** The figure has set out. */
  private gIsMoving: boolean;
  private replyTimeout: Timeout | undefined;
  private moveEnd: Timeout | undefined;

  constructor() {
    super('', false, -1, 1, false, true, -1);
    this.setSize(1280, 720);
    this.setImgTitle('dice');
  }

  /** Where the roll ends. */
  private get target(): number {
    // Until the figure sets out, gPosIndex is the old square and the value has to be added.
    // Afterwards it already holds the goal: from 10 with a 4, both ways give 14, while adding
    // again would give 18.
    const ahead = this.gIsMoving ? 0 : (this.gRollVo?.value ?? 0);
    return this.track.gPosIndex + ahead;
  }

  private get isAtEnd(): boolean {
    return this.track.gPosIndex >= this.gMgr.maxPos;
  }

  protected override configUI(): void {
    this.gMgr = DiceManager.getInstance();
    this.gCanRoll = true;
    this.gIsMoving = false;
    this.ground = this.add(new Image(UrlManager.getDiceBoardBg()));
    this.add(new DiceEffectView());
    this.track = this.add(new DiceTrack());
    this.track.addEventListener(DiceTrack.ENTER, ({ data }) => this.getBox(data), this);
    this.track.addEventListener(DiceTrack.ARRIVE, this.onArrive, this);
    this.flights = this.add(new DiceFlights());
    this.rollView = this.add(new DiceRollView());
    this.rollView.addEventListener(DiceRollView.ROLL, this.onTapRollHandler, this);
    const awardButton = this.add(new SimpleButton('diceSkin_json.awardBtn_png'), { x: 1170, y: 150 });
    this.onTap(awardButton, () => singleton(DiceAwardPanel).open());
    const helpButton = this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 1190, y: 84 });
    this.onTap(helpButton, () => HelpTipView.show(ownWord('rules')));
    this.activityNote = this.add(new Label(ownWord('activityRuns')), { horizontalCenter: 0, y: 68, size: 22 });
    this.activityNote.set({ ...Label.OUTLINED, touchable: false });
    this.hud = this.add(new Box(), { touchEnabled: false });
    this.hud.add(new DiceLogMainView());
  }

  protected override active(): void {
    this.listen(this.gMgr, DiceManager.UPDATE_INFO, () => {
      // Must come before the new square is set, since ending a roll puts the figure on that roll's
      // own target.
      this.endRoll();
      this.track.setToPosIndex(this.gMgr.startPos);
      this.updateBtnState();
    });
    this.listen(this.gMgr, DiceManager.UPDATE_ROLL, ({ data }) => this.playRoll(data));
    this.listenBus(EventName.SOCKET_CLOSE, this.stopWaiting);
    const drawPrices = () => {
      // A roll ends with them.
      if (!this.gRollVo) this.updateBtnState();
    };
    for (const listener of PriceUtil.hearAmounts(drawPrices, this)) this.whileActive(listener);
    this.updateBtnState();
    // Asked for last, when the listener for the answer is in place.
    this.gMgr.emit(DiceManager.REQ_INFO);
  }

  protected override deActive(): void {
    this.endRoll();
  }

  protected override onResizeHandler(): void {
    super.onResizeHandler();
    // The panel's own position negated is the stage's corner in the panel's coordinates.
    const [left, top] = [-this.x, -this.y];
    this.hud.set({ x: left, y: top, width: stage.width, height: stage.height });
    // The picture covers the stage in its own proportions.
    const scale = Math.max(stage.width / this.width, stage.height / this.height);
    // On a stage of 1600 by 720 the scale is max(1.25, 1), so the picture becomes 1600 by 900 and
    // sticks out by 90 at top and bottom.
    const [width, height] = [scale * this.width, scale * this.height];
    this.ground.set({ x: left + (stage.width - width) / 2, y: top + (stage.height - height) / 2, width, height });
  }

  private onTapRollHandler(): void {
    const { startPos, resetType, resetCount, canRoll } = this.gMgr;
    // Squares count from 1, so with 0 there is nothing to roll from yet.
    if (startPos === 0) return;
    // The order matters: a due day reset goes before everything else, then a running roll blocks
    // the tap, and only a resting figure is asked whether it is at the end. canRoll has three
    // outcomes: true rolls, false reports too little material, and anything else offers to pay in
    // gold.
    if (resetType === 1) this.gMgr.emit(DiceManager.DAY_RESET);
    else if (!this.gCanRoll) Message.show(word('isRolling'));
    else if (this.isAtEnd) {
      if (resetCount > 0) this.gMgr.emit(DiceManager.REQ_RESET);
      else Message.show(word('noResets'));
    } else if (canRoll) this.sendRoll();
    else if (canRoll === false) Message.show(new PropsVo(this.gMgr.materialTid).name + word('isShort'));
    else this.askForGold();
  }

  private askForGold(): void {
    const { materialTid, materialCount, rollCost } = this.gMgr;
    const { name, color } = new PropsVo(materialTid);
    const held = HtmlUtil.quality(`${name}x${materialCount}`, color);
    const text = materialCount > 0 ? word('askGoldWithSome', held, rollCost) : word('askGold', rollCost);
    askUnlessMuted(text, this.gMgr, 'rollTodayNoTips', () => this.sendRoll());
  }

  private sendRoll(): void {
    // The question may have outlived the board, or another roll.
    if (!this.onStage || !this.gCanRoll) return;
    // Locked before the request goes out, so that a second tap meets the message and sends
    // nothing.
    this.gCanRoll = false;
    this.replyTimeout = this.startTimeout(LONGEST_WAIT_MS, this.stopWaiting);
    this.gMgr.emit(DiceManager.REQ_ROLL);
  }

  /** There will be no reply to the last request. */
  private stopWaiting(): void {
    this.replyTimeout?.cancel();
    // If the roll did arrive, the lock belongs to it and onMoveEnd lifts it.
    if (!this.gRollVo) this.gCanRoll = true;
  }

  private playRoll(roll: DiceRollVo): void {
    // Closes a roll still in play and stops the wait for the reply. It also unlocks the button and
    // clears gRollVo, which is why both are set after it.
    this.endRoll();
    this.gCanRoll = false;
    this.gRollVo = roll;
    this.rollView.showBlackMask(roll.value, () => this.startTimer(1, this.showMove));
  }

  private showMove(): void {
    this.stopTimer(this.showMove);
    // Read before gIsMoving changes, because from then on target leaves out the value of the roll.
    const target = this.target;
    this.gIsMoving = true;
    this.track.setToPosIndex(target, false);
  }

  private getBox(square: number): void {
    const from = this.track.openBox(square);
    // Each square entered uses up one step, so what remains in the list is what the server has not
    // been told yet.
    const step = this.gRollVo?.stepVoList.shift();
    if (!step) return;
    this.getIndexData(step.index);
    if (from) this.flights.start(step.awardList, from);
  }

  private getIndexData(square: number): void {
    this.gMgr.emit(DiceManager.REQ_INDEX, square);
  }

  private onArrive(): void {
    // The button stays locked for another 200 ms after the arrival. endRoll cancels this timeout
    // and calls onMoveEnd itself.
    this.moveEnd = this.startTimeout(DiceTrack.moveTime / 2, this.onMoveEnd);
    if (!this.isAtEnd) return;
    GameDispatcher.getInstance().emit(EventName.OPEN_DICE_PASS_PANEL);
    this.updateBtnState();
  }

  /** The roll is over, and each of its steps has been told to the server once. */
  private onMoveEnd(): void {
    // After a full walk the list is empty. If a roll of 4 is cut off after two squares, the other
    // two are told here, and emptying the list keeps a later call from repeating them.
    for (const { index } of this.gRollVo?.stepVoList.splice(0) ?? []) this.getIndexData(index);
    this.gRollVo = undefined;
    this.gIsMoving = false;
    this.gCanRoll = true;
    this.rollView.stop();
    this.updateBtnState();
  }

  /** Ends a roll wherever it is, with the figure on its target. */
  private endRoll(): void {
    this.replyTimeout?.cancel();
    this.moveEnd?.cancel();
    this.stopTimer(this.showMove);
    this.flights.clear();
    // Has to precede onMoveEnd, which clears the roll and the flag that target is worked out from.
    // With no roll in play, the target is the square the track already has.
    this.track.setToPosIndex(this.target);
    this.onMoveEnd();
  }

  private updateBtnState(): void {
    this.rollView.updateBtnState(this.isAtEnd);
    this.updateDiceAct();
  }

  private updateDiceAct(): void {
    this.activityNote.visible = ACTIVITIES.some((copy) => copy.getInstance().isOpen);
  }
}
