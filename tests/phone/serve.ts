import { spawn } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { connect } from 'node:net'
import { join } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import { serve } from '@hono/node-server'
import { adaptBundleForTests, buildPhoneCode } from './parts'

/** The port of the bundler. The phones use the next port. */
const bundlerPort = Number(process.env.RCT_METRO_PORT ?? 8081)
const port = bundlerPort + 1
const bundler = `http://localhost:${bundlerPort}`

const page = (file: string) =>
  new Response(readFileSync(join(import.meta.dirname, file)), { headers: { 'content-type': 'text/html' } })

/** Resolves with the path of the application's bundle, as soon as the bundler is ready. */
const findBundle = async (system: string): Promise<string> => {
  try {
    const answer = await fetch(bundler, { headers: { 'expo-platform': system } })
    const { launchAsset } = await answer.json()
    const { pathname, search } = new URL(launchAsset.url)
    return pathname + search
  } catch {
    await wait(500)
    return findBundle(system)
  }
}

const askBundler = async (request: Request, path: string) => {
  const { method } = request
  const body = method === 'GET' ? undefined : await request.text()
  const { status, headers, body: content } = await fetch(bundler + path, { method, body })
  return new Response(content, { status, headers: { 'content-type': headers.get('content-type') ?? '' } })
}

/**
 * Handles a request to a phone. Each phone has its own host, such as `ios.localhost`. The page `/stand` displays the
 * phone, and uses the same host so that the phone can store data.
 */
const answer = async (request: Request) => {
  const { hostname, pathname, search } = new URL(request.url)
  const [system = ''] = hostname.split('.')
  if (!['ios', 'android'].includes(system)) return Response.redirect(`http://ios.localhost:${port}/stand`)
  if (pathname === '/stand') return page('stand.html')
  if (request.headers.get('accept')?.includes('text/html')) return page('index.html')
  if (pathname === '/host.js') {
    return new Response(await buildPhoneCode(system), { headers: { 'content-type': 'text/javascript' } })
  }
  if (pathname === '/phone.js') return Response.redirect(new URL(await findBundle(system), request.url))
  const found = await askBundler(request, pathname + search)
  return pathname.endsWith('.bundle') && found.ok ? new Response(adaptBundleForTests(await found.text())) : found
}

const openers: Partial<Record<NodeJS.Platform, string>> = { darwin: 'open', win32: 'explorer' }

const server = serve({ fetch: answer, port, hostname: '127.0.0.1' }, () => {
  const address = `http://localhost:${port}`
  console.log(`Phones on ${address}`)
  const opener = spawn(openers[process.platform] ?? 'xdg-open', [address], { stdio: 'ignore' })
  opener.on('error', () => {}) // ignores the error if the computer can't open a browser
})

/** Forwards the bundler's WebSocket, which sends changes of the code. */
server.on('upgrade', ({ url, headers }, socket) => {
  const line = connect(bundlerPort, 'localhost')
  const passed = { ...headers, host: `localhost:${bundlerPort}`, origin: bundler }
  const lines = Object.entries(passed).map(([name, value]) => `${name}: ${value}`)
  line.write([`GET ${url} HTTP/1.1`, ...lines, '', ''].join('\r\n'))
  line.pipe(socket).pipe(line)
  for (const end of [line, socket]) end.on('error', () => end.destroy())
})
