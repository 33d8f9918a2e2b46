import ts from 'typescript';
import { parse, walk } from './sourceFiles';

/** For each file, the files that load with it, by the specifier it names them with. */
export type LoadGraph = Map<string, Map<string, string>>;

/**
 * Finds each class whose base may not be there yet when the class is evaluated. That is so when the module the base
 * comes from leads back to the class's own: whoever imports the base first then runs the subclass before it.
 */
export function findBaseCycles(root: string, graph: LoadGraph): string[] {
  const reachedFrom = new Map<string, Map<string, string>>();
  const problems: string[] = [];
  for (const [file, imports] of graph) {
    for (const specifier of baseSpecifiers(parse(root, file))) {
      const base = imports.get(specifier);
      if (!base) continue;
      const importers = reachedFrom.get(base) ?? reach(graph, base);
      reachedFrom.set(base, importers);
      if (!importers.has(file)) continue;
      const chain = [file];
      while (chain[0] !== base) chain.unshift(importers.get(chain[0]) ?? base);
      problems.push(`base-cycle: ${file} extends what it takes from ${base}, which loads it: ${chain.join(' -> ')}`);
    }
  }
  return problems;
}

/** All that loads with a file, each with its importer on the shortest way there. */
function reach(graph: LoadGraph, start: string): Map<string, string> {
  const importers = new Map([[start, start]]);
  for (const file of importers.keys()) {
    for (const next of graph.get(file)?.values() ?? []) if (!importers.has(next)) importers.set(next, file);
  }
  return importers;
}

/** The specifiers of the imports that an `extends` clause reads while the module loads. */
function baseSpecifiers(source: ts.SourceFile): Set<string> {
  const imported = new Map<string, string>();
  for (const { importClause, moduleSpecifier } of source.statements.filter(ts.isImportDeclaration)) {
    if (!importClause || !ts.isStringLiteral(moduleSpecifier)) continue;
    walk(importClause, (node) => {
      const binds = ts.isImportClause(node) || ts.isImportSpecifier(node) || ts.isNamespaceImport(node);
      if (binds && node.name) imported.set(node.name.text, moduleSpecifier.text);
    });
  }

  const specifiers = new Set<string>();
  const collect = (node: ts.Node) => {
    const specifier = ts.isIdentifier(node) && imported.get(node.text);
    if (specifier) specifiers.add(specifier);
    return !ts.isFunctionLike(node) && !ts.isTypeNode(node);
  };
  walk(source, (node) => {
    if (!ts.isClassLike(node)) return !ts.isFunctionLike(node);
    const clause = node.heritageClauses?.find(({ token }) => token === ts.SyntaxKind.ExtendsKeyword);
    if (clause) walk(clause.types[0].expression, collect);
    return false;
  });
  return specifiers;
}
