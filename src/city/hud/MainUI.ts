/*
 * Builds the head-up display and fits it to the stage, the current map and the fold. The two bars
 * place and move their own buttons; this class gives them their corner and passes on which icon
 * joins or lands. `isShown` ties the parts together: it sends the bars in or out and decides
 * whether the switch may wear a dot. `configUI` has to create the parts before the first layout,
 * which reaches for them, and `active` repeats that layout for the stage as it is then.
 */
import { ConfigManager } from '#core/app/ConfigManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box, Stage, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ActivityIconConst } from '../ActivityIconConst';
import { MainUIManager } from '../MainUIManager';
import { MAP_TYPE } from '../MapConst';
import { BOTTOM_BUTTONS, CITY_MAP_PICTURE, RIGHT_BUTTONS } from './barButtons';
import { HudBar } from './HudBar';
import { HudHeadView } from './head/HudHeadView';
import { HudMoneyView } from './head/HudMoneyView';

const WORLD_PICTURE = 'mainUISkin_json.main_word_png';
const WORLD_DOT = { x: 107, y: 5 };
/**
 * This list sets the look and place of the world button, while what a tap does goes by
 * `AWAY_MAPS`.
 */
const HOME_MAPS = [MAP_TYPE.MAIN_CITY, MAP_TYPE.CITY_MAP];
/** Where the world button takes the player home. */
const AWAY_MAPS = [
  MAP_TYPE.INTERIOR,
  MAP_TYPE.COUNTRY_WAR,
  MAP_TYPE.ROYAL_BATTLE,
  MAP_TYPE.MELEE,
  MAP_TYPE.DEFENSE,
  MAP_TYPE.SAND_TABLE,
];

/** The head-up display over every map: the player, the currencies, the world button and the two bars. */
export class MainUI extends BaseContainer {
  /**
   * The step from one button to the next. The buttons measure 94 x 91, which leaves gaps of 2
   * pixels in the bottom bar and 3 in the right one.
   */
  static readonly MODULE_BTN_WIDTH = 96;
  static readonly MODULE_BTN_HIEGHT = 94;

  /** The bars are unfolded, or on their way there. */
  isShown: boolean;
  /** Both bars and their switch. */
  private corner: Box;
  private bottomBar: HudBar;
  private rightBar: HudBar;
  private switchButton: SimpleButton;
  private worldButton: SimpleButton;
  /**
   * From the stage's right edge to the button's left one, kept so that a resize can place the
   * button without asking for the map.
   */
  private worldFromRight: number;
  private moneyView: HudMoneyView;

  initOpenList(): void {
    this.bottomBar.fill();
    this.rightBar.fill();
    // Set last, so that whoever waits for it finds the bars filled.
    MainUIManager.getInstance().mainuiInitComplete = true;
  }

  setBottomBtnOpen(iconId: number, isTween: boolean, isFly: boolean): void {
    this.bottomBar.join(iconId, isTween, isFly);
    // The new button may have a red dot, which the switch has to show if the bars are folded.
    this.updateSwitch();
  }

  setRightBtnOpen(iconId: number, isTween: boolean, isFly: boolean): void {
    this.rightBar.join(iconId, isTween, isFly);
    this.updateSwitch();
  }

  /** Shows a button that has waited for the picture flying to it. */
  landButton(iconId: number): void {
    // A bar without this icon ignores the call, so nobody has to know which one holds it.
    this.bottomBar.land(iconId);
    this.rightBar.land(iconId);
  }

  hideOrShowGroup(isShown: boolean): void {
    // Has to come first, as both slides and the switch read it.
    this.isShown = isShown;
    this.hideOrShowBottom();
    this.hideOrShowRight();
    this.updateSwitch();
  }

  hideOrShowBottom(): void {
    this.bottomBar.slide(this.isShown);
  }

  hideOrShowRight(): void {
    this.rightBar.slide(this.isShown);
  }

  removeGroup(isRemoved: boolean): void {
    // Index 0 puts the corner back beneath the head and the currencies, since `configUI` adds it
    // before them.
    if (isRemoved) this.corner.removeFromParent();
    else if (!this.corner.parent) this.addChildAt(this.corner, 0);
  }

