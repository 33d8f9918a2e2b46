/*
 * Filters the item configuration by the typed words and puts the matches into a list with their
 * number beside the field. Each change of the field filters the whole configuration again, while
 * `active` does so only as long as the list has no data.
 */
import { Box } from '#engine';
import { PropsManager } from '#items/PropsManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import { GmPropQueryItem } from './GmPropQueryItem';
import { fillWithField, HINT_COLOR, ROW_WIDTH } from './gmParts';

/** The page of the GM console that finds item templates by a part of their id or name, as one types. */
export class GmPropSearch extends BaseContainer {
  private query: EditableText;
  private count: Label;
  private list: ZorScroller<GmPropQueryItem>;

  protected override configUI(): void {
    this.query = fillWithField(this.add(new Box(), { width: 540, height: 44 }), { prompt: '輸入道具編號或名稱' });
    this.count = this.add(new Label(), { right: 8, y: 13, size: 18, textColor: HINT_COLOR });
    this.list = this.add(new ZorScroller(GmPropQueryItem, ROW_WIDTH, 496, 0, 6), { y: 54 });
    this.query.addEventListener(EditableText.CHANGE, this.search, this);
  }

  protected override active(): void {
    if (!this.list.dataProvider) this.search();
  }

  private search(): void {
    // Every word must occur somewhere in `tid:name`, in any order: "sw 10" finds "1001:Sword". An
    // empty field gives a single empty word, which every entry includes, so all items are listed.
    const words = this.query.text.toLowerCase().split(/\s+/);
    const found = [...PropsManager.getInstance().configDic.values()].filter(({ tid, name }) =>
      words.every((word) => `${tid}:${name}`.toLowerCase().includes(word)),
    );
    this.list.dataProvider = found;
    this.count.text = found.length > 0 ? `共 ${found.length} 種` : '查無道具';
  }
}
