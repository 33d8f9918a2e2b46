/*
 * Stacks one entry for each of three kinds of general in a scrolling column.
 */
import { Column, Scroller } from '#engine';
import { MasterType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MasterUseTipItem } from './MasterUseTipItem';

/** Explains what each kind of general is good and bad at. */
export class MasterUseTipView extends BaseContainer {
  protected override configUI(): void {
    const area = this.add(new Scroller(), { width: 750, height: 470, scrollPolicyH: 'off' });
    const entries = area.content.add(new Column());
    for (const kind of [MasterType.FORCE, MasterType.INTELLECT, MasterType.COMMANDER]) {
      // `setData` gives the entry its height, without which the column could not space the entries
      // by their texts.
      entries.add(new MasterUseTipItem()).setData(kind);
    }
  }
}
