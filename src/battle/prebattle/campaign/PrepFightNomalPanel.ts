import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GuideConst } from '#guide/GuideConst';
import { StoryConst } from '#guide/story/StoryConst';
import { PrepFightBasePanel } from '../PrepFightBasePanel';
import { prepWord } from '../prepTexts';
import { closeAttackGuide, guideSelection } from './attackGuide';

/** The army selection of the campaign. */
export class PrepFightNomalPanel extends PrepFightBasePanel {
  /** The fight button without the story that one city plays first. */
  gotoFight(): void {
    super.onFightTapHandler();
  }

  protected override active(): void {
    super.active();
    // The price is the next city's, which is unknown from a lost connection until the login tells it again.
    this.listenBus(EventName.UPDATE_CITY_MAP, this.updateCostFoodGrass);
  }

  protected override onFightTapHandler(): void {
    if (CityMapManager.getInstance().currCityId === GuideConst.CITY_ID_GUANYU_1) {
      GameDispatcher.getInstance().emit(EventName.SHOW_STORY, { index: StoryConst.STORY_INDEX_45 });
    } else this.gotoFight();
    closeAttackGuide();
  }

  protected override showGuide(): void {
    super.showGuide();
    guideSelection(({ says, tid }) => {
      const index = this.gSelectScroller.items.findIndex((general) => general.tid === tid);
      this.showMsgGuide(Math.max(0, index), says && prepWord(says));
    }, this.gBtnFight);
  }
}