  /** Dresses the world and city-map buttons for the current map. */
  updateCityMap(): void {
    const map = MainUIManager.getInstance().curMapType;
    // For an unknown map both buttons stay as they are.
    if (!(map in MAP_TYPE)) return;
    const source = map === MAP_TYPE.CITY_MAP ? 'mainUISkin_json.btnCityBack_png' : CITY_MAP_PICTURE;
    this.rightBar.buttons.get(ActivityIconConst.ICON_CITY_MAP)?.set({ source });
    const isHome = HOME_MAPS.includes(map);
    this.worldFromRight = isHome ? 145 : 140;
    this.worldButton.source = isHome ? WORLD_PICTURE : 'btnSkin_json.btn_1_png';
    // On a stage 1280 wide this gives x 1135 at home and 1140 elsewhere.
    this.worldButton.move(stage.width - this.worldFromRight, isHome ? -4 : 0);
  }

  updateWorldFlag(isShown: boolean, offsetX = 0, offsetY = 0): void {
    ThingTipManager.setTipIcon(this.worldButton, isShown, WORLD_DOT.x + offsetX, WORLD_DOT.y + offsetY);
  }

  /** Also ends a fold or an unfolding at once. */
  onResizeHandler(): void {
    const { width, height } = stage;
    this.set({ width, height });
    this.switchButton.move(width - 95, height - 92);
    this.moneyView.move(width - 330, 10);
    // Only x changes here, because y depends on the map.
    this.worldButton.x = width - this.worldFromRight;
    // Each view ends one pixel before the switch, so a sliding bar vanishes there instead of
    // passing over it. At 1280 x 720 the bottom bar is cut off at x 1184 and the switch begins at
    // 1185; the right bar is cut off at y 627 and the switch begins at 628.
    this.bottomBar.place({ x: width - 97, y: height - 100 }, { width: width - 96, height });
    this.rightBar.place({ x: width - 100, y: height - 90 }, { width, height: height - 93 });
  }

  protected override configUI(): void {
    // Has to agree with the bars, which start unfolded.
    this.isShown = true;
    // The display is as large as the stage and would otherwise take taps meant for the map below.
    this.touchEnabled = false;
    this.corner = this.add(new Box());
    this.bottomBar = this.corner.add(new HudBar('x', MainUI.MODULE_BTN_WIDTH, BOTTOM_BUTTONS));
    this.rightBar = this.corner.add(new HudBar('y', MainUI.MODULE_BTN_HIEGHT, RIGHT_BUTTONS));
    this.switchButton = this.corner.add(new SimpleButton());
    // The tap leaves `isShown` alone; it changes in `hideOrShowGroup`, together with the bars.
    this.onTap(this.switchButton, () => MainUIManager.getInstance().switchUI(!this.isShown));
    this.buildTopGroup();
    const version = new Label(ConfigManager.main_ver);
    this.add(version, { right: 5, bottom: 3, width: 120, textAlign: 'right', size: 12, touchable: false });
    this.onResizeHandler();
  }

  protected override active(): void {
    this.listen(stage, Stage.RESIZE, this.onResizeHandler);
    // The bars work out `hasDot` only when asked, so a dot that comes or goes while they are
    // folded has to prompt the switch.
    this.listen(ThingTipManager.getInstance(), ThingTipManager.FLAG_VALUE_CHANGE, this.updateSwitch);
    this.onResizeHandler();
    this.updateSwitch();
  }

  private buildTopGroup(): void {
    this.add(new Image('mainUISkin_json.main_top_bg_1_png'), { percentWidth: 100, touchable: false });
    this.add(new Image('mainUISkin_json.main_top_bg_2_png'), { y: 63, touchable: false });
    this.add(new HudHeadView());
    this.moneyView = this.add(new HudMoneyView());
    // The first layout subtracts this before any map has set it.
    this.worldFromRight = 145;
    this.worldButton = this.add(new SimpleButton(WORLD_PICTURE), { y: -2 });
    this.onTap(this.worldButton, this.onBtnWordClickHandler);
    // The bars register their own buttons, but this one belongs to neither.
    MainUIManager.getInstance().registerIcon(ActivityIconConst.ICON_COUNTRY_WAR, this.worldButton);
  }

  /** Folded, the switch wears the dot for the buttons that it hides. */
  private updateSwitch(): void {
    this.switchButton.source = this.isShown ? 'mainUISkin_json.btnSwith_2_png' : 'mainUISkin_json.btnSwith_1_png';
    this.switchButton.setBubble(!this.isShown && (this.bottomBar.hasDot || this.rightBar.hasDot), -4, 6);
  }

  private onBtnWordClickHandler(): void {
    // Read before the event goes out, which carries the map that is being left.
    const oldType = MainUIManager.getInstance().curMapType;
    if (AWAY_MAPS.includes(oldType)) {
      GameDispatcher.getInstance().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY, oldType });
    } else OpenLinkUtil.openByEvent(EventName.OPEN_MELEE_WORLD_PANEL, { isAutoClose: true });
  }
}
