/*
 * Shows the frames or the titles in a list, with the chosen one's text, cost and two buttons
 * below. A subclass supplies the kind, which names the cell, the records, the worn id and the
 * events to send. On showing, the records are sorted into the list and the worn one is chosen.
 * From then on drawChoice refreshes the lower part after a tap in the list, at a change of what is
 * worn and on a timer. The buttons send events and leave the records as they are.
 */
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import type { DataEventType } from '#engine';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { AppearanceVo } from '../../AppearanceVo';
import { MUTED } from '../parts';
import { playerWord, word } from '../playerTexts';
import type { AppearanceItemBase } from './AppearanceItemBase';

/** What tells the page of the frames from that of the titles. */
export interface AppearanceKind {
  cell: new () => AppearanceItemBase;
  records: ReadonlyMap<number, AppearanceVo>;
  wornId: number;
  wearEvent: DataEventType<number>;
  activateEvent: DataEventType<number>;
}

/** Lists frames or titles, the owned ones first, and puts on or unlocks the chosen one. */
export abstract class AppearancePageBase extends BaseContainer {
  private list: ZorScroller<AppearanceItemBase>;
  private description: Label;
  private costLabel: Label;
  private wearButton: SimpleButton;
  private activateButton: SimpleButton;

  protected abstract get kind(): AppearanceKind;

  /**
   * Undefined when the index points at no entry, which drawChoice and both button handlers allow
   * for.
   */
  private get chosen(): AppearanceVo | undefined {
    return this.list.items[this.list.itemIndex];
  }

  /** Chooses the entry with this id; without one the choice stays. */
  selectTo(id?: number): void {
    const index = this.list.items.findIndex((record) => record.id === id);
    if (index < 0) return;
    this.list.itemIndex = index;
    // Two cells share a row and rows lie 126 apart, so index 5 is in row 2 and scrolls to 252, or
    // as far as the list goes.
    this.list.scrollV = Math.min(Math.floor(index / 2) * 126, this.list.maxScrollV);
    this.drawChoice();
  }

  protected override configUI(): void {
    // Two cells of 390 with 4 between them fill the width of 784. A cell's height of 124 and the 2
    // make the row step of 126 that selectTo counts with.
    this.list = this.add(new ZorScroller(this.kind.cell, 784, 294, 4, 2), { x: 32, y: 132 });
    this.list.setClickItemCall(this, this.drawChoice);
    this.add(new Image('bgSkin_json.bg_15_png'), { x: 32, y: 432, width: 784 });
    this.description = this.add(new Label(), { x: 32, y: 438, width: 784, size: 22, textAlign: 'center' });
    this.costLabel = this.add(new Label(), { x: 44, y: 502, size: 22, textColor: MUTED });
    this.activateButton = this.add(new SimpleButton('btnSkin_json.btn_2_png'), { x: 526, y: 482 });
    this.wearButton = this.add(new SimpleButton('btnSkin_json.btn_3_png'), { x: 676, y: 482 });
    this.onTap(this.activateButton, this.activate);
    this.onTap(this.wearButton, this.wear);
  }

  protected override active(): void {
    const { roleInfo } = RoleManager.getInstance();
    for (const worn of [RoleVo.CHANGE_HEAD_FRAME, RoleVo.CHANGE_TITLE]) this.listen(roleInfo, worn, this.drawChoice);
    // The choice can run out, and its items can come and go, while the page is open.
    this.startTimer(1, this.drawChoice);
    const { records, wornId } = this.kind;
    // Subtracting the flags puts the owned ones first, and the stable sort keeps the records' own
    // order within both groups. The spread makes a new array, so the map is left untouched.
    this.list.dataProvider = [...records.values()].sort((a, b) => Number(b.isActive) - Number(a.isActive));
    // Has to follow the filling of the list, since it searches the list's items for the id.
    this.selectTo(wornId);
  }

  protected drawChoice(): void {
    const { chosen } = this;
    if (!chosen) return;
    const isWorn = chosen.id === this.kind.wornId;
    // An end time of 0 stands for no countdown in the cells too, so there is no time to add, and
    // both the cost and the button go away.
    const canBuyTime = chosen.endTime !== 0;
    const held = BagManager.getInstance().getPropsCountByTid(chosen.itemTid);
    // Holding 1 of 3 gives "1/3", marked as not met.
    const count = HtmlUtil.condition(`${held}/${chosen.itemCount}`, held >= chosen.itemCount);
    this.description.htmlText = `${chosen.colorName}　${chosen.des}`;
    this.costLabel.htmlText = canBuyTime ? playerWord('unlockCost', itemNameOf(chosen), count) : '';
    const verb = chosen.isActive ? 'renew' : 'activate';
    // Gray but still tappable, so that activate can say which item is lacking.
    this.activateButton.set({ visible: canBuyTime, gray: !chosen.canUnlock, label: playerWord(verb) });
    const label = playerWord(isWorn ? 'worn' : 'wear');
    // Worn disables the button. Not owned merely grays it, so a tap still reaches wear and is
    // answered with a message.
    this.wearButton.set({ label, enabled: !isWorn, gray: isWorn || !chosen.isActive });
  }

  private wear(): void {
    const { chosen } = this;
    if (chosen?.isActive) GameDispatcher.getInstance().emit(this.kind.wearEvent, chosen.id);
    else Message.show(word('inactive'));
  }

  private activate(): void {
    const { chosen } = this;
    if (!chosen) return;
    if (chosen.canUnlock) GameDispatcher.getInstance().emit(this.kind.activateEvent, chosen.id);
    else Message.show(playerWord('lacksItem', itemNameOf(chosen)));
  }
}

/**
 * Declared below the class, which works because it is first called when a page draws, after the
 * module has run to its end.
 */
const itemNameOf = ({ itemTid }: AppearanceVo) => new PropsVo(itemTid).colorName;
