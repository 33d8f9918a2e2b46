/*
 * Shows a pub's score above a scrolling ladder of its tiers. show reads score and tiers from the
 * family's manager, lets scoreLadder work out the fill of the rungs and puts one borrowed cell on
 * each. The cells go back when the column is shown anew or leaves the stage.
 */
import { Image } from '#core/lib/Image';
import { Box, Row, Scroller, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import type { PubFamily } from '../PubFamily';
import type { PubScoreItemBase } from './PubScoreItemBase';
import { scoreLadder } from './scoreLadder';

const WIDTH = 185;
const CELL_STEP = 170;

/** A pub's score over the ladder of its awards. */
export class PubScoreColumn extends BaseContainer {
  private readonly slider: Box;
  private readonly scoreLabel: Label;
  private readonly list: Scroller;
  private readonly ground: Image;
  private cells: PubScoreItemBase[];

  constructor(
    private readonly family: PubFamily,
    private readonly takeCell: () => PubScoreItemBase,
  ) {
    super();
    this.cells = [];
    this.slider = this.add(new Box(), { y: 14, width: WIDTH });
    this.slider.add(new Image(`${family.sheet}.other_1_png`));
    const score = this.slider.add(new Row(), { gap: 5, horizontalCenter: 0, y: 64 });
    score.add(new Image(`${family.sheet}.jars_png`));
    this.scoreLabel = score.add(new Label(), { size: 24 });
    this.list = this.slider.add(new Scroller(), { y: 110, width: WIDTH, height: 480, bounces: false });
    this.ground = this.list.content.add(new Image('pubSkin_json.other_3_png', [20, 20, 4, 4]), { width: WIDTH });
  }

  slideIn(): void {
    // A slide still running would pull against the new one, so it is stopped before the column is
    // set outside its left edge.
    stopTweens(this.slider);
    this.startTween(this.slider.set({ x: -WIDTH })).to({ x: 0 }, 400);
  }

  show(pubId: number): void {
    const { manager } = this.family;
    const score = manager.getCurScore(pubId);
    const ladder = scoreLadder(manager.getPubScoreConfig(pubId), score);
    // The old cells go back before new ones are taken, so they can be used again at once.
    this.releaseCells();
    // A pub without tiers hides the whole column, its score included.
    this.visible = ladder.length > 0;
    this.scoreLabel.text = String(score);
    // Three tiers make 170 * 3 + 45 = 555, more than the 480 in view, so the list scrolls.
    this.ground.height = CELL_STEP * ladder.length + 45;
    this.cells = ladder.map(({ tier, fill, isCanShowPointEffect }, index) => {
      const cell = this.list.content.add(this.takeCell(), { y: CELL_STEP * index });
      cell.setData(pubId, tier, fill, isCanShowPointEffect);
      return cell;
    });
  }

  protected override deActive(): void {
    this.releaseCells();
  }

  private releaseCells(): void {
    // splice empties the list as it hands the cells over, so a second call cannot give the same
    // cell back twice.
    for (const cell of this.cells.splice(0)) cell.dispose();
  }
}
