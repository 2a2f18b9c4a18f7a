import { BehaviorSubject } from 'rxjs'

export enum UnityViewPosition {
  NavBar = 'NavBar',
  TotemScreen = 'TotemScreen',
  ShopTotemCustomization = 'ShopTotemCustomization',
}

/** In points of the screen. */
interface Placement {
  pageX: number
  pageY: number
  width: number
  height: number
}

export interface UnityViewProps extends Placement {
  isVisible: boolean
  position: UnityViewPosition
  /** Where it was before, for a motion from there. */
  oldState: UnityViewProps | null
}

const initialProps: UnityViewProps = {
  isVisible: false,
  pageX: -100,
  pageY: -100,
  width: 100,
  height: 100,
  position: UnityViewPosition.NavBar,
  oldState: null,
}

const subject = new BehaviorSubject(initialProps)
let topBarPlacement: Placement = initialProps
let isSplashScreenTimeoutApplied = false

const applyTopBarCoordinates = () => {
  const oldState = { ...subject.value, oldState: null }
  const { isVisible } = oldState
  subject.next({ ...topBarPlacement, position: UnityViewPosition.NavBar, isVisible, oldState })
}

/**
 * Where the one 3D view of the application stands, and whether it shows. It floats above the screens;
 * they only leave room for it and tell its place.
 */
export const unityViewService = {
  onGetNewCoordinates: () => subject.asObservable(),
  getValue: () => subject.value,

  setTopBarCoordinates(placement: Placement) {
    topBarPlacement = placement
    applyTopBarCoordinates()
  },
  applyTopBarCoordinates,

  open: () => subject.next({ ...subject.value, isVisible: true }),
  hide: () => subject.next({ ...subject.value, isVisible: false }),

  /** The first placement waits until the view has started; all later ones are immediate. */
  setSplashScreenTimeoutApplied() {
    isSplashScreenTimeoutApplied = true
  },
  getIsSplashScreenTimeoutApplied: () => isSplashScreenTimeoutApplied,
}
