import { useImperativeHandle, useRef } from 'react'
import { FlatList } from 'react-native'
import { ListedMessage, type MessageListProps, useShownKeys } from './listed-messages'

export type { MessageListHandle, MessageListProps } from './listed-messages'

const STEP = 60

/** The messages of a chat, the newest at the bottom. Neither older nor new ones move what one reads. */
export const MessageList = (props: MessageListProps) => {
  const { keys, renderMessage, onNeedOlder, distance, newestEnd, oldestEnd, refresh, ref } = props
  const list = useRef<FlatList<string>>(null)
  const { to, show, showNewest } = useShownKeys(keys)

  useImperativeHandle(ref, () => ({
    // What was just written stands by then: on its way the list keeps to the rows that it shows.
    showNewest: () => void requestAnimationFrame(() => list.current?.scrollToOffset({ offset: 0 })),
  }))

  return (
    <FlatList
      ref={list}
      inverted
      data={keys.slice(0, to)}
      keyExtractor={String}
      renderItem={({ item, index }) => (
        <ListedMessage
          messageKey={item}
          olderKey={keys[index + 1]}
          newerKey={keys[index - 1]}
          renderMessage={renderMessage}
        />
      )}
      ListHeaderComponent={newestEnd}
      ListFooterComponent={oldestEnd}
      refreshing={refresh?.isRefreshing}
      onRefresh={refresh?.onRefresh}
      onEndReached={() => (to < keys.length ? show(0, to + STEP) : onNeedOlder())}
      onEndReachedThreshold={0.7}
      onScroll={({ nativeEvent }) => {
        if (distance) distance.value = nativeEvent.contentOffset.y
      }}
      onMomentumScrollEnd={({ nativeEvent }) => nativeEvent.contentOffset.y <= 0 && to > STEP && showNewest()}
      scrollEventThrottle={16}
      maintainVisibleContentPosition={maintained}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    />
  )
}

const maintained = { minIndexForVisible: 0 }
