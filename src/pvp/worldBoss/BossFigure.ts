import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import type { HarmRankPlayerVo } from './HarmRankPlayerVo';

const BODY = { width: 308, height: 480 };
const HIT = { rise: 110, ms: 1600, gapMs: 250 };
/** However many hits come at once, they have all begun by then. */
const LONGEST_DELAY_MS = 2500;
/** Where hits start, one after the other, so that they do not cover each other. */
const HIT_STARTS = [
  { x: -70, y: 300 },
  { x: 60, y: 250 },
  { x: -10, y: 350 },
];

/** The boss's portrait, off which the hits of other players float. */
export class BossFigure extends BaseContainer {
  private body: Image;
  private hits: Box;
  private shownHits: number;

  show({ pic }: MasterConfigVo): void {
    this.body.loadByURL(UrlManager.getMasterBodyUrl(pic));
  }

  /** Leaves the frame empty. */
  clear(): void {
    this.body.reset();
    this.hits.removeChildren();
  }

  showHits(list: readonly HarmRankPlayerVo[]): void {
    const gapMs = Math.min(HIT.gapMs, LONGEST_DELAY_MS / list.length);
    for (const [index, hit] of list.entries()) this.floatHit(hit, index * gapMs);
  }

  protected override configUI(): void {
    this.shownHits = 0;
    this.set({ ...BODY, touchable: false });
    this.add(new Image('worldBossSkin_json.frame_png'), { x: -4, y: -4 });
    this.body = this.add(new Image(), BODY);
    this.hits = this.add(new Box());
  }

  protected override deActive(): void {
    this.hits.removeChildren();
  }

  private floatHit({ name, attackValue }: HarmRankPlayerVo, delay: number): void {
    const { x, y } = HIT_STARTS[this.shownHits++ % HIT_STARTS.length];
    const line = this.hits.add(new Label(`${name} -${attackValue}`), {
      x,
      y,
      width: BODY.width,
      size: 24,
      textAlign: 'center',
      textColor: ColorUtil.RED_NUM,
      alpha: 0,
    });
    line.set(Label.OUTLINED);
    this.startTween(line)
      .wait(delay)
      .set({ alpha: 1 })
      .to({ y: y - HIT.rise }, HIT.ms)
      .to({ alpha: 0 }, 300)
      .call(() => line.removeFromParent());
  }
}
