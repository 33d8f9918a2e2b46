/*
 * Shows how many pills a general has used out of its limit, and asks for one more on a tap. Both
 * setData and a bag update end in update, which redraws the count and the tip icon. usePill checks
 * the limit and the bag, then sends the request over the bus. It doesn't raise useNum itself, so
 * the new count appears when update next runs after the record has changed.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';
import { BagManager } from '#items/BagManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { MasterFlagManager } from '../flags/MasterFlagManager';
import { word } from './sharedTexts';

/** Feeds a general one attribute pill, and tells how many of those it may take it has had. */
export class MasterPillButton extends BaseContainer {
  button: SimpleButton;
  private countLabel: Label;
  private general: MasterVo | undefined;

  setData(general: MasterVo): void {
    this.general = general;
    this.update();
  }

  protected override configUI(): void {
    this.button = this.add(new SimpleButton('master_json.btn_shuxingdan_png'), { width: 70, height: 70 });
    this.countLabel = this.add(new Label(), { x: -15, y: 72, width: 100, size: 18, textAlign: 'center' });
    this.countLabel.filters = ColorUtil.BLACK_FILTER;
    this.onFastTap(this.button, this.usePill);
  }

  protected override active(): void {
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.update);
  }

  private update(): void {
    const { general } = this;
    // The bag can change before setData has supplied a general.
    if (!general) return;
    const cap = capOf(general);
    // With a limit of 5, a useNum of 4 reads "(4/5)" in green; 5 reads "(5/5)" in red, and the tip
    // icon goes whatever the bag holds.
    const hasRoom = general.useNum < cap;
    this.countLabel.text = `(${general.useNum}/${cap})`;
    this.countLabel.textColor = hasRoom ? ColorUtil.GREEN_NUM : ColorUtil.RED_NUM;
    ThingTipManager.setTipIcon(this, hasRoom && MasterFlagManager.getInstance().canUseShuXinDan(general), 40, 5);
  }

  private usePill(): void {
    const { general } = this;
    if (!general) return;
    const pill = BagManager.getInstance().getPropsVoByTid(MasterManager.SHU_XIN_TID);
    const bus = GameDispatcher.getInstance();
    // The limit is tested before the bag, so a general who is full gets that message even when no
    // pills are left.
    if (general.useNum >= capOf(general)) Message.show(word('pillLimit'));
    else if (!pill?.count) Message.show(word('noPills'));
    else bus.emit(EventName.USE_PROP_BY_ID, { id: pill.id, userId: general.id, count: 1, isJumpView: false });
    // A refusal too: the mask leaves the player nothing else to tap.
    const endsGuide = GuideManager.getInstance().checkGuideEndByFunId(FunctionOpenConst.FUNOPEN_DUP_DAN);
    if (endsGuide) bus.emit(EventName.SEND_NOMAL_GUIDE_ID);
  }
}

/**
 * The limit depends on the general's colour alone. Being a const below the class, it can be called
 * from the methods but not while the class itself is being defined.
 */
const capOf = (general: MasterVo) => MasterManager.getInstance().getShuXingDanUseMaxNum(general.color);
