/*
 * Offers the actions that fit a building on an arc of buttons above it. One shared instance moves
 * from building to building: show sets the record and adds the menu to the layer that InteriorMap
 * left in InteriorManager, and active then listens to that record and arranges the buttons. All
 * buttons are made once from ACTIONS, and only their visibility and place change. A tap closes the
 * menu and then runs the action, mostly by an event on the bus.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { Ease } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BuildingType } from '../InteriorConst';
import { InteriorManager } from '../InteriorManager';
import { type InteriorWord, interiorWord } from '../interiorTexts';
import { BuildingInfoTips } from '../panels/BuildingInfoTips';
import { PraetoriumInfoTips } from '../panels/PraetoriumInfoTips';
import { TileVo } from '../TileVo';

/**
 * isOffered decides whether the button is seen, and run does its work; both get the record that
 * the menu stands at.
 */
interface Action {
  source: string;
  caption: InteriorWord;
  isOffered(vo: TileVo): boolean;
  run(vo: TileVo): void;
}

const bus = () => GameDispatcher.getInstance();
const isPraetorium = (vo: TileVo) => vo.buildingType === BuildingType.PRAETORIUM;

/**
 * The order here is the order from left to right. An idle building with a further level offers
 * info, upgrade and remove, and under construction info and speed; the headquarters has overview
 * in place of remove and keeps it during construction.
 */
const ACTIONS: Action[] = [
  {
    source: 'interior_json.menu_info_png',
    caption: 'info',
    isOffered: () => true,
    run: (vo) => (isPraetorium(vo) ? PraetoriumInfoTips.showTip() : BuildingInfoTips.showTip(vo)),
  },
  {
    source: 'interior_json.menu_upgrade_png',
    caption: 'upgrade',
    // Needs an idle building with a finished level and a further one to go to; level 0 has nothing
    // to upgrade yet.
    isOffered: (vo) => vo.finishTime === 0 && vo.lv > 0 && vo.nextLevel !== undefined,
    run: (vo) => bus().emit(EventName.OPEN_UPGRADE_INTERIOR_BUILDING, vo),
  },
  {
    source: 'interior_json.menu_speed_png',
    caption: 'speed',
    isOffered: (vo) => vo.finishTime > 0,
    run: (vo) => bus().emit(EventName.SPEED_INTERIOR_BUILDING, vo.id),
  },
  {
    source: 'interior_json.menu_remove_png',
    caption: 'remove',
    isOffered: (vo) => !isPraetorium(vo) && vo.finishTime === 0,
    run: (vo) => bus().emit(EventName.DELECT_INTERIOR_BUILDING, vo.id),
  },
  {
    source: 'interior_json.menu_overview_png',
    caption: 'overview',
    isOffered: isPraetorium,
    run: () => bus().emit(EventName.OPEN_INTERIOR_BUILDING_DETAILS_PANEL),
  },
];

/** Makes up for the scale of the map. */
const SCALE = 1.5;
/**
 * In the menu's own pixels: with SCALE and the map's least scale a button measures 74 * 1.5 *
 * 0.64, about 71, on the stage.
 */
const BUTTON_SIZE = 74;
/** The buttons stand on an arc over the menu's point, clear of the bottom bar; `step` is in radians. */
const ARC = { radius: 92, step: 0.95 };

/** The one menu of what can be done with a building or the headquarters. */
export class TileMenu extends BaseContainer {
  private vo: TileVo;
  private buttons: SimpleButton[];

  /** Opens it at a point of the map. */
  static show(vo: TileVo, x: number, y: number): void {
    const menu = singleton(TileMenu);
    // Taking the menu off first makes the add below a fresh entry, so the listeners and the
    // opening tween start anew for the new record. The record must be set before that add, because
    // active reads it.
    menu.removeFromParent();
    menu.vo = vo;
    // Before the map has made its layer, nothing is added and the menu stays closed.
    InteriorManager.getInstance().menuLayer?.add(menu, { x, y });
  }

  static close(): void {
    singleton(TileMenu).removeFromParent();
  }

  protected override configUI(): void {
    this.buttons = ACTIONS.map((action) => {
      const button = this.add(new SimpleButton(action.source), { width: BUTTON_SIZE, height: BUTTON_SIZE });
      const caption = new Label(interiorWord(action.caption));
      button.addChildInBtn(caption, { horizontalCenter: 0, y: 58, size: 20, filters: ColorUtil.BLACK_FILTER });
      this.onTap(button, () => {
        TileMenu.close();
        // Closing only detaches the menu and leaves vo set, so the action still gets its building.
        action.run(this.vo);
      });
      return button;
    });
  }

  protected override active(): void {
    // The start or end of construction swaps the actions on offer in place, while a change of
    // type, such as a removal, closes the menu.
    this.listen(this.vo, TileVo.FINISH_TIME_CHANGE, this.arrangeButtons);
    this.listen(this.vo, TileVo.BUILDING_TYPE_CHANGE, TileMenu.close);
    this.arrangeButtons();
    this.scale = SCALE / 2;
    this.startTween(this).to({ scale: SCALE }, 150, Ease.backOut);
  }

  private arrangeButtons(): void {
    // Buttons were mapped from ACTIONS, so the same index means the same action; adding one
    // without the other would break this.
    for (const [index, button] of this.buttons.entries()) button.visible = ACTIONS[index].isOffered(this.vo);
    const shown = this.buttons.filter((button) => button.visible);
    for (const [index, button] of shown.entries()) {
      // Spreads the visible buttons evenly about the vertical: three stand at -0.95, 0 and 0.95,
      // two at -0.475 and 0.475.
      const angle = (index - (shown.length - 1) / 2) * ARC.step;
      // Angle 0 points straight up, hence the minus before the cosine. For 0.95 the centre lies
      // near (75, -54), and taking off half a button puts its corner at (38, -91).
      const [x, y] = [ARC.radius * Math.sin(angle), -ARC.radius * Math.cos(angle)];
      button.move(Math.round(x - BUTTON_SIZE / 2), Math.round(y - BUTTON_SIZE / 2));
    }
  }
}
