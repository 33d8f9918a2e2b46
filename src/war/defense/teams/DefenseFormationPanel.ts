/*
 * Stacks one row for each team and lays a single movable frame over them. The caller sets the mode
 * and the framed team through `chooseForCity` and `showId`; both use children made in `configUI`,
 * so they need it to have run. The rows then draw themselves.
 */
import { PrepFightDefenseManager } from '#battle/prebattle/kinds/formations/PrepFightDefenseManager';
import type { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { DefenseFormationItem } from './DefenseFormationItem';
import { word } from './teamTexts';

const WIDTH = 1047;
const ROWS = { x: 29, y: 113, step: 192 };
const FRAME = { width: 1010, height: 205, rise: 10 };

/** The player's three teams in the city defense. */
export class DefenseFormationPanel extends PopPanel {
  private rows: DefenseFormationItem[];
  private frame: Image;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(WIDTH, 700);
    this.setImgTitle('defenseTeam');
    this.setInnerBg(995, 600, 24, 77);
  }

  /** Frames the row of a team; 0 for none. */
  showId(teamId: number): void {
    this.frame.visible = teamId > 0;
    // Team 2 gives 113 + 192 - 10 = 295, 10 above its row at 305. For 0 the position is
    // meaningless, but the frame is hidden.
    this.frame.y = ROWS.y + ROWS.step * (teamId - 1) - FRAME.rise;
  }

  /** Offers to send the teams to the city of the open city panel. */
  chooseForCity(isForCity: boolean): void {
    for (const row of this.rows) row.choose(isForCity);
  }

  protected override configUI(): void {
    const hint = { y: 82, width: WIDTH, size: 22, textAlign: 'center', textColor: 0x798aa4 } as const;
    this.add(new Label(word('teamHint')), hint);
    this.rows = Array.from({ length: PrepFightDefenseManager.TEAM_COUNT }, (_, index) =>
      this.add(new DefenseFormationItem(index), { x: ROWS.x, y: ROWS.y + ROWS.step * index }),
    );
    const { width, height } = FRAME;
    // The frame is added last and covers a row, so it must not take touches, or the row's buttons
    // could not be tapped.
    const place = { x: (WIDTH - width) / 2, width, height, touchable: false, visible: false };
    this.frame = this.add(stretched('selection'), place);
  }
}
