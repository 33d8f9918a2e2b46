import { Image } from '#core/lib/Image';
import { Effect } from '#ui/effect/Effect';
import { FightResultBasePanel, type ResultLook } from './FightResultBasePanel';

const LOOK: ResultLook = {
  ornament: 'fightResultSkin_json.fightResult_8_png',
  drum: 'fightResultSkin_json.drumSuc_png',
  titleLine: 'fightResultSkin_json.lineSuc_png',
};
const DIVIDER = 'fightResultSkin_json.fightResult_3_png';
const LIGHT_EFFECT = 10005;

/**
 * The base of the win panels. `show` plays the entry, then come `masterTween` and `startResultTween`; a panel that has
 * an animation of its own overrides the latter and sets `gCanClose` at its end.
 */
export class FightWinBasePanel extends FightResultBasePanel {
  protected gLine1: Image;
  protected gLine2: Image;
  protected gImgSuc: Image;
  private titleEffect: Effect | undefined;

  /** The picture of the title. */
  protected get imgSucSource(): string {
    return 'fightResultSkin_json.fightSuc_png';
  }

  /** Where the title comes to rest. */
  protected get imgSucY(): number {
    return 52;
  }

  /** The effect behind the title; 0 for none. */
  protected get effectId(): number {
    return LIGHT_EFFECT;
  }

  protected override get look(): ResultLook {
    return LOOK;
  }

  /** Opens the panel, empty: a subclass calls it first and then draws its result. */
  show(_result?: unknown): void {
    this.open();
    this.gCanClose = false;
    this.clean();
    this.gImgSuc.source = this.imgSucSource;
    this.titleEffect?.reset();
    if (this.effectId) {
      const effect = Effect.createEffect(this.effectId).set({ needPlay: true });
      this.titleEffect = this.startEffect(effect, 640, 115, this.gGroupBg, 0);
    }
    this.playEntry(this.gImgSuc, this.imgSucY, () => this.masterTween());
  }

  protected override configUI(): void {
    super.configUI();
    this.gImgSuc = new Image();
    this.gLine1 = this.gContentGp.add(new Image(DIVIDER), { x: 306, y: 215, touchable: false });
    this.gLine2 = this.gContentGp.add(new Image(DIVIDER), { x: 306, y: 420, touchable: false });
  }

  /** The content has faded in: the place to bring in a list of generals, and to go on afterwards. */
  protected masterTween(): void {
    this.startResultTween();
  }

  /** The entry is over. (`startTween` is taken: every view starts its tweens with it.) */
  protected startResultTween(): void {
    this.gCanClose = true;
  }
}
