import { StyleSheet, View } from 'react-native'
import type { MediaSource } from '@/api/media'
import type * as native from './face'
import { FastPhoto } from './fast-photo'
import { LargePhoto } from './large-photo'
import { useAttempts } from './use-attempts'

const isRemote = (source: native.FaceProps['source']): source is MediaSource =>
  typeof source === 'object' && 'uri' in source && 'headers' in source

/** Drawn beside the main thread: a list that is scrolled brings many of them at once. */
export const Face: typeof native.Face = ({ source, defaultSource, userId: _, label, height, style, ...events }) => {
  const { attempt, hasFailed, fail } = useAttempts(source)

  return (
    <View role="img" aria-label={label} aria-hidden={!label} style={style}>
      {(!isRemote(source) || hasFailed || attempt > 1) && (
        <FastPhoto source={isRemote(source) ? defaultSource : source} style={StyleSheet.absoluteFill} />
      )}
      {isRemote(source) && (
        <LargePhoto
          key={attempt}
          source={source}
          height={height}
          canWait
          onLoadStart={events.onLoadStart}
          onLoad={events.onLoad}
          onError={() => {
            fail()
            events.onError?.()
          }}
        />
      )}
    </View>
  )
}
