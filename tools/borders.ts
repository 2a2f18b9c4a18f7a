import { posix } from 'node:path'

/** The layers of `src`, from top to bottom. A file may import from its own folder and from lower layers. */
const layers = [
  ['app'],
  ['account', 'auth', 'chat', 'contacts', 'group-chats', 'registration-quiz', 'shop', 'swipes', 'totem', 'user'],
  ['notifications'],
  ['unity'],
  ['components'],
  ['hooks'],
  ['navigation'],
  ['context'],
  ['models'],
  ['api'],
  ['engine'],
  ['resources'],
  ['core'],
  ['platform'],
]

/** Whether this import within a layer is allowed. Only group chats may import the components of chats. */
const isExcepted = (from: string, to: string) => from === 'group-chats' && to.startsWith('chat/components/')

/** Additional forbidden imports. They are forbidden even if they come from a lower layer. */
const closed = [
  {
    from: /^(core|api|models)\//,
    to: /^(@?react-native|@react-navigation|@?expo|@shopify|@swmansion|lottie)/,
    because: 'the logic runs in Node: libraries of the phone belong into src/platform',
  },
  {
    from: /^[\w-]+\/screens\//,
    to: /^(api|hooks|models\/.*use-cases)\//,
    because: 'screens read models through hooks and act through the context',
  },
  {
    from: /^[\w-]+\/(screens|components)\//,
    to: /^(unity\/(?!view\/)|engine\/(?!unity-manager$))/,
    because: 'from src/unity and src/engine, screens import only unity/view and engine/unity-manager',
  },
]

const folderOf = (path: string) => path.split('/')[0] ?? ''
const layerOf = (path: string) => layers.findIndex((layer) => layer.includes(folderOf(path)))

const reasonAgainst = (from: string, to: string) => {
  const isOwn = to.startsWith('@/')
  const target = isOwn ? to.slice(2) : to
  const closedBy = closed.find((rule) => rule.from.test(from) && rule.to.test(target))
  if (closedBy) return closedBy.because
  if (!isOwn || target.startsWith('../')) return undefined

  const [here, there] = [folderOf(from), folderOf(target)]
  const [above, below] = [layerOf(from), layerOf(target)]
  if (above < 0 || below < 0) return `src/${above < 0 ? here : there} has no layer yet: add it to tools/borders.ts`
  if (here === there || above < below || isExcepted(here, target)) return undefined
  if (above > below) return `${there} is in a higher layer than ${here}`
  return `${here} and ${there} are in the same layer: code that both need belongs in src/components`
}

/** Returns an error message for each forbidden import of a file. `file` begins with "src/". */
export const findForbiddenImports = (file: string, code: string) => {
  const from = file.replace(/^src\/|(\.test|\.web)?\.tsx?$/g, '')
  return [...code.matchAll(/\b(?:from|import|import\()\s*'([^']+)'/g)].flatMap(([, name = '']) => {
    const to = name.startsWith('.') ? `@/${posix.join(posix.dirname(from), name)}` : name
    const reason = reasonAgainst(from, to)
    return reason ? [`${file} imports ${name}, but ${reason}.`] : []
  })
}
