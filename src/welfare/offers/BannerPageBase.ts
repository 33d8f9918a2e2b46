import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { PopTabView } from '#ui/base/PopTabView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ClaimRow } from '../shared/ClaimRow';

const WIDTH = 892;
const BANNER_HEIGHT = 170;
const LIST_HEIGHT = 404;

/** The base of a page of 892 x 580 with a banner over a list of things to claim. */
export abstract class BannerPageBase extends PopTabView {
  /** The band in the banner, for one line of text. */
  protected band: Box;
  protected list: ZorScroller<ClaimRow>;

  protected abstract get bannerUrl(): string;

  protected get rowClass(): typeof ClaimRow {
    return ClaimRow;
  }

  protected override configUI(): void {
    this.add(new Image(this.bannerUrl), { width: WIDTH, height: BANNER_HEIGHT });
    this.band = this.add(new Box(), { x: 354, y: 120, width: 500, height: 36 });
    const list = new ZorScroller(this.rowClass, ClaimRow.WIDTH, LIST_HEIGHT, 0, 4);
    this.list = this.add(list, { x: (WIDTH - ClaimRow.WIDTH) / 2, y: BANNER_HEIGHT + 6 });
  }
}
