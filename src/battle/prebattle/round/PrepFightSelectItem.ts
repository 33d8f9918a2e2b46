/*
 * Draws one place of a line-up and reports taps on it. `setData` fills the place, and
 * `updateMasterState` then sets frame and question mark; it has to follow each change of data,
 * because the mark depends on the general held at that moment. A tap sends the general upwards, so
 * a list's owner can listen in one place.
 */
import { Image } from '#core/lib/Image';
import { eventType } from '#engine';
import type { MasterVo } from '#generals/data/MasterVo';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { BattleSide } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';

/** In a hidden line-up it is not told which of the generals fights next. */
export const LineUpState = { HIDDEN: 0, CHOSEN: 1, SHOWN: 2 } as const;

const WHOLE = { percentWidth: 100, percentHeight: 100 };

/** One general of a line-up, or an empty slot. One who can fight no more is grey. */
export class PrepFightSelectItem extends BaseContainer {
  /** A general who can fight was tapped; it bubbles. */
  static readonly EVENT_SELECT_MASTER = eventType<MasterVo>('EVENT_SELECT_MASTER');

  data: MasterVo | undefined;
  private ground: Image;
  private head: MasterHeadGrid;
  private nameLabel: Label;
  private fallenMark: Image;
  private frame: Image;
  private questionMark: Image;

  setData(general: MasterVo | undefined, side: BattleSide): void {
    // Compared with 0 itself: an empty slot gives undefined and must not look fallen, though
    // `canFight` is false for both.
    const isFallen = general?.battleState === 0;
    const isAttacker = side === BattleSide.ATTACK;
    this.data = general;
    this.ground.source = isAttacker ? 'prepFightSkin_json.attackerCell_png' : 'prepFightSkin_json.defenderCell_png';
    this.ground.alpha = general ? 1 : 0.4;
    if (general) this.head.show(general.tid, HeadMode.KIND, false);
    else this.head.reset();
    this.nameLabel.htmlText = general?.fullName ?? '';
    this.fallenMark.visible = isFallen;
    // Runs for a living general too, which takes the grey off a cell used before.
    for (const part of [this.ground, this.head, this.nameLabel]) ColorUtil.setGray(part, isFallen);
  }

  /** @param state A `LineUpState`. */
  updateMasterState(state: number): void {
    this.frame.visible = state === LineUpState.CHOSEN;
    // A fallen general or an empty slot gets no mark, as neither can fight next.
    this.questionMark.visible = state === LineUpState.HIDDEN && this.canFight;
  }

  protected override configUI(): void {
    // With untouchable children, a tap on the head or the name lands on the cell itself, where the
    // listener sits.
    this.set({ width: 215, height: 108, touchChildren: false });
    this.ground = this.add(new Image(), WHOLE);
    this.head = this.add(new MasterHeadGrid(), { x: 4, y: 4, scale: 0.9 });
    this.nameLabel = this.add(new Label(), { x: 100, y: 22, width: 112, size: 22, textAlign: 'center' });
    this.fallenMark = this.add(new Image('prepFightSkin_json.prepFight_12_png'), { x: 120, y: 50, scale: 0.8 });
    this.questionMark = this.add(new Image('iconSkin_json.icon_wen_bg_png'), { x: 132, y: 50, width: 48, height: 48 });
    this.frame = this.add(stretched('selection'), WHOLE);
    this.onTap(this, () => {
      if (this.data && this.canFight) this.dispatchEventWith(PrepFightSelectItem.EVENT_SELECT_MASTER, true, this.data);
    });
  }

  private get canFight(): boolean {
    return Boolean(this.data?.battleState);
  }
}
