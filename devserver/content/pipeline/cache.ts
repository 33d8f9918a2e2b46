import { createHash, randomUUID } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';

export function hashOf(parts: readonly (string | Uint8Array)[]): string {
  const hash = createHash('sha256');
  for (const part of parts) hash.update(part);
  return hash.digest('hex').slice(0, 32);
}

/** The file's bytes, made first when it is not there. Several processes may share the folder. */
export async function cached(file: string, make: () => Promise<Uint8Array>): Promise<Uint8Array> {
  const stored = await readFile(file).catch(() => undefined);
  if (stored) return stored;
  const made = await make();
  // Renaming is atomic, so no reader meets half a file.
  const draft = `${file}.${randomUUID()}`;
  await mkdir(dirname(file), { recursive: true });
  await writeFile(draft, made);
  await rename(draft, file);
  return made;
}
