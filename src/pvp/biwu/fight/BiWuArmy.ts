/*
 * Puts one army of the contest on the field as a figure with a bar, both made from its
 * `BiWuFightArmyVo`. The fade, the walk and the strike are called from outside, whereas a change
 * of hit points arrives as an event of the vo and redraws the bar. A death takes two steps: the
 * figure goes into its fall, and when it reports the end of that, the army fades out and emits
 * `DEAD`.
 */
import { LivethingVo } from '#battle/field/LivethingVo';
import { MasterLivething } from '#battle/shared/MasterLivething';
import { PoseState } from '#battle/shared/PoseState';
import { Image } from '#core/lib/Image';
import { eventType } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import { BiWuFightArmyVo } from './BiWuFightArmyVo';

const FADE_MS = 300;
const SCALE = 0.9;
/**
 * The x is minus half the width, which centres the bar over the origin.
 */
const BAR = { x: -42, y: -118, width: 84, height: 12 };
/**
 * The number climbs from y -130 to -176 in 700 milliseconds.
 */
const HURT = { y: -130, rise: 46, ms: 700 };

/** The general of an army as he walks, strikes and falls, with a bar of his hit points. Its origin is the ground. */
export class BiWuArmy extends BaseContainer {
  /** He has set out or arrived. */
  static readonly MOVE_CHANGE = eventType('MOVE_CHANGE');
  /** He has fallen, and is gone. */
  static readonly DEAD = eventType('DEAD');

  isMoving: boolean;
  private readonly figure: MasterLivething;
  private readonly bar: UIProgressBar;

  constructor(readonly vo: BiWuFightArmyVo) {
    super();
    this.isMoving = this.touchable = false;
    // Side and general are set before the figure is created from this look. Without a `masterVo`
    // the look keeps its defaults.
    const look = new LivethingVo();
    look.isAttacker = vo.isAttack;
    if (vo.masterVo) look.setMasterBaseData(vo.masterVo);
    this.figure = this.add(MasterLivething.create(look, false, true), { x: 0, y: 0, scale: SCALE });
    // `corner` keeps only x and y for placing the bar. The fill sits 2 pixels inside the track, so
    // a height of 12 leaves it 8.
    const { width, height, ...corner } = BAR;
    const track = stretched('barTrack').set({ width, height });
    const fill = new Image(vo.isAttack ? 'progress_json.bar_1_png' : 'progress_json.bar_3_png', [8, 8, 2, 2]);
    this.bar = this.add(new UIProgressBar(fill.set({ x: 2, y: 2, height: height - 4 }), track), corner);
    this.bar.setValue(vo.hp, vo.maxHp);
  }

  fadeIn(): void {
    this.alpha = 0;
    this.startTween<BiWuArmy>(this).to({ alpha: 1 }, FADE_MS);
  }

  moveToCenter(x: number, ms: number): void {
    this.setMoving(true);
    this.startTween<BiWuArmy>(this)
      .to({ x }, ms)
      .call(() => this.setMoving(false));
  }

  strike(): void {
    // An attack would pull a fallen general out of his death pose.
    if (!this.vo.isDead) this.figure.doAttack();
  }

  /** `hp` is the loss, as a negative number. */
  showHurt(hp: number): void {
    const label = this.add(new Label(String(hp)), { x: -60, y: HURT.y, width: 120, size: 26, textAlign: 'center' });
    label.set({ ...Label.OUTLINED, textColor: ColorUtil.RED_NUM });
    this.startTween(label)
      .to({ y: HURT.y - HURT.rise }, HURT.ms)
      .call(() => label.removeFromParent());
  }

  override dispose(): void {
    super.dispose();
    this.figure.reset();
  }

  protected override active(): void {
    this.listen(this.vo, BiWuFightArmyVo.HP_CHANGE, this.onHpChange);
    this.listen(this.figure, MasterLivething.DEAD, this.vanish);
    // The figure moves only through these steps, one a frame, and they are set up when the army
    // becomes active.
    this.startFrameTimer(1, () => this.figure.step());
  }

  private setMoving(isMoving: boolean): void {
    // Set before the event goes out, so that a listener already reads the new value.
    this.isMoving = isMoving;
    this.figure.poseState = isMoving ? PoseState.MOVE : PoseState.STAND;
    this.emit(BiWuArmy.MOVE_CHANGE);
  }

  private onHpChange(): void {
    const { hp, maxHp, isDead } = this.vo;
    this.bar.setValue(hp, maxHp);
    this.bar.visible = !isDead;
    // Only starts the fall. The army stays until the figure emits its own `DEAD`, which leads to
    // `vanish`.
    if (isDead) this.figure.poseState = PoseState.DEAD;
  }

  private vanish(): void {
    this.startTween<BiWuArmy>(this)
      .to({ alpha: 0 }, FADE_MS)
      .call(() => this.emit(BiWuArmy.DEAD));
  }
}
