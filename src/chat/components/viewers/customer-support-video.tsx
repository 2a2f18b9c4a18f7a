import { useMemo } from 'react'
import { StyleSheet } from 'react-native'
import { getPhotoByPath, getSupportVideo } from '@/api/media'
import { VideoScreen } from '@/components/media-viewer/video-screen'
import { FastPhoto } from '@/components/photo/fast-photo'
import { useCachedVideo } from '@/components/video/use-cached-video'
import { useIsScreenFocused } from '@/hooks'
import type { RouteParams } from '@/navigation/route-params'
import { fullScreenImageSize, palette } from '@/resources/theme'

/** A video from customer support. Both paths are on our own server. */
export const CustomerSupportVideo = ({ videoPath, photoPath }: RouteParams['CustomerSupportVideoModal']) => {
  const file = useMemo(() => getSupportVideo(videoPath), [videoPath])
  const { address } = useCachedVideo(file, useIsScreenFocused())
  const still = getPhotoByPath({ path: photoPath, size: fullScreenImageSize })

  return (
    <VideoScreen
      address={address}
      fit="cover"
      closeTint={palette.red}
      poster={<FastPhoto source={still} placeholder={null} contentFit="cover" style={StyleSheet.absoluteFill} />}
    />
  )
}
