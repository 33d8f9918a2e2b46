/*
 * Lets the player pick one of a general's attributes on a carousel and spend training points on
 * it. A draw goes through drawArea to setRotateView, which asks for absent records or fills the
 * carousel, and on to updateView, which fills the details of the chosen attribute. A turn of the
 * carousel enters at choose and redraws the details alone. The train button sends a request, and
 * the bar moves once the update event brings the new record. The key kept per general in
 * gCurXiuLianTypeDic links these paths, so it has to be set before updateView looks up its record.
 */
import { AttConst } from '#battle/AttConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { MoneyType } from '#protocol';
import { Message } from '#ui/base/Message';
import { Effect } from '#ui/effect/Effect';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { ItemTips } from '#ui/util/ItemTips';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { PriceUtil } from '#ui/util/PriceUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { XiuLianPointManager } from '../../data/growth/XiuLianPointManager';
import type { XiuLianPointVo } from '../../data/growth/XiuLianPointVo';
import type { MasterVo } from '../../data/MasterVo';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { GrowthTabBase, TAB_AREA } from '../GrowthTabBase';
import { trainingGuide } from '../growthGuides';
import { word } from '../growthTexts';
import { MasterXiuLianPointItem } from './MasterXiuLianPointItem';
import { MasterXiuLianRotateView } from './MasterXiuLianRotateView';
import { TrainingProgress } from './TrainingProgress';
import { defaultKey, hasDot, isAtTop } from './trainingRules';

const EFFECTS = { aura: 10043, training: 10057 };
const CENTRE = TAB_AREA.x + TAB_AREA.width / 2;

/**
 * The value is read under the key that AttConst switches to, which may differ from the record's
 * own attrType.
 */
const shownValue = (general: MasterVo, key: number) => general.getAttValue(AttConst.getSwitchAttrType(key));

/** The training tab: training points raise one attribute at a time, which the player picks on a carousel. */
export class XiuLianPointTabView extends GrowthTabBase {
  button: SimpleButton;
  /** The attribute chosen for each general, until the general panel closes. */
  private gCurXiuLianTypeDic: Map<number, number>;
  private gItemDic: Map<number, MasterXiuLianPointItem>;
  /** The record of the chosen attribute, if the general has one. */
  private gXiuLianVo: XiuLianPointVo | undefined;
  /** All that needs the records. It is off the stage without them, which ends its effects. */
  private area: Box;
  private areaHolder: Box;
  private carousel: MasterXiuLianRotateView;
  private details: Box;
  private progress: TrainingProgress;
  private costGroup: Box;
  private costLabel: Label;
  private fullPicture: Image;
  private aura: Effect | undefined;

  /**
   * An empty list counts as complete; undefined means that the records have yet to come.
   */
  protected override get isComplete(): boolean {
    return this.records !== undefined;
  }

  private get records(): readonly XiuLianPointVo[] | undefined {
    return XiuLianPointManager.getInstance().getXiuLianList(this.masterId);
  }

  /**
   * The next opening then starts from defaultKey again.
   */
  override parentClose(): void {
    this.gCurXiuLianTypeDic.clear();
  }

  protected override configUI(): void {
    super.configUI();
    this.gCurXiuLianTypeDic = new Map();
    this.gItemDic = new Map();
    this.add(stretched('well'), TAB_AREA);
    this.add(new Image('master_json.notXiuLianLvl_png'), { centered: true, x: CENTRE, y: 320 });
    // The holder keeps the area's depth: when the area returns later, it covers the picture added
    // before and stays below what is added after.
    this.areaHolder = this.add(new Box());
    this.area = new Box();
    this.area.add(new Image(UrlManager.getMasterXiuLianBg()), TAB_AREA);
    this.carousel = this.area.add(new MasterXiuLianRotateView(), { x: CENTRE - 250, y: 60 });
    // The carousel emits this from a turn and not from setData, so a redraw doesn't come back into
    // choose.
    this.carousel.addEventListener(MasterXiuLianRotateView.ITEM_CHANGE, ({ data }) => this.choose(data));
    this.details = this.area.add(new Box());
    this.progress = this.details.add(new TrainingProgress(), { x: TAB_AREA.x + 6, y: 384 });
    this.fullPicture = this.details.add(new Image('master_json.fullXiuLianLvl_png'), {
      centered: true,
      x: CENTRE,
      y: 546,
    });
    this.buildCostGroup();
    this.addHelp('trainingHelp');
  }

  protected override active(): void {
    super.active();
    // An update of this general's records animates the bar. Without data, or with this general's
    // data but no isUpdate, the whole tab is redrawn. Events for other generals are ignored.
    this.listenBus(EventName.UPDATE_XIULIAN_POINT_DATA, ({ data }) => {
      if (data?.isUpdate && data.masterId === this.masterId)
        this.withGeneral((general) => this.drawArea(general, true));
      else if (!data || data.masterId === this.masterId) this.redraw();
    });
    // The new value may come after the training's record.
    this.listenBus(EventName.UPDATE_MASTER_ATTR, this.ifShown(this.drawValue));
    trainingGuide.entered();
  }

  /**
   * With aura unset, setRotateView starts a new one at the next showing.
   */
  protected override deActive(): void {
    this.aura = undefined;
  }

  protected draw(general: MasterVo): void {
    this.showBody(general);
    this.drawArea(general, false);
  }

