/*
 * Draws a general's level and, on request, an experience bar with a glowing end. `show` does all
 * the updating; it remembers the last general and level it drew on stage, so that a later call can
 * tell a rise from a change of general. Leaving the stage clears that memory.
 */
import type { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import type { MasterVo } from '../../data/MasterVo';
import { word } from '../panelTexts';

const BAR = { x: 134, y: 0, width: 308, height: 24 };
const BORDER = 2;
const EFFECTS = { barEnd: 10018, barFlash: 10032, sparks: 10033 };

/** A general's level and, for the player's own, the experience towards the next. A rise that it sees flashes. */
export class MasterLevelBar extends BaseContainer {
  private levelLabel: Label;
  private barGroup: Box;
  private fill: Image;
  private expLabel: Label;
  private point: Effect | undefined;
  private last: { id: number; level: number } | undefined;

  show({ id, level, exp, maxExp }: MasterVo, showsExp: boolean): void {
    this.levelLabel.htmlText = HtmlUtil.captioned(word('levelCaption'), level);
    this.barGroup.visible = this.expLabel.visible = showsExp;
    if (!showsExp) return;
    // Held between 0 and 1; without a positive `maxExp` the bar is full. The inner width is 308 -
    // 2 * 2 = 304, so 500 of 1250 gives 0.4 and a fill of 121.6.
    const share = maxExp > 0 ? Math.min(Math.max(exp / maxExp, 0), 1) : 1;
    this.expLabel.text = `${exp}/${maxExp}`;
    this.fill.set({ width: (BAR.width - 2 * BORDER) * share, visible: share > 0 });
    // Off stage no effect is started and `last` is not recorded, so the first call on stage cannot
    // flash.
    if (!this.onStage) return;
    this.point ??= this.play(EFFECTS.barEnd, 0, 12);
    this.point.x = BORDER + this.fill.width;
    // The id must match too, or a look at a general of higher level would flash like a rise.
    if (this.last?.id === id && level > this.last.level) {
      this.play(EFFECTS.barFlash, BAR.width / 2, 13).scaleX = 0.9;
      this.play(EFFECTS.sparks, BAR.width / 2, 8);
    }
    this.last = { id, level };
  }

  protected override configUI(): void {
    this.levelLabel = this.add(new Label(), { size: 24 });
    this.barGroup = this.add(new Box(), BAR);
    this.barGroup.add(stretched('barTrack'), { percentWidth: 100 });
    this.fill = this.barGroup.add(stretched('barFill'), { x: BORDER, y: BORDER });
    this.expLabel = this.add(new Label(), { size: 18, textAlign: 'center', stroke: 2, strokeColor: 0x0b0605 });
    this.expLabel.set({ x: BAR.x, y: 3, width: BAR.width });
  }

  protected override deActive(): void {
    // Effects made by `play` last only while the bar is active, so the next `show` must create a
    // new end point.
    this.point = this.last = undefined;
  }

  private play(effectId: number, x: number, y: number): Effect {
    const effect = Effect.createEffect(effectId).set({ blendMode: 'add', needPlay: true });
    effect.showEffect(x, y, this.barGroup);
    // Ties the effect to the bar's active time, so that it does not outlast it.
    this.whileActive(effect);
    return effect;
  }
}
