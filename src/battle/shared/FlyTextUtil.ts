/*
 * Lets damage and healing numbers pop up at a point, rise and fade. `fly` shows a number at once
 * or hands it to a timer, and `show` draws it and runs its tween. One shared instance tracks both
 * stages in two sets, `waiting` for timers and `flying` for texts on screen. `resetAll` relies on
 * these sets to stop everything, so each stage has to enter and leave its set.
 */
import { singleton } from '#core/lib/singleton';
import type { Box, Point } from '#engine';
import { FightHurtType } from '#protocol';
import { ImageFront, ImageFrontHorizontalAlign, ImageFrontVerticalAlign } from '#ui/widgets/ImageFront';
import { FightTimeOut } from '../control/FightTimeOut';
import { FightTween } from '../effects/FightTween';
import { SceneManager } from '../SceneManager';

const HURT_FONT = 'front_fightHurt';
const HEAL_FONT = 'front_fightTreat';
const RISE = 30;

const PICTURES: Partial<Record<number, (text: ImageFront, value: number) => void>> = {
  [FightHurtType.HP]: (text, value) => text.setText(value, HURT_FONT, -8),
  [FightHurtType.BAO_JI]: (text, value) => {
    // The sign is dropped here, as the critical picture stands before the digits: -250 shows that
    // picture and then 250.
    const digits = text.getNumTextClassList(Math.abs(value), HURT_FONT);
    text.setTextByClassName(['front_fightHurt_json.baoji_png', ...digits], -5);
    text.setBg('front_fightHurt_json.baojiBg_png', -13, -8);
  },
  [FightHurtType.MISS]: (text) => text.setTextByClassName(['front_fightHurt_json.miss_png']),
  [FightHurtType.ADD_HP]: (text, value) => text.setText(`+${value}`, HEAL_FONT, -8),
};

/** The numbers that jump out of a unit when it is hit or healed, in a battle or in any other view. */
export class FlyTextUtil {
  private readonly flying = new Set<ImageFront>();
  /** The time-outs of the numbers that wait for their turn. */
  private readonly waiting = new Set<number>();

  static get FLY_TEXT_ARR(): readonly ImageFront[] {
    // A copy, so that a caller cannot alter the set, and a later change does not touch the
    // caller's list.
    return [...singleton(FlyTextUtil).flying];
  }

  static get TIME_OUT_INDEX(): readonly number[] {
    return [...singleton(FlyTextUtil).waiting];
  }

  /** `type` is a `FightHurtType`; one without a picture shows nothing. Both sides' numbers look alike. */
  static fly(
    layer: Box | undefined,
    point: Readonly<Point>,
    type: number,
    value: number,
    _isAttacker = false,
    delay = 0,
  ): void {
    const texts = singleton(FlyTextUtil);
    // The coordinates are read now, so a point that the caller changes during the delay does not
    // shift the number.
    const { x, y } = point;
    const show = () => texts.show(layer, x, y, type, value);
    if (delay > 0) texts.after(delay, show);
    else show();
  }

  static resetAll(): void {
    const texts = singleton(FlyTextUtil);
    // Timers go first, so that none of them can add a new number after the clearing.
    for (const id of texts.waiting) FightTimeOut.clearTimeout(id);
    texts.waiting.clear();
    // `remove` deletes from the set being walked, which a JavaScript `Set` permits.
    for (const text of texts.flying) texts.remove(text);
  }

  private after(delay: number, show: () => void): void {
    // `id` is declared further down, so this callback must not run before the timer call has
    // returned.
    const onDue = () => {
      this.waiting.delete(id);
      show();
    };
    // In a battle the delay goes through the timer that follows the battle's rate; elsewhere
    // through the one without it.
    const id = SceneManager.getInstance().hasBattle
      ? FightTimeOut.setTimeout(onDue, this, delay)
      : FightTimeOut.setTimeoutWithoutRate(onDue, this, delay);
    this.waiting.add(id);
  }

  private show(layer: Box | undefined, x: number, y: number, type: number, value: number): void {
    const draw = PICTURES[type];
    if (!layer || !draw) return;
    const text = layer.add(ImageFront.getImageFront(), {
      x,
      y,
      horizontalAlign: ImageFrontHorizontalAlign.CENTER,
      verticalAlign: ImageFrontVerticalAlign.CENTER,
      touchable: false,
      inLayout: false,
    });
    draw(text, value);
    this.flying.add(text);
    // The number shrinks for 200 ms, rests 200, rises 300 and fades 300, so it is removed after
    // 1000 ms. One placed at y 100 ends at 70.
    FightTween.get(text)
      .set({ scale: 2 })
      .to({ scale: 1 }, 200)
      .wait(200)
      .to({ y: y - RISE }, 300)
      .to({ alpha: 0 }, 300)
      .call(() => this.remove(text));
  }

  private remove(text: ImageFront): void {
    this.flying.delete(text);
    // `resetAll` can come in mid-flight, so the tween is stopped before the text is disposed of.
    FightTween.removeTweens(text);
    text.dispose();
  }
}
