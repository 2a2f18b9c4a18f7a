import { BehaviorSubject } from 'rxjs'
import { TabTitle } from '@/core/enums'

export enum UnityViewPosition {
  NavBar = 'NavBar',
  TotemScreen = 'TotemScreen',
  ShopTotemCustomization = 'ShopTotemCustomization',
}
const { NavBar, TotemScreen, ShopTotemCustomization } = UnityViewPosition

/** In points of the screen. */
export interface UnityViewPlacement {
  pageX: number
  pageY: number
  width: number
  height: number
}

export interface UnityViewProps extends UnityViewPlacement {
  isVisible: boolean
  position: UnityViewPosition
  /** Where it was before, for a motion from there. */
  oldState: UnityViewProps | null
  /** On the totem's tab: which of its lists is open. */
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

/** Before its first placement the view stands beside the screen. */
export const isUnityViewOnScreen = ({ pageX, width }: UnityViewPlacement) => pageX + width > 0

const subject = new BehaviorSubject(initialProps)
const state$ = subject.asObservable()
const placements = { [NavBar]: initialProps, [TotemScreen]: initialProps, [ShopTotemCustomization]: initialProps }
let isSplashScreenTimeoutApplied = false

/** A place moves the view and never shows or hides it. */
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
 * Where the one 3D view of the application stands, and whether it shows. It floats above the screens;
 * they only leave room for it and tell its place.
 */
export const unityViewService = {
  onGetNewCoordinates: () => state$,
  getValue: () => subject.value,
  getPosition: () => subject.value.position,

  setTopBarCoordinates: set(NavBar),
  /** For later: the view stands elsewhere. */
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
  /** The place for a log, with the open list of the totem's tab. */
  getScreenLabel() {
    const { position, meta } = subject.value
    return meta ? `${position}_${meta.totemCustomizationTab}` : position
  },

  open: () => subject.next({ ...subject.value, isVisible: true }),
  hide: () => subject.next({ ...subject.value, isVisible: false }),

  /** The first placement waits until the view has started; all later ones are immediate. */
  setSplashScreenTimeoutApplied() {
    isSplashScreenTimeoutApplied = true
  },
  getIsSplashScreenTimeoutApplied: () => isSplashScreenTimeoutApplied,
}
