import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { RequestClass, RequestMessage } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock, type Emitter, type EventType, type GameEvent } from '#engine';

/**
 * One run of a scripted tutorial: what its steps wait for, the requests that the client answers itself, and the lock on
 * the view. `end` takes all of it away.
 */
export class GuideScript {
  private waits: { cancel(): void }[] = [];
  private answers: (() => void)[] = [];

  /** @param owner The tutorial's controller. */
  constructor(private readonly owner: object) {}

  /** Goes on with the next such event that `isMeant`. Listen first, then act: local answers come at once. */
  when<E extends GameEvent<unknown>>(
    emitter: Emitter,
    type: EventType<E>,
    then: () => void,
    isMeant: (event: NoInfer<E>) => boolean = () => true,
  ): void {
    const wait = emitter.addEventListener(
      type,
      (event) => {
        // A dispatch that has begun still reaches those cancelled meanwhile.
        if (!wait.live || !isMeant(event)) return;
        wait.cancel();
        then.call(this.owner);
      },
      {},
    );
    this.waits.push(wait);
  }

  after(ms: number, then: () => void): void {
    this.waits.push(clock.setTimeout(() => then.call(this.owner), ms));
  }

  tell(story: number, then: () => void): void {
    const bus = GameDispatcher.getInstance();
    // The later stories close without their number.
    this.when(bus, EventName.CLOSE_STORY, then, ({ data = story }) => data === story);
    bus.emit(EventName.SHOW_STORY, { index: story });
  }

  /** Keeps the player from the scene, the HUD and the panels. Stories and holes with a callback still work. */
  lock(): void {
    GameDispatcher.getInstance().emit(EventName.LOCK_VIEW, this.owner);
  }

  unlock(): void {
    GameDispatcher.getInstance().emit(EventName.UNLOCK_VIEW, this.owner);
  }

  /** From now on the client answers these requests, and the server does not see them. */
  answer<C extends RequestMessage>(type: RequestClass<C>, handler: (request: C) => void): void {
    const socket = SocketProxy.getInstance();
    socket.connectSimulateServer(this.owner);
    socket.addCmdListener(type, handler, this.owner);
    this.answers.push(() => socket.removeCmdListener(type, handler, this.owner));
  }

  /** Gives the requests back to the server. */
  stopAnswering(): void {
    SocketProxy.getInstance().closeSimulateServer(this.owner);
    for (const forget of this.answers.splice(0)) forget();
  }

  /** Also in the midst of a step. Once it has ended, a mask on the screen is another guide's. */
  end(): void {
    this.stopAnswering();
    if (this.waits.length === 0) return;
    for (const wait of this.waits.splice(0)) wait.cancel();
    this.unlock();
    GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE);
  }
}
