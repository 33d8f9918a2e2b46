/*
 * Shows one plot as its TileVo describes it and turns taps into a menu, a message or an event on
 * the bus. While active it listens to the plot and to InteriorManager: opening, a change of type
 * or new manager data redraws the picture and name, a new level only the name, and new output only
 * the bubble. Opening a plot goes from the tap through offerOpening, which asks first if there is
 * a cost, to doActive, which checks the silver and sends the request.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { stopTweens } from '#engine';
import { MoneyType } from '#protocol';
import { Message } from '#ui/base/Message';
import { BuildingType, InteriorConst } from '../InteriorConst';
import { InteriorManager } from '../InteriorManager';
import { InteriorUtil } from '../InteriorUtil';
import { word } from '../interiorTexts';
import { BuildAlert } from '../panels/BuildAlert';
import { TileVo } from '../TileVo';
import { BuildSiteBase, type SiteLook } from './BuildSiteBase';
import type { PlacedEffect } from './SiteEffects';
import { TileMenu } from './TileMenu';

/**
 * Distances are in map pixels, with negative y going up. Dust and workers are listed as effect id,
 * x, y and scale, and the -1 mirrors a worker from left to right.
 */
const LOOK: SiteLook = {
  hitSize: { width: 200, height: 100 },
  pictureX: 0,
  scaffoldX: 0,
  scaffoldSource: 'interior_json.wl_png',
  labelsY: 45,
  nameY: -60,
  freeButtonY: -220,
  dust: [
    [10084, -50, -100, 0.6],
    [10084, 50, -100, 0.5],
    [10084, 0, -40, 0.5],
  ],
  workers: [
    [10085, -75, -45],
    [10085, -10, -10],
    [10086, 65, -67],
    [10086, 60, -30, -1],
  ],
};
const BUBBLE_Y = -180;

/**
 * Gives these effects one common place, 120 above the foot at half size, so that they differ only
 * in their id.
 */
const words = (effectId: number): PlacedEffect => [effectId, 0, -120, 0.5];

/** One plot on the map: locked, open or built on, with the bubble of its produce. */
export class InteriorTile extends BuildSiteBase {
  private readonly bubble: Image;

  constructor(vo: TileVo) {
    super(vo, LOOK);
    // Right under the free button, which it overlaps.
    this.bubble = this.addChildAt(new Image().set({ x: -44 }), this.children.length - 2);
    this.onTap(this.bubble, (touch) => {
      // Keeps the tap from bubbling on to the containers above, so collecting does not count as a
      // tap for them too.
      touch.stopPropagation();
      GameDispatcher.getInstance().emit(EventName.GET_INTERIOR_AWARD, { list: [vo.id], auto: false });
    });
  }

  protected override active(): void {
    super.active();
    const manager = InteriorManager.getInstance();
    this.listen(this.vo, TileVo.ACTIVE, this.onOpened);
    this.listen(this.vo, TileVo.BUILDING_TYPE_CHANGE, this.updateView);
    this.listen(this.vo, TileVo.LV_UP, this.updateName);
    this.listen(this.vo, TileVo.OUT_PUT_CHANGE, this.updateBubble);
    this.listen(manager, InteriorManager.UPDATE, this.updateView);
    this.listen(manager, InteriorManager.PRAETORIUM_LV_UP, this.updateView);
    // The listeners report later changes only, so the present state has to be drawn once at each
    // visit.
    this.updateView();
    this.updateBubble();
  }

  protected effectsOfTimeChange(): PlacedEffect[] {
    const { init, buildingType, finishTime, lv } = this.vo;
    // A plot whose data has not arrived, or that has no building, plays nothing.
    if (!init || buildingType === BuildingType.EMPTY) return [];
    if (finishTime > 0) return [words(10082)];
    // Here the construction is over. Level 1 means the building has just been put up for the first
    // time; any other level counts as an upgrade and gets two effects.
    return lv === 1 ? [words(10081)] : [[10080, 0, -45], words(10083)];
  }

