import { getPhotoByPath } from '@/api/media'
import { FastPhoto } from '@/components/photo/fast-photo'
import { images } from '@/resources/images'
import { useVerificationExamplePath } from '../hooks/use-verification-example-path'

/** An example photo that shows the pose for the verification selfie. */
export const SelfieExample = ({ width, height }: { width: number; height: number }) => {
  const path = useVerificationExamplePath() ?? undefined
  const source = getPhotoByPath({ path, size: `.${width}x${height}`, defaultSource: images.selfieExample })
  return (
    <FastPhoto source={source} defaultSource={images.selfieExample} contentFit="contain" style={{ height, width }} />
  )
}
