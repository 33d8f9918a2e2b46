/*
 * Films a casting unit live from the field and shows it in a frame with the skill's name. `show`
 * starts a timer that moves the filmed rectangle along with the unit, and a timeout that leads
 * through `fadeOut` to `close`. Closing merely takes the view off its parent; `deActive` then
 * stops the timers and lets the unit go. The same instance can be shown again and again.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { type Box, LivePicture, Rect } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { FightRenderTimer } from '../../control/FightRenderTimer';
import { FightTimeOut } from '../../control/FightTimeOut';
import { FightTween } from '../../effects/FightTween';
import { SceneManager } from '../../SceneManager';
import { MasterLivething } from '../../shared/MasterLivething';
import type { Livething } from '../Livething';

const SHOW_MS = 3000;
const FADE_MS = 300;
/** The unit's feet are this far above the lower edge of what is filmed. */
const GROUND = 30;
const STRIP = { x: 7, width: 276, height: 54 };

/** A framed close-up of a unit that casts a skill, with the skill's name. It closes by itself. */
export class LittleScene extends BaseContainer {
  static readonly WIDTH = 300;
  static readonly HEIGHT = 136;
  static readonly VIEW_SCALE = 0.5;

  private picture: LivePicture;
  private skillName: Image;
  private unit: Livething | undefined;
  private timeOut: number | undefined;

  /** `field` is the box in whose pixels the units stand. */
  constructor(field: Box) {
    super();
    // Index 1 puts the picture over the frame and under the name strip, both of which `configUI`
    // adds.
    this.picture = this.addChildAt(new LivePicture(field, { scale: LittleScene.VIEW_SCALE }), 1);
  }

  show(unit: Livething, skillId: number): void {
    // Without this, the timeout or fade of a close-up still on screen would close the new one too
    // early. A finished fade also leaves alpha at 0, hence the reset below.
    this.stop();
    this.alpha = 1;
    this.unit = unit;
    this.skillName.source = UrlManager.getSkillBigName(skillId);
    this.film();
    FightRenderTimer.add(1, 0, this, this.film);
    this.timeOut = FightTimeOut.setTimeout(this.fadeOut, this, SHOW_MS);
  }

  fadeOut(): void {
    FightTween.get<LittleScene>(this).to({ alpha: 0 }, FADE_MS).call(this.close, this);
  }

  close(): void {
    this.removeFromParent();
  }

  protected override configUI(): void {
    const { WIDTH, HEIGHT } = LittleScene;
    this.touchable = false;
    const frame = new Image('bgSkin_json.bg_panel_2_png', [30, 30, 10, 10]);
    this.add(frame, { x: -20, y: -19, width: WIDTH + 40, height: HEIGHT + 38 });
    this.add(new Image('fightUI_json.skill_name_bg_png'), STRIP);
    this.skillName = this.add(new Image(), {
      x: STRIP.x + STRIP.width / 2,
      y: STRIP.height / 2,
      scale: 0.9,
      centered: true,
    });
  }

  protected override deActive(): void {
    this.stop();
    this.unit = undefined;
  }

  private stop(): void {
    if (this.timeOut) FightTimeOut.clearTimeout(this.timeOut);
    this.timeOut = undefined;
    FightTween.removeTweens(this);
    FightRenderTimer.remove(this, this.film);
  }

  private film(): void {
    if (!this.unit) return;
    const { WIDTH, HEIGHT, VIEW_SCALE } = LittleScene;
    const [width, height] = [WIDTH, HEIGHT].map((side) => Math.floor(side / VIEW_SCALE));
    const { x, y, vo } = this.unit;
    const middle = x + (vo.isAttacker ? -MasterLivething.BODY_TX : MasterLivething.BODY_TX);
    // At scale 0.5 the view of 300 by 136 covers 600 by 272 field pixels. For a unit at y 400 the
    // top is 400 - 272 + 30 = 158 and the bottom 430, 30 below the feet.
    this.picture.rect = new Rect(middle - width / 2, y - height + GROUND, width, height);
    this.picture.paused = SceneManager.getInstance().rate === 0;
  }
}
