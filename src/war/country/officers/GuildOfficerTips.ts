/*
 * Fills a single shared card with the details of one post. `showTip` hands the post to the shared
 * instance, whose `setTip` asks `GuildOfficerManager` which tier is in force and who holds the
 * post, rewrites the labels and then passes the post on to the base class. The labels come from
 * `configUI`, so that must have run before `setTip` touches them.
 */
import { singleton } from '#core/lib/singleton';
import { Scroller } from '#engine';
import { BaseTips } from '#ui/base/BaseTips';
import { ColorUtil } from '#ui/util/ColorUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { addTipFrame } from '../addTipFrame';
import { GuildOfficerManager } from './GuildOfficerManager';
import type { GuildOfficerBaseVo } from './GuildOfficerVos';

const word = languageTexts({
  title: 731,
  post: 732,
  holder: 733,
  bonus: 734,
  notReached: 735,
  surpassed: 736,
  vacant: 737,
});

const WIDTH = 490;
const HEIGHT = 360;
const ROWS_Y = [70, 106, 142];
const VALUE_X = 118;

/** The card of a post: who holds it, and what it adds. */
export class GuildOfficerTips extends BaseTips<GuildOfficerBaseVo> {
  private postLabel: Label;
  private holderLabel: Label;
  private bonusBox: Scroller;
  private bonusLabel: Label;
  private activeLabel: Label;

  static override showTip(post: GuildOfficerBaseVo): void {
    singleton(GuildOfficerTips).setTip(post);
  }

  override setTip(post: GuildOfficerBaseVo): void {
    const manager = GuildOfficerManager.getInstance();
    // A holder is looked up just for a post of the active tier. A post of another tier reads as
    // vacant, whatever the manager could tell about its `tid`.
    const isActive = manager.getActiveByType(post.type);
    const holder = isActive ? manager.getOfficerVoByTid(post.tid) : undefined;
    this.postLabel.htmlText = post.name;
    this.holderLabel.text = holder?.playerName ?? word('vacant');
    this.bonusLabel.htmlText = post.addDes;
    // The box is reused from post to post, so it would otherwise keep the scroll position of the
    // last one.
    this.bonusBox.scrollV = 0;
    this.activeLabel.visible = !isActive;
    // With tier 3 active, a post of tier 2 reads as surpassed and one of tier 4 as not reached.
    // For tier 3 itself a text is set too, but the label is hidden.
    this.activeLabel.htmlText = word(post.type < manager.activeType ? 'surpassed' : 'notReached');
    this.set({ width: WIDTH, height: HEIGHT });
    super.setTip(post);
  }

  protected override configUI(): void {
    addTipFrame(this, WIDTH, word('title'));
    for (const [index, name] of (['post', 'holder', 'bonus'] as const).entries()) {
      this.add(new Label(word(name)), { x: 28, y: ROWS_Y[index], size: 22, textColor: 0x8799b4 });
    }
    this.postLabel = this.add(new Label(), { x: VALUE_X, y: ROWS_Y[0], size: 22, textColor: 0xdcdcdc });
    this.holderLabel = this.add(new Label(), { x: VALUE_X, y: ROWS_Y[1], size: 22, textColor: 0xdcdcdc });
    this.bonusBox = this.add(new Scroller(), { x: VALUE_X, y: ROWS_Y[2], width: 350, height: 150 });
    this.bonusBox.scrollPolicyH = 'off';
    const bonus = { width: 350, size: 22, lineSpacing: 6, textColor: 0xdcdcdc, wordWrap: true };
    this.bonusLabel = this.bonusBox.content.add(new Label(), bonus);
    const hint = { y: 312, width: WIDTH, size: 20, textAlign: 'center', textColor: ColorUtil.RED_NUM } as const;
    this.activeLabel = this.add(new Label(), hint);
  }
}
