import angular from 'angular-eslint';
import { defineConfig } from 'eslint/config';
import ts from 'typescript-eslint';

/** The folders of `src`, each of which may use those before it. */
const FOLDERS = [
  'core',
  'shared',
  'results',
  'account',
  'settings',
  'questionnaire',
  'library',
  'director',
  'program',
  'courses',
  'home',
  'onboarding',
  'app',
];

export default defineConfig(
  { ignores: ['dist', 'data', '.angular', 'phone', 'test-results', 'playwright-report'] },
  {
    files: ['**/*.ts'],
    extends: [ts.configs.recommended],
    rules: {
      '@typescript-eslint/no-explicit-any': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    rules: {
      '@angular-eslint/component-class-suffix': 'off',
      '@angular-eslint/component-selector': 'off',
      '@angular-eslint/directive-selector': 'off',
      '@angular-eslint/prefer-on-push-component-change-detection': 'off',
      '@angular-eslint/no-output-native': 'off',
      'no-restricted-syntax': [
        'error',
        {
          selector:
            'Decorator > CallExpression[callee.name="Component"] > ObjectExpression:not(:has(Property[key.name="changeDetection"][value.property.name="Eager"]))',
          message: 'State is kept in plain fields, so every component is ChangeDetectionStrategy.Eager.',
        },
      ],
    },
  },
  ...FOLDERS.slice(0, -1).map((folder, place) => ({
    files: [`src/${folder}/**/*.ts`],
    ignores: ['**/*.test.ts'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              regex: `^(\\.\\./)+(${FOLDERS.slice(place + 1).join('|')})/`,
              message: `What ${folder}/ uses stands in a folder before it; see FOLDERS.`,
            },
          ],
        },
      ],
    },
  })),
  {
    files: ['server/**/*.ts'],
    ignores: ['**/*.test.ts', 'server/app.ts', 'server/areas/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              regex: '^(\\.\\./)+areas/|^\\./(areas|rules)/',
              message: 'In server/, areas/ uses rules/, and both use the files beside them, never the other way round.',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['e2e/**/*.test.ts'],
    rules: {
      'no-restricted-imports': [
        'error',
        { paths: [{ name: '@playwright/test', importNames: ['test'], message: 'Take it from ./app.ts, which notices missing pictures.' }] },
      ],
    },
  },
  {
    files: ['**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
    rules: { '@angular-eslint/template/prefer-control-flow': 'error' },
  },
);
