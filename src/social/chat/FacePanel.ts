/*
 * Lays out the chat faces in a scrolling grid and reports a tapped one as its text code, which the
 * chat input appends to the line being typed.
 */
import { Image } from '#core/lib/Image';
import { eventType } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { RichLabel } from '#ui/widgets/RichLabel';
import { stretched } from '#ui/widgets/stretched';
import { ChatUtil } from './ChatUtil';

const SIDE = 44;
/**
 * From one face to the next, gap included: 66 - 44 leaves 22 between columns, 50 - 44 leaves 6
 * between rows.
 */
const STEP = { x: 66, y: 50 };
const PER_ROW = 9;
const MARGIN = 14;
/**
 * Faces count from 1, list indexes from 0.
 */
const FACES = Array.from({ length: RichLabel.FACE_MAX }, (_, index) => index + 1);

class FaceCell extends BaseItemRenderer<number> {
  private picture: Image;

  protected override configUI(): void {
    this.set({ width: SIDE, height: SIDE });
    this.picture = this.add(new Image(), { width: SIDE, height: SIDE });
  }

  protected override dataChanged(): void {
    this.picture.source = `faceSkin_json.${this.data}_png`;
  }
}

/** The faces to choose from. Its opener takes it away. */
export class FacePanel extends BaseContainer {
  static readonly WIDTH = PER_ROW * STEP.x + 2 * MARGIN;
  /**
   * Five rows are in sight, 45 faces; more than that have to be scrolled to.
   */
  static readonly HEIGHT = 5 * STEP.y + 2 * MARGIN;
  /** The data is the code of the chosen face. */
  static readonly FACE_SELECT = eventType<string>('FACE_SELECT');

  protected override configUI(): void {
    this.set({ width: FacePanel.WIDTH, height: FacePanel.HEIGHT });
    this.add(stretched('panel'), { percentWidth: 100, percentHeight: 100 });
    const list = new ZorScroller(FaceCell, PER_ROW * STEP.x, 5 * STEP.y, STEP.x - SIDE, STEP.y - SIDE);
    // Half a column gap centres the grid: 14 + 11 = 25 on the left, and 622 - 25 - (8 * 66 + 44) =
    // 25 on the right.
    this.add(list, { x: MARGIN + (STEP.x - SIDE) / 2, y: MARGIN });
    list.setOrientation('rows', PER_ROW);
    list.dataProvider = FACES;
    list.content.fastTaps = true;
    // Index 0 is face 1, which goes out as "#001".
    list.setClickItemCall(this, (index) => this.emit(FacePanel.FACE_SELECT, ChatUtil.getFaceCode(FACES[index])));
  }
}
