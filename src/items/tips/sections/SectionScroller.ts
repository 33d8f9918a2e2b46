/*
 * Stacks sections in a scrolling column, fills them from one record and then decides which
 * separators to show.
 */
import { Column, Scroller } from '#engine';
import type { SectionStyle } from './SectionStyle';
import type { TipSection } from './TipSection';

/** A scrolling column of sections. */
export class SectionScroller<T> extends Scroller {
  private readonly column: Column;

  constructor(private readonly style: SectionStyle) {
    super();
    this.width = style.width;
    this.scrollPolicyH = 'off';
    this.column = this.content.add(new Column({ gap: style.gap, padding: { top: 4, bottom: 5 } }));
  }

  /** Fills these sections from the record, and keeps the scroll position. */
  show(sections: readonly TipSection<T>[], record: T): void {
    // Compares the first section alone, so two lists with the same first section must be the same
    // list.
    if (sections[0]?.parent !== this.column) {
      this.column.removeChildren();
      for (const section of sections) this.column.addChild(section);
    }
    // Comes before the search below, since filling a section sets its `visible`.
    for (const section of sections) section.show(record);
    const first = sections.find(({ visible }) => visible);
    // Without `ruleOnTop`, the first visible section loses its separator, even when hidden ones
    // stand before it.
    for (const { rule } of sections) rule.visible = rule.inLayout = this.style.ruleOnTop || rule !== first?.rule;
  }

  toTop(): void {
    this.stopAnimation();
    this.scrollV = 0;
  }
}
