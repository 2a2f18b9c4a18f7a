import { readFileSync } from 'node:fs'
import { extname, join, resolve, sep } from 'node:path'
import { createErrorResponse } from '../requests/http-error'

const mediaTypes: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.mp4': 'video/mp4',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
}

const answer = (body: string | Uint8Array<ArrayBuffer>, extension: string) =>
  new Response(body, {
    headers: {
      'content-type': mediaTypes[extension] ?? 'application/octet-stream',
      'cache-control': 'no-store',
    },
  })

const decoded = (path: string) => {
  try {
    return decodeURIComponent(path)
  } catch {
    return '/'
  }
}

/** Reads a file synchronously, because drawing pictures blocks Node's thread pool for seconds after the launch. */
const read = (path: string) => {
  try {
    return readFileSync(path)
  } catch {
    return undefined
  }
}

/** Serves the web build. Paths without a file are routes of the application, so the response is index.html. */
export const serveWebBuild = (webRoot: string, domain: string) => {
  const root = resolve(webRoot)

  const page = () => {
    const html = read(join(root, 'index.html'))?.toString()
    if (html === undefined) return createErrorResponse(404, `There is no web build in ${root}`)
    const talkToThisServer = `<script>globalThis.tovraDomain=${JSON.stringify(domain)}</script>`
    return answer(
      html.replace(/<head[^>]*>/, (head) => head + talkToThisServer),
      '.html',
    )
  }

  return (request: Request): Response => {
    const file = resolve(root, `.${decoded(new URL(request.url).pathname)}`)
    const extension = extname(file)
    if (!file.startsWith(root + sep) || extension === '' || extension === '.html') return page()
    const bytes = read(file)
    return bytes ? answer(new Uint8Array(bytes), extension) : page()
  }
}
