import { emojiByGifTitle } from '../pictures/emoji-in-use'
import { drawGif } from '../pictures/gif'
import { HttpError } from '../requests/http-error'
import { createFileResponse } from '../transport/file-response'
import type { RouteCall, Routes } from '../transport/routes'
import { getServiceUrl } from '../world/world'

const sizes: Record<string, number> = { small: 100, downsized: 240 }

const page = ({ world, query }: RouteCall, titles: string[]) => {
  const offset = Number(query.get('offset') ?? 0)
  const found = titles.slice(offset, offset + Number(query.get('limit') ?? 25))
  const address = (id: string, size: string) => ({ url: getServiceUrl(world, 'gifs', `/media/${id}/${size}.gif`) })
  return {
    data: found.map((title) => {
      const id = emojiByGifTitle[title] ?? ''
      return { id, title, images: { fixed_height_small: address(id, 'small'), downsized: address(id, 'downsized') } }
    }),
    pagination: { total_count: titles.length },
  }
}

const allTitles = Object.keys(emojiByGifTitle)

export const gifRoutes: Routes = {
  'GET /v1/gifs/trending': (call) => page(call, allTitles),
  'GET /v1/gifs/search': (call) => {
    const words = (call.query.get('q') ?? '').toLowerCase()
    return page(
      call,
      allTitles.filter((title) => title.includes(words)),
    )
  },
  'GET /media/:id/:size{.+\\.gif}': async ({ params: { id = '', size = '' } }) => {
    const pixels = sizes[size.replace('.gif', '')]
    if (!pixels || !Object.values(emojiByGifTitle).includes(id)) throw new HttpError(404, 'No such picture')
    return createFileResponse({ mediaType: 'image/gif', bytes: new Uint8Array(await drawGif(id, pixels)) })
  },
}
