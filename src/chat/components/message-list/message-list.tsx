import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import { FlatList, View } from 'react-native'
import { ListedMessage, MAX_MESSAGES_ON_SCREEN, type MessageListProps, useRenderedRange } from './listed-messages'

export type { MessageListHandle, MessageListProps } from './listed-messages'

const STEP = 60
/** Who comes to rest this near to the newest message goes on to the next ones, however many come at once. */
const NEAR = 200
/** A longer way isn't glided: the list measures rows on it, and each that differs would end it there. */
const LONGEST_GLIDE = 1000

/** The messages of a chat, the newest at the bottom. Neither older nor new ones move what one reads. */
export const MessageList = (props: MessageListProps) => {
  const { keys, renderMessage, onNeedOlder, distance, newestEnd, oldestEnd, refresh, ref } = props
  const list = useRef<FlatList<string>>(null)
  const askedAt = useRef<string>(undefined)
  const isAtNewest = useRef(true)
  const offset = useRef(0)
  const [end, setEnd] = useState<string>() // the oldest one held, until the next is drawn above it
  const { to, show, showNewest } = useRenderedRange(keys)

  // The list tells only once that it has come to its end. What is read then has to be shown without another word of it.
  useEffect(() => {
    if (askedAt.current === undefined || askedAt.current === keys.at(-1)) return
    askedAt.current = undefined
    show(0, to + STEP)
  })

  // What has just come stands by the next frame: on its way the list keeps to the rows that it shows.
  const goToNewest = () =>
    requestAnimationFrame(() => list.current?.scrollToOffset({ offset: 0, animated: offset.current < LONGEST_GLIDE }))
  const [newest] = keys
  // biome-ignore lint/correctness/useExhaustiveDependencies: another one may stand there without any change of the size
  useEffect(() => void (isAtNewest.current && goToNewest()), [newest])

  useImperativeHandle(ref, () => ({
    showNewest: () => {
      isAtNewest.current = true
      goToNewest()
    },
  }))

  return (
    <FlatList
      ref={list}
      inverted
      data={keys.slice(0, to)}
      initialNumToRender={MAX_MESSAGES_ON_SCREEN} // they stay drawn, so that the newest screen is there at once from anywhere
      keyExtractor={String}
      renderItem={({ item, index }) => (
        // In a view of its own, else the list, which is upside down, puts a date below the message that it belongs to.
        <View>
          {index > 0 && keys[index - 1] === end && <OnceDrawn act={() => setEnd(undefined)} />}
          <ListedMessage
            messageKey={item}
            // The day above the end stays as long: a list that is shorter for a moment moves under whoever reads there.
            olderKey={item === end ? undefined : keys[index + 1]}
            newerKey={keys[index - 1]}
            renderMessage={renderMessage}
          />
        </View>
      )}
      ListHeaderComponent={newestEnd}
      ListFooterComponent={oldestEnd}
      refreshing={refresh?.isRefreshing}
      onRefresh={refresh?.onRefresh}
      onEndReached={() => {
        if (to < keys.length) return show(0, to + STEP)
        show(0, keys.length) // up to this message from now on, however many come after it
        askedAt.current = keys.at(-1)
        setEnd(keys.at(-1))
        onNeedOlder()
      }}
      onEndReachedThreshold={0.7}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y
        if (distance) distance.value = offset.current
      }}
      onScrollBeginDrag={() => {
        isAtNewest.current = false
      }}
      onScrollEndDrag={({ nativeEvent }) => {
        // It may roll on: iPhones tell to where, Android tells once it rests.
        isAtNewest.current ||= (nativeEvent.targetContentOffset?.y ?? NEAR) < NEAR
      }}
      onMomentumScrollEnd={({ nativeEvent }) => {
        isAtNewest.current ||= nativeEvent.contentOffset.y < NEAR
        if (nativeEvent.contentOffset.y <= 0 && to > STEP) showNewest()
      }}
      onContentSizeChange={() => isAtNewest.current && goToNewest()}
      scrollEventThrottle={16}
      maintainVisibleContentPosition={maintained}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    />
  )
}

/** Acts before anybody sees what it is drawn with. */
const OnceDrawn = ({ act }: { act: () => void }) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useLayoutEffect(act, [])
  return null
}

const maintained = { minIndexForVisible: 0 }
