/*
 * Draws the player's VIP level with the way to the next one. `draw` reads the level from the role
 * and the experience from `VipManager`, and chooses between two looks: the line with the missing
 * amount above a progress bar, or a single picture at the top level. It listens to nothing itself,
 * so a change shows after the next call of `draw`.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { Row } from '#engine';
import { MoneyType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { ProgressLabelType } from '#ui/widgets/ProgressBarConst';
import { stretched } from '#ui/widgets/stretched';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import { VipManager } from './VipManager';
import { VipNumber } from './VipNumber';
import { word } from './vipTexts';

/** The player's VIP level, and how far it is to the next. */
export class VipHeadView extends BaseContainer {
  private level: VipNumber;
  private wayLine: Row;
  private goldIcon: Image;
  private missing: Label;
  private nextLevel: VipNumber;
  private bar: UIProgressBar;
  private topReached: Image;

  draw(): void {
    const manager = VipManager.getInstance();
    const level = RoleManager.getInstance().roleInfo.playerVipLvl;
    // Capped at the highest level, which is how the top is recognised: with 15 as the highest,
    // level 14 gives 15 and has a way to go, while level 15 gives 15 again and is the top.
    const next = Math.min(level + 1, manager.maxVipLvl);
    const isTop = next <= level;
    // Two digits are wider, so they start 9 further left.
    this.level.set({ level, x: level < 10 ? 233 : 224 });
    this.wayLine.visible = this.bar.visible = !isTop;
    this.topReached.visible = isTop;
    // At the top there is no next level to measure against; the hidden line and bar keep their
    // older values.
    if (isTop) return;
    // The bar and the missing amount share this pair: 30 of 100 fills the bar to 30/100 and leaves
    // 70 to go.
    const [current, needed] = [manager.getCurExpByVipLvl(level), manager.getNeedExpByVipLvl(level, next)];
    this.goldIcon.source = MoneyUtil.getMoneyIconUrlByType(MoneyType.GOLD_COIN);
    this.missing.htmlText = word('goldToNextLevel', needed - current);
    this.nextLevel.level = next;
    this.bar.setValue(current, needed);
  }

  protected override configUI(): void {
    this.touchable = false;
    this.add(new Image('vipSkin_json.crest_png'), { x: 205, y: 122 });
    this.level = this.add(new VipNumber(), { y: 176 });
    // The row places its children in the order they are added, so the line reads: text, gold icon,
    // missing amount, next level.
    this.wayLine = this.add(new Row({ gap: 4, align: 'center' }), { x: 372, y: 136 });
    this.wayLine.add(new Label(), { size: 24, text: word('payMore') });
    this.goldIcon = this.wayLine.add(new Image(), { width: 36, height: 36 });
    this.missing = this.wayLine.add(new Label(), { size: 24 });
    this.nextLevel = this.wayLine.add(new VipNumber());
    const track = stretched('barTrack').set({
      x: 372,
      y: 182,
      width: 480,
      height: 28,
    });
    // Lies 3 inside the track on each side: 372 + 3 and 182 + 3, with 6 less in width and height.
    const fill = stretched('barFill').set({ x: 375, y: 185, width: 474, height: 22 });
    this.bar = this.add(new UIProgressBar(fill, track, ProgressLabelType.FRACTION));
    this.topReached = this.add(new Image('vipSkin_json.fullVip_png'), { x: 400, y: 148 });
  }
}
