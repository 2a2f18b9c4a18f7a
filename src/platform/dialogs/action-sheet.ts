import { Subject } from 'rxjs'
import type { AlertButton } from './alert'

export interface ActionSheetQuestion {
  title: string
  message?: string
  buttons: AlertButton[]
}

export const actionSheetQuestions = new Subject<ActionSheetQuestion>()

/** Offers several things to do, on a sheet from the bottom edge. Closing it counts as the button of style "cancel". */
export const showActionSheet = (title: string, message: string | undefined, buttons: AlertButton[]) =>
  actionSheetQuestions.next({ title, message, buttons })
