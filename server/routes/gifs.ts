import { gifEmoji } from '../pictures/emoji-in-use'
import { drawGif } from '../pictures/gif'
import { Refusal } from '../requests/refusal'
import { fileAnswer } from '../transport/files'
import type { Call, Routes } from '../transport/routes'
import { addressOf } from '../world/world'

const sizes: Record<string, number> = { small: 100, downsized: 240 }

const page = ({ world, query }: Call, titles: string[]) => {
  const offset = Number(query.get('offset') ?? 0)
  const found = titles.slice(offset, offset + Number(query.get('limit') ?? 25))
  const address = (id: string, size: string) => ({ url: addressOf(world, 'gifs', `/media/${id}/${size}.gif`) })
  return {
    data: found.map((title) => {
      const id = gifEmoji[title] ?? ''
      return { id, title, images: { fixed_height_small: address(id, 'small'), downsized: address(id, 'downsized') } }
    }),
    pagination: { total_count: titles.length },
  }
}

const allTitles = Object.keys(gifEmoji)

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
    if (!pixels || !Object.values(gifEmoji).includes(id)) throw new Refusal(404, 'No such picture')
    return fileAnswer({ mediaType: 'image/gif', bytes: new Uint8Array(await drawGif(id, pixels)) })
  },
}
