import { type CSSProperties, useMemo } from 'react'
import { getMediaSource } from '@/api/media'
import { usePictureRetries } from '@/components/photo/use-picture-retries'
import { emptyPicture } from '@/platform/pictures/browser/empty-picture'
import { usePictureSource } from '@/platform/pictures/picture-source'
import { images } from '@/resources/images'
import { colors } from '@/resources/theme'
import type * as native from './sender-photo'
import { SENDER_PHOTO_SIZE } from './sizes'

const uriOf = (source: unknown) => (typeof source === 'object' && source && 'uri' in source ? String(source.uri) : '')

/** Uses a plain `img`, because the image library would render each photo several times. */
export const SenderPhoto: typeof native.SenderPhoto = ({ picture }) => {
  const source = useMemo(() => (picture ? getMediaSource(picture) : undefined), [picture])
  const { hasFailed, fail } = usePictureRetries(source)
  const loaded = usePictureSource(hasFailed ? undefined : source, fail)

  const awaited = source && !hasFailed ? emptyPicture : uriOf(images.defaultAvatarRound)

  return <img alt="" draggable={false} src={uriOf(loaded) || awaited} onError={fail} style={face} />
}

const face: CSSProperties = {
  backgroundColor: colors.photoGround,
  borderRadius: SENDER_PHOTO_SIZE / 2,
  display: 'block',
  height: SENDER_PHOTO_SIZE,
  objectFit: 'cover',
  width: SENDER_PHOTO_SIZE,
}
