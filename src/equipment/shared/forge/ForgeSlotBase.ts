import { Image } from '#core/lib/Image';
import type { GameEvent } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { ResultMarker } from '../ResultMarker';
import type { ForgeManagerBase } from './ForgeManagerBase';
import type { StrengthResult } from './StrengthManagerBase';

const SIZE = 112;
const MIDDLE = { x: SIZE / 2, y: SIZE / 2 };
/** Small enough to stay clear of the name below it. */
const LIGHT = { ...MIDDLE, centered: true, scale: 0.93 };
const BURST_SCALE = 0.6;

/** One slot in a forge's column; a tap lays its item on the anvil. */
export abstract class ForgeSlotBase extends BaseContainer {
  marker: ResultMarker;
  private background: Image;
  private grid: PropsGrid;
  private light: Image;
  private slotIndex: number;

  constructor(index: number) {
    super();
    this.index = index;
  }

  /** 1 to 4. */
  get index(): number {
    return this.slotIndex;
  }

  set index(index: number) {
    this.slotIndex = index;
    this.background.source = `buildSkin_json.defaultBg_${index}_jpg`;
  }

  /** Of the item shown; 0: none. */
  get id(): number {
    return this.grid.propVo?.id ?? 0;
  }

  get selected(): boolean {
    return this.light.visible;
  }

  set selected(value: boolean) {
    this.light.visible = value;
  }

  protected abstract get forge(): ForgeManagerBase;

  setData(item: PropsVo | undefined): void {
    this.grid.setDataByPropVo(item);
    this.grid.visible = !!item;
    this.updateSelState();
  }

  updateSelState(): void {
    this.selected = this.id > 0 && this.id === this.forge.selecteId;
  }

  /** Only the one-key results of its own item show. */
  onStrengBackHandler({ data }: GameEvent<StrengthResult>): void {
    if (data.isKey !== 1 || data.equipId !== this.id) return;
    if (data.result === 1) {
      this.marker.burst();
      this.marker.showStill('buildSkin_json.strengSuc_png', [0, 500, 300]);
    } else this.marker.showStill('buildSkin_json.strengFail_png', [100, 400, 300]);
  }

  protected override configUI(): void {
    this.set({ width: SIZE, height: SIZE });
    this.background = this.add(new Image(), { width: SIZE, height: SIZE });
    this.grid = this.add(new PropsGrid(), { touchable: false, visible: false });
    this.grid.showNameLabel();
    this.light = this.add(new Image('buildSkin_json.lightSel_png'), { ...LIGHT, visible: false });
    // Under the item's name and marks, which reach over its edge.
    this.addChild(this.grid.set({ bgVisible: false }));
    this.marker = this.add(new ResultMarker(), { ...MIDDLE, scale: BURST_SCALE });
    this.onTap(this, () => {
      if (this.id > 0) this.forge.selecteId = this.id;
    });
  }
}
