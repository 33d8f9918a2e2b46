/*
 * Shows one training attribute as an icon with its level centred near the lower edge, and a dot
 * when the training rules call for one. setData stores the general and the record as a pair, and
 * the dot is worked out from that pair again on each update event and on activation.
 */
import { EventName } from '#core/app/EventName';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ImageFront } from '#ui/widgets/ImageFront';
import type { XiuLianPointVo } from '../../data/growth/XiuLianPointVo';
import type { MasterVo } from '../../data/MasterVo';
import { hasDot } from './trainingRules';

const SIDE = 140;
const LEVEL_PICTURE_WIDTH = 26;
const DIGIT_WIDTH = 20;

/** One attribute on the training carousel, with its level. */
export class MasterXiuLianPointItem extends BaseContainer {
  /**
   * Undefined until the first setData; getVo then returns undefined and no dot is shown.
   */
  private shown: { general: MasterVo; record: XiuLianPointVo } | undefined;
  private icon: Image;
  private levelPicture: Image;
  private levelNumber: ImageFront;

  getVo(): XiuLianPointVo | undefined {
    return this.shown?.record;
  }

  setData(general: MasterVo, record: XiuLianPointVo): void {
    this.shown = { general, record };
    this.icon.source = `master_json.icon_${record.attrType}_png`;
    this.levelNumber.setText(record.attrlvl, 'front_black', 0);
    // Centres the picture and the digits as one block. Level 12 is 26 + 2 * 20 = 66 wide, so the
    // picture starts at 37, the number at 63, and 37 remain on the right.
    this.levelPicture.x = (SIDE - LEVEL_PICTURE_WIDTH - DIGIT_WIDTH * String(record.attrlvl).length) / 2;
    this.levelNumber.x = this.levelPicture.x + LEVEL_PICTURE_WIDTH;
    this.checkBubble();
  }

  protected override configUI(): void {
    // The anchor lies in the middle, so x and y place the item's centre and scaling keeps it
    // there.
    this.set({ width: SIDE, height: SIDE, anchorOffsetX: SIDE / 2, anchorOffsetY: SIDE / 2, touchChildren: false });
    this.icon = this.add(new Image());
    this.levelPicture = this.add(new Image('master_json.Lv_png'), { y: 114 });
    this.levelNumber = this.add(new ImageFront(), { y: 114 });
  }

  protected override active(): void {
    this.listenBus(EventName.UPDATE_XIULIAN_POINT_DATA, this.checkBubble);
    // Catches up on changes that came while the item was inactive and not listening.
    this.checkBubble();
  }

  private checkBubble(): void {
    ThingTipManager.setTipIcon(
      this,
      this.shown !== undefined && hasDot(this.shown.general, this.shown.record),
      100,
      10,
    );
  }
}
