/*
 * Fills the shared tip for one building from its type and level, using the manager's table of
 * building data. Producing buildings show an hourly output, the others a capacity, on the same
 * line.
 */
import { singleton } from '#core/lib/singleton';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { EffectType, InteriorConst } from '../InteriorConst';
import { InteriorManager } from '../InteriorManager';
import { word } from '../interiorTexts';
import type { TileVo } from '../TileVo';
import { InteriorTipsBase } from './InteriorTipsBase';

/** Tells what a building yields or stores; under its first construction that is 0. */
export class BuildingInfoTips extends InteriorTipsBase<TileVo> {
  private outputLine: MoneyLine;

  static override showTip(vo: TileVo): void {
    singleton(BuildingInfoTips).setTip(vo);
  }

  override setTip({ buildingType: type, lv }: TileVo): void {
    const config = InteriorManager.getInstance().getBuildingConfigVo(type);
    const produces = InteriorConst.getEffectType(type) === EffectType.OUTPUT;
    // A missing table or level counts as 0. For an output of 120, a producing building shows 120
    // followed by the hourly unit, any other just 120; the added text turns the number into a
    // string either way.
    const amount = (config?.upgradeData.get(lv)?.output ?? 0) + (produces ? word('perHour') : '');
    this.setTexts(type, lv, word('aboutCaption') + HtmlUtil.white(config?.des ?? ''));
    this.outputLine.setData(
      word(produces ? 'baseOutputCaption' : 'capacityCaption'),
      InteriorConst.getEffectMoneyType(type),
      amount,
    );
    this.open();
  }

  protected override configUI(): void {
    // Must come first, since it creates the facts column used below.
    super.configUI();
    this.outputLine = this.facts.add(new MoneyLine());
  }
}
