import { dupGuides } from '../guides/dupGuides';
import { type StarSlots, StarWinViewBase } from '../stageParts/StarWinViewBase';

const SLOTS: StarSlots = { x: 520, places: [0, 150].map((x) => ({ x, y: 0 })) };

/** The win panel of the hero dungeon, with two stars. Closing it ends the dungeon's guide. */
export class DupHeroFightResultWinView extends StarWinViewBase {
  protected override get slots(): StarSlots {
    return SLOTS;
  }

  protected override deActive(): void {
    super.deActive();
    dupGuides.hero.end();
  }
}
