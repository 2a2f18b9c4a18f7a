import { StyleSheet } from 'react-native'
import { getPhotoForUser } from '@/api/media'
import { FastPhoto } from '@/components/photo/fast-photo'
import { MediaType } from '@/core/enums'
import { fullScreenImageSize } from '@/resources/theme'

/** The preview picture of a video, shown until the video is downloaded. */
export const VideoPoster = ({ userId, basename }: { userId: string; basename: string }) => (
  <FastPhoto
    source={getPhotoForUser({
      userId,
      thumbnail: basename,
      thumbnailType: MediaType.Video,
      size: fullScreenImageSize,
    })}
    placeholder={null}
    contentFit="contain"
    style={StyleSheet.absoluteFill}
  />
)
