/*
 * Shows experience against the amount needed, as numbers and as a bar, and plays two effects when
 * the level rises between two calls of show. The level of the last call is the only state kept for
 * this. It is forgotten when the view goes inactive, so the first call after that just records the
 * level.
 */
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';

const word = languageTexts({ experience: 273 });

const WIDTH = 430;
const EFFECTS = { flash: 10032, sparks: 10033 };
const NO_LEVEL = -1;

/** The experience within a level, 430 x 54. It flashes when the level is above the one that it showed last. */
export class ExpBar extends BaseContainer {
  private bar: UIProgressBar;
  private numbers: Label;
  private lastLevel: number;

  show(level: number, exp: number, need: number): void {
    // The test for NO_LEVEL is needed because any real level is above -1 and would flash on the
    // first call. After that, 4 followed by 5 flashes, while 5 followed by 5 or 4 does not.
    if (this.lastLevel !== NO_LEVEL && level > this.lastLevel) {
      this.play(EFFECTS.flash).scaleX = 1.4;
      this.play(EFFECTS.sparks);
    }
    this.lastLevel = level;
    this.numbers.htmlText = `(${HtmlUtil.green(exp)}/${need})`;
    this.bar.setValue(exp, need);
  }

  /** For a change of selection: the higher level of another is no level-up. */
  forgetLevel(): void {
    this.lastLevel = NO_LEVEL;
  }

  protected override configUI(): void {
    this.forgetLevel();
    this.set({ width: WIDTH, touchable: false });
    this.add(new Label(word('experience')), { size: 22, textColor: 0x8799b4 });
    this.numbers = this.add(new Label(), { width: WIDTH, size: 22, textAlign: 'right' });
    const track = this.add(stretched('barTrack'), { y: 30, width: WIDTH });
    const fill = this.add(stretched('barFill'), { x: 2, y: 32 });
    this.bar = new UIProgressBar(fill, track);
    this.bar.showEffect = true;
  }

  protected override deActive(): void {
    // A level gained while the bar was inactive does not flash when it is shown again.
    this.forgetLevel();
  }

  private play(effectId: number): Effect {
    // Both effects start halfway along the bar, at x = 215.
    return this.startEffect(Effect.createEffect(effectId).set({ blendMode: 'add', needPlay: true }), WIDTH / 2, 42);
  }
}
