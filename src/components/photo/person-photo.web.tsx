import { type CSSProperties, useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { MediaSource } from '@/api/media'
import { getSendableHeaders } from '@/platform/network/sendable-headers'
import { emptyPicture } from '@/platform/pictures/browser/empty-picture'
import { loadSmallPicture } from '@/platform/pictures/browser/picture-worker'
import { FastPhoto } from './fast-photo'
import type * as native from './person-photo'
import { usePictureRetries } from './use-picture-retries'

const isRemote = (source: native.PersonPhotoProps['source']): source is MediaSource =>
  typeof source === 'object' && 'uri' in source && 'headers' in source

/** Loads photos in a worker, because a scrolled list needs many photos at once. */
export const PersonPhoto: typeof native.PersonPhoto = ({ source, defaultSource, label, style, ...props }) => {
  const { onLoadStart, onLoad, onError } = props
  const { attempt, hasFailed, fail } = usePictureRetries(source)

  return (
    <View role="img" aria-label={label} aria-hidden={!label} style={style}>
      {(!isRemote(source) || hasFailed || attempt > 1) && (
        <FastPhoto source={isRemote(source) ? defaultSource : source} style={StyleSheet.absoluteFill} />
      )}
      {isRemote(source) && (
        <LoadedPhoto
          key={attempt}
          onLoadStart={onLoadStart}
          onLoad={onLoad}
          source={source}
          onError={() => {
            fail()
            onError?.()
          }}
        />
      )}
    </View>
  )
}

const LoadedPhoto = ({ source, ...events }: native.PhotoLoadHandlers & { source: MediaSource }) => {
  const view = useRef<HTMLImageElement>(null)
  const begin = useEffectEvent(() => events.onLoadStart?.())
  const fail = useEffectEvent(() => events.onError?.())

  useEffect(() => {
    const { current: photo } = view
    if (!photo) return
    begin()
    const { uri, headers = {} } = source
    const end = loadSmallPicture({ uri, headers: getSendableHeaders(headers) }, (address) => {
      if (address) photo.src = address
      else fail()
    })
    return () => {
      end()
      // Clears the `img`, because a list may use it for another person. Clearing an `img` that isn't on the page would
      // cause a memory leak.
      if (photo.isConnected) photo.src = emptyPicture
    }
  }, [source])

  return (
    <img
      ref={view}
      src={emptyPicture}
      alt=""
      decoding="async"
      draggable={false}
      onLoad={({ currentTarget }) => currentTarget.src !== emptyPicture && events.onLoad?.()}
      onError={fail}
      style={filling}
    />
  )
}

const filling: CSSProperties = { height: '100%', inset: 0, objectFit: 'cover', position: 'absolute', width: '100%' }
