/*
 * Fills the shared tip for the headquarters with its level and the number of usable plots. It
 * takes no record, since all figures come straight from InteriorManager.
 */
import { singleton } from '#core/lib/singleton';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { BuildingType } from '../InteriorConst';
import { InteriorManager } from '../InteriorManager';
import { word } from '../interiorTexts';
import { InteriorTipsBase } from './InteriorTipsBase';
import { MUTED_LINE } from './interiorMarkup';

/** Tells what the headquarters allows at its level. */
export class PraetoriumInfoTips extends InteriorTipsBase<void> {
  private levelLabel: Label;
  private tilesLabel: Label;

  static override showTip(): void {
    singleton(PraetoriumInfoTips).setTip();
  }

  override setTip(): void {
    // Read once at each opening; nothing here listens for changes, so an open card keeps its
    // figures until setTip runs again.
    const { praetoriumLv, canUseTileCount } = InteriorManager.getInstance();
    this.setTexts(
      BuildingType.PRAETORIUM,
      praetoriumLv,
      word('praetoriumAboutCaption') + HtmlUtil.white(word('praetoriumDescription')),
    );
    // The headquarters' own level is shown as the limit, with only the value in green.
    this.levelLabel.htmlText = word('levelLimitCaption') + HtmlUtil.green(praetoriumLv + word('buildingLevelUnit'));
    this.tilesLabel.htmlText = word('tilesCaption') + HtmlUtil.green(canUseTileCount);
    this.open();
  }

  protected override configUI(): void {
    // Creates the facts column, so it has to run before the two lines are added.
    super.configUI();
    this.levelLabel = this.facts.add(new Label(), MUTED_LINE);
    this.tilesLabel = this.facts.add(new Label(), MUTED_LINE);
  }
}
