/*
 * Draws a city in the middle, with a line, a plate and a name for each neighbour. Every showCity
 * starts with clear, which moves the old labels and plates into the spare lists, and then takes
 * from these before making new ones. The lines belong to the caller: they are put on the line
 * layer and later reset, but not kept here for reuse.
 */
import { Image } from '#core/lib/Image';
import { Box, type Point } from '#engine';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import type { WorldMapLine } from './WorldMapLine';
import { word } from './worldMapTexts';

const WIDTH = 190;
/** Where the chosen city stands, and where the middle of its neighbours' names would be on it. */
const CENTRE = { x: 95, y: 130 };
const LINE_START = { x: 95, y: 124 };
const NAMES = { x: 95, y: 120 };
const PLATE = { width: 50, height: 24 };

interface Neighbor {
  name: string;
  /** As seen from the chosen city. */
  offset: Point;
  line: WorldMapLine;
}

/** The chosen city of the small map with its neighbours around it, as these lie on the map. */
export class WorldMapSurroundings extends Box {
  private readonly title = this.add(new Label(), { x: -15, width: WIDTH + 30, size: 22, textAlign: 'center' });
  /**
   * Added before the picture, so that lines put in later still run beneath the city.
   */
  private readonly lineLayer = this.add(new Box());
  private readonly picture = this.add(new Image(), { ...CENTRE, anchorOffsetX: 9, anchorOffsetY: 25 });
  private readonly spareNames: Label[] = [];
  private readonly sparePlates: Image[] = [];
  private shown: { label: Label; plate: Image; line: WorldMapLine }[] = [];

  showCity(cityName: string, source: string, neighbors: readonly Neighbor[]): void {
    this.clear();
    this.title.htmlText = HtmlUtil.green(cityName) + word('surroundings');
    this.picture.source = source;
    this.shown = neighbors.map(({ name, offset, line }) => {
      // Only a new plate needs its size set; a spare one still has it.
      const plate = this.sparePlates.pop() ?? new Image('dupSkin_json.lvl_bg_png').set(PLATE);
      const label = this.spareNames.pop() ?? new Label().set({ size: 18 });
      // An offset of (40, -30) gives the middle (135, 90), and the plate of 50 by 24 then starts
      // at (110, 78).
      const [x, y] = [NAMES.x + offset.x, NAMES.y + offset.y];
      this.lineLayer.add(line, LINE_START);
      this.add(plate, { x: x - PLATE.width / 2, y: y - PLATE.height / 2 });
      // The text must be set before the label is placed, since centring uses its measured width
      // and height.
      label.text = name;
      this.add(label, { x: x - label.width / 2, y: y - label.height / 2 });
      return { label, plate, line };
    });
  }

  clear(): void {
    this.title.text = '';
    this.picture.source = '';
    // Empties the list while handing out its entries, so a second clear cannot put the same label
    // or plate among the spares twice.
    for (const { label, plate, line } of this.shown.splice(0)) {
      line.reset();
      label.removeFromParent();
      plate.removeFromParent();
      this.spareNames.push(label);
      this.sparePlates.push(plate);
    }
  }
}
