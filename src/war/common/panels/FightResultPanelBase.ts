/*
 * Shows the outcome of a lane battle: a title, the winning side, a line of text and the losses of
 * both sides. `configUI` builds the empty parts, and a subclass calls `showResult`, which fills
 * them from one result and then opens the panel. The parts are reused, so every call sets all of
 * them.
 */
import { Image } from '#core/lib/Image';
import { Stage, stage } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { laneWord } from '../laneTexts';

const { DESIGN_WIDTH, DESIGN_HEIGHT } = Stage;
const MIDDLE = DESIGN_WIDTH / 2;

interface LaneResult {
  /** The picture over the line. */
  title: string;
  /** Marked-up text. */
  line: string;
  isAttackWon: boolean;
  attDie: number;
  defDie: number;
}

/** How a lane battle has ended, over the whole stage. A tap anywhere closes it. */
export class FightResultPanelBase extends PopPanel {
  private title: Image;
  private winner: Image;
  private line: Label;
  private attackerLosses: Label;
  private defenderLosses: Label;

  constructor() {
    super('', true, -1, -1, true);
    this.gBgMask.alpha = 1.5;
    this.setSize(DESIGN_WIDTH, DESIGN_HEIGHT);
    this.gImgCloseTxt.set({ visible: true, y: DESIGN_HEIGHT - 70 });
  }

  protected showResult({ title, line, isAttackWon, attDie, defDie }: LaneResult): void {
    this.title.source = title;
    // There are just two outcomes: whatever is not a win of the attackers is shown as one of the
    // defenders.
    this.winner.source = isAttackWon
      ? 'countryWarResult_json.pic_att_win_png'
      : 'countryWarResult_json.pic_def_win_png';
    this.line.htmlText = line;
    this.attackerLosses.text = laneWord('losses', attDie);
    this.defenderLosses.text = laneWord('losses', defDie);
    this.open();
  }

  protected override configUI(): void {
    // Together with the loop at the end, this keeps the panel and its parts from taking touches,
    // although they cover the stage; a tap goes to what lies beneath.
    this.touchEnabled = false;
    this.add(new Image('countryWarResult_json.bg_png'), { x: MIDDLE, y: 360, centered: true });
    this.title = this.add(new Image(), { x: MIDDLE, y: 170, centered: true });
    this.winner = this.add(new Image(), { x: MIDDLE, y: 330, centered: true });
    this.line = this.add(new Label(), { x: MIDDLE - 400, y: 440, width: 800, size: 26, textAlign: 'center' });
    const losses = { y: 500, width: 300, size: 24, textAlign: 'center' } as const;
    // The later `y` replaces the 500 of `losses`, which puts the heading 30 above its number. The
    // columns, 300 wide, have their centres 190 to the left and right of `MIDDLE`.
    this.add(new Label(laneWord('attackers')), { ...losses, x: MIDDLE - 340, y: 470 });
    this.add(new Label(laneWord('defenders')), { ...losses, x: MIDDLE + 40, y: 470 });
    this.attackerLosses = this.add(new Label(), { ...losses, x: MIDDLE - 340 });
    this.defenderLosses = this.add(new Label(), { ...losses, x: MIDDLE + 40 });
    // Has to stay last: it reaches only the parts added before it.
    for (const part of this.children) part.touchable = false;
  }

  protected override onResizeHandler(): void {
    // Centres on the real stage, in whole pixels: 101 spare pixels give 50. On a stage smaller
    // than the panel the position is negative, so both sides are cut alike.
    this.move(Math.floor((stage.width - this.width) / 2), Math.floor((stage.height - this.height) / 2));
  }
}
