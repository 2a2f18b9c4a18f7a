import { useMemo } from 'react'
import { addressOfPath, dialogVideo, dialogVideoPath, linkedVideo, sourceOfAddress } from '@/api/media'
import { useCachedVideo } from '@/components/video/use-cached-video'
import type { RouteParams } from '@/navigation/route-params'

/** The file of a video that was sent, as soon as it is on this phone, and what shows until then. */
export const useMessageVideo = (
  medium: Readonly<RouteParams['VideoMessageModal'] & object>,
  isWanted: boolean,
  onFailure: () => void,
) => {
  const { senderId = '', recipientId = '', basename = '', videoPath, previewPath, _source, _preview } = medium
  const file = useMemo(
    () => (videoPath ? linkedVideo(videoPath) : dialogVideo(senderId, recipientId, basename)),
    [videoPath, senderId, recipientId, basename],
  )
  const { address } = useCachedVideo(file, isWanted && !_source, onFailure)
  const still = _preview ?? previewPath ?? addressOfPath(dialogVideoPath(senderId, recipientId, basename, true))

  return { address: _source ?? address, still: useMemo(() => sourceOfAddress(still), [still]) }
}
