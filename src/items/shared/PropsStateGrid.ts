import { Image } from '#core/lib/Image';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { stretched } from '#ui/widgets/stretched';

/** An item cell that can be ticked off as claimed. */
export class PropsStateGrid extends PropsNameGrid {
  private stateMask: Image | undefined;
  private stateMark: Image | undefined;

  /** Whether the award is claimed. */
  set selected(value: boolean) {
    this.stateMask?.set({ visible: value });
    this.stateMark?.set({ visible: value });
  }

  /** A negative type is the full size. */
  override setScaleType(type = 1): void {
    super.setScaleType(type);
    const hidden = { visible: false, touchable: false, inLayout: false };
    this.stateMask ??= this.add(stretched('shade'), {
      ...hidden,
      x: 8,
      y: 8,
      alpha: 0.5,
    });
    this.stateMark ??= this.add(new Image('btnSkin_json.btn_right_2_png'), hidden);
    const [side, scale, corner] = type < 0 ? [98, 1.5, 25] : [67, 1.3, 15];
    this.stateMask.set({ width: side, height: side });
    this.stateMark.set({ scale, x: corner, y: corner });
  }

  /** Opens the item's card as a tap would, for a cell whose own touches are off. */
  showTips(): void {
    this.openTips();
  }

  override reset(): void {
    this.selected = false;
    super.reset();
  }
}
