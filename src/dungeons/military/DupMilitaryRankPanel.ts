/*
 * Shows the military ranking with the player's own score and rank below it and the rules at the
 * side. The controller passes in a list already sorted by rank, after it has stored the player's
 * score in the manager. The awards button leads to a second panel.
 */
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import type { MirageRankSocketVo } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CAPTION } from '../stageParts/looks';
import { DupMilitaryManager } from './DupMilitaryManager';
import { DupMilitaryRankAwardPanel } from './DupMilitaryRankAwardPanel';
import { DupMilitaryRankItem } from './DupMilitaryRankItem';
import { word } from './militaryTexts';

/** The score ranking of the military dungeon beside its rules. */
export class DupMilitaryRankPanel extends PopPanel {
  private list: ZorScroller<DupMilitaryRankItem>;
  private ownScore: Label;
  private ownRank: Label;

  constructor() {
    super('', true, 2, 1);
    this.setSize(905, 620);
    this.setImgTitle('military_rank');
  }

  setData(list: readonly MirageRankSocketVo[]): void {
    const { playerID } = RoleManager.getInstance().roleInfo;
    // The entry's id is turned into text because playerID is compared as a string; without that
    // the strict comparison could not match.
    const own = list.find(({ playerId }) => playerId.toString() === playerID);
    this.list.dataProvider = list;
    // The score comes from the manager and not from the player's row, so it is there even for a
    // player outside the list.
    this.ownScore.htmlText = word('myScore') + HtmlUtil.white(DupMilitaryManager.getInstance().myScore);
    // A player who is not in the list has no row, and the word for unranked stands in for the
    // number.
    this.ownRank.htmlText = word('myRank') + HtmlUtil.white(own?.rank ?? word('unranked'));
  }

  protected override configUI(): void {
    const rules = { x: 46, width: 270, lineSpacing: 8, ...CAPTION };
    this.add(new Image('dupMilitarySkin_json.rank_bg_png'), { x: 23, y: 77 });
    this.add(new Label(), { y: 290, ...rules, htmlText: word('rankRules') });
    this.add(new Label(), { y: 384, ...rules, htmlText: word('rankAwardRules') });
    const awards = this.add(new SimpleButton('btnSkin_json.btn_12_png', word('rankAwards')), {
      x: 106,
      y: 484,
      width: 150,
    });
    // The award panel is fetched on the tap, so it is not built along with this one, and later
    // taps reuse it.
    this.onTap(awards, () => singleton(DupMilitaryRankAwardPanel).open());
    // Size and alignment follow the spread so that they override whatever the shared look sets.
    this.add(new Label(word('rankNote')), { ...rules, y: 560, size: 20, textAlign: 'center' });
    this.list = this.add(new ZorScroller(DupMilitaryRankItem, 536, 424), { x: 342, y: 122 });
    this.ownScore = this.add(new Label(), { x: 372, y: 561, ...CAPTION });
    this.ownRank = this.add(new Label(), { x: 660, y: 561, ...CAPTION });
  }
}
