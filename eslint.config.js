/*
 * Combines the recommended TypeScript and Vue rules with the project's own plugin and a check of
 * the layers. The page packages feed both `qov/shared-code` and the layers, which become the zones
 * of `import-x/no-restricted-paths`. Entries that follow adapt the rules for tests, journeys and
 * sources. Sources are parsed by `typedParser`, because `no-floating-promises` needs types.
 */
import importX from 'eslint-plugin-import-x'
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript'
import vue from 'eslint-plugin-vue'
import { defineConfig } from 'eslint/config'
import ts from 'typescript-eslint'
import qov from './build/lint/index.js'
import typedParser from './build/lint/typed-parser.js'

/**
 * The folders of `src` that hold pages. They form one layer, so the zones let them import from one
 * another, and `qov/shared-code` narrows that. A new package has to be added here, or neither
 * check covers it.
 */
const pagePackages = ['pages', 'sp-live', 'sp-marketing', 'sp-order', 'sp-user']

/** From the bottom up: a layer imports from itself and from the layers below it. */
const layers = [
  ['kit'],
  ['framework', 'constants', 'service', 'utils'],
  ['qov-ui'],
  ['components'],
  pagePackages,
  ['app'],
]

/**
 * Without a `basePath` the rule resolves these paths against the working directory, so linting has
 * to start in the folder that contains `src`.
 */
const folders = (names) => names.map((name) => `./src/${name}`)

/**
 * A zone forbids its layer to import from any layer above it. The top layer needs none. For
 * `qov-ui`, at index 2, `from` holds `components`, the five page packages and `app`.
 */
const zones = layers.slice(0, -1).map((layer, index) => ({
  target: folders(layer),
  from: folders(layers.slice(index + 1).flat()),
  message: 'A layer imports only from itself and from the layers below it.',
}))

/**
 * Order matters: where two matching entries set the same rule, the later one replaces the options
 * of the earlier instead of adding to them. The two `no-restricted-syntax` lists therefore apply
 * to separate files, tests and sources, and the exemption of `rich-text.vue` has to follow the
 * entry that turns `vue/no-v-html` on.
 */
export default defineConfig(
  { ignores: ['dist', '.sandbox', 'test-results', 'playwright-report'] },
  ts.configs.recommended,
  vue.configs['flat/recommended'],
  {
    plugins: { 'import-x': importX, qov },
    languageOptions: { parserOptions: { parser: ts.parser } },
    settings: {
      'import-x/resolver-next': [createTypeScriptImportResolver()],
      'import-x/extensions': ['.ts', '.vue'],
      'import-x/parsers': { 'vue-eslint-parser': ['.vue'], '@typescript-eslint/parser': ['.ts'] },
    },
    rules: {
      'import-x/no-cycle': 'error',
      'import-x/no-restricted-paths': ['error', { zones }],
      'qov/event-handlers': 'error',
      'qov/known-mixins': 'error',
      'qov/shared-code': [
        'error',
        { source: `${import.meta.dirname}/src`, packages: pagePackages },
      ],
      '@typescript-eslint/no-empty-object-type': ['error', { allowInterfaces: 'always' }],
      '@typescript-eslint/consistent-type-imports': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      'vue/multi-word-component-names': 'off',
      'vue/html-self-closing': ['error', { html: { void: 'always' } }],
      'vue/max-attributes-per-line': 'off',
      'vue/singleline-html-element-content-newline': 'off',
      'vue/html-indent': 'off',
      'vue/html-closing-bracket-newline': 'off',
      'vue/no-v-html': 'error',
    },
  },
  { files: ['**/*.test.ts'], rules: { 'qov/known-mixins': 'off' } },
  {
    files: ['**/*.test.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'CallExpression[callee.name=/^(createApp|startApp)$/]',
          message: 'Use `openPage` or `mount` of @tests/support.',
        },
        {
          selector: 'AssignmentExpression[left.object.property.name="prototype"]',
          message: 'Use `vi.spyOn`: test files share the DOM classes, and only spies are restored.',
        },
      ],
    },
  },
  {
    files: ['tests/journeys/*.spec.ts'],
    rules: {
      'no-restricted-imports': [
        'error',
        { name: '@playwright/test', message: 'Only the `test` of ./support has its own world.' },
      ],
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['**/*.test.ts'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            { group: ['vitest', '@tests/*'], message: 'Test helpers belong in tests/support.' },
          ],
        },
      ],
      'no-restricted-syntax': [
        'error',
        {
          selector: 'MemberExpression[property.name="$showModal"]',
          message: 'Use `showModal`, which resolves with false when the user declines.',
        },
        {
          selector:
            'ExpressionStatement > AwaitExpression > CallExpression[callee.name="showModal"]:not(:has(Property[key.name="showCancel"]))',
          message: 'Look at the answer: the user may have declined.',
        },
      ],
    },
  },
  {
    files: ['src/**/*.{ts,vue}'],
    ignores: ['**/*.test.ts'],
    languageOptions: {
      parserOptions: {
        parser: typedParser,
        projectService: true,
        extraFileExtensions: ['.vue'],
      },
    },
    rules: { '@typescript-eslint/no-floating-promises': 'error' },
  },
  {
    files: ['src/**/*.ts'],
    ignores: ['**/*.test.ts'],
    languageOptions: { parser: typedParser },
  },
  { files: ['src/qov-ui/rich-text.vue'], rules: { 'vue/no-v-html': 'off' } },
)
