import { from, type Observable, of, timeout } from 'rxjs'
import { roundToDecimals } from '@/core/utilities/numbers'
import { platformName } from '@/platform/device/platform-name'
import type { PickedMedia } from '@/platform/pictures/picked-media'
import type { Thumbnail, VideoThumbnail } from '@/platform/pictures/video-thumbnail'
import { isAspectRatio } from './is-aspect-ratio'

/** A video goes on its way also without a still. */
const LONGEST_THUMBNAIL = 3000

/** Pickers on iPhones don't see how a video was held. */
const aspectRatioOf = ({ aspectRatio }: PickedMedia, thumbnail: Thumbnail | undefined) => {
  const seen = thumbnail && platformName() === 'ios' ? thumbnail.width / thumbnail.height : undefined
  if (isAspectRatio(seen)) return roundToDecimals(seen, 3)
  return isAspectRatio(aspectRatio) ? aspectRatio : undefined
}

interface Tools {
  generateThumbnail: typeof VideoThumbnail.generateThumbnailFor
  request: <T>(call: () => Observable<T>) => Promise<T>
}

/** How a photo or video is shown before it is sent. */
export const createMediaPreview = async (
  medium: PickedMedia,
  kind: 'photo' | 'video',
  { generateThumbnail, request }: Tools,
) => {
  const makeStill = () =>
    from(generateThumbnail(medium.uri)).pipe(timeout({ first: LONGEST_THUMBNAIL, with: () => of(undefined) }))
  const still = kind === 'video' ? await request(makeStill).catch(() => undefined) : undefined
  return { aspectRatio: aspectRatioOf(medium, still), preview: still?.path }
}
