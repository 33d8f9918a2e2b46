import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Image } from '#core/lib/Image';
import { Box, Ease, type Size, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { InteriorConst } from '../InteriorConst';
import { standingImage } from '../standingImage';
import { TileVo } from '../TileVo';
import { type PlacedEffect, SiteEffects } from './SiteEffects';
import { SitePlate } from './SitePlate';
import { TimePlate } from './TimePlate';

/** Where the parts of a site stand, seen from its foot point. */
export interface SiteLook {
  hitSize: Size;
  /** How far the middle of the picture, and of the scaffold, lies to the right. */
  pictureX: number;
  scaffoldX: number;
  scaffoldSource: string;
  labelsY: number;
  /** Inside the label group; the time plate stands 40 above. */
  nameY: number;
  freeButtonY: number;
  /** While a construction runs: behind the scaffold, and before it. */
  dust: readonly PlacedEffect[];
  workers: readonly PlacedEffect[];
}

const FREE_BUTTON = { width: 124, height: 60 };
/** The hops by which the free button calls for attention. */
const HOPS = [
  { scale: 1.15, ms: 200 },
  { scale: 1.1, ms: 150 },
  { scale: 1.05, ms: 100 },
];

/** What a plot and the headquarters share: picture, name, and all that shows a running construction. */
export abstract class BuildSiteBase extends BaseContainer {
  readonly hitArea: Box;
  protected readonly picture: Image;
  protected readonly namePlate: SitePlate;
  /** For the effects that announce a change. */
  protected readonly changeEffects: SiteEffects;
  private readonly dust: SiteEffects;
  private readonly scaffold: Image;
  private readonly workers: SiteEffects;
  private readonly timePlate: TimePlate;
  private readonly freeButton: SimpleButton;

  constructor(
    readonly vo: TileVo,
    private readonly look: SiteLook,
  ) {
    super();
    const { hitSize, nameY } = look;
    this.move(vo.x, vo.y);
    this.touchEnabled = false;
    this.hitArea = this.add(new Box(), { ...hitSize, x: -hitSize.width / 2, y: -hitSize.height });
    this.picture = this.add(standingImage(), { x: look.pictureX });
    this.dust = this.add(new SiteEffects());
    this.scaffold = this.add(standingImage(), { x: look.scaffoldX });
    this.workers = this.add(new SiteEffects());
    const labels = this.add(new Box(), { y: look.labelsY, scale: 1.5, touchable: false });
    this.namePlate = labels.add(new SitePlate(ColorUtil.WHITE_NUM), { x: -100, y: nameY });
    this.timePlate = labels.add(new TimePlate(), { x: -100, y: nameY - 40 });
    const [anchorOffsetX, anchorOffsetY] = [FREE_BUTTON.width / 2, FREE_BUTTON.height / 2];
    this.freeButton = this.add(new SimpleButton('interior_json.btn4_png'), { ...FREE_BUTTON, visible: false });
    this.freeButton.set({ anchorOffsetX, anchorOffsetY, y: look.freeButtonY + anchorOffsetY });
    this.changeEffects = this.add(new SiteEffects());
    this.onTap(this.hitArea, this.onSiteTap);
    this.onTap(this.freeButton, () => GameDispatcher.getInstance().emit(EventName.SPEED_INTERIOR_BUILDING, vo.id));
  }

  protected abstract onSiteTap(): void;

  /** What announces that a construction has begun or ended; nothing for the first data. */
  protected abstract effectsOfTimeChange(): readonly PlacedEffect[];

  protected override active(): void {
    this.listen(this.vo, TileVo.FINISH_TIME_CHANGE, () => {
      this.changeEffects.play(this.effectsOfTimeChange());
      this.updateFinishTime();
    });
    this.updateFinishTime();
  }

  protected override deActive(): void {
    this.showFreeButton(false);
  }

  private updateFinishTime(): void {
    const isRunning = this.vo.finishTime > 0;
    this.timePlate.visible = isRunning;
    this.scaffold.source = isRunning ? this.look.scaffoldSource : '';
    this.dust.clear();
    this.workers.clear();
    if (!isRunning) {
      this.stopTimer(this.updateTime);
      this.showFreeButton(false);
      return;
    }
    this.updateTime();
    this.startTimer(1, this.updateTime);
    this.dust.playStaggered(this.look.dust);
    this.workers.playStaggered(this.look.workers);
  }

  private updateTime(): void {
    const left = this.vo.oddBuildTime;
    this.showFreeButton(left <= InteriorConst.freeSpeedTime);
    this.timePlate.setTime(left, this.vo.nextLevel?.time ?? 0);
  }

  private showFreeButton(visible: boolean): void {
    if (visible === this.freeButton.visible) return;
    stopTweens(this.freeButton);
    this.freeButton.set({ visible, scale: 1 });
    if (!visible) return;
    const loop = this.startTween(this.freeButton, { loop: true }).wait(3000);
    for (const { scale, ms } of HOPS) loop.to({ scale }, ms, Ease.bounceOut).to({ scale: 1 }, ms);
  }
}
