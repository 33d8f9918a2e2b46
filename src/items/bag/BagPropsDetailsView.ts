/*
 * Fills the right column for an item that is not equipment: count and kind on top, a scrolling
 * text below, and a sell button. The parts are built once in configUI, and setData then refills
 * them for each item. The place of the sell button depends on whether the ways button shows, and
 * the height of the text follows from that place.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { Scroller } from '#engine';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { PropsConst } from '../PropsConst';
import { PropsManager } from '../PropsManager';
import type { PropsVo } from '../PropsVo';
import { BagDetailsBase } from './BagDetailsBase';
import { type BagWord, bagWord, word } from './bagTexts';

const MARGIN = 25;
/**
 * The margin is taken off on both sides, 50 in all.
 */
const TEXT_WIDTH = BagDetailsBase.WIDTH - 2 * MARGIN;
const TEXT_Y = 244;
/** The sell button stands beside the use button, unless the ways need that place. */
const SELL_BESIDE = { horizontalCenter: -BagDetailsBase.BUTTON_OFFSET, y: BagDetailsBase.BUTTON_Y };
/**
 * One row higher than the use button, which costs the text 64 of its height.
 */
const SELL_ABOVE = { horizontalCenter: 0, y: BagDetailsBase.BUTTON_Y - 64 };
const DIM = '#a8957c';

/** The detail pane of every item that is not equipment. */
export class BagPropsDetailsView extends BagDetailsBase {
  private heldLabel: Label;
  private kindLabel: Label;
  private scroller: Scroller;
  private description: Label;
  private sellButton: SimpleButton;

  override setData(item: PropsVo): void {
    // This must come before super.setData, while this.item is still the former item. The same id,
    // as after a changed count, leaves the text where the player has scrolled it.
    if (item.id !== this.item?.id) this.scroller.scrollV = 0;
    super.setData(item);
    this.heldLabel.htmlText = `${HtmlUtil.color(bagWord('held'), DIM)} ${item.count}`;
    this.kindLabel.text = PropsConst.getPropTypeName(item.type, item.subType);
    // An empty description or an empty list of notes is dropped before joining, so no blank lines
    // are left at either end.
    this.description.htmlText = [item.des, notesOf(item).join('\n')].filter(Boolean).join('\n\n');
    this.sellButton.set(this.waysButton.visible ? SELL_ABOVE : SELL_BESIDE);
    // The text ends 8 above the sell button, so the button has to be placed first.
    this.scroller.height = this.sellButton.y - TEXT_Y - 8;
  }

  protected override configUI(): void {
    super.configUI();
    this.heldLabel = this.add(new Label(), { x: MARGIN, y: 195, size: 22 });
    this.kindLabel = this.add(new Label(), { right: MARGIN, y: 195, size: 22, textColor: ColorUtil.ORANGE_NUM });
    this.add(new Image('lineSkin_json.line_2_png'), { horizontalCenter: 0, y: 230, width: 272 });
    this.scroller = this.add(new Scroller(), { x: MARGIN, y: TEXT_Y, width: TEXT_WIDTH, scrollPolicyH: 'off' });
    this.description = this.scroller.content.add(new Label(), { width: TEXT_WIDTH, size: 21, lineSpacing: 8 });
    this.description.textColor = 0xd9c6a4;
    this.sellButton = this.add(new SimpleButton('btnSkin_json.btn_2_png', word('sell')));
    // The item is read at the time of the tap, so this one handler serves whatever item the pane
    // shows by then.
    this.onTap(this.sellButton, () => {
      if (this.item) GameDispatcher.getInstance().emit(EventName.OPEN_BAG_SALE_PANEL, this.item);
    });
  }
}

/** What stands between the player and the use: green where it is met, red where not. */
function notesOf({ tid, count, useLvl, expiredTime, isExpired }: PropsVo): string[] {
  const notes: string[] = [];
  const note = (name: BagWord, value: string | number, isMet: boolean) =>
    notes.push(bagWord(name, HtmlUtil.condition(value, isMet)));
  // Items without a compose entry get no line. Where 60 are needed and 45 held, the note reads
  // 45/60 in red; from 60 on it is green.
  const needed = PropsManager.getInstance().getPropsComposeBaseVo(tid)?.count;
  if (needed) note('composeProgress', `${count}/${needed}`, count >= needed);
  // Level 1 is no hurdle for anyone and is left out.
  if (useLvl > 1) note('useLevel', useLvl, useLvl <= RoleManager.getInstance().roleInfo.playerLvl);
  // An expiredTime of 0 stands for an item without a time limit.
  if (expiredTime > 0) note('expires', TimeUtil.getTimeStrBySecond(expiredTime), !isExpired);
  return notes;
}
