import { isRecord, KINDS, type ResourceKind } from './kinds';

/** Where a resource lies, before the URL hook, and what it is. */
export interface ResourceFile {
  path: string;
  kind: ResourceKind;
}

/** The keys and groups of all manifests so far; a later manifest wins. */
export class Catalogue {
  readonly files = new Map<string, ResourceFile>();
  readonly groups = new Map<string, readonly string[]>();

  /** Takes a raw manifest whole or, if anything in it is malformed, throws and takes nothing. */
  add(manifest: unknown, root: string): void {
    if (!isRecord(manifest) || !isRecord(manifest.resources) || !isRecord(manifest.groups)) {
      throw new Error('A manifest needs resources and groups');
    }
    const files = Object.entries(manifest.resources).map(([key, raw]) => [key, readFile(key, raw, root)] as const);
    const groups = Object.entries(manifest.groups).map(([name, raw]) => [name, readGroup(name, raw)] as const);
    for (const [key, file] of files) this.files.set(key, file);
    for (const [name, keys] of groups) this.groups.set(name, keys);
  }
}

function readFile(key: string, raw: unknown, root: string): ResourceFile {
  if (!isRecord(raw) || typeof raw.url !== 'string') throw new Error(`The resource ${key} has no URL`);
  const kind = KINDS.find((it) => it === raw.kind);
  if (!kind) throw new Error(`The resource ${key} is of no known kind`);
  return { path: root + raw.url, kind };
}

function readGroup(name: string, raw: unknown): string[] {
  if (Array.isArray(raw) && raw.every((key) => typeof key === 'string')) return raw;
  throw new Error(`The group ${name} is not a list of keys`);
}
