/*
 * Checks the generated game content against itself and against the client's source. The first
 * tests take the catalog, the tables and the served manifests, and look for missing files,
 * oversized textures and faulty sound levels. The second group parses the client's code and walks
 * its syntax trees: small extractors turn a node into the keys or ids it names, and `unknown`
 * reports those that a lookup does not accept. Most checks gather problems into a list and expect
 * it empty, so a failure shows what is missing.
 */
import ts from 'typescript';
import { describe, expect, it } from 'vitest';
import { lineOf, parse, sourceFiles, TEST_CODE, walk } from '../../tools/checks/sourceFiles';
import { catalog, conflicts, serveContent, tables } from '.';
import type { Manifest } from './pipeline/ContentSite';
import type { EffectRow } from './types';

/** The height up to which phones take a texture. */
const MAX_TEXTURE = 4096;

/**
 * A url that serves nothing becomes an empty buffer, on which `JSON.parse` throws, so a missing
 * file fails the test that reads it.
 */
const read = async (url: string) =>
  JSON.parse(Buffer.from((await serveContent(`/resource/${url}`))?.body ?? []).toString());

it('gives no key or id two meanings', () => {
  expect(conflicts).toEqual([]);
});

it('has every file that a group, an effect or a sound names', async () => {
  const manifests: Manifest[] = [await read('gameloader.res.json'), await read('default.res.json')];
  // Each manifest is checked against its own `resources`, so a key of one does not count as found
  // because the other has it.
  const keys = manifests.flatMap(({ groups, resources }) =>
    Object.values(groups)
      .flat()
      .filter((key) => !resources[key]),
  );
  const effects = Object.values(tables.effect) as EffectRow[];
  const sounds = Object.values(tables.sound) as { files: string[] }[];
  // One joined list lets a single run show missing keys, clips and sounds together.
  expect([
    ...keys,
    ...effects.map(({ src }) => `effect/${src}`).filter((path) => !catalog.clips.has(path)),
    ...sounds.flatMap(({ files }) => files).filter((name) => !catalog.sounds.has(name)),
  ]).toEqual([]);
});

it('has no sheet or clip too tall for a phone', async () => {
  const { resources }: Manifest = await read('default.res.json');
  // The empty array makes `flatMap` drop whatever is not a sheet.
  const sheets = Object.values(resources).flatMap(({ url, kind }) => (kind === 'sheet' ? url : []));
  for (const url of [...sheets, ...[...catalog.clips.keys()].map((path) => `assets/${path}.json`)]) {
    const { frames, res } = await read(url);
    // A sheet keeps its rectangles under `frames` and a clip under `res`; the largest y + h is the
    // height the texture needs at least.
    const bottoms = Object.values<{ y: number; h: number }>(frames ?? res).map(({ y, h }) => y + h);
    expect(Math.max(...bottoms), url).toBeLessThan(MAX_TEXTURE);
  }
});

it('makes sounds that are audible and do not clip', { timeout: 30_000 }, () => {
  for (const [name, synth] of catalog.sounds) {
    // The absolute value matters because a wave can swing further below zero than above it.
    const peak = synth().reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
    expect(peak > 0.1 && peak <= 1, `${name} peaks at ${peak}`).toBe(true);
  }
});

