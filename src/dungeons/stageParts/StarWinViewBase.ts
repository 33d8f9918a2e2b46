/*
 * Shows a won fight with its generals and awards and then lands the earned stars one after
 * another. show stores the star count from the message, and startResultTween works through it,
 * calling itself as each star lands. The list of stars doubles as the counter of that sequence, so
 * clean has to empty it before the panel plays again. The panel may close only once the sequence
 * has run out.
 */
import { FightWinBasePanel } from '#battle/shared/FightWinBasePanel';
import { placeInRow } from '#battle/shared/generalRow';
import type { IFightResult } from '#battle/shared/IFightResult';
import { Image } from '#core/lib/Image';
import { Pool } from '#core/lib/Pool';
import { Box, type Point, Scroller, stopTweens } from '#engine';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { PropsVo } from '#items/PropsVo';
import type { M_BATTLE_CALC } from '#protocol';

/** Where a dungeon's stars lie. */
export interface StarSlots {
  /** Of their group. */
  x: number;
  /**
   * From left to right in landing order: the star at index n flies to place n, and each place
   * shows an empty star from the start.
   */
  places: readonly Point[];
}

const HEADS = { x: 220, y: 285, width: 818, height: 168 };
const FLIGHT = { from: { x: -500, y: -600, scale: 20 }, ms: 300 };
/** A star lands this far right of its slot and below it. */
const LANDING_SHIFT = 4;

/** The win panel of a dungeon that gives stars: they fly in one by one, over the generals and the awards. */
export abstract class StarWinViewBase extends FightWinBasePanel implements IFightResult {
  private starsEarned: number;
  private heads: MasterHeadGrid[];
  private headGroup: Box;
  private stars: Image[];
  private spareStars: Pool<Image>;
  private starGroup: Box;

  protected abstract get slots(): StarSlots;

  override show(message: M_BATTLE_CALC): void {
    super.show(message);
    this.gCityType = message.cityType.value;
    this.gCityId = message.cityId;
    // The first argument is the number of stars; a message without arguments counts as none.
    this.starsEarned = message.args.at(0) ?? 0;
    this.setHeads(message.generalList);
    this.setAwardList(PropsVo.fromAwards(message.award));
  }

  protected override configUI(): void {
    super.configUI();
    this.starsEarned = 0;
    this.heads = [];
    this.stars = [];
    this.spareStars = new Pool(() => new Image('iconSkin_json.icon_star_5_png'));
    this.gLine1.y = 263;
    this.addAwardBar();
    const scroller = this.gContentGp.add(new Scroller(), { ...HEADS, scrollPolicyH: 'off', touchable: false });
    this.headGroup = scroller.content;
    this.starGroup = this.gContentGp.add(new Box(), { x: this.slots.x, y: 195, touchable: false });
    for (const place of this.slots.places) this.starGroup.add(new Image('iconSkin_json.icon_star_6_png'), place);
  }

  /**
   * Each call launches one star, and its landing makes the next call. With 3 stars earned the
   * flights take 3 × 300 = 900 ms, and the fourth call opens the panel for closing.
   */
  protected override startResultTween(): void {
    const place = this.slots.places.at(this.stars.length);
    // Ends at whichever runs out first, the slots or the earned stars, so a count above the number
    // of slots does no harm.
    if (!place || this.stars.length >= this.starsEarned) {
      this.gCanClose = true;
      return;
    }
    const star = this.starGroup.add(this.spareStars.take(), FLIGHT.from);
    this.stars.push(star);
    this.startTween(star)
      .to({ x: place.x + LANDING_SHIFT, y: place.y + LANDING_SHIFT, scale: 1 }, FLIGHT.ms)
      .call(() => this.startResultTween());
  }

  protected override clean(): void {
    super.clean();
    for (const head of this.heads.splice(0)) head.dispose();
    for (const star of this.stars.splice(0)) {
      // The tween has to stop before the star goes back to the pool. Otherwise it would go on
      // moving a star that may be in use again, and its callback would launch another one.
      stopTweens(star);
      star.removeFromParent();
      this.spareStars.release(star);
    }
  }

  private setHeads(generalIds: readonly number[]): void {
    this.heads = generalIds.map((id, index) => {
      const x = placeInRow(index, generalIds.length);
      const head = this.headGroup.add(MasterHeadGrid.getMasterHeadGrid(), { x, y: 25 });
      head.show(id, HeadMode.OWN_LEVEL, false);
      head.showName(-25);
      return head;
    });
  }
}
