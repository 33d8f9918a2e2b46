import { Box, Stage, stage } from '#engine';
import { EventName } from './EventName';
import type { Feature } from './Feature';
import { FeatureRegistry } from './FeatureRegistry';
import { GameDispatcher } from './GameDispatcher';
import { GameView } from './GameView';
import { MainController } from './MainController';

/** The root display object of a game made of the given features. Making it starts the game. */
export class GameRoot extends Box {
  constructor(features: readonly Feature[]) {
    super();
    this.percentWidth = this.percentHeight = 100;
    this.touchEnabled = false;
    this.addChild(new GameView());
    stage.addEventListener(Stage.RESIZE, this.onStageResize, this);
    FeatureRegistry.getInstance().add(...features);
    MainController.getInstance().init();
  }

  private onStageResize(): void {
    GameDispatcher.getInstance().emit(EventName.STAGE_RESIZE);
  }
}
