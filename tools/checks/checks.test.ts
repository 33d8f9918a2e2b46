/*
 * Runs the import and source checks on small projects in a temporary folder, where code that
 * breaks a rule stands next to code that only comes close. `project` lays the files out, and the
 * two large tables are compared with the problems by rule and place, sorted, so a surplus problem
 * fails a test as much as a missing one. The last test starts the command-line program itself on a
 * project without sources.
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readFileSync, realpathSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { describe, expect, it, onTestFinished } from 'vitest';
import { checkImports } from './checkImports';
import { checkSource } from './checkSource';

/** A throw-away project with our own path aliases and compiler settings. */
function project(files: Record<string, string>): string {
  // The temporary folder may be reached through a symbolic link. Tools that resolve links would
  // then report paths that do not begin with `root`, and the checks work with paths relative to
  // it.
  const root = realpathSync(mkdtempSync(join(tmpdir(), 'checks-')));
  onTestFinished(() => rmSync(root, { recursive: true }));
  // Read from the working directory, so the tests have to run in the project's top folder.
  const settings = ['package.json', 'tsconfig.json'].map((file) => [file, readFileSync(file, 'utf8')]);
  for (const [file, text] of [...settings, ...Object.entries(files)]) {
    mkdirSync(dirname(join(root, file)), { recursive: true });
    writeFileSync(join(root, file), text);
  }
  return root;
}

describe('import rules', { timeout: 60_000 }, () => {
  // These files stay empty: the rules look at where an import leads, not at whether `x` exists
  // there. `src/main.ts` is also among the cases, and its text there wins because it comes later.
  const TARGETS = `src/engine/index.ts src/engine/Node.ts src/protocol/index.ts src/core/codec/frame.ts src/main.ts
    src/core/LoginContoller.ts src/ui/Alert.ts src/sdk/adapter.ts src/testing/clock.ts src/items/BagManager.ts
    src/items/BagPanel.ts src/items/BasePropsPanel.ts src/items/shared/PropsCell.ts devserver/rules.ts
    node_modules/pixi.js/index.js node_modules/howler/index.js`.split(/\s+/);
  const use = (specifier: string) => `import { x } from '${specifier}'; x();`;
  // A case with a rule must give exactly one problem, and a case without one must give none.
  const CASES: [file: string, text: string, brokenRule?: string][] = [
    ['src/engine/a.ts', use('pixi.js')],
    ['src/engine/b.ts', use('#core/codec/frame'), 'engine-stands-alone'],
    ['src/engine/c.test.ts', use('#testing/clock')],
    ['src/core/codec/a.ts', use('#protocol'), 'core/codec-stands-alone'],
    ['src/sdk/a.ts', use('#engine'), 'sdk-stands-alone'],
    ['src/pages/a.ts', use('#sdk/adapter'), 'pages-stands-alone'],
    ['src/host/a.ts', use('#sdk/adapter')],
    ['src/host/b.ts', use('#ui/Alert'), 'host-stands-alone'],
    ['src/protocol/a.ts', use('#core/codec/frame')],
    ['src/protocol/b.ts', use('#core/LoginContoller'), 'protocol-stands-alone'],
    ['src/ui/a.ts', use('pixi.js'), 'engine-libraries'],
    ['src/ui/b.ts', use('howler'), 'engine-libraries'],
    ['bench/a.bench.ts', use('pixi.js')],
    ['bench/b.bench.ts', use('#testing/clock')],
    ['src/ui/c.ts', use('#engine')],
    ['src/ui/d.ts', use('#engine/Node'), 'engine-index'],
    ['src/ui/e.ts', use('#items/BagManager')],
    ['src/ui/f.ts', use('#items/BagPanel'), 'other-feature'],
    ['src/ui/g.ts', use('#items/BagManager'), 'knows-feature'],
    ['src/ui/h.ts', "import type { X } from '#items/BagManager';", 'knows-feature'],
    ['src/items/a.ts', use('./BagPanel')],
    ['src/city/a.ts', use('#items/BasePropsPanel')],
    ['src/city/b.ts', use('#items/shared/PropsCell')],
    ['src/city/c.ts', use('../items/BagPanel'), 'other-feature'],
    ['src/city/d.ts', "import type { X } from '#items/BagPanel'; export type { Y } from '#items/BagPanel';"],
    ['src/city/e.ts', `import type { X } from '#items/BagPanel'; ${use('#items/BagPanel')}`, 'other-feature'],
    ['src/city/f.ts', "await import('#items/BagPanel');", 'other-feature'],
    ['src/city/g.ts', use('#main'), 'program'],
    ['src/city/h.ts', use('#testing/clock'), 'test-code'],
    ['src/city/i.ts', use('../../devserver/rules'), 'client-only'],
    ['src/city/j.ts', use('./nowhere'), 'unresolved'],
    ['src/loader.ts', use('#items/BagPanel'), 'other-feature'],
    ['src/main.ts', use('#items/BagPanel')],
    ['src/items/PropsVo.ts', use('./BagPanel'), 'state'],
    ['src/items/PropsUtil.ts', use('#ui/Alert'), 'state'],
    ['src/core/RoleManager.ts', use('./LoginContoller'), 'state'],
    ['src/ui/util/MoneyUtil.ts', use('../Alert')],
    ['devserver/a.ts', use('#protocol')],
    ['devserver/b.ts', use('#items/BagManager'), 'devserver'],
  ];

  it('refuses exactly the imports that cross a line', async () => {
    const files = Object.fromEntries([...TARGETS.map((file) => [file, '']), ...CASES]);
    // Each exception shows something else. `e.ts` breaks `knows-feature` and is excused. `f.ts` is
    // excused from that rule alone, so `other-feature` remains. `h.ts` has only a type import,
    // which breaks nothing, so its expected `knows-feature` is the complaint about an idle
    // exception.
    const { problems } = await checkImports(project(files), ['src/ui/e.ts', 'src/ui/f.ts', 'src/ui/h.ts']);
    const expected = CASES.flatMap(([file, , rule]) => (rule ? `${rule}: ${file}` : []));
    // Cuts `rule: from -> to (reason)` down to `rule: from`, the form of the expected entries.
    expect(problems.map((problem) => problem.split(' -> ')[0]).sort()).toEqual(expected.sort());
  });

  it('refuses a cycle only where a base class could be missing', async () => {
    // The base is imported under another name, so the check has to follow the local name `B` back
    // to its specifier.
    const sub = (specifier: string) => `import { Base as B } from '${specifier}'; export class Sub extends B {}`;
    // In `long` and `barrel`, the module that provides the base loads the subclass, through a
    // middle file or directly. In `late`, the base names its subclass only in a type import and an
    // `import()`, which do not count as loading. In `singletons`, `Sub` and `Other` import each
    // other, but `Base` leads to neither, so it is always there first.
    const root = project({
      'src/long/Base.ts': "import './middle'; export class Base {}",
      'src/long/middle.ts': "export * from './Sub';",
      'src/long/Sub.ts': sub('#long/Base'),
      'src/barrel/index.ts': "export * from './Sub'; export * from './Base';",
      'src/barrel/Base.ts': 'export class Base {}',
      'src/barrel/Sub.ts': sub('./index'),
      'src/late/Base.ts': "import type { Sub } from './Sub'; export class Base { load = () => import('./Sub'); }",
      'src/late/Sub.ts': sub('./Base'),
      'src/singletons/Base.ts': 'export class Base {}',
      'src/singletons/Sub.ts': `import { Other } from './Other'; ${sub('./Base')} export const get = () => Other;`,
      'src/singletons/Other.ts': "import { Sub } from './Sub'; export class Other implements Sub { get = () => Sub; }",
    });
    // With no exceptions given, none can be reported as idle among the cycles.
    expect((await checkImports(root, [])).problems).toEqual([
      expect.stringMatching(/^base-cycle: src\/barrel\/Sub.ts/),
      expect.stringContaining('src/long/Base.ts -> src/long/middle.ts -> src/long/Sub.ts'),
    ]);
  });
});

