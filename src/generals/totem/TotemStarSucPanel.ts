/*
 * Shows a row of all the totem's stars, lit up to the one reached, with its number and its bonuses
 * underneath. The parts are built in `configUI` and filled by `setData`, which reads the rows from
 * the manager and may run again for a later star on the same panel.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { word } from '../link/linkTexts';
import { LabelColumn } from '../shared/LabelColumn';
import { TotemManager } from './TotemManager';
import { TotemStar } from './TotemStar';

const WIDTH = 1064;
const STAR_STEP = 40;

/** Celebrates the totem's new star, and lists what that gives. */
export class TotemStarSucPanel extends SucBasePanel {
  private stars: Box;
  private starLabel: Label;
  private lines: LabelColumn;

  constructor() {
    super('', true, -1, -1);
    this.setSize(WIDTH, 330);
    this.gImgCloseTxt.visible = false;
  }

  protected override get titleRes(): string {
    return 'suc_star';
  }

  /** After `open`. */
  setData(star: number): void {
    const totem = TotemManager.getInstance();
    this.setTime();
    // The panel is reused as a singleton, so the stars of the last celebration have to go before
    // new ones are added.
    this.stars.removeChildren();
    for (const [place, row] of totem.getTotemConfigList().entries()) {
      // The position comes from the place in the list and not from the star's number: the third
      // row stands at x 80. Every star up to the given one is lit.
      this.stars.add(new TotemStar(row.star <= star), { x: place * STAR_STEP });
    }
    this.starLabel.text = star + word('stars');
    // A star without a row gives an empty list, which also clears the lines shown before.
    this.lines.show(totem.getTotemConfigVo(star)?.attrList.map(({ dec }) => dec) ?? []);
  }

  protected override configUI(): void {
    super.configUI();
    // The content gets the panel's full width, so that parts centred in it are centred in the
    // panel.
    const content = this.gContentGp.set({ width: WIDTH });
    this.stars = content.add(new Box(), { horizontalCenter: 0, y: 64 });
    this.starLabel = content.add(new Label(), { horizontalCenter: 0, y: 112, size: 28 });
    content.add(new Image('master_json.active_att_png'), { horizontalCenter: 0, y: 164 });
    this.lines = content.add(new LabelColumn(28, { textColor: ColorUtil.GREEN_NUM }), { horizontalCenter: 0, y: 206 });
  }
}
