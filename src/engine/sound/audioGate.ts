/** Browsers play nothing before the player has touched the page; this knows whether that has happened. */
class AudioGate {
  isOpen = false;
  /** Called once, inside the next touch. */
  readonly waiting = new Set<() => void>();

  constructor() {
    // Ahead of the stage's own listener, so that the very first button already clicks.
    window.addEventListener('pointerup', () => this.open(), true);
    // Behind howler's listeners, whose unlocking would break off music that had just been started.
    for (const type of ['touchend', 'click', 'keydown']) window.addEventListener(type, () => this.startWaiting());
  }

  private open(): void {
    this.isOpen = true;
  }

  private startWaiting(): void {
    this.open();
    const calls = [...this.waiting];
    this.waiting.clear();
    for (const call of calls) call();
  }
}

export const audioGate = new AudioGate();
