import { drawPortrait } from '../pictures/portrait'
import { createFileResponse } from '../transport/file-response'
import type { RouteCall, Routes } from '../transport/routes'

const legalPage = (title: string, paragraphs: string[]) => () =>
  new Response(
    `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>body { font: 16px/1.5 system-ui, sans-serif; margin: 24px; color: #2b2144 } h1 { font-size: 24px }</style>
</head>
<body><h1>${title}</h1>${paragraphs.map((text) => `<p>${text}</p>`).join('\n')}</body>
</html>`,
    { headers: { 'content-type': 'text/html; charset=utf-8' } },
  )

/** Redirects a link to the web build. On phones, links to the real web host can open the application instead. */
const openApplication = ({ world, request }: RouteCall) => {
  const { pathname, search } = new URL(request.url)
  return new Response(null, { status: 302, headers: { location: `http://${world.domain}${pathname}${search}` } })
}

export const wwwRoutes: Routes = {
  'GET /privacy': legalPage('Privacy policy', [
    'This is the stand-in back end of Tovra. It keeps everything in memory and forgets it when it stops.',
    'Your profile, your chats and your pictures never leave this computer.',
  ]),
  'GET /terms': legalPage('Terms of use', [
    'You are at least eighteen years old. You are kind to the people you meet, and to their totems.',
    'The people here are made up. Any likeness to somebody you know is a sign that you should call them.',
  ]),
  'GET /images/preview.jpg': async () =>
    createFileResponse({
      mediaType: 'image/webp',
      bytes: new Uint8Array(await drawPortrait('preview', 'they', 'preview')),
    }),
  'GET /reset-password': openApplication,
  'GET /verify-email': openApplication,
  'GET /': openApplication,
}
