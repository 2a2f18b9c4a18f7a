import type { SharedValue } from 'react-native-reanimated'
import { BehaviorSubject } from 'rxjs'

const createMotion = <Props extends object>(initialProps: Props) => {
  const subject = new BehaviorSubject(initialProps)
  const props$ = subject.asObservable()
  return {
    setAnimatedProps: (props: Partial<Props>) => subject.next({ ...subject.value, ...props }),
    onGetAnimatedProps: () => props$,
  }
}

// The scroll positions of the lists below the totem. When the user scrolls such a list up, the 3D view gets smaller.

const onTotemScreen = createMotion({
  totemCustomizationScrollYOffset: null as SharedValue<number> | null,
  isTotemCustomizationOutfitsActive: false,
  /** In points. While the outfits tab is open, the totem's scene is lower by this distance. */
  outfitsShift: 0,
})

export const unityTotemScreenAnimationController = {
  ...onTotemScreen,
  setTotemCustomizationOutfits: () => onTotemScreen.setAnimatedProps({ isTotemCustomizationOutfitsActive: true }),
  resetTotemCustomizationOutfits: () => onTotemScreen.setAnimatedProps({ isTotemCustomizationOutfitsActive: false }),
}

export const unityShopTotemCustomizationAnimationController = createMotion({
  scrollYOffset: null as SharedValue<number> | null,
})
