// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { Logger } from '@/core/logger'
import { platformName } from '@/platform/device/platform-name'
import { type ActionSheetRequest, actionSheetRequests } from '@/platform/dialogs/action-sheet'
import type { AlertButton } from '@/platform/dialogs/alert'
import { removePhotoMetadata } from '@/platform/pictures/edit-photo'
import { mediaPicker } from '@/platform/pictures/media-picker'
import { cropRequests } from '@/platform/pictures/photo-cropper'
import { type ChosenFile, MediaPickerError } from '@/platform/pictures/picked-media'
import { strings } from '@/resources/strings'
import { renderHook } from '../testing/render-hook'
import { useImagePicker } from './use-image-picker'

const alerts = vi.hoisted(() => [] as { title: string; message?: string; buttons?: AlertButton[] }[])

vi.mock('@/platform/dialogs/alert', () => ({
  showAlert: (title: string, message?: string, buttons?: AlertButton[]) => alerts.push({ title, message, buttons }),
}))
vi.mock('@/platform/device/platform-name', () => ({ platformName: vi.fn(() => 'ios') }))
vi.mock('@/platform/pictures/edit-photo', () => ({ removePhotoMetadata: vi.fn() }))
vi.mock('@/platform/pictures/media-picker', () => ({
  mediaPicker: { requestCamera: vi.fn(), openCamera: vi.fn(), openLibrary: vi.fn() },
}))

const log = vi.spyOn(Logger, 'log').mockReturnValue()

const sheets: ActionSheetRequest[] = []
actionSheetRequests.subscribe((sheet) => sheets.push(sheet))

const MEGABYTE = 1024 * 1024
const upright = { width: 1080, height: 1920 }
const file: ChosenFile = { uri: 'file:///1.jpg', isVideo: false, type: 'image/jpeg', ...upright }
const photo = { uri: 'file:///1.jpg-drawn', type: 'image/jpeg', aspectRatio: 0.563 }
const library = strings['media-picker-choose-media-button-title']
const camera = strings['media-picker-take-photo-button-title']

const press = (name: string, question: { buttons?: AlertButton[] } | undefined = sheets.at(-1)) =>
  question?.buttons?.find(({ text }) => text === name)?.onPress?.()
const texts = () => sheets.at(-1)?.buttons.map(({ text }) => text)

beforeEach(() => {
  alerts.length = 0
  sheets.length = 0
  vi.mocked(mediaPicker.requestCamera).mockResolvedValue(true)
  vi.mocked(mediaPicker.openCamera).mockResolvedValue(file)
  vi.mocked(removePhotoMetadata).mockImplementation(async (uri) => ({
    ...upright,
    uri: `${uri}-drawn`,
    type: 'image/jpeg',
  }))
  vi.mocked(mediaPicker.openLibrary).mockReset().mockResolvedValue(file)
})

it.each([
  ['ios', 'any', ['Take Photo…', 'Take Video…', 'Choose from Library…']],
  ['android', 'any', ['Take Photo…', 'Choose Photo from Library…', 'Take Video…', 'Choose Video from Library…']],
  ['android', 'photo', ['Take Photo…', 'Choose Photo from Library…']],
  ['ios', 'video', ['Take Video…', 'Choose Video from Library…']],
] as const)('on %s, offers all ways to pick media of the type “%s”', (platform, mediaType, ways) => {
  vi.mocked(platformName).mockReturnValueOnce(platform)
  renderHook(useImagePicker).now.pickMedia({ mediaType })
  expect(texts()).toEqual([...ways, 'Cancel'])
})

it('opens only one picker at a time', async () => {
  const { pickMedia, takePhoto } = renderHook(useImagePicker).now
  const first = pickMedia()
  expect(await pickMedia()).toBeUndefined()
  expect(await takePhoto()).toBeUndefined()
  expect(sheets).toHaveLength(1)
  press(strings.cancel)
  expect(await first).toBeUndefined()

  const second = pickMedia()
  press(library)
  expect(await second).toEqual(photo)
})

