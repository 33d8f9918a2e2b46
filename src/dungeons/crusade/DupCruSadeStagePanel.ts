/*
 * Adapts the shared stage panel to the crusade with a button to buy fights, a level check and
 * calls to the guide. The guide hears of the panel opening, of refusals and of setting out, and
 * the base class does the rest.
 */
import { DupConst, PrepFightBattleConst } from '#protocol';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { buyFight } from '../main/buyFight';
import type { DupVo } from '../main/DupVo';
import type { DupMapStageBaseVo } from '../map/DupMapStageBaseVo';
import { DupStagePanelBase } from '../map/DupStagePanelBase';
import { word } from '../map/mapTexts';
import { crusadeGuide } from './crusadeGuide';
import { DupCruSadeManager } from './DupCruSadeManager';

/** A city of the crusade, where further fights can be bought too. */
export class DupCruSadeStagePanel extends DupStagePanelBase {
  /**
   * `buyFight` gets this field by its name as a string, so renaming it means changing that string
   * too.
   */
  isRemindConsume: boolean;
  buyButton: SimpleButton;

  constructor() {
    super(DupConst.TYPE_CRUSADE, PrepFightBattleConst.BATTLE_TYPE_DUP_CRUSADE);
  }

  protected override configUI(): void {
    super.configUI();
    this.isRemindConsume = true;
    this.buyButton = this.add(new SimpleButton('dupSkin_json.jiahao_png'), { x: 632, y: 460 });
    this.onTap(this.buyButton, () => buyFight(DupConst.TYPE_CRUSADE, this, 'isRemindConsume'));
  }

  protected override openComp(): void {
    crusadeGuide.cityShown(this.fightButton);
  }

  /** The list of an item's sources leads here without asking for the level. */
  protected override refusalOf(city: DupMapStageBaseVo, record: DupVo): string | undefined {
    // A lacking level is reported before any refusal of the base class, which is asked only when
    // the level suffices.
    const level = DupCruSadeManager.getInstance().getLackedLevel(city.id);
    return level ? word('needsLevel', level) : super.refusalOf(city, record);
  }

  protected override refuse(text: string): void {
    crusadeGuide.refuse(text);
  }

  protected override setOut(cityId: number, isSweep: boolean): void {
    // The guide closes its mask, and may end, before the base class sets out.
    crusadeGuide.buttonTapped(isSweep);
    super.setOut(cityId, isSweep);
  }
}
