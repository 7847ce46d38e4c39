/** The allowed imports between the project's folders. docs/architecture.md explains them. */

/** The layers of `app/`. Each imports only from itself and from the layers before it. */
const LAYERS = [
  ...['platform', 'config', 'texts', 'model', 'actions', 'store', 'selectors', 'workflows'],
  ...['design', 'hooks', 'widgets', 'scenes', 'shell'],
];

/** The scene families by rank. A family imports only from families in the ranks before its own. */
const FAMILIES = [
  ['search', 'conversations', 'dashboard', 'guide', 'account', 'onboarding'],
  ['applications', 'owner', 'decisions', 'filters', 'reviews'],
  ['profiles'],
];

/**
 * Makes one dependency-cruiser rule. An import breaks it when the importing file meets all
 * conditions in `from` and the imported one meets all in `to`. An empty `from` fits every file.
 */
const rule = (name, comment, from, to) => ({ name, comment, severity: 'error', from, to });
/**
 * `folder('shell', 'store')` gives `^app/(shell|store)/`. The slash at the end keeps a folder from
 * matching others whose names merely begin the same way. The names go into the expression
 * unescaped.
 */
const folder = (...names) => `^app/(${names.join('|')})/`;
/**
 * The brackets also capture which family matched. The rank rules use that as `$1` to let a family
 * import its own files, although its name is among the forbidden ones. For rank 2, `reviews` may
 * import `search` and `reviews`, but not `filters` or `profiles`.
 */
const family = (...names) => `^app/scenes/(${names.join('|')})/`;
/**
 * As a `pathNot`, this exempts tests and their helpers from a rule. It can be joined to another
 * pattern with `|`, because both of its parts stand at the top level. Other code can't import the
 * helpers: each layer's rule adds `testing` to the forbidden folders.
 */
const test = '\\.test\\.tsx?$|^app/testing/';

// An import must pass every rule here, so a scene that imports another family needs both an
// earlier rank and the `shared` folder. The slices depend on the order of `LAYERS`: `model` has
// index 3, so its rule forbids everything from `actions` to `shell`, while `design` may still use
// `platform`, `config` and `texts`. `tsPreCompilationDeps` makes imports of types count. Rules
// that allow those must therefore exclude `type-only`, and a circle counts only if none of its
// imports is `type-only`.
module.exports = {
  forbidden: [
    rule(
      'no-circular-imports',
      'Merge two files that import each other, or move what they share to a third.',
      {},
      {
        circular: true,
        viaOnly: { dependencyTypesNot: ['type-only'] },
      },
    ),
    rule('no-missing', 'Every import resolves.', {}, { couldNotResolve: true }),
    ...LAYERS.map((layer, level) =>
      rule(
        `${layer}-imports-earlier-layers`,
        'A layer imports only from itself and from earlier layers. That holds for types too.',
        { path: folder(layer), pathNot: test },
        { path: folder(...LAYERS.slice(level + 1), 'testing') },
      ),
    ),
    rule(
      'design-imports-no-marketplace',
      'The design system knows nothing of the marketplace. It gets all data as props.',
      { path: folder('design'), pathNot: test },
      { path: folder(...LAYERS.slice(LAYERS.indexOf('model'), LAYERS.indexOf('design'))) },
    ),
    rule(
      'only-the-shell-builds-the-store',
      'All other code reads the store through selectors. It may import types.',
      { path: '^app/', pathNot: `${folder('shell', 'store')}|${test}` },
      { path: folder('store'), dependencyTypesNot: ['type-only'] },
    ),
    rule(
      'only-the-shell-starts-workflows',
      'Scenes dispatch actions instead. Code that both need belongs in the model.',
      { path: '^app/', pathNot: `${folder('shell', 'workflows')}|${test}` },
      { path: folder('workflows') },
    ),
    rule(
      'changes-import-no-other-workflow',
      'This folder is for what all workflows need after a change. The effects of a single change belong to its own workflow.',
      { path: '^app/workflows/changes/', pathNot: test },
      { path: '^app/workflows/(?!changes/)' },
    ),
    rule(
      'scene-families-import-only-shared',
      'A scene family imports only from the shared folder of another family.',
      { path: '^app/scenes/([^/]+)/', pathNot: test },
      { path: '^app/scenes/([^/]+)/', pathNot: '^app/scenes/($1|[^/]+/shared)/' },
    ),
    ...FAMILIES.map((rank, level) =>
      rule(
        `families-of-rank-${level + 1}-import-earlier-ranks`,
        'A scene family imports only from families of earlier ranks. Code for two families of the same rank belongs in widgets.',
        { path: family(...rank), pathNot: test },
        { path: family(...FAMILIES.slice(level).flat()), pathNot: '^app/scenes/$1/' },
      ),
    ),
    rule(
      'members-scenes-load-later',
      "Otherwise members' scenes would become part of the browser's first bundle.",
      { path: folder('shell'), pathNot: `/memberScenes\\.ts$|${test}` },
      { path: family(...FAMILIES.flat()), pathNot: family('onboarding') },
    ),
    rule(
      'sandbox-imports-no-tools',
      'Tools and journeys start the sandbox, and the sandbox knows nothing of them.',
      { path: '^(sandbox|artwork)/' },
      { path: '^(e2e|tools)/' },
    ),
    rule(
      'app-imports-no-tools',
      'The sandbox, the artwork, the journeys and the tools are never part of the app.',
      { path: '^app/', pathNot: test },
      { path: '^(artwork|sandbox|e2e|tools)/' },
    ),
    rule(
      'only-platform-imports-native-modules',
      'Each phone service has a folder in platform, and only that folder imports its library.',
      { path: '^app/', pathNot: `${folder('platform', 'design')}|${test}` },
      {
        path: 'node_modules/(@react-native-|@preeternal/|react-native-(fbsdk|maps|webview|share|screens)|expo-|@sentry/|@segment/|@optimizely/|lottie-|leaflet)',
        dependencyTypesNot: ['type-only'],
      },
    ),
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '^build/' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: {
      exportsFields: ['exports'],
      conditionNames: ['import', 'require', 'node', 'default', 'types'],
      extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.js', '.json', '.d.ts'],
    },
  },
};
