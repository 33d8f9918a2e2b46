/*
 * Gives the shared end view its pictures for a lost run, and adds a red line of text under the
 * words.
 */
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { dnfWord } from '../dnfTexts';
import { DnfEndViewBase } from './DnfEndViewBase';

/** Too many generals have fallen in this run. */
export class DnfFailView extends DnfEndViewBase {
  protected get look() {
    return {
      title: 'fail_dnf',
      ground: 'bg3',
      words: 'dnfSkin_json.failFont_png',
      button: 'dnfSkin_json.againBtn_png',
    };
  }

  protected override configUI(): void {
    super.configUI();
    const notice = this.gContentGp.add(new Label(dnfWord('runLost')), { width: 1064, y: 136, size: 24 });
    notice.set({ textAlign: 'center', textColor: ColorUtil.RED_NUM });
  }

  protected override playEffect(): void {
    super.playEffect();
    // The base hides just the first title effect; a defeat shows none of them.
    for (const effect of this.titleEffects) effect.visible = false;
  }
}
