import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { DownMenu } from '#ui/menu/DownMenu';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { PrepFightItem } from '../shared/PrepFightItem';
import { PrepFightShowItem } from '../shared/PrepFightShowItem';
import { type PrepWord, prepWord } from './prepTexts';

/** What a kind's selection may want to look different. */
export interface PrepFightLook {
  /** The name of the title picture. */
  title?: string;
  /** Marked-up text above the list. */
  heading?: string;
  confirmLabel?: string;
  /** A shorter list leaves room above the slots. */
  listHeight?: number;
  /** Widens the panel on the left, for tabs. */
  leftRoom?: number;
  /** Whether a tap beside the panel closes it; by default it does. */
  closesOutside?: boolean;
}

const LIST_HEIGHT = 316;
const CONFIRM_PLACE = { x: 838, y: 541, width: 134, height: 65 };
/** The place of an entry is the value that it filters by; the first lets all pass. */
const TYPES: readonly PrepWord[] = ['anyType', 'force', 'intellect', 'commander'];
const COUNTRIES: readonly PrepWord[] = ['anyCountry', 'wei', 'shu', 'wu', 'warlords'];

/** The window and the controls of an army selection; `PrepFightBasePanel` makes them work. */
export class PrepFightBaseFrame extends PopPanel {
  gBtnFight: SimpleButton;
  /** Holds all controls, so that they move together for `leftRoom`. */
  protected gContent: Box;
  protected gSelectedWord: Label;
  protected gSelectScroller: ZorScroller<PrepFightItem>;
  protected gScrollBg: Image;
  /** The shade over the lower edge of the list. */
  protected gTopBg: Image;
  protected gBtnAdd: SimpleButton;
  protected gAdviserItem: PrepFightShowItem;
  protected gBtnSweep: SimpleButton;
  protected gGroupShow: Box;
  protected gShowHeadList: PrepFightShowItem[];
  protected gDownMenuType: DownMenu;
  protected gDownMenuCountry: DownMenu;
  protected gGroupFoodGrass: Box;
  protected gLabFoodCost: Label;
  protected gLabFoodAll: Label;

  constructor(look: PrepFightLook) {
    super('', true, 2, 1, look.closesOutside, false);
    const { title = 'prepFight', heading, confirmLabel, listHeight = LIST_HEIGHT, leftRoom = 0 } = look;
    this.setSize(1007 + leftRoom, 674);
    this.setImgTitle(title);
    this.setInnerBg(960, 575, 23 + leftRoom, 77);
    this.gContent.x = leftRoom;
    this.gSelectedWord.htmlText = heading ?? prepWord('chooseGenerals');
    this.gBtnFight.label = confirmLabel ?? prepWord('fight');
    this.gSelectScroller.height = listHeight;
    this.gScrollBg.height = listHeight + 15;
    this.gTopBg.y = 423 - LIST_HEIGHT + listHeight;
  }

  // `configUI` reads these four, so an override may use no field.
  protected get cellClass(): new () => PrepFightItem {
    return PrepFightItem;
  }

  protected get slotClass(): new (
    index: number,
  ) => PrepFightShowItem {
    return PrepFightShowItem;
  }

  protected get slotRow(): { count: number; step: number; scale: number } {
    return { count: 5, step: 120, scale: 1 };
  }

  protected get typeEntries(): string[] {
    return TYPES.map((name) => prepWord(name));
  }

  protected override configUI(): void {
    this.gContent = this.add(new Box());
    this.addList();
    this.addSlots();
    this.addConfirmation();
  }

  private addList(): void {
    const box = this.gContent;
    this.gSelectedWord = box.add(new Label(), { x: 42, y: 93, size: 24 });
    this.gScrollBg = box.add(stretched('field'), { x: 26, y: 132, width: 955 });
    this.gSelectScroller = box.add(new ZorScroller(this.cellClass, 955, LIST_HEIGHT), { x: 34, y: 141 });
    this.gTopBg = box.add(new Image('prepFightSkin_json.prepFight_7_png'), { x: 26, width: 947, touchable: false });
    this.gDownMenuType = box.add(new DownMenu(210), { x: 519, y: 78 });
    this.gDownMenuType.setMenuList(this.typeEntries);
    this.gDownMenuCountry = box.add(new DownMenu(210), { x: 760, y: 78 });
    this.gDownMenuCountry.setMenuList(COUNTRIES.map((name) => prepWord(name)));
  }

  private addSlots(): void {
    const box = this.gContent;
    const { count, step, scale } = this.slotRow;
    box.add(new Image('prepFightSkin_json.prepFight_5_png'), { x: 44, y: 466 });
    this.gBtnAdd = box.add(new SimpleButton('prepFightSkin_json.prepFight_4_png'), {
      x: 72,
      y: 518,
      width: 83,
      height: 82,
    });
    this.gAdviserItem = box.add(new PrepFightShowItem(), { x: 59, y: 500, visible: false });
    box.add(stretched('well'), { x: 188, y: 466, width: 627, height: 186 });
    box.add(new Image('prepFightSkin_json.prepFight_2_png'), { x: 193, y: 471 });
    this.gGroupShow = box.add(new Box(), { x: 205, y: 500 });
    this.gShowHeadList = Array.from({ length: count }, (_, index) =>
      this.gGroupShow.add(new this.slotClass(index), { x: index * step, scale }),
    );
  }

  private addConfirmation(): void {
    const box = this.gContent;
    this.gGroupFoodGrass = box.add(new Box(), { x: 820, y: 480 });
    this.gLabFoodCost = this.gGroupFoodGrass.add(new Label(), { size: 22 });
    this.gLabFoodAll = this.gGroupFoodGrass.add(new Label(), { y: 28, size: 22 });
    this.gBtnFight = box.add(new SimpleButton('btnSkin_json.btn_3_png'), CONFIRM_PLACE);
    this.gBtnSweep = box.add(new SimpleButton('btnSkin_json.btn_3_png', prepWord('sweep')), CONFIRM_PLACE);
  }
}
