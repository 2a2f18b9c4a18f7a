import { BehaviorSubject } from 'rxjs'
import { TabTitle } from '@/core/enums'

export enum UnityViewPosition {
  NavBar = 'NavBar',
  TotemScreen = 'TotemScreen',
  ShopTotemCustomization = 'ShopTotemCustomization',
}
const { NavBar, TotemScreen, ShopTotemCustomization } = UnityViewPosition

/** The position and size of the 3D view on the screen, in points. */
export interface UnityViewPlacement {
  pageX: number
  pageY: number
  width: number
  height: number
}

export interface UnityViewProps extends UnityViewPlacement {
  isVisible: boolean
  position: UnityViewPosition
  /** The state of the 3D view before its newest move. Null before the first move. */
  oldState: UnityViewProps | null
  /** The open tab of the totem's screen. Null on other screens. */
  meta: { totemCustomizationTab: string } | null
}

const initialProps: UnityViewProps = {
  isVisible: false,
  pageX: -100,
  pageY: -100,
  width: 100,
  height: 100,
  position: NavBar,
  oldState: null,
  meta: null,
}

/** Whether the 3D view is inside the screen. Its initial position is outside. */
export const isUnityViewOnScreen = ({ pageX, width }: UnityViewPlacement) => pageX + width > 0

const subject = new BehaviorSubject(initialProps)
const state$ = subject.asObservable()
const placements = { [NavBar]: initialProps, [TotemScreen]: initialProps, [ShopTotemCustomization]: initialProps }
let isSplashScreenTimeoutApplied = false

/** Returns a function that moves the 3D view to a stored position. It doesn't change whether the view is visible. */
const apply = (position: UnityViewPosition) => () => {
  const oldState = { ...subject.value, oldState: null }
  subject.next({ ...placements[position], isVisible: oldState.isVisible, oldState })
}

const keep = (position: UnityViewPosition, placement: UnityViewPlacement, meta: UnityViewProps['meta'] = null) => {
  placements[position] = { ...initialProps, ...placement, position, meta }
}
const set = (position: UnityViewPosition, meta?: UnityViewProps['meta']) => (placement: UnityViewPlacement) => {
  keep(position, placement, meta)
  apply(position)()
}

/**
 * Manages the position of the 3D view, which floats above all screens. Screens report where they have space for the
 * view.
 */
export const unityViewService = {
  onGetNewCoordinates: () => state$,
  getValue: () => subject.value,
  getPosition: () => subject.value.position,

  setTopBarCoordinates: set(NavBar),
  /** Stores the view's position in the tab bar for later, without moving the view. */
  keepTopBarCoordinates: (placement: UnityViewPlacement) => keep(NavBar, placement),
  setTotemCustomizationScreenCoordinates: set(TotemScreen, { totemCustomizationTab: TabTitle.Treats }),
  setShopTotemCustomizationCoordinates: set(ShopTotemCustomization),
  applyTopBarCoordinates: apply(NavBar),
  applyTotemCustomizationScreenCoordinates: apply(TotemScreen),
  applyShopTotemCustomizationCoordinates: apply(ShopTotemCustomization),

  setMeta(totemCustomizationTab: string) {
    if (subject.value.meta?.totemCustomizationTab === totemCustomizationTab) return
    subject.next({ ...subject.value, meta: { totemCustomizationTab } })
  },
  /** Returns the name of the 3D view's position, for logs. An example is "TotemScreen_Outfits". */
  getScreenLabel() {
    const { position, meta } = subject.value
    return meta ? `${position}_${meta.totemCustomizationTab}` : position
  },

  open: () => subject.next({ ...subject.value, isVisible: true }),
  hide: () => subject.next({ ...subject.value, isVisible: false }),

  /** Call this after the first placement of the 3D view. Later placements then happen without a delay. */
  setSplashScreenTimeoutApplied() {
    isSplashScreenTimeoutApplied = true
  },
  getIsSplashScreenTimeoutApplied: () => isSplashScreenTimeoutApplied,
}
