/*
 * Shows the player's count of won fights above a scrolling list of awards, both read from
 * DefenseManager on every draw. The layout is built in configUI, while active subscribes to the
 * manager's events and then draws once, so the panel is current on opening and follows later
 * changes. No figures are kept here between draws.
 */
import { PopPanel } from '#ui/base/PopPanel';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DefenseManager } from '../DefenseManager';
import { word } from './cityTexts';
import { DefenseCityAwardItem } from './DefenseCityAwardItem';

const TIP_WIDTH = 450;

/** The awards for the player's successful fights in the defense. */
export class DefenseCityAwardPanel extends PopPanel {
  private wins: Label;
  private list: ZorScroller<DefenseCityAwardItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(650, 550);
    this.setImgTitle('defenseAward');
    this.setInnerBg(604, 450);
  }

  protected override configUI(): void {
    this.wins = this.add(new Label(), { x: 44, y: 92, size: 22 });
    const help = this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 564, y: 79 });
    this.onTap(help, () => {
      // The button's lower left corner is converted to stage coordinates, because its own x and y
      // count from this panel.
      const { x, y } = help.localToStage(0, help.height);
      RequestTipBaseView.setContent(word('awardRules'), x, y, TIP_WIDTH);
    });
    this.list = this.add(new ZorScroller(DefenseCityAwardItem, 599, 394), { x: 26, y: 130 });
  }

  protected override active(): void {
    const defense = DefenseManager.getInstance();
    this.listen(defense, DefenseManager.UPDATE_DEFENSE_CITY_AWARD_PANEL, this.draw);
    // A cut may have taken the answer to a claim, and the end of the event takes all wins.
    this.listen(defense, DefenseManager.EVENT_PLAYER_INFO_UPDATE, this.draw);
    this.listen(defense, DefenseManager.EVENT_DEFENSE_STATE_UPDATE, this.draw);
    this.draw();
  }

  protected override deActive(): void {
    // A scroll still running is stopped before the jump to the top, so that the next opening
    // starts at the first award.
    this.list.stopAnimation();
    this.list.scrollV = 0;
  }

  private draw(): void {
    const { succTimes, cityAwardConfigList } = DefenseManager.getInstance();
    this.wins.htmlText = word('wins', succTimes);
    this.list.replaceAllDataProvider(cityAwardConfigList);
  }
}
