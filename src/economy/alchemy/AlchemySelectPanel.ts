/*
 * Lists every alchemy recipe and hands the tapped one back through the manager's selectTid, after
 * which it closes. It returns nothing to its opener, so whoever needs the choice reads it from the
 * manager.
 */
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { AlchemyManager } from './AlchemyManager';
import { AlchemySelectItem } from './AlchemySelectItem';
import { word } from './alchemyTexts';

/** Lets the player pick the product of alchemy. */
export class AlchemySelectPanel extends PopPanel {
  private list: ZorScroller<AlchemySelectItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(674, 488);
    this.setImgTitle('alchemy_select');
    this.setInnerBg(628, 344);
  }

  protected override configUI(): void {
    this.list = this.add(new ZorScroller(AlchemySelectItem, 610, 324), { x: 32, y: 88 });
    this.list.setClickItemCall(this, (index) => {
      // The index counts in the sorted list that is shown, so the recipe has to be looked up in
      // the list's own items.
      AlchemyManager.getInstance().selectTid = this.list.items[index].tid;
      this.close();
    });
    this.add(new Label(), { horizontalCenter: 0, y: 434, size: 22, textColor: 0xa58d70, htmlText: word('selectNote') });
  }

  protected override active(): void {
    // The spread makes a fresh array, so sorting leaves the manager's own collection in its order.
    this.list.dataProvider = [...AlchemyManager.getInstance().getAllConfigData().values()].sort(
      (a, b) => a.tid - b.tid,
    );
  }
}
