import { useMemo } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { getCardVideo, getPhotoForUser } from '@/api/media'
import { FastPhoto } from '@/components/photo/fast-photo'
import { LoopingVideo } from '@/components/video/looping-video'
import { useCachedVideo } from '@/components/video/use-cached-video'
import { MediaType } from '@/core/enums'
import { palette, squareImageSize } from '@/resources/theme'

interface VideoGalleryItemProps {
  basename: string
  userId: string
  isPlaying: boolean
}

const SHOWN_SECONDS = 2

/** A video in a person's gallery. It plays without sound, and repeats only its first seconds. */
export const VideoGalleryItem = ({ basename, userId, isPlaying }: VideoGalleryItemProps) => {
  const file = useMemo(() => getCardVideo(userId, basename), [userId, basename])
  const { address } = useCachedVideo(file, isPlaying)
  const still = { userId, thumbnail: basename, thumbnailType: MediaType.Video, size: squareImageSize }

  return (
    <>
      <FastPhoto source={getPhotoForUser(still)} placeholder={null} style={StyleSheet.absoluteFill} />
      {address ? (
        <LoopingVideo isMuted address={address} isPlaying={isPlaying} seconds={SHOWN_SECONDS} />
      ) : (
        <ActivityIndicator color={palette.lightBlue} />
      )}
    </>
  )
}
