import type { Controller } from '#core/app/Controller';
import { Image } from '#core/lib/Image';
import type { Box } from '#engine';
import type { TabData } from '#ui/widgets/TabData';
import type { HubManagerBase } from './HubManagerBase';
import { HubPanelBase } from './HubPanelBase';

/** What an activity hub consists of. Its tabs go by their kinds, which count from 1 in the order of the tabs. */
export interface HubRow {
  Manager: { getInstance(): HubManagerBase };
  /** The tab to show when none is asked for. */
  firstTab: number;
  /** Those of the tabs, which the hub starts. */
  controllers: readonly { getInstance(): Controller }[];
  /** They start at (0, 88) of the window; a `HubPageBase` lies beside the tabs. */
  pages: Readonly<Partial<Record<number, new () => Box>>>;
  /** The window's title picture, 191 wide. */
  title: string;
  /** The picture behind a page. */
  headerUrl(tab: number): string;
  /** The tabs whose picture fills the whole page, not only its top. */
  fullHeaders?: readonly number[];
}

const FULL_HEADER = { width: 882, height: 579 };
const NATURAL = { width: Number.NaN, height: Number.NaN };

/** The window of an activity hub: a tab for each part that runs, and its page over a header picture. */
export class ActivityHubPanel extends HubPanelBase {
  declare readonly copy: HubRow;
  private header: Image;

  constructor() {
    super({ width: 1187, height: 700, pages: { x: 0, y: 88 } });
  }

  protected get flags(): HubManagerBase {
    return this.copy.Manager.getInstance();
  }

  protected override get titleSource(): string {
    return this.copy.title;
  }

  protected get tabDatas(): TabData[] {
    const { tabs } = this.flags;
    const kinds = Object.keys(this.copy.pages).map(Number);
    return kinds.filter((kind) => tabs.checkIsOpen(kind)).map((kind) => this.tab(kind, tabs.getTabName(kind)));
  }

  override setPage(kind: number, param: unknown = null): void {
    super.setPage(kind, param);
    this.header.source = this.copy.headerUrl(kind);
    this.header.set(this.copy.fullHeaders?.includes(kind) ? FULL_HEADER : NATURAL);
  }

  protected override drawFrame(): void {
    super.drawFrame();
    this.header = this.add(new Image(), { x: 270, y: 88 });
  }

  protected initClasss(): void {
    this.gClass = this.copy.pages;
  }
}
