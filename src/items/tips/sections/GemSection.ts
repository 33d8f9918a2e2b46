import { EquipManager } from '../../EquipManager';
import { PropsManager } from '../../PropsManager';
import type { PropsVo } from '../../PropsVo';
import { EquipGemsynTipsItem } from './EquipGemsynTipsItem';
import { LineList } from './LineList';
import { LINE_SIZE, type SectionStyle } from './SectionStyle';
import { TipSection } from './TipSection';

/** The inlaid gems of a piece of equipment; empty holes leave no gap. */
export class GemSection extends TipSection<PropsVo> {
  private readonly lines = this.body.add(new LineList(() => new EquipGemsynTipsItem()));

  constructor(style: SectionStyle) {
    super(style, 'gems');
  }

  protected override fill(item: PropsVo): boolean {
    const holes = EquipManager.getInstance().getEquipByVo(item)?.gemInfoList ?? [];
    const gems = holes.filter(({ stoneTid }) => PropsManager.getInstance().getPropConfigData(stoneTid));
    const scale = this.style.textSize / LINE_SIZE;
    // The level badge stands out to the left.
    this.lines.show(gems, (line, data, index) => line.set({ data, x: 6, y: 42 * index, scaleX: scale, scaleY: scale }));
    return gems.length > 0;
  }
}
