import { Image } from '#core/lib/Image';
import { Shape } from '#engine';
import type { Livething } from '../../../field/Livething';
import { SceneItemManager } from '../../../field/SceneItemManager';
import { MapConst } from '../../../MapConst';
import { FightViewBase } from '../../FightViewBase';

/** What one tile of the field takes. */
const TILE = { width: 8, height: 6 };
const BORDER = 4;
/** A unit needs longer than this to cross a tile, and hundreds of dots are not drawn for nothing. */
const REDRAW_TICKS = 6;
const COLORS = { attacker: 0xf0603c, defender: 0x7fa2f0 };
const GENERAL = { radius: 5, stroke: 0xfff3c4, strokeWidth: 1.5 };

/** The whole field as a strip, with a dot for each living unit in its side's colour. */
export class MiniMap extends FightViewBase {
  private dots: Shape;

  protected override configUI(): void {
    const width = MapConst.COL_COUNT * TILE.width + 2 * BORDER;
    const height = MapConst.ROW_COUNT * TILE.height + 2 * BORDER;
    this.set({ width, height, touchable: false });
    this.add(new Image('fightUI_json.mini_map_png'), { width, height });
    this.dots = this.add(new Shape(), { x: BORDER + TILE.width / 2, y: BORDER + TILE.height / 2, inLayout: false });
  }

  protected override active(): void {
    this.startTicks(REDRAW_TICKS, this.draw);
    this.draw();
  }

  private draw(): void {
    const { livethingDic, attackMaster, defensiveMaster } = SceneItemManager.getInstance();
    this.dots.clear();
    for (const body of livethingDic.values()) if (!body.vo.isMaster) this.drawDot(body);
    for (const body of [attackMaster, defensiveMaster]) if (body) this.drawDot(body);
  }

  private drawDot({ vo, tilePos }: Livething): void {
    if (vo.isDead) return;
    const [x, y] = [tilePos.x * TILE.width, tilePos.y * TILE.height];
    const fill = vo.isAttacker ? COLORS.attacker : COLORS.defender;
    if (vo.isMaster) this.dots.circle(x, y, GENERAL.radius, { ...GENERAL, fill });
    else this.dots.rect(x - 2, y - 2, 4, 4, { fill });
  }
}
