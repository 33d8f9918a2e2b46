import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';

/** As the feedback service numbers them. */
export enum FEED_BACK_TYPE {
  SUGGESSTION = 1,
  BUG,
}

export interface FeedBackReport {
  type: FEED_BACK_TYPE;
  title: string;
  content: string;
}

/** Knows how long the player must wait after an accepted report. */
export class FeedBackManager extends Emitter {
  static readonly REQ_SEND = eventType<FeedBackReport>('REQ_SEND');
  static readonly ACCEPTED = eventType('ACCEPTED');

  private nextSendTime = 0;

  static getInstance(): FeedBackManager {
    return singleton(FeedBackManager);
  }

  /** In seconds; 0 when a report may be sent. */
  get remainingTime(): number {
    return Math.max(0, this.nextSendTime - GameManager.getInstance().clientTime);
  }

  accept(coolDownSeconds: number): void {
    this.nextSendTime = GameManager.getInstance().clientTime + coolDownSeconds;
    this.emit(FeedBackManager.ACCEPTED);
  }
}
