import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  resolve: {
    alias: {
      '@': fileURLToPath(new URL('src', import.meta.url)),
      // Tests run without React Native, so they use the part of the library that doesn't need it.
      '@react-navigation/native': '@react-navigation/core',
    },
    // If a module has a `.web` version for browsers, tests use that version.
    extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
  },
  test: {
    include: ['{src,server,artwork,tools}/**/*.test.ts'],
    setupFiles: ['tests/logic-setup.ts'],
    testTimeout: 20_000, // in ms; longer than the default, because tests are slow on a busy computer
  },
})
