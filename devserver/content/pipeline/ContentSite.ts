/*
 * Turns the merged catalog into files that can be asked for by address. The constructor only
 * registers a maker for each address and lists keys in the manifest; the drawing, encoding and
 * packing wait until `serve` calls the maker, whose result is then kept. Pictures and clips become
 * an atlas plan first and a PNG after that, while sheets and clips also get a JSON description of
 * the same layout.
 */
import { deflateSync } from 'node:zlib';
import { encodeWav } from '../synth/wav';
import type { ClipRow, PictureRow } from '../types';
import { type Atlas, alone, type Piece, pack, rectangles } from './atlas';
import { hashOf } from './cache';
import { type Catalog, splitSheetKey } from './catalog';
import { clipAtlas, clipDescription, fileStem } from './clips';
import { encodeConfigPack } from './configPack';
import { drawAtlas } from './draw';
import { placeholder } from './placeholder';

const ROOT = '/resource/';
const LOADER_GROUP = 'gameloader';
/** A picture outside the folders of clips, where a placeholder would be cut into senseless frames. */
const LONE_PICTURE = /^assets\/(?!effect\/|model\/)(.+\.(?:png|jpg))$/;

export interface ContentFile {
  type: string;
  body: Uint8Array;
  /** With its quotes, ready for the header. */
  etag: string;
}

export type ResourceKind = 'image' | 'text' | 'json' | 'sheet' | 'binary' | 'sound' | 'xml';

export interface Manifest {
  groups: Record<string, string[]>;
  /** The addresses are relative to `resource/`. */
  resources: Record<string, { url: string; kind: ResourceKind }>;
}

type Maker = () => Uint8Array | string | Promise<Uint8Array>;

/**
 * The tag comes from the bytes alone, so equal content has an equal tag, also after a restart.
 */
async function makeFile(type: string, make: Maker): Promise<ContentFile> {
  const made = await make();
  const body = typeof made === 'string' ? Buffer.from(made) : made;
  return { type, body, etag: `"${hashOf([body])}"` };
}

/** The files below `/resource/`, each made when it is first asked for. */
export class ContentSite {
  /** Addresses and keys that two different rows lead to. */
  readonly conflicts: string[] = [];
  private readonly files = new Map<string, () => Promise<ContentFile>>();
  private readonly manifest: Manifest;

  constructor(
    catalog: Catalog,
    bannedWords: readonly string[],
    private readonly cacheFolder: string,
  ) {
    // The groups are copied because `addClip` adds its own, which must not reach the catalog.
    this.manifest = { groups: { ...catalog.groups }, resources: {} };
    this.addPictures([...catalog.pictures.values()]);
    for (const clip of catalog.clips.values()) this.addClip(clip);
    for (const [path, write] of catalog.files) this.addText(path, write);
    for (const [name, synth] of catalog.sounds) {
      // The address ends in `.mp3`, but the bytes are a WAV, as the content type says.
      const url = this.addFile(`assets/sound/${name}.mp3`, 'audio/wav', () => encodeWav(synth()));
      this.list(`${name}_mp3`, url, 'sound');
    }
    this.addBinary('res_mpt', () => encodeConfigPack(catalog.tables));
    this.addBinary('simple_data_filter_xmlbak', () => deflateSync(bannedWords.join('|')));
    this.addFile('version.xml', 'application/xml', () => '<root><version>dev</version></root>');
    this.addJson('default.thm.json', () => ({ skins: {} }));
    // Has to come last: it copies the groups, so a clip group added later would be left out of the
    // manifest.
    this.addManifests();
  }

  /** The file at a URL path; undefined where there is none. */
  async serve(path: string): Promise<ContentFile | undefined> {
    if (!path.startsWith(ROOT)) return undefined;
    // A query such as `?v=1` does not take part in the lookup.
    const [url] = path.slice(ROOT.length).split('?');
    const file = this.files.get(url);
    if (file) return file();
    const key = LONE_PICTURE.exec(url)?.[1];
    // A placeholder is not registered in `files`, so each request for it passes through here
    // again.
    return key ? makeFile('image/png', () => drawAtlas(alone(placeholder(key)), this.cacheFolder)) : undefined;
  }

