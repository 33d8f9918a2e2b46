/*
 * Each setter raises one share of the loading bar and passes the new total to the host page.
 */
import { Emitter } from '#engine';
import { GameManager } from '../app/GameManager';
import { WebInterfaceUtil } from '../app/WebInterfaceUtil';
import { singleton } from '../lib/singleton';

/** Makes the loading bar's last 40 per cent out of the main program's three loads, each a fraction that only grows. */
export class LoadingManager extends Emitter {
  private readonly shares = { must: 0, decode: 0, guide: 0 };

  static getInstance(): LoadingManager {
    return singleton(LoadingManager);
  }

  set mustProgress(fraction: number) {
    this.raise('must', fraction);
  }

  set decodeProgress(fraction: number) {
    this.raise('decode', fraction);
  }

  set guideProgress(fraction: number) {
    this.raise('guide', fraction);
  }

  /** Per cent. */
  get progress(): number {
    // With must at 1 and decode at 0 this is 80. The tutorial's 10 join only after the theme
    // config and the player data: with decode at 1 and guide at 0.5 it is then 95.
    const { must, decode, guide } = this.shares;
    const game = GameManager.getInstance();
    const loaded = 60 + 20 * must + 10 * decode;
    if (!game.isLoadedThemeConfig || !game.isGotPlayerData) return loaded;
    return loaded + 10 * (game.isLoadedGuideRes ? 1 : guide);
  }

  private raise(share: keyof LoadingManager['shares'], fraction: number): void {
    // Negated so that NaN is turned away too. An equal fraction passes, as the game's flags may
    // have changed the total meanwhile.
    if (!(fraction >= this.shares[share])) return;
    this.shares[share] = fraction;
    WebInterfaceUtil.setLoadingProgress(this.progress);
  }
}
