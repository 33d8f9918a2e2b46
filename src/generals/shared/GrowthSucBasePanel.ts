import { Image } from '#core/lib/Image';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { Label } from '#ui/widgets/Label';

/** The base of the panels that celebrate a general's growth; at its foot stands the effect that was gained. */
export class GrowthSucBasePanel extends SucBasePanel {
  protected static readonly WIDTH = 1064;

  protected desLabel: Label;

  constructor() {
    super('', true, -1, -1);
    this.setSize(GrowthSucBasePanel.WIDTH, 330);
    // The countdown says the same.
    this.gImgCloseTxt.visible = false;
  }

  protected override configUI(): void {
    super.configUI();
    const content = this.gContentGp.set({ width: GrowthSucBasePanel.WIDTH });
    content.add(new Image('master_json.line_3_png'), { horizontalCenter: 0, y: 233 });
    content.add(new Image('master_json.active_att_png'), { horizontalCenter: 0, y: 222 });
    this.desLabel = content.add(new Label(), { x: 200, y: 258, width: 664, size: 22, textAlign: 'center' });
    this.desLabel.textColor = 0xc9cacb;
  }
}
