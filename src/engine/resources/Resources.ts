import { Bitmap } from '../picture/Bitmap';
import { AudioClip } from '../sound/AudioClip';
import { Catalogue, type ResourceFile } from './Catalogue';
import { Downloads, NotFoundError } from './Downloads';
import { LOADERS } from './decode';
import { isUrl, KINDS, kindOfUrl, type ResourceKind, type ResourceTypes, splitSheetKey } from './kinds';
import { drawPlaceholder } from './placeholder';
import { Sheet } from './Sheet';

const idOf = ({ kind, path }: ResourceFile) => `${kind} ${path}`;
const IDLE_RETRY_MS = 100;

/**
 * Loads and keeps files. A name is the key of a manifest or a URL; both ways to one file share one load. A URL's
 * kind follows from its extension unless it is given. A failed load is forgotten, so asking again tries again.
 */
export class Resources {
  /** Turns the path that was asked for into the URL to fetch. Everything else knows a file by its path. */
  mapUrl = (path: string): string => path;
  /** Development builds only: the sources of pictures that were asked for and do not exist. */
  readonly missingPictures = new Set<string>();
  private readonly catalogue = new Catalogue();
  private downloads = new Downloads();
  private readonly loaded = new Map<string, unknown>();
  private readonly loading = new Map<string, Promise<unknown>>();
  private readonly comingManifests = new Set<Promise<unknown>>();
  private readonly placeholders = new Map<string, Bitmap>();
  private readonly fetch = (path: string) => this.downloads.get(this.mapUrl(path));

  /** Adds `{ groups: { name: [key] }, resources: { key: { url, kind } } }`, whose URLs lie below `root`. */
  loadManifest(url: string, root = ''): Promise<void> {
    const done = LOADERS.json(url, this.fetch)
      .then((manifest) => this.catalogue.add(manifest, root))
      .finally(() => this.comingManifests.delete(done));
    this.comingManifests.add(done);
    return done;
  }

  /** Whether a manifest knows the key. */
  has(key: string): boolean {
    return this.catalogue.files.has(key);
  }

  /** What is loaded under a name; nothing while it is not in, or if it is of another kind. */
  peek<K extends ResourceKind = 'json'>(name: string, kind?: K): ResourceTypes[K] | undefined {
    const file = this.find(name, kind);
    return file && (this.loaded.get(idOf(file)) as ResourceTypes[K] | undefined);
  }

  /** Loads what is not loaded yet. An unknown key first waits for the manifests that are on their way. */
  async load<K extends ResourceKind = 'json'>(name: string, kind?: K): Promise<ResourceTypes[K]> {
    // A program makes its first views before it asks for its manifest, in the same turn.
    if (!this.find(name, kind)) await Promise.resolve();
    while (!this.find(name, kind) && this.comingManifests.size > 0) await this.nextManifest();
    const file = this.find(name, kind);
    if (!file) throw new NotFoundError(`No manifest has the ${kind ?? 'resource'} ${name}`);
    return this.loadFile(file) as Promise<ResourceTypes[K]>;
  }

  /** Loads a group, and fails if an item does. Its sounds are started but never waited for or counted. */
  async loadGroup(name: string, onProgress?: (loaded: number, total: number) => void): Promise<void> {
    while (!this.catalogue.groups.has(name) && this.comingManifests.size > 0) await this.nextManifest();
    const keys = this.catalogue.groups.get(name);
    if (!keys) throw new NotFoundError(`No manifest has the group ${name}`);
    const needed = keys.filter((key) => !this.isSound(key));
    let count = 0;
    const loads = needed.map((key) => this.load(key).then(() => onProgress?.(++count, needed.length)));
    for (const key of keys) if (this.isSound(key)) this.load(key).catch(() => {});
    // No progress may follow the failure.
    await Promise.allSettled(loads);
    await Promise.all(loads);
  }

  isGroupLoaded(name: string): boolean {
    return this.catalogue.groups.get(name)?.every((key) => this.isSound(key) || this.peek(key) !== undefined) ?? false;
  }

  /** The picture of a sheet key, a resource key or a URL, if it is in. */
  peekBitmap(source: string): Bitmap | undefined {
    const parts = splitSheetKey(source);
    return parts ? this.peek(parts[0], 'sheet')?.get(parts[1]) : this.peek(source, 'image');
  }

  /** Loads the picture of a sheet key, a resource key or a URL. */
  async loadBitmap(source: string): Promise<Bitmap> {
    try {
      const parts = splitSheetKey(source);
      const bitmap = parts ? (await this.load(parts[0], 'sheet')).get(parts[1]) : await this.load(source, 'image');
      if (!bitmap) throw new NotFoundError(`The sheet lacks ${source}`);
      return bitmap;
    } catch (error) {
      if (import.meta.env.DEV && error instanceof NotFoundError) this.missingPictures.add(source);
      throw error;
    }
  }

  /** Frees what is loaded under a name. A load still under way is left to those who wait for it. */
  release(name: string): void {
    for (const kind of KINDS) {
      const file = this.find(name, kind);
      if (!file) continue;
      const value = this.loaded.get(idOf(file));
      this.loaded.delete(idOf(file));
      if (value instanceof Bitmap || value instanceof Sheet || value instanceof AudioClip) value.dispose();
    }
  }

  /** For tests: resolves when nothing is loading, and those who waited have been told and have asked for no more. */
  async idle(): Promise<void> {
    // A test's frozen clock would never end the pause before another try.
    const { downloads } = this;
    const retries = setInterval(() => downloads.retryNow(), IDLE_RETRY_MS);
    do {
      await Promise.allSettled([...this.loading.values(), ...this.comingManifests]);
      await new Promise((resolve) => setTimeout(resolve));
    } while (this.loading.size + this.comingManifests.size > 0);
    clearInterval(retries);
  }

  /** For tests, which cancel the time-outs that loads wait on: drops those loads and the hook, keeps what is in. */
  abandonLoads(): void {
    this.loading.clear();
    this.comingManifests.clear();
    this.downloads = new Downloads();
    this.mapUrl = (path) => path;
  }

  /** What a picture shows for a key that does not exist: nothing, except in development builds. */
  _placeholder(source: string): Bitmap | null {
    if (!import.meta.env.DEV || isUrl(source) || !this.missingPictures.has(source)) return null;
    const bitmap = this.placeholders.get(source) ?? drawPlaceholder(source);
    this.placeholders.set(source, bitmap);
    return bitmap;
  }

  private find(name: string, kind: ResourceKind | undefined): ResourceFile | undefined {
    const file = this.catalogue.files.get(name);
    if (file) return !kind || kind === file.kind ? file : undefined;
    return isUrl(name) ? { path: name, kind: kind ?? kindOfUrl(name) } : undefined;
  }

  private isSound(key: string): boolean {
    return this.catalogue.files.get(key)?.kind === 'sound';
  }

  private nextManifest(): Promise<unknown> {
    return Promise.race(this.comingManifests).catch(() => {});
  }

  private async loadFile(file: ResourceFile): Promise<unknown> {
    const id = idOf(file);
    if (this.loaded.has(id)) return this.loaded.get(id);
    if (this.loading.has(id)) return this.loading.get(id);
    const load = LOADERS[file.kind](file.path, this.fetch);
    this.loading.set(id, load);
    try {
      this.loaded.set(id, await load);
      return load;
    } finally {
      this.loading.delete(id);
    }
  }
}

/** The one store of files, shared by the loader and the main program. */
export const resources = new Resources();
