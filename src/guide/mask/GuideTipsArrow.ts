/*
 * Lays out a speech bubble and the guide character around the point the tail touches. The
 * direction tells on which side of that point the bubble lies and picks the picture, and the
 * length of the text picks the narrow or the wide set of places. Bubbles above the point grow
 * upwards with their text, so label and portrait are computed from the height; below it they have
 * fixed places.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { ArrowDir } from '../GuideShowVo';

export type BubbleDir = ArrowDir.RIGHT_UP | ArrowDir.LEFT_UP | ArrowDir.RIGHT_DOWN | ArrowDir.LEFT_DOWN;

/** `textY` and `portraitY` count for the bubbles below the point; those above it go by their height. */
type Places = readonly [
  width: number,
  textWidth: number,
  textX: number,
  textY: number,
  portraitX: number,
  portraitY: number,
];

/**
 * Bubbles to the left have negative x values, since they extend from the origin to the left.
 * LEFT_DOWN keeps the narrow width for long texts too.
 */
const BUBBLES: Record<BubbleDir, { picture: number; short: Places; long: Places }> = {
  [ArrowDir.RIGHT_UP]: { picture: 1, short: [271, 170, 16, 0, 134, 0], long: [370, 250, 40, 0, 260, 0] },
  [ArrowDir.LEFT_UP]: { picture: 2, short: [271, 170, -200, 0, -430, 0], long: [370, 250, -270, 0, -500, 0] },
  [ArrowDir.RIGHT_DOWN]: { picture: 3, short: [271, 170, 40, 75, 180, -65], long: [370, 250, 40, 60, 260, -75] },
  [ArrowDir.LEFT_DOWN]: { picture: 4, short: [271, 170, -200, 75, -440, -65], long: [271, 170, -200, 60, -440, -65] },
};

/** Characters of one line, markup included. */
const SHORT_TEXT = 7;
const MIN_HEIGHT = 145;
const TAIL_HEIGHT = 37;
const PORTRAIT_HEIGHT = 250;

/** The guide character with a speech bubble whose tail ends at the view's origin. */
export class GuideTipsArrow extends BaseContainer {
  private bubble: Image;
  private portrait: Image;
  private label: Label;

  protected override configUI(): void {
    this.touchable = false;
    this.bubble = this.add(new Image());
    this.portrait = this.add(new Image('guideSkin2_json.guide_4_png'));
    this.label = this.add(new Label(), { size: 24, lineSpacing: 4 });
  }

  setData(html: string, direction: BubbleDir): void {
    const isLeft = direction === ArrowDir.LEFT_UP || direction === ArrowDir.LEFT_DOWN;
    const isUp = direction === ArrowDir.LEFT_UP || direction === ArrowDir.RIGHT_UP;
    const isShort = html.length <= SHORT_TEXT;
    const { picture, short, long } = BUBBLES[direction];
    const [width, textWidth, textX, textY, portraitX, portraitY] = isShort ? short : long;
    this.label.set({ htmlText: html, width: textWidth, textAlign: isShort ? 'center' : 'left' });
    // Read only after text and width are set, as the wrapping decides it.
    const { textHeight } = this.label;
    // Up to a text height of 55 the minimum holds; a text of 100 makes the bubble 190 high.
    const height = Math.max(MIN_HEIGHT, textHeight + 90);
    this.bubble.set({
      source: `guideSkin_json.guide_pao_${picture}_png`,
      scale9Grid: [isLeft ? 60 : 110, isUp ? 52 : 85, 1, 1],
      x: isLeft ? -width : 0,
      y: isUp ? -height : 0,
      width,
      height,
    });
    // Centres the text in the body without the tail: at height 145 and text height 28 it is (145 -
    // 37 - 28) / 2 - 145 = -105.
    this.label.move(textX, isUp ? Math.round((height - TAIL_HEIGHT - textHeight) / 2 - height) : textY);
    // Rises in proportion to the bubble: -250 at the minimum height, about -328 at 190.
    this.portrait.move(portraitX, isUp ? (-PORTRAIT_HEIGHT / MIN_HEIGHT) * height : portraitY);
  }
}
