/*
 * Lets the player choose a product, set how many times to make it and ask for the make. The choice
 * lives in `AlchemyManager.selectTid`, set outside this panel; its change event, like a bag
 * change, leads to `refill`, which rebuilds the materials and resets the count. Slider and buttons
 * all end in `showCount`, which keeps the slider, the label and the amounts in step. The make
 * itself goes out as an event that `AlchemyController` checks and sends.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { CountSlider } from '#items/shared/CountSlider';
import { hearBag } from '#items/shared/hearBag';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { RebirthMainConst } from '../hub/RebirthMainConst';
import { RebirthMainManager } from '../hub/RebirthMainManager';
import type { AlchemyConfigVo } from './AlchemyConfigVo';
import { AlchemyManager } from './AlchemyManager';
import { word } from './alchemyTexts';

/**
 * Also the position of the product's grid, over which the slot is laid, so a tap there opens the
 * selection whether or not a product is chosen.
 */
const SLOT = { x: 584, y: 96, width: 112, height: 112 };
const MATERIAL_STEP = 120;

/** Where the player picks a product and makes it so many times. */
export class AlchemyPanel extends PopPanel {
  private product: PropsGrid;
  private slot: Box;
  private plusSign: Image;
  private materialRow: Box;
  /**
   * In the order of the recipe's `material`; `showCount` pairs the two by index.
   */
  private materials: PropsNameGrid[];
  private slider: CountSlider;
  private countLabel: Label;

  constructor() {
    super('', false, -1);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle('alchemy');
  }

  /**
   * Looked up anew at each read, so it follows `selectTid`; undefined while nothing is chosen.
   */
  private get recipe(): AlchemyConfigVo | undefined {
    const manager = AlchemyManager.getInstance();
    return manager.getAlchemyConfigData(manager.selectTid);
  }

  /** At least 1, also when the materials are short. */
  private get maximum(): number {
    const manager = AlchemyManager.getInstance();
    // With short materials the manager says 0 and this gives 1, so the label reads "1/1". A make
    // is then still asked for, and the controller answers that the materials are too few.
    return Math.max(1, manager.makeMaxCount(manager.selectTid));
  }

  protected override configUI(): void {
    // `releaseMaterials` splices this array, so it must exist before the first `refill`.
    this.materials = [];
    this.add(new Image(UrlManager.getAlchemyPanelBgUrl()), { x: 70, y: 17 });
    this.add(new Label(), { horizontalCenter: 0, y: 52, size: 24, htmlText: word('slotHint'), ...Label.OUTLINED });
    this.product = this.add(new PropsGrid(), { x: SLOT.x, y: SLOT.y });
    this.product.hideBg();
    this.slot = this.add(new Box(), SLOT);
    this.plusSign = this.slot.add(new Image('btnSkin_json.btn_add_1_png'), { horizontalCenter: 0, verticalCenter: 0 });
    this.onTap(this.slot, () => GameDispatcher.getInstance().emit(EventName.OPEN_ALCHEMY_SELECT_PANEL));
    this.materialRow = this.add(new Box(), { horizontalCenter: 0, y: 356 });
    this.buildCounter();
    this.onTap(this.add(new SimpleButton('alchemySkin_json.makeBtn_png'), { horizontalCenter: 0, y: 560 }), this.make);
  }

  protected override active(): void {
    this.listen(AlchemyManager.getInstance(), AlchemyManager.SELECT_CHANGE, this.refill);
    this.whileActive(hearBag(this.refill, this));
    this.listen(RebirthMainManager.getInstance(), RebirthMainManager.FLAG_VALUE_CHANGE, this.updateDot);
    this.refill();
  }

  protected override deActive(): void {
    // Forgets the choice, so that the panel opens with an empty slot next time.
    AlchemyManager.getInstance().selectTid = 0;
    this.releaseMaterials();
  }

  private buildCounter(): void {
    const slider = new CountSlider({ width: 300, height: 28 }, { width: 45, height: 55 }, -66, 321);
    this.slider = this.add(slider, { x: 490, y: 510 });
    this.countLabel = this.add(new Label(), { horizontalCenter: 0, y: 470, size: 22, ...Label.OUTLINED });
    // The slider may report less than 1; the count is raised to 1, and `showCount` writes it back
    // to the slider.
    slider.addEventListener(CountSlider.EVENT_CHANGE, () => this.showCount(Math.max(slider.value, 1)), this);
    this.onTap(slider.minusButton, () => this.lowerTo(slider.value - 1));
    this.onTap(slider.plusButton, () => this.raiseTo(slider.value + 1));
    this.onTap(this.add(new SimpleButton('alchemySkin_json.minBtn_png'), { x: 336, y: 500 }), () => this.lowerTo(1));
    const maxButton = this.add(new SimpleButton('alchemySkin_json.maxBtn_png'), { x: 868, y: 500 });
    this.onTap(maxButton, () => this.raiseTo(this.maximum));
  }

  /**
   * Starts over for the current choice. A bag change leads here too, so a count of 4 falls back to
   * 1 when the bag changes.
   */
  private refill(): void {
    const { recipe } = this;
    this.updateDot();
    this.releaseMaterials();
    this.materials = (recipe?.material ?? []).map(({ tid, count }, index) => {
      const cell = this.materialRow.add(PropsNameGrid.getPropsNameGrid(), { x: index * MATERIAL_STEP, y: 0 });
      cell.setScaleType(1);
      cell.showNameLabel();
      cell.setData(tid, count);
      return cell;
    });
    if (recipe) this.product.setData(recipe.tid, recipe.num);
    else this.product.setDataByPropVo(null);
    this.plusSign.visible = !recipe;
    // The limit is set before `showCount(1)`, which also needs the new material cells: it indexes
    // them by the recipe's entries.
    this.slider.setMaxValue(this.maximum);
    this.showCount(1);
  }

  private releaseMaterials(): void {
    // `splice(0)` empties the array as it hands over the cells, so a second call finds nothing to
    // dispose of twice.
    for (const cell of this.materials.splice(0)) cell.dispose();
  }

  private updateDot(): void {
    const canMake = RebirthMainManager.getInstance().getFlagValue(RebirthMainConst.ALCHEMY) > 0;
    // The dot invites a choice: it shows while something can be made and the slot is still empty.
    ThingTipManager.setTipIcon(this.slot, canMake && !this.recipe, 90, -4);
  }

  private showCount(makes: number): void {
    const { recipe } = this;
    this.slider.value = makes;
    this.countLabel.text = `${makes}/${this.maximum}`;
    if (!recipe) return;
    // A recipe that gives 2 and takes 5 of a material shows 6 and 15 for 3 makes.
    this.product.setCount(recipe.num * makes);
    for (const [index, { count }] of recipe.material.entries()) this.materials[index].setCount(count * makes, true);
  }

  /**
   * The message comes when the count is already at its end. Above 1, both callers' targets, one
   * less or 1 itself, stay at 1 or more.
   */
  private lowerTo(makes: number): void {
    if (this.slider.value <= 1) Message.show(word('atLeast'));
    else this.showCount(makes);
  }

  private raiseTo(makes: number): void {
    // With a maximum of 5, plus at 4 gives 5, and plus at 5 gives the message. When the maximum is
    // 1, raising is refused at once.
    if (this.slider.value >= this.maximum) Message.show(word('atMost'));
    else this.showCount(makes);
  }

  private make(): void {
    const { recipe } = this;
    if (recipe) GameDispatcher.getInstance().emit(EventName.ALCHEMY, { tid: recipe.tid, count: this.slider.value });
    else Message.show(word('chooseFirst'));
  }
}
