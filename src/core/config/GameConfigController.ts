/*
 * Waits for the required resources, then reads the configuration pack step by step on the engine's
 * clock and passes each table to its parsers. Each slice either finishes, books the next one or
 * fails; a failure books nothing more and leaves the decoded flag unset.
 */
import { clock } from '#engine';
import { FilterDirtyUtil } from '#ui/util/FilterDirtyUtil';
import { Controller } from '../app/Controller';
import { FeatureRegistry } from '../app/FeatureRegistry';
import { GameManager } from '../app/GameManager';
import { showReloadAlert } from '../app/reloadAlert';
import { log } from '../lib/log';
import { RESProxy } from '../lib/RESProxy';
import { singleton } from '../lib/singleton';
import { LoadingManager } from '../login/LoadingManager';
import { ConfigPack } from './ConfigPack';

const PACK_KEY = 'res_mpt';

/** Decodes the configuration pack in slices, between which the loading view moves, and hands out its tables. */
export class GameConfigController extends Controller {
  /**
   * Checked between steps only, so one long step can overrun it.
   */
  static readonly SLICE_MS = 10;
  static readonly PAUSE_MS = 34;

  static getInstance(): GameConfigController {
    return singleton(GameConfigController);
  }

  /** Hands one table to every feature that reads it. */
  decode(name: string, table: unknown): void {
    for (const parse of FeatureRegistry.getInstance().parsersOf(name)) parse(table);
  }

  /** Sets `isDecodedConfig` in the end; a broken pack ends in the reload alert instead. */
  decodePack(packed: Uint8Array): void {
    const pack = new ConfigPack(packed);
    // Nothing is read yet: the generator starts with the first `next` in `runSlice`.
    const steps = pack.read((name, table) => this.decode(name, table));
    this.runSlice(pack, steps);
  }

  protected override listNotification(): void {
    GameManager.getInstance().once(GameManager.LOADED_MUST_RES, this.onMustLoaded, this);
  }

  private onMustLoaded(): void {
    const res = RESProxy.getInstance();
    // A missing resource becomes an empty pack, which fails at its head and so ends in the same
    // alert as a broken one.
    const packed = res.getRes(PACK_KEY, 'binary') ?? new Uint8Array();
    res.destroyRes(PACK_KEY);
    try {
      FilterDirtyUtil.init();
    } catch (error) {
      this.fail(error);
      return;
    }
    this.decodePack(packed);
  }

  private runSlice(pack: ConfigPack, steps: Iterator<void>): void {
    const end = clock.now + GameConfigController.SLICE_MS;
    let isDone = false;
    try {
      // The limit lies ahead when the loop starts, so a slice gets through at least one step
      // however slow the last one was.
      while (!isDone && clock.now < end) isDone = steps.next().done === true;
    } catch (error) {
      this.fail(error);
      return;
    }
    // The end sets 1 outright, since a pack that announces no tables would report a progress of 0
    // even when done.
    LoadingManager.getInstance().decodeProgress = isDone ? 1 : pack.progress;
    if (isDone) GameManager.getInstance().isDecodedConfig = true;
    else clock.setTimeout(() => this.runSlice(pack, steps), GameConfigController.PAUSE_MS);
  }

  private fail(error: unknown): void {
    log.error(String(error));
    showReloadAlert();
  }
}
