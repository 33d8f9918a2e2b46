/*
 * Supplies the country war's events to the shared deployment panel and adds the tutorial steps and
 * a block on deploying. When the tutorial is needed, opening shows a story, then a lesson on
 * picking generals, then a story that ends at the fight button. Each step waits for the close of
 * the one before, through `tell` and `listenOnce`. The adviser lesson is a separate entry that
 * joins the same confirmation step.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { DataEventType } from '#engine';
import { GuideConst } from '#guide/GuideConst';
import { GuideUtil } from '#guide/GuideUtil';
import { StoryConst } from '#guide/story/StoryConst';
import { Message } from '#ui/base/Message';
import { CountryWarManager } from '#war/country/CountryWarManager';
import { GuideCountryWarManager } from '#war/country/guide/GuideCountryWarManager';
import { RoyalBattleManager } from '#war/royal/RoyalBattleManager';
import { kindWord } from '../kindTexts';
import { PickLesson } from '../PickLesson';
import { WAR_ARMY_SIZE } from '../warArmy';
import type { DeploymentManager } from './DeploymentManager';
import { DeploymentPanel } from './DeploymentPanel';

const ROYAL_ROUND_RUNS = 1;

/** The army selection of the country war, with its part of the war's tutorial. */
export class PrepFightCountryWarPanel extends DeploymentPanel {
  constructor(manager: DeploymentManager) {
    super(manager, {
      war: CountryWarManager.getInstance(),
      statesCame: CountryWarManager.COUNTRY_WAR_GENERAL_LIST_STATE,
      askStates: EventName.COUNTRY_WAR_GENERAL_LIST,
      openRevival: EventName.OPEN_COUNTRY_WAR_RELIVE_PANEL,
      openAdvisers: EventName.OPEN_COUNTRY_WAR_ADVISER_SELECT_PANEL,
      deploy: EventName.COUNTRY_WAR_DISPOSE,
    });
  }

  /** The lesson on the adviser, for a tutorial that wants it between the picks and the confirmation. */
  guideSelectAdviser(): void {
    this.tell(StoryConst.STORY_INDEX_28, () => {
      // Subscribed before the pointer appears, so the closing of the adviser selection leads on to
      // the confirmation.
      this.listenOnce(EventName.CLOSE_COUNTRY_WAR_ADVISER_SELECT_PANEL, () => this.guideConfirmation());
      GuideUtil.pointAt(this.gBtnAdd.visible ? this.gBtnAdd : this.gAdviserItem, {
        touchCB: () => this.onAddAdviserHandler(),
      });
    });
  }

  protected override openComp(): void {
    if (GuideCountryWarManager.getInstance().needToGuide)
      this.tell(StoryConst.STORY_INDEX_27, () => this.guideSelect());
  }

  /**
   * Reached after the army size and food checks. While the round state is 1, only a message
   * appears and the panel stays open with its picks.
   */
  protected override sendFight(): void {
    if (RoyalBattleManager.getInstance().roundState === ROYAL_ROUND_RUNS) Message.show(kindWord('royalRoundRuns'));
    else super.sendFight();
  }

  private guideSelect(): void {
    new PickLesson(this.gSelectScroller, (index) => this.onScrollerTapHandler(index)).run(
      () => this.gMgr.getSeletedList().length >= WAR_ARMY_SIZE,
      (isComplete) => {
        // Runs for an incomplete army too, so the closing story is shown either way.
        this.guideConfirmation();
        // With too few generals no army can go out, and the tutorial could never end.
        if (!isComplete) GameDispatcher.getInstance().emit(EventName.FINISH_GUIDE, GuideConst.GUIDE_INDEX_19);
      },
    );
  }

  /**
   * The pointed button uses the normal tap handler, so the size and food checks hold in the
   * tutorial as well.
   */
  private guideConfirmation(): void {
    this.tell(StoryConst.STORY_INDEX_29, () =>
      GuideUtil.pointAt(this.gBtnFight, { touchCB: () => this.onFightTapHandler() }),
    );
  }

  /**
   * Listens before it asks for the story, so a close that comes during the emit still runs
   * `afterwards`.
   */
  private tell(index: number, afterwards: () => void): void {
    this.listenOnce(EventName.CLOSE_STORY, afterwards);
    GameDispatcher.getInstance().emit(EventName.SHOW_STORY, { index });
  }

  private listenOnce<T>(type: DataEventType<T>, handler: () => void): void {
    this.whileActive(GameDispatcher.getInstance().once(type, handler, this));
  }
}
