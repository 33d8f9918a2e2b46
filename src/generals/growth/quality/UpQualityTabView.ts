/*
 * Shows a general beside the preview of his next quality step, with the cost and the effects
 * below, and sends the request to take that step. draw fills what is known at once and then asks
 * the server for the preview; the answer is stored and drawn when it arrives. A tap on the button
 * runs through the payment's confirmation, then a question if the step changes his template, and
 * then send. The chosen materials live in UpQualityManager and are reset when the tab is
 * deactivated.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { QUALITY_PRICE } from '../../data/growth/materialPrice';
import { UpQualityManager } from '../../data/growth/UpQualityManager';
import type { MasterVo } from '../../data/MasterVo';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { SectionHeading } from '../../shared/SectionHeading';
import { CostRow } from '../CostRow';
import { GrowthTabBase } from '../GrowthTabBase';
import { growthWord, word } from '../growthTexts';
import { MaterialPayment } from '../material/MaterialPayment';
import { QUALITY_MATERIAL } from '../material/materialKinds';
import { UpQualityDesSubView } from './UpQualityDesSubView';
import { UpQualityHeadSubView } from './UpQualityHeadSubView';
import { UpQualityMaterialShowGrid } from './UpQualityMaterialShowGrid';

const PORTRAIT = { y: 56, left: 90, centre: 303, right: 516 };

/** The quality-up tab: the general beside the server's preview of his next step, which may make him another. */
export class UpQualityTabView extends GrowthTabBase {
  button: SimpleButton;
  private currentHead: UpQualityHeadSubView;
  private nextHead: UpQualityHeadSubView;
  /** All that the highest step lacks. */
  private nextGroup: Box;
  private topPicture: Image;
  private desView: UpQualityDesSubView;
  private payment: MaterialPayment;
  /** The last preview; it is shown only while it is of the step ahead. */
  private preview: MasterVo | undefined;

  protected override configUI(): void {
    super.configUI();
    this.add(new Image(UrlManager.getMasterUpQualityBg()), { x: -8, y: 32, width: 866, height: 587 });
    this.currentHead = this.add(new UpQualityHeadSubView(), { y: PORTRAIT.y });
    this.nextGroup = this.add(new Box());
    this.nextHead = this.nextGroup.add(new UpQualityHeadSubView(), { x: PORTRAIT.right, y: PORTRAIT.y, isFixed: true });
    this.nextGroup.add(new Image('master_json.arrow_2_png'), { centered: true, x: 425, y: 244, scale: 1.4 });
    this.nextGroup.add(new SectionHeading(growthWord('qualityCost'), 480), { x: 362, y: 462 });
    const costRow = this.nextGroup.add(new CostRow(336), { x: 358, y: 488 });
    this.button = this.nextGroup.add(new SimpleButton('master_2_json.upQuality_2_png'), { x: 700, y: 514 });
    this.onTap(this.button, () => this.withGeneral(this.onButton));
    this.topPicture = this.add(new Image('master_2_json.upQuality_3_png'), { centered: true, x: 600, y: 536 });
    this.add(new SectionHeading(growthWord('qualityEffects'), 330), { x: 10, y: 462 });
    this.desView = this.add(new UpQualityDesSubView(336, 116, 368), { x: 6, y: 492 });
    // Evaluated at each call, so the payment gets the general of that moment, and none once the
    // tab has left the stage.
    const shownGeneral = () => (this.onStage ? this.general : undefined);
    this.payment = new MaterialPayment(QUALITY_MATERIAL, costRow, UpQualityMaterialShowGrid.getItem, shownGeneral);
  }

  protected override active(): void {
    super.active();
    this.followAmounts(this.drawCost);
    this.listenBus(EventName.UPDATE_UPQUALITY_MATERIAL, () => this.withGeneral(this.drawCost));
    this.listenBus(EventName.UPDATE_MASTER_UP_QUALITY, this.ifShown(this.draw));
    this.listenBus(EventName.UPDATE_MASTER_ATTR, this.ifShown(this.draw));
    this.listenBus(EventName.UPDATE_MASTER_QUALITY_ATTR_DATA, ({ data }) => {
      // The player may have moved to another general since the request, so an answer for a
      // different one is dropped.
      if (data.masterVo.id !== this.masterId) return;
      this.preview = data.masterVo;
      this.withGeneral(this.drawPreview);
    });
  }

  protected override deActive(): void {
    this.preview = undefined;
    // This needs the masterId of the general whose materials were being chosen, since the choice
    // is reset per general.
    UpQualityManager.getInstance().resetUpQualityMaterialDic(this.masterId);
  }

  protected draw(general: MasterVo): void {
    // No next row means the highest step: the portrait moves to the centre and the picture for the
    // top step replaces the whole next group.
    const hasNext = QUALITY_PRICE.nextRow(general) !== undefined;
    this.currentHead.setData(general);
    this.currentHead.x = hasNext ? PORTRAIT.left : PORTRAIT.centre;
    this.nextGroup.visible = hasNext;
    this.topPicture.visible = !hasNext;
    // Drawn before the new request is answered, so a stored preview that still fits stays visible
    // and an outdated one is hidden at once.
    this.drawPreview(general);
    this.desView.setMasterId(general.id);
    this.drawCost(general);
    // Each draw asks again, because a change of attributes alters the preview as well. At the
    // highest step there is nothing to ask for.
    if (hasNext) GameDispatcher.getInstance().emit(EventName.REQ_MASTER_QUALITY_ATTR_DATA, { masterId: general.id });
  }

  private drawPreview({ id, colorLvl }: MasterVo): void {
    // A preview at step 3 shows while the general is at step 2. When he reaches 3 the comparison
    // fails, and the head stays hidden until the next answer. With no preview the ids cannot
    // match.
    this.nextHead.visible = this.preview?.id === id && this.preview.colorLvl > colorLvl;
    if (this.nextHead.visible) this.nextHead.setData(this.preview);
  }

  private drawCost(general: MasterVo): void {
    this.payment.show(general);
    this.button.setBubble(MasterFlagManager.getInstance().canUpQuality(general));
  }

  private onButton(general: MasterVo): void {
    // The later steps use the general handed to the callback and not the one captured at the tap.
    this.payment.confirm(general, (shown) => this.confirmTemplate(shown));
  }

  private confirmTemplate(general: MasterVo): void {
    const row = QUALITY_PRICE.nextRow(general);
    // A step that keeps the template needs no further question and is sent straight away.
    if (row?.targetTid === row?.masterTid) {
      this.send(general);
      return;
    }
    // The question names the colour one above the present one, so a general of colour 4 is asked
    // about colour 5.
    const color = general.color + 1;
    const text = word('askNewTemplate', general.name, HtmlUtil.quality(ColorUtil.getNameByColor(color), color));
    this.payment.ask(general, { text, okLabel: word('goOn'), noLabel: word('thinkAgain') }, (shown) =>
      this.send(shown),
    );
  }

  private send(general: MasterVo): void {
    // The consume list is read at the moment of sending, after any question has been answered.
    const request = { masterId: general.id, consumeList: this.payment.consumeList(general) };
    GameDispatcher.getInstance().emit(EventName.REQ_MASTER_UP_QUALITY, request);
  }
}
