import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import { FlatList, View } from 'react-native'
import { ListedMessage, MAX_MESSAGES_ON_SCREEN, type MessageListProps, useRenderedRange } from './listed-messages'

export type { MessageListHandle, MessageListProps } from './listed-messages'

/** How many more messages are rendered when the user scrolls near the oldest rendered one. */
const STEP = 60
/** In points. If the user stops scrolling this close to the newest message, the list scrolls to new messages. */
const NEAR = 200
/** In points. From further away, the list jumps to the newest message without an animation. */
const LONGEST_GLIDE = 1000

/** The messages of a chat, newest at the bottom. If the user is near the bottom, the list scrolls to new messages. */
export const MessageList = (props: MessageListProps) => {
  const { keys, renderMessage, onNeedOlder, distance, newestEnd, oldestEnd, refresh, ref } = props
  const list = useRef<FlatList<string>>(null)
  const askedAt = useRef<string>(undefined)
  const isAtNewest = useRef(true)
  const offset = useRef(0)
  // While older messages are being loaded, the key of the oldest message so far.
  const [end, setEnd] = useState<string>()
  const { to, show, showNewest } = useRenderedRange(keys)

  // Renders older messages when they arrive, because the list doesn't call `onEndReached` again for them.
  useEffect(() => {
    if (askedAt.current === undefined || askedAt.current === keys.at(-1)) return
    askedAt.current = undefined
    show(0, to + STEP)
  })

  // Waits one frame before scrolling, so that new messages are rendered first.
  const goToNewest = () =>
    requestAnimationFrame(() => list.current?.scrollToOffset({ offset: 0, animated: offset.current < LONGEST_GLIDE }))
  const [newest] = keys
  // Scrolls to a new message if the user is near the newest one. `onContentSizeChange` isn't called if the list's
  // height stays the same.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `newest` only says when to scroll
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
      // The newest rows stay rendered, so that a jump to them doesn't show a blank list.
      initialNumToRender={MAX_MESSAGES_ON_SCREEN}
      keyExtractor={String}
      renderItem={({ item, index }) => (
        // An inverted list reverses the order of siblings. This view keeps the date above its message.
        <View>
          {index > 0 && keys[index - 1] === end && <AfterLayout act={() => setEnd(undefined)} />}
          <ListedMessage
            messageKey={item}
            // The oldest message keeps its date until an older one is rendered. Otherwise the list would jump.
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
        show(0, keys.length) // keeps the oldest message in the rendered range, even when new ones are added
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
        // On iOS, this event contains the position at which the list will stop. Android reports it in
        // `onMomentumScrollEnd`.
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

/** Calls `act` once, when the new rows are laid out but not visible yet. */
const AfterLayout = ({ act }: { act: () => void }) => {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `act` isn't called again
  useLayoutEffect(act, [])
  return null
}

const maintained = { minIndexForVisible: 0 }
