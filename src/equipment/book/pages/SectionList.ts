/*
 * Stacks the sections of a page in a scroller and keeps them for reuse. `fill` attaches as many as
 * there are qualities with templates and gives them their data, but does not place them. Places
 * are set by `playEntry` alone, which runs at once if the list is on the stage and otherwise after
 * the next showing.
 */
import { Image } from '#core/lib/Image';
import { type Box, Scroller, type Size, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { BookConst } from '../BookConst';
import type { BookSectionBase } from '../sections/BookSectionBase';

const GAP = 25;
const SHADE_HEIGHT = 34;
const [STAGGER_MS, ENTRY_MS] = [30, 300];

export interface SectionListLook extends Size {
  /** The place of the first section. */
  first: { x: number; y: number };
  /** From where the sections rise. */
  entryY: number;
}

/** The scrolling sections of a book page, one for each quality that has templates. They rise into their places. */
export class SectionList<Template extends { tid: number }> extends BaseContainer {
  private scroller: Scroller;
  /** Those made so far; the first ones are in use. */
  private made: BookSectionBase<Template>[];

  constructor(
    private readonly Section: new () => BookSectionBase<Template>,
    private readonly look: SectionListLook,
  ) {
    super();
    this.set<Box>({ width: look.width, height: look.height });
  }

  /**
   * Having a parent is what marks a section as in use. The getter returns a new array, so `fill`
   * can detach sections while it loops over them.
   */
  private get sections(): BookSectionBase<Template>[] {
    return this.made.filter((section) => section.parent);
  }

  fill(templatesOf: (color: number) => readonly Template[]): void {
    this.toTop();
    for (const section of this.sections) section.removeFromParent();
    const bands = BookConst.COLORS.map((color) => ({ color, templates: templatesOf(color) }));
    // Empty qualities are dropped before the numbering, so `made` has no holes: if only the second
    // and fourth colours have templates, they use sections 0 and 1. A section may thus change its
    // colour between fills.
    for (const [index, { color, templates }] of bands.filter((band) => band.templates.length > 0).entries()) {
      this.made[index] ??= new this.Section();
      this.scroller.content.addChild(this.made[index]).setData(color, templates);
    }
    if (this.onStage) this.playEntry();
  }

  updateActive(): void {
    for (const section of this.sections) section.updateActive();
  }

  /**
   * `BookItemPageBase` fills the list straight after constructing it, so the scroller and `made`
   * have to exist by then.
   */
  protected override configUI(): void {
    this.made = [];
    this.scroller = this.add(new Scroller(), { percentWidth: 100, percentHeight: 100, scrollPolicyH: 'off' });
    const shade = { percentWidth: 100, height: SHADE_HEIGHT, bottom: 0, touchable: false };
    this.add(new Image('bgSkin_json.bg_shade_png'), shade);
  }

  /**
   * Hides the sections until the timer starts the entry; otherwise they would first appear where
   * they last stood.
   */
  protected override active(): void {
    for (const section of this.sections) section.alpha = 0;
    this.startFrameTimer(1, this.playEntry, 1);
  }

  protected override deActive(): void {
    this.toTop();
  }

  private toTop(): void {
    // A scroll still in motion would carry the content away from the top again.
    this.scroller.stopAnimation();
    this.scroller.scrollV = 0;
  }

  private playEntry(): void {
    const { first, entryY } = this.look;
    let y = first.y;
    for (const [index, section] of this.sections.entries()) {
      // A new tween does not end an older one on the same target, and both would then write `y`
      // and `alpha`.
      stopTweens(section);
      // Each section starts 30 ms after the one above it, so the third waits 60 ms and arrives at
      // 360 ms. With the first at 10 and 217 high, the second goes to 10 + 217 + 25 = 252.
      this.startTween<Box>(section.set<Box>({ x: first.x, y: entryY, alpha: 0 }))
        .wait(STAGGER_MS * index)
        .to({ y, alpha: 1 }, ENTRY_MS);
      y += section.height + GAP;
    }
  }
}
