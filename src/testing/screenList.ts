import type { Feature, Screen } from '#core/app/Feature';
import { features } from '#main';

/** An entry of a feature's `screens`; the feature goes by the name of its folder. */
export interface NamedScreen {
  name: string;
  feature: string;
  screen: Screen;
}

const registers = import.meta.glob<Record<string, Feature>>('../*/register.ts', { eager: true });

function folderOf(feature: Feature): string {
  const [path = ''] = Object.entries(registers).find(([, file]) => Object.values(file).includes(feature)) ?? [];
  return path.split('/')[1];
}

export const allScreens: readonly NamedScreen[] = features.flatMap((feature) =>
  Object.entries(feature.screens ?? {}).map(([name, screen]) => ({ name, feature: folderOf(feature), screen })),
);

/** `*` stands for any letters. It throws when nothing matches, or a slip of the pen would pass as a success. */
function matching(word: string): NamedScreen[] {
  const pattern = new RegExp(`^${word.replaceAll('*', '.*')}$`);
  const found = allScreens.filter(({ name, feature }) => pattern.test(name) || pattern.test(feature));
  if (found.length === 0) throw new Error(`No screen, and no feature with screens, is named "${word}"`);
  return found;
}

/** The screens that a command line names: `bag generals 'palace*'`. `'!story*'` leaves some out; no name means all. */
export function chooseScreens(words: readonly string[]): NamedScreen[] {
  const named = words.filter((word) => !word.startsWith('!')).flatMap(matching);
  const leftOut = words.filter((word) => word.startsWith('!')).flatMap((word) => matching(word.slice(1)));
  return allScreens.filter((it) => (named.length === 0 || named.includes(it)) && !leftOut.includes(it));
}
