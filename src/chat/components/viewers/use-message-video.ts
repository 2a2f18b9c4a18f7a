import { useMemo } from 'react'
import { dialogVideoPath, getMediaSource, getMediaUrl, getPersonalChatVideo, getVideoByUrl } from '@/api/media'
import { useCachedVideo } from '@/components/video/use-cached-video'
import type { RouteParams } from '@/navigation/route-params'

/** Returns the local URL of a sent video after its download, and a still image to show until then. */
export const useMessageVideo = (
  medium: Readonly<RouteParams['VideoMessageModal'] & object>,
  isWanted: boolean,
  onFailure: () => void,
) => {
  const { senderId = '', recipientId = '', basename = '', videoPath, previewPath, _source, _preview } = medium
  const file = useMemo(
    () => (videoPath ? getVideoByUrl(videoPath) : getPersonalChatVideo(senderId, recipientId, basename)),
    [videoPath, senderId, recipientId, basename],
  )
  const { address } = useCachedVideo(file, isWanted && !_source, onFailure)
  const still = _preview ?? previewPath ?? getMediaUrl(dialogVideoPath(senderId, recipientId, basename, true))

  return { address: _source ?? address, still: useMemo(() => getMediaSource(still), [still]) }
}
