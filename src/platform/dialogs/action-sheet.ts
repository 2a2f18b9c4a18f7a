import { Subject } from 'rxjs'
import type { AlertButton } from './alert'

export interface ActionSheetRequest {
  title: string
  message?: string
  buttons: AlertButton[]
}

export const actionSheetRequests = new Subject<ActionSheetRequest>()

/** Shows a sheet with actions at the bottom of the screen. Closing it counts as the button of style "cancel". */
export const showActionSheet = (title: string, message: string | undefined, buttons: AlertButton[]) =>
  actionSheetRequests.next({ title, message, buttons })