it('asks for a smaller file if the chosen file is too large', async () => {
  const { pickMedia } = renderHook(useImagePicker).now
  const sizes = [32 * MEGABYTE + 1, 32 * MEGABYTE + 1, 32 * MEGABYTE]
  for (const fileSize of sizes) vi.mocked(mediaPicker.openLibrary).mockResolvedValueOnce({ ...file, fileSize })

  const declined = pickMedia({ maxSize: 32 * MEGABYTE })
  press(library)
  await vi.waitFor(() => expect(alerts).toHaveLength(1))
  expect(alerts[0]?.message).toContain('32 MB')
  press(strings.cancel, alerts[0])
  expect(await declined).toBeUndefined()

  const accepted = pickMedia({ maxSize: 32 * MEGABYTE })
  press(library)
  await vi.waitFor(() => expect(alerts).toHaveLength(2))
  press(strings.ok, alerts[1])
  expect(await accepted).toMatchObject({ fileSize: 32 * MEGABYTE })
})

it('crops only photos', async () => {
  const { pickMedia } = renderHook(useImagePicker).now
  const following = cropRequests.subscribe(({ uri, answer }) => answer({ uri: `${uri}-cut`, type: 'image/jpeg' }))
  const cut = pickMedia({ crop: true })
  press(camera)
  expect(await cut).toEqual({ uri: 'file:///1.jpg-cut', type: 'image/jpeg' })

  vi.mocked(mediaPicker.openLibrary).mockResolvedValueOnce({ ...file, isVideo: true, type: 'video/mp4' })
  const whole = pickMedia({ crop: true })
  press(library)
  expect(await whole).toEqual({ uri: 'file:///1.jpg', aspectRatio: 0.563 })
  following.unsubscribe()
})

it('returns the correct aspect ratio of a rotated photo', async () => {
  vi.mocked(mediaPicker.openCamera).mockResolvedValueOnce({ ...file, width: 1920, height: 1080 })
  expect(await renderHook(useImagePicker).now.takePhoto()).toEqual(photo)
})

it('calls onChosen before the photo is ready', async () => {
  const onChosen = vi.fn(() => expect(removePhotoMetadata).not.toHaveBeenCalled())
  vi.mocked(removePhotoMetadata).mockClear()
  const picking = renderHook(useImagePicker).now.pickMedia({ onChosen })
  press(library)
  expect(await picking).toEqual(photo)
  expect(onChosen).toHaveBeenCalledOnce()
})

it('doesn’t change a GIF', async () => {
  const gif = { uri: 'file:///1.gif', type: 'image/gif', fileSize: 9 }
  vi.mocked(mediaPicker.openLibrary).mockResolvedValueOnce({ ...file, ...gif })
  const picking = renderHook(useImagePicker).now.pickMedia()
  press(library)
  expect(await picking).toEqual({ ...gif, aspectRatio: 0.563 })
})

it('shows an alert if picking a photo fails', async () => {
  const { pickMedia, takePhoto } = renderHook(useImagePicker).now
  vi.mocked(mediaPicker.requestCamera).mockResolvedValueOnce(false)
  expect(await takePhoto()).toBeUndefined()

  const failures = [
    new MediaPickerError('storage-refused'),
    new MediaPickerError('unreadable'),
    new Error('No space left'),
  ]
  for (const failure of failures) {
    vi.mocked(mediaPicker.openLibrary).mockRejectedValueOnce(failure)
    const picking = pickMedia()
    press(library)
    expect(await picking).toBeUndefined()
  }
  vi.mocked(removePhotoMetadata).mockRejectedValueOnce(new Error('Loading bitmap failed'))
  expect(await takePhoto()).toBeUndefined()
  expect(alerts.map(({ title }) => title)).toEqual([
    strings['media-picker-camera-permission-denied-text'],
    strings['media-picker-storage-permission-denied-text'],
    strings['invalid-media-name-title'],
    strings.error,
    strings['invalid-media-name-title'],
  ])
  expect(log).toHaveBeenCalledTimes(failures.length + 1)
  expect(await takePhoto()).toEqual(photo)
})
