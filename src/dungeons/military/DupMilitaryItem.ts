/*
 * Shows one stage of the player's chapter as a card: its picture, the enemy who holds it, that
 * enemy's power, and the first awards. The view fills it through setData with a stage and an enemy
 * taken from the same position of two lists. The fight button opens the selection for the stage
 * stored by the latest setData.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { type MirageEnemyPlayerSocketVo, PrepFightBattleConst } from '#protocol';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { FlipCardBase } from '../shared/FlipCardBase';
import { NamedAwardRow } from '../shared/NamedAwardRow';
import { openSelection } from '../stageParts/controls';
import { CAPTION, FIGHT_FACE } from '../stageParts/looks';
import type { DupMilitaryBaseVo } from './DupMilitaryBaseVo';
import { DupMilitaryManager } from './DupMilitaryManager';
import { word } from './militaryTexts';

const AWARDS_SHOWN = 2;

/** The card of one stage and the player who holds it. */
export class DupMilitaryItem extends FlipCardBase {
  fightButton: SimpleButton;
  private picture: Image;
  private head: Image;
  private nameLabel: Label;
  private power: Label;
  private awards: NamedAwardRow;
  /**
   * Written by setData for a card that has both stage and enemy, so a visible card has the id that
   * fight needs.
   */
  private stageId: number;

  /** Hidden unless it has both. */
  setData(stage: DupMilitaryBaseVo | undefined, enemy: MirageEnemyPlayerSocketVo | undefined): void {
    this.visible = Boolean(stage && enemy);
    // An incomplete card keeps its former contents, which stay unseen because it has just been
    // hidden.
    if (!stage || !enemy) return;
    this.stageId = stage.dupId;
    this.picture.source = UrlManager.getDupMilitaryPic(stage.sort);
    this.head.source = UrlManager.getRoleHeadUrl(enemy.playerAvatar);
    this.nameLabel.text = RoleManager.getInstance().getSerPlayerName(enemy.playerName, enemy.serverId);
    // The colour index is one above the place in the chapter: sort 1 takes colour 2.
    this.nameLabel.textColor = ColorUtil.getPropColor(stage.sort + 1);
    this.power.text = word('power') + enemy.power;
    this.awards.setItems(stage.show_award.slice(0, AWARDS_SHOWN));
  }

  protected override configUI(): void {
    // Hidden from the start, so no empty card shows before the first setData.
    this.set({ width: 300, height: 470, visible: false });
    this.picture = this.add(new Image());
    this.head = this.add(new Image(), { x: 105, y: 66, width: 90, height: 90 });
    this.nameLabel = this.add(new Label(), { y: 182, size: 24, horizontalCenter: 0, ...Label.OUTLINED });
    this.power = this.add(new Label(), { y: 216, horizontalCenter: 0, ...CAPTION });
    this.awards = this.add(new NamedAwardRow(125, 0.9), { x: 37, y: 254 });
    this.fightButton = this.add(new SimpleButton(FIGHT_FACE), { y: 388, horizontalCenter: 0 });
    this.onTap(this.fightButton, this.fight);
  }

  private fight(): void {
    // A current id of 0 means that no stage is left, so a message replaces the selection.
    if (DupMilitaryManager.getInstance().dupVo?.currentId === 0) Message.show(word('allPassed'));
    else openSelection(PrepFightBattleConst.BATTLE_TYPE_DUP_MILITARY, this.stageId);
  }
}
