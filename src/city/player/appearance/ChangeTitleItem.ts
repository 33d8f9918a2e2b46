/*
 * Draws a record's title in the preview, vertically centred and slightly reduced, and gives the
 * base cell the id of the title now worn.
 */
import { RoleManager } from '#core/role/RoleManager';
import { Title } from '#ui/widgets/Title';
import { TitleVerticalAlign } from '#ui/widgets/TitleVerticalAlign';
import type { AppearanceVo } from '../../AppearanceVo';
import { AppearanceItemBase } from './AppearanceItemBase';

/** One title in the list. */
export class ChangeTitleItem extends AppearanceItemBase {
  private title: Title;

  protected get wornId(): number {
    return RoleManager.getInstance().roleInfo.title;
  }

  protected override configUI(): void {
    super.configUI();
    this.title = this.preview.add(new Title(), { verticalAlign: TitleVerticalAlign.CENTER, scale: 0.9 });
  }

  protected drawPreview(record?: AppearanceVo): void {
    // Called without a record too, with an undefined id, so the widget also hears of an emptied
    // cell.
    this.title.setId(record?.id);
  }
}
