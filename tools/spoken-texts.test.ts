/// <reference types="vite/types/importMeta.d.ts" />
import { expect, it } from 'vitest'

const code = import.meta.glob<string>('../src/**/*.tsx', { query: '?raw', import: 'default', eager: true })

it('phones are told to say what browsers say by themselves', () => {
  const files = Object.entries(code).filter(([, text]) => /\brole="(alert|status)"|\baria-live=/.test(text))
  const silent = files.filter(([, text]) => !/<SpokenText|nnounced?\(/.test(text)).map(([file]) => file)
  expect(files.length).toBeGreaterThan(0)
  expect(silent).toEqual(['../src/notifications/notice-banner.tsx']) // what is in it says so
})
