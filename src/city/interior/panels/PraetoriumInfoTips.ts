import { singleton } from '#core/lib/singleton';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { Label } from '#ui/widgets/Label';
import { BuildingType } from '../InteriorConst';
import { InteriorManager } from '../InteriorManager';
import { InteriorTipsBase } from './InteriorTipsBase';
import { green, MUTED_LINE, white } from './interiorMarkup';

/** Tells what the headquarters allows at its level. */
export class PraetoriumInfoTips extends InteriorTipsBase<void> {
  private levelLabel: Label;
  private tilesLabel: Label;

  static override showTip(): void {
    singleton(PraetoriumInfoTips).setTip();
  }

  override setTip(): void {
    const text = LanguageUtil.getLanguage;
    const { praetoriumLv, canUseTileCount } = InteriorManager.getInstance();
    this.setTexts(BuildingType.PRAETORIUM, praetoriumLv, text(1169) + white(text(1122)));
    this.levelLabel.htmlText = text(1180) + green(praetoriumLv + text(1178));
    this.tilesLabel.htmlText = text(1181) + green(canUseTileCount);
    this.open();
  }

  protected override configUI(): void {
    super.configUI();
    this.levelLabel = this.facts.add(new Label(), MUTED_LINE);
    this.tilesLabel = this.facts.add(new Label(), MUTED_LINE);
  }
}
