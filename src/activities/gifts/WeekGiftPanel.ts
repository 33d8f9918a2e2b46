/*
 * Shows the gifts of one copy in a window with a header picture and a scrolling list. The copy
 * brings the pictures and the manager; the rows come from offersOf and are rebuilt at each
 * UPDATE_DATA. The list must exist before active draws into it, which is why configUI creates it.
 */
import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { offersOf } from './offersOf';
import { PaidGiftBaseManager } from './PaidGiftBaseManager';
import type { WeekGiftCopy } from './WeekGiftBaseController';
import { WeekGiftItem } from './WeekGiftItem';

/**
 * The place of the list, also used to lay the shade over its lower edge.
 */
const LIST = { x: 29, y: 233, width: WeekGiftItem.WIDTH, height: 423 };
const SHADE = 34;

/** The gifts of a week or of a month, in a window of their own. */
export class WeekGiftPanel extends PopPanel {
  declare readonly copy: WeekGiftCopy;
  private list: ZorScroller<WeekGiftItem>;

  constructor() {
    super('', true, 2, 1);
    this.setSize(1040, 683);
    this.setTitle('', true);
    this.setInnerBg(994, 584, 23, 75);
  }

  protected override configUI(): void {
    const { title, headerUrl } = this.copy;
    this.add(new Image('activitySkin_json.bg_2_png'), { x: 205, y: -75 });
    this.add(new Image(title), { x: 425 });
    this.add(new Image('activitySkin_json.bg_1_png'), { x: -48, touchable: false });
    // The mirrored twin of the picture before it: it reaches leftward from 1088, 48 beyond the
    // window's width of 1040.
    this.add(new Image('activitySkin_json.bg_1_png'), { x: 1088, scaleX: -1, touchable: false });
    this.add(new Image('activitySkin_json.bg_4_png'), { x: -98, y: 468, touchable: false });
    this.add(new Image(headerUrl), { x: 29, y: 81 });
    this.list = this.add(new ZorScroller(WeekGiftItem, LIST.width, LIST.height, 0, 4), { x: LIST.x, y: LIST.y });
    this.list.scrollPolicyH = 'off';
    const shade = new Image('bgSkin_json.bg_shade_png');
    // Added last, so it lies over the rows, and untouchable, so that they can still be tapped. Its
    // y and height must follow the spread to replace those of the list: 233 + 423 - 34 puts it at
    // 622.
    this.add(shade, { ...LIST, y: LIST.y + LIST.height - SHADE, height: SHADE, touchable: false });
  }

  protected override active(): void {
    this.listen(this.copy.Manager.getInstance(), PaidGiftBaseManager.UPDATE_DATA, this.draw);
    // Gifts that came before the window opened send no new event, so they are drawn at once.
    this.draw();
    this.list.scrollV = 0;
  }

  private draw(): void {
    this.list.replaceAllDataProvider(offersOf(this.copy));
  }
}
