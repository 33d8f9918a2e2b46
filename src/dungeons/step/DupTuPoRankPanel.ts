import { Image } from '#core/lib/Image';
import { DupRankPanel } from '../rank/DupRankPanel';

/** The ranking under the break-through's title, with a picture for its column headings. */
export class DupTuPoRankPanel extends DupRankPanel {
  constructor() {
    super();
    this.setImgTitle('tupo_rank');
  }

  protected override addHeadings(): void {
    this.add(new Image('dupSkin_json.tuporank_title_png'), { x: 25, y: 78 });
  }
}
