/** The directions between the rooms of the project; docs/architecture.md tells them in words. */
const rule = (name, comment, from, to) => ({ name, comment, severity: 'error', from, to });
const room = (...names) => `^app/(${names.join('|')})/`;
const drawing = room('design', 'widgets', 'scenes', 'shell');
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
    rule(
      'logic-never-draws',
      'Configuration, records, store, selectors and workflows run without a screen.',
      {
        path: room('config', 'platform', 'model', 'texts', 'store', 'selectors', 'workflows'),
        pathNot: test,
      },
      { path: drawing },
    ),
    rule(
      'only-the-shell-builds-the-store',
      'Others read it through selectors and import its types.',
      { path: '^app/', pathNot: `${room('shell', 'store')}|${test}` },
      { path: room('store'), dependencyTypesNot: ['type-only'] },
    ),
    rule(
      'only-the-shell-starts-workflows',
      'Scenes dispatch actions; reducers may use the tables of the workflows.',
      { path: '^app/', pathNot: `${room('shell', 'workflows')}|${test}` },
      { path: room('workflows'), pathNot: '^app/workflows/[^/]+/tables/', dependencyTypesNot: ['type-only'] },
    ),
    rule(
      'tables-are-leaves',
      'Store and workflows both build on them.',
      { path: '^app/workflows/[^/]+/tables/', pathNot: test },
      {
        path: room('store', 'selectors', 'workflows'),
        pathNot: '/tables/',
        dependencyTypesNot: ['type-only'],
      },
    ),
    rule(
      'scene-families-share-by-name',
      'A family offers others what stands in its shared folder.',
      { path: '^app/scenes/([^/]+)/', pathNot: test },
      { path: '^app/scenes/([^/]+)/', pathNot: '^app/scenes/($1|[^/]+/shared)/' },
    ),
    rule(
      'design-knows-no-marketplace',
      'The design system draws what it is given.',
      { path: room('design'), pathNot: test },
      { path: room('widgets', 'scenes', 'shell', 'workflows', 'store') },
    ),
    rule(
      'the-app-is-not-its-tools',
      'The marketplace on the computer, the journeys and the tools are never part of the app.',
      { path: '^app/', pathNot: test },
      { path: '^(sandbox|e2e|tools)/' },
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
