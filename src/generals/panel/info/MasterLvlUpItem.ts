import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SoundUtil } from '#core/lib/SoundUtil';
import { Box, GameTouch } from '#engine';
import { BagManager } from '#items/BagManager';
import type { PropsGetVo } from '#items/PropsGetVo';
import { PropsVo } from '#items/PropsVo';
import { Alert } from '#ui/base/Alert';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { Label } from '#ui/widgets/Label';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { MasterManager } from '../../data/MasterManager';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { word } from '../panelTexts';

/** A row of the level-up view: one kind of experience item with its use button, or a link to where such items are. */
export class MasterLvlUpItem extends BaseContainer {
  useButton: SimpleButton;
  private itemGroup: Box;
  private cell: PropsBaseGrid;
  private nameLabel: Label;
  private countLabel: Label;
  private desLabel: Label;
  private linkLabel: Label;
  private masterId: number;
  private item: PropsVo | undefined;
  private link: PropsGetVo | undefined;

  static getMasterLvlUpItem(): MasterLvlUpItem {
    return CellPools.of(MasterLvlUpItem).take();
  }

  setPropsData(tid: number, masterId: number): void {
    const item = new PropsVo(tid);
    this.setContent(item, undefined);
    this.masterId = masterId;
    this.cell.setDataByPropVo(item);
    this.nameLabel.htmlText = item.colorName;
    this.desLabel.htmlText = item.des;
    this.countLabel.x = this.nameLabel.x + this.nameLabel.width + 12;
    this.updateCount();
  }

  setLink(link: PropsGetVo): void {
    this.setContent(undefined, link);
    this.linkLabel.htmlText = HtmlUtil.hrefAndU(link.name, link.uiCode, ColorUtil.GREEN_STR);
  }

  override dispose(): void {
    this.removeFromParent();
    this.setContent(undefined, undefined);
    CellPools.release(this);
  }

  protected override configUI(): void {
    this.width = 520;
    this.add(stretched('card'), { percentWidth: 100, percentHeight: 100 });
    const group = this.add(new Box());
    this.itemGroup = group;
    this.cell = group.add(new PropsBaseGrid(), { x: 8, y: 7, scale: 0.86, showMinCount: 0 });
    this.nameLabel = group.add(new Label(), { x: 114, y: 16, size: 24 });
    this.countLabel = group.add(new Label(), { y: 18, size: 22 });
    this.desLabel = group.add(new Label(), {
      x: 114,
      y: 52,
      width: 262,
      size: 18,
      lineSpacing: 4,
      textColor: 0xa58d70,
    });
    this.useButton = group.add(new SimpleButton('btnSkin_json.btn_3_png', word('use')));
    this.useButton.set({ x: 385, y: 25, width: 130, height: 61, playClickSound: false });
    this.linkLabel = this.add(new Label(), { horizontalCenter: 0, verticalCenter: 0, size: 24, touchable: false });
    this.useButton.addEventListener(GameTouch.BEGIN, this.useItems, this);
    this.onTap(this, () => this.link && OpenLinkUtil.open(this.link.uiCode));
  }

  protected override active(): void {
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.updateCount);
    this.listenBus(EventName.CHANGE_MASTER_EXP, ({ data }) => {
      if (this.item && data.masterId === this.masterId) SoundUtil.playEffectSound('10007');
    });
  }

  private setContent(item: PropsVo | undefined, link: PropsGetVo | undefined): void {
    this.item = item;
    this.link = link;
    this.itemGroup.visible = item !== undefined;
    this.linkLabel.visible = link !== undefined;
    this.height = item ? 110 : 70;
  }

  private updateCount(): void {
    if (!this.item) return;
    const count = BagManager.getInstance().getPropsCountByTid(this.item.tid);
    this.item.count = count;
    this.countLabel.set({ text: `x${count}`, textColor: count > 0 ? ColorUtil.WHITE_NUM : ColorUtil.RED_NUM });
    this.useButton.gray = count === 0;
  }

  /** As many as fill the level, or else all that are held. */
  private useItems(): void {
    const general = MasterManager.getInstance().getMasterVoById(this.masterId);
    if (!general || !this.item) return;
    const { tid, count: held, effectList } = this.item;
    const use = (count: number) =>
      GameDispatcher.getInstance().emit(EventName.USE_PROP_BY_TID, {
        tid,
        userId: general.id,
        count,
        isJumpView: false,
      });
    const needed = MasterFlagManager.getInstance().getLvlUpConsumeNum(general.id, tid);
    const wastesExp = general.level + 1 >= general.maxLvllimit && needed * effectList[0] > general.maxExp - general.exp;
    if (general.awakenLv < general.lvlUpLimit) Message.show(word('needsAwakening', general.lvlUpLimit));
    else if (general.level >= general.maxLvllimit) Message.show(word('atLevelLimit'));
    else if (needed <= 0 && held === 0) Message.show(word('tooFewItems'));
    else if (needed <= 0) use(held);
    else if (wastesExp)
      Alert.ask({ text: word('askWasteExp'), okLabel: word('ok'), noLabel: word('cancel'), onOk: () => use(needed) });
    else use(needed);
  }
}
