import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { Label } from '#ui/widgets/Label';

/** What a card reads. A sub-general has neither a full picture nor a camp. */
export interface CardRecord {
  readonly name: string;
  readonly color: number;
  readonly masterType: number;
  readonly pic?: number;
  readonly camp?: number;
}

const PLATE_Y = 422;
const NAME_BELOW_PLATE = 9;

/** The large card of one general: picture, quality border, kind, camp and name. */
export class PubHeadSubView<T extends CardRecord = MasterConfigVo> extends Box {
  static readonly WIDTH = 320;
  /** Down to the lower edge of the name plate. */
  static readonly HEIGHT = 508;

  private gData: T | undefined;
  private readonly body = this.add(new Image(), { x: 7, y: 7 });
  private readonly border = this.add(new Image());
  private readonly typeIcon = this.add(new Image(), { x: 13, y: 13 });
  private readonly campIcon = this.add(new Image(), { x: 254, y: 10 });
  private readonly nameGroup = this.add(new Box(), { y: 40, touchable: false });
  private readonly plate = this.nameGroup.add(new Image(), { x: 7 });
  private readonly nameLabel = this.nameGroup.add(new Label(), { x: 7, width: 305, size: 26, textAlign: 'center' });

  constructor() {
    super();
    this.width = PubHeadSubView.WIDTH;
  }

  getData(): T | undefined {
    return this.gData;
  }

  setData(record: T): void {
    const { pic, color, masterType, camp, name } = record;
    this.gData = record;
    this.body.source = pic === undefined ? '' : UrlManager.getMasterBodyUrl(pic);
    this.border.loadByURL(UrlManager.getMasterQualityBorderUrl(color));
    this.plate.loadByURL(UrlManager.getMasterBorderBottomUrl(color));
    this.typeIcon.source = `master_json.masterType_${masterType}_png`;
    this.campIcon.source = camp === undefined ? '' : `master_json.camp_${camp}_png`;
    this.setName(name, this.plate.y || PLATE_Y);
  }

  /** For a page that adds words to the name, after `setData`. */
  setName(html: string, plateY = PLATE_Y): void {
    this.plate.y = plateY;
    this.nameLabel.set({ y: plateY + NAME_BELOW_PLATE, htmlText: html });
  }
}
