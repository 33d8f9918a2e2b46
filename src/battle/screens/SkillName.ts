/*
 * Shows the name of a cast skill on a pooled banner. `show` takes a banner, lays it out for the
 * caster's side, puts it on the main UI layer and lets it slide in, wait and fade; leaving the
 * stage, at the end or when the fight ends, returns it to the pool.
 */
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Ease, stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { FightTween } from '../effects/FightTween';
import type { Livething } from '../field/Livething';

const WIDTH = 292;
const HEIGHT = 69;
/** Between the name and the banner's inner end. */
const NAME_MARGIN = 30;
const Y = { shown: 195, gone: 117 };

/** The banner that slides in from a caster's side with the name of his skill. */
export class SkillName extends BaseContainer {
  private background: Image;
  private namePicture: Image;

  static getSkillName(): SkillName {
    return CellPools.of(SkillName).take();
  }

  static show(caster: Livething, skillId: number): void {
    SkillName.getSkillName().show(caster.vo.isAttacker, skillId);
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT, touchable: false });
    this.background = this.add(new Image('fightUI_json.skill_name_bg2_png'));
    this.namePicture = this.add(new Image(), { y: Math.floor(HEIGHT / 2) });
  }

  protected override active(): void {
    this.listenBus(EventName.FIGHT_END, this.removeFromParent);
  }

  protected override deActive(): void {
    // Tweens go before the release, or they would still move the banner for its next user.
    FightTween.removeTweens(this);
    this.namePicture.reset();
    CellPools.release(this);
  }

  private show(isAttacker: boolean, skillId: number): void {
    // On a stage 1280 wide, a defender's banner slides from 1280 to 988, an attacker's from -292
    // to 0.
    const [outside, inside] = isAttacker ? [-WIDTH, 0] : [stage.width, stage.width - WIDTH];
    // Mirroring flips the picture to the left of its x, so it is moved right by its width.
    this.background.set(isAttacker ? { x: WIDTH, scaleX: -1 } : { x: 0, scaleX: 1 });
    this.namePicture.set({
      x: isAttacker ? WIDTH - NAME_MARGIN : NAME_MARGIN,
      pivot: { x: isAttacker ? 1 : 0, y: 0.5 },
    });
    this.namePicture.loadByURL(UrlManager.getSkillBigName(skillId));
    // Resets y and alpha, which the last run left at 117 and 0.
    LayerManager.mainUILayer.add<SkillName>(this, { x: outside, y: Y.shown, alpha: 1 });
    FightTween.get<SkillName>(this)
      .to({ x: inside }, 200, Ease.cubicIn)
      .wait(2000)
      .to({ y: Y.gone, alpha: 0 }, 400, Ease.cubicIn)
      .call(() => this.removeFromParent());
  }
}
