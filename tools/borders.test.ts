/// <reference types="vite/types/importMeta.d.ts" />
import { expect, it } from 'vitest'
import { findForbiddenImports } from './borders'

const code = import.meta.glob<string>('../src/**/*.{ts,tsx}', { query: '?raw', import: 'default', eager: true })

it('no file in src has a forbidden import', () => {
  const files = Object.entries(code)
  expect(files.length).toBeGreaterThan(500)
  expect(files.flatMap(([path, text]) => findForbiddenImports(path.replace('../', ''), text))).toEqual([])
})

it.each([
  [
    'an area imports another area',
    'chat/screens/chat/chat-screen.tsx',
    '@/shop/coins',
    'chat and shop are in the same layer',
  ],
  [
    'an area imports another area by a relative path',
    'shop/coins.ts',
    '../totem/treats',
    'shop and totem are in the same layer',
  ],
  [
    'group chats import more from chats than components',
    'group-chats/members.tsx',
    '@/chat/flow/send',
    'are in the same layer',
  ],
  [
    'a component imports a navigation stack',
    'components/row.tsx',
    '@/app/stacks/app-stack',
    'app is in a higher layer than components',
  ],
  ['a model imports the context', 'models/likes/likes-api.ts', '@/context', 'context is in a higher layer than models'],
  ['a model imports React Native', 'models/likes/likes-api.ts', 'react-native', 'the logic runs in Node'],
  ['a screen imports the API', 'shop/screens/coins/coins-screen.tsx', '@/api/rest', 'screens read models through'],
  ['a folder belongs to no layer', 'stories/story.ts', '@/core/logger', 'src/stories has no layer yet'],
])('reports an error if %s', (_, file, imported, reason) => {
  const [sentence, ...others] = findForbiddenImports(`src/${file}`, `import { a } from '${imported}'`)
  expect(sentence).toContain(`src/${file} imports ${imported}, but `)
  expect(sentence).toContain(reason)
  expect(others).toEqual([])
})

it('group chats may import the components of chats', () => {
  expect(
    findForbiddenImports('src/group-chats/members.tsx', "import { Bubble } from '@/chat/components/bubble'"),
  ).toEqual([])
})
