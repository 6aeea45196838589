import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join, relative, resolve, sep } from 'node:path';
import { CssSyntaxError, parse } from 'postcss';
import type { Plugin } from 'vite';
import { compileSheet } from './compile-sheet.ts';
import { checkScopes } from './names.ts';
import { writeConditions } from './steps/conditions.ts';
import { writeValues } from './steps/values.ts';
import { writeTokenSheet } from './token-sheet.ts';

const kit = resolve(import.meta.dirname, '../../ui-kit');
const types = resolve(import.meta.dirname, '../../dist/kit-types/ui-kit');

/** The path of a file in the kit, the same on every system. */
const inKit = (file: string) => relative(kit, file).replaceAll(sep, '/');

/**
 * Lets Vite load the kit's stylesheets. A component imports its `name.module.css` and gets its class map; the stylesheet comes along.
 */
export function kitStyles(): Plugin {
  const classMap = 'virtual:kit-classes/';
  const styles = 'virtual:kit-styles/';
  return {
    name: 'kit-styles',
    enforce: 'pre',
    // Minifying merges rules, and writes logical directions as physical ones for browsers that nobody here has.
    config: () => ({ build: { cssMinify: false } }),
    resolveId(source, importer) {
      if (source.startsWith(classMap) || source.startsWith(styles)) return source;
      if (!source.endsWith('.module.css') || !importer) return null;
      const sheet = inKit(resolve(dirname(importer), source));
      return sheet.startsWith('..') ? null : classMap + sheet.replace('.module.css', '');
    },
    load(id) {
      if (id.startsWith(classMap)) {
        const name = id.slice(classMap.length);
        const { classes } = compile(`${name}.module.css`);
        writeTypes(`${name}.module.css`, classes);
        return `import '${styles}${name}.css';\nexport default ${JSON.stringify(classes)};`;
      }
      if (id.startsWith(styles)) return compile(id.slice(styles.length).replace(/\.css$/, '.module.css')).css;
      return null;
    },
    transform(code, id) {
      const sheet = inKit(id);
      if (sheet === 'tokens/token-sheet.css') return writeTokenSheet(code);
      return sheet.startsWith('../ui/') && sheet.endsWith('.css') ? writePageSheet(code, id) : null;
    },
    hotUpdate({ file }) {
      const sheet = inKit(file);
      if (sheet.startsWith('..') || !sheet.endsWith('.module.css')) return undefined;
      const name = sheet.replace('.module.css', '');
      return [classMap + name, `${styles}${name}.css`].flatMap((id) => this.environment.moduleGraph.getModuleById(id) ?? []);
    },
  };
}

/** The page's own stylesheets are plain, but for the kit's tokens and widths. */
const writePageSheet = (source: string, file: string) =>
  tellMistakes(() => {
    const root = parse(source, { from: file });
    writeConditions(root);
    writeValues(root);
    return root.toString();
  });

const compile = (sheet: string) => tellMistakes(() => compileSheet(readFileSync(join(kit, sheet), 'utf8'), sheet, join(kit, sheet)));

/** A mistake is told with file and line alone: PostCSS's own error has the whole stylesheet with it, several times. */
function tellMistakes<Result>(work: () => Result) {
  try {
    return work();
  } catch (error) {
    throw error instanceof CssSyntaxError ? Object.assign(new Error(error.message), { stack: '' }) : error;
  }
}

/** Compiles every stylesheet of the kit, and lets TypeScript know its classes. */
export function writeClassTypes() {
  const sheets = filesIn(kit).filter((file) => file.endsWith('.module.css'));
  checkScopes(sheets);
  for (const sheet of sheets) writeTypes(sheet, compile(sheet).classes);
  const current = new Set(sheets.map(typesOf));
  for (const file of filesIn(types))
    if (file.endsWith('.ts') && !current.has(join(types, file))) rmSync(join(types, file), { force: true });
}

const filesIn = (folder: string) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => file.replaceAll(sep, '/'));

const typesOf = (sheet: string) => join(types, sheet.replace('.module.css', '.module.d.css.ts'));

function writeTypes(sheet: string, classes: Record<string, string>) {
  const file = typesOf(sheet);
  const names = Object.keys(classes).map((name) => JSON.stringify(name));
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, `declare const classes: Record<${names.join(' | ') || 'never'}, string>;\nexport default classes;\n`);
}
