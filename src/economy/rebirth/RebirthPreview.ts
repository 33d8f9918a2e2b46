/*
 * Builds a pop-up with a tab for each camp and one scrolling row of generals' heads. Becoming
 * active and changing the tab both lead to the same method, which takes the template ids from the
 * manager of the rebirth kind now on show, looks them up among the master templates, filters and
 * sorts them, and hands the result to the list. The panel keeps no copy of the ids, so each redraw
 * follows the current tab and kind.
 */
import { MasterManager } from '#generals/data/MasterManager';
import { ColorType } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { TabBar } from '#ui/widgets/TabBar';
import { TabData } from '#ui/widgets/TabData';
import { RebirthPreviewItem } from './RebirthPreviewItem';
import { word } from './rebirthTexts';
import { shownRebirth } from './shownRebirth';

/** In the order of their numbers, from 1. */
const CAMPS = ['wei', 'shu', 'wu', 'qun'] as const;
const TAB_PICTURES = ['btnSkin_json.btn_13_png', 'btnSkin_json.btn_14_png'] as const;
/** From here on templates are those of scripted battles. */
const FIRST_SCRIPTED_TID = 9000;

/** Shows, camp by camp, the generals that a rebirth can yield. */
export class RebirthPreview extends PopPanel {
  private tabs: TabBar;
  private list: ZorScroller<RebirthPreviewItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(826, 520);
    this.setTitle(word('previewTitle'), true);
    this.setInnerBg(780, 260, 23, 156);
  }

  protected override configUI(): void {
    this.tabs = this.add(new TabBar(6), { x: 26, y: 86 });
    // The last argument numbers the tabs from 1, because `showCamp` compares the tab's page with a
    // template's `camp`: shu, at index 1, gets 2.
    this.tabs.setTabs(
      CAMPS.map((name, at) => new TabData(189, 62, word(name), ...TAB_PICTURES, false, 26, false, at + 1)),
    );
    this.tabs.addEventListener(TabBar.TAB_CHANGE, this.showCamp, this);
    this.list = this.add(new ZorScroller(RebirthPreviewItem, 750, 150, 0, 0, 'columns'), { x: 38, y: 214 });
    const note = this.add(new Label(), { x: 38, y: 446, width: 750, size: 22, textAlign: 'center' });
    note.set({ textColor: 0xa58d70, htmlText: word('previewNote') });
  }

  protected override active(): void {
    this.showCamp();
  }

  private showCamp(): void {
    const templates = MasterManager.getInstance().getAllMasterConfigVo();
    // An id without a template is dropped by the empty array. `filter` gives a new array, so
    // sorting leaves the manager's own list in order. Higher colours come first, and equal ones go
    // by rising tid.
    this.list.dataProvider = shownRebirth()
      .previewMasterList.flatMap((tid) => templates.get(tid) ?? [])
      .filter(({ camp, color, tid }) => camp === this.tabs.page && color > ColorType.VIOLET && tid < FIRST_SCRIPTED_TID)
      .sort((a, b) => b.color - a.color || a.tid - b.tid);
  }
}
