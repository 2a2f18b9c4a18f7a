// @vitest-environment happy-dom
import { act, createElement } from 'react'
import { createRoot } from 'react-dom/client'
import { expect, it, vi } from 'vitest'
import { usePictureSource } from './picture-source.web'

const own = (uri: string) => ({ uri, headers: { Authorization: 'Token', 'User-Agent': 'Tovra' } })

const shown: unknown[] = []
const onError = vi.fn()
const Picture = ({ source }: { source: object }) => {
  shown.push(usePictureSource(source, onError))
  return null
}

it('loads a picture only once, even if several views show it', async () => {
  const held = new Set<string>()
  URL.createObjectURL = () => {
    const address = `blob:${held.size}`
    held.add(address)
    return address
  }
  URL.revokeObjectURL = (address) => void held.delete(address)
  const load = vi.fn(
    async (uri: string, _options: RequestInit) => new Response('', { status: uri === '/lost' ? 404 : 200 }),
  )
  vi.stubGlobal('fetch', load)

  const root = createRoot(document.createElement('div'))
  const show = (source: object) => act(async () => root.render(createElement(Picture, { source })))

  await show(own('/ann'))
  await show(own('/ann')) // passes a new object with the same URL, so the picture isn't loaded again
  expect(load.mock.calls).toMatchObject([['/ann', { headers: { Authorization: 'Token' } }]])
  expect(shown[0]).toBeUndefined()
  expect(shown.at(-1)).toMatchObject({ uri: 'blob:0', headers: undefined })

  await show(own('/ben'))
  expect(held.size).toBe(1)
  await act(async () =>
    root.render([own('/ben'), own('/ben')].map((source, place) => createElement(Picture, { key: place, source }))),
  )
  // Both views of the picture share one request.
  expect(load).toHaveBeenCalledTimes(2)
  expect(held.size).toBe(1)
  expect(shown.at(-1)).toMatchObject({ uri: [...held][0] })

  await show(own('/lost'))
  expect(onError).toHaveBeenCalledOnce()
  expect(held.size).toBe(0)
  await show(own('/ann'))
  act(() => root.unmount())
  await vi.waitFor(() => expect(held.size).toBe(0))
})
