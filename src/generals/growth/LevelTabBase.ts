import { AttConst } from '#battle/AttConst';
import { EventName } from '#core/app/EventName';
import { Image } from '#core/lib/Image';
import type { AttVo } from '#core/role/AttVo';
import { Box } from '#engine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import type { MasterVo } from '../data/MasterVo';
import { comparedAttr } from '../shared/attrLines';
import { LevelComparison } from '../shared/LevelComparison';
import { SectionHeading } from '../shared/SectionHeading';
import { CostRow } from './CostRow';
import { GrowthTabBase, TAB_AREA } from './GrowthTabBase';
import { type Word, word } from './growthTexts';
import type { LevelKind } from './levelKinds';

/** The place of a tab's own block, between the attributes and the price. */
export const MIDDLE = { x: 334, y: 270, width: 512, height: 184 };
/** An opened description reaches up over the attributes. */
export const FULL_TEXT_HEIGHT = 368;
const CENTRE = TAB_AREA.x + TAB_AREA.width / 2;

/** The words and pictures of one such tab. */
export interface LevelTabLook {
  headings: [attributes: string, middle: string, cost: string];
  button: Word;
  help: Word;
  /** Shown at the last level. */
  fullPicture: string;
  /** Shown to a general who cannot grow this way. */
  emptyPicture: string;
}

/** A tab of growth by levels: this level beside the next, a block of the tab's own, and the price with its button. */
export abstract class LevelTabBase extends GrowthTabBase {
  button: SimpleButton;
  /** All that a general who cannot grow this way does not see. */
  protected content: Box;
  protected costGroup: Box;
  protected costRow: CostRow;
  protected fullPicture: Image;
  private emptyGroup: Box;
  private comparison: LevelComparison;

  protected abstract get kind(): LevelKind;

  protected abstract get look(): LevelTabLook;

  /** The button, unless it is hidden. */
  protected get shownButton(): SimpleButton | undefined {
    return this.content.visible && this.button.visible ? this.button : undefined;
  }

  /** Puts the tab's own block into `content`. */
  protected abstract buildMiddle(): void;

  /** The next level's price, and the button's red dot. */
  protected abstract drawCost(general: MasterVo): void;

  protected abstract onButton(general: MasterVo): void;

  protected override configUI(): void {
    super.configUI();
    const { headings, button, help, fullPicture, emptyPicture } = this.look;
    this.add(stretched('well'), TAB_AREA);
    this.emptyGroup = this.add(new Box(), { x: CENTRE, visible: false });
    this.emptyGroup.add(new Image('iconSkin_json.icon_wen_bg_png'), { centered: true, y: 270 });
    this.emptyGroup.add(new Image(emptyPicture), { centered: true, y: 350 });
    this.content = this.add(new Box());
    this.content.add(new SectionHeading(headings[0], 455), { x: 338, y: 46 });
    this.comparison = this.content.add(new LevelComparison(228, 30), { x: 330, y: 86 });
    this.content.add(new SectionHeading(headings[1], 504), { x: 338, y: 240 });
    this.costGroup = this.content.add(new Box());
    this.costGroup.add(new SectionHeading(headings[2], 504), { x: 338, y: 466 });
    this.costRow = this.costGroup.add(new CostRow(356), { x: 338, y: 490 });
    this.button = this.content.add(new SimpleButton('btnSkin_json.btn_21_png', word(button)), { x: 700, y: 516 });
    this.button.set({ width: 144, height: 61, labelSize: 26 });
    this.onTap(this.button, () => this.withGeneral(this.onButton));
    this.fullPicture = this.content.add(new Image(fullPicture), { centered: true, x: CENTRE, y: 536 });
    this.buildMiddle();
    this.addHelp(help);
  }

  protected override active(): void {
    super.active();
    this.followAmounts(this.drawCost);
    this.listenBus(EventName.UPDATE_MASTER_ATTR, this.ifShown(this.drawLevels));
  }

  protected override draw(general: MasterVo): void {
    const hasNext = this.kind.hasNext(general);
    this.showBody(general);
    this.content.visible = this.kind.canGrow(general);
    this.emptyGroup.visible = !this.content.visible;
    this.costGroup.visible = this.button.visible = hasNext;
    this.fullPicture.visible = !hasNext;
    this.drawLevels(general);
    this.drawCost(general);
  }

  private drawLevels(general: MasterVo): void {
    const { levelOf, titleOf, gainsOf, hasNext } = this.kind;
    const level = levelOf(general);
    const rowOf = ({ key, value: gain }: AttVo) => {
      const shownKey = AttConst.getSwitchAttrType(key);
      return comparedAttr(shownKey, general.getAttValue(shownKey), gain);
    };
    const lines = [
      { current: titleOf(general, level), next: titleOf(general, level + 1) },
      ...gainsOf(general).map(rowOf),
    ];
    this.comparison.show(hasNext(general) ? lines : lines.map(({ current }) => ({ current })), `${general.id}`, level);
  }
}
