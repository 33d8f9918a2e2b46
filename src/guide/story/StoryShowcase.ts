import { Image } from '#core/lib/Image';
import { MasterManager } from '#generals/data/MasterManager';
import { MasterVo } from '#generals/data/MasterVo';
import { MasterHeadSubView } from '#generals/shared/MasterHeadSubView';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';

/** A general who steps into a story at full length, with his words in a bubble. */
export class StoryShowcase extends BaseContainer {
  private general: MasterHeadSubView;
  private bubble: Image;
  private speech: Label;

  setData(masterTid: number, html: string): void {
    const config = MasterManager.getInstance().getMasterConfigVo(masterTid);
    this.general.visible = config !== undefined;
    if (config) this.general.setData(MasterVo.fromConfig(config));
    this.speech.htmlText = html;
    this.updateContentBg();
  }

  protected override configUI(): void {
    // Every tap belongs to the story, also one on the portrait's own buttons.
    this.touchable = false;
    this.general = this.add(new MasterHeadSubView(), { x: 500, y: 100 });
    this.bubble = this.add(new Image('guideSkin_json.guide_pao_2_png', [60, 52, 1, 1]), { y: 190 });
    this.speech = this.add(new Label(), { x: 180, y: 215, width: 390, size: 24, lineSpacing: 4 });
  }

  private updateContentBg(): void {
    const { x, textWidth, textHeight } = this.speech;
    this.bubble.set({ x: x - 30, width: Math.max(177, textWidth + 86), height: Math.max(145, textHeight + 90) });
  }
}
