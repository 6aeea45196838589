/** The languages of the code editor: its names for them. */
const values = `
  abap abc actionscript ada alda apache_conf apex aql asciidoc asl assembly_x86 autohotkey batchfile c_cpp cirru clojure cobol coffee coldfusion
  crystal csharp csound_document csound_orchestra csound_score css curly d dart diff django dockerfile dot drools edifact eiffel ejs elixir elm
  erlang forth fortran fsharp fsl ftl gcode gherkin gitignore glsl gobstones golang graphqlschema groovy haml handlebars haskell haskell_cabal
  haxe hjson html html_elixir html_ruby ini io jack jade java javascript json json5 jsoniq jsp jssm jsx julia kotlin latex less liquid lisp
  livescript logiql lsl lua luapage lucene makefile markdown mask matlab maze mediawiki mel mixal mushcode mysql nginx nim nix nsis nunjucks
  objectivec ocaml pascal perl perl6 pgsql php php_laravel_blade pig powershell praat prisma prolog properties protobuf puppet python qml r
  razor rdoc red rhtml rst ruby rust sass scad scala scheme scss sh sjs slim smarty snippets soy_template space sql sqlserver stylus svg swift
  tcl terraform tex text textile toml tsx twig typescript vala vbscript velocity verilog vhdl visualforce wollok xml xquery yaml zeek`;

/**
 * Values whose label is the value itself in capitals, so `css` is shown as `CSS`. A word here has
 * an effect only if it is also in `values` and has no entry in `otherLabels`, which is looked at
 * first.
 */
const inCapitals = `
  abap abc ada aql asl css ejs fsl haml html ini json json5 jsp jssm jsx less lsl matlab mel mixal nsis php qml rhtml rst sass scad scss sh sjs
  sql svg tsx vhdl xml yaml`;

/**
 * Labels that neither rule below would yield. Underscores are not replaced by a rule, so a value
 * with one needs an entry: `c_cpp` would be shown as `C_cpp` else. `snippets` stands here to keep
 * its small first letter.
 */
const otherLabels: Record<string, string> = {
  actionscript: 'ActionScript',
  apache_conf: 'Apache Conf',
  asciidoc: 'AsciiDoc',
  assembly_x86: 'Assembly x86',
  autohotkey: 'AutoHotkey/AutoIt',
  batchfile: 'BatchFile',
  c_cpp: 'C/C++',
  coffee: 'CoffeeScript',
  coldfusion: 'ColdFusion',
  csharp: 'C#',
  csound_document: 'Csound Document',
  csound_orchestra: 'Csound',
  csound_score: 'Csound Score',
  fsharp: 'FSharp',
  ftl: 'FreeMarker',
  golang: 'Go',
  graphqlschema: 'GraphQLSchema',
  haskell_cabal: 'Haskell Cabal',
  haxe: 'haXe',
  html_elixir: 'HTML (Elixir)',
  html_ruby: 'HTML (Ruby)',
  javascript: 'JavaScript',
  jsoniq: 'JSONiq',
  latex: 'LaTeX',
  livescript: 'LiveScript',
  logiql: 'LogiQL',
  luapage: 'LuaPage',
  mediawiki: 'MediaWiki',
  mushcode: 'MUSHCode',
  mysql: 'MySQL',
  objectivec: 'Objective-C',
  ocaml: 'OCaml',
  perl6: 'Perl 6',
  pgsql: 'pgSQL',
  php_laravel_blade: 'PHP (Blade Template)',
  rdoc: 'RDoc',
  snippets: 'snippets',
  soy_template: 'Soy Template',
  sqlserver: 'SQLServer',
  typescript: 'TypeScript',
  vbscript: 'VBScript',
  xquery: 'XQuery',
};

/**
 * Without the trim, the line break at the start of each list would yield an empty first word, and
 * so a language without a name.
 */
const words = (text: string) => text.trim().split(/\s+/);
const capitals = new Set(words(inCapitals));

/**
 * The first step that fits gives the label: `csharp` has one of its own, `C#`; `sql` is among the
 * capitals and becomes `SQL`; `dart` is in neither and becomes `Dart`. The order is that of
 * `values`.
 */
export const editorLanguages = words(values).map((value) => ({
  value,
  label: otherLabels[value] ?? (capitals.has(value) ? value.toUpperCase() : value.charAt(0).toUpperCase() + value.slice(1)),
}));

/** What the embedded editor calls a language. */
export const modeOf = (language: string) => (language === 'perl6' ? 'raku' : language);
