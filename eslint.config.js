const { readdirSync } = require('node:fs');
const hooks = require('eslint-plugin-react-hooks');
const ts = require('typescript-eslint');

const frame = ['app', 'kit', 'ui'];
const features = readdirSync('src', { withFileTypes: true })
  .filter((entry) => entry.isDirectory() && !frame.includes(entry.name))
  .map((entry) => entry.name);

/** Forbids imports below `files`; each pattern has the names it means and the reason. */
const restrict = (files, patterns) => {
  const real = patterns.filter(({ group }) => group.length);
  return {
    files,
    rules: real.length ? { '@typescript-eslint/no-restricted-imports': ['error', { patterns: real }] } : {},
  };
};

const libraries = [
  {
    group: ['@react-navigation/*'],
    message: 'Screens move through `nav`; only src/app/root and src/app/nav know the navigation library.',
  },
];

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
      'no-restricted-globals': ['error', { name: 'alert', message: 'Use `showAlert`.' }],
      'no-restricted-syntax': [
        'error',
        {
          selector: 'JSXAttribute[name.name=/^accessibility(Role|State)$/]',
          message: 'Use `role` and `aria-…`: the browser knows no `accessibilityState`.',
        },
      ],
    },
  },
  // Imports run one way: features stand on the frame, and see of each other only the public file.
  restrict(
    frame.map((folder) => `src/${folder}/**`),
    [
      {
        group: features.flatMap((name) => [`@/${name}`, `@/${name}/**`]),
        message: 'The frame knows no feature.',
      },
    ],
  ),
  ...features.map((feature) =>
    restrict(
      [`src/${feature}/**`],
      [
        ...libraries,
        {
          group: features
            .filter((other) => other !== feature)
            .flatMap((other) => [`@/${other}/*`, `!@/${other}/parts`]),
          message: 'Another feature shows its index.ts and parts.ts alone; its screens open by route name.',
        },
      ],
    ),
  ),
);
