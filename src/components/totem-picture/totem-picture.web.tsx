import type { CSSProperties } from 'react'
import { usePictureRetries } from '@/components/photo/use-picture-retries'
import { PlainView } from '@/platform/views/plain-views'
import type * as native from './totem-picture'
import { totemPictureSize, totemPictureStyle } from './totem-picture-style'

export { totemPictureSize }

/** Uses a plain `img`, because the component for phones makes the feed slow in browsers. */
export const TotemPicture: typeof native.TotemPicture = (props) => {
  const { image, name = '', size = totemPictureSize, isHidden = false, onLoadEnd } = props
  const { attempt, hasFailed, fail } = usePictureRetries(image)

  return (
    <PlainView style={[totemPictureStyle, { height: size, width: size }]}>
      {image && !hasFailed && (
        <img
          key={`${image} ${attempt}`}
          src={image}
          alt={isHidden ? '' : name}
          draggable={false}
          onLoad={onLoadEnd}
          onError={() => {
            fail()
            onLoadEnd?.() // also called after a failure, because other content waits until loading has ended
          }}
          style={isHidden ? hidden : picture}
        />
      )}
    </PlainView>
  )
}

const picture: CSSProperties = {
  height: '130%',
  left: '-15%',
  objectFit: 'contain',
  position: 'absolute',
  top: '-15%',
  width: '130%',
}
const hidden: CSSProperties = { ...picture, filter: 'brightness(0)', opacity: 0.6 }
