/*
 * Draws a stage as a marker on the map and reports taps on it. setData fills the marker from the
 * stage and the manager's star records, then derives its state, whose setter switches the lock,
 * the fight mark and the grey head. The marker doesn't decide what a tap means: it emits an event,
 * and its owner reads state and sets isChosen.
 */
import { Image } from '#core/lib/Image';
import { eventType } from '#engine';
import { MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SMALL_STAR, UNLIT_STAR } from '../stageParts/looks';
import { PooledRow } from '../stageParts/PooledRow';
import type { DupHeroBaseVo } from './DupHeroBaseVo';
import { DupHeroManager } from './DupHeroManager';

export const MarkerState = { LOCKED: 0, PASSED: 1, CURRENT: 2 } as const;
export type MarkerState = (typeof MarkerState)[keyof typeof MarkerState];

const SIZE = 120;
const STAR_STEP = 28;

/** One stage on the hero dungeon's map: its first defender, its name and its stars. */
export class DupHeroLevelItem extends BaseContainer {
  static readonly EVENT_TAP_HANDLER = eventType('EVENT_TAP_HANDLER');

  stage: DupHeroBaseVo;
  private markerState: MarkerState;
  private halo: Image;
  private head: MasterHeadGrid;
  private stars: PooledRow<Image>;
  private nameLabel: Label;
  private lock: Image;
  private fightMark: Image;

  get state(): MarkerState {
    return this.markerState;
  }

  /**
   * The owner may also set this after setData to override the derived state. All visible signs of
   * the state are switched here, so they can't disagree.
   */
  set state(state: MarkerState) {
    this.markerState = state;
    this.lock.visible = state === MarkerState.LOCKED;
    this.fightMark.visible = state === MarkerState.CURRENT;
    ColorUtil.setGray(this.head, state === MarkerState.LOCKED);
  }

  set isChosen(isChosen: boolean) {
    this.halo.visible = isChosen;
  }

  setData(stage: DupHeroBaseVo): void {
    const manager = DupHeroManager.getInstance();
    const earned = manager.getStarsOf(stage.id);
    this.stage = stage;
    // A stage without defenders passes 0 as the head's id.
    this.head.show(stage.dup_guard.at(0) ?? 0, undefined, false);
    this.nameLabel.text = stage.name;
    // Centres the row of stars over the marker: three stars take 84 of 120, so the row starts at x
    // 18.
    this.stars.x = (SIZE - STAR_STEP * stage.star_limit.length) / 2;
    this.stars.fill(stage.star_limit, (star, _, index) =>
      star.set({ source: index < earned ? SMALL_STAR : UNLIT_STAR }),
    );
    // The star record is checked first, so a stage that has one counts as passed even if the
    // manager also names it as the next to fight.
    if (manager.getStarInfoByDupId(stage.id)) this.state = MarkerState.PASSED;
    else this.state = manager.getDupIdIsShow(stage.id) ? MarkerState.CURRENT : MarkerState.LOCKED;
  }

  /** Takes it off the map. */
  reset(): void {
    // The head is reset while the marker is still on the map, then the marker is detached.
    this.head.reset();
    this.removeFromParent();
  }

  protected override configUI(): void {
    // With touchChildren off, a touch on any part counts as a touch on the marker itself, which is
    // what the tap handler below listens to.
    this.set({ width: SIZE, height: SIZE, touchChildren: false });
    this.halo = this.add(new Image('dupSkin_json.select_kuang_png'), { x: -17, y: -27, visible: false });
    this.head = this.add(new MasterHeadGrid(), { x: 16, y: 6, scale: 0.8 });
    this.stars = this.add(
      new PooledRow(() => new Image().set({ width: STAR_STEP, height: STAR_STEP }), { x: STAR_STEP }),
      { y: -18 },
    );
    this.add(new Image('dupSkin_json.lvl_bg_png'), { y: 94, width: SIZE, height: 26 });
    this.nameLabel = this.add(new Label(), { y: 97, width: SIZE, size: 20, textAlign: 'center' });
    this.lock = this.add(new Image('dupHeroSkin_json.dupHero_9_png'), { horizontalCenter: 0, y: 32 });
    this.fightMark = this.add(new Image('dupHeroSkin_json.fightMark_png'), { x: 86, y: 0 });
    this.onTap(this, () => this.emit(DupHeroLevelItem.EVENT_TAP_HANDLER));
  }
}
