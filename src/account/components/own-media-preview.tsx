import { useEffect, useMemo, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { getPhotoByPath, userPhotoPath, userVideoPath } from '@/api/media'
import type { UploadProgress } from '@/api/rest/send-file'
import { BasePicture } from '@/components/photo/base-picture'
import { FastPhoto } from '@/components/photo/fast-photo'
import { Text } from '@/components/text/text'
import { formatBytes } from '@/core/utilities/numbers'
import type { MediaFile } from '@/models/current-user/current-user-state'
import { VideoThumbnail } from '@/platform/pictures/video-thumbnail'
import { brandFontFamilyMedium, colors, palette } from '@/resources/theme'

export interface OwnMediaPreviewProps {
  media: MediaFile
  userId: string
  /** The size of the picture to request from the server, such as ".360x540". */
  size: string
  /** The progress of the upload. Undefined if the file isn't being uploaded. */
  progress?: UploadProgress
  onLoadStart?: () => void
  onLoadEnd?: () => void
}

export const isVideo = ({ mediatype }: MediaFile) => !mediatype.startsWith('image')
export const isUploading = ({ basename }: MediaFile) => !basename
export const isUploadingOrDeleting = (media: MediaFile) => isUploading(media) || media._isLeaving === true

/** Returns the picture that is visible during an upload: the photo itself, or a thumbnail of the video. */
const useLocalPicture = (media: MediaFile) => {
  const address = isUploading(media) ? media._uri : undefined
  const isStillNeeded = isVideo(media)
  const [still, setStill] = useState<string>()

  useEffect(() => {
    if (!address || !isStillNeeded) return
    VideoThumbnail.generateThumbnailFor(address).then(
      ({ path }) => setStill(path),
      () => {}, // if this fails, the upload is shown without a thumbnail
    )
  }, [address, isStillNeeded])

  return isStillNeeded ? still : address
}

/** Shows the user's own photo, or the thumbnail of their video. During an upload, also shows its progress. */
export const OwnMediaPreview = ({ media, userId, size, progress, ...events }: OwnMediaPreviewProps) => {
  const { basename } = media
  const localPicture = useLocalPicture(media)
  const path = isVideo(media) ? userVideoPath(userId, basename, true) : userPhotoPath(userId, basename)
  const source = useMemo(() => getPhotoByPath({ path, size }), [path, size])

  return isUploading(media) ? (
    <View style={styles.place}>
      {localPicture && <BasePicture source={localPicture} contentFit="cover" style={StyleSheet.absoluteFill} />}
      {progress && (
        <Text style={styles.progress}>{`${formatBytes(progress.loaded)} / ${formatBytes(progress.total)}`}</Text>
      )}
      <ActivityIndicator color={palette.lightBlue} />
    </View>
  ) : (
    <FastPhoto
      {...events}
      source={source}
      placeholder={null}
      style={[StyleSheet.absoluteFill, media._isLeaving && styles.leaving]}
    />
  )
}

const styles = StyleSheet.create({
  leaving: { opacity: 0.25 },
  place: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  progress: {
    backgroundColor: palette.black4,
    borderRadius: 10,
    color: colors.onColor,
    fontFamily: brandFontFamilyMedium,
    fontSize: 10,
    overflow: 'hidden',
    paddingHorizontal: 6,
    paddingVertical: 3,
    position: 'absolute',
    top: 8,
  },
})
