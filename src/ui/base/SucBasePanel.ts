import { LayerManager } from '#core/app/LayerManager';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import { Timer } from '#core/lib/Timer';
import { Box } from '#engine';
import { Effect } from '../effect/Effect';
import { ColorUtil } from '../util/ColorUtil';
import { HtmlUtil } from '../util/HtmlUtil';
import { languageTexts } from '../util/languageTexts';
import { Label } from '../widgets/Label';
import { PopPanel } from './PopPanel';

const word = languageTexts({ untilClose: 412 });

const LIGHT_EFFECT = 10005;
const STARS_EFFECT = 10006;

/**
 * The base of the award and result panels, 1064 wide: a shining title over a band. It lies above the other panels
 * and is none of the panel manager's business, so `closeAll` leaves it open.
 */
export class SucBasePanel extends PopPanel {
  /** The usual countdown, in seconds. */
  static readonly TIME = 20;

  protected gBgGp: Box;
  protected gImgBg: Image;
  protected gImgTitle: Image;
  /** Takes no touches, so that a tap on the content closes the panel; buttons go on the panel itself. */
  protected gContentGp: Box;
  protected gLabSeconds: Label;

  /** The light behind the title, and the stars over it. */
  protected titleEffects: Effect[];
  private secondsLeft: number;

  constructor(skinName: string, isSubPanel = false, bgType = 1, closeType = 1, showCloseArea = true) {
    super(skinName, isSubPanel, bgType, closeType, showCloseArea);
    this.gBgMask.alpha = 1.8;
  }

  get isShowPop(): boolean {
    return this.parent !== null;
  }

  override get isPop(): boolean {
    return this.isShowPop;
  }

  /** The name of the title picture; empty for none. */
  protected get titleRes(): string {
    return '';
  }

  override open(): void {
    if (this.parent !== LayerManager.topPopLayer) this.showOn(LayerManager.topPopLayer);
  }

  override close(): void {
    this.leaveLayer();
    this.emit(PopPanel.CLOSE);
  }

  /** Counts down and then closes the panel; 0 means the usual time. */
  setTime(seconds = 0): void {
    this.secondsLeft = seconds || SucBasePanel.TIME;
    this.startTimer(Timer.SECOND, this.timeStep);
    this.timeStep();
  }

  protected override configUI(): void {
    this.titleEffects = [];
    this.gBgGp = this.add(new Box(), { touchable: false });
    this.gImgBg = this.gBgGp.add(new Image(UrlManager.getAwardShowBgUrl(), [0, 258, 0, 9]), { y: -157 });
    this.gImgTitle = this.gBgGp.add(new Image(), { centered: true, x: 532, y: -17 });
    this.gContentGp = this.add(new Box(), { touchable: false });
    this.gLabSeconds = this.add(new Label(), { x: 300, y: 320, width: 464, size: 24, textAlign: 'center' });
    this.gLabSeconds.touchable = false;
  }

  protected override active(): void {
    this.setCloseTime();
    this.playEffect();
    SoundUtil.playEffectSound('general_upgrade');
  }

  protected override deActive(): void {
    this.gLabSeconds.text = '';
    this.resetEffect();
  }

  protected playEffect(): void {
    this.resetEffect();
    const additive = (id: number) => Effect.createEffect(id).set({ blendMode: 'add' });
    this.titleEffects = [
      this.startEffect(additive(LIGHT_EFFECT), 532, 17, this.gBgGp, this.gBgGp.getChildIndex(this.gImgTitle)),
      this.startEffect(additive(STARS_EFFECT), 520, 42, this.gBgGp),
    ];
    if (this.titleRes) this.gImgTitle.loadByURL(UrlManager.getAwardShowTitleUrl(this.titleRes));
  }

  protected resetEffect(): void {
    for (const effect of this.titleEffects.splice(0)) effect.reset();
    this.gImgTitle.reset();
  }

  private timeStep(): void {
    if (this.secondsLeft > 0) {
      const seconds = HtmlUtil.color(`${this.secondsLeft--}s`, ColorUtil.RED_STR);
      this.gLabSeconds.htmlText = seconds + word('untilClose');
      return;
    }
    this.stopTimer(this.timeStep);
    this.close();
  }
}
