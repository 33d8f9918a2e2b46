/*
 * Runs the step-up tab on top of the shared level tab: it shows the step skills and the cost, or a
 * notice in place of the cost when the next step asks for more stars. draw decides whether that
 * notice is visible, and drawCost reads the decision from the notice itself, so the order within
 * draw matters. A tap is checked here first, and the request goes out only if the items and the
 * stars suffice. The step-up guide is told of taps and refusals and is shown again when the
 * success panel closes.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { ShopConst } from '#economy/shop/ShopConst';
import { ShopManager } from '#economy/shop/ShopManager';
import { Box } from '#engine';
import { Message } from '#ui/base/Message';
import { PriceUtil } from '#ui/util/PriceUtil';
import { ImageFront, ImageFrontHorizontalAlign } from '#ui/widgets/ImageFront';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MasterFunType } from '../../data/MasterFunType';
import { MasterManager } from '../../data/MasterManager';
import type { MasterVo } from '../../data/MasterVo';
import type { StepItemVo } from '../../data/tables';
import { holdsAll } from '../../flags/conditions';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { stepUpGuide } from '../growthGuides';
import { growthWord, word } from '../growthTexts';
import { FULL_TEXT_HEIGHT, LevelTabBase, type LevelTabLook, MIDDLE } from '../LevelTabBase';
import { type LevelKind, nextStep, STEP_UP } from '../levelKinds';
import { StepSkillDesSubView } from './StepSkillDesSubView';

/**
 * Kept apart from 0, which means that nothing is missing.
 */
const NOT_FOR_SALE = -1;

/** The step-up tab: a step costs items, and some steps ask for stars first. */
export class JinJieTabView extends LevelTabBase {
  private desView: StepSkillDesSubView;
  private limitGroup: Box;
  private limitStars: ImageFront;
  private limitStep: ImageFront;

  protected get kind(): LevelKind {
    return STEP_UP;
  }

  protected get look(): LevelTabLook {
    return {
      headings: [growthWord('stepAttributes'), growthWord('stepSkills'), growthWord('stepCost')],
      button: 'stepUp',
      help: 'stepHelp',
      fullPicture: 'master_json.fullStepLvl_png',
      emptyPicture: 'master_json.notStepUp_png',
    };
  }

  /** What the missing part of a price costs in the tower's shop; -1 when not all of it can be bought there. */
  getNeedGold(materials: readonly StepItemVo[] | undefined): number {
    // No list at all counts as not for sale, whereas an empty list costs 0.
    if (!materials) return NOT_FOR_SALE;
    const prices = materials.map(({ tid, count }) => {
      const missing = count - PriceUtil.amountOf(tid);
      if (missing <= 0) return 0;
      const goods = ShopManager.getInstance().getShopBaseVo(ShopConst.VIEW_PAGE_TOWER, tid);
      // Goods are sold in whole packs, so the number is rounded up: 7 missing, in packs of 5 at 30
      // each, take 2 packs and cost 60.
      return goods?.isOpen(true) && !goods.isSoldOut
        ? Math.ceil(missing / goods.itemCount) * goods.price
        : NOT_FOR_SALE;
    });
    // Looked for before adding up, because a -1 would slip into the sum: 60 and -1 would give 59.
    return prices.includes(NOT_FOR_SALE) ? NOT_FOR_SALE : prices.reduce((sum, price) => sum + price, 0);
  }

  protected buildMiddle(): void {
    const { x, y, width, height } = MIDDLE;
    this.limitGroup = this.content.add(new Box(), { x, y: 474 });
    this.limitGroup.add(new Image('master_json.stepUpLimitTip_png'));
    const number = { y: 7, horizontalAlign: ImageFrontHorizontalAlign.CENTER };
    this.limitStars = this.limitGroup.add(new ImageFront(), { ...number, x: 156 });
    this.limitStep = this.limitGroup.add(new ImageFront(), { ...number, x: 410 });
    const goAwaken = this.limitGroup.add(new SimpleButton('master_json.btnGoLvlUp_png'), { x: 174, y: 62 });
    // The way to more stars: it opens the detail panel at JUEXING for the general shown at the
    // time of the tap.
    this.onTap(goAwaken, () => {
      const target = { masterFunType: MasterFunType.JUEXING, masterId: this.masterId };
      GameDispatcher.getInstance().emit(EventName.OPEN_MASTER_DETAIL_PANEL, target);
    });
    this.desView = this.content.add(new StepSkillDesSubView(width, height, FULL_TEXT_HEIGHT), { x, y });
  }

  protected override active(): void {
    super.active();
    this.listenBus(EventName.MASTER_STEP_UP_SUC_PANEL_CLOSE, this.showGuide);
    this.listenBus(EventName.CHANGE_MASTER_STEPUP, ({ data }) => {
      // A result of 0 brings the message whichever general it concerns; any other result redraws
      // only if it is about the one shown.
      if (data.result === 0) Message.show(word('lacksMaterial'));
      else if (data.masterId === this.masterId) this.redraw();
    });
  }

  protected override draw(general: MasterVo): void {
    const neededStars = nextStep(general)?.limitLvl ?? 0;
    // Must be set before drawCost runs, which reads it. A next step with limitLvl 3 blocks a
    // general with awakenLv 2 and lets one with 3 pass. Without a next row the limit is 0 and
    // blocks nobody.
    this.limitGroup.visible = STEP_UP.hasNext(general) && general.awakenLv < neededStars;
    super.draw(general);
    this.desView.setMasterId(general.id);
    // A general with no attributes for his current step still gets the button. This and the lines
    // below follow super.draw, so that nothing it sets can undo them.
    if (general.curStepAttList.length === 0) this.button.visible = true;
    if (!this.limitGroup.visible) return;
    // The notice takes the place of cost and button, and it also overrides the line above that
    // shows the button.
    this.costGroup.visible = this.button.visible = false;
    this.limitStars.setText(neededStars, 'front_active', -5);
    // The number is the step to be reached: a general at step 4 sees 5.
    this.limitStep.setText(general.stepLvl + 1, 'front_active', -5);
  }

  protected drawCost(general: MasterVo): void {
    // A blocked general gets an empty cost row, as does one without a next row.
    this.costRow.show(this.limitGroup.visible ? [] : (nextStep(general)?.itemList ?? []));
    this.button.setBubble(MasterFlagManager.getInstance().canAdvance(general));
  }

  protected override showGuide(): void {
    stepUpGuide.show(this.shownButton);
  }

  protected onButton(general: MasterVo): void {
    stepUpGuide.tapped();
    const row = nextStep(general);
    // The order decides which reason is given: the last step comes first, then the items, then the
    // stars. A general who lacks both items and stars hears of the items.
    if (!STEP_UP.hasNext(general)) Message.show(word('atLastStep'));
    else if (!row) return;
    else if (!holdsAll(row.itemList)) refuse(word('lacksMaterial'));
    else if (general.awakenLv < row.limitLvl) refuse(word('needsAwakening', row.limitLvl));
    else {
      // Stores the values from before the step, which the success panel later reads as the old
      // ones. It has to come before the request, whose outcome changes the record.
      MasterManager.getInstance().setCurAttrData(general.id, general.attList);
      GameDispatcher.getInstance().emit(EventName.REQ_MASTER_STEPUP, { masterId: general.id, isAutoBuy: 0 });
    }
  }
}

/**
 * Tells the player and the guide together, so that the guide does not go on waiting for a success.
 */
function refuse(reason: string): void {
  Message.show(reason);
  stepUpGuide.refused();
}
