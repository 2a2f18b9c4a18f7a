import { usePanGesture, usePinchGesture, useSimultaneousGestures, useTapGesture } from 'react-native-gesture-handler'
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import type { PictureSize } from '@/platform/pictures/crop-area'
import { initialCropPosition, keepPhotoInFrame, zoomAroundPoint } from './crop-position'

const DOUBLE_TAP_ZOOM = 2

interface CropSizes {
  photo: PictureSize
  frame: PictureSize
  /** The area that receives touches, with the frame in the middle. */
  area: PictureSize
}

/** The gestures of the photo cropper. One finger moves the photo. Two fingers or a double tap zoom it. */
export const useCropGesture = ({ photo, frame, area }: CropSizes) => {
  const place = useSharedValue(initialCropPosition)

  const fromMiddle = (x: number, y: number) => {
    'worklet'
    return { x: x - area.width / 2, y: y - area.height / 2 }
  }
  const pan = usePanGesture({
    onUpdate: ({ changeX, changeY }) => {
      'worklet'
      const { x, y, zoom } = place.value
      place.value = keepPhotoInFrame({ x: x + changeX, y: y + changeY, zoom }, photo, frame)
    },
  })
  const pinch = usePinchGesture({
    onUpdate: ({ scaleChange, focalX, focalY }) => {
      'worklet'
      place.value = keepPhotoInFrame(
        zoomAroundPoint(place.value, scaleChange, fromMiddle(focalX, focalY)),
        photo,
        frame,
      )
    },
  })
  const doubleTap = useTapGesture({
    numberOfTaps: 2,
    maxDistance: 10, // ignores longer movements, because two quick drags aren't a double tap
    onActivate: ({ x, y }) => {
      'worklet'
      const by = place.value.zoom > 1 ? 0 : DOUBLE_TAP_ZOOM
      place.value = withTiming(keepPhotoInFrame(zoomAroundPoint(place.value, by, fromMiddle(x, y)), photo, frame))
    },
  })

  const moving = useAnimatedStyle(() => ({
    transform: [{ translateX: place.value.x }, { translateY: place.value.y }, { scale: place.value.zoom }],
  }))
  return { gesture: useSimultaneousGestures(pan, pinch, doubleTap), place, moving }
}
