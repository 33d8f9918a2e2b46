import type { BaseTimer } from '#core/lib/BaseTimer';
import { FrameTimer } from '#core/lib/FrameTimer';
import { singleton } from '#core/lib/singleton';

/** The battle's own frame tick, 30 a second at any play rate. Every battle reset empties it. */
export class FightRenderTimer extends FrameTimer {
  static override readonly add: BaseTimer['add'] = (...args) => FightRenderTimer.getInstance().add(...args);
  static override readonly remove: BaseTimer['remove'] = (...args) => FightRenderTimer.getInstance().remove(...args);

  static override getInstance(): FightRenderTimer {
    return singleton(FightRenderTimer);
  }

  static removeAll(): void {
    FightRenderTimer.getInstance().removeAll();
  }
}
