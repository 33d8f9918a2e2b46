/*
 * Chains the tutorial of a retreat: a step waits for one event through when, and the next begins
 * once it comes. Several steps emit bus events that AshramPanel answers by flashing the points or
 * pointing at a button. The chain runs from the start of the retreat over its finish and the
 * closing of the result and retreat panels to a story, then to the role icon.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';
import { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { AshramManager } from '../AshramManager';
import { GoCityConst } from '../GoCityConst';
import { OutingGuide } from '../outing/OutingGuide';
import { AshramPanel } from './AshramPanel';
import { AshramResultPanel } from './AshramResultPanel';

const STORY_OF_TRAINING = 48;

const bus = () => GameDispatcher.getInstance();

/** Leads a new player through a first retreat, and on to where its points are spent. */
export class AshramGuide extends OutingGuide {
  constructor() {
    super(
      {
        functionId: FunctionOpenConst.FUNOPEN_ASHRAM,
        entryType: GoCityConst.TYPE_ASHRAM,
        story: 47,
        opener: EventName.OPEN_ASHRAM_PANEL,
        firstSlot: EventName.GUIDE_ASHRAM_FIRST_MASTER_GRID,
      },
      AshramManager.getInstance(),
      () => singleton(AshramPanel),
    );
  }

  protected override onChosen(): void {
    bus().emit(EventName.GUIDE_ASHRAM_EFFECT_FLASH);
    // The wait is registered before the start button is pointed out, so a quick tap cannot change
    // the state unheard.
    this.when(this.manager, AshramManager.CHANGE_STATE, this.onDeparture);
    bus().emit(EventName.GUIDE_ASHRAM_TAP_START);
  }

  private onDeparture(): void {
    this.when(this.manager, AshramManager.REQ_FINISH, this.onFinish);
    bus().emit(EventName.GUIDE_ASHRAM_TAP_FINISH);
  }

  private onFinish(): void {
    this.closeMask();
    this.when(singleton(AshramResultPanel), PopPanel.CLOSE, this.onResultClosed);
  }

  private onResultClosed(): void {
    this.mayLeave = true;
    this.when(singleton(AshramPanel), PopPanel.CLOSE, () => {
      this.closeMask();
      PopPanelManager.getInstance().closeAll();
      this.tellStory(STORY_OF_TRAINING, this.leadToTraining);
    });
    bus().emit(EventName.GUIDE_ASHRAM_TAP_CLOSE);
  }

  private leadToTraining(): void {
    // The flag is raised before the icon event goes out, so whoever handles that event already
    // reads 1; onEnd sets it back to 0.
    GuideManager.getInstance().ashramRoleGuide = 1;
    this.when(bus(), EventName.GUIDE_ASHRAM_ROLE_STORY, this.finish);
    bus().emit(EventName.GUIDE_TO_ROLE_ICON);
  }

  protected override onEnd(): void {
    super.onEnd();
    GuideManager.getInstance().ashramRoleGuide = 0;
  }
}
