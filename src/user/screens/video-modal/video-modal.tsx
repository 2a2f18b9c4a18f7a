import { useFullSizeVideoUrl } from '@/components/media-viewer/use-full-size-video-url'
import { VideoPoster } from '@/components/media-viewer/video-poster'
import { VideoScreen } from '@/components/media-viewer/video-screen'
import { useIsScreenFocused } from '@/hooks'
import { useParams } from '@/navigation/use-params'

export const VideoModal = () => {
  const { userId, basename } = useParams<'VideoModal'>()
  const address = useFullSizeVideoUrl({ userId, basename, isWanted: useIsScreenFocused() })

  return <VideoScreen address={address} poster={<VideoPoster userId={userId} basename={basename} />} />
}
