/*
 * Reads the project's imports with dependency-cruiser and returns two kinds of problems as lines
 * of text: broken import rules, and base classes that may load too late. The second kind comes
 * from a graph built out of the same result, so the files are resolved only once.
 */
import { cruise, type IDependency } from 'dependency-cruiser';
import { findBaseCycles, type LoadGraph } from './baseCycles';
import { FEATURE_IMPORTERS, importRules } from './importRules';
import { type Findings, sourceFiles } from './sourceFiles';

/**
 * Type imports vanish when compiled and `import()` runs later, so neither can put a subclass
 * before its base.
 */
const loadsAtOnce = ({ dynamic, dependencyTypes }: IDependency) =>
  !dynamic && !dependencyTypes.includes('type-only') && !dependencyTypes.includes('type-import');

/** Checks who imports whom in the project at `root`. The `excepted` files may break `knows-feature`, and have to. */
export async function checkImports(root: string, excepted = FEATURE_IMPORTERS): Promise<Findings> {
  const files = new Set(sourceFiles(root, ['src', 'devserver', 'tools', 'bench', 'e2e']));
  if (files.size === 0) return { fileCount: 0, problems: [] };
  const { output } = await cruise(
    [...files],
    {
      baseDir: root,
      validate: true,
      ruleSet: { forbidden: importRules },
      tsPreCompilationDeps: true,
      skipAnalysisNotInRules: true,
      doNotFollow: { path: 'node_modules' },
    },
    { exportsFields: ['exports'], conditionNames: ['import', 'node', 'default'], bustTheCache: true },
  );
  if (typeof output === 'string') throw new Error(output);

  // The result also lists modules that were merely imported, such as packages; those are not
  // counted as checked.
  const read = output.modules.filter(({ source }) => files.has(source));
  const graph: LoadGraph = new Map(
    read.map(({ source, dependencies }) => [
      source,
      new Map(dependencies.filter(loadsAtOnce).map(({ module, resolved }) => [module, resolved])),
    ]),
  );
  // Notes which exceptions were needed. One that excuses nothing becomes a problem itself, so the
  // list cannot outlive its reasons.
  const excused = new Set<string>();
  const violations = output.summary.violations.flatMap(({ rule, from, to }) => {
    if (rule.name === 'knows-feature' && excepted.includes(from)) {
      excused.add(from);
      return [];
    }
    const reason = importRules.find(({ name }) => name === rule.name)?.comment;
    return `${rule.name}: ${from} -> ${to} (${reason})`;
  });
  const idle = excepted.filter((file) => !excused.has(file));
  violations.push(...idle.map((file) => `knows-feature: ${file} -> none (take it off the list of exceptions)`));
  return { fileCount: read.length, problems: [...violations, ...findBaseCycles(root, graph)] };
}
