/*
 * Supplies the sections and the slot name of the god armour card, while TallTipsBase builds the
 * head and sizes the card.
 */
import { singleton } from '#core/lib/singleton';
import type { PropsVo } from '../PropsVo';
import { word } from './cardTexts';
import { type GearSections, godClothSections } from './sections/gearSections';
import type { SectionStyle } from './sections/SectionStyle';
import { TallTipsBase } from './TallTipsBase';

/** The card of god armour. */
export class GodClothTips extends TallTipsBase {
  static getInstance(): GodClothTips {
    return singleton(GodClothTips);
  }

  static override showTip(item: PropsVo): void {
    GodClothTips.getInstance().setTip(item);
  }

  protected override makeSections(style: SectionStyle): GearSections {
    return godClothSections(style);
  }

  /**
   * Replaces the lookup by type and sub type, so the line is the same for every item.
   */
  protected override slotName(): string {
    return word('godArmour');
  }
}
