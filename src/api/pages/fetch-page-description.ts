import { SECOND } from '@/core/utilities/duration'
import { fetchWebPage } from '@/platform/network/fetch-web-page'
import { getExternalUrl } from '../media/media-source'
import { type PageDescription, parsePageDescription } from './page-description'

const LONGEST_WAIT = 10 * SECOND
/** In bytes. Only this part of a page is loaded, because meta tags are at the beginning. */
const LARGEST_HEAD = 256 * 1024
/** The maximum number of redirects. More redirects are probably an endless loop. */
const MOST_MOVES = 5

/** Whether the host is a public domain name. Returns false for IP addresses and for names in the local network. */
const isPublicName = (host: string) =>
  /\.[a-z][a-z\d-]+$/i.test(host) && !/\.(local|localhost|internal|lan|home|arpa)$/i.test(host)

/**
 * Returns the URL of a link in a message. Undefined if the link isn't a public web page, or if it is on the API host.
 */
export const getWebPageUrl = (link: string) => {
  try {
    const { protocol, hostname, username, href } = new URL(/^\w+:\/\//.test(link) ? link : `https://${link}`)
    const isPage = /^https?:$/.test(protocol) && !username && isPublicName(hostname)
    return (isPage && getExternalUrl(href)) || undefined
  } catch {
    return undefined
  }
}

/**
 * Fetches a web page, and checks the URL of each redirect. In the web build, the browser follows redirects without this
 * check.
 */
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
  reader?.cancel().catch(() => {}) // stops the download, because the rest of the page isn't needed
  return text.slice(0, LARGEST_HEAD)
}

/**
 * Fetches the description of a web page, without sending credentials. Undefined if there is no web page at the URL, or
 * if the request fails.
 */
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