describe('what the client names', () => {
  const sources = sourceFiles('.', ['src'])
    .filter((file) => !TEST_CODE.test(file))
    .map((file) => parse('.', file));

  /** Each name that `namesIn` finds in the client's code and that is not known, with its place. */
  function unknown(namesIn: (node: ts.Node) => string[], isKnown: (name: string) => boolean, within = sources) {
    // Without any source the list of unknown names would be empty too, and the tests would pass
    // without having checked anything.
    expect(within).not.toHaveLength(0);
    const found: string[] = [];
    for (const source of within) {
      walk(source, (node) => {
        const names = namesIn(node).filter((name) => !isKnown(name));
        found.push(...names.map((name) => `${name} (${source.fileName}:${lineOf(source, node)})`));
      });
    }
    return found;
  }

  // Only literal nodes are read, so comments do not count. The parts of a template are separate
  // tokens, so a key that spans a `${}` is not found.
  const pictureKeys = (node: ts.Node): string[] =>
    ts.isStringLiteral(node) || ts.isTemplateLiteralToken(node)
      ? (node.text.match(/\w+_json\.\w+_(png|jpg)\b/g) ?? [])
      : [];

  // Looks through both branches of a conditional and into arrays. Anything else, such as
  // `row.textId`, gives nothing, since its value is not known from the code.
  function numbersIn(node: ts.Node): string[] {
    if (ts.isConditionalExpression(node)) return [node.whenTrue, node.whenFalse].flatMap(numbersIn);
    if (ts.isArrayLiteralExpression(node)) return node.elements.flatMap(numbersIn);
    return ts.isNumericLiteral(node) ? [node.text] : [];
  }

  /** The first argument, if the node calls a function or method whose name fits. */
  function firstArgument(node: ts.Node, name: RegExp): ts.Expression | undefined {
    if (!ts.isCallExpression(node)) return undefined;
    // Takes the last name of `L.getLanguage` as well as a plain `getLanguage`.
    const callee = ts.isPropertyAccessExpression(node.expression) ? node.expression.name : node.expression;
    return ts.isIdentifier(callee) && name.test(callee.text) ? node.arguments[0] : undefined;
  }

  /** Whatever is not spelled out as a number counts as an id without a row. */
  function namedIds(node: ts.Node): string[] {
    const names = firstArgument(node, /^languageTexts$/);
    if (!names) return [];
    // Descends through objects and arrays to the values. What is neither number nor identifier,
    // such as a call or a spread, yields the name of its syntax kind, so it is reported and not
    // passed over.
    const idsOf = (value: ts.Node): string[] => {
      if (ts.isObjectLiteralExpression(value)) return value.properties.flatMap(idsOf);
      if (ts.isPropertyAssignment(value)) return idsOf(value.initializer);
      if (ts.isArrayLiteralExpression(value)) return value.elements.flatMap(idsOf);
      return [ts.isNumericLiteral(value) || ts.isIdentifier(value) ? value.text : ts.SyntaxKind[value.kind]];
    };
    return idsOf(names);
  }

  function bareIds(node: ts.Node): string[] {
    const id = firstArgument(node, /^getLanguage(Arr)?$/);
    return id ? numbersIn(id) : [];
  }

  it('is found in code and not in comments', () => {
    const code = `// 'no_json.no_png' getLanguage(1)
      L.getLanguage(big ? 100_001 : 2, 3, 'a_json.b_jpg'); getLanguage(row.textId);
      languageTexts({ known: 2, pieces: [4, 5], hidden: SOME_ID });`;
    // On the second line the conditional gives 100001, whose separator the parser drops, and 2;
    // the second argument 3 is ignored. On the third, 2 is accepted as known, which leaves 4, 5
    // and `SOME_ID`.
    const sample = [ts.createSourceFile('x.ts', code, ts.ScriptTarget.Latest)];
    expect(unknown(pictureKeys, () => false, sample)).toEqual(['a_json.b_jpg (x.ts:2)']);
    expect(unknown(bareIds, () => false, sample)).toEqual(['100001 (x.ts:2)', '2 (x.ts:2)']);
    expect(unknown(namedIds, (id) => id === '2', sample)).toEqual(['4 (x.ts:3)', '5 (x.ts:3)', 'SOME_ID (x.ts:3)']);
  });

  it('has a picture for each sheet key', () => {
    expect(unknown(pictureKeys, (key) => catalog.pictures.has(key))).toEqual([]);
  });

  it('has a text for each language id', () => {
    expect(unknown(namedIds, (id) => id in tables.language)).toEqual([]);
  });

  it('has a name for each language id: see languageTexts', () => {
    // Since nothing counts as known, a number written straight into `getLanguage` or
    // `getLanguageArr` fails even when its row exists.
    expect(unknown(bareIds, () => false)).toEqual([]);
  });
});
