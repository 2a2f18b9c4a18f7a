import { createServerEventListener, WsEventType } from '@/api/events'
import { context } from '@/context'
import { PopupProvider } from '@/navigation/popups/popup-provider'
import { showScreenAsPopup } from '@/navigation/popups/show-screen-as-popup'
import { RootRoutes } from '@/navigation/routes'

const onEvent = createServerEventListener('popups')

/**
 * Shows a popup when the server has changed a group's members. Groups of bloggers and the Pride group have no such
 * popup.
 */
export const showGroupReshufflePopups = () =>
  onEvent(WsEventType.GroupReshuffled, ({ groupId }) => {
    const group = context.groupChats.selectors.getGroupById(groupId)
    if (!group || group.isPride || group.isBlogger) return
    PopupProvider.showPopup(() => showScreenAsPopup(RootRoutes.ReshuffleModal, { groupId, group }))
  })
