/*
 * Shows the selected mount's name, figure and cell, or a text when none is selected. `configUI`
 * creates the parts and `updateData` fills them from `HorseManager`. Nothing here listens for
 * changes, so the owner has to call `updateData` after each one.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { ViewFigure } from '#generals/shared/ViewFigure';
import { BagType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { StringUtil } from '#ui/util/StringUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { HorseManager } from '../HorseManager';
import { word } from '../horseTexts';

const WIDTH = 319;
const NAME_SIZE = 26;

/** The selected mount beside the pages: its name, its figure and its cell. */
export class HorseShowView extends BaseContainer {
  private nameLabel: Label;
  private figure: ViewFigure;
  private cell: PropsGrid;
  private emptyLabel: Label;

  /**
   * The cell gets a clone because its `bagType` is overwritten for display; the stored mount must
   * keep its own.
   */
  updateData(): void {
    const mount = HorseManager.getInstance().selecteEquip;
    for (const part of [this.nameLabel, this.figure, this.cell]) part.visible = mount !== undefined;
    this.emptyLabel.visible = !mount;
    // The card of this copy has no button that leads here again.
    this.cell.setDataByPropVo(mount && Object.assign(mount.clone(), { bagType: BagType.BUILD_VIEW }));
    // By now the cell has been given undefined, so it does not hold on to the former mount. The
    // lines below need a real one.
    if (!mount) return;
    this.nameLabel.htmlText = StringUtil.getMaterName(mount.colorName, NAME_SIZE);
    this.figure.showMount(mount.tid);
  }

  protected override configUI(): void {
    const line = { ...Label.OUTLINED, width: WIDTH, textAlign: 'center' } as const;
    this.add(new Image(UrlManager.getHorseBgImageUrl()));
    // Added between the two backgrounds, so the figure stands before the first and behind the
    // second.
    this.figure = this.add(new ViewFigure(), { x: 150, y: 346 });
    this.add(new Image(UrlManager.getHorsePanelUrl('wenBg')), { y: 377 });
    this.add(new Image('horseSkin_json.nameBg_png'), { y: 44 });
    this.nameLabel = this.add(new Label(), { ...line, y: 54, size: NAME_SIZE });
    this.cell = this.add(new PropsGrid(), { x: 104, y: 414 });
    // Takes the place of the name, at nearly the same height. `updateData` shows just one of the
    // two.
    this.emptyLabel = this.add(new Label(word('noMount')), { ...line, y: 55, size: 24 });
  }
}
