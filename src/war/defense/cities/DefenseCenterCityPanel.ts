/*
 * Pops up a picture and the rules of the centre city beside its present holder, with a button that
 * leads to it on the map. The fixed parts are made in configUI, which keeps the four changing ones
 * in fields; active then fills those from DefenseManager. The holder shown is therefore the one
 * known when the panel became active.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DefenseConst } from '../DefenseConst';
import { DefenseManager } from '../DefenseManager';
import { word } from './cityTexts';
import { countryFlag } from './countryFlag';

const PICTURE = { x: 24, y: 78 };
const LEFT = 150;
const CAPTION_COLOR = 0x8799b4;

/** What the centre of the defense is worth, who holds it, and the way there. */
export class DefenseCenterCityPanel extends PopPanel {
  private flag: Image;
  private country: Label;
  private holder: Label;
  private button: SimpleButton;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(797, 612);
    this.setImgTitle('defenseCenter');
    this.setInnerBg(751, 512);
  }

  protected override configUI(): void {
    this.add(new Image(UrlManager.getDefenseImg(4)), PICTURE);
    this.flag = this.add(new Image(), { x: 58, y: 400 });
    this.add(new Label(word('centerCity')), { x: LEFT, y: 392, size: 26, textColor: ColorUtil.ORANGE_NUM });
    const rules = { x: LEFT, y: 428, width: 590, size: 20, lineSpacing: 4, wordWrap: true } as const;
    this.add(new Label(word('centerRules')), rules);
    this.country = this.addLine(word('centerCountry'), 500);
    this.holder = this.addLine(word('centerHolder'), 538);
    this.button = this.add(new SimpleButton(), { x: 550, y: 504 });
    this.onTap(this.button, () => {
      // Closes the panel before asking for the focus, so that it no longer covers the map.
      this.close();
      GameDispatcher.getInstance().emit(EventName.DEFENSE_FOCUS_TO_CITY, DefenseConst.CENTER_CITY_ID);
    });
  }

  protected override active(): void {
    const { centerCityVo, holdsCenter } = DefenseManager.getInstance();
    // An unknown centre city counts as country 0, for which DefenseConst gives an empty name.
    const country = centerCityVo?.country ?? 0;
    this.country.htmlText = DefenseConst.getColorCountryName(country);
    // Falls back on an empty name too, not just on a missing city.
    this.holder.text = centerCityVo?.playerName || word('nobody');
    this.flag.source = countryFlag(country);
    // As long as the player's own country is 0, holdsCenter is false and picture 7 is shown.
    this.button.source = `defenseSkin_json.defense_${holdsCenter ? 8 : 7}_png`;
  }

  /**
   * Puts the fixed caption at the left and returns the empty label 90 to the right of it, for
   * active to fill.
   */
  private addLine(caption: string, y: number): Label {
    this.add(new Label(caption), { x: LEFT, y, size: 22, textColor: CAPTION_COLOR });
    return this.add(new Label(), { x: LEFT + 90, y, size: 22 });
  }
}
