import { singleton } from '#core/lib/singleton';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { EffectType, InteriorConst } from '../InteriorConst';
import { InteriorManager } from '../InteriorManager';
import type { TileVo } from '../TileVo';
import { InteriorTipsBase } from './InteriorTipsBase';
import { white } from './interiorMarkup';

/** Tells what a building yields or stores; under its first construction that is 0. */
export class BuildingInfoTips extends InteriorTipsBase<TileVo> {
  private outputLine: MoneyLine;

  static override showTip(vo: TileVo): void {
    singleton(BuildingInfoTips).setTip(vo);
  }

  override setTip({ buildingType: type, lv }: TileVo): void {
    const text = LanguageUtil.getLanguage;
    const config = InteriorManager.getInstance().getBuildingConfigVo(type);
    const produces = InteriorConst.getEffectType(type) === EffectType.OUTPUT;
    const amount = (config?.upgradeData.get(lv)?.output ?? 0) + (produces ? text(101057) : '');
    this.setTexts(type, lv, text(101056) + white(config?.des ?? ''));
    this.outputLine.setData(text(produces ? 101054 : 101055), InteriorConst.getEffectMoneyType(type), amount);
    this.open();
  }

  protected override configUI(): void {
    super.configUI();
    this.outputLine = this.facts.add(new MoneyLine());
  }
}
