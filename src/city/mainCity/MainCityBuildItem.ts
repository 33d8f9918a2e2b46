/*
 * Shows one building with its plate and opens its screen when it is tapped. setConfigVo has to
 * come first, since updateView and the touch handlers work on the stored record. Finger down runs
 * select, which announces the item and marks it; the tap then runs enter, which acts only while
 * the mark is still set. updateView derives the plate's look, the greying and the bubble from the
 * record and the mark.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { eventType, GameTouch } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { NamePlate } from '../shared/NamePlate';
import type { MainCityBuildConfigVo } from './MainCityBuildConfigVo';
import { MainCityManager } from './MainCityManager';

/** A building of the main city with its name plate; its origin is the middle of its picture. */
export class MainCityBuildItem extends BaseContainer {
  /** A finger has come down on it. */
  static readonly MAPITEM_SELECT = eventType('MAPITEM_SELECT');

  private vo: MainCityBuildConfigVo;
  private picture: Image;
  private plate: NamePlate;
  private isSelected: boolean;

  get selected(): boolean {
    return this.isSelected;
  }

  set selected(value: boolean) {
    if (value === this.isSelected) return;
    this.isSelected = value;
    this.updateView();
  }

  getConfigVo(): MainCityBuildConfigVo {
    return this.vo;
  }

  setConfigVo(vo: MainCityBuildConfigVo): void {
    this.vo = vo;
    this.move(vo.posX, vo.posY);
    this.picture.loadByURL(UrlManager.getBuildUrl(vo.id));
    // The plate is a child of this item, so its city position is made relative: a name at 500 and
    // a building at 460 give 40.
    this.plate.move(vo.namePosX - vo.posX, vo.namePosY - vo.posY);
    this.updateView();
  }

  updateView(): void {
    const { id, name, isOpened } = this.vo;
    const openLook = this.isSelected ? 'jade' : 'plain';
    // The closed look wins over the selection, so a closed building that is touched does not turn
    // jade.
    this.plate.show(name, isOpened ? openLook : 'closed');
    ColorUtil.setGray(this.picture, !isOpened);
    // A missing count is taken as 0, and a closed building shows no bubble whatever its count.
    if (isOpened && (MainCityManager.getInstance().getBuildRedBubble(id) ?? 0) > 0) this.addBubble();
    else this.removeBubble();
  }

  addBubble(): void {
    ThingTipManager.showTipIcon(this.plate, this.plate.width - 30, -12);
  }

  removeBubble(): void {
    ThingTipManager.hideTipIcon(this.plate);
  }

  /** The pictures of neighbours overlap at their empty corners. */
  override hitTestPoint(stageX: number, stageY: number): boolean {
    return this.plate.hitTestPoint(stageX, stageY) || this.picture.hitTestPoint(stageX, stageY, true);
  }

  protected override configUI(): void {
    this.isSelected = false;
    this.picture = this.add(new Image(), { centered: true });
    this.plate = this.add(new NamePlate());
    this.addEventListener(GameTouch.BEGIN, this.select, this);
    this.onTap(this, this.enter);
  }

  private select(): void {
    // Sent before the own mark is set, so a listener can clear the earlier selection without
    // clearing this one.
    this.emit(MainCityBuildItem.MAPITEM_SELECT);
    this.selected = true;
  }

  private enter(): void {
    // Every building under the finger hears the tap; the topmost was the last to be selected.
    if (!this.isSelected) return;
    const { uiCode, systemId } = this.vo;
    if (FunctionOpenManager.getInstance().isOpen(systemId, true)) OpenLinkUtil.open(uiCode);
  }
}
