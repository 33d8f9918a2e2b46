/*
 * Stacks a row for each of the player's teams above the emblem of his country and a button that
 * asks for the choice of a city. The rows follow changes of their teams by themselves; this view
 * listens to the same event only for the emblem.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DefenseManager } from '../DefenseManager';
import { DefenseSceneFormationItem } from './DefenseSceneFormationItem';
import { hudWord } from './hudTexts';

const TEAMS = [1, 2, 3];
const ROW = { x: 11, y: 10, step: 52 };

/** The player's teams, and the way to a city for them. */
export class DefenseSceneFormationView extends BaseContainer {
  private emblem: Image;

  protected override configUI(): void {
    // The rows lie at y 10, 62 and 114, which leaves the space from 190 on for the button.
    for (const [index, teamId] of TEAMS.entries()) {
      this.add(new DefenseSceneFormationItem(teamId), { x: ROW.x, y: ROW.y + index * ROW.step });
    }
    this.emblem = this.add(new Image(), { x: 48, y: 220, scale: 0.7, centered: true, touchable: false });
    const button = this.add(new SimpleButton('btnSkin_json.btn_2_png', hudWord('chooseCity')), { x: 92, y: 190 });
    this.onTap(button, () => GameDispatcher.getInstance().emit(EventName.OPEN_DEFENSE_CITY_SELECT_PANEL));
  }

  protected override active(): void {
    this.listen(DefenseManager.getInstance(), DefenseManager.EVENT_PLAYER_INFO_UPDATE, this.updateEmblem);
    this.updateEmblem();
  }

  private updateEmblem(): void {
    const { country } = DefenseManager.getInstance();
    // Country 0 means that none is known yet. Otherwise the number picks the picture, so country 2
    // shows `master_json.camp_2_png`.
    this.emblem.source = country === 0 ? '' : `master_json.camp_${country}_png`;
  }
}
