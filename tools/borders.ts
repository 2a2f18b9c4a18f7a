import { posix } from 'node:path'

/** The parts of `src` from the top down. Code imports from its own part and from the rows below it. */
const rows = [
  ['app'],
  ['navigation/navigation-root', 'navigation/stacks', 'navigation/tab-bar'],
  ['account', 'auth', 'chat', 'contacts', 'group-chats', 'registration-quiz', 'shop', 'swipes', 'totem', 'user'],
  ['notifications'],
  ['unity'],
  ['components'],
  ['navigation'],
  ['hooks'],
  ['core/context'],
  ['core/start-context'],
  ['models'],
  ['api'],
  ['unity/engine'],
  ['resources'],
  ['core'],
  ['platform'],
  ['navigation/routes'],
]

/** Neighbours in a row don't know each other, but for these. */
const neighbours = [
  { from: 'group-chats', to: /^chat\/components\// },
  { from: 'navigation/navigation-root', to: /^navigation\/stacks\// },
  { from: 'navigation/stacks', to: /^navigation\/tab-bar\// },
]

/** What is closed even from above. */
const closed = [
  {
    from: /^(core|api|models)\//,
    to: /^(@?react-native|@react-navigation|@?expo|@shopify|@swmansion|lottie)/,
    because: 'the logic runs in Node: libraries of the phone belong into src/platform',
  },
  {
    from: /^[\w-]+\/screens\//,
    to: /^(api|hooks|models\/.*use-cases)\//,
    because: 'screens read models through the hooks of @/hooks and act through the context',
  },
  {
    from: /^[\w-]+\/(screens|components)\//,
    to: /^unity\/(?!engine\/unity-manager$|view\/)/,
    because: 'of the 3D view screens know only its manager and its place',
  },
]

const places = rows.flat().sort((a, b) => b.length - a.length) // the more exact one counts
const placeOf = (path: string) => places.find((place) => `${path}/`.startsWith(`${place}/`))
const rowOf = (place: string) => rows.findIndex((row) => row.includes(place))

const reasonAgainst = (from: string, to: string) => {
  const isOwn = to.startsWith('@/')
  const target = isOwn ? to.slice(2) : to
  const closedBy = closed.find((rule) => rule.from.test(from) && rule.to.test(target))
  if (closedBy) return closedBy.because
  if (!isOwn || target.startsWith('../')) return undefined

  const [here, there] = [placeOf(from), placeOf(target)]
  if (!here || !there) return `src/${here ? target : from} has no place yet: give it one in tools/borders.ts`
  if (here === there || rowOf(here) < rowOf(there)) return undefined
  if (rowOf(here) > rowOf(there)) return `imports run one way, and ${there} stands above ${here}`
  if (neighbours.some((pair) => pair.from === here && pair.to.test(target))) return undefined
  return `${here} and ${there} don't know each other: what both need belongs into src/components`
}

/** Says what is wrong with the imports of a file, in a sentence for each. `file` begins with "src/". */
export const wrongImports = (file: string, code: string) => {
  const from = file.replace(/^src\/|(\.test|\.web)?\.tsx?$/g, '')
  return [...code.matchAll(/\b(?:from|import|import\()\s*'([^']+)'/g)].flatMap(([, name = '']) => {
    const to = name.startsWith('.') ? `@/${posix.join(posix.dirname(from), name)}` : name
    const reason = reasonAgainst(from, to)
    return reason ? [`${file} imports ${name}, but ${reason}.`] : []
  })
}
