import { pairwise } from 'rxjs'
import { createState } from '@/core/framework'
import { StorageKeys } from '@/core/storage'
import { createChatStore } from '@/models/chat/chat-store'
import { createSendQueue } from '@/models/chat/send-queue'
import { VideoThumbnail } from '@/platform/pictures/video-thumbnail'
import type { GroupChatsApi } from './group-chats-api'
import type { GroupChatsDeps, GroupChatsModelOptions } from './group-chats-deps'
import { createGroupChatsReducers } from './group-chats-reducers'
import type { GroupChatsState } from './group-chats-state'
import { createGroupChatsStorage } from './group-chats-storage'
import { createGroupHistory, toStoredGroupHistory } from './group-history'

/** Creates the state of the group chats, and the functions that the use cases need. */
export const createGroupChatsDeps = (partners: GroupChatsModelOptions, api: GroupChatsApi) => {
  const storage = createGroupChatsStorage()
  const chats = createChatStore({
    key: StorageKeys.GroupChats,
    restore: createGroupHistory,
    toStored: toStoredGroupHistory,
    onRestored: () => reducers.tell('group-chats.restore'),
  })
  const { subject, stream, current } = createState<GroupChatsState>({ ...storage.seed(), groupMessages: chats.held })
  const reducers = createGroupChatsReducers(subject)

  /** Removes a group's messages. If the user has joined the group again in the meantime, does nothing. */
  const forgetMessages = (groupId: string) =>
    chats.open(groupId, ({ messages }) => {
      if (groupId in subject.value.groups) return
      messages.clear() // running requests may use this list later, so it has to be empty
      chats.remove(groupId)
      reducers.tell('group-chats.reset-messages-for-group')
    })
  const storing = stream.pipe(pairwise()).subscribe(([before, now]) => {
    if (!partners.getCurrentUserId()) return
    storage.write(before, now)
    for (const groupId of before.groupsIds) if (!(groupId in now.groups)) forgetMessages(groupId)
  })

  const deps: GroupChatsDeps = {
    ...api,
    ...partners,
    ...reducers,
    getState: () => subject.value,
    state$: stream,
    onFailure: (label, error) => reducers.setError(label, { error }),
    openHistory: chats.open$,
    inHistory: chats.open,
    isOpen: (history) => chats.held.get(history.groupId) === history,
    persist: chats.persist,
    sendInOrder: createSendQueue(),
    generateThumbnail: VideoThumbnail.generateThumbnailFor,
    reset: (label) => {
      chats.removeAll()
      reducers.reset(label)
      storage.remove()
    },
  }
  return { subject, stream, current, deps, storing }
}
