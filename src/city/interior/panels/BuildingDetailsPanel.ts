/*
 * Shows the headquarters on the left and a card for each type of building that can be chosen on
 * the right. The pictures and names are set once in configUI; only the level and the counts change
 * afterwards. These are rewritten together by update, at opening and whenever the manager reports
 * a new count or a new level.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { BuildingType, InteriorConst } from '../InteriorConst';
import { InteriorManager } from '../InteriorManager';
import { word } from '../interiorTexts';
import { standingImage } from '../standingImage';
import { InteriorPanelBase } from './InteriorPanelBase';
import { countLine, MUTED_LINE } from './interiorMarkup';

/**
 * Shared by the headquarters' level and the names on the cards, so both kinds of heading sit at
 * the same height.
 */
const HEADING = { horizontalCenter: 0, y: 16, size: 26, textColor: ColorUtil.ORANGE_NUM };

/** The overview: the headquarters' level, and how many buildings of each kind stand and may stand. */
export class BuildingDetailsPanel extends InteriorPanelBase {
  private levelLabel: Label;
  /**
   * Keyed by building type, so update can refresh each count without knowing the order of the
   * cards.
   */
  private countLabels: Map<number, Label>;

  constructor() {
    super(848, 584, false);
    this.setImgTitle('jzyl');
    this.setInnerBg(795, 477, 27, 80);
  }

  protected override configUI(): void {
    const left = this.add(new Box(), { x: 34, y: 97, width: 284 });
    left.add(new Image('interior_json.d_bg_2_png'));
    left.add(standingImage(InteriorConst.getBuildingSource(BuildingType.PRAETORIUM)), { x: 160, y: 284, scale: 0.6 });
    this.levelLabel = left.add(new Label(), HEADING);
    const description = left.add(new Label(), { ...MUTED_LINE, x: 20, y: 310, width: 244, size: 20 });
    description.set({ wordWrap: true, lineSpacing: 8, htmlText: word('overviewNote') });
    // One card for each choosable type, placed by its index; a longer list would need a wider
    // panel.
    this.countLabels = new Map(InteriorConst.CHOOSABLE_TYPES.map((type, index) => [type, this.addCard(type, index)]));
  }

  protected override active(): void {
    const manager = InteriorManager.getInstance();
    this.listen(manager, InteriorManager.BUILDING_LIST_COUNT_CHANGE, this.update);
    this.listen(manager, InteriorManager.PRAETORIUM_LV_UP, this.update);
    // Changes made while the panel was closed went unheard, so the figures are written afresh
    // here.
    this.update();
  }

  /** Returns the card's count label. */
  private addCard(type: number, index: number): Label {
    // Cards stand 250 apart and are 242 wide, which leaves 8 between them: the first starts at
    // 324, the second at 574 and ends at 816, inside the panel's 848.
    const card = this.add(new Box(), { x: 324 + index * 250, y: 97, width: 242 });
    card.add(new Image('interior_json.d_bg_png'));
    card.add(standingImage(InteriorConst.getBuildingSource(type)), { x: 121, y: 262 });
    card.add(new Label(InteriorConst.getBuildingTypeName(type)), HEADING);
    return card.add(new Label(), { ...MUTED_LINE, horizontalCenter: 0, y: 356 });
  }

  private update(): void {
    this.levelLabel.text = word('praetoriumLevel') + InteriorManager.getInstance().praetoriumLv;
    // countLine gets nothing but the type, so the figures are looked up anew at each call.
    for (const [type, label] of this.countLabels) label.htmlText = countLine(type);
  }
}
