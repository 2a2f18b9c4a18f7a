import { firstValueFrom } from 'rxjs'
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { connectToBackEnd, signIn } from '@/api/testing/back-end'
import { MediaTag } from '@/core/enums'
import { preloadNextImages } from '@/platform/pictures/preload-images'
import type { BackEnd } from '../../../server/back-end'
import { getCachedUrl, getCardPhoto, getCardVideo, getCardVideoPreview, preloadUserMedia } from '.'

vi.mock(import('@/platform/pictures/preload-images'), () => ({ preloadNextImages: vi.fn() }))

let backEnd: BackEnd
beforeAll(async () => {
  backEnd = await connectToBackEnd()
  await signIn()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})
afterAll(() => backEnd.close())
beforeEach(() => {
  vi.mocked(preloadNextImages).mockClear()
  backEnd.requests.clear()
})

const photo = (basename: string, ...tags: string[]) => ({ basename, mediatype: 'image/jpeg', tags })
const video = (basename: string, ...tags: string[]) => ({ basename, mediatype: 'video/mp4', tags })
const preload = (...people: Parameters<typeof preloadUserMedia>[0]) => firstValueFrom(preloadUserMedia(people))

const preloadedPictures = () => vi.mocked(preloadNextImages).mock.calls.flat(2)
const fetchedVideos = () => backEnd.requests.find({ path: /videos/ }).map(({ path }) => path)

it('preloads the first photo or video of each card', async () => {
  const people = [
    { id: '1', media: [video('v1'), photo('p1', MediaTag.Thumbnail)] },
    { id: '2', media: [photo(''), photo('p2')] },
    { id: '20000000102', media: [video('v102a', MediaTag.Thumbnail), photo('p3')] },
    { id: '4', media: [] },
    { id: '5' },
  ]
  expect(await preload(...people)).toBe(true)

  expect(preloadedPictures()).toEqual([
    getCardPhoto('1', 'p1'),
    getCardPhoto('2', 'p2'),
    getCardVideoPreview('20000000102', 'v102a'),
  ])
  expect(getCachedUrl(getCardVideo('20000000102', 'v102a'))).toBeTruthy()
})

it('skips a video that the server is still preparing', async () => {
  backEnd.faults.fail({ path: /v110a/ }, 204, 1)
  const people = ['110', '120'].map((id) => ({ id: `20000000${id}`, media: [video(`v${id}a`)] }))
  expect(await preload(...people)).toBe(true)
  expect(people.map(({ id }) => Boolean(getCachedUrl(getCardVideo(id, `v${id.slice(-3)}a`))))).toEqual([false, true])
})

it('preloads videos one after another', async () => {
  const end = backEnd.faults.silence({ path: /v110a/ })
  const people = ['110', '120'].map((id) => ({ id: `20000000${id}`, media: [video(`v${id}a`)] }))
  const loading = preloadUserMedia(people).subscribe()
  await vi.waitFor(() => expect(fetchedVideos()).toEqual(['/users/20000000110/videos/v110a.swipe']))
  loading.unsubscribe()
  end()

  expect(await preload({ id: '6', media: [video('gone')] }, ...people)).toBe(false)
  expect(fetchedVideos().at(-1)).toBe('/users/6/videos/gone.swipe')
  expect(fetchedVideos()).toHaveLength(2)
})
