import { Image } from '#core/lib/Image';
import type { AttVo } from '#core/role/AttVo';
import { Box } from '#engine';
import { addCentred } from '../../shared/forge/ForgePageBase';
import { attributeLines } from '../../shared/forge/forgeTexts';

const PLATE_WIDTH = 160;
const LINE_SPACING = 4;

/** What a gem gives, on a plate that grows with the text; centred on its own x. */
export class GemAttributes extends Box {
  private readonly plate = this.add(new Image('buildSkin_json.stoneAttBg_png'), {
    x: -PLATE_WIDTH / 2,
    visible: false,
  });
  private readonly label = addCentred(this, 0, 1, 20).set({ lineSpacing: LINE_SPACING });

  show(attributes: readonly AttVo[]): void {
    this.label.text = attributeLines(attributes);
    this.plate.set({ visible: attributes.length > 0, width: PLATE_WIDTH, height: this.label.height + 2 });
  }
}
