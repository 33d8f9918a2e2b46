/*
 * Draws one region's tab for the search screen, which sets its region, its selection and its red
 * dot from outside. The tab holds no tap logic of its own; its owner reads the index back to learn
 * which region was tapped.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { Label } from '#ui/widgets/Label';
import { word } from './palaceTexts';

/** One numbered tab of the search screen. */
export class SearchTabItem extends BaseContainer {
  /**
   * The region's number, not the tab's place in the column, and unset until setData.
   */
  index: number;
  private label: Label;
  private selectedMark: Image;

  /**
   * The mark's visibility is the state itself, so the two cannot drift apart.
   */
  get selected(): boolean {
    return this.selectedMark.visible;
  }

  set selected(value: boolean) {
    this.selectedMark.visible = value;
  }

  setData(index: number): void {
    this.index = index;
    this.label.text = word('region', index);
  }

  addBubble(): void {
    ThingTipManager.showTipIcon(this, 214, 14);
  }

  removeBubble(): void {
    ThingTipManager.hideTipIcon(this);
  }

  protected override configUI(): void {
    this.width = 250;
    this.height = 80;
    this.add(new Image('palace_search_json.bg3_png'), { x: 11, y: 11 });
    this.label = this.add(new Label(), { x: 7, y: 26, width: 236, size: 28, textAlign: 'center' });
    this.selectedMark = this.add(new Image('palace_search_json.bg_png'), { visible: false });
  }
}
