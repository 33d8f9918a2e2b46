/*
 * Draws one row of the pill page and uses up a pill when its button is tapped. The page passes the
 * stored count to setData, which sets it against the mount's cap and remembers whether there is
 * room. A tap goes through usePill, which either says why it can't be done or emits the use of one
 * pill and then asks for the new counts. The flag isSendIng in the manager is shared by all rows,
 * so one pending use holds up the others as well.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { AttrConst } from '#core/role/AttrConst';
import { AttVo } from '#core/role/AttVo';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import type { RideDanUseSocketVo } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { HorseConst } from '../HorseConst';
import { HorseManager } from '../HorseManager';
import { horseWord, word } from '../horseTexts';

const manager = HorseManager.getInstance;

/** One kind of inner pill: how many the selected mount has eaten, what they gave, and a button for one more. */
export class HorseDanItem extends BaseContainer {
  readonly tid: number;
  /**
   * The fields have no initial values, because configUI has already filled them when super()
   * returns; a value written here would overwrite its work.
   */
  private cell: PropsGrid;
  private nameLabel: Label;
  private gainLabel: Label;
  private heldLabel: Label;
  private button: SimpleButton;
  private hasRoom: boolean;

  constructor(index: number) {
    super();
    // The kind is known only after super(), so configUI cannot use tid, and the cell gets its data
    // here.
    this.tid = HorseConst.DAN_TIDS[index];
    this.cell.setData(this.tid);
  }

  private get held(): number {
    return BagManager.getInstance().getPropsCountByTid(this.tid);
  }

  setData({ num }: RideDanUseSocketVo): void {
    const mount = manager().selecteEquip;
    // Without a mount or a row for it the cap is 0, which leaves no room.
    const cap = manager().getBaseVoByTid(mount?.tid ?? 0)?.danNum ?? 0;
    const key = HorseConst.getDanKeyTypeTid(this.tid);
    // danList has no entry for a pill never eaten; the gain then reads as 0.
    const gain = new AttVo(key, mount?.danList.find((pill) => pill.key === key)?.value ?? 0);
    // At 49 of 50 one more fits; at 50 of 50 the button turns gray, and a tap just brings the
    // notice about the cap.
    this.hasRoom = num.value < cap;
    this.nameLabel.htmlText = `${new PropsVo(this.tid).colorName} (${num.value}/${cap})`;
    this.gainLabel.htmlText = AttrConst.getAttNameByType(key) + HtmlUtil.green(` +${gain.valueStr}`);
    this.heldLabel.htmlText = horseWord('held', HtmlUtil.condition(MoneyUtil.formatMoney(this.held), this.held > 0));
    this.button.gray = !this.hasRoom;
  }

  protected override configUI(): void {
    this.hasRoom = false;
    this.add(new Image('horseSkin_json.danBg_png'));
    this.cell = this.add(new PropsGrid(), { x: 10, y: 10, scale: 0.85 });
    this.nameLabel = this.add(new Label(), { x: 116, y: 16, size: 22 });
    this.gainLabel = this.add(new Label(), { x: 116, y: 49, size: 20, textColor: 0x8799b4 });
    this.heldLabel = this.add(new Label(), { x: 116, y: 79, size: 20, textColor: 0x8799b4 });
    this.button = this.add(new SimpleButton('horseSkin_json.danBtn_png'), { x: 304, y: 28, width: 130, height: 61 });
    this.onFastTap(this.button, this.usePill);
  }

  private usePill(): void {
    const mount = manager().selecteEquip;
    // A tap during the wait is dropped silently, so quick taps cannot use several pills before the
    // count is renewed.
    if (!mount || manager().isSendIng) return;
    const { generalId, id } = mount;
    // The wait starts when the use has been sent, not at the tap, so a use that never goes out
    // does not block the buttons.
    const onSent = () => {
      manager().isSendIng = true;
      // Its answer comes after a refused use too, and so ends the wait.
      manager().emit(HorseManager.REQ_DAN_INFO, { generalId, equipId: id });
    };
    const use = { tid: this.tid, userId: generalId, count: 1, isJumpView: false, onSent };
    // The cap comes first: a player who is at the cap and holds none is told about the cap, not to
    // get more pills.
    if (!this.hasRoom) Message.show(horseWord('pillCap'));
    else if (this.held === 0) Message.show(word('tooFewItems'));
    else GameDispatcher.getInstance().emit(EventName.USE_PROP_BY_TID, use);
  }
}
