import { useEffect, useEffectEvent, useRef } from 'react'
import { context } from '@/context'
import { LoadState } from '@/core/framework'
import { useGroupMessages } from '@/group-chats/hooks/group-messages'
import { useStream } from '@/hooks'

/** If there are fewer messages than this, older ones are fetched at once, because the user may be unable to scroll. */
const SCREENFUL = 12

const { Pending, Fulfilled, Rejected } = LoadState

/** A group's messages, and functions to fetch more. These functions wait or do nothing during another fetch. */
export const useGroupMessageList = (groupId: string) => {
  const { selectors, actions } = context.groupChats
  const keys = useGroupMessages(groupId)
  const opening = useStream(selectors.groupMessagesInitialLoadState$(groupId))
  const refreshing = useStream(selectors.groupMessagesRefreshState$(groupId))
  const older = useStream(selectors.groupPreviousMessagesLoadState$(groupId))
  const isOpen = opening === Fulfilled
  const isReading = [opening, refreshing, older].includes(Pending)
  const isOlderWanted = useRef(false)

  const askForOlder = () => {
    isOlderWanted.current = isReading
    if (!isReading && !selectors.allMessagesLoaded(groupId)) actions.getPreviousMessages({ groupId })
  }
  const goOn = useEffectEvent((isOpen: boolean) => {
    const isShort = isOpen && keys.length < SCREENFUL && older !== Rejected
    if (isOlderWanted.current || isShort) askForOlder()
  })
  useEffect(() => {
    if (!isReading) goOn(isOpen)
  }, [isReading, isOpen])

  return {
    keys,
    isOpen,
    // The model retries a failed request, so the chat is being opened until a request succeeds.
    isOpening: opening === Pending || opening === Rejected,
    isRefreshing: refreshing === Pending,
    isReadingOlder: older === Pending,
    askForOlder,
    refresh: () => {
      if (!isReading) actions.getNewMessages({ groupId, isRefreshing: true })
    },
  }
}
