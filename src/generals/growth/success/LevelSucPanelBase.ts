import { ColorUtil } from '#ui/util/ColorUtil';
import { MasterManager } from '../../data/MasterManager';
import type { MasterVo } from '../../data/MasterVo';
import { comparedAttr } from '../../shared/attrLines';
import { GrowthSucBasePanel } from '../../shared/GrowthSucBasePanel';
import { LevelComparison } from '../../shared/LevelComparison';
import { HeadMode, MasterHeadGrid } from '../../shared/MasterHeadGrid';
import { growthWord } from '../growthTexts';
import type { LevelKind } from '../levelKinds';
import { SHOWN_KEYS } from '../shownKeys';

/** Shows a general's new level beside the last one, and what it has brought. */
export abstract class LevelSucPanelBase extends GrowthSucBasePanel {
  protected masterId: number;
  private head: MasterHeadGrid;
  private comparison: LevelComparison;

  protected abstract get kind(): LevelKind;

  /** Call it once the panel is open; the record holds the new level and values already. */
  setData(general: MasterVo): void {
    const { levelOf, titleOf, effectOf } = this.kind;
    const level = levelOf(general);
    const before = MasterManager.getInstance().getCurAttrData(general.id);
    const rows = SHOWN_KEYS.map((key) => {
      const now = general.getAttValue(key);
      const old = Math.min(before?.find((attr) => attr.key === key)?.value ?? now, now);
      return comparedAttr(key, old, now - old);
    });
    const titles = { current: titleOf(general, level - 1), next: titleOf(general, level) };
    this.masterId = general.id;
    this.setTime();
    this.head.show(general.id, HeadMode.OWN_STAR, false);
    this.comparison.show([titles, ...rows], `${general.id}`, level);
    this.desLabel.htmlText = effectOf(general) || growthWord('attributesRose');
  }

  protected override configUI(): void {
    super.configUI();
    this.head = this.gContentGp.add(new MasterHeadGrid(), { x: 200, y: 80 });
    this.comparison = this.gContentGp.add(new LevelComparison(230, 31), { x: 340, y: 62 });
    // Its first row lies on the title's rays.
    this.comparison.filters = ColorUtil.BLACK_FILTER;
  }
}
