/*
 * Shows how far the player's kills are from the next award and lets the player claim it. `draw`
 * reads everything afresh from `CountryWarManager`, on opening and after each `KILL_INFO_CHANGE`,
 * so the panel keeps no progress of its own. A claim goes out as an event of the manager.
 */
import { Scroller } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { CountryWarManager } from '../CountryWarManager';
import { rankWord } from './rankTexts';

const WIDTH = 560;
const CELL = 112;
const PITCH = 140;

const manager = () => CountryWarManager.getInstance();

/** The next award for the player's kills. */
export class CountryWarKillAwardPanel extends PopPanel {
  private goal: Label;
  private awards: AwardGrid;
  private button: SimpleButton;

  constructor() {
    super('', true, 2, 1);
    this.setSize(WIDTH, 400);
    this.setImgTitle('killAward');
    this.setInnerBg(WIDTH - 46, 300);
  }

  protected override configUI(): void {
    this.goal = this.add(new Label(), { y: 98, width: WIDTH, size: 24, textAlign: 'center' });
    const strip = this.add(new Scroller(), { x: 30, y: 142, width: WIDTH - 60, height: 146, scrollPolicyV: 'off' });
    this.awards = strip.content.add(new AwardGrid({ pitch: PITCH, hasNames: true }), { y: 4 });
    this.button = this.add(new SimpleButton('btnSkin_json.btn_3_png'), { horizontalCenter: 0, y: 302 });
    this.button.label = rankWord('claim');
    this.onTap(this.button, () => {
      // Checked at the moment of the tap, so a tap before the goal is reached asks for nothing.
      if (manager().hasKillAward) manager().emit(CountryWarManager.REQ_GET_KILL_ACHIEVE_AWARD);
    });
  }

  protected override active(): void {
    this.listen(manager(), CountryWarManager.KILL_INFO_CHANGE, this.draw);
    // The event tells of later changes only, so the present state is drawn here.
    this.draw();
  }

  private draw(): void {
    const { achieveId, killNum, hasKillAward } = manager();
    const next = manager().getAchieveAwardVoByIndex(achieveId);
    // Stays undefined when no award is left, which selects the text that all are claimed.
    const count = next && HtmlUtil.condition(`${killNum}/${next.amount}`, hasKillAward);
    this.goal.set({ y: next ? 98 : 212, htmlText: count ? rankWord('killGoal', count) : rankWord('allClaimed') });
    this.button.visible = next !== undefined;
    this.button.gray = !hasKillAward;
    const items = next ? AwardUtil.toItems(next.award) : [];
    const rowWidth = PITCH * (items.length - 1) + CELL;
    // Centres a short row in the strip, which is 500 wide: two awards take 140 + 112 = 252 and
    // start at 124. Four take 532, which would give -16, so they start at 20 and the strip
    // scrolls.
    this.awards.x = Math.max((WIDTH - 60 - rowWidth) / 2, 20);
    this.awards.show(items);
  }
}
