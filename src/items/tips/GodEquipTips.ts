/*
 * Gives the upright card the sections of god equipment, a fixed slot name and its own wording for
 * the step behind the item's name.
 */
import { singleton } from '#core/lib/singleton';
import type { PropsVo } from '../PropsVo';
import { word } from './cardTexts';
import { type GearSections, godEquipSections } from './sections/gearSections';
import type { SectionStyle } from './sections/SectionStyle';
import { TallTipsBase } from './TallTipsBase';

/** The card of god equipment. */
export class GodEquipTips extends TallTipsBase {
  static getInstance(): GodEquipTips {
    return singleton(GodEquipTips);
  }

  static override showTip(item: PropsVo): void {
    GodEquipTips.getInstance().setTip(item);
  }

  protected override makeSections(style: SectionStyle): GearSections {
    return godEquipSections(style);
  }

  /** It awakens by grades, not by stars. */
  protected override stepSuffix(step: number): string {
    // Step 3 becomes "·3" followed by the unit word; the head asks for this only when the step is
    // above zero.
    return `·${step}${word('stepUnit')}`;
  }

  protected override slotName(): string {
    return word('godEquipment');
  }
}
