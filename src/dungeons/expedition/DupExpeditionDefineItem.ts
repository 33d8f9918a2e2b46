/*
 * Draws one defender with his head, his name and three bars for what he has left. The bars work in
 * reverse: the full bars belong to the background, and a dark image covers the lost part from the
 * right. setData shows the general at full strength, and setAttr then applies the values known
 * from the server. A cover over the whole cell marks a defender without hit points.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { AttConst } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';

/**
 * The frame, the dark covers and the calculation in setAttr all use these numbers, so they move
 * together.
 */
const BAR = { x: 7, y: 151, width: 97, height: 10, step: 13 };
/** From the top. */
const BAR_KEYS = [
  [AttConst.ATTR_HP_NOW, AttConst.ATTR_HP_MAX],
  [AttConst.ATTR_MP_NOW, AttConst.ATTR_MP_MAX],
  [AttConst.ATTR_ARMY_NOW, AttConst.ATTR_ARMY_MAX],
];

/** A defender of the expedition, with what earlier fights have left of his hit points, mana and troops. */
export class DupExpeditionDefineItem extends BaseContainer {
  /** One for each bar: it darkens the lost share. */
  losses: Image[];
  deadCover: Box;
  private config: MasterConfigVo | undefined;
  private head: MasterHeadGrid;
  private nameLabel: Label;

  get data(): MasterConfigVo | undefined {
    return this.config;
  }

  setData(config: MasterConfigVo): void {
    const general = MasterVo.fromConfig(config);
    this.config = config;
    this.head.show(config.tid, HeadMode.KIND, false);
    this.head.setMasterTipInfo(general);
    this.nameLabel.htmlText = general.fullName;
    // Clears what an earlier defender may have left in this cell before new values arrive.
    this.resetAttr();
  }

  setAttr(values: ReadonlyMap<number, number>): void {
    for (const [index, keys] of BAR_KEYS.entries()) {
      // A missing key counts as 0 for both values, so max is not above now, the width is 0 and the
      // bar looks full. That test also keeps a max of 0 out of the division.
      const [now, max] = keys.map((key) => values.get(key) ?? 0);
      // With 30 of 100 left, the cover is 97 * 70 / 100 = 67.9 wide and starts at 7 + 97 - 67.9 =
      // 36.1, so its right edge stays at 104.
      const width = max > now ? (BAR.width * (max - now)) / max : 0;
      this.losses[index].set({ x: BAR.x + BAR.width - width, width });
    }
    // Read without a default on purpose of the comparison: a value that is absent is not 0, so a
    // defender with no data is not shown as dead.
    this.deadCover.visible = values.get(AttConst.ATTR_HP_NOW) === 0;
  }

  resetAttr(): void {
    this.setAttr(new Map());
  }

  protected override configUI(): void {
    this.head = this.add(new MasterHeadGrid());
    this.add(new Image('dupSkin_json.defineNameBg_png'), { x: -5, y: 114 });
    this.nameLabel = this.add(new Label(), { x: -15, y: 118, width: 141, size: 22, textAlign: 'center' });
    this.add(new Image('dupSkin_json.tiao_kuang_png'), { x: BAR.x - 4, y: BAR.y - 4 });
    // One cover for each entry of BAR_KEYS in the same order, since setAttr finds them by index.
    this.losses = BAR_KEYS.map((_, index) =>
      this.add(new Image('dupSkin_json.tiao_bg_png'), { y: BAR.y + BAR.step * index, height: BAR.height }),
    );
    // Added last to lie over head and bars; being untouchable, it leaves taps to the head beneath.
    this.deadCover = this.add(new Box(), { touchable: false });
    this.deadCover.add(new Image('bgSkin_json.bg_14_png'), { x: -5, width: 121, height: 194 });
    this.deadCover.add(new Image('dupSkin_json.deadIcon_png'), { x: 55, y: 56, centered: true });
  }
}
