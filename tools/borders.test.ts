/// <reference types="vite/types/importMeta.d.ts" />
import { expect, it } from 'vitest'
import { findForbiddenImports } from './borders'

const code = import.meta.glob<string>('../src/**/*.{ts,tsx}', { query: '?raw', import: 'default', eager: true })

it('imports run one way, and no area imports another', () => {
  const files = Object.entries(code)
  expect(files.length).toBeGreaterThan(500)
  expect(files.flatMap(([path, text]) => findForbiddenImports(path.replace('../', ''), text))).toEqual([])
})

it.each([
  ['an area by another', 'chat/screens/chat/chat-screen.tsx', '@/shop/coins', "chat and shop don't know each other"],
  ['by a relative path', 'shop/coins.ts', '../totem/treats', "shop and totem don't know each other"],
  ['more of the chat than its parts', 'group-chats/members.tsx', '@/chat/flow/send', "don't know each other"],
  ['a stack by a component', 'components/row.tsx', '@/app/stacks/app-stack', 'imports run one way'],
  ['the registry by a model', 'models/likes/likes-api.ts', '@/context', 'imports run one way'],
  ['React Native by a model', 'models/likes/likes-api.ts', 'react-native', 'the logic runs in Node'],
  ['requests by a screen', 'shop/screens/coins/coins-screen.tsx', '@/api/rest', 'screens read models through'],
  ['a folder that is not in the table', 'stories/story.ts', '@/core/logger', 'src/stories has no floor yet'],
])('refuses %s', (_, file, imported, reason) => {
  const [sentence, ...others] = findForbiddenImports(`src/${file}`, `import { a } from '${imported}'`)
  expect(sentence).toContain(`src/${file} imports ${imported}, but `)
  expect(sentence).toContain(reason)
  expect(others).toEqual([])
})

it('lets group chats use the parts of a chat', () => {
  expect(
    findForbiddenImports('src/group-chats/members.tsx', "import { Bubble } from '@/chat/components/bubble'"),
  ).toEqual([])
})
