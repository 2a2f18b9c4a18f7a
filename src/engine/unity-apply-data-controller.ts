import { BehaviorSubject } from 'rxjs'
import type { LoadState } from '@/core/framework/load-state'

type LoadStates = Partial<Record<string, LoadState>>

const subject = new BehaviorSubject<LoadStates>({})

/** How far each item is that the 3D totem puts on, by its id. */
export const UnityApplyDataController = {
  unityApplyDataLoadState$: subject.asObservable(),
  setLoadState: (itemId: string, loadState: LoadState) => subject.next({ ...subject.value, [itemId]: loadState }),
}
