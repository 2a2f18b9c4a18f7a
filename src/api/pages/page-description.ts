/** The description of a web page for a link preview. It comes from the page's title and meta tags. */
export interface PageDescription {
  title?: string
  description?: string
  /** The URL of the page's preview picture. */
  image?: string
  /** The width of the preview picture divided by its height. Undefined if the size is unknown. */
  aspectRatio?: number
}

const LONGEST_TEXT = 300
/**
 * In characters. The maximum length of a picture's URL. A longer URL is left out, because a shortened URL wouldn't
 * work.
 */
const LONGEST_ADDRESS = 2000

const entities = new Map(Object.entries({ amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: ' ' }))

const characterOf = (whole: string, name: string) => {
  const [, hex, decimal] = /^#(?:x([\da-f]+)|(\d+))$/i.exec(name) ?? []
  const code = hex ? Number.parseInt(hex, 16) : Number(decimal)
  if (code > 0 && code <= 0x10ffff) return String.fromCodePoint(code)
  return entities.get(name.toLowerCase()) ?? whole
}

const plain = (text = '') =>
  text
    .replace(/&(#?\w+);/g, characterOf)
    .replace(/\s+/g, ' ')
    .trim()

const shortened = (text?: string) => plain(text).slice(0, LONGEST_TEXT) || undefined

const attribute = (tag: string, name: string) => {
  const [, double, single] = new RegExp(`\\s${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)')`, 'i').exec(tag) ?? []
  return double ?? single
}

const webAddress = (address: string, base: string) => {
  try {
    const { protocol, href } = new URL(address, base)
    return /^https?:$/.test(protocol) && href.length <= LONGEST_ADDRESS ? href : undefined
  } catch {
    return undefined
  }
}

/** Returns the description of a web page. `html` may be only the beginning of the page. `address` is the page's URL. */
export const parsePageDescription = (html: string, address: string): PageDescription => {
  const facts = new Map<string, string>()
  let ownTitle: string | undefined
  const parts = html.split('>')
  for (const [place, part] of parts.entries()) {
    const tag = part.slice(part.lastIndexOf('<'))
    if (/^<title\b/i.test(tag)) ownTitle ??= parts[place + 1]?.split('<', 1)[0]
    if (!/^<meta\s/i.test(tag)) continue
    const name = (attribute(tag, 'property') ?? attribute(tag, 'name'))?.toLowerCase()
    const content = attribute(tag, 'content')
    if (name && content && !facts.has(name)) facts.set(name, content)
  }
  const image = plain(facts.get('og:image') ?? facts.get('twitter:image'))
  const ratio = Number(facts.get('og:image:width')) / Number(facts.get('og:image:height'))
  const description: PageDescription = {
    title: shortened(facts.get('og:title') ?? ownTitle),
    description: shortened(facts.get('og:description') ?? facts.get('description')),
    image: image ? webAddress(image, address) : undefined,
    aspectRatio: ratio > 0 && Number.isFinite(ratio) ? ratio : undefined,
  }
  return Object.fromEntries(Object.entries(description).filter(([, value]) => value !== undefined))
}
