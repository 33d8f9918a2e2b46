/*
 * Guards against two parts of the game giving one key different meanings. It loads the modules of
 * the game's folders, flattens their exports and compares them with the features registered in
 * `main`. Looking at the registered result alone is not enough: when objects are joined, a later
 * key replaces an earlier one silently, so the source lists are compared with it too.
 */
import { describe, expect, it } from 'vitest';
import type { Feature } from '#core/app/Feature';
import { SysParamConst } from '#core/role/SysParamConst';
import { JumpCodes } from '#ui/util/JumpCodes';
import { features } from './main';

/**
 * Returns every occurrence after the first: [1, 2, 1] gives [1], and a list without duplicates
 * gives an empty one.
 */
const repeated = <T>(list: T[]) => list.filter((entry, index) => list.indexOf(entry) !== index);

describe('one meaning only', () => {
  // The first pattern wants at least one folder, so `main.ts` and `loader.ts` stay out. `eager`
  // makes the modules available at once, without awaiting each.
  const modules = import.meta.glob<Record<string, object>>(
    ['./*/**/*.ts', '!**/*.test.ts', '!./{engine,host,pages,protocol,sdk,testing}/**'],
    { eager: true },
  );
  const exported = Object.values(modules).flatMap((module) => Object.entries(module));

  it.each([
    { kind: 'texts', suffix: 'Texts' },
    { kind: 'links', suffix: 'Links' },
    { kind: 'screens', suffix: 'Screens' },
  ] as const)('for each key of the $kind', ({ kind, suffix }) => {
    const entries = features.flatMap((feature) => Object.entries(feature[kind] ?? {}));
    expect(repeated(entries.map(([key]) => key))).toEqual([]);

    // A feature is joined from its folders' parts and from lists such as `bagTexts`, where the later entry wins unseen.
    const registered = new Map(entries);
    // An export can be anything, even undefined, hence the cautious access; what lacks a list of
    // this kind is dropped.
    const parts = exported.flatMap(([name, part]): [string, object][] => {
      const list = (part as Feature)?.[kind];
      return list ? [[name, list]] : [];
    });
    const lists = [...parts, ...exported.filter(([name]) => name.endsWith(suffix))];
    // Names a key whose registered value differs from the one in this list. If two lists give one
    // key the values "a" and "b" and "b" is registered, the list with "a" is reported; equal
    // values pass.
    const overwritten = lists.flatMap(([name, list]) =>
      Object.entries(list)
        .filter(([key, value]) => registered.has(key) && registered.get(key) !== value)
        .map(([key]) => `${name}.${key}`),
    );
    // If the patterns matched nothing, the next check would pass without having compared anything.
    expect(lists).not.toHaveLength(0);
    expect(overwritten).toEqual([]);
  });

  it("for the texts of the start-up, which go before a feature's", () => {
    const ids = features.flatMap(({ texts = {} }) => Object.keys(texts).map(Number));
    expect(ids.filter((id) => id < 1000)).toEqual([]);
  });

  it('for each jump code', () => {
    expect(repeated(Object.values(JumpCodes))).toEqual([]);
  });

  it('for each name and each id of a system parameter', () => {
    const files = Object.entries(modules).filter(([path]) => path.includes('/sysParams/'));
    const names = files.flatMap(([, file]) => Object.values(file).flatMap(Object.keys));
    // Both sides are sorted because the order does not matter. A name given in two files appears
    // twice on the left and fails the comparison, as does one missing on either side.
    expect(names.toSorted()).toEqual(Object.keys(SysParamConst).toSorted());
    expect(repeated(Object.values(SysParamConst))).toEqual([]);
  });
});
