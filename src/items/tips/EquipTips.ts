/*
 * Shows the card of a piece of equipment and, while a tutorial runs, points a hint at one button
 * of its menu. The base class fills head, menu and sections in setTip and calls showGuide last, so
 * the menu buttons already exist when one is looked up. stopOf turns the state of GuideManager
 * into a step and a button, and frame hangs the hint on that button.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { DUP_PASS_STRENG, GuideConst, HUAXIONG_EQUIP, INDEX_11, ZHAOYUN_WEAPON } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { GuideUtil } from '#guide/GuideUtil';
import type { PropsVo } from '../PropsVo';
import { PropsMuneBtnType } from './menu/PropsMuneBtnList';
import { equipSections, type GearSections } from './sections/gearSections';
import type { SectionStyle } from './sections/SectionStyle';
import { TallTipsBase } from './TallTipsBase';

const { BUILD, CHANGE } = PropsMuneBtnType;

/** The sub-step at which a tutorial points at a button of the card. */
interface GuideStop {
  /**
   * Names the field of GuideManager that showGuide compares with the step and, for BUILD, also
   * advances.
   */
  counter: 'guideIndex' | 'specialIndex';
  at: number;
  button: PropsMuneBtnType;
}

/** The card of a general's or sub-general's equipment. */
export class EquipTips extends TallTipsBase {
  static getInstance(): EquipTips {
    return singleton(EquipTips);
  }

  static override showTip(item: PropsVo): void {
    EquipTips.getInstance().setTip(item);
  }

  protected override makeSections(style: SectionStyle): GearSections {
    return equipSections(style);
  }

  protected override showGuide(item: PropsVo): void {
    const guide = GuideManager.getInstance();
    const stop = stopOf(guide);
    if (!stop) return;
    // Emitted for a matching tutorial even when its counter stands at another step; the counter is
    // read only afterwards.
    GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE);
    if (guide[stop.counter] !== stop.at) return;
    this.frame(stop.button, item);
    // The pick list counts the step of the change itself.
    if (stop.button === BUILD) guide[stop.counter]++;
  }

  private frame(kind: PropsMuneBtnType, item: PropsVo): void {
    const button = this.menu.getBtnByType(kind);
    // This runs the menu action directly instead of through the button's own tap listener.
    // CLICK_TYPE is therefore not emitted, and the card has to be closed here.
    const touchCB = () => {
      this.menu.actions[kind].run(item);
      this.tweenClose();
    };
    // A copy from the forge has no BUILD button, and copies outside slot and forge have no menu.
    if (button) GuideUtil.pointAt(button, { arrowDir: ArrowDir.LEFT, touchCB });
  }
}

/**
 * The first match wins, so the order of the tests ranks tutorials that apply at the same time.
 */
function stopOf(guide: GuideManager): GuideStop | undefined {
  if (guide.checkNeedGuide(GuideConst.GUIDE_INDEX_11))
    return { counter: 'guideIndex', at: INDEX_11.index_2, button: BUILD };
  if (guide.checkGuideEndByFunId(FunctionOpenConst.FUNOPEN_DUP_MONEY)) {
    return { counter: 'guideIndex', at: DUP_PASS_STRENG.index_2, button: BUILD };
  }
  if (guide.specialGuideId === GuideConst.GUIDE_HUAXIONG_EQUIP) {
    return { counter: 'specialIndex', at: HUAXIONG_EQUIP.index_10, button: BUILD };
  }
  if (guide.specialGuideId === GuideConst.GUIDE_ZHAOYUN_WEAPON) {
    return { counter: 'specialIndex', at: ZHAOYUN_WEAPON.index_3, button: CHANGE };
  }
  // It points at the weapon's slot, which opens this card when a weapon is worn already.
  if (guide.checkGuideEndByFunId(FunctionOpenConst.FUNOPEN_DUP_HERO)) {
    // The step is the guide's current index, so this stop is not tied to a fixed step.
    return { counter: 'guideIndex', at: guide.guideIndex, button: CHANGE };
  }
  return undefined;
}
