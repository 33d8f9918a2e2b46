/*
 * Reduces a window of worn gear to a single awakening tab. A subclass names its awakening manager
 * and its tab; the selection, the tab's label and class and the dot all follow from those two.
 */
import type { PopTabView } from '#ui/base/PopTabView';
import type { TabData } from '#ui/widgets/TabData';
import { WornGearPanelBase } from '../../window/WornGearPanelBase';
import type { GodAwakenManagerBase } from '../GodAwakenManagerBase';
import type { GodGearManagerBase } from '../GodGearManagerBase';
import { type Word, word } from '../godGearTexts';

/** The one page of a window. */
export interface AwakenTab {
  page: number;
  label: Word;
  View: new () => PopTabView;
}

/** A window of god gear, whose only tab is the awakening. */
export abstract class GodGearPanelBase extends WornGearPanelBase {
  protected abstract get awakening(): GodAwakenManagerBase;

  protected abstract get tab(): AwakenTab;

  /**
   * Taken from the awakening manager, so that the window and the awakening cannot work on
   * different selections.
   */
  protected get selection(): GodGearManagerBase {
    return this.awakening.selection;
  }

  protected get tabDatas(): TabData[] {
    return [this.makeTab(word(this.tab.label), this.tab.page)];
  }

  /**
   * The key must be the page number used in tabDatas, or the tab would find no view.
   */
  protected initClasss(): void {
    this.gClass[this.tab.page] = this.tab.View;
  }

  protected hasTabDot(): boolean {
    return this.awakening.checkCanAwaken(this.selection.selecteEquip);
  }
}