  private addPictures(rows: PictureRow[]): void {
    const sheets = new Map<string, Piece[]>();
    // A key has one of three forms. `skin_json.red_png` is a frame of the sheet `skin`,
    // `image/a.jpg` is a path of its own that no manifest lists, and `cloud_png` becomes
    // `assets/image/cloud.png` and is listed under its key.
    for (const [key, width, height, paint] of rows) {
      const piece = { name: key, width, height, draw: () => paint(width, height) };
      const place = splitSheetKey(key);
      if (place) sheets.set(place.sheet, [...(sheets.get(place.sheet) ?? []), { ...piece, name: place.frame }]);
      else if (key.includes('.')) this.addPng(`assets/${key}`, () => alone(piece));
      else {
        const url = this.addPng(`assets/image/${key.replace(/_(png|jpg)$/, '.$1')}`, () => alone(piece));
        this.list(key, url, 'image');
      }
    }
    for (const [name, pieces] of sheets) {
      this.addPng(`assets/ui/${name}.png`, () => pack(pieces));
      // The PNG and this description each pack the pieces for themselves. They fit together only
      // because `pack` gives the same layout for the same list, so it must stay free of chance.
      const describe = () => ({ file: `${name}.png`, frames: rectangles(pack(pieces)) });
      this.list(`${name}_json`, this.addJson(`assets/ui/${name}.json`, describe), 'sheet');
    }
  }

  private addClip(clip: ClipRow): void {
    const json = this.addJson(`assets/${clip.path}.json`, () => clipDescription(clip));
    const png = this.addPng(`assets/${clip.path}.png`, () => clipAtlas(clip));
    // A clip without a group is reached by its address alone and has no key in the manifest.
    if (!clip.group) return;
    const name = fileStem(clip.path);
    this.list(`${name}_json`, json, 'json');
    this.list(`${name}_png`, png, 'image');
    this.manifest.groups[name] = [`${name}_json`, `${name}_png`];
  }

  private addManifests(): void {
    const { resources } = this.manifest;
    // The loader's group moves to a manifest of its own, with just the resources it names; the
    // main one keeps all resources but not that group.
    const { [LOADER_GROUP]: loaderKeys = [], ...groups } = this.manifest.groups;
    this.addJson('default.res.json', (): Manifest => ({ groups, resources }));
    this.addJson(
      'gameloader.res.json',
      (): Manifest => ({
        groups: { [LOADER_GROUP]: loaderKeys },
        resources: Object.fromEntries(loaderKeys.map((key) => [key, resources[key]])),
      }),
    );
  }

  private list(key: string, url: string, kind: ResourceKind): void {
    // Here, as in `addFile`, the later entry replaces the earlier one after the conflict is noted;
    // in the catalog the first one stays.
    if (key in this.manifest.resources) this.conflicts.push(`resource key ${key}`);
    this.manifest.resources[key] = { url, kind };
  }

  private addBinary(key: string, make: Maker): void {
    this.list(key, this.addFile(`assets/config/${key}`, 'application/octet-stream', make), 'binary');
  }

  private addText(path: string, write: () => string): void {
    this.addFile(`assets/${path}`, path.endsWith('.xml') ? 'application/xml' : 'text/plain; charset=utf-8', write);
  }

  private addJson(url: string, make: () => unknown): string {
    return this.addFile(url, 'application/json', () => JSON.stringify(make()));
  }

  /**
   * The bytes are PNG even where the address ends in `.jpg`, so the type is fixed.
   */
  private addPng(url: string, plan: () => Atlas): string {
    return this.addFile(url, 'image/png', () => drawAtlas(plan(), this.cacheFolder));
  }

  private addFile(url: string, type: string, make: Maker): string {
    if (this.files.has(url)) this.conflicts.push(`file ${url}`);
    let file: Promise<ContentFile> | undefined;
    this.files.set(url, () => {
      // The promise is kept, not just its result, so requests that arrive together share one run.
      // A failure clears it, and the next request tries again.
      file ??= makeFile(type, make).catch((error: unknown) => {
        file = undefined;
        throw error;
      });
      return file;
    });
    return url;
  }
}
