import type { PropsVo } from '#items/PropsVo';
import { BagUsePanel } from '#items/shared/BagUsePanel';
import { Message } from '#ui/base/Message';
import { SubMasterManager } from '../../roster/SubMasterManager';
import { word } from '../../subTexts';
import { SubMasterSkillManager } from '../SubMasterSkillManager';

/** Asks how many skill books the selected sub-general is to read, up to the room that he has for them. */
export class SubMasterSkillUsePanel extends BagUsePanel {
  /** In books. */
  private room: number;
  private lastCount: number;

  override setData(book: PropsVo): void {
    const subGeneral = SubMasterManager.getInstance().selSubMasterVo;
    // The base starts at the whole stack, which must not count as reaching the limit.
    this.room = 0;
    super.setData(book);
    this.room = subGeneral ? SubMasterSkillManager.getInstance().getUseBookNum(subGeneral, book.tid) : 0;
    this.setCount(0);
  }

  protected override deActive(): void {
    this.room = 0;
  }

  protected override onCountChangeHandler(): void {
    const count = Math.min(this.slider.value, this.room);
    if (count > 0 && count === this.room && count !== this.lastCount) Message.show(word('noRoomForBooks'));
    this.slider.value = this.lastCount = count;
    this.countLabel.text = `${count}/${this.room}`;
  }

  protected override onClickMaxBtnHandler(): void {
    if (this.slider.value >= this.room) Message.show(word('noRoomForBooks'));
    else super.onClickMaxBtnHandler();
  }

  protected override onClickBtnHandler(): void {
    const count = this.slider.value;
    if (count <= 0) {
      Message.show(word('chooseAmount'));
      return;
    }
    SubMasterSkillManager.getInstance().emit(SubMasterSkillManager.REQ_USE, { id: this.item.tid, count });
    this.close();
  }
}
