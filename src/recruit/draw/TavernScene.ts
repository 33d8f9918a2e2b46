import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, Stage, stage, stopTweens } from '#engine';
import { Backdrop } from '#ui/base/Backdrop';
import { BaseContainer } from '#ui/base/BaseContainer';
import { PubGround } from '../PubConst';

const { DESIGN_WIDTH: WIDTH, DESIGN_HEIGHT: HEIGHT } = Stage;
const MIDDLE = { x: WIDTH / 2, y: HEIGHT / 2 };
/** The jug and the bowls turn about their feet. */
const JUG = { anchorOffsetX: 130, anchorOffsetY: 300, above: -20, standing: 525 };
const BOWL = { anchorOffsetX: 95, anchorOffsetY: 104, y: 580, fromMiddle: 270 };

/** The stage of the ceremony: the view dives from the hall to a table, where a jug lands between two bowls. */
export class TavernScene extends BaseContainer {
  /** For the effects that belong to the room; they lie above the veil. */
  lights: Box;
  private gImgBowls: Image[];
  /** The jug's shadow on the table. */
  private gImgWineMask: Image;
  private gImgWine: Image;
  private gSpriteMask: Backdrop;
  private gImgScaleBg: Image;

  /** From the start; calls back when the jug has settled and begins to fade. */
  play(onPoured: () => void): void {
    this.stop();
    this.gImgScaleBg.set({ visible: true, scale: 1, alpha: 1 });
    this.gImgWineMask.alpha = this.gSpriteMask.alpha = 0;
    this.gImgWine.set({ y: JUG.above, alpha: 0, rotation: -10 });
    for (const bowl of this.gImgBowls) bowl.set({ rotation: 0, alpha: 1 });
    this.startTween(this.gImgScaleBg)
      .to({ scaleX: 1.5, scaleY: 1.5 }, 200)
      .to({ alpha: 0 }, 300)
      .call(() => this.pour(onPoured));
  }

  /** Ends whatever still moves, and half darkens the table for the result. */
  maskHide(): void {
    this.stop();
    this.gImgScaleBg.visible = false;
    this.startTween(this.gSpriteMask)
      .to({ alpha: 1 }, 350)
      .call(() => {
        for (const part of [this.gImgWineMask, this.gImgWine, ...this.gImgBowls]) part.alpha = 0;
      });
  }

  protected override configUI(): void {
    const aboutMiddle = { ...MIDDLE, anchorOffsetX: MIDDLE.x, anchorOffsetY: MIDDLE.y, width: WIDTH, height: HEIGHT };
    this.set({ ...aboutMiddle, inLayout: false });
    this.add(new Image(UrlManager.getPubDrawBg()), { width: WIDTH, height: HEIGHT });
    this.gImgBowls = [-1, 1].map((side) => {
      const { fromMiddle, ...foot } = BOWL;
      return this.add(new Image('pubSkin_json.bowl_png'), { ...foot, x: MIDDLE.x + side * fromMiddle });
    });
    this.gImgWineMask = this.add(new Image('pubSkin_json.wine_mask_png'), { centered: true, x: MIDDLE.x + 24, y: 522 });
    this.gImgWine = this.add(new Image('pubSkin_json.wine_png'), { x: MIDDLE.x });
    this.gImgWine.set({ anchorOffsetX: JUG.anchorOffsetX, anchorOffsetY: JUG.anchorOffsetY });
    this.gSpriteMask = this.add(new Backdrop());
    this.lights = this.add(new Box());
    this.gImgScaleBg = this.add(new Image(UrlManager.getUIBottomBg(PubGround.GENERALS)), aboutMiddle);
  }

  protected override active(): void {
    this.coverStage();
    this.listen(stage, Stage.RESIZE, this.coverStage);
  }

  private coverStage(): void {
    this.scale = Math.max(stage.width / WIDTH, stage.height / HEIGHT);
  }

  private pour(onPoured: () => void): void {
    this.gImgScaleBg.visible = false;
    this.startTween(this.gImgWineMask).to({ alpha: 1 }, 500);
    this.startTween(this.gImgWine)
      .to({ y: JUG.standing, alpha: 1 }, 300)
      .call(() => this.rattleBowls())
      .to({ rotation: 10 }, 120)
      .to({ rotation: -10 }, 120)
      .to({ rotation: 0 }, 60)
      .wait(250)
      .call(onPoured)
      .to({ alpha: 0 }, 150);
  }

  private rattleBowls(): void {
    for (const bowl of this.gImgBowls) {
      this.startTween(bowl).to({ rotation: -5 }, 50).to({ rotation: 5 }, 100).to({ rotation: 0 }, 50);
    }
  }

  private stop(): void {
    const moving = [this.gImgScaleBg, this.gImgWineMask, this.gImgWine, this.gSpriteMask, ...this.gImgBowls];
    for (const part of moving) stopTweens(part);
  }
}
