import { SECOND } from '@/core/utilities/duration'
import { fetchWebPage } from '@/platform/network/fetch-web-page'
import { getExternalUrl } from '../media/media-source'
import { type PageDescription, parsePageDescription } from './page-description'

const LONGEST_WAIT = 10 * SECOND
/** In bytes. What a page says of itself stands at its beginning. */
const LARGEST_HEAD = 256 * 1024
/** Who sends on more often leads in circles. */
const MOST_MOVES = 5

/** A name that the whole world knows: not an address in numbers, and nothing in the phone's own network. */
const isPublicName = (host: string) =>
  /\.[a-z][a-z\d-]+$/i.test(host) && !/\.(local|localhost|internal|lan|home|arpa)$/i.test(host)

/** Where a link leads that somebody wrote, if that is a page which anybody may see. */
export const getWebPageUrl = (link: string) => {
  try {
    const { protocol, hostname, username, href } = new URL(/^\w+:\/\//.test(link) ? link : `https://${link}`)
    const isPage = /^https?:$/.test(protocol) && !username && isPublicName(hostname)
    return (isPage && getExternalUrl(href)) || undefined
  } catch {
    return undefined
  }
}

/** A page may have moved, and its new place is looked at like the first one. Browsers go there by themselves. */
const openPage = async (address: string, options: RequestInit) => {
  let place: string | undefined = address
  for (let moves = 0; place && moves <= MOST_MOVES; moves += 1) {
    const answer = await fetchWebPage(place, { ...options, redirect: 'manual' })
    const next = answer.status >= 300 && answer.status < 400 && answer.headers.get('location')
    if (!next) return answer
    place = getWebPageUrl(new URL(next, place).href)
  }
}

const readHead = async ({ body }: Response) => {
  const reader = body?.getReader()
  const decoder = new TextDecoder()
  let text = ''
  for (let size = 0; reader && size < LARGEST_HEAD && !text.includes('</head>'); ) {
    const { done, value } = await reader.read()
    if (done) break
    size += value.length
    text += decoder.decode(value, { stream: true })
  }
  reader?.cancel().catch(() => {}) // nobody waits for the rest
  return text.slice(0, LARGEST_HEAD)
}

/** Nobody there learns who asks. Gives nothing for what isn't a page, or can't be reached now. */
export const fetchPageDescription = async (address: string): Promise<PageDescription | undefined> => {
  const end = new AbortController()
  const timer = setTimeout(() => end.abort(), LONGEST_WAIT)
  try {
    const answer = await openPage(address, {
      credentials: 'omit',
      headers: { Accept: 'text/html' },
      referrerPolicy: 'no-referrer',
      signal: end.signal,
    })
    const isPage = answer?.ok && /html/i.test(answer.headers.get('content-type') ?? '')
    if (isPage) return parsePageDescription(await readHead(answer), answer.url || address)
  } catch {
    return undefined
  } finally {
    clearTimeout(timer)
    end.abort()
  }
}
