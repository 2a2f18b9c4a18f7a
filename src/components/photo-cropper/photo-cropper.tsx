import { lazy, Suspense, useEffect, useState } from 'react'
import { importWithRetries } from '@/core/load-code'
import { type CropRequest, cropRequests } from '@/platform/pictures/photo-cropper'
import { mediaStrings } from '@/resources/strings/en/media'
import { Overlay } from '../layers/overlay'

const CropperView = lazy(async () => ({
  default: (await importWithRetries(() => import('./cropper-view'))).CropperView,
}))

/** Shows the photo cropper when `cropPhoto` is called. Rendered only once, at the root of the application. */
export const PhotoCropper = () => {
  const [request, setRequest] = useState<CropRequest>()

  useEffect(() => {
    const following = cropRequests.subscribe(setRequest)
    return () => following.unsubscribe()
  }, [])

  if (!request) return null
  const { uri, answer, fail } = request
  const andClose =
    <Values extends unknown[]>(tell: (...values: Values) => void) =>
    (...values: Values) => {
      setRequest(undefined)
      tell(...values)
    }
  const cancel = andClose(() => answer())

  return (
    <Overlay layer="dark" label={mediaStrings['crop-photo-title']} onClose={cancel}>
      <Suspense fallback={null}>
        <CropperView uri={uri} onCancel={cancel} onDone={andClose(answer)} onFail={andClose(fail)} />
      </Suspense>
    </Overlay>
  )
}
