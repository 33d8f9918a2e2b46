import { Emitter, eventType, type ResourceKind, type ResourceTypes, resources } from '#engine';
import { log } from './log';
import { singleton } from './singleton';

/** How far a group has come. */
export interface GroupProgress {
  groupName: string;
  itemsLoaded: number;
  itemsTotal: number;
}

/** A file loaded by URL. */
export interface UrlResult {
  /** As it was asked for, without version. */
  url: string;
  data: unknown;
}

/**
 * The game's door to manifests, groups and files. Results are raised after the call has returned and go to every
 * listener, who compares the name with its own. The engine shares loads, retries, and fails after 20 s of silence.
 */
export class RESProxy extends Emitter {
  /** A manifest is in; carries its URL, as does the error. */
  static readonly CONFIG_COMPLETE = eventType<string>('CONFIG_COMPLETE');
  static readonly CONFIG_ERROR = eventType<string>('CONFIG_ERROR');
  static readonly LOAD_GROUP_PROGRESS = eventType<GroupProgress>('LOAD_GROUP_PROGRESS');
  static readonly LOAD_GROUP_COMPLETE = eventType<string>('LOAD_GROUP_COMPLETE');
  /** Instead of the completion, when the group is unknown or an item failed for good. Asking again loads the rest. */
  static readonly LOAD_GROUP_ERROR = eventType<string>('LOAD_GROUP_ERROR');
  static readonly GET_RES_ASYNC_COMPLETE = eventType<string>('GET_RES_ASYNC_COMPLETE');
  static readonly GET_RES_ASYNC_ERROR = eventType<string>('GET_RES_ASYNC_ERROR');
  static readonly GET_RES_BY_URL_COMPLETE = eventType<UrlResult>('GET_RES_BY_URL_COMPLETE');
  static readonly GET_RES_BY_URL_ERROR = eventType<string>('GET_RES_BY_URL_ERROR');

  private readonly loadingGroups = new Set<string>();

  static getInstance(): RESProxy {
    return singleton(RESProxy);
  }

  /** Loads a manifest, in addition to earlier ones. Its files lie below `root`. */
  init(manifestUrl: string, root: string): void {
    resources.loadManifest(manifestUrl, root).then(
      () => this.emit(RESProxy.CONFIG_COMPLETE, manifestUrl),
      (error) => this.fail(RESProxy.CONFIG_ERROR, manifestUrl, error),
    );
  }

  /** Every later load fetches the URL that this function makes of its path. */
  setGetVirtualUrlFunction(getVirtualUrl: (path: string) => string): void {
    resources.mapUrl = getVirtualUrl;
  }

  /** Those who ask for a group while it is loading share one series of events. */
  loadGroup(groupName: string): void {
    if (this.loadingGroups.has(groupName)) return;
    this.loadingGroups.add(groupName);
    resources
      .loadGroup(groupName, (itemsLoaded, itemsTotal) => {
        this.emit(RESProxy.LOAD_GROUP_PROGRESS, { groupName, itemsLoaded, itemsTotal });
      })
      .then(
        () => {
          this.loadingGroups.delete(groupName);
          this.emit(RESProxy.LOAD_GROUP_COMPLETE, groupName);
        },
        (error) => {
          this.loadingGroups.delete(groupName);
          this.fail(RESProxy.LOAD_GROUP_ERROR, groupName, error);
        },
      );
  }

  isGroupLoaded(groupName: string): boolean {
    return resources.isGroupLoaded(groupName);
  }

  /** What is loaded under a key or URL, or nothing. Naming the kind types it: `getRes('res_mpt', 'binary')`. */
  getRes<K extends ResourceKind = 'json'>(key: string, kind?: K): ResourceTypes[K] | undefined {
    return resources.peek(key, kind);
  }

  /** Whether a manifest knows the key, loaded or not. */
  hasRes(key: string): boolean {
    return resources.has(key);
  }

  getResAsync(key: string): void {
    resources.load(key).then(
      () => this.emit(RESProxy.GET_RES_ASYNC_COMPLETE, key),
      (error) => this.fail(RESProxy.GET_RES_ASYNC_ERROR, key, error),
    );
  }

  /** Without a kind the extension decides, and an unknown one means a picture. */
  getResByUrl(url: string, kind?: ResourceKind): void {
    resources.load(url, kind).then(
      (data) => this.emit(RESProxy.GET_RES_BY_URL_COMPLETE, { url, data }),
      (error) => this.fail(RESProxy.GET_RES_BY_URL_ERROR, url, error),
    );
  }

  /** Frees what was loaded under a key or URL. */
  destroyRes(name: string): void {
    resources.release(name);
  }

  private fail(type: typeof RESProxy.CONFIG_ERROR, name: string, error: unknown): void {
    log.warn(`Could not load ${name}: ${error}`);
    this.emit(type, name);
  }
}
