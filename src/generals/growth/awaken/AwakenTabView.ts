/*
 * Shows what a general's next star brings and costs, and turns a tap on the button into an
 * awakening request. The base class supplies the frame, the cost row and the button; this class
 * fills the middle and decides what the cost and the tap mean. The chosen generals are kept in
 * MasterManager, not here, so a new choice arrives as an event and redraws just the cost. A tap
 * passes through the payment, which may ask a question first, and send runs when the payment hands
 * a general back.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { MasterManager } from '../../data/MasterManager';
import type { MasterVo } from '../../data/MasterVo';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { awakenGuide } from '../growthGuides';
import { growthWord } from '../growthTexts';
import { FULL_TEXT_HEIGHT, LevelTabBase, type LevelTabLook, MIDDLE } from '../LevelTabBase';
import { AWAKENING, type LevelKind } from '../levelKinds';
import { MaterialPayment } from '../material/MaterialPayment';
import { AWAKEN_MATERIAL } from '../material/materialKinds';
import { AwakenMaterialShowGrid } from './AwakenMaterialShowGrid';
import { AwakenSkillDesSubView } from './AwakenSkillDesSubView';
import { MasterAwakenSkillItem } from './MasterAwakenSkillItem';

/**
 * Width kept free for the skill icon at the left of the middle part. The description starts 136
 * further right and is 136 narrower, so its right edge stays on that of MIDDLE.
 */
const SKILL_ROOM = 136;

/** The awakening tab: a star costs items, for which debris may stand in, and other generals. */
export class AwakenTabView extends LevelTabBase {
  private skillItem: MasterAwakenSkillItem;
  private desView: AwakenSkillDesSubView;
  private payment: MaterialPayment;

  protected get kind(): LevelKind {
    return AWAKENING;
  }

  protected get look(): LevelTabLook {
    return {
      headings: [growthWord('awakenAttributes'), growthWord('awakenEffects'), growthWord('awakenCost')],
      button: 'awaken',
      help: 'awakenHelp',
      fullPicture: 'master_json.fullStarLvl_png',
      emptyPicture: 'master_json.notStarLvl_png',
    };
  }

  protected override configUI(): void {
    super.configUI();
    // A function instead of a value, because the general can change or the tab can close while a
    // question is open. Off stage it gives undefined, so a late yes finds no general to pay for.
    const shownGeneral = () => (this.onStage ? this.general : undefined);
    this.payment = new MaterialPayment(AWAKEN_MATERIAL, this.costRow, AwakenMaterialShowGrid.getItem, shownGeneral);
  }

  protected buildMiddle(): void {
    const { x, y, width, height } = MIDDLE;
    this.skillItem = this.content.add(new MasterAwakenSkillItem(), { x: x + 16, y: y + 28 });
    this.desView = new AwakenSkillDesSubView(width - SKILL_ROOM, height, FULL_TEXT_HEIGHT);
    this.content.add(this.desView, { x: x + SKILL_ROOM, y });
  }

  protected override active(): void {
    super.active();
    this.listen(MasterManager.getInstance(), MasterManager.UPDATE_AWAKEN, this.ifShown(this.draw));
    // The choice of material changes neither the attributes nor the skill, so drawCost is enough
    // here, while UPDATE_AWAKEN needs the full draw.
    this.listenBus(EventName.UPDATE_AWAKEN_MATERIAL, () => this.withGeneral(this.drawCost));
  }

  protected override deActive(): void {
    // The choice belongs to the visit: without this reset the slots would still be filled when the
    // tab is opened again.
    MasterManager.getInstance().resetAwakenMaterialDic(this.masterId);
  }

  protected override draw(general: MasterVo): void {
    super.draw(general);
    this.skillItem.setData(general);
    this.desView.setMasterId(general.id);
  }

  protected drawCost(general: MasterVo): void {
    this.payment.show(general);
    this.button.setBubble(MasterFlagManager.getInstance().canAwaken(general));
  }

  protected override showGuide(): void {
    awakenGuide.show(this.shownButton);
  }

  protected onButton(general: MasterVo): void {
    awakenGuide.tapped();
    this.payment.confirm(general, (shown) => this.send(shown), awakenGuide.refused);
  }

  private send(general: MasterVo): void {
    const request = { masterId: general.id, consumeList: this.payment.consumeList(general) };
    // Runs before the request, while attList still holds the values from before the star.
    MasterManager.getInstance().setCurAttrData(general.id, general.attList);
    GameDispatcher.getInstance().emit(EventName.MASTER_AWAKEN_REQ, request);
    awakenGuide.sent();
  }
}
