import { ColorType } from '#protocol';

/** The pages of the collection book. */
export class BookConst {
  static readonly PAGE_MASTER = 1;
  static readonly PAGE_SUB_MASTER = 2;
  static readonly PAGE_HORSE = 3;
  static readonly PAGE_GOD_EQUIP = 4;
  static readonly PAGE_GOD_CLOTH = 5;

  /** The qualities that have a section, in their order. Red templates are in no book. */
  static readonly COLORS = Array.from({ length: ColorType.ORANGE }, (_, index) => ColorType.ORANGE - index);
}
