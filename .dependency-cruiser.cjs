/** The directions between the rooms of the project; docs/architecture.md tells them in words. */

/** From the ground up. */
const FLOORS = [
  ...['platform', 'config', 'texts', 'model', 'actions', 'store', 'selectors', 'workflows'],
  ...['design', 'hooks', 'widgets', 'scenes', 'shell'],
];

/** The scene families by rank, the lowest first. */
const FAMILIES = [
  ['search', 'conversations', 'dashboard', 'guide', 'account', 'onboarding'],
  ['applications', 'owner', 'decisions', 'filters', 'reviews'],
  ['profiles'],
];

const rule = (name, comment, from, to) => ({ name, comment, severity: 'error', from, to });
const room = (...names) => `^app/(${names.join('|')})/`;
const family = (...names) => `^app/scenes/(${names.join('|')})/`;
const test = '\\.test\\.tsx?$|^app/testing/';

module.exports = {
  forbidden: [
    rule(
      'no-rings',
      'Two files that need each other are one subject, or share a third.',
      {},
      {
        circular: true,
        viaOnly: { dependencyTypesNot: ['type-only'] },
      },
    ),
    rule('no-missing', 'Every import resolves.', {}, { couldNotResolve: true }),
    ...FLOORS.map((floor, level) =>
      rule(
        `${floor}-imports-downwards`,
        'An import only ever goes down, also that of a type.',
        { path: room(floor), pathNot: test },
        { path: room(...FLOORS.slice(level + 1), 'testing') },
      ),
    ),
    rule(
      'design-knows-no-marketplace',
      'The design system draws what it is given.',
      { path: room('design'), pathNot: test },
      { path: room(...FLOORS.slice(FLOORS.indexOf('model'), FLOORS.indexOf('design'))) },
    ),
    rule(
      'only-the-shell-builds-the-store',
      'Others read it through selectors and import its types.',
      { path: '^app/', pathNot: `${room('shell', 'store')}|${test}` },
      { path: room('store'), dependencyTypesNot: ['type-only'] },
    ),
    rule(
      'only-the-shell-starts-workflows',
      'Scenes dispatch actions; what both need stands in the model.',
      { path: '^app/', pathNot: `${room('shell', 'workflows')}|${test}` },
      { path: room('workflows') },
    ),
    rule(
      'changes-serve-all-workflows',
      'What each workflow needs after a change; what follows one change stands with its workflow.',
      { path: '^app/workflows/changes/', pathNot: test },
      { path: '^app/workflows/(?!changes/)' },
    ),
    rule(
      'scene-families-share-by-name',
      'A family offers others what stands in its shared folder.',
      { path: '^app/scenes/([^/]+)/', pathNot: test },
      { path: '^app/scenes/([^/]+)/', pathNot: '^app/scenes/($1|[^/]+/shared)/' },
    ),
    ...FAMILIES.map((rank, level) =>
      rule(
        `families-of-rank-${level + 1}-import-downwards`,
        'A family takes only from those of a lower rank; what two of one rank need is a widget.',
        { path: family(...rank), pathNot: test },
        { path: family(...FAMILIES.slice(level).flat()), pathNot: '^app/scenes/$1/' },
      ),
    ),
    rule(
      'members-scenes-come-later',
      "Whatever else the shell imported of them would travel in the browser's first script.",
      { path: room('shell'), pathNot: `/memberScenes\\.ts$|${test}` },
      { path: family(...FAMILIES.flat()), pathNot: family('onboarding') },
    ),
    rule(
      'the-sandbox-is-not-its-tools',
      'Tools and journeys start the marketplace on the computer, which knows nothing of them.',
      { path: '^(sandbox|artwork)/' },
      { path: '^(e2e|tools)/' },
    ),
    rule(
      'the-app-is-not-its-tools',
      'The marketplace on the computer, the journeys and the tools are never part of the app.',
      { path: '^app/', pathNot: test },
      { path: '^(artwork|sandbox|e2e|tools)/' },
    ),
    rule(
      'native-modules-behind-the-platform',
      'One folder per phone service holds its library.',
      { path: '^app/', pathNot: `${room('platform', 'design')}|${test}` },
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
