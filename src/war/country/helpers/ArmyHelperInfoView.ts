/*
 * Shows one army in a small window: adviser, generals, power and, on request, a button that leads
 * to its city. The window has to be opened before setData is called, as the controller does, and
 * each call sets everything anew, so one window can serve one army after another.
 */
import { Image } from '#core/lib/Image';
import { MasterManager } from '#generals/data/MasterManager';
import { HeadMode } from '#generals/shared/MasterHeadGrid';
import { languageTexts } from '#ui/util/languageTexts';
import { ImageFront } from '#ui/widgets/ImageFront';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ArmyInfoViewBase } from '../../common/panels/ArmyInfoViewBase';
import type { PlayerArmyVo } from '../CountryWarManager';
import { goToCity } from './goToCity';

const word = languageTexts({ heading: 100373, goThere: 100391 });

const HEIGHTS = { plain: 322, withButton: 405 };

/** One of the player's armies in the country war, with its power. */
export class ArmyHelperInfoView extends ArmyInfoViewBase {
  private cityId: number;
  private power: ImageFront;
  private goButton: SimpleButton;

  constructor() {
    super(HEIGHTS.plain, word('heading'));
  }

  /** `btn` adds a button that leads to the army's city. */
  setData({ data, btn = false }: { data: PlayerArmyVo; btn?: boolean }): void {
    const { cityId, counsellor, generalList, armyPower } = data;
    this.cityId = cityId;
    // The army names its generals by template, but its adviser by id.
    const adviser = MasterManager.getInstance().getMasterVoById(counsellor)?.tid ?? 0;
    // An adviser that is not found is passed on as 0.
    this.showArmy(adviser, generalList, HeadMode.KIND);
    this.power.setText(armyPower, 'front_fight');
    this.goButton.visible = btn;
    // The button starts at y 320 and the plain window is 322 high, so the button needs the taller
    // form, which leaves 85 below its upper edge. Height and visibility are set together on each
    // call, because the same window may have shown the other form before.
    this.setHeight(btn ? HEIGHTS.withButton : HEIGHTS.plain);
  }

  protected override configUI(): void {
    super.configUI();
    this.add(new Image('countryWarHelper_json.sl_png'), { x: 296, y: 270 });
    this.power = this.add(new ImageFront(), { x: 400, y: 270 });
    this.goButton = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('goThere')), { y: 320 });
    this.goButton.horizontalCenter = 0;
    this.onTap(this.goButton, () => {
      // The window closes first, so that it does not stay open over the city.
      this.close();
      goToCity(this.cityId);
    });
  }
}
