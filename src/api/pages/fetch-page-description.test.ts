import { afterEach, expect, it, vi } from 'vitest'
import { fetchWebPage } from '@/platform/network/fetch-web-page'
import { fetchPageDescription, getWebPageUrl } from './fetch-page-description'
import { parsePageDescription } from './page-description'

vi.mock('@/platform/network/fetch-web-page', { spy: true })
afterEach(() => void vi.unstubAllGlobals())

it.each([
  ['news.example.org/a?b=1', 'https://news.example.org/a?b=1'],
  ['HTTP://example.org', 'http://example.org/'],
  ['ftp://example.org/file', undefined],
  ['3.30', undefined],
  ['192.168.0.1/reboot', undefined],
  ['http://[::1]/', undefined],
  ['http://printer.local/', undefined],
  ['http://printer.home.arpa/', undefined],
  ['https://anna@example.org/', undefined],
])('turns the link "%s" into the URL %s', (link, address) => expect(getWebPageUrl(link)).toBe(address))

it.each([
  [
    `<title>Short</title><meta content='Tom &amp; Ann&#39;s' property="og:title"><meta name="description" content="  A\n b ">
     <meta property="og:image" content="/a.png"><meta property="og:image:width" content="400">
     <meta property="og:image:height" content="200">`,
    { title: "Tom & Ann's", image: 'https://example.org/a.png', aspectRatio: 2, description: 'A b' },
  ],
  ['<TITLE lang="en">Only &bogus; this &constructor;</TITLE>', { title: 'Only &bogus; this &constructor;' }],
  ['<meta property="og:image" content="javascript:alert(1)"><title> </title>', {}],
])('parses the title, image and description of the web page %s', (html, description) =>
  expect(parsePageDescription(html, 'https://example.org/b/c')).toEqual(description),
)

it('never shortens the URL of a preview picture', () => {
  const picture = `https://example.org/a.png?signature=${'5f'.repeat(400)}`
  const imageAt = (place: string) =>
    parsePageDescription(`<meta property="og:image" content="${place}">`, picture).image
  expect(imageAt(picture)).toBe(picture)
  expect(imageAt(picture.repeat(9))).toBeUndefined()
})

it('parses a page with 50,000 unclosed tags within a second', () => {
  const start = performance.now()
  expect(parsePageDescription('<title'.repeat(50_000), 'https://example.org/')).toEqual({})
  expect(performance.now() - start).toBeLessThan(1000)
})

it('downloads only the beginning of a web page', async () => {
  let pieces = 0
  const endless = new ReadableStream({
    pull: (stream) => {
      pieces += 1
      stream.enqueue(new TextEncoder().encode(pieces === 1 ? '<title>Long</title>' : 'x'.repeat(64 * 1024)))
    },
  })
  const load = vi.fn(async () => new Response(endless, { headers: { 'content-type': 'text/html' } }))
  vi.stubGlobal('fetch', load)

  expect(await fetchPageDescription('https://example.org/')).toEqual({ title: 'Long' })
  expect(pieces).toBeLessThan(8)
  expect(load).toHaveBeenCalledWith('https://example.org/', expect.objectContaining({ credentials: 'omit' }))
})

it('follows redirects only to public web pages', async () => {
  const places: Record<string, string> = {
    'http://example.org/old': 'https://example.org/old',
    'https://example.org/old': '/new',
    'https://example.org/trap': 'http://192.168.0.1/reboot',
    'https://example.org/circle': '/circle',
  }
  const asked = vi.mocked(fetchWebPage).mockImplementation(async (address) => {
    const location = places[String(address)]
    if (location) return new Response(null, { status: 301, headers: { location } })
    return new Response('<title>New</title>', { headers: { 'content-type': 'text/html' } })
  })

  expect(await fetchPageDescription('http://example.org/old')).toEqual({ title: 'New' })
  expect(asked).toHaveBeenLastCalledWith('https://example.org/new', expect.objectContaining({ redirect: 'manual' }))
  expect(await fetchPageDescription('https://example.org/trap')).toBeUndefined()
  expect(asked).toHaveBeenLastCalledWith('https://example.org/trap', expect.anything())
  expect(await fetchPageDescription('https://example.org/circle')).toBeUndefined()
})
