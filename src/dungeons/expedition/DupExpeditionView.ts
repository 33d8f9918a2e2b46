/*
 * Builds the expedition's map screen by adding buttons, the currency balance and an activity mark
 * to the shared map view. The `EXPEDITION` object gives the base class its manager, marker class,
 * pictures and places, while `drawChapter` sets everything that depends on the player's record.
 * The taps on this view's own buttons change no progress here: they emit events on a manager or
 * the dispatcher, or are refused with a message. The tutorial is told when the map is shown, when
 * the fight button is tapped and when the map is left.
 */
import { ExpeditionActManager } from '#activities/ranked/expedition/ExpeditionActManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { MallConst } from '#economy/mall/MallConst';
import { DupConst, MoneyType } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DupMainManager } from '../main/DupMainManager';
import { DupMapViewBase, type MapKind } from '../map/DupMapViewBase';
import type { DupExpeditionBaseVo } from './DupExpeditionBaseVo';
import { DupExpeditionConst } from './DupExpeditionConst';
import { DupExpeditionItem } from './DupExpeditionItem';
import { DupExpeditionManager } from './DupExpeditionManager';
import { expeditionGuide } from './expeditionGuide';
import { ownWord, word } from './expeditionTexts';

const BOTTOM_PICTURE = 3;

/**
 * A function rather than a constant, so that the singleton is fetched at each use and not while
 * the module loads; `EXPEDITION` hands the same function on.
 */
const manager = () => DupExpeditionManager.getInstance();
const role = () => RoleManager.getInstance().roleInfo;

const EXPEDITION: MapKind<DupExpeditionBaseVo> = {
  manager,
  markerClass: DupExpeditionItem,
  pictureOf: UrlManager.getDupExpeditionBg,
  placeOf: ({ chapter }, sort) => DupExpeditionConst.getBuildPos(chapter, sort),
  help: () => word('help'),
};

/** The expedition's map, with its currency and the way to the mall that takes it. */
export class DupExpeditionView extends DupMapViewBase<DupExpeditionBaseVo> {
  fightButton: SimpleButton;
  resetButton: SimpleButton;
  private moneyLabel: Label;
  private activityMark: Image;

  constructor() {
    super('expedition', 656, BOTTOM_PICTURE);
  }

  protected get kind(): MapKind<DupExpeditionBaseVo> {
    return EXPEDITION;
  }

  protected override configUI(): void {
    super.configUI();
    this.fightButton = this.add(new SimpleButton('btnSkin_json.btn_3_png', word('challenge')), { x: 1060, y: 570 });
    this.fightButton.set({ width: 190, height: 67, scale9Grid: [55, 12, 12, 37] });
    this.onTap(this.fightButton, this.onFightTap);
    this.resetButton = this.add(new SimpleButton('btnSkin_json.btn_2_png', ownWord('reset')), { x: 900, y: 575 });
    this.resetButton.set({ width: 140, height: 57 });
    this.onTap(this.resetButton, this.askReset);
    this.onTap(this.add(new SimpleButton('dupSkin_json.mall_png'), { x: 24, y: 550 }), () =>
      GameDispatcher.getInstance().emit(EventName.OPEN_MALL_PANEL, { index: MallConst.VIEW_PAGE_WAR }),
    );
    this.add(new Image('dupSkin_json.moneyBg_png'), { x: 112, y: 594 });
    this.add(new Image(MoneyUtil.getMoneyIconUrlByType(MoneyType.EXPEDITION)), {
      x: 118,
      y: 594,
      width: 38,
      height: 38,
    });
    this.moneyLabel = this.add(new Label(), { x: 162, y: 602, size: 22 });
    this.activityMark = this.add(new Image('dupSkin_json.tip_1_png'), { x: 290, y: 593, touchable: false });
  }

  protected override active(): void {
    super.active();
    // The balance can change while the map stays open, for example after a purchase in the mall.
    this.listen(role(), RoleVo.CHANGE_EXPEDITION, this.updateMoney);
    this.listen(
      ExpeditionActManager.getInstance(),
      ExpeditionActManager.UPDATE_EXPEDITIONACT_STATE,
      this.updateActivity,
    );
    manager().isFirst = false;
    // The listener above hears only later changes, so the mark has to be set once by hand.
    this.updateActivity();
  }

  protected override openComp(): void {
    expeditionGuide.mapShown(this.fightButton);
  }

  protected override deActive(): void {
    expeditionGuide.mapLeft();
  }

  /**
   * A new record may move the march to another chapter, so the map goes there even if the player
   * has paged elsewhere.
   */
  protected override onRecordUpdate(): void {
    this.showCurrentChapter();
  }

  /**
   * The right arrow goes on the last chapter: with three chapters, 3 < 3 is false. A `currentId`
   * of 0 means that no stage is left. The fight button then only turns grey and still takes taps,
   * which `onFightTap` answers.
   */
  protected drawChapter({ chapter }: DupExpeditionBaseVo): void {
    this.rightArrow.visible = chapter < manager().allChapterNum;
    this.fightButton.gray = manager().currentId === 0;
    this.resetButton.visible = manager().resetTimes > 0;
    this.updateMoney();
  }

  private updateMoney(): void {
    this.moneyLabel.text = String(role().expedition);
  }

  private updateActivity(): void {
    this.activityMark.visible = ExpeditionActManager.getInstance().isOpen;
  }

  /**
   * The count is checked again on confirmation, because it may have dropped to 0 while the
   * question was open. The reset itself is left to whoever listens on `DupMainManager`.
   */
  private askReset(): void {
    const onOk = () => {
      if (manager().resetTimes <= 0) return;
      DupMainManager.getInstance().emit(DupMainManager.RESET_BTN_CLICK, { type: DupConst.TYPE_EXPEDITION });
    };
    Alert.ask({ text: ownWord('askReset', manager().resetTimes), noLabel: word('cancel'), onOk });
  }

  private onFightTap(): void {
    if (manager().currentId <= 0) {
      expeditionGuide.refuse(word('allBeaten'));
      return;
    }
    // The guide closes its mask and ends before the event opens the next panel; the other way
    // round, the mask would still be up when that panel appears.
    expeditionGuide.fightTapped();
    manager().emit(DupExpeditionManager.OPEN_PRE_FIGHT_PANEL);
  }
}
