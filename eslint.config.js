const { readdirSync, readFileSync } = require('node:fs');
const { basename } = require('node:path');
const hooks = require('eslint-plugin-react-hooks');
const ts = require('typescript-eslint');

/** The floors below the modules, the lowest first. Each stands on those before it. */
const ground = ['base', 'kit', 'ui', 'scan'];
/** The top of the house: it starts the app and joins the modules. */
const roof = 'app';
const features = readdirSync('src', { withFileTypes: true })
  .filter((entry) => entry.isDirectory() && ![...ground, roof].includes(entry.name))
  .map((entry) => entry.name);

const within = (folders) => folders.flatMap((name) => [`@/${name}`, `@/${name}/**`]);

const noAlert = { name: 'alert', message: 'Use `showAlert`.' };
const noFetch = { name: 'fetch', message: 'Servers are called through `Api`.' };

/** Forbids imports below `files`; each pattern has the names it means and the reason. */
const restrict = (files, patterns) => {
  const real = patterns.filter(({ group }) => group.length);
  return {
    files,
    ignores: ['**/*.test.*'],
    rules: real.length ? { '@typescript-eslint/no-restricted-imports': ['error', { patterns: real }] } : {},
  };
};

const libraries = [
  {
    group: ['@react-navigation/*'],
    message: 'Screens move through `nav`; only src/app and src/base/nav know the navigation library.',
  },
];

const pastApi = {
  group: ['@/base/net/NetUtil', '@/base/tools/requests', '@/ui/Tools'],
  allowTypeImports: true,
  message: 'Servers are called through `Api` of src/kit/Api.ts.',
};

const syntax = [
  {
    selector: 'JSXAttribute[name.name=/^accessibility(Role|State)$/]',
    message: 'Use `role` and `aria-…`: the browser knows no `accessibilityState`.',
  },
  {
    selector:
      'MemberExpression[object.name="basestyle"][property.name=/^bottom/]:not(:function *, PropertyDefinition *)',
    message: 'Read it while drawing: the phone may tell its insets later than this file loads.',
  },
  {
    selector:
      'Identifier[name="AppColor"]:not(ImportSpecifier *, ExportNamedDeclaration *, :function *, PropertyDefinition *)',
    message: 'Read it while drawing: it changes with the theme.',
  },
  {
    selector: 'ObjectExpression > SpreadElement > ObjectExpression',
    message: 'Write the properties out: nobody checks the names of those that are spread.',
  },
  {
    // `reply.data?.list ?? []`, `reply.data?.list?.map(…)`
    selector:
      ':matches(LogicalExpression[right.elements.length=0] > ChainExpression, CallExpression > MemberExpression[optional=true][property.name!="includes"]) > MemberExpression[property.name=/list$/i]:matches([object.name="reply"], [object.property.name="data"])',
    message: 'Read it by `listOf`: a server may send an empty list as a text.',
  },
];

/** The routes of a module, as its `routes.ts` and those of its folders name them. */
const routesOf = (feature) =>
  readdirSync(`src/${feature}`, { recursive: true })
    .filter((file) => basename(file) === 'routes.ts')
    .flatMap((file) => [...readFileSync(`src/${feature}/${file}`, 'utf8').matchAll(/(\w+): '/g)])
    .map(([, name]) => name);

/** `push` and `replace` hand on the endpoint table, which another module would look its addresses up in. */
const staysInside = (feature) => ({
  selector: `CallExpression[callee.object.type="ThisExpression"][callee.property.name=/^(push|replace)$/] > Literal:not([value=/^(${routesOf(feature).join('|')})$/])`,
  message: 'Screens of another module open by `visit` or `leaveFor`, with their own endpoint table.',
});

/** Its calls go out with the token of the screen's own process. */
const ownToken = {
  selector: 'MemberExpression[object.name="WorkflowTools"][property.name="fetchHttpData"]',
  message: 'Servers are called through `Api`: `this.api` in the screens of a process.',
};

module.exports = ts.config(
  { ignores: ['dist', 'android', 'ios', 'public', '.expo', 'node_modules', 'coverage'] },
  ...ts.configs.recommended,
  {
    plugins: { 'react-hooks': hooks },
    rules: {
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      // A module may be required where an import would be hoisted or copied.
      '@typescript-eslint/no-require-imports': 'off',
      // Replies of the servers are typed where they arrive; between there and the wire stands `any`.
      '@typescript-eslint/no-explicit-any': 'off',
      '@typescript-eslint/no-empty-object-type': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', ignoreRestSiblings: true }],
      'no-restricted-globals': ['error', noAlert],
      'no-restricted-syntax': ['error', ...syntax],
    },
  },
  // Imports run one way, and modules see of each other only the public files. A test may look anywhere.
  ...ground.map((floor, level) =>
    restrict(
      [`src/${floor}/**`],
      [
        {
          group: within([...ground.slice(level + 1), ...features, roof]),
          message: `${floor} stands below it.`,
        },
        ...(floor === 'base' ? [] : [pastApi]),
      ],
    ),
  ),
  ...features.map((feature) =>
    restrict(
      [`src/${feature}/**`],
      [
        ...libraries,
        pastApi,
        { group: within([roof]), message: 'The roof stands on the modules.' },
        { group: ['@/scan/*'], message: 'The scan kit shows its index.ts alone.' },
        {
          group: features
            .filter((other) => other !== feature)
            .flatMap((other) => [`@/${other}/*`, `!@/${other}/parts`]),
          message: 'Another feature shows its index.ts and parts.ts alone; its screens open by route name.',
        },
      ],
    ),
  ),
  restrict([`src/${roof}/**`], [pastApi]),
  ...features.map((feature) => ({
    files: [`src/${feature}/**`],
    ignores: ['**/*.test.*'],
    rules: {
      'no-restricted-globals': ['error', noAlert, noFetch],
      'no-restricted-syntax': ['error', ...syntax, staysInside(feature), ownToken],
    },
  })),
);
