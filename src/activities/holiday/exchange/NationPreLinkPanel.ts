/*
 * Lists a holiday's shortcuts in a pop-up window. The list is read from the manager whenever the
 * window becomes active, and the copy is passed on to the cells, which take their background from
 * it.
 */
import { forCopy } from '#core/lib/forCopy';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import type { ExchangeCopy } from './ExchangeRow';
import { NationalPreLinkItem } from './NationalPreLinkItem';

/** Where a holiday's tokens are to be had. */
export class NationPreLinkPanel extends PopPanel {
  declare readonly copy: ExchangeCopy;
  private list: ZorScroller<NationalPreLinkItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(745, 560);
    this.setImgTitle('preLink');
    this.setInnerBg(698, 461, 23, 75);
  }

  protected override configUI(): void {
    const { width } = NationalPreLinkItem.SIZE;
    const list = new ZorScroller(forCopy(NationalPreLinkItem, this.copy), width, 455, 0, 4);
    this.list = this.add(list, { x: 25, y: 77 });
  }

  protected override active(): void {
    this.list.dataProvider = this.copy.Manager.getInstance().getPreLinkConfigList();
  }

  /**
   * The window is kept between openings, so without this it would reappear where it was last
   * scrolled to.
   */
  protected override deActive(): void {
    this.list.scrollV = 0;
  }
}
