/*
 * Shows one fighter with head, names, title and state picture, mirrored by the side he fights on.
 * configUI builds the parts with no more than their heights on the item; dataChanged fills them
 * from the fighter and then calls layOut for the places across. That order matters, as layOut
 * measures the texts just written.
 */
import { Image } from '#core/lib/Image';
import { HeadMode } from '#generals/shared/MasterHeadGrid';
import { MonsterHeadGrid } from '#generals/shared/MonsterHeadGrid';
import { BattleSide } from '#protocol';
import { shownMaster } from '#pvp/shared/shownMaster';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { Title } from '#ui/widgets/Title';
import { MeleeConst } from '../MeleeConst';
import type { MeleeFightVo } from '../MeleeFightVo';
import { word } from './fightTexts';

const SIZE = { width: 264, height: 124 };
/** The room beside the head. A longer name is squeezed. */
const TEXT_WIDTH = 138;
/** Where things lie for an attacker, whose head is at the left, and for a defender, whose texts end at the head. */
const LAYOUTS = {
  [BattleSide.ATTACK]: { head: 4, texts: 122, title: 184, state: 122 },
  [BattleSide.DEFENSE]: { head: 149, texts: 142, title: 80, state: 82 },
};

/** A general in the line of a city's fight. */
export class MeleeGeneralItem extends BaseItemRenderer<{ fighter: MeleeFightVo; side: BattleSide }> {
  private head: MonsterHeadGrid;
  private generalLabel: Label;
  private playerLabel: Label;
  private title: Title;
  private state: Image;

  protected override configUI(): void {
    this.set(SIZE);
    this.add(stretched('shade'), { ...SIZE, alpha: 0.4 });
    this.head = this.add(new MonsterHeadGrid(), { y: 6 });
    this.generalLabel = this.add(new Label(), { y: 10, size: 20, wordWrap: false });
    this.playerLabel = this.add(new Label(), { y: 36, size: 18, wordWrap: false });
    this.title = this.add(new Title(), { y: 90, scale: 0.7 });
    this.state = this.add(new Image(), { y: 92 });
  }

  protected override dataChanged(): void {
    const { fighter, side } = this.data;
    const general = shownMaster(fighter.generalTid, { awakenLv: fighter.awake });
    // No master may be found for the tid. The head is then reset, so that it does not keep the
    // fighter shown before, and the name stays empty but for the mark of a copy.
    if (general) this.head.show(general, HeadMode.OWN_KIND, false);
    else this.head.reset();
    this.generalLabel.htmlText = (general?.colorName ?? '') + (fighter.isDivide === 1 ? word('copy') : '');
    const country = MeleeConst.getColorCountryName(fighter.country);
    // The label reads HTML, so the player's name is escaped: angle brackets in it show as they
    // were written.
    this.playerLabel.htmlText = HtmlUtil.escape(fighter.playerName) + country;
    this.title.setId(fighter.title);
    this.state.source = `meleeFightSkin_json.state_${fighter.state}_${side}_png`;
    this.layOut(side);
  }

  private layOut(side: BattleSide): void {
    const { head, texts, title, state } = LAYOUTS[side];
    this.head.x = head;
    for (const label of [this.generalLabel, this.playerLabel]) {
      // A defender's text 200 wide is shown 138 wide: x is 142 - 138 = 4 and scaleX is 0.69. One
      // 100 wide keeps scale 1 and starts at 42. The floor of 1 below keeps an empty text from
      // dividing zero by zero.
      const shown = Math.min(label.textWidth, TEXT_WIDTH);
      const x = side === BattleSide.ATTACK ? texts : texts - shown;
      label.set({ x, scaleX: shown / Math.max(label.textWidth, 1) });
    }
    this.title.x = title;
    this.state.x = state;
  }
}
