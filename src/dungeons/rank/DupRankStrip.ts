/*
 * Draws the player's rank and the first entries of a manager's `rankList`. The parts are built
 * once, and `updateRank` refills them from the manager's present state, both on its event and
 * whenever the strip becomes active.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { ImageFront } from '#ui/widgets/ImageFront';
import { Label } from '#ui/widgets/Label';
import { DupRankedManagerBase } from './DupRankedManagerBase';
import { DupShowRankItem } from './DupShowRankItem';
import { word } from './rankTexts';

/**
 * One y for each line, so the length of this list decides how many entries are shown.
 */
const LINE_YS = [110, 140, 170];

/** The player's rank in a dungeon over its best three, 230 x 214. It follows its manager while it is on the stage. */
export class DupRankStrip extends BaseContainer {
  private lines: DupShowRankItem[];
  private ownRank: ImageFront;
  private noRank: Label;

  constructor(private readonly manager: DupRankedManagerBase) {
    super();
  }

  protected override configUI(): void {
    this.set({ width: 230, height: 214, touchable: false });
    this.add(new Image('dupSkin_json.rank_bg_png'));
    this.add(new Image('dupSkin_json.rank_word_png'), { x: 14, y: 20 });
    this.ownRank = this.add(new ImageFront('', 'front_active', -5), { x: 142, y: 20 });
    this.noRank = this.add(new Label(word('noRank')), { x: 142, y: 27, size: 22 });
    const caption = { y: 78, horizontalCenter: 0, size: 22, textColor: ColorUtil.ORANGE_NUM };
    this.add(new Label(word('stripCaption')), caption);
    this.lines = LINE_YS.map((y) => this.add(new DupShowRankItem(), { x: 14, y }));
  }

  protected override active(): void {
    this.listen(this.manager, DupRankedManagerBase.UPDATE_RANK, this.updateRank);
    // Draws at once, because a reply that came before the strip was listening would otherwise stay
    // unseen until the next one.
    this.updateRank();
  }

  private updateRank(): void {
    const { rankList, myRank } = this.manager;
    // Past the end `at` gives undefined, which hides the line: with two entries the third line
    // disappears.
    for (const [index, line] of this.lines.entries()) line.data = rankList.at(index);
    // The picture digits and the word share one place, so exactly one of them is visible.
    this.ownRank.visible = myRank > 0;
    this.noRank.visible = myRank <= 0;
    this.ownRank.setText(myRank);
  }
}
