/*
 * Joins a searchable list, a card for the chosen general and two buttons into one page. `search`,
 * a tap in the list and the card's link all end in `choose`, which keeps the selected row and the
 * card in step. The list holds the filtered generals, so indexes count within the current matches
 * and not within the whole roster. The objects themselves are shared, which is why training
 * survives a new search.
 */
import { Box, DataList, Picture, Row, TextBox, TextInput } from '#engine';
import { Button } from './Button';
import { GeneralCard } from './GeneralCard';
import { makeGenerals } from './generals';
import { RosterRow } from './RosterRow';

const GLIDE_MS = 600;

/** A roster of 1,000 generals to search, scroll and train. */
export class RosterPage extends Box {
  private readonly generals = makeGenerals(1000);
  private readonly list = new DataList(() => new RosterRow(), { count: 1, gapV: 6 });
  private readonly card = new GeneralCard();
  private readonly query = new TextInput();
  private readonly count = new TextBox();

  constructor() {
    super();
    const whole = { percentWidth: 100, percentHeight: 100 };
    this.set<RosterPage>(whole);
    this.add(new Picture('assets/image/UIBottom/1.png'), { left: 0, right: 0, top: 64, bottom: 0 });
    this.add(new Picture('bgSkin_json.bg_top_png'), { left: 0, right: 0 });
    this.add(new TextBox('點將台'), { x: 36, y: 14, size: 32, bold: true, letterSpacing: 4, textColor: 0xf7d27a });

    const panel = this.add(new Box(), { width: 1232, height: 624, horizontalCenter: 0, verticalCenter: 32 });
    panel.add(new Picture('bgSkin_json.bg_panel_2_png', [30, 30, 10, 10]), whole);
    this.buildList(panel.add(new Box(), { x: 24, y: 24 }));
    this.buildCard(panel.add(new Box(), { x: 748, y: 24, width: 460, height: 576 }));
    // The query is still empty and matches everyone, so this fills the list and shows the first
    // general.
    this.search();
  }

  private buildList(side: Box): void {
    side.add(new Picture('bgSkin_json.bg_2_png', [10, 5, 1, 1]), { width: 560, height: 46 });
    side.add(this.query, { name: 'query', x: 16, width: 528, height: 46, size: 22, verticalAlign: 'middle' });
    this.query.set({ prompt: '輸入姓名或名次', promptColor: 0xa58d70, textColor: 0xdcdcdc, maxChars: 12 });
    side.add(this.count, { right: 8, y: 13, size: 20, textColor: 0xa58d70 });
    side.add(new Picture('bgSkin_json.bg_1_png', [8, 9, 2, 2]), { y: 56, width: 710, height: 520 });
    side.add(this.list, { name: 'list', x: 10, y: 64, width: 690, height: 504 });
    this.query.addEventListener(TextInput.CHANGE, this.search, this);
    this.list.addEventListener(DataList.ITEM_SELECTED, ({ data }) => this.choose(data));
  }

  private buildCard(side: Box): void {
    side.add(new Picture('bgSkin_json.bg_1_png', [8, 9, 2, 2]), { percentWidth: 100, percentHeight: 100 });
    side.add(this.card).addEventListener(TextBox.LINK, this.chooseNext, this);
    const buttons = side.add(new Row({ gap: 40 }), { horizontalCenter: 0, bottom: 20 });
    buttons.add(new Button('btnSkin_json.btn_2_png', '到榜尾', '10007_mp3', () => this.list.scrollToEnd(GLIDE_MS)), {
      name: 'toEnd',
    });
    buttons.add(new Button('btnSkin_json.btn_3_png', '操練', 'general_upgrade_mp3', () => this.train()), {
      name: 'train',
    });
  }

  private search(): void {
    const text = this.query.text.trim();
    // An empty text is part of every name, so it filters nothing. Digits match anywhere in the
    // number: "99" finds 99, 199 and 990 to 999 among others.
    this.list.setItems(this.generals.filter(({ name, number }) => name.includes(text) || `${number}`.includes(text)));
    this.count.text = `共 ${this.list.items.length} 位`;
    // The old index means nothing in the new matches, so the choice goes back to the first.
    this.choose(0);
  }

  /**
   * Shows the general at this index of the current matches. When there is none, as after a search
   * without matches, the card is hidden and the selection is left as it was.
   */
  private choose(index: number): void {
    const general = this.list.items.at(index);
    this.card.visible = general !== undefined;
    if (!general) return;
    this.list.selectedIndex = index;
    this.card.show(general);
  }

  private chooseNext(): void {
    // The last match leads back to the first: with 1,000 matches, (999 + 1) % 1000 is 0. With no
    // matches the card and its link are hidden, so the division by zero is not reached from there.
    const next = (this.list.selectedIndex + 1) % this.list.items.length;
    this.choose(next);
    this.list.scrollToIndex(next, GLIDE_MS);
  }

  private train(): void {
    // The button stays in place when nothing matches; then there is no general here and the tap
    // does nothing.
    const general = this.list.items[this.list.selectedIndex];
    if (!general) return;
    general.level++;
    // The level changed inside an object the list already has, so the items are handed over again
    // for the rows to show it.
    this.list.replaceItems(this.list.items);
    this.card.show(general);
    this.card.cheer('等級 +1');
  }
}
