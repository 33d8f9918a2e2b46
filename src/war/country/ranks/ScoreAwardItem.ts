/*
 * Draws one entry of the list that `ScoreRankManager.getScoreAwardList` makes. An entry is a real
 * tier, null or `ScoreAwardConfigVo.END`; the last two are shown as words alone, without
 * decoration or items. `dataChanged` sets every changing part anew, so a row can pass from one
 * kind of entry to another.
 */
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import { ScoreAwardConfigVo } from './ScoreAwardConfigVo';
import { ScoreRankManager } from './ScoreRankManager';

const word = languageTexts({ reached: 721, needs: 722, noneAbove: 778, noneYet: 100333 });

const WIDTH = 540;
const HEIGHT = 155;

/** A tier of the score awards, or the words that stand before the first or after the last. */
export class ScoreAwardItem extends BaseItemRenderer<ScoreAwardConfigVo | null> {
  private decoration: Image;
  private caption: Label;
  private strip: Scroller;
  private awards: AwardGrid;

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.add(stretched('card'), { width: WIDTH, height: HEIGHT });
    this.decoration = this.add(new Image('warScoreAward_json.scoreAward_1_png'), { x: 8, y: 6 });
    this.caption = this.add(new Label(), { width: WIDTH, size: 20, textAlign: 'center', textColor: 0xdcdcdc });
    this.strip = this.add(new Scroller(), { x: 4, y: 42, width: WIDTH - 8, height: 110, scrollPolicyV: 'off' });
    this.awards = this.strip.content.add(new AwardGrid({ pitch: 115, isSmall: true, hasNames: true }), { x: 20 });
  }

  protected override dataChanged(): void {
    const tier = this.data;
    const isTier = tier !== null && tier !== ScoreAwardConfigVo.END;
    this.decoration.visible = isTier;
    // Above the items of a tier the words stand at 12; alone they stand at 66, near the middle of
    // the 155 high card.
    this.caption.set({ htmlText: captionOf(tier), y: isTier ? 12 : 66 });
    // A row given a new tier would otherwise keep the sideways scroll of the one before.
    this.strip.scrollH = 0;
    this.awards.show(tier?.awardList ?? []);
  }
}

function captionOf(tier: ScoreAwardConfigVo | null): string {
  if (!tier) return word('noneYet');
  // This must come before the comparison: `END` has a score of -1, so a player with 0 points would
  // pass as having reached it.
  if (tier === ScoreAwardConfigVo.END) return word('noneAbove');
  return ScoreRankManager.getInstance().score >= tier.score ? word('reached') : word('needs', tier.score);
}
