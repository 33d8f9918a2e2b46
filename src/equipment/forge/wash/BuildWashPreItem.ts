/*
 * Lists the ranges that a wash can roll for one sub type of equipment, in two columns beside its
 * icon. The sub type is fixed at construction, while `showQuality` fetches the ranges of a quality
 * from `BuildWashManager` and replaces the text, so one row serves all pages of the panel.
 */
import { Image } from '#core/lib/Image';
import { AttrConst } from '#core/role/AttrConst';
import { AttVo } from '#core/role/AttVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Label } from '#ui/widgets/Label';
import { BuildWashManager } from './BuildWashManager';
import type { BuildWashPreVo } from './BuildWashPreVo';

const [WIDTH, HEIGHT] = [771, 106];
const COLUMN_XS = [170, 470];
const LINES_PER_COLUMN = 2;

const rangeText = ({ key, min, max }: BuildWashPreVo) =>
  `${AttrConst.getAttNameByType(key)}：${new AttVo(key, min).valueStr}~${new AttVo(key, max).valueStr}`;

/** What a wash can roll for one kind of equipment. */
export class BuildWashPreItem extends BaseContainer {
  static readonly HEIGHT = HEIGHT;

  private columns: Label[];

  constructor(private readonly subType: number) {
    super();
    if (subType % 2 === 1) this.addChildAt(new Image('buildSkin_json.washPreBg_png'), 0);
    this.add(new Image(`buildSkin_json.washPreIcon_${subType}_png`), { x: 36, y: 7 });
  }

  showQuality(color: number): void {
    const lines = BuildWashManager.getInstance().getWashPreList(color, this.subType).map(rangeText);
    // `splice` takes the lines off the front: three lines put two in the first column and one in
    // the second. A column left without lines is emptied.
    for (const column of this.columns) column.text = lines.splice(0, LINES_PER_COLUMN).join('\n');
  }

  protected override configUI(): void {
    this.set({ width: WIDTH, height: HEIGHT });
    this.columns = COLUMN_XS.map((x) => this.add(new Label(), { x, y: 22, size: 22, lineSpacing: 18 }));
  }
}
