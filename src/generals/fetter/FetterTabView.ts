/*
 * Lists the fetters of the chosen general and opens one of them in a panel that is created on
 * first use and then kept. `setMasterId` fills the list and offers the tutorial a row to point at.
 * While the tab is active, fetter updates, changed attributes of this general and requests to open
 * the panel are heard. Only the id is stored; the general is looked up again for each use, and
 * leaving the tab closes the panel.
 */
import { EventName } from '#core/app/EventName';
import { ColorType } from '#protocol';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { MasterFetterManager } from '../data/growth/MasterFetterManager';
import { MasterManager } from '../data/MasterManager';
import type { MasterVo } from '../data/MasterVo';
import { MasterBaseTabView } from '../shared/MasterBaseTabView';
import { FetterItem } from './FetterItem';
import { guideToFetter } from './fetterGuide';
import { fetterWord } from './fetterTexts';
import { MasterFetterPanel } from './MasterFetterPanel';

/** The fetter tab: the portrait and the general's fetters, each of which opens in a panel of its own. */
export class FetterTabView extends MasterBaseTabView {
  private masterId: number;
  private list: ZorScroller<FetterItem>;
  private emptyLabel: Label;
  private panel: MasterFetterPanel | undefined;

  override setMasterId(masterId: number): void {
    // `refresh` returns early when the general is not found. Emptying the list first keeps the
    // previous general's fetters from staying on view in that case.
    if (masterId !== this.masterId) this.list.dataProvider = [];
    this.masterId = masterId;
    this.refresh();
    guideToFetter(() => this.showRaisable());
  }

  /** The tutorial has turned to another general. */
  setMasterTid(masterId: number): void {
    this.panel?.close();
    this.setMasterId(masterId);
  }

  protected override configUI(): void {
    super.configUI();
    this.masterId = 0;
    this.add(stretched('well'), { x: 322, y: 32, width: 536, height: 587 });
    this.list = this.add(new ZorScroller(FetterItem, 512, 563, 0, 8), { x: 334, y: 44 });
    this.list.setClickItemCall(this, this.openFetter);
    this.emptyLabel = this.add(new Label(fetterWord('none')), { x: 334, y: 300, width: 512, textAlign: 'center' });
    this.emptyLabel.set({ size: 24, textColor: 0xa58d70, visible: false });
  }

  protected override active(): void {
    this.listen(MasterManager.getInstance(), MasterManager.UPDATE_FETTER, this.refresh);
    this.listenBus(EventName.UPDATE_MASTER_ATTR, ({ data }) => {
      if (data.masterId === this.masterId) this.refresh();
    });
    this.listenBus(EventName.OPEN_MASTER_FETTER_PANEL, () => {
      // The fetter that the player looked at last, else the one most worth it.
      const last = this.list.itemIndex;
      // `findRaisable` gives -1 when nothing can be raised; `Math.max` turns that into the first
      // row.
      this.openFetter(last >= 0 ? last : Math.max(this.findRaisable(), 0));
    });
  }

  protected override deActive(): void {
    this.panel?.close();
  }

  private get general(): MasterVo | undefined {
    return MasterManager.getInstance().getMasterVoById(this.masterId);
  }

  private refresh(): void {
    const { general } = this;
    if (!general) return;
    // Strictly above violet: a violet general's fetters get no dot even when they can be raised.
    const mayHaveDot = general.color > ColorType.VIOLET;
    const entries = general.fetterList.flatMap((fetter) => {
      const row = MasterFetterManager.getInstance().getFetterConfigVo(fetter.id);
      // A fetter without a config row is left out, as the renderer reads the row unconditionally.
      // The label for an empty list goes by what remains.
      return row ? { fetter, row, mayHaveDot } : [];
    });
    this.showBody(general);
    this.list.replaceAllDataProvider(entries);
    this.emptyLabel.visible = entries.length === 0;
  }

  private findRaisable(): number {
    const fetters = MasterFetterManager.getInstance();
    return this.list.items.findIndex(({ fetter }) => fetters.getIsCanUp(fetter.id, fetter.level));
  }

  /**
   * The row is scrolled into view before its renderer is fetched. With nothing to raise the result
   * is undefined, which tells the guide that it has no target.
   */
  private showRaisable(): FetterItem | undefined {
    const index = this.findRaisable();
    if (index < 0) return undefined;
    this.list.scrollToIndex(index);
    return this.list.getItemByIndex(index);
  }

  private openFetter(index: number): void {
    // The index may point past the list, for instance 0 when it is empty; the entry is then
    // undefined and no panel opens.
    const [general, entry] = [this.general, this.list.items.at(index)];
    if (!general || !entry) return;
    this.panel ??= new MasterFetterPanel();
    this.panel.setData(general, entry.fetter);
    this.panel.open();
  }
}