it('finds initialised view fields, browser globals, engine internals and unseeded battles', { timeout: 60_000 }, () => {
  // A comment at the end of a line names the rule it breaks; the unmarked lines must pass. Among
  // them, `BaseContainer` may set `own`, as its own base is no view, and `Hill` extends a `Cell`
  // that only shares its name with the view. `_icon` has an underscore but is not declared in the
  // engine, and `Seeded.random` is not the library's.
  const files = {
    'src/engine/index.ts': 'export class Node { _dirty = false; probe() { return [new Image(), this._dirty]; } }',
    'src/core/net/open.ts': "export const socket = new WebSocket('');",
    'src/ui/Image.ts': 'export class Image {}',
    'src/ui/BaseContainer.ts': "import { Node } from '#engine'; export class BaseContainer extends Node { own = 1; }",
    'src/ui/Cell.ts':
      "import { BaseContainer as B } from './BaseContainer'; export class Cell<T> extends B { data: T; }",
    'src/war/Cell.ts': 'export class Cell {} export class Hill extends Cell { height = 0; }',
    'src/items/BagCell.ts': `import { Cell } from '#ui/Cell';
      import { Image } from '#ui/Image';
      export class BagCell extends Cell<number> {
        static POOL = [];
        private _icon: Image;
        count = 0; // view-field
        onTap = () => {}; // view-field
        #hidden: number; // view-field
        constructor(readonly id = 0) { super(); this._icon = new Image(); }
        a() { return this._dirty; } // engine-internal
        b() { return this['_dirty']; } // engine-internal
        c() { const { _dirty } = this; } // engine-internal
      }
      export class Clash extends Cell<number> { _dirty: boolean; } // engine-internal
      export const Nameless = class extends BagCell { more = 1; }; // view-field`,
    'src/battle/pictureRandom.ts': 'export const pictureRandom = () => Math.random();',
    'src/battle/ai/luck.ts': `export const Seeded = { random: () => 0 }; Seeded.random();
      Math.random(); // unseeded
      const { random } = Math; // unseeded
      new Date(); // unseeded
      window.performance.now(); // unseeded`,
    'src/city/luck.ts': 'Math.random(); Date.now();',
    'src/items/forgot.ts': `new Image(); // browser-global
      new window.WebSocket(''); // browser-global`,
  };
  // Turns the marks into expected entries: `count = 0; // view-field` on the sixth line of its
  // file gives `src/items/BagCell.ts:6 view-field`. Any other `// ` in these texts would count as
  // a mark too.
  const expected = Object.entries(files).flatMap(([file, text]) =>
    text
      .split('\n')
      .flatMap((line, index) => (line.includes('// ') ? `${file}:${index + 1} ${line.split('// ')[1]}` : [])),
  );
  expect(
    checkSource(project(files))
      .problems.map((problem) => problem.split(': ')[0])
      .sort(),
  ).toEqual(expected.sort());
});

it.each(['imports', 'source'])('fails the %s check when it read no file', { timeout: 60_000 }, (check) => {
  // Resolved from here, because the child runs in a throw-away folder that has no packages
  // installed.
  const tsx = createRequire(import.meta.url).resolve('tsx/cli');
  const run = spawnSync(process.execPath, [tsx, resolve('tools/checks/main.ts'), check], { cwd: project({}) });
  expect([run.status, `${run.stdout}`]).toEqual([1, 'No file was read.\n']);
});
