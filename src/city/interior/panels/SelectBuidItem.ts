/*
 * Draws the card for one building type and turns a tap on its button into either a BUILD event or
 * a message with the refusal. configUI lays out the widgets, active subscribes to building,
 * headquarters and silver changes, and update refills the texts from the type's level 1 record.
 * BUILD carries no data, so whoever listens must already know which card, and thus which type, it
 * belongs to.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { Column, eventType } from '#engine';
import { GuideUtil } from '#guide/GuideUtil';
import { MoneyType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { priceOf } from '../InteriorConfigVo';
import { InteriorConst } from '../InteriorConst';
import { InteriorManager } from '../InteriorManager';
import { InteriorUtil } from '../InteriorUtil';
import { interiorWord, word } from '../interiorTexts';
import { standingImage } from '../standingImage';
import { countLine, MUTED_LINE } from './interiorMarkup';

/** The card of one kind that can be built: what it yields, takes and costs. */
export class SelectBuidItem extends BaseContainer {
  /** The player has picked this kind, and may build it. */
  static readonly BUILD = eventType('BUILD');

  private nameLabel: Label;
  private picture: Image;
  private countLabel: Label;
  private outputLine: MoneyLine;
  private timeLabel: Label;
  private costLine: MoneyLine;
  private buildButton: SimpleButton;

  constructor(readonly type: number) {
    super();
  }

  /** Points the tutorial at the build button. */
  guildBuild(): void {
    GuideUtil.pointAt(this.buildButton);
  }

  protected override configUI(): void {
    this.set({ width: 385, height: 443 });
    this.add(new Image('interior_json.s_bg_png'));
    // The position is that of the picture's bottom centre, so a taller picture grows upwards and
    // its foot stays 12 pixels above the text column, which starts at y 234.
    this.picture = this.add(standingImage(), { x: 192, y: 222 });
    this.nameLabel = this.add(new Label(), { horizontalCenter: 0, y: 16, size: 26, textColor: ColorUtil.ORANGE_NUM });
    const lines = this.add(new Column(), { x: 84, y: 234 });
    const line = { ...MUTED_LINE, height: 32, verticalAlign: 'middle' } as const;
    this.countLabel = lines.add(new Label(), line);
    this.outputLine = lines.add(new MoneyLine(), { height: 32 });
    this.timeLabel = lines.add(new Label(), line);
    this.costLine = lines.add(new MoneyLine(), { height: 32 });
    const caption = interiorWord('build');
    this.buildButton = this.add(new SimpleButton('btnSkin_json.btn_3_png', caption), { horizontalCenter: 0, y: 370 });
    this.onTap(this.buildButton, this.onBuild);
  }

  protected override active(): void {
    const manager = InteriorManager.getInstance();
    // What update shows depends on state outside the card, so each of these events redoes the
    // whole card.
    this.listen(manager, InteriorManager.BUILDING_LIST_COUNT_CHANGE, this.update);
    this.listen(manager, InteriorManager.PRAETORIUM_LV_UP, this.update);
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_SILVER_COIN, this.update);
    // The events report only later changes, so the first fill has to be done here.
    this.update();
  }

  private update(): void {
    const { type } = this;
    const level = InteriorManager.getInstance().getBuildingLevelVo(type, 1);
    // Without a level 1 record the widgets keep what they showed before.
    if (!level) return;
    const price = priceOf(level);
    const output = level.output + word('perHour');
    this.nameLabel.text = InteriorConst.getBuildingTypeName(type);
    this.picture.source = InteriorConst.getBuildingSource(type);
    this.countLabel.htmlText = countLine(type);
    this.outputLine.setData(word('baseOutputCaption'), InteriorConst.getEffectMoneyType(type), output);
    this.timeLabel.htmlText = interiorWord('buildTime') + HtmlUtil.white(TimeUtil.getTimeStrBySeconds7(level.time));
    // The markup of the price depends on whether it can be paid now, which is why a change of
    // silver has to lead back here.
    const cost = HtmlUtil.condition(price, InteriorUtil.canPay(price));
    this.costLine.setData(interiorWord('buildCost'), MoneyType.SILVER_COIN, cost);
  }

  private onBuild(): void {
    // The check is made at the tap, not when the card is filled, so the button can be tapped even
    // when building is refused. Undefined means that nothing stands in the way.
    const refusal = InteriorUtil.buildRefusal(this.type);
    if (refusal === undefined) this.emit(SelectBuidItem.BUILD);
    else Message.show(refusal);
  }
}
