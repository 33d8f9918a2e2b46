import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { captured, eventType, GameTouch, stage, type Timeout } from '#engine';
import type { SkillVo } from '#generals/data/skills/SkillVo';
import { SkillTips } from '#items/shared/SkillTips';
import { AlignType } from '#ui/base/AlignType';
import { Message } from '#ui/base/Message';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AttConst } from '../../../AttConst';
import { CDManager } from '../../../control/CDManager';
import { FightManager } from '../../../FightManager';
import { FightType } from '../../../FightType';
import { LivethingVo } from '../../../field/LivethingVo';
import { FightViewBase } from '../../FightViewBase';
import { word } from '../../screenTexts';
import { FightSkillFace } from './FightSkillFace';
import { servedGeneral } from './servedGeneral';

/** The levels at which the slots open. */
const SLOT_LEVELS = [
  SysParamConst.FIRST_SKILL_LIMIT_LVL,
  SysParamConst.SECOND_SKILL_LIMIT_LVL,
  SysParamConst.THIRD_SKILL_LIMIT_LVL,
];

/** One round skill button: a tap casts the skill or says why not, a long press explains it. */
export class FightSkillItem extends FightViewBase {
  static readonly R = FightSkillFace.R;
  static readonly SHOW_TIPS_TIME = 500;
  /** A tap that may cast. */
  static readonly USE_SKILL = eventType<SkillVo>('USE_SKILL');

  protected face: FightSkillFace;
  protected gVo: SkillVo | undefined;
  /** Whose skill it is; only while the button is on the stage. */
  protected gLivethingVo: LivethingVo | undefined;
  private gTipsTimer: Timeout | undefined;
  /** The last press has lasted until the tip came, so its end casts nothing. */
  private wasLongPress: boolean;
  private isTipShown: boolean;

  /** The slot counts from 1. */
  constructor(private readonly gItemIndex: number) {
    super();
  }

  get data(): SkillVo | undefined {
    return this.gVo;
  }

  /** Ms of cooldown left. */
  protected get oddTime(): number {
    const { gVo: skill, gLivethingVo: unit } = this;
    return (skill && unit && CDManager.getInstance().getOddCdTime(skill.id, unit.isAttacker)) ?? 0;
  }

  protected get isCDing(): boolean {
    return this.oddTime > 0;
  }

  /** Whether the whole disc is dark, whatever the cooldown. */
  protected get isUnusable(): boolean {
    return this.gLock || !this.canPay;
  }

  /** Without a skill the button is empty and takes no taps. */
  setData(skill?: SkillVo): void {
    this.gVo = skill;
    this.touchable = skill !== undefined;
    this.face.setSkill(skill);
    this.redraw();
  }

  protected override configUI(): void {
    const size = { width: 2 * FightSkillItem.R, height: 2 * FightSkillItem.R };
    const button = this.set(size).add(new SimpleButton(), size);
    this.face = button.addChildInBtn(new FightSkillFace());
    this.wasLongPress = this.isTipShown = false;
    button.addEventListener(GameTouch.BEGIN, this.onPress, this);
    this.onFastTap(button, this.onTapped);
    this.setData();
  }

  protected override active(): void {
    this.gLivethingVo = this.getLivethingVo();
    for (const type of [GameTouch.END, GameTouch.RELEASE_OUTSIDE, GameTouch.CANCEL])
      this.listen(stage, captured(type), this.endPress);
    if (!this.gLivethingVo) return;
    this.listen(this.gLivethingVo, LivethingVo.MP_CHANGE, this.redraw);
    this.listen(this.gLivethingVo, LivethingVo.UPDATE_ATTR, this.drawLock);
    this.addEvent(this.gLivethingVo);
    this.redraw();
  }

  protected override deActive(): void {
    this.endPress();
    this.gLivethingVo = undefined;
  }

  protected getLivethingVo(): LivethingVo | undefined {
    return servedGeneral();
  }

  /** Hears when the unit's cooldowns start, until the button leaves the stage. */
  protected addEvent(unit: LivethingVo): void {
    this.listen(CDManager.getInstance(), CDManager.CHANGE_CD, ({ data: isAttacker }) => {
      if (isAttacker === unit.isAttacker) this.onStartCdHandler();
    });
  }

  protected onStartCdHandler(): void {
    this.startTicks(1, this.onFrameCallback);
    this.onFrameCallback();
  }

  /** Draws the sweep, and stops once there is nothing more to move. */
  protected onFrameCallback(): void {
    const { gVo: skill, gLivethingVo: unit } = this;
    const isSweeping = skill && unit && !this.isUnusable && this.isCDing;
    if (isSweeping) this.face.setShade(this.oddTime / CDManager.getInstance().getFullCdTime(skill.id, unit.isAttacker));
    else {
      this.face.setShade(skill && this.isUnusable ? 1 : 0);
      this.stopTicks(this.onFrameCallback);
    }
  }

  private get gLock(): boolean {
    return !this.gVo?.hasStudyLv;
  }

  private get canPay(): boolean {
    return (this.gLivethingVo?.mp ?? 0) >= (this.gVo?.costValue ?? 0);
  }

  private get isBlocked(): boolean {
    return (this.gLivethingVo?.getAtt(AttConst.STATE_CAN_NOT_USE_SKILL) ?? 0) !== 0;
  }

  private redraw(): void {
    if (!this.gLivethingVo) return;
    this.face.setPayable(this.canPay);
    this.drawLock();
    // Also when mana comes back in the middle of a cooldown: the skill must not look ready.
    this.onStartCdHandler();
  }

  private drawLock(): void {
    this.face.lock.visible = this.gVo !== undefined && (this.gLock || this.isBlocked);
  }

  private onPress(): void {
    this.endPress();
    this.wasLongPress = false;
    this.gTipsTimer = this.startTimeout(FightSkillItem.SHOW_TIPS_TIME, this.showTip);
  }

  private showTip(): void {
    if (!this.gVo) return;
    const { x, y } = this.localToStage(FightSkillItem.R, -FightSkillItem.R);
    this.wasLongPress = this.isTipShown = true;
    SkillTips.show(this.gVo.id, x, y, AlignType.Bottom);
  }

  private endPress(): void {
    this.gTipsTimer?.cancel();
    if (this.isTipShown) SkillTips.close();
    this.isTipShown = false;
  }

  private onTapped(touch: GameTouch): void {
    touch.stopPropagation();
    const { isAutoFight, fightType } = FightManager.getInstance();
    if (isAutoFight) {
      Message.show(word('inAutoFight'));
      return;
    }
    if (!this.gVo || this.wasLongPress) return;
    const refusal = this.whyNotCast();
    if (refusal) Message.show(refusal);
    else if (fightType !== FightType.PVP) this.emit(FightSkillItem.USE_SKILL, this.gVo);
  }

  private whyNotCast(): string | undefined {
    if (this.gLock) return word('skillOpensAtLevel', SysParamManager.numberOf(SLOT_LEVELS[this.gItemIndex - 1]));
    if (this.isBlocked) return word('skillsBlocked');
    if (!this.canPay) return word('lackOfMana');
    return this.isCDing ? word('skillCooling') : undefined;
  }
}
