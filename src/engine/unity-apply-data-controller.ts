import { BehaviorSubject } from 'rxjs'
import type { LoadState } from '@/core/framework/load-state'

type LoadStates = Partial<Record<string, LoadState>>

const subject = new BehaviorSubject<LoadStates>({})

/** The load state of each outfit item and room that the 3D view has begun to load. The keys are the ids. */
export const UnityApplyDataController = {
  unityApplyDataLoadState$: subject.asObservable(),
  setLoadState: (itemId: string, loadState: LoadState) => subject.next({ ...subject.value, [itemId]: loadState }),
}
