/// <reference types="vite/types/importMeta.d.ts" />
import { expect, it } from 'vitest'

const code = import.meta.glob<string>('../src/**/*.tsx', { query: '?raw', import: 'default', eager: true })

it('texts in ARIA live regions are also announced on phones', () => {
  const files = Object.entries(code).filter(([, text]) => /\brole="(alert|status)"|\baria-live=/.test(text))
  const silent = files.filter(([, text]) => !/<SpokenText|nnounce\w*\(/.test(text)).map(([file]) => file)
  expect(files.length).toBeGreaterThan(0)
  expect(silent).toEqual(['../src/notifications/notice-banner.tsx']) // each notice in the banner announces its own text
})
