/*
 * Writes the exact numbers into the label and shows their ratio as the horizontal scale of the
 * fill.
 */
import { Image } from '#core/lib/Image';
import { stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';

const SLIDE_MS = 100;

/** A general's health or mana: the text changes at once, the bar follows. */
export class FightValueBar extends BaseContainer {
  static readonly WIDTH = 294;

  private readonly fill: Image;
  private readonly valueLabel: Label;

  constructor(source: string) {
    super();
    const width = FightValueBar.WIDTH;
    this.add(new Image('fightUI_json.bar_bg_png'));
    this.fill = this.add(new Image(source), { x: 2, y: 2 });
    this.valueLabel = this.add(new Label(), { ...Label.OUTLINED, y: 2, width, size: 18, textAlign: 'center' });
  }

  setValue(current: number, maximum: number, slides: boolean): void {
    // 150 of 200 gives 0.75 and 250 of 200 stays at 1; a maximum of 0 gives 0 instead of a
    // division by zero.
    const scaleX = maximum > 0 ? Math.min(Math.max(current / maximum, 0), 1) : 0;
    this.valueLabel.text = `${current}/${maximum}`;
    // A slide still running would overwrite the new scale.
    stopTweens(this.fill);
    if (slides) this.startTween(this.fill).to({ scaleX }, SLIDE_MS);
    else this.fill.scaleX = scaleX;
  }
}