  protected onSiteTap(): void {
    const { vo } = this;
    const bus = GameDispatcher.getInstance();
    bus.emit(EventName.CLOSE_GUIDE);
    // The menu is shared, so a tap on a plot without a building must close the one that may still
    // stand at another.
    if (vo.isActive && vo.buildingType !== BuildingType.EMPTY) TileMenu.show(vo, vo.x, vo.y - 50);
    else TileMenu.close();
    if (vo.isActive) {
      // An open, empty plot asks for the choice of buildings. A closed one offers its opening if
      // the manager allows it, or else names the level needed if it is a herald; any other closed
      // plot stays silent.
      if (vo.buildingType === BuildingType.EMPTY) bus.emit(EventName.OPEN_SELECT_INTERIOR_BUILD_PANEL, vo.id);
    } else if (InteriorManager.getInstance().isOpenable(vo)) this.offerOpening();
    else if (vo.herald) Message.show(word('clearsAtLevel', vo.unlockLv));
  }

  private offerOpening(): void {
    const { cost } = this.vo;
    // A free plot skips the question, but doActive still runs its check on the cost of 0.
    if (cost === 0) this.doActive();
    else BuildAlert.show(MoneyType.SILVER_COIN, cost, word('askClearLand'), null, this.doActive, this, []);
  }

  private doActive(): void {
    // Checked at the moment of confirming, so silver spent while the question stood open is taken
    // into account.
    if (InteriorUtil.canPay(this.vo.cost))
      GameDispatcher.getInstance().emit(EventName.ACTIVE_INTERIOR_TILE, this.vo.id);
    else Message.show(word('tooLittleSilver'));
  }

  private onOpened(): void {
    // While init is unset, the plot is only redrawn, without the effect.
    if (this.vo.init && this.vo.isActive) this.changeEffects.play([words(10087)]);
    this.updateView();
  }

  private updateView(): void {
    this.namePlate.visible = this.vo.isActive && this.vo.buildingType !== BuildingType.EMPTY;
    this.picture.source = pictureOf(this.vo);
    this.updateName();
  }

  private updateName(): void {
    const { buildingType, lv } = this.vo;
    // The old name stays in the label, but updateView hides the plate of an empty plot.
    if (buildingType === BuildingType.EMPTY) return;
    // Level 0, a building still under its first construction, shows the name without a number.
    const level = lv > 0 ? lv + word('levelUnit') : '';
    this.namePlate.label.text = InteriorConst.getBuildingTypeName(buildingType) + level;
  }

  private updateBubble(): void {
    const { output, buildingType } = this.vo;
    // Without this, each change of output would start one more endless tween on the same bubble,
    // and a hidden bubble would go on moving.
    stopTweens(this.bubble);
    this.bubble.visible = output > 0;
    if (output <= 0) return;
    const isFood = InteriorConst.getEffectMoneyType(buildingType) === MoneyType.FOOD_GRASS;
    this.bubble.set({ source: isFood ? 'interior_json.icon_2_png' : 'interior_json.icon_1_png', y: BUBBLE_Y });
    // One round takes a second: from -180 up to -185 and back, so the loop restarts without a
    // jump.
    this.startTween(this.bubble, { loop: true })
      .to({ y: BUBBLE_Y - 5 }, 500)
      .to({ y: BUBBLE_Y }, 500);
  }
}

function pictureOf(vo: TileVo): string {
  // A closed plot gets this picture only if it is a herald or can be opened now; updateView
  // therefore has to run again when the manager's data or the headquarters' level changes.
  if (!vo.isActive) return vo.herald || InteriorManager.getInstance().isOpenable(vo) ? 'interior_json.kk_png' : '';
  if (vo.buildingType === BuildingType.EMPTY) return 'interior_json.js_png';
  return InteriorConst.getBuildingSource(vo.buildingType, vo.lv);
}
