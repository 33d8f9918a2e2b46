/*
 * Shows what the next level of a tile's building brings, needs and costs, and asks for the upgrade
 * through an event on the dispatcher. show stores the record, opens the panel and has fill write
 * the texts, which differ by building type and come from upgradeLinesOf. Afterwards a change of
 * silver redoes only the cost, and an icon that has loaded redoes only the layout. The player's
 * tap and the tutorial's callback share onTouchTapHandler, so both meet the same refusal check.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { Box } from '#engine';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import { MoneyType } from '#protocol';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuideInteriorManager } from '../GuideInteriorManager';
import { priceOf } from '../InteriorConfigVo';
import { BuildingType, InteriorConst } from '../InteriorConst';
import { InteriorUtil } from '../InteriorUtil';
import { word } from '../interiorTexts';
import { standingImage } from '../standingImage';
import type { TileVo } from '../TileVo';
import { InteriorPanelBase } from './InteriorPanelBase';
import { MUTED_LINE } from './interiorMarkup';
import { upgradeLinesOf } from './upgradeLines';

/**
 * Serves both as the place of the background picture and as the frame in which placeLines centres
 * the text.
 */
const BOX = { x: 26, y: 82, width: 631, height: 193 };
const LINE_GAP = 19;
/** A money icon is taller than its line. */
const ICON_LIFT = 12;
/**
 * Both places give the bottom centre of the picture in the panel's coordinates, since
 * standingImage sets the pivot there.
 */
const PRAETORIUM_PLACE = { x: 147, y: 255, scale: 0.45 };
const BUILDING_PLACE = { x: 132, y: 235, scale: 0.8 };

/** Shows what the next level of a building or of the headquarters brings and takes, and starts the upgrade. */
export class UpgradePanel extends InteriorPanelBase {
  private vo: TileVo;
  private picture: Image;
  private dataGroup: Box;
  private gainIcon: Image;
  private silverIcon: Image;
  private levelLine: Label;
  private gainHeading: Label;
  private gainLine: Label;
  private timeLine: Label;
  private needLine: Label;
  private costLine: Label;
  private upgradeButton: SimpleButton;

  constructor() {
    super(683, 384, true);
    this.setTitle('', true);
    this.setInnerBg(637, 284);
  }

  /** Only for a record that has a next level. */
  show(vo: TileVo): void {
    // fill, updateCost and the tap handler all read the record from this field, so it has to be
    // set first.
    this.vo = vo;
    this.open();
    this.fill();
    if (!GuideInteriorManager.getInstance().needToGuideSelectBuilding3()) return;
    GuideUtil.pointAt(this.upgradeButton, { arrowDir: ArrowDir.UP, touchCB: () => this.onTouchTapHandler() });
  }

  protected override configUI(): void {
    this.add(new Image('interior_json.u_bg_png'), BOX);
    this.picture = this.add(standingImage());
    this.dataGroup = this.add(new Box(), { x: 250 });
    this.gainIcon = this.dataGroup.add(new Image());
    this.silverIcon = this.dataGroup.add(new Image(MoneyUtil.getMoneyIconUrlByType(MoneyType.SILVER_COIN)));
    const addLine = () => this.dataGroup.add(new Label(), MUTED_LINE);
    this.levelLine = addLine();
    this.gainHeading = addLine();
    this.gainLine = addLine().set({ width: 300, wordWrap: true, textColor: ColorUtil.GREEN_NUM });
    this.timeLine = addLine();
    this.needLine = addLine();
    this.costLine = addLine();
    this.upgradeButton = this.add(new SimpleButton('interior_json.btn6_png'), {
      x: 265,
      y: 280,
      width: 154,
      height: 67,
    });
    this.onTap(this.upgradeButton, this.onTouchTapHandler);
    // placeAfter reads the width of an icon, which can change once its picture is there, so each
    // load lays out the lines again.
    for (const icon of [this.gainIcon, this.silverIcon]) icon.addEventListener(Image.RES_READY, this.placeLines, this);
  }

