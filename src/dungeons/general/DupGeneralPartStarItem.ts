/*
 * Shows one star condition as a line of text with a tick behind it. The text is set before the
 * tick is placed, because the tick's position follows from the text's width.
 */
import { Image } from '#core/lib/Image';
import { StarLineBase } from '../stageParts/StarLineBase';
import type { DupGeneralStarLimit } from './DupGeneralBaseVo';
import { word } from './generalTexts';

const WORDINGS: Partial<Record<number, Parameters<typeof word>[0]>> = {
  1: 'win',
  2: 'nobodyFalls',
  3: 'winAlone',
  4: 'mostFallen',
};

/** A star condition of a stage card, ticked off once it is met. */
export class DupGeneralPartStarItem extends StarLineBase {
  private tick: Image;

  setData({ type, param }: DupGeneralStarLimit, isAchieved: boolean): void {
    const { description } = this;
    const wording = WORDINGS[type];
    if (wording) description.text = word(wording, param);
    this.updateState(isAchieved);
    // Five pixels after the text: a description at x 30 that is 100 wide puts the tick at 135.
    this.tick.set({ visible: isAchieved, x: description.x + description.width + 5 });
  }

  protected override configUI(): void {
    super.configUI();
    this.tick = this.add(new Image('btnSkin_json.btn_right_2_png'), { width: 30, height: 30 });
  }
}
