/*
 * Shows the entries of a gift's award package as a grid of cells, of which one can be marked, and
 * sends a use request for the gift with that choice. `setData` clears the previous choice and
 * refills the grid, a tap on a cell records it in `gSelectGrid`, and `useGift` reads the choice
 * back from that cell. Cells are kept in `gGridList` and used again by later gifts, so whatever is
 * attached to them has to be reset each time.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { AwardPackageManager } from '#core/role/AwardPackageManager';
import { Scroller } from '#engine';
import { PropsType, UseEffectType } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { NumberStepper } from '#ui/widgets/NumberStepper';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { PropsConst } from '../PropsConst';
import { PropsVo } from '../PropsVo';
import { PropAwardTip } from '../shared/PropAwardTip';
import { word } from './dialogTexts';

const PER_ROW = 4;
const CELL_STEP = 138;

const isCard = ({ type }: PropsVo) => type === PropsType.MASTER_CARD || type === PropsType.SUB_MASTER_CARD;

/** Lets the player pick one entry of a choose-one gift, and how many gifts to open. */
export class PropsGiftPanel extends PopPanel {
  private gPropsVo: PropsVo;
  private gSelectGrid: PropsNameGrid | undefined;
  private gGridList: PropsNameGrid[];
  private scroller: Scroller;
  private mark: Image;
  private stepper: NumberStepper;
  private useButton: SimpleButton;

  constructor() {
    super('', true, 2, 1);
    this.setSize(618, 450);
    this.setImgTitle('bagUse');
    this.setInnerBg(572, 235);
  }

  setData(gift: PropsVo): void {
    this.gPropsVo = gift;
    // The request names one stack.
    this.stepper.maximum = Math.min(gift.count, PropsConst.MAX_REQUEST_COUNT);
    this.stepper.text = 1;
    // Without a package there is nothing to pick, least of all from the gift shown before.
    const entries = AwardPackageManager.getInstance().getRewardPackage(gift.effectList[0])?.awardList ?? [];
    const choices = PropsVo.fromEntries(entries);
    // The mark is a child of a cell that will be used again, so it would otherwise appear on an
    // entry of the new gift that nobody picked.
    this.mark.removeFromParent();
    this.gSelectGrid = undefined;
    this.scroller.content.removeChildren();
    this.scroller.scrollV = 0;
    for (const [index, choice] of choices.entries()) {
      // A cell is made once per index and keeps its place; a shorter gift simply leaves the later
      // ones out of the scroller.
      this.gGridList[index] ??= this.createCell(index);
      this.scroller.content.addChild(this.gGridList[index]).setDataByPropVo(choice);
    }
    // One card among the choices hides the stepper, and the count then stays at the 1 set above.
    this.stepper.visible = !choices.some(isCard);
    this.useButton.y = this.stepper.visible ? 362 : 345;
  }

  protected override configUI(): void {
    this.gPropsVo = new PropsVo();
    this.gGridList = [];
    this.scroller = this.add(new Scroller(), { x: 25, y: 80, width: 568, height: 225, scrollPolicyH: 'off' });
    this.mark = new Image('btnSkin_json.btn_right_2_png').set({ x: 15, y: 15, scale: 2, touchable: false });
    this.stepper = this.add(new NumberStepper(300), { x: 120, y: 318 });
    this.stepper.showTenBtn();
    this.useButton = this.add(new SimpleButton('smeltSkin_json.useBtn_png'), { horizontalCenter: 0 });
    this.onTap(this.useButton, this.useGift);
  }

  private createCell(index: number): PropsNameGrid {
    // Index 5 lands in the second column of the second row, at x = 138 + 20 = 158 and y = 138.
    const [x, y] = [(index % PER_ROW) * CELL_STEP + 20, Math.floor(index / PER_ROW) * CELL_STEP];
    const cell = new PropsNameGrid().set({ x, y, height: 135 });
    cell.setScaleType(-1);
    this.onTap(cell.contentGp, () => {
      this.gSelectGrid = cell;
      // There is a single mark, so adding it here takes it from the cell picked before.
      cell.addChild(this.mark);
    });
    return cell;
  }

  private useGift(): void {
    const choice = this.gSelectGrid?.propVo;
    if (!choice) {
      Message.show(word('chooseAward'));
      return;
    }
    // Copied now so that `onSent` still refers to this gift if `setData` has loaded another by
    // then.
    const { id, effectType } = this.gPropsVo;
    const onSent = (count: number) => {
      if (effectType !== UseEffectType.ADD_SELECT_PROPS_GIFT || isCard(choice)) return;
      // An entry of 2 items with 3 gifts opened is announced as 6.
      PropAwardTip.setPropsList([new PropsVo(choice.tid, choice.count * count)]);
    };
    // `userId` carries the `tid` of the chosen entry here, not a general's id.
    GameDispatcher.getInstance().emit(EventName.USE_PROP_BY_ID, {
      id,
      userId: choice.tid,
      count: this.stepper.value,
      isJumpView: false,
      onSent,
    });
    this.close();
  }
}