  protected override active(): void {
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_SILVER_COIN, this.updateCost);
  }

  private fill(): void {
    const { vo } = this;
    const { nextLv, level, gainHeading, gain, moneyType, need } = upgradeLinesOf(vo);
    const place = vo.buildingType === BuildingType.PRAETORIUM ? PRAETORIUM_PLACE : BUILDING_PLACE;
    // The picture is that of the coming level, not of the present one.
    this.picture.set({ ...place, source: InteriorConst.getBuildingSource(vo.buildingType, nextLv) });
    this.setTitle(word('upgradeTitle', InteriorConst.getBuildingTypeName(vo.buildingType), nextLv));
    // The line is hidden for an ordinary building, and placeLines then starts the gain at the top
    // instead of leaving a gap.
    this.levelLine.set({ htmlText: level, visible: level !== '' });
    // The heading follows the visibility of the gain, so that it never stands there without a
    // value.
    this.gainHeading.set({ htmlText: gainHeading, visible: gain !== '' });
    this.gainLine.set({ htmlText: gain, visible: gain !== '' });
    this.gainIcon.source = moneyType ? MoneyUtil.getMoneyIconUrlByType(moneyType) : '';
    this.timeLine.htmlText =
      word('upgradeTimeCaption') + HtmlUtil.white(TimeUtil.getTimeStrBySeconds7(vo.nextLevel?.time ?? 0));
    this.needLine.htmlText =
      word('upgradeNeedsCaption') + HtmlUtil.condition(need, InteriorUtil.hasLevelForUpgrade(vo));
    this.updateCost();
    this.placeLines();
  }

  private updateCost(): void {
    // The price comes from the next level's record, so a call is useful only after show has stored
    // one.
    const price = priceOf(this.vo.nextLevel);
    this.costLine.htmlText = HtmlUtil.condition(price, InteriorUtil.canPay(price));
  }

  private placeLines(): void {
    const { levelLine, gainHeading, gainLine, timeLine, needLine } = this;
    gainHeading.y = levelLine.visible ? levelLine.height + LINE_GAP : 0;
    placeAfter(gainHeading, this.gainIcon, gainLine);
    // The gain can wrap at its width of 300, so the taller of heading and value decides where the
    // time goes.
    timeLine.y = gainHeading.y + (gainHeading.visible ? Math.max(gainHeading.height, gainLine.height) + LINE_GAP : 0);
    needLine.y = timeLine.y + timeLine.height + LINE_GAP;
    // The cost shares the row of the needed level, whose text ends in a comma for this purpose.
    placeAfter(needLine, this.silverIcon, this.costLine);
    this.dataGroup.y = BOX.y + Math.floor((BOX.height - needLine.y - needLine.height) / 2);
  }

  private onTouchTapHandler(): void {
    const refusal = InteriorUtil.upgradeRefusal(this.vo);
    if (refusal !== undefined) {
      // A refusal leaves the panel open, and no upgrade event is sent.
      Message.show(refusal);
      return;
    }
    const bus = GameDispatcher.getInstance();
    // Closing does not clear the record here, so its id can still be read for the event.
    this.close();
    bus.emit(EventName.UPGRADE_INTERIOR_BUILDING, [this.vo.id]);
    if (GuideInteriorManager.getInstance().needToGuideSelectBuilding3()) bus.emit(EventName.CLOSE_STORY);
  }
}

/** Continues the line of a heading with an icon, if that shows one, and a value. */
function placeAfter(heading: Label, icon: Image, value: Label): void {
  icon.move(heading.width, heading.y - ICON_LIFT);
  // For a heading 100 wide and an icon 40 wide the value starts at 140; without an icon source it
  // starts at 100, directly after the heading.
  value.move(icon.source ? icon.x + icon.width : heading.width, heading.y);
}
