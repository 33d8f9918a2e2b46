import { RosterCellBase } from '#generals/shared/RosterCellBase';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { languageTexts } from '#ui/util/languageTexts';

const word = languageTexts({ level: 144 });

type Entry = { name: string; color: number; level: number; awakenLv: number };

/** A cell of the list at the left of a growth window, 260 x 118. Its head goes to (10, 4), at index 1. */
export abstract class GearListItemBase<T extends Entry> extends RosterCellBase<T> {
  override addBubble(): void {
    ThingTipManager.setTipIcon(this, true, 230, 2);
  }

  /** The marked-up line below the name. */
  protected get footLine(): string {
    return word('level') + this.data.level;
  }

  protected override configUI(): void {
    super.configUI();
    this.width = 260;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.levelLabel.htmlText = this.footLine;
  }
}
