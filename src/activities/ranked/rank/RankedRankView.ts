/*
 * Shows the ranking page: a list under drawn headings, the player's own place and score below it,
 * and a button for the awards. When it becomes active it draws what the manager already holds and
 * then asks for a fresh ranking. The reply passes through the controller into the manager, whose
 * UPDATE_PANEL_DATA leads back to draw.
 */
import { forCopy } from '#core/lib/forCopy';
import { Image } from '#core/lib/Image';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RankedPageBase } from '../RankedPageBase';
import { ownWord, word } from '../rankedTexts';
import { RankedRankBaseManager } from './RankedRankBaseManager';
import { RankedRankItem } from './RankedRankItem';
import { writeScore } from './writeScore';

/**
 * The headings, own place, score and button are all placed relative to this area.
 */
const LIST = { x: 738, y: 74, width: 400, height: 420 };
const HEADING = 34;

/** The ranking of a ranked activity, the player's own place in it, and the way to its awards. */
export class RankedRankView extends RankedPageBase {
  private list: ZorScroller<RankedRankItem>;
  private ownPlace: Label;
  private ownScore: Label;

  protected override configUI(): void {
    super.configUI();
    const { x, y, width, height } = LIST;
    // The heading bar covers y 40 to 74 and so ends where the list begins.
    this.add(new Image('bgSkin_json.bg_15_png'), { x, y: y - HEADING, width, height: HEADING });
    // The titles must stand in the order of RankedRankItem.COLUMNS, as the index pairs them: the
    // second title gets x 738 + 95 = 833.
    for (const [index, title] of [word('place'), ownWord('player'), ownWord('score')].entries()) {
      const column = RankedRankItem.COLUMNS[index];
      const label = {
        x: x + column.x,
        y: y - HEADING + 6,
        width: column.width,
        size: 22,
        textAlign: 'center',
      } as const;
      this.add(new Label(title), label);
    }
    this.list = this.add(new ZorScroller(forCopy(RankedRankItem, this.copy), width, height), LIST);
    this.list.scrollPolicyH = 'off';
    this.addShade(LIST);
    const line = { x: x + 4, size: 20, textColor: ColorUtil.ORANGE_NUM };
    this.ownPlace = this.add(new Label(), { ...line, y: y + height + 14 });
    this.ownScore = this.add(new Label(), { ...line, y: y + height + 46 });
    const awards = new SimpleButton('btnSkin_json.btn_3_png', ownWord('awards'));
    // The button's right edge meets that of the list: it starts at 738 + 400 - 164 = 974.
    this.add(awards, { x: x + width - 164, y: y + height + 14, width: 164, height: 61 });
    this.onTap(awards, () => this.copy.Rank.getInstance().emit(RankedRankBaseManager.OPEN_RANK_AWARD_PANEL));
  }

  protected override active(): void {
    super.active();
    const manager = this.copy.Rank.getInstance();
    this.listen(manager, RankedRankBaseManager.UPDATE_PANEL_DATA, this.draw);
    // Listening comes before the request, so the reply cannot be missed. Drawing first shows the
    // last known ranking while the request is under way.
    this.draw();
    // Done here and not in draw, so a reply that arrives while the player is scrolling does not
    // ask for a jump to the top.
    this.list.scrollV = 0;
    manager.emit(RankedRankBaseManager.REQ_PANEL_DATA);
  }

  /**
   * Without an own entry in the last ranking, the place reads as not ranked and the score line is
   * emptied, which also clears what an earlier ranking left there.
   */
  private draw(): void {
    const manager = this.copy.Rank.getInstance();
    const own = manager.myRankVo;
    this.list.replaceAllDataProvider(manager.getRankList());
    this.ownPlace.htmlText = ownWord('ownPlace', HtmlUtil.white(own?.rank ?? ownWord('notRanked')));
    this.ownScore.htmlText = own ? ownWord('ownScore', HtmlUtil.white(writeScore(this.copy, own.value))) : '';
  }
}
