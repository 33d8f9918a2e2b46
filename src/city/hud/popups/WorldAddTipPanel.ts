/*
 * Draws a framed tip of 600 by 340 with four lines of text. configUI places the labels empty and
 * files each under the key of its language text; active then fills them all by walking that map.
 */
import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';

const word = languageTexts({
  worldLevel: 426,
  worldLevelRule: 445,
  worldLevelGates: 101502,
  worldLevelUpdates: 101503,
});
/**
 * The keys of the table above, so the compiler rejects a label filed under an unknown text.
 */
type Word = Parameters<typeof word>[0];

/** Explains the bonus that the world level gives. */
export class WorldAddTipPanel extends PopPanel {
  /**
   * Must be filled by configUI before active runs, which reads it without a check.
   */
  private labels: Map<Word, Label>;

  constructor() {
    super('', true, -1, -1);
    this.setSize(600, 340);
  }

  protected override configUI(): void {
    this.add(stretched('panel'), { width: 600, height: 340 });
    for (const y of [42, 210]) this.add(new Image('lineSkin_json.line_1_png'), { y, width: 530, horizontalCenter: 0 });
    this.add(new Image('bgSkin_json.bg_9_png', [84, 0, 2, 41]), { y: 25, width: 167, horizontalCenter: 0 });
    this.labels = new Map([
      ['worldLevel', this.add(new Label(), { y: 32, size: 24, horizontalCenter: 0 })],
      ['worldLevelRule', this.add(new Label(), { x: 30, y: 80, size: 24, width: 535, lineSpacing: 5 })],
      ['worldLevelGates', this.add(new Label(), { x: 30, y: 240, size: 24 })],
      ['worldLevelUpdates', this.add(new Label(), { x: 30, y: 280, size: 24 })],
    ]);
  }

  protected override active(): void {
    for (const [name, label] of this.labels) label.htmlText = word(name);
  }
}
