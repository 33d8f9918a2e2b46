import { type Box, Picture, Scroller, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { InteriorMap } from './InteriorMap';
import { InteriorUI } from './InteriorUI';

/** The interior as a scene: its map in a scroller, and its own strip of the HUD fixed over that. */
export class InteriorScene extends BaseContainer {
  private scroller: Scroller;
  private map: InteriorMap;

  protected override configUI(): void {
    const whole = { percentWidth: 100, percentHeight: 100 };
    this.set(whole);
    this.scroller = this.add(new Scroller(), { ...whole, bounces: false });
    this.map = this.scroller.content.add(new InteriorMap(this.scroller));
    this.add(new InteriorUI());
  }

  protected override active(): void {
    this.map.cover(stage);
    this.map.showCentre();
    reloadMissing(this);
  }
}

/** The scene is kept, so a sheet that failed at one visit would else leave it bare for good. */
function reloadMissing(box: Box): void {
  if (box instanceof Picture && box.source && !box.bitmap) box.set({ source: box.source });
  for (const child of box.children) reloadMissing(child);
}
