// Who may import whom, as dependency-cruiser's rules. The rule on base classes is in baseCycles.ts.
import type { IRegularForbiddenRuleType as Rule } from 'dependency-cruiser';
import { TEST_CODE } from './sourceFiles';

/**
 * The pattern as text, since dependency-cruiser takes its paths as strings. Flags added to
 * TEST_CODE would be lost here.
 */
const TESTS = TEST_CODE.source;
/**
 * Paths under these folders count as our own code. An npm package or a module of Node does not
 * match, so rules that aim at this pattern leave those imports alone.
 */
const OURS = '^(src|devserver|tools|bench|e2e)/';
/**
 * Left out of the targets of `other-feature` and `knows-feature`, so features, and core and ui
 * themselves, may import these four folders.
 */
const FOR_EVERYONE = '^src/(engine|core|ui|protocol)/';

/**
 * Tested against the path of a file in another feature; one match is enough to allow the import.
 * `src/shop/ShopManager.ts` passes by the first pattern and `src/shop/BaseShopCell.ts` by the
 * third, while `src/shop/ShopPanel.ts` matches none and is reported.
 */
const OPEN_TO_OTHER_FEATURES = [
  '(Manager|Vo|Const|Type|Utils?)\\.ts$',
  'Base\\.ts$',
  'Base[A-Z][^/]*$',
  '^src/[^/]+/shared/',
];
/** Managers and helpers of the toolkit, and those in `shared/`, exist to show things (`PopPanelManager`): they are no state. */
const STATE = ['^src/.*(Vo|Const)\\.ts$', '^src/(?!ui/|[^/]+/shared/).*(Manager|Utils?)\\.ts$'];
/** `LoginContoller` is spelt so. */
const VIEW_OR_CONTROLLER = '(View|Panel|Page|Item|Cell|Alert|Tips?|Button|Bar|Icon|Label|Menu|Contr?oller)\\.ts$';

/** The files of core and ui that still import a feature. The list only gets shorter. */
export const FEATURE_IMPORTERS =
  `core/app/SceneBaseController core/app/WebInterfaceUtil core/app/openScreen core/gm/GmManager core/gm/GmPropSearch
  core/lib/SoundController core/role/AttVo core/role/AttrConst core/role/RoleController
  ui/base/BuyByMoneyTipPanel ui/base/ThingTipManager ui/gallery/ItemsPage ui/gallery/WindowsPage ui/menu/ZorDownMenu
  ui/util/ItemTips ui/util/MoneyUtil ui/util/PriceUtil ui/widgets/PropsBaseGrid ui/widgets/PropsLabelItem
  ui/widgets/RoleHead ui/widgets/Title ui/widgets/cell/CellCount ui/widgets/cell/growthMarks ui/widgets/cell/kindMarks`
    .split(/\s+/)
    .map((name) => `src/${name}.ts`);

/** Types may cross every line. */
function forbid(name: string, comment: string, from: Rule['from'], to: Rule['to']): Rule {
  // The type filter is spread in last, so it holds whatever `to` brings along.
  return { name, comment, severity: 'error', from, to: { ...to, dependencyTypesNot: ['type-only', 'type-import'] } };
}

/**
 * `standsAlone('host', 'sdk')` reports an import from `src/host/` to any path of ours outside
 * `^src/(host|sdk|testing)/`. `testing` is let through for the folder's own tests; `test-code`
 * still keeps the other files away from it.
 */
function standsAlone(folder: string, ...allowed: string[]): Rule {
  return forbid(
    `${folder}-stands-alone`,
    `${folder} imports nothing else of ours${allowed.map((other) => ` but ${other}`).join('')}`,
    { path: `^src/${folder}/` },
    { path: OURS, pathNot: `^src/(${[folder, ...allowed, 'testing'].join('|')})/` },
  );
}

/**
 * An import is reported by each rule whose `from` and `to` both match, so it has to satisfy them
 * all. In `other-feature`, `$1` stands for the folder captured by `from.path`, which lets a
 * feature import itself. A core file that imports `ShopManager.ts` passes that rule but still
 * breaks `knows-feature`. FEATURE_IMPORTERS is not subtracted here, so `knows-feature` matches
 * those files too.
 */
export const importRules: Rule[] = [
  standsAlone('engine'),
  standsAlone('core/codec'),
  standsAlone('sdk'),
  standsAlone('pages'),
  standsAlone('host', 'sdk'),
  standsAlone('protocol', 'core/codec'),
  forbid(
    'engine-libraries',
    'only the engine knows PixiJS and howler',
    { pathNot: '^(src/engine|bench)/' },
    { path: '(^|/)node_modules/(pixi\\.js|howler)/' },
  ),
  forbid(
    'engine-index',
    'the engine is imported as #engine',
    { path: '^src/(?!engine/)' },
    { path: '^src/engine/', pathNot: '^src/engine/index\\.ts$' },
  ),
  forbid(
    'other-feature',
    'take only its state, its Base classes and its shared/ from another feature; open its windows by event',
    { path: '^src/([^/]+)', pathNot: ['^src/main\\.ts$', '^src/(engine|sdk|pages|host|protocol)/', TESTS] },
    { path: '^src/[^/]+/', pathNot: ['^src/$1/', FOR_EVERYONE, TESTS, ...OPEN_TO_OTHER_FEATURES] },
  ),
  forbid(
    'knows-feature',
    'core and ui know no feature; let it register what it adds',
    { path: '^src/(core|ui)/', pathNot: TESTS },
    { path: '^src/[^/]+/', pathNot: [FOR_EVERYONE, '^src/sdk/', TESTS] },
  ),
  forbid(
    'program',
    'a program starts when it loads and is imported by nothing',
    { path: '^src/[^/]+/', pathNot: TESTS },
    { path: '^src/(main|loader)\\.ts$' },
  ),
  forbid(
    'state',
    'state never imports a view or a controller; raise an event',
    { path: STATE, pathNot: ['^src/engine/', TESTS] },
    { path: VIEW_OR_CONTROLLER, pathNot: '^src/(engine|protocol)/' },
  ),
  forbid(
    'client-only',
    'the client never imports the devserver or a tool',
    { path: '^src/', pathNot: TESTS },
    { path: OURS, pathNot: '^src/' },
  ),
  forbid(
    'devserver',
    'the devserver takes only protocol and core/codec from the client',
    { path: '^devserver/', pathNot: TESTS },
    { path: '^src/', pathNot: '^src/(protocol|core/codec)/' },
  ),
  forbid('test-code', 'only tests and benches use test code', { pathNot: [TESTS, '^(bench|e2e)/'] }, { path: TESTS }),
  forbid('unresolved', 'no rule can judge an import that leads nowhere', {}, { couldNotResolve: true }),
];
