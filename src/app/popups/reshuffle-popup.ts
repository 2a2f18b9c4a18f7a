import { createServerEventListener, WsEventType } from '@/api/events'
import { context } from '@/context'
import { PopupProvider } from '@/navigation/popups/popup-provider'
import { showScreenAsPopup } from '@/navigation/popups/show-screen-as-popup'
import { RootRoutes } from '@/navigation/routes'

const onEvent = createServerEventListener('popups')

/** Tells that a group has got other members. The large ones always have. */
export const showGroupReshufflePopups = () =>
  onEvent(WsEventType.GroupReshuffled, ({ groupId }) => {
    const group = context.groupChats.selectors.getGroupById(groupId)
    if (!group || group.isPride || group.isBlogger) return
    PopupProvider.showPopup(() => showScreenAsPopup(RootRoutes.ReshuffleModal, { groupId, group }))
  })
