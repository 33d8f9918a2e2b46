import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { Label } from '#ui/widgets/Label';

const MARGIN = 100;

/** A flag and the name of a guild, on a strip that is as long as the name. Mirrored, it grows to the left. */
export class GuildTag extends Box {
  private readonly ground: Image;
  private readonly label: Label;

  constructor(private readonly isMirrored = false) {
    super();
    const side = isMirrored ? -1 : 1;
    this.ground = this.add(new Image('countryWarFight_json.flag_bg_png', [40, 10, 20, 4]), { y: 4, scaleX: side });
    this.add(new Image('countryWarFight_json.flag_png'), { scaleX: side });
    this.label = this.add(new Label(), { x: 48 * side, y: 12, size: 20, textColor: 0xdcdcdc });
  }

  /** The empty name hides it. */
  show(guildName: string): void {
    this.visible = guildName !== '';
    this.label.text = guildName;
    this.ground.width = this.label.textWidth + MARGIN;
    if (this.isMirrored) this.label.x = -48 - this.label.textWidth;
  }
}
