import { useEffect, useRef, useState } from 'react'
import type { HostInstance } from 'react-native'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { captureView } from '@/platform/sharing/share-picture'

/**
 * Returns an image of the card that the user shares. Waits until the card's pictures have loaded and the screen has
 * slid in.
 */
export const useShareCardImage = (pictures: number) => {
  const navigation = useStackNavigation()
  const card = useRef<HostInstance>(null)
  const loadEnds = useRef(0)
  const [isReady, setIsReady] = useState(false)
  const [hasEntered, setHasEntered] = useState(false)
  const [imageUri, setImageUri] = useState('')

  useEffect(() => navigation.addListener('transitionEnd', () => setHasEntered(true)), [navigation])

  useEffect(() => {
    if (!isReady || !hasEntered) return
    const capture = captureView(card)
    capture.then(
      ({ uri }) => setImageUri(uri),
      () => {}, // ignores errors, because the link can be shared without the image
    )
    return () => {
      capture.then(
        ({ discard }) => discard(),
        () => {},
      )
    }
  }, [isReady, hasEntered])

  const onPictureLoadEnd = () => {
    loadEnds.current += 1
    if (loadEnds.current === pictures) setIsReady(true)
  }

  return { card, imageUri, onPictureLoadEnd }
}
