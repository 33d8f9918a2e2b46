import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { EquipManager } from '#items/EquipManager';
import type { PropsVo } from '#items/PropsVo';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import type { BuildAdvanceBaseVo } from './BuildAdvanceBaseVo';
import { addCentred, showName } from './ForgePageBase';
import { attributeLines, word } from './forgeTexts';

/** An item at one step with its attributes and its bonus, centred on its own x. */
export class AdvanceHalf extends Box {
  readonly plate = this.add(new Image(), { x: -110, y: 200, width: 220, height: 72 });
  readonly grid = this.add(new PropsGrid(), { x: -56, y: 62 });
  private readonly nameLabel = addCentred(this, 0, 24, 24);
  private readonly list = addCentred(this, 0, 209);
  private readonly bonusLabel = addCentred(this, 0, 280, 20);

  show(item: PropsVo, step: BuildAdvanceBaseVo | undefined): void {
    showName(this.nameLabel, item);
    this.grid.setDataByPropVo(item);
    this.grid.hideStrengLabel();
    const bonus = step && HtmlUtil.green(`+${step.attrPercent / 100}%`);
    this.bonusLabel.htmlText = bonus ? word('bonus') + bonus : '';
  }

  /** Gives how many attributes it lists; nothing, and the former text stays, while the server is being asked. */
  showAttributes(item: PropsVo): number | undefined {
    const attributes = EquipManager.getInstance().getEquipByVo(item)?.totalAttList;
    if (attributes) this.list.text = attributeLines(attributes);
    return attributes?.length;
  }
}
