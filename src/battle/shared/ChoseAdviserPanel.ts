/*
 * Pops up a list of possible advisers for one kind of battle. `setBattleType` builds the records,
 * assigns them through the `dataProvider` setter, and then points the guide at the first row. The
 * setter also switches between the list and a hint for an empty one.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { guideChooseAdviser } from '../prebattle/adviser/adviserGuide';
import { ChoseAdviserVo } from '../prebattle/adviser/ChoseAdviserVo';
import { ChoseAdviserItem } from './ChoseAdviserItem';

/** The list of the generals who may advise. The wars derive theirs from it. */
export class ChoseAdviserPanel extends PopPanel {
  protected gScroller: ZorScroller<ChoseAdviserItem>;
  protected gBattleType: number;
  private emptyHint: Box | undefined;

  constructor() {
    super('', true, 2, 1);
    this.initPanel();
  }

  /** Fills the list; call it after every opening. */
  setBattleType(battleType: number): void {
    this.gBattleType = battleType;
    this.dataProvider = ChoseAdviserVo.listFor(battleType);
    // Must follow the filling, because the guide is given the button of a row that the new list
    // has made.
    this.nomalGuideAdviser();
  }

  /** Gets all who may advise, in the roster's order. */
  protected set dataProvider(candidates: readonly ChoseAdviserVo[]) {
    this.gScroller.dataProvider = candidates;
    this.updateTip();
  }

  protected initPanel(): void {
    this.setSize(786, 540);
    this.setImgTitle('adviser');
    this.setInnerBg(739, 441, 23, 77);
  }

  protected override configUI(): void {
    this.gScroller = this.add(new ZorScroller(ChoseAdviserItem, 737, 429, 0, 4), { x: 25, y: 83 });
  }

  protected updateTip(): void {
    // Reads the scroller's own count, so the list has to be assigned before this runs.
    const isEmpty = this.gScroller.dataProviderLength === 0;
    this.gScroller.visible = !isEmpty;
    // The hint is built at the first empty list and then kept; later calls merely show or hide it.
    if (isEmpty) this.emptyHint ??= this.addEmptyHint();
    if (this.emptyHint) this.emptyHint.visible = isEmpty;
  }

  protected nomalGuideAdviser(): void {
    // With an empty list there is no first row, and the guide receives `undefined`.
    guideChooseAdviser(this.gScroller.getItemByIndex(0)?.gBtnChose);
  }

  private addEmptyHint(): Box {
    const hint = this.add(new Box(), { percentWidth: 100, touchable: false });
    hint.add(new Image('iconSkin_json.icon_wen_bg_png'), { horizontalCenter: 0, y: 170 });
    hint.add(new Image('prepFightSkin_json.prepFight_23_png'), { horizontalCenter: 0, y: 255 });
    return hint;
  }
}
