/*
 * Draws one row of the tier list and turns its two buttons into actions. The children are laid out
 * from the copy's look; a change of data then rewrites their texts, awards and visibility from the
 * tier and the copy's Tiers manager. Whether the tier can be claimed is asked of that manager, and
 * a claim is only emitted on it as REQ_AWARD, so nothing here marks the tier as claimed.
 */
import { Image } from '#core/lib/Image';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { WeekGiftPropsGrid } from '../../shared/WeekGiftPropsGrid';
import type { TiersCopy } from '../RankedRow';
import { word } from '../rankedTexts';
import { RankedTierBaseManager } from './RankedTierBaseManager';
import type { RankedTierVo } from './RankedTierVo';
import { TIER_AMOUNTS } from './tierAmounts';

const WIDTH = 885;
const HEIGHT = 134;

/** The list cell of a tier: its target and awards, and a button to claim it or to go and earn it. */
export class RankedTierItem extends BaseItemRenderer<RankedTierVo> {
  /**
   * Only a type: `declare` emits no field that could shadow the copy bound through forCopy.
   */
  declare readonly copy: TiersCopy;
  private caption: Label;
  private strip: ZorScroller<WeekGiftPropsGrid>;
  private count: Label;
  private seal: Image;
  private goButton: SimpleButton;
  private claimButton: SimpleButton;

  protected override configUI(): void {
    const { look } = this.copy.tiers;
    this.set({ width: WIDTH, height: HEIGHT });
    this.add(stretched('card'), { width: WIDTH, height: HEIGHT, alpha: 0.6 });
    this.add(stretched('field'), { ...look.frame, height: 114 });
    this.add(new Image('activeSkin_json.active_8_png'), look.mark);
    if (look.title) {
      this.add(new Image('iconSkin_json.icon_1_png'), { x: 6, y: 4 });
      const title = new Label(word(look.title));
      this.add(title, { horizontalCenter: -330, y: 12, size: 26, textColor: 0xecab00, touchable: false });
    }
    this.caption = this.add(new Label(), { textAlign: 'center', lineSpacing: 10, ...look.caption });
    // Wraps only where the look fixes a width, as SCORE_TIER does with 130; without one there is
    // no edge to wrap at.
    this.caption.set({ textColor: ColorUtil.ORANGE_NUM, wordWrap: look.caption.width !== undefined });
    this.strip = this.add(new ZorScroller(WeekGiftPropsGrid, look.strip.width, 110, 16, 0, 'columns'), look.strip);
    this.strip.scrollPolicyV = 'off';
    this.count = this.add(new Label(), { ...look.count, size: 22, textAlign: 'center' });
    this.seal = this.add(new Image(look.seal.source), { x: look.seal.x, y: look.seal.y, touchable: false });
    this.buildButtons();
  }

  protected override dataChanged(): void {
    const { isClaimed, awardList, target } = this.data;
    const { form, texts } = this.copy.tiers;
    const manager = this.copy.Tiers.getInstance();
    const { have, need, write } = TIER_AMOUNTS[form];
    // Both are brought to the unit shown before they are compared. In the hours form a total of
    // 5400 and a target of 7200 become 1.5 and 2, so the count reads (1.5/2) in the colour of an
    // unmet condition.
    const [reached, wanted] = [have(manager.total), need(target)];
    const colored = (text: string) => HtmlUtil.color(text, ColorUtil.getConditionColorStr(reached, wanted));
    this.caption.htmlText = word(texts[0]) + colored(word(texts[1], write(wanted)));
    this.count.htmlText = colored(`(${write(reached)}/${write(wanted)})`);
    this.strip.dataProvider = awardList;
    this.seal.visible = isClaimed;
    this.count.visible = !isClaimed;
    // Has to be set before the next two lines, which read it back: the bubble follows the claim
    // button, and the go button appears only when the tier is neither claimed nor claimable.
    this.claimButton.visible = manager.canGet(this.data);
    this.claimButton.setBubble(this.claimButton.visible);
    this.goButton.visible = !isClaimed && !this.claimButton.visible;
  }

  private buildButtons(): void {
    const { tiers, Tiers } = this.copy;
    this.goButton = this.add(new SimpleButton('activeSkin_json.active_5_png'), { ...tiers.look.button, width: 164 });
    this.claimButton = this.add(new SimpleButton('activeSkin_json.active_7_png'), tiers.look.button);
    // Leads into the mode that earns the score.
    this.onTap(this.goButton, () => tiers.go());
    // The id is read at the tap, because the row can be given another tier after its buttons were
    // built.
    this.onTap(this.claimButton, () => Tiers.getInstance().emit(RankedTierBaseManager.REQ_AWARD, { id: this.data.id }));
  }
}
