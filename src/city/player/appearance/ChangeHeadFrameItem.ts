/*
 * Draws a record's frame over a fixed frame picture, number 0, both centred at the same scale in
 * `preview`.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import type { AppearanceVo } from '../../AppearanceVo';
import { AppearanceItemBase } from './AppearanceItemBase';

/** One head frame in the list. */
export class ChangeHeadFrameItem extends AppearanceItemBase {
  private frame: Image;

  protected get wornId(): number {
    return RoleManager.getInstance().roleInfo.headFrame;
  }

  protected override configUI(): void {
    super.configUI();
    this.preview.add(new Image(UrlManager.getHeadFrameUrl(0)), { centered: true, scale: 0.65 });
    this.frame = this.preview.add(new Image(), { centered: true, scale: 0.65 });
  }

  protected drawPreview(record?: AppearanceVo): void {
    // Without a record, or with id 0, no address is built. The id decides that, but the picture is
    // chosen by `image`.
    this.frame.source = record?.id ? UrlManager.getHeadFrameUrl(record.image) : '';
  }
}
