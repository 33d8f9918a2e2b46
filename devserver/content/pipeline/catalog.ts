/*
 * Merges the features' rows into one catalog and reads the sheet keys of pictures. Every kind of
 * row passes through the same check, which keeps the first value under a key and records a
 * different later one as a conflict, so the order of the features decides which holds. Groups are
 * joined instead.
 */
import { isDeepStrictEqual } from 'node:util';
import type { ClipRow, FeatureContent, PictureRow, Synth, Table } from '../types';

/**
 * These exist even when no feature fills them; the step that completes `sound` relies on it.
 */
const SHARED_TABLES = ['language', 'sys_param', 'award_package', 'sound', 'effect', 'skill'];

/** The content of all features, put together. Nothing in it is drawn yet. */
export interface Catalog {
  pictures: Map<string, PictureRow>;
  clips: Map<string, ClipRow>;
  files: Map<string, () => string>;
  sounds: Map<string, Synth>;
  tables: Record<string, Table>;
  groups: Record<string, string[]>;
  /** Keys and ids that were given two meanings; the first one holds. */
  conflicts: string[];
}

export function mergeFeatures(features: Record<string, FeatureContent>): Catalog {
  const conflicts: string[] = [];
  const pictures = new Map<string, PictureRow>();
  const clips = new Map<string, ClipRow>();
  const files = new Map<string, () => string>();
  const sounds = new Map<string, Synth>();
  const tables = new Map(SHARED_TABLES.map((name) => [name, new Map<string, unknown>()]));
  const groups: Catalog['groups'] = {};

  for (const [feature, content] of Object.entries(features)) {
    const add = <T>(kind: string, known: Map<string, T>, key: string, value: T) => {
      // Rows are compared by content but functions by identity, so two painters written separately
      // conflict even if they draw the same.
      if (!known.has(key)) known.set(key, value);
      else if (!isDeepStrictEqual(known.get(key), value)) conflicts.push(`${kind} ${key}, again in ${feature}`);
    };
    for (const row of content.pictures ?? []) add('picture', pictures, row[0], row);
    for (const row of content.clips ?? []) add('clip', clips, row.path, row);
    for (const [path, write] of Object.entries(content.files ?? {})) add('file', files, path, write);
    for (const [name, synth] of Object.entries(content.sounds ?? {})) add('sound file', sounds, name, synth);
    for (const [name, parts] of Object.entries(content.tables ?? {})) {
      const rows = tables.get(name) ?? new Map<string, unknown>();
      tables.set(name, rows);
      // A feature gives a table as one object or as a list of them; both are flattened to pairs of
      // id and row.
      for (const [id, row] of [parts].flat().flatMap(Object.entries)) add(name, rows, id, row);
    }
    for (const [name, keys] of Object.entries(content.groups ?? {})) {
      // A key named by several features stays once, at its first place.
      groups[name] = [...new Set([...(groups[name] ?? []), ...keys])];
    }
  }

  const merged = Object.fromEntries([...tables].map(([name, rows]) => [name, Object.fromEntries(rows)]));
  // A sound without a row of its own gets one that plays the file of the same name; a row from a
  // feature is left alone.
  for (const name of sounds.keys()) merged.sound[name] ??= { files: [name] };
  return { pictures, clips, files, sounds, tables: merged, groups, conflicts };
}

/** Splits `btnSkin_json.btn_2_png` into `btnSkin` and `btn_2_png`; undefined for a picture that is in no sheet. */
export function splitSheetKey(key: string): { sheet: string; frame: string } | undefined {
  // Neither part may contain a slash or a further dot, so a path like `image/a.png` does not
  // match.
  const match = /^([\w-]+)_json\.([\w-]+)$/.exec(key);
  return match ? { sheet: match[1], frame: match[2] } : undefined;
}

/** The resource keys of the sheets that these pictures lie in. */
export function sheetKeys(pictures: readonly PictureRow[]): string[] {
  // The empty list makes `flatMap` drop pictures that lie in no sheet.
  const sheets = pictures.flatMap(([key]) => splitSheetKey(key)?.sheet ?? []);
  return [...new Set(sheets)].map((sheet) => `${sheet}_json`);
}
