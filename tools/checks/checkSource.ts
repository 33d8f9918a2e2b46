import { join, relative } from 'node:path';
import ts from 'typescript';
import { type Findings, lineOf, sourceFiles, TEST_CODE, walk } from './sourceFiles';

/** Its constructor calls `configUI`, before the fields of any subclass are initialised. */
const VIEW_BASE = 'BaseContainer';
/** We have classes of these names, and a forgotten import would silently give the browser's. */
const HIDDEN_GLOBALS = ['Image', 'WebSocket'];
const MAY_USE_GLOBALS = /^src\/(engine|host|pages|core\/net)\/|^bench\//;
const ENGINE_DECLARATION = /\/src\/engine\/|\/node_modules\/pixi\.js\//;
const LIBRARY_DECLARATION = /\/lib\.[^/]+\.d\.ts$/;
/** `Math.random`, and the two wall clocks. */
const UNSEEDED = ['random', 'Date', 'performance'];
const PICTURE_RANDOM = 'src/battle/pictureRandom.ts';

/** Says what is wrong with a node of a file, if anything. */
type Rule = (node: ts.Node, file: string, checker: ts.TypeChecker) => string | undefined;

function isView(type: ts.Type, checker: ts.TypeChecker): boolean {
  if (type.isIntersection()) return type.types.some((part) => isView(part, checker));
  const symbol = type.getSymbol();
  return (
    symbol !== undefined &&
    (symbol.name === VIEW_BASE || basesOf(symbol, checker).some((base) => isView(base, checker)))
  );
}

function basesOf(symbol: ts.Symbol | undefined, checker: ts.TypeChecker): ts.Type[] {
  return (symbol && checker.getDeclaredTypeOfSymbol(symbol).getBaseTypes()) ?? [];
}

function basesOfClass(node: ts.ClassLikeDeclaration, checker: ts.TypeChecker): ts.Type[] {
  return basesOf(checker.getTypeAtLocation(node).getSymbol(), checker);
}

const viewField: Rule = (node, _file, checker) => {
  if (!ts.isPropertyDeclaration(node) || ts.getCombinedModifierFlags(node) & ts.ModifierFlags.Static) return;
  // A #field is set up after the base constructor even when it has no value.
  if (!node.initializer && !ts.isPrivateIdentifier(node.name)) return;
  if (!basesOfClass(node.parent, checker).some((base) => isView(base, checker))) return;
  return `view-field: ${node.name.getText()} is initialised after configUI has run; declare it bare and set it there`;
};

const hiddenGlobal: Rule = (node, file, checker) => {
  if (!ts.isIdentifier(node) || !HIDDEN_GLOBALS.includes(node.text)) return;
  if (MAY_USE_GLOBALS.test(file) || TEST_CODE.test(file)) return;
  const declarations = checker.getSymbolAtLocation(node)?.declarations ?? [];
  if (!declarations.some((declaration) => declaration.getSourceFile().fileName.endsWith('/lib.dom.d.ts'))) return;
  return `browser-global: this is the browser's ${node.text}; import ours`;
};

/** The members that a name reads, writes or, in a subclass, overwrites. */
function membersNamedBy(name: ts.Identifier | ts.StringLiteralLike, checker: ts.TypeChecker) {
  const { parent } = name;
  if (ts.isClassElement(parent) && parent.name === name && ts.isClassLike(parent.parent)) {
    return basesOfClass(parent.parent, checker).map((base) => base.getProperty(name.text));
  }
  if (ts.isBindingElement(parent)) return [checker.getTypeAtLocation(parent.parent).getProperty(name.text)];
  return [checker.getSymbolAtLocation(name)];
}

const engineInternal: Rule = (node, file, checker) => {
  if (!ts.isIdentifier(node) && !ts.isStringLiteralLike(node)) return;
  if (!node.text.startsWith('_') || file.startsWith('src/engine/')) return;
  const declarations = membersNamedBy(node, checker).flatMap((member) => member?.declarations ?? []);
  if (!declarations.some((declaration) => ENGINE_DECLARATION.test(declaration.getSourceFile().fileName))) return;
  return `engine-internal: ${node.text} belongs to the engine`;
};

/** A fight must follow from its seed and its ticks alone, or it cannot be played again. */
const unseeded: Rule = (node, file, checker) => {
  if (!file.startsWith('src/battle/') || file === PICTURE_RANDOM || TEST_CODE.test(file)) return;
  if (!ts.isIdentifier(node) && !ts.isStringLiteralLike(node)) return;
  if (!UNSEEDED.includes(node.text)) return;
  const declarations = membersNamedBy(node, checker).flatMap((member) => member?.declarations ?? []);
  if (!declarations.some((declaration) => LIBRARY_DECLARATION.test(declaration.getSourceFile().fileName))) return;
  return `unseeded: the battle may not use the browser's ${node.text}; take its own clocks, SeedRandom or pictureRandom`;
};

/** The rules that need types and that the linter therefore cannot check, on the project at `root`. */
export function checkSource(root: string): Findings {
  const files = sourceFiles(root, ['src', 'bench']).map((file) => join(root, file));
  const { config } = ts.readConfigFile(join(root, 'tsconfig.json'), ts.sys.readFile);
  const { options } = ts.convertCompilerOptionsFromJson(config.compilerOptions, root);
  const program = ts.createProgram(files, { ...options, types: [] });
  const checker = program.getTypeChecker();
  const sources = files.flatMap((file) => program.getSourceFile(file) ?? []);
  const problems: string[] = [];
  for (const source of sources) {
    const file = relative(root, source.fileName).replaceAll('\\', '/');
    walk(source, (node) => {
      for (const rule of [viewField, hiddenGlobal, engineInternal, unseeded]) {
        const problem = rule(node, file, checker);
        if (problem) problems.push(`${file}:${lineOf(source, node)} ${problem}`);
      }
    });
  }
  return { fileCount: sources.length, problems };
}
