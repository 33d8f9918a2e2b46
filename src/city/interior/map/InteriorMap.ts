/*
 * Lays out the interior's map, fits it to the stage and moves it inside the scroller it is given.
 * The world box holds the ground, the sites over it and a menu layer on top; that last layer is
 * handed to InteriorManager, where TileMenu finds it. The scale is applied to the world alone,
 * while the map itself takes the scaled width and height. A guide request switches scrolling off
 * until the next tap or until the map is left.
 */
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, captured, GameTouch, type Scroller, type Size, Stage, stage, stopTweens } from '#engine';
import { GuideUtil } from '#guide/GuideUtil';
import { BaseContainer } from '#ui/base/BaseContainer';
import { glide } from '#ui/util/glide';
import { InteriorConst } from '../InteriorConst';
import { InteriorManager } from '../InteriorManager';
import type { BuildSiteBase } from './BuildSiteBase';
import { InteriorTile } from './InteriorTile';
import { Praetorium } from './Praetorium';
import { TileMenu } from './TileMenu';

const MAP_SIZE = { width: 2850, height: 1275 };

/** The painted ground of the interior with the headquarters, the plots and the plot menu on it. */
export class InteriorMap extends BaseContainer {
  /** The least scale; on a stage that it would not cover, the map grows. */
  static readonly SCALE = 0.64;

  /** Holds the layers, in unscaled map pixels. */
  private world: Box;
  private ground: Image;
  private sites: BuildSiteBase[];

  constructor(private readonly scroller: Scroller) {
    super();
  }

  cover({ width, height }: Size): void {
    // The largest of the three wins, so no side is left uncovered. A stage of 1136 by 640 needs
    // about 0.40 and 0.50, so 0.64 holds and the map measures 1824 by 816; one of 2400 by 1080
    // needs about 0.84 and 0.85, and the height decides.
    const scale = Math.max(InteriorMap.SCALE, width / MAP_SIZE.width, height / MAP_SIZE.height);
    this.world.scale = scale;
    this.width = Math.round(MAP_SIZE.width * scale);
    this.height = Math.round(MAP_SIZE.height * scale);
  }

  /** Brings the foot of the headquarters as near to the middle of the stage as the map's edges allow. */
  showCentre(): void {
    const { x, y } = InteriorConst.praetoriumPos;
    // Turns a point in map pixels into a scroll offset within 0 and max. At scale 0.64 and a room
    // of 1136, point 1500 gives 960 - 568 = 392, while point 500 would give -248 and is held at 0.
    const centred = (point: number, room: number, max: number) =>
      Math.min(Math.max(point * this.world.scaleX - room / 2, 0), max);
    const { maxScrollH, maxScrollV } = this.scroller;
    this.moveTo(centred(x, stage.width, maxScrollH), centred(y, stage.height, maxScrollV), true);
  }

  /** Scrolls to a position in screen pixels. */
  moveTo(x: number, y: number, immediate = false): void {
    const { scroller } = this;
    if (!immediate) {
      this.whileActive(glide(scroller, x, y)).call(this.moveComplete, this);
      return;
    }
    // Both kinds of running movement end first, or one of them could carry the map away from the
    // position set here.
    scroller.stopAnimation();
    stopTweens(scroller);
    scroller.set({ scrollH: x, scrollV: y });
    this.moveComplete();
  }

  /** A move has ended. */
  moveComplete(): void {}

  protected override configUI(): void {
    const manager = InteriorManager.getInstance();
    this.world = this.add(new Box(), { ...MAP_SIZE, inLayout: false });
    this.ground = this.world.add(new Image(), MAP_SIZE);
    const itemLayer = this.world.add(new Box());
    manager.menuLayer = this.world.add(new Box());
    this.sites = [new Praetorium(), ...manager.tiles.map((tile) => new InteriorTile(tile))];
    // Sites lower on the map are added later and so cover those behind them. The sorting makes a
    // new array and leaves the order of sites alone.
    for (const site of this.sites.toSorted((a, b) => a.y - b.y || a.x - b.x)) itemLayer.add(site);
    for (const bareGround of [this.world, this.ground]) {
      // Taps on a site bubble up to the world with another target, so only a tap on bare ground
      // closes the menu here.
      this.onTap(bareGround, ({ target }) => target === bareGround && TileMenu.close());
    }
    // Heard on the way down to the target, so a handler that stops the tap, as the bubble of a
    // plot does, cannot keep scrolling locked.
    this.addEventListener(captured(GameTouch.TAP), () => this.allowScrolling(true), this);
    this.cover(stage);
  }

  protected override active(): void {
    this.ground.loadByURL(UrlManager.getInteriorMapUrl());
    this.listen(stage, Stage.RESIZE, () => this.cover(stage));
    this.listenBus(EventName.GUIDE_TO_INTERIOR_TOUCH_TILE, ({ data }) => this.guideTo(data));
  }

  protected override deActive(): void {
    this.ground.reset();
    // A guide step left without a tap would otherwise keep the map locked at the next visit.
    this.allowScrolling(true);
    TileMenu.close();
  }

  private guideTo(id: number): void {
    const site = this.sites.find(({ vo }) => vo.id === id);
    // An unknown id returns before the lock, so the map never stays fixed with nothing to point
    // at.
    if (!site) return;
    this.allowScrolling(false);
    GuideUtil.pointAt(site.hitArea);
  }

  private allowScrolling(isAllowed: boolean): void {
    this.scroller.scrollPolicyH = this.scroller.scrollPolicyV = isAllowed ? 'auto' : 'off';
  }
}
