import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import type { MasterVo } from '../data/MasterVo';

/** A general's quality step on a disc in its colour; hidden before the first step. */
export class QualityBadge extends Box {
  private readonly disc = this.add(new Image());
  private readonly number = this.add(new Image());

  constructor(private readonly kind: 'Small' | 'Big') {
    super();
    this.number.set(kind === 'Small' ? { x: 5, y: 8, scale: 0.8 } : { x: 8, y: 12 });
  }

  show({ color, colorLvl }: Pick<MasterVo, 'color' | 'colorLvl'>): void {
    this.visible = colorLvl > 0;
    if (!this.visible) return;
    this.disc.source = `master_2_json.quality${this.kind}Item_${color}_png`;
    this.number.source = `master_2_json.qualityNum_${colorLvl}_png`;
  }
}
