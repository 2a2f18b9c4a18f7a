import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'

export default defineConfig({
  resolve: {
    alias: {
      '@': fileURLToPath(new URL('src', import.meta.url)),
      '@react-navigation/native': '@react-navigation/core', // all of it that runs without React Native
    },
    // Node takes the browser's side of each platform module.
    extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
  },
  test: {
    include: ['{src,server,artwork,tools}/**/*.test.ts'],
    setupFiles: ['tests/logic-setup.ts'],
    testTimeout: 20_000, // a busy machine needs longer
  },
})
