import type { PropsVo } from '#items/PropsVo';
import { TravelAwardGrid } from '#items/shared/TravelAwardGrid';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { SimpleButton } from '#ui/widgets/SimpleButton';

const PER_ROW = 5;

/** The base of a window that previews what has been gathered, above the button that collects it. */
export abstract class AwardPreviewBase extends PopPanel {
  protected collectButton: SimpleButton;
  private list: ZorScroller<TravelAwardGrid>;
  private hasList: boolean;

  constructor(titlePicture: string) {
    super('', true, 2, 1);
    this.setSize(746, 593);
    this.setImgTitle(titlePicture);
    this.setInnerBg(698, 489);
  }

  protected abstract get collectPicture(): string;

  protected abstract collect(): void;

  protected override configUI(): void {
    this.list = this.add(new ZorScroller(TravelAwardGrid, 668, 386), { x: 41, y: 86, scrollPolicyH: 'off' });
    this.list.setOrientation('rows', PER_ROW);
    this.collectButton = this.add(new SimpleButton(this.collectPicture), { horizontalCenter: 0, y: 488 });
    this.onTap(this.collectButton, this.collect);
  }

  protected override active(): void {
    this.hasList = false;
  }

  /** The first list after an opening starts at its top; later ones stay where the player has scrolled to. */
  protected drawAwards(items: readonly PropsVo[]): void {
    this.list.stopAnimation();
    if (this.hasList) this.list.replaceAllDataProvider(items);
    else this.list.dataProvider = items;
    this.hasList = true;
  }
}
