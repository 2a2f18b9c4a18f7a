import { type RefObject, useEffect, useEffectEvent, useState } from 'react'
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { strings } from '@/resources/strings'
import { colors, palette, scaleSize } from '@/resources/theme'
import type { RefreshProps } from '../listed-messages'

/** How far the user has to pull the list beyond the newest message to refresh it, in points. */
const ENOUGH = 80
/** In ms. After a pause of this length, a wheel event begins a new gesture. */
const PAUSE = 200

interface PullToRefreshProps extends RefreshProps {
  list: RefObject<HTMLElement | null>
}

/** Lets the user refresh the list in browsers: by pulling the list, or with a button. */
export const PullToRefresh = ({ list, isRefreshing, onRefresh }: PullToRefreshProps) => {
  const [hasFocus, setHasFocus] = useState(false)
  const refresh = useEffectEvent(() => isRefreshing || onRefresh())

  useEffect(() => {
    const view = list.current
    if (!view) return
    const end = new AbortController()
    const options = { passive: true, signal: end.signal }
    let pulled = 0
    let turnedAt = 0
    let touchedAt: number | undefined
    const isAtEnd = () => view.scrollTop > -1

    const turn = ({ deltaY, timeStamp }: WheelEvent) => {
      if (timeStamp - turnedAt > PAUSE) pulled = isAtEnd() ? 0 : Number.NEGATIVE_INFINITY
      turnedAt = timeStamp
      pulled += deltaY
      if (pulled < ENOUGH) return
      pulled = Number.NEGATIVE_INFINITY
      refresh()
    }
    const touch = ({ touches: [finger] }: TouchEvent) => {
      touchedAt = isAtEnd() ? finger?.clientY : undefined
    }
    const lift = ({ changedTouches: [finger] }: TouchEvent) => {
      if (finger && touchedAt !== undefined && isAtEnd() && touchedAt - finger.clientY > ENOUGH) refresh()
    }
    view.addEventListener('wheel', turn, options)
    view.addEventListener('touchstart', touch, options)
    view.addEventListener('touchend', lift, options)
    return () => end.abort()
  }, [list])

  return (
    <Pressable
      role="button"
      aria-label={strings['look-for-messages']}
      aria-busy={isRefreshing}
      onFocus={() => setHasFocus(true)}
      onBlur={() => setHasFocus(false)}
      onPress={onRefresh}
      style={[styles.control, !hasFocus && !isRefreshing && styles.hidden]}
    >
      {isRefreshing ? (
        <ActivityIndicator color={palette.electricViolet} />
      ) : (
        <Text style={styles.text}>{strings['look-for-messages']}</Text>
      )}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  control: { alignItems: 'center', height: scaleSize(30), justifyContent: 'center' },
  hidden: { height: 0, opacity: 0, overflow: 'hidden' },
  text: { color: colors.link, fontSize: scaleSize(12) },
})
