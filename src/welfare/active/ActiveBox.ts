/*
 * Draws an activeness box with its cost, a mark once it has been claimed and a glow while it can
 * be opened. The box's row comes in from outside through the data setter, while points and claimed
 * boxes are read from ActiveManager at each update. A tap either emits the request to open it or
 * shows a tip with its contents.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import type { GameTouch } from '#engine';
import { AlignType } from '#ui/base/AlignType';
import { BaseContainer } from '#ui/base/BaseContainer';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { Effect } from '#ui/effect/Effect';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { ActiveBoxConfigVo } from './ActiveBoxConfigVo';
import { ActiveManager } from './ActiveManager';
import { word } from './activeTexts';

const SIZE = 79;
const GLOW_EFFECT = 10019;
const TIP_WIDTH = 350;

/** One box of the activeness bar, around its own position. A tap opens it, or tells what it holds. */
export class ActiveBox extends BaseContainer {
  private box: ActiveBoxConfigVo;
  private mark: Image;
  private costLabel: Label;
  private glow: Effect | undefined;

  get boxId(): number {
    return this.box.id;
  }

  setData(box: ActiveBoxConfigVo): void {
    this.box = box;
    this.costLabel.text = String(box.cost);
    this.updateState();
  }

  /**
   * Needs a box, so the data must be set first. It can be called repeatedly: the old glow is
   * removed before a new one may start.
   */
  updateState(): void {
    const manager = ActiveManager.getInstance();
    this.glow?.reset();
    this.glow = undefined;
    this.mark.visible = manager.hadGainBox.includes(this.boxId);
    // No effect is started off the stage, so a box that was updated there needs another update
    // once it is on it.
    if (!this.onStage || !manager.canOpen(this.box)) return;
    this.glow = this.startEffect(Effect.createEffect(GLOW_EFFECT), -5, 0, this, 0);
  }

  protected override configUI(): void {
    const button = this.add(new SimpleButton('activeSkin_json.active_3_png'), { width: SIZE, height: SIZE });
    // The anchor in the middle, 39.5 each way, centres the button on the container's origin, where
    // the mark is centred as well.
    this.onTap(button.set({ anchorOffsetX: SIZE / 2, anchorOffsetY: SIZE / 2 }), this.onBoxTap);
    this.mark = this.add(new Image('activeSkin_json.active_4_png'), { centered: true, touchable: false });
    this.mark.visible = false;
    this.costLabel = this.add(new Label(), { x: -SIZE / 2, y: 40, width: SIZE, size: 22, textAlign: 'center' });
  }

  protected override deActive(): void {
    // Forgotten here, so that the next update does not reset an effect from an earlier time on the
    // stage.
    this.glow = undefined;
  }

  private onBoxTap(touch: GameTouch): void {
    touch.stopImmediatePropagation();
    const { id, cost } = this.box;
    // With 60 points a box that costs 40 sends the request, and one that costs 100 shows the tip.
    if (ActiveManager.getInstance().total >= cost) {
      GameDispatcher.getInstance().emit(EventName.SEND_GET_ACTIVE_BOX, { id });
      return;
    }
    const lines = [word('boxGives', cost), ...this.box.awardList.map((item) => `${item.colorName}x${item.count}`)];
    const { x, y } = this.localToStage(-50, 40);
    RequestTipBaseView.setContent(lines.join('\n'), x, y, TIP_WIDTH, AlignType.Top);
  }
}
