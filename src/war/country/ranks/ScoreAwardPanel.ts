/*
 * Shows the player's score and the two entries that `ScoreRankManager` picks for it. `configUI`
 * builds the frame once, and `active` reads the manager and fills it.
 */
import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { ScoreAwardItem } from './ScoreAwardItem';
import { ScoreRankManager } from './ScoreRankManager';

const word = languageTexts({ ownScore: 720 });

/** What the player gets for his score, and for the next better one. */
export class ScoreAwardPanel extends PopPanel {
  private scoreLabel: Label;
  private list: ZorScroller<ScoreAwardItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(600, 470);
    this.setImgTitle('warScoreAward');
    this.setInnerBg(554, 372);
  }

  protected override configUI(): void {
    this.add(new Image('bgSkin_json.bg_15_png'), { x: 25, y: 79, width: 550, height: 34 });
    this.scoreLabel = this.add(new Label(), { x: 25, y: 86, width: 550, size: 20, textAlign: 'center' });
    // Two cards of 155 take 310 of the 325 pixels, so both entries can be seen together.
    this.list = this.add(new ZorScroller(ScoreAwardItem, 540, 325, 0, 10), { x: 30, y: 118, scrollPolicyH: 'off' });
  }

  protected override active(): void {
    const manager = ScoreRankManager.getInstance();
    this.scoreLabel.htmlText = word('ownScore', manager.score);
    // With a score of 0 and a lowest tier of 100 the list is null and the tier of 100, which read
    // as no award yet and as the points needed.
    this.list.dataProvider = manager.getScoreAwardList(manager.score);
  }
}