  /**
   * The cost group keeps its last visibility when there is no record, so the record is tested too.
   */
  protected override showGuide(): void {
    trainingGuide.show(this.gXiuLianVo && this.costGroup.visible ? this.button : undefined);
  }

  private buildCostGroup(): void {
    const pointsTid = MoneyUtil.getMoneyTidByType(MoneyType.ASHRAM);
    this.costGroup = this.details.add(new Box(), { y: 516 });
    this.costGroup.add(new Label(word('trainingCost')), { x: 348, y: 19, size: 22, textColor: 0x85a7d1 });
    const icon = this.costGroup.add(new Image(PriceUtil.iconOf(pointsTid)), { x: 444, y: 8, width: 44, height: 44 });
    this.onTap(icon, () => ItemTips.show(new PropsVo(pointsTid)));
    this.costLabel = this.costGroup.add(new Label(), { x: 494, y: 19, size: 22 });
    this.button = this.costGroup.add(new SimpleButton('btnSkin_json.btn_21_png', word('train')), { x: 700 });
    this.button.set({ width: 144, height: 61, labelSize: 26 });
    this.onFastTap(this.button, this.onClickTrainHandler);
  }

  /**
   * The old record goes first: if setRotateView finds nothing to train, updateView is skipped, and
   * a tap or a new value would otherwise still work with that record.
   */
  private drawArea(general: MasterVo, animate: boolean): void {
    this.gXiuLianVo = undefined;
    if (this.setRotateView(general)) this.updateView(general, animate);
  }

  /** False while there is nothing to train. */
  private setRotateView(general: MasterVo): boolean {
    const { records } = this;
    // Undefined records are requested; an empty list is an answer and isn't asked for again.
    if (!records) GameDispatcher.getInstance().emit(EventName.REQ_XIULIAN_POINT_DATA, { masterId: general.id });
    if (!records?.length) {
      this.area.removeFromParent();
      this.aura?.reset();
      this.aura = undefined;
      return false;
    }
    if (!this.area.parent) this.areaHolder.addChild(this.area);
    this.aura ??= this.startEffect(Effect.createEffect(EFFECTS.aura), CENTRE, 214, this.area, 1);
    // The default is stored too, because updateView looks the key up in the map. It then holds
    // even if the general's best attribute changes.
    const key = this.gCurXiuLianTypeDic.get(general.id) ?? defaultKey(general);
    this.gCurXiuLianTypeDic.set(general.id, key);
    const cells = records.map((record) => this.cellOf(general, record));
    // A key without a record puts the first cell in front; updateView then hides the details.
    const front = Math.max(
      records.findIndex(({ attrType }) => attrType === key),
      0,
    );
    // The order is kept and just rotated: with front 2, a b c d becomes c d a b.
    this.carousel.setData([...cells.slice(front), ...cells.slice(0, front)]);
    return true;
  }

  /**
   * The cell of an attribute is shared between the generals and refilled here. Getting the same
   * cells in the same order, the carousel doesn't cut a running turn.
   */
  private cellOf(general: MasterVo, record: XiuLianPointVo): MasterXiuLianPointItem {
    const cell = this.gItemDic.get(record.attrType) ?? new MasterXiuLianPointItem();
    this.gItemDic.set(record.attrType, cell);
    cell.setData(general, record);
    return cell;
  }

  private updateView(general: MasterVo, animate: boolean): void {
    const record = this.records?.find(({ attrType }) => attrType === this.gCurXiuLianTypeDic.get(general.id));
    this.gXiuLianVo = record;
    this.details.visible = record !== undefined;
    if (!record) return;
    const points = XiuLianPointManager.getInstance().getXiuLianPoint();
    this.progress.show(record, shownValue(general, record.attrType), animate);
    this.costLabel.htmlText = `${HtmlUtil.condition(points, points >= record.needPointNum)}/${record.needPointNum}`;
    this.fullPicture.visible = isAtTop(record);
    this.costGroup.visible = !isAtTop(record);
    this.button.setBubble(hasDot(general, record));
  }

  /**
   * Changes the number alone, so a running bar and its change text go on.
   */
  private drawValue(general: MasterVo): void {
    if (this.gXiuLianVo) this.progress.showValue(shownValue(general, this.gXiuLianVo.attrType));
  }

  private choose(cell: MasterXiuLianPointItem): void {
    const [record, { general }] = [cell.getVo(), this];
    if (!record || !general) return;
    this.gCurXiuLianTypeDic.set(general.id, record.attrType);
    // No animation here: the record shown last is that of another attribute, so a difference would
    // mean nothing.
    this.updateView(general, false);
    this.showGuide();
  }

  private onClickTrainHandler(): void {
    const { masterId, gXiuLianVo: record } = this;
    // The effect plays on a tap even if the points don't suffice.
    this.startEffect(Effect.createEffect(EFFECTS.training), CENTRE, 278);
    if (!record) return;
    if (!MasterFlagManager.getInstance().isEnoughXiuLianPoint(masterId, record)) {
      Message.show(word('lacksPoints'));
      trainingGuide.refused();
      return;
    }
    GameDispatcher.getInstance().emit(EventName.REQ_XIULIAN_POINT, { masterId, xiuLianType: record.attrType });
    trainingGuide.sent(this.carousel.nextCell);
  }
}
