/** Lists the texts that nothing in the app shows: `npx tsx tools/texts/unused.ts [section]`. */
import path from 'node:path';
import ts from 'typescript';

const root = path.resolve(__dirname, '../..');
const tables = path.join(root, 'app/texts/english/');
/** These only gather the other files. */
const gathering = ['englishTexts.ts', 'scene.ts'].map((name) => path.join(tables, name));

const { config } = ts.readConfigFile(path.join(root, 'tsconfig.json'), ts.sys.readFile);
const { fileNames, options } = ts.parseJsonConfigFileContent(config, ts.sys, root);
const program = ts.createProgram(
  fileNames.filter((name) => name.startsWith(path.join(root, 'app/')) && !/\.test\.tsx?$/.test(name)),
  options,
);
const checker = program.getTypeChecker();
const files = program.getSourceFiles().filter(({ fileName }) => !fileName.includes('/node_modules/'));

/** The key of each text by the node that declares it, and the keys below each section by its braces. */
const keyOfText = new Map<ts.Node, string>();
const keysOfSection = new Map<ts.Node, string[]>();

/** Variants of one text stand in braces too, under a number, "_" or "keys". */
const isSection = (node: ts.Node): node is ts.ObjectLiteralExpression =>
  ts.isObjectLiteralExpression(node) &&
  !node.properties.some(({ name }) => /^(\d+|_|keys)$/.test(name?.getText() ?? ''));

function collect(declaration: ts.Node, value: ts.Node, key: string): string[] {
  if (!isSection(value)) {
    keyOfText.set(declaration, key);
    return [key];
  }
  const keys = value.properties.flatMap((property) => {
    const name = (property.name as ts.Identifier | ts.StringLiteral).text;
    const isAssignment = ts.isPropertyAssignment(property);
    return collect(property, isAssignment ? property.initializer : property, `${key}.${name}`);
  });
  keysOfSection.set(value, keys);
  return keys;
}

for (const file of files) {
  if (!file.fileName.startsWith(tables) || gathering.includes(file.fileName)) continue;
  const section = path.relative(tables, file.fileName).replace('.ts', '').replace(path.sep, '.');
  for (const symbol of checker.getExportsOfModule(checker.getSymbolAtLocation(file)!)) {
    const declaration = symbol.valueDeclaration as ts.VariableDeclaration;
    collect(declaration, declaration.initializer!, section);
  }
}

const used = new Set<string>();

const markText = (symbol: ts.Symbol | undefined) => {
  for (const declaration of symbol?.declarations ?? []) used.add(keyOfText.get(declaration) ?? '');
};

/** A section that is handed on, or looked up by a value from data, may show each of its texts. */
const markSection = (node: ts.Node) => {
  const type = checker.getTypeAtLocation(node);
  const sections = type.isUnion() ? type.types : [type];
  for (const declaration of sections.flatMap(({ symbol }) => symbol?.declarations ?? [])) {
    for (const key of keysOfSection.get(declaration) ?? []) used.add(key);
  }
};

/** The keys that `section[key]` can read, when the key's type tells them. */
function keysOf({ argumentExpression }: ts.ElementAccessExpression) {
  const type = checker.getTypeAtLocation(argumentExpression);
  const members = type.isUnion() ? type.types : [type];
  return members.every((member) => member.isStringLiteral()) ? members.map(({ value }) => value) : undefined;
}

/** `texts.popup` within `texts.popup.archive`, or a section that only gets a shorter name. */
function leadsOn(node: ts.Node) {
  const { parent } = node;
  if (ts.isPropertyAccessExpression(parent)) return true;
  if (ts.isElementAccessExpression(parent)) return keysOf(parent) !== undefined;
  return ts.isVariableDeclaration(parent) || ts.isBindingElement(parent);
}

function visit(node: ts.Node) {
  if (ts.isPropertyAccessExpression(node)) markText(checker.getSymbolAtLocation(node.name));
  if (ts.isElementAccessExpression(node)) {
    const section = checker.getTypeAtLocation(node.expression);
    for (const key of keysOf(node) ?? []) markText(section.getProperty(key));
  }
  if (ts.isBindingElement(node)) {
    const name = (node.propertyName ?? node.name).getText();
    markText(checker.getTypeAtLocation(node.parent).getProperty(name));
  }
  const isValue = ts.isIdentifier(node) || ts.isPropertyAccessExpression(node);
  if ((isValue || ts.isElementAccessExpression(node)) && !leadsOn(node)) markSection(node);
  node.forEachChild(visit);
}

for (const file of files) if (!file.fileName.startsWith(tables)) visit(file);

const [section = ''] = process.argv.slice(2);
const keys = [...keyOfText.values()].filter((key) => key.startsWith(section));
const unused = keys.filter((key) => !used.has(key));
console.log([...unused, `${unused.length} of ${keys.length} texts are shown by nothing.`].join('\n'));
