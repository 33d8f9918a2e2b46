/*
 * Draws one offered general and offers what the player can do with it: fight, or go to the soul
 * store when the general isn't owned. `setData` looks up the next task and the owned copy in the
 * manager and sets the visibility of every control from them. It also keeps `generalId`, which the
 * later tap on the fight button hands to the selection window.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { StoreConst } from '#economy/store/StoreConst';
import { TextBox } from '#engine';
import { type CompetitionInfoSocketVo, PrepFightBattleConst } from '#protocol';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { FlipCardBase } from '../shared/FlipCardBase';
import { openSelection } from '../stageParts/controls';
import { CompetitionRival } from './CompetitionRival';
import { word } from './competitionTexts';
import { DupCompetitionManager } from './DupCompetitionManager';

/** The card of one offered general. */
export class DupCompetitonItem extends FlipCardBase {
  fightButton: SimpleButton;
  /** The template on show; 0 before the first. */
  generalId: number;
  private rival: CompetitionRival;
  private stamp: Image;
  private cover: Image;
  private link: Label;

  /** Without an entry it keeps what it shows. */
  setData(entry: CompetitionInfoSocketVo | undefined): void {
    if (!entry) return;
    const manager = DupCompetitionManager.getInstance();
    const { generalId, roundFlag } = entry;
    // Undefined when no task is open to the player; the power then shows as 0 and the fight button
    // stays hidden.
    const next = manager.getMasterFightById(generalId);
    const isOwned = manager.getOwnCopy(generalId) !== undefined;
    this.generalId = generalId;
    this.rival.showTemplate(generalId);
    this.rival.showPower(next?.power ?? 0);
    this.cover.visible = this.link.visible = !isOwned;
    // Button and stamp share a place at y 372 and exclude each other through `roundFlag`. An owned
    // general with flag 0 but no next task shows neither of them.
    this.fightButton.visible = isOwned && roundFlag.value === 0 && next !== undefined;
    this.stamp.visible = isOwned && roundFlag.value !== 0;
  }

  protected override configUI(): void {
    const hidden = { horizontalCenter: 0, visible: false };
    // The field has no initializer, so this line gives it the 0 that stands for no template yet.
    this.generalId = 0;
    this.set({ width: 242, height: 470 });
    this.add(new Image('dupCompetition_json.itemBg_png'));
    this.rival = this.add(new CompetitionRival('front_active', -5), { x: 21, y: 96 });
    this.fightButton = this.add(new SimpleButton('dupCompetition_json.btn_png'), { y: 372, ...hidden });
    this.stamp = this.add(new Image('dupSkin_json.haspass_png'), { y: 372, ...hidden });
    // Added before the link so that the link lies above it, and not touchable so that it takes no
    // taps itself.
    this.cover = this.add(new Image('dupCompetition_json.no_bg_png'), { touchable: false, visible: false });
    const htmlText = HtmlUtil.hrefAndU(word('toSoulStore'), '', ColorUtil.GREEN_STR);
    this.link = this.add(new Label(), { y: 390, size: 24, htmlText, ...hidden });
    this.link.addEventListener(TextBox.LINK, this.openSoulStore, this);
    this.onTap(this.fightButton, this.fight);
  }

  /**
   * Ownership is looked up again at the tap, since the general may have gone since the card was
   * last drawn.
   */
  private fight(): void {
    if (!DupCompetitionManager.getInstance().getOwnCopy(this.generalId)) Message.show(word('notOwned'));
    else openSelection(PrepFightBattleConst.BATTLE_TYPE_DUP_COMPETITION, this.generalId);
  }

  private openSoulStore(): void {
    GameDispatcher.getInstance().emit(EventName.OPEN_STORE_PANEL, { index: StoreConst.VIEW_INDEX_SOUL });
  }
}
