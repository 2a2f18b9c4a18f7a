import { BehaviorSubject } from 'rxjs'

const canShowSubject = new BehaviorSubject(false)

export const UnityManager = {
  canShowUnityScene$: canShowSubject.asObservable(),
  /** The loading screen says so when it goes: the 3D view would float above it. */
  setCanShowUnityScene: (canShow: boolean) => canShowSubject.next(canShow),
}
