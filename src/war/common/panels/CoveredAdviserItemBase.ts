import { ChoseAdviserItem } from '#battle/shared/ChoseAdviserItem';
import { Image } from '#core/lib/Image';
import { Box, Shape } from '#engine';
import { HeadMode } from '#generals/shared/MasterHeadGrid';

/** A row of an adviser list in which one who is not free is covered, and cannot be chosen. */
export abstract class CoveredAdviserItemBase extends ChoseAdviserItem {
  private cover: Box;
  private mark: Image;

  protected override configUI(): void {
    super.configUI();
    this.cover = this.add(new Box());
    this.cover.add(new Shape().rect(0, 0, this.width, this.height, { fill: 0x000000 }), { alpha: 0.4 });
    this.mark = this.cover.add(new Image(), { x: this.width / 2, y: this.height / 2, centered: true });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.gHead.show(this.data.masterVo.id, HeadMode.OWN_KIND, false);
    this.gHead.showName(110);
    this.updateState();
  }

  /** The picture over one who is taken; empty for the free. */
  protected abstract markOf(generalId: number): string;

  protected updateState(): void {
    if (!this.data) return;
    this.mark.source = this.markOf(this.data.masterVo.id);
    this.cover.visible = this.mark.source !== '';
    this.gBtnChose.visible = !this.cover.visible;
  }
}
