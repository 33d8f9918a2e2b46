/*
 * Draws one line of dialogue, with the portrait apart from the bar, name and words, so that a line
 * can shrink to a darkened speaker when the next one comes. The dialogue keeps these items in a
 * pool and fills them again, so `setData` has to undo whatever `hideItem` did. What the caller
 * leaves out comes from the side that speaks.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { Box, ColorFilter } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import type { Side } from './StoryScript';

const word = languageTexts({ narrator: 101330 });

/**
 * Indexed by `Side`, so the order matters. The arrow stands across from the portrait.
 */
const SIDES = [
  { portrait: 'guideSkin2_json.guide_2_png', x: 0, y: 250, plateX: 420, arrowX: 1150 },
  { portrait: 'guideSkin2_json.guide_1_png', x: 750, y: 230, plateX: 650, arrowX: 50 },
];

/**
 * Takes each colour to a quarter less 8, so 200 becomes 42, and leaves the alpha as it is. It is
 * one shared object because `setData` removes the very filter that `hideItem` adds.
 */
const IN_SHADOW = new ColorFilter(
  [
    [0.25, 0, 0, 0, -8],
    [0, 0.25, 0, 0, -8],
    [0, 0, 0.25, 0, -8],
    [0, 0, 0, 1, 0],
  ].flat(),
);

/** What a line leaves out, or gives as 0 or empty, is taken from its side. */
export type LineData = [html: string, side: Side, nameHtml?: string, portrait?: string, x?: number, y?: number];

/** One line of a dialogue: the speaker, his name and his words on the bar. */
export class StoryItem extends BaseContainer {
  private side: Side;
  /** Everything but the portrait. */
  private words: Box;
  private arrow: Image;
  private plate: Box;
  private nameLabel: Label;
  private lineLabel: Label;
  private portrait: Image;

  /**
   * The dialogue reads this after `setData` to put its close button clear of the speaker.
   */
  get dir(): Side {
    return this.side;
  }

  setData(...[html, side, nameHtml, portrait, x, y]: LineData): void {
    const usual = SIDES[side];
    this.side = side;
    this.words.visible = true;
    this.arrow.x = usual.arrowX;
    this.plate.x = usual.plateX;
    this.nameLabel.htmlText = nameHtml || usualName(side);
    this.lineLabel.htmlText = html;
    // An x or y of 0 counts as left out. A speaker on side 1 with x 900 and no y stands at 900,
    // 230.
    this.portrait.set({ source: portrait || usual.portrait, x: x || usual.x, y: y || usual.y });
    this.portrait.removeFilter(IN_SHADOW);
  }

  /** Leaves only the speaker, in the shadow of the next. */
  hideItem(): void {
    this.words.visible = false;
    this.portrait.addFilter(IN_SHADOW);
  }

  protected override configUI(): void {
    this.words = this.add(new Box());
    this.words.add(new Image('guideSkin_json.guide_bg_1_png', [170, 0, 1, 0]), { y: 517, width: 1280 });
    this.arrow = this.words.add(new Image('guideSkin_json.guide_arrow_2_png'), { y: 660 });
    this.plate = this.words.add(new Box(), { y: 530 });
    this.plate.add(new Image('bgSkin_json.bg_9_png'));
    this.nameLabel = this.plate.add(new Label(), { y: 10, width: 169, size: 24, textAlign: 'center' });
    this.lineLabel = this.words.add(new Label(), { x: 430, y: 620, width: 600, size: 24, lineSpacing: 4 });
    this.lineLabel.textColor = 0x8799b4;
    // Added last, so that the portrait is drawn over the bar.
    this.portrait = this.add(new Image());
  }
}

/**
 * The label reads HTML, so the player's own name is escaped and appears just as it was typed.
 */
function usualName(side: Side): string {
  return side === 0 ? word('narrator') : HtmlUtil.escape(RoleManager.getInstance().roleInfo.playerName);
}
