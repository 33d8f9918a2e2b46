/*
 * Draws the window that the pages of a ranked activity share, with tabs, title and page classes
 * taken from `copy`. `drawFrame` creates the picture that `setPage` later fills, so the frame must
 * be drawn before a page is set.
 */
import { Image } from '#core/lib/Image';
import { stretched } from '#ui/widgets/stretched';
import type { TabData } from '#ui/widgets/TabData';
import { HubPanelBase } from '../HubPanelBase';
import type { RankedActBaseManager } from './RankedActBaseManager';
import type { RankedTopCopy } from './RankedRow';
import { word } from './rankedTexts';

/**
 * NaN on a side leaves the picture its natural length there.
 */
const NATURAL = { width: Number.NaN, height: Number.NaN };

/** The window of a ranked activity. */
export class RankedActPanel extends HubPanelBase {
  declare readonly copy: RankedTopCopy;
  private ground: Image;

  constructor() {
    super({ width: 1187, height: 722, pages: { x: 0, y: 88 } });
  }

  protected get flags(): RankedActBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected get tabDatas(): TabData[] {
    // Asked at each reading of the tabs, so a ranking that has closed loses its tab the next time
    // they are built.
    const isRanking = this.copy.Rank.getInstance().isOpen;
    const shown = this.copy.tabs.filter(({ needsRank }) => isRanking || !needsRank);
    return shown.map(({ page, title }) => this.tab(page, word(title)));
  }

  override setPage(page: number, param: unknown = null): void {
    super.setPage(page, param);
    const picture = this.copy.tabs.find((tab) => tab.page === page)?.picture;
    // `NATURAL` comes first to clear the size of the previous page: a picture with only a width of
    // 900 gets that width and a height of NaN.
    this.ground.set({ ...NATURAL, ...picture?.size, source: picture?.url(page) ?? '' });
  }

  protected initClasss(): void {
    this.gClass = this.copy.pages;
  }

  protected override getTitleIndex(): string {
    return this.copy.title;
  }

  protected override drawFrame(): void {
    this.add(stretched('hollow'), { x: 23, y: 77, width: 1141, height: 621 });
    this.add(new Image('bgSkin_json.bg_1_png', [8, 8, 1, 1]), { x: 261, y: 80, width: 900, height: 615 });
    this.ground = this.add(new Image(), { x: 266, y: 86 });
  }
}
