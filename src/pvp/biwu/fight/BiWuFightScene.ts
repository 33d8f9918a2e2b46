import { Scroller, Stage, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { BiWuFightMap } from './BiWuFightMap';

/** The scene of a contest fight, in place of the map's. */
export class BiWuFightScene extends BaseContainer {
  private scroller: Scroller;
  private map: BiWuFightMap;

  /** Shows the record as it is now. */
  reload(): void {
    this.map.reload();
  }

  protected override configUI(): void {
    this.scroller = this.add(new Scroller(), { throwSpeed: 0.5, bounces: false });
    this.map = this.scroller.content.add(new BiWuFightMap());
  }

  protected override active(): void {
    this.listen(stage, Stage.RESIZE, this.fitStage);
    this.fitStage();
  }

  private fitStage(): void {
    const { width, height } = stage;
    for (const box of [this, this.scroller, this.map]) box.set({ width, height });
  }
}
