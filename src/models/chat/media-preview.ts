import { from, type Observable, of, timeout } from 'rxjs'
import { roundToDecimals } from '@/core/utilities/numbers'
import { platformName } from '@/platform/device/platform-name'
import type { PickedMedia } from '@/platform/pictures/picked-media'
import type { Thumbnail, VideoThumbnail } from '@/platform/pictures/video-thumbnail'
import { isAspectRatio } from './is-aspect-ratio'

/** In ms. If creating a video's thumbnail takes longer than this, the video is sent without a thumbnail. */
const LONGEST_THUMBNAIL = 3000

/** Returns the aspect ratio of a photo or video. Except on Android, prefers the size of a video's thumbnail. */
const aspectRatioOf = ({ aspectRatio }: PickedMedia, thumbnail: Thumbnail | undefined) => {
  const seen = thumbnail && platformName() === 'ios' ? thumbnail.width / thumbnail.height : undefined
  if (isAspectRatio(seen)) return roundToDecimals(seen, 3)
  return isAspectRatio(aspectRatio) ? aspectRatio : undefined
}

interface Tools {
  generateThumbnail: typeof VideoThumbnail.generateThumbnailFor
  request: <T>(call: () => Observable<T>) => Promise<T>
}

/** Resolves with the aspect ratio of a photo or video, and with the path of a video's thumbnail. */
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
