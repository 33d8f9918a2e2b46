/*
 * Shows one wash attribute of an item, coloured by how near it is to its highest value, and lets a
 * tap lock it. `setData` decides whether the row is open, and the text, the lock box and the taps
 * follow from that. The locks live in `BuildWashManager`, which the row asks anew each time. The
 * row does not hear changes made elsewhere, so after the locks are cleared it needs `setData` to
 * redraw its mark.
 */
import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import type { AttVo } from '#core/role/AttVo';
import type { PropsVo } from '#items/PropsVo';
import { openWashRows } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { Effect } from '#ui/effect/Effect';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { attributeText } from '../../shared/forge/forgeTexts';
import { GearConst } from '../../shared/GearConst';
import { BuildWashManager } from './BuildWashManager';
import { word } from './washTexts';

const [WIDTH, HEIGHT] = [340, 60];
const LOCK = { x: 306, y: HEIGHT / 2, centered: true };
const SHIMMER = { id: 10024, width: 203, margin: 40 };
/**
 * Indexed by `row - 1`, so a closed row 2 shows `opensAtViolet`.
 */
const WHY_CLOSED = ['opensAtBlue', 'opensAtViolet', 'opensAtOrange'] as const;

/** One of the three wash attributes of an item, which a tap locks and unlocks. */
export class BuildWashItem extends BaseContainer {
  private label: Label;
  private lockBox: Image;
  private lockMark: Image;
  /** Only while the row is open. */
  private item: PropsVo | undefined;

  /** `row` counts from 1. */
  constructor(private readonly row: number) {
    super();
  }

  get isLocked(): boolean {
    return BuildWashManager.getInstance().getSelectList().includes(this.row);
  }

  /**
   * Undefined both for a closed row and for an open one that has no attribute yet; `describe`
   * tells the two apart by `item`.
   */
  private get attribute(): AttVo | undefined {
    return this.item?.washList[this.row - 1];
  }

  /** Without an item the row is closed. */
  setData(item: PropsVo | undefined): void {
    // If the item's quality opens two rows, rows 1 and 2 keep the item and row 3 drops it.
    this.item = item && this.row <= openWashRows(item.color) ? item : undefined;
    this.label.htmlText = this.describe();
    this.lockBox.visible = !!this.attribute;
    this.drawLock();
  }

  /** Runs over a row that has just been rolled. */
  shimmer(): void {
    if (!this.item || this.isLocked) return;
    const { x, width } = this.label;
    // Stretches the effect over the text plus a margin: a label 163 wide gives (163 + 40) / 203 =
    // 1.
    const look = { blendMode: 'add', scaleX: (width + SHIMMER.margin) / SHIMMER.width, scaleY: 0.5 } as const;
    this.startEffect(Effect.createEffect(SHIMMER.id).set({ ...look, needPlay: true }), x + width / 2, HEIGHT / 2);
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.add(new Image('buildSkin_json.washRowBg_png'));
    this.label = this.add(new Label(), { x: 20, verticalCenter: 0, size: 24 });
    this.lockBox = this.add(new Image('buildSkin_json.washSelBg_png'), LOCK);
    this.lockMark = this.add(new Image('buildSkin_json.washSel_png'), LOCK);
    this.onTap(this, this.toggleLock);
  }

  private describe(): string {
    const { item, attribute, row } = this;
    if (!item) return HtmlUtil.condition(word(WHY_CLOSED[row - 1]), false);
    if (!attribute) return `${row}.${word('unwashed')}`;
    const manager = BuildWashManager.getInstance();
    // This is 0 when no pool ends with the attribute, and the value then gets the colour of the
    // lowest band.
    const highest = manager.getWashAttMax(item.color, Number(item.subType), attribute.key);
    return HtmlUtil.quality(
      `${row}.${attributeText(attribute)}`,
      manager.getWashColorByValue(attribute.value, highest),
    );
  }

  private drawLock(): void {
    this.lockMark.visible = !!this.attribute && this.isLocked;
  }

  private toggleLock(): void {
    if (!this.item || !this.attribute) return;
    const manager = BuildWashManager.getInstance();
    SoundUtil.playEffectSound(GearConst.TAP_SOUND);
    // Unlocking comes first, so it still works at the limit. With three open rows, two can be
    // locked and a third tap shows the message.
    if (this.isLocked) manager.delSelect(this.row);
    else if (manager.canLockAnother(this.item)) manager.addSelect(this.row);
    else Message.show(word('tooManyLocks'));
    this.drawLock();
  }
}
